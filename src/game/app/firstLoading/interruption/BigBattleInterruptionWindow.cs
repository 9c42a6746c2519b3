/*
 * Links the window's life to its controller: activation returns a task around the controller's
 * setup routine, and deactivation releases the banner loaded there.
 */
namespace ONYR.UI.FirstLoading;

public sealed class BigBattleInterruptionWindowParameter : WindowParameterBase
{
    public required CheckJoinRoomResponseData apiResponseData { get; init; }
    /// <summary>
    /// May be null; the return button then just closes the window.
    /// </summary>
    public Action? onClickReturnButton { get; init; }
}

/// <summary>Asks whether to go back into an interrupted raid or to retire from it.</summary>
public sealed class BigBattleInterruptionWindow : WindowBase
{
    [Authored] private BigBattleInterruptionWindowController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter) =>
        new(Controller.SetupAsync((BigBattleInterruptionWindowParameter)parameter!));

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return null;
    }
}
