namespace ONYR.UI.Common.Window;

/// <summary>
/// The server no longer speaks with this version of the game. All that is left is to update the game and to start it anew.
/// </summary>
public sealed class ForceUpdateWindow : BlockingWindow
{
    public static ForceUpdateWindow? Instance => ObjectFactory.Window.Single<ForceUpdateWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable]
    public void OnClickUpdateButton()
    {
        Debug.Log("OnClickUpdateButton");
        CommonUI.EnableInputBlock();
        Machine.Current.Open(ForceUpdateConst.APP_UPDATE_PAGE_URL);
    }

    /// <summary>Who comes back without the update may look for the store again.</summary>
    protected override void Focused(bool focused)
    {
        if (focused && State == WindowState.Active) CommonUI.DisableInputBlock();
    }
}
