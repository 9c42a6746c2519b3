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
        var start = CommonManager.Instance.InitializeSystemAsync().TellFailure();
        yield return start;
        // What ended the start has told the player so and leads on by itself.
        if (start.Error is not null) yield break;
        NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableTips = false });
    }
}
