namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The page on which the player chooses friends for a group.</summary>
public sealed class ChatMembersInviteWindow : ChatDisplayObjectBase
{
    [Authored] private ChatMembersInviteWindowController WindowCtrl { get; set; } = null!;

    public override Task InitializeAsync(ChatDisplayObjectParameterBase? parameter) =>
        WindowCtrl.Setup(parameter as ChatMemberInviteWindowParameter ?? new());

    public override Task OnInactiveAsync(ChatDisplayObjectParameterBase? parameter)
    {
        WindowCtrl.Release();
        return Task.Empty();
    }
}
