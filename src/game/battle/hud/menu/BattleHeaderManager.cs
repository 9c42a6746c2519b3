namespace ONYR.UI.Utility.Battle;

/// <summary>Dims the battle for as long as one of the menu's windows is open, and pauses it where no room plays along.</summary>
public sealed class BattleHeaderManager : SingletonComponentBase<BattleHeaderManager>
{
    private bool isOpen, hasPaused;
    private IDisposable? stop;

    private static bool ShowsMenu => AppQuitWindow.Instance is { IsActive: true } ||
        HudView.Instance.WindowRoot.Children.Any(window => window.ActiveSelf && window.GetComponent<VeiledBattleWindow>().Exists());

    /// <summary>One window may hand over to the next: the menu counts as open once.</summary>
    [Callable]
    public void OpenMenu()
    {
        if (!isOpen && WindowBackground.Validation()) WindowBackground.Instance.Active(WindowBackground.BgType.BATTLE);
        isOpen = true;
        Pause();
    }

    protected override void Frame()
    {
        if (!isOpen) return;
        if (ShowsMenu) Pause();
        else CloseMenu();
    }

    /// <summary>
    /// A production that has stopped the time itself is left to start it again; the pause then follows. Who has lost the room needs the
    /// time for the way back.
    /// </summary>
    private void Pause()
    {
        if (!BattleTimeManager.IsOffline || Clock.Scale == 0) return;
        (Clock.Scale, hasPaused) = (0, true);
        if (BattleTimeManager.Validation()) stop ??= BattleTimeManager.Instance.StartStopTime();
    }

    private void CloseMenu()
    {
        if (WindowBackground.Validation()) WindowBackground.Instance.Inactive(WindowBackground.BgType.BATTLE);
        isOpen = false;
        Resume();
    }

    private void Resume()
    {
        if (hasPaused) (Clock.Scale, hasPaused) = (1, false);
        stop?.Dispose();
        stop = null;
    }

    protected override void Destroyed() => Resume();
}
