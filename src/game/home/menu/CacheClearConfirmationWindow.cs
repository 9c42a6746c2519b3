namespace ONYR.UI.Scenes.Myroom.MenuTop;

public sealed class CacheClearConfirmationWindowParameter : WindowParameterBase
{
    /// <summary>Runs when the player has agreed and the window is gone.</summary>
    public Action? GoToBaseScene { get; set; }
}

/// <summary>Asks in the settings before what was downloaded is deleted.</summary>
public sealed class CacheClearConfirmationWindow : WindowBase
{
    private CacheClearConfirmationWindowParameter? windowParameter;
    private bool isGoNextScene;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (isGoNextScene, windowParameter) = (false, parameter as CacheClearConfirmationWindowParameter);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (isGoNextScene) windowParameter?.GoToBaseScene?.Invoke();
        return null;
    }

    [Callable] public void OnClickCancel() => GoBack();

    [Callable]
    public void OnExecuteCacheClear()
    {
        isGoNextScene = true;
        GoBack();
    }
}
