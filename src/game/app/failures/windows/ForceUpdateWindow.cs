namespace ONYR.UI.Common.Window;

/// <summary>
/// The server no longer speaks with this version of the game. All that is left is to update the game and to start it anew.
/// </summary>
public sealed class ForceUpdateWindow : UnmanagedWindowBase
{
    private readonly BackKeyInterrupt backKey;

    // The way on leads through the buttons: behind the notice nothing may change.
    public ForceUpdateWindow() => backKey = new(this, () => false);

    public static ForceUpdateWindow? Instance => ObjectFactory.Window.Single<ForceUpdateWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        backKey.Add();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        backKey.Remove();
        return null;
    }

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
