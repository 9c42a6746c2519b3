namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Counts down while something loads, and tells when that takes too long.</summary>
public sealed class BigBattleTimeoutProcessor : ComponentBase
{
    private float timer;

    public bool IsJudge { get; private set; }

    /// <summary>The time has run out since the last start.</summary>
    public bool IsTimeout { get; private set; }

    public event Action? TimeoutEvent;

    public void StartTimeoutJudge(float time) => (timer, IsJudge, IsTimeout, Enabled) = (time, true, false, true);

    public void StopTimeoutJudge() => (timer, IsJudge, Enabled) = (0, false, false);

    protected override void Frame()
    {
        if (!IsJudge) return;
        if (timer > 0)
        {
            // The time that a player takes over an error dialog is not the load's.
            if (!ErrorDialog.Current.IsOpen) timer -= Clock.Delta;
            return;
        }
        (IsJudge, IsTimeout) = (false, true);
        DoEvent(TimeoutEvent);
    }
}
