namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The group whose details are shown, and where the way back leads.</summary>
public sealed class ChatGroupDetailWindowParameter(UserChatRoomData? room = null) : ChatDisplayObjectParameterBase
{
    public int roomId { get; set; } = room?.chat_room_id ?? 0;
    public string groupName { get; set; } = room?.chat_room_name ?? "";
    public int chatIconId { get; set; } = room?.group_icon_id ?? 0;
    /// <summary>Leads back to the chat: OPEN shows the chosen room there.</summary>
    public Action<ChatWindowState>? ChangeState { get; set; }
    /// <summary>For the list of rooms, which runs it when the player closes the list.</summary>
    public Action? OnClosedChatTop { get; set; }
    /// <summary>Without members the page fetches them.</summary>
    public List<UserChatRoomData>? detailMemberList { get; set; }
    public ChatNewWindowController? chatNewWindowController { get; set; }
    public ChatBackWindowType backWindowType { get; set; } = ChatBackWindowType.CHAT_WINDOW;
    /// <summary>The chat's back button stays when the page is left.</summary>
    public bool isActiveBackButton { get; set; }
}
