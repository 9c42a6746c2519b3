namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public sealed class BigBattleRandomMatchRetryWindowParameter : WindowParameter
{
    public Action? retryCallback { get; set; }
}

/// <summary>Tells that no room anywhere takes the player, and offers to look again.</summary>
public sealed class BigBattleRandomMatchRetryWindow : WindowBase
{
    private bool isRetry;
    private Action? retryCallback;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (isRetry, retryCallback) = (false, (parameter as BigBattleRandomMatchRetryWindowParameter)?.retryCallback);
        return null;
    }

    protected override Task? OnEndOfFrameOutWindow(WindowParameter? parameter)
    {
        if (isRetry) retryCallback?.Invoke();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickCloseButton() => GoBack();

    [Callable]
    public void OnClickRetryButton()
    {
        isRetry = true;
        GoBack();
    }
}
