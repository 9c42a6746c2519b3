namespace ONYR.UI.Title;

/// <summary>Brings up the services again, then shows the title: the way out of most failures.</summary>
public sealed class RepeatAppInitializeScene : SceneBase
{
    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        StartRoutine(GoToTitleScene());
        return null;
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter) => null;

    private static IEnumerator GoToTitleScene()
    {
        yield return NavigationHelper.WaitAllTransition();
        AssetBundleManager.AllEndLoadingAssetBundles();
        CommonUI.ResetAllCommonUI(isInvalidateTransition: true);
        var start = CommonManager.Instance.InitializeSystemAsync();
        yield return start;
        // A maintenance has led the player elsewhere.
        if (start.Error?.Exceptions.OfType<MaintenanceException>().Any() == true) yield break;
        NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableTips = false });
    }
}
