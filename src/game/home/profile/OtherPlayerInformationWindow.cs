namespace ONYR.UI.Scenes.Myroom;

public sealed class OtherPlayerInformationWindowParameter : WindowParameterBase
{
    public int UserId { get; set; }

    /// <summary>
    /// Told on closing, when something has changed: whether the chat block has, whether the friendship has, how it stands, with whom.
    /// </summary>
    public Action<bool, bool, OtherPlayerInformationWindow.FriendStatus, int>? OnUpdateFriendStatus { get; set; }

    /// <summary>True when the window has been filled, false when it has closed.</summary>
    public Action<bool>? OnWindowActive { get; set; }
}

/// <summary>Another player's profile.</summary>
public sealed class OtherPlayerInformationWindow : WindowBase
{
    public enum FriendStatus { UNRELATED = 0, FRIEND = 1, REQUESTED = 2, APPROVAL_PENDING = 3 }

    [Authored] private OtherPlayerInformationWindowController WindowCtrl { get; set; } = null!;

    /// <summary>Opens it unless another window is on its way.</summary>
    public static void Open(OtherPlayerInformationWindowParameter parameter)
    {
        if (NavigationHelper.IsExistTransitionObject()) return;
        parameter.disableBackKey = false;
        NavigationHelper.GoToWindow<OtherPlayerInformationWindow>(parameter);
    }

    protected override Task? OnWindowActive(WindowParameter? parameter) =>
        WindowCtrl.Setup((OtherPlayerInformationWindowParameter)parameter!);

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return WindowCtrl.CreateCloseTask();
    }

    protected override bool OnBackKey()
    {
        WindowCtrl.OnClickBackButton();
        return false;
    }
}
