namespace ONYR.UI.Utility.Battle;

/// <summary>Dims the battle for a menu, and pauses it where nobody else plays along.</summary>
public sealed class BattleHeaderManager : SingletonComponentBase<BattleHeaderManager>
{
    private bool hasPaused;

    [Callable]
    public void OpenMenu()
    {
        if (WindowBackground.Validation()) WindowBackground.Instance.Active(WindowBackground.BgType.BATTLE);
        if (!StageManager.IsMulti) (Clock.Scale, hasPaused) = (0, true);
    }

    /// <summary>The pause ends with the dimming, and never outlasts the battle.</summary>
    public void Resume()
    {
        if (hasPaused) (Clock.Scale, hasPaused) = (1, false);
    }

    protected override void Destroyed() => Resume();
}
