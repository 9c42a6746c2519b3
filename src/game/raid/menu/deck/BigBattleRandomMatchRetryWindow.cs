namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public sealed class BigBattleRandomMatchRetryWindowParameter : WindowParameter
{
    public Action? retryCallback { get; set; }

    /// <summary>Makes a room that others can find.</summary>
    public Action? createCallback { get; set; }
}

/// <summary>
/// Tells that no room anywhere takes the player, and offers to look again or to make one. If nobody did, those who look would never meet.
/// </summary>
public sealed class BigBattleRandomMatchRetryWindow : WindowBase
{
    private BigBattleRandomMatchRetryWindowParameter windowParameter = new();
    private Action? chosen;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (chosen, windowParameter) = (null, parameter as BigBattleRandomMatchRetryWindowParameter ?? new());
        return null;
    }

    protected override Task? OnEndOfFrameOutWindow(WindowParameter? parameter)
    {
        chosen?.Invoke();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickCloseButton() => GoBack();

    [Callable] public void OnClickRetryButton() => Choose(windowParameter.retryCallback);
    [Callable] public void OnClickCreateButton() => Choose(windowParameter.createCallback);

    private void Choose(Action? callback)
    {
        chosen = callback;
        GoBack();
    }
}
