namespace ONYR.Common;

/// <summary>Starts the game, starts it anew, and leads to any scene from wherever the player is.</summary>
public sealed class CommonManager
{
    public static CommonManager Instance => World.State<CommonManager>();

    public ApplicationSequence AppSequence { get; set; }

    public void RepeatAppInitialize(bool isSkipPurchaseAlert = false) => CommonUI.Instance.StartRoutine(RepeatAppInitializeAsync(isSkipPurchaseAlert));

    /// <summary>Back to the beginning: the game is set up again and then shows its title.</summary>
    public Task RepeatAppInitializeAsync(bool isSkipPurchaseAlert = false)
    {
        AppSequence = ApplicationSequence.START_UP;
        return Task.Empty()
            .ContinueWith(() => OnyrSound.IsThere ? OnyrSound.Instance.StopBGMAsync(0.6f) : null)
            .OnComplete(_ => IntrruptGoToScene(SceneType.REPEAT_APP_INITIALIZE_SCENE,
                new SceneParameterBase { isForceSceneTransition = true, isEnableLoading = false, isEnableTips = false }));
    }

    /// <summary>Leaves whatever is on show.</summary>
    public static void IntrruptGoToScene(SceneType sceneType, SceneParameterBase? sceneParam = null, Type? screenType = null, ScreenParameterBase? screenParam = null,
        Type[]? excludeWindowTypes = null, Type[]? excludeScreenTypes = null)
    {
        if (!NavigationHelper.CompareScene(sceneType))
        {
            LoaderBase.StopAllLoader();
            CommonUI.DisableInputBlock();
            NavigationHelper.GoToScene(sceneType, sceneParam ?? new() { isForceSceneTransition = true, isEnableLoading = false });
        }
        else if (screenType is not null)
            NavigationHelper.GoToScreen(screenType, screenParam ?? new() { isEnableFade = true });
    }

    public void OpenOfficialSite() => Machine.Current.Open(OnyrSetting.OFFICIAL_SITE_URL);

    public void ApplicationQuit() => World.Current.Quit();
}
