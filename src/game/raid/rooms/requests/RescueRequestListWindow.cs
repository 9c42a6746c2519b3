namespace ONYR.UI.Scenes.Matching;

public sealed class RescueRequestListWindowParameter : WindowParameter
{
    /// <summary>Marks on the home's button that requests are waiting.</summary>
    public SceneObject? RescueRequestNotificationObject { get; set; }
}

/// <summary>The calls for help that have reached the player.</summary>
public sealed class RescueRequestListWindow : RoomWindow
{
    private SceneObject? notification;

    [Authored] private RescueRequestListWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        notification = (parameter as RescueRequestListWindowParameter)?.RescueRequestNotificationObject;
        return WindowCtrl.Setup();
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        WindowCtrl.CheckEmpty();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        notification.SetShown(WindowCtrl.RescueDataCount > 0);
        WindowCtrl.Release();
        return null;
    }

    public override void OnClickCloseButton() => StartRoutine(Close());

    /// <summary>The home's mark is to show what is true now.</summary>
    private IEnumerator Close()
    {
        using (CommonUI.BlockInput()) yield return WindowCtrl.GetRescueDataListAsync();
        GoBack();
    }
}
