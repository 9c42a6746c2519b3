namespace ONYR.UI.Common.Window;

/// <summary>The server no longer speaks with this version of the game. Nothing else can be done before the update.</summary>
public sealed class ForceUpdateWindow : UnmanagedWindowBase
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
}
