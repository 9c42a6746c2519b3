namespace ONYR.UI.Common.Window;

/// <summary>
/// The server no longer speaks with this version of the game. All that is left is to update the game and to start it anew.
/// </summary>
public sealed class ForceUpdateWindow : BlockingWindow
{
    public static ForceUpdateWindow? Instance => ObjectFactory.Window.Single<ForceUpdateWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>Whoever finds no update there, or has no browser, may try again. Nothing else can be touched anyway.</summary>
    [Callable]
    public void OnClickUpdateButton()
    {
        Debug.Log("OnClickUpdateButton");
        StartRoutine(CommonUI.OutlastDoubleClick());
        Machine.Current.Open(ForceUpdateConst.APP_UPDATE_PAGE_URL);
    }
}
