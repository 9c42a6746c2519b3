namespace ONYR.UI.Scenes.Myroom.Chat.Const;

/// <summary>A group's chat, that of two friends, or that of a raid's room.</summary>
public enum ChatRoomType { GROUP = 1, FRIEND = 2, ROOM = 3 }

/// <summary>
/// How a call about a chat ended. SOME_INVITE: some of the invited friends could not join. DISSOLUTION_ROOM: the room is gone.
/// DESERIALIZE_ERROR: the messages that the device held were damaged.
/// </summary>
public enum ChatApiResultStatus { SUCCESS = 0, SOME_INVITE = 1, FAILED = 2, DISSOLUTION_ROOM = 3, DESERIALIZE_ERROR = 4 }

public enum MessageSendResultType { SUCCESS = 0, FAILED = 1, DESERIALIZE_ERROR = 2 }

public enum MessageType { MESSAGE = 0, STAMP = 1 }

/// <summary>What a page asks of the view of a room.</summary>
public enum ChatWindowState { CLOSE = 0, OPEN = 1 }

/// <summary>Whether friends are chosen, and a name given, for a new group or for one that exists.</summary>
public enum ChatWindowType { GROUP_CREATE = 0, GROUP_DETAIL = 1 }

/// <summary>Where the player goes when a page is left.</summary>
public enum ChatBackWindowType { GROUP_SELECT = 0, GROUP_NAME_EDIT = 1, MEMBERS_INVITE = 2, CHAT_WINDOW = 3 }

/// <summary>How far a guest is with what was said before it came.</summary>
public enum ChatRealtimeOldLogStatus { CAN_GET = 0, CONNECTING = 1, COMPLETE = 2 }
