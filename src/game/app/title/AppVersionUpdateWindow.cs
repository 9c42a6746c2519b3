namespace ONYR.UI.Title;

/// <summary>Leads to the page with the newest version, or to the cache clear.</summary>
public sealed class AppVersionUpdateWindow : WindowBase
{
    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable]
    public void OnClickUpdate()
    {
        Machine.Current.Open(OnyrSetting.STORE_URL_EDITOR);
        CommonManager.Instance.ApplicationQuit();
    }

    [Callable] public void OnClickCacheClear() => NavigationHelper.ChangeWindow<CacheClearWindow>(null, new CacheClearWindowParameter { isBackAppVersionUpdateWindow = true });
}
