namespace ONYR.UI.FirstLoading;

/// <summary>Gives players what they need before they can play, and leads them into the game.</summary>
public sealed class AppFirstLoadingScreen : ScreenBase
{
    /// <summary>Where the road ends as long as there is no home.</summary>
    [Authored] public SceneObject EndOfRoad { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter) => null;
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        StartRoutine(CreateUpdateTask());
        return null;
    }

    private Task CreateUpdateTask() => new(Steps());

    private IEnumerator Steps()
    {
        while (NavigationHelper.IsSceneTransition()) yield return null;
        yield return LoadingWindow.Instance!.CloseAsync().OrFail();
        EndOfRoad.SetActive(true);
        yield return CommonUI.PlayFadeInAsync(ScreenFader.FADE_DEFAULT_VALUE);
    }

    [Callable]
    public void OnClickBackToTitle() => NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableTips = false });
}
