/*
 * Stops the music, drops the cached database, pending transitions and bundle loads, then
 * initialises the game again and opens the title. The old state has to go first, so that the new
 * start doesn't meet it.
 */
namespace ONYR.UI.Title;

/// <summary>The downloaded content is old or gone: the game starts from the beginning and fetches it anew.</summary>
public sealed class VersionChangeScene : SceneBase
{
    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        OnyrSound.Instance.StopBGM();
        StartRoutine(GoToTitleScene());
        return null;
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter) => null;

    private static IEnumerator GoToTitleScene()
    {
        ServerContext.DeleteDatabaseCache();
        NavigationHelper.Instance.DeleteAllTransit();
        AssetBundleManager.AllEndLoadingAssetBundles();
        CommonUI.ResetAllCommonUI(isInvalidateTransition: true);
        var start = CommonManager.Instance.AppInitializeAsync(NavigationHelper.ToSceneName(SceneType.TITLE_SCENE));
        yield return start;
        // After a failed start the title isn't opened from here.
        if (start.Error is not null) yield break;
        NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableLoading = false });
    }
}
