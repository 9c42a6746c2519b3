namespace ONYR.UI.Scenes.Matching;

/// <summary>The guide tells the host of a new room how to find members.</summary>
public sealed class BigBattleRoomFirstInformationWindow : RoomWindow
{
    [Authored] private BigBattleRoomFirstInformationWindowController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter) => Controller.SetupTask();

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return null;
    }

    [Callable] public void OnClickCloseButoon() => OnClickCloseButton();
}
