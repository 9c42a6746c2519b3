namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Whether a group is to be made or renamed, and who wants to know of it.</summary>
public sealed class ChatGroupNameEditWindowParameter : WindowParameterBase
{
    /// <summary>Leads back to the chat: OPEN shows the chosen room there.</summary>
    public Action<ChatWindowState>? ChangeState { get; set; }
    public int chatRoomId { get; set; }
    public string groupName { get; set; } = "";
    /// <summary>0 chooses the first icon.</summary>
    public int chatIconId { get; set; }
    public ChatWindowType windowType { get; set; }
    public int[] inviteMemberIds { get; set; } = [];
    /// <summary>Runs before the window makes way for a dialog about the name.</summary>
    public Action? onErrorAction { get; set; }
    /// <summary>Runs whenever the window opens.</summary>
    public Action? onSetupAction { get; set; }
    /// <summary>Where the chat would go on after the try to make a group. Nobody reads it at present.</summary>
    public ChatBackWindowType goBackWindowType { get; set; } = ChatBackWindowType.GROUP_SELECT;
    public ChatNewWindowController? chatNewWindowController { get; set; }
    /// <summary>Gets the new name and icon.</summary>
    public Action<string, int>? OnCompleteGroupNameEdit { get; set; }
}
