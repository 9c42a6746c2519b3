namespace ONYR.UI.FirstLoading;

public sealed class BigBattleInterruptionRetireConfirmWindowParameter : WindowParameterBase
{
    /// <summary>With it the window before is opened again as it was.</summary>
    public required BigBattleInterruptionWindowParameter interruptionWindowParam { get; init; }
}

/// <summary>Makes sure that the player wants to give up an interrupted raid.</summary>
public sealed class BigBattleInterruptionRetireConfirmWindow : WindowBase
{
    [Authored] private BigBattleInterruptionRetireConfirmWindowController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        Controller.interruptionWindowParam = ((BigBattleInterruptionRetireConfirmWindowParameter)parameter!).interruptionWindowParam;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        Controller.OnClickQuitButton();
        return false;
    }
}
