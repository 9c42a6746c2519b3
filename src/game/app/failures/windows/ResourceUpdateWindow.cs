namespace ONYR.UI.Common.Window;

public sealed class ResourceUpdateWindowParameter : WindowParameterBase
{
    /// <summary>Leads to where the new content is fetched.</summary>
    public Action? ChangeWindowCallBack { get; set; }
}

/// <summary>The server has newer content than this device.</summary>
public sealed class ResourceUpdateWindow : BlockingWindow
{
    private ResourceUpdateWindowParameter? resourceUpdateWindowParameter;

    public static ResourceUpdateWindow? Instance => ObjectFactory.Window.Single<ResourceUpdateWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        resourceUpdateWindowParameter = parameter as ResourceUpdateWindowParameter;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable]
    public void OnClickUpdateButton()
    {
        Debug.Log("OnClickUpdateButton");
        CommonUI.Instance.StartRoutine(CloseWindowAsync());
    }

    private IEnumerator CloseWindowAsync()
    {
        using var block = CommonUI.BlockInput();
        // The change of scenes lifts the block, and a second touch would start the game twice over.
        (var asked, resourceUpdateWindowParameter) = (resourceUpdateWindowParameter, null);
        asked?.ChangeWindowCallBack?.Invoke();
        ForceCloseBackgroundWindow();
        yield return CloseAsync();
    }
}
