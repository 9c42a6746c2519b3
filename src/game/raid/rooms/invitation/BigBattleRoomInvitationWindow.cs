using Invited = ONYR.Data.WebAPI.BigBattleMenu.Request.RequestChatRoomRequestData.UserRequestChatRoomData;

namespace ONYR.UI.Scenes.Matching;

public sealed class BigBattleRoomInvitationWindowParameter : WindowParameterBase
{
    public int roomID { get; set; }

    /// <summary>The chat rooms that have been invited already.</summary>
    public int[] invitationRoomIDArray { get; set; } = [];
    public Action<Invited[]>? onInvitationChat { get; set; }
}

/// <summary>Lets the host invite friends and groups through their chat rooms.</summary>
public sealed class BigBattleRoomInvitationWindow : RoomWindow
{
    [Authored] private BigBattleRoomInvitationWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter) =>
        new(WindowCtrl.SetupAsync(parameter as BigBattleRoomInvitationWindowParameter ?? new()));

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
