/*
 * Offers two ways out of an outdated game, each started by its button. Updating opens the page and
 * then quits, in that order, since a game that has quit could open nothing. Clearing the cache
 * replaces this window with another.
 */
namespace ONYR.UI.Title;

/// <summary>Leads to the page with the newest version, or to the cache clear.</summary>
public sealed class AppVersionUpdateWindow : WindowBase
{
    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickUpdate() => MustAppVersionUpdate();
    [Callable] public void OnClickCacheClear() => ExecuteCacheClear();

    private static void MustAppVersionUpdate()
    {
        Machine.Current.Open(ForceUpdateConst.APP_UPDATE_PAGE_URL);
        CommonManager.Instance.ApplicationQuit();
    }

    private static void ExecuteCacheClear() =>
        NavigationHelper.ChangeWindow<CacheClearWindow>(null, new CacheClearWindowParameter { isBackAppVersionUpdateWindow = true });
}
