namespace ONYR.UI.Scenes.Myroom.Chat.Const;

/// <summary>A group's chat, that of two friends, or that of a raid's room.</summary>
public enum ChatRoomType { GROUP = 1, FRIEND = 2, ROOM = 3 }

public enum ChatApiResultStatus { SUCCESS = 0, SOME_INVITE = 1, FAILED = 2, DISSOLUTION_ROOM = 3, DESERIALIZE_ERROR = 4 }

public enum MessageSendResultType { SUCCESS = 0, FAILED = 1, DESERIALIZE_ERROR = 2 }

/// <summary>How far a guest is with what was said before it came.</summary>
public enum ChatRealtimeOldLogStatus { CAN_GET = 0, CONNECTING = 1, COMPLETE = 2 }
