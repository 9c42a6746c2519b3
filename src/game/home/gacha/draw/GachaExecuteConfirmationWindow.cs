/*
 * Links the confirmation window's life to its controller. Becoming active hands the parameter over
 * and fills the panels, and becoming inactive hides them again. The buy button's call comes back
 * through the window to the action in the parameter.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaExecuteConfirmationWindowParameter : WindowParameterBase
{
    public MasterGachaSettingData MasterSettingData { get; set; } = null!;
    public bool IsUseLimit { get; set; }

    /// <summary>What the button for buying coins does.</summary>
    public Action? OnTransitionPurchase { get; set; }
}

/// <summary>Asks before coins are spent on a draw.</summary>
public sealed class GachaExecuteConfirmationWindow : WindowBase
{
    private GachaExecuteConfirmationWindowParameter? windowParameter;

    [Authored] private GachaExecuteConfirmationWindowController WindowCtrl { get; set; } = null!;

    public void OnTransitionPurchase() => windowParameter?.OnTransitionPurchase?.Invoke();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // A parameter of another type becomes null, and the controller's Setup then returns
        // without changing anything.
        windowParameter = parameter as GachaExecuteConfirmationWindowParameter;
        WindowCtrl.Setup(windowParameter, OnTransitionPurchase);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
