namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Whether friends are chosen for a new group or for one that exists, and what its details need on the way back.</summary>
public sealed class ChatMemberInviteWindowParameter : ChatDisplayObjectParameterBase
{
    /// <summary>None for a new group.</summary>
    public UserChatRoomData? roomData { get; set; }
    public List<UserChatRoomData>? detailMemberList { get; set; }
    public ChatWindowType callWindowType { get; set; } = ChatWindowType.GROUP_DETAIL;
    /// <summary>For the list of rooms, which runs it when the player closes the list.</summary>
    public Action? OnClosedChatTop { get; set; }
    /// <summary>Leads back to the chat: OPEN shows the chosen room there.</summary>
    public Action<ChatWindowState>? ChangeChatWindowState { get; set; }
    public ChatNewWindowController? chatNewWindowController { get; set; }
    public ChatBackWindowType detailWindowBackWindowType { get; set; } = ChatBackWindowType.CHAT_WINDOW;
}
