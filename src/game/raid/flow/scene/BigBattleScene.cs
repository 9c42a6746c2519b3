using AreaType = ONYR.Data.Const.BigBattleMenuConst.AreaType;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The scene in which raids are fought. It covers the set-up with the loading window, and frees what the battle loaded.</summary>
public sealed partial class BigBattleScene : SceneBase
{
    private const int MenuFrameRate = 60;
    private const float MusicFadeTime = 1;

    /// <summary>Missing in other scenes.</summary>
    public static BigBattleScene? Instance => FindObject<BigBattleScene>();

    /// <summary>The navigator doesn't wait for the battle.</summary>
    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        StartTask(SetupBattle(parameter));
        return null;
    }

    public Task SetupBattle(SceneParameter? parameter) => new Task(SetUpRoutine(parameter)).OnErrorAsOne(errors =>
    {
        // A maintenance and its like have shown their own window.
        var unknown = errors.Where(error => error is not (IHandledFailure or OperationCanceledException)).ToList();
        BigBattleManager.Instance.HaltSetup();
        foreach (var error in unknown) Log.Exception(error);
        if (unknown.Count > 0) BigBattleManager.Instance.CreateBattleErrorPopup();
    });

    private IEnumerator SetUpRoutine(SceneParameter? parameter)
    {
        var (director, errors, loading) = (BigBattleManager.Instance, BigBattleErrorManager.Instance, LoadingWindow.Instance!);
        AssetBundleSetting.OnGeneralErrorCallbackForIngame = errors.OnABGeneralErrorCallback;
        WebApiSettings.OnGeneralErrorCallbackForIngame = errors.OnAPIGeneralErrorCallback;
        BigBattleErrorManager.IsStageReady = () =>
            StageManager.Validation() && StageManager.Instance.stageInformation.stageData is not null;

        // The stage already loads while the screen is covered and the change of scenes comes to its end.
        var opening = StartRoutine(OpenLoadingWindow());
        yield return director.Init();
        yield return director.SetupBattle(parameter as BigBattleSceneParameter);
        yield return director.ActivateTimeManager();
        yield return opening;
        loading.Close();

        CommonUI.SetActiveTapEffect(false);
        // It fades under the intro: nobody should wait before a black screen for it.
        OnyrSound.Instance.StopBGM(MusicFadeTime);
        yield return director.StartBattle();
        Clock.TargetFrameRate = BigBattleConst.FPS_FOR_BATTLE;
        AssetBundleManager.UnloadAllAssetBundles(false);
    }

    private static IEnumerator OpenLoadingWindow()
    {
        yield return BattleCommonUI.ScreenFader.PlayFadeOutAsync();
        yield return WaitSceneTransition();
        LoadingWindow.Instance!.Open(LoadingParameter());
    }

    public static IEnumerator WaitSceneTransition() => NavigationHelper.WaitSceneTransition();

    private static LoadingWindowParameter LoadingParameter() => StageManager.IsMulti
        ? new()
        {
            tipsDisplayCategory = TipsDisplayCategory.MATCHING_USER,
            matchingPlayerArray = BigBattleManager.Instance.GetPlayerDataArray(),
        }
        : new()
        {
            tipsDisplayCategory = StageManager.AreaType switch
            {
                AreaType.TRAINING => TipsDisplayCategory.TRANING_BATTLE,
                AreaType.TUTORIAL => TipsDisplayCategory.FIRST_BATTLE,
                _ => TipsDisplayCategory.NORMAL,
            },
        };

    protected override Task? OnSceneInactive(SceneParameter? parameter)
    {
        StopAllRoutines();
        (Clock.TargetFrameRate, Clock.Scale) = (MenuFrameRate, BigBattleManager.DEFAULT_PLAY_SPEED);
        UserData.BigBattleStartData = null;
        Acquisitions.Reset();
        return new Task(OnyrSound.Instance.UnbindBattleVoiceAsync());
    }

    /// <summary>Not before: the battle goes on behind the fade until its objects are gone, and its last units may still load.</summary>
    protected override void Destroyed()
    {
        if (BattlePlayerSettingManager.Validation()) BattlePlayerSettingManager.Instance.AllDataReset();
        DestroyAssets();
    }

    /// <summary>Characters, effects and scenery free their own assets as they go; what is left is what the pool kept for them.</summary>
    public static void DestroyAssets()
    {
        if (ObjectPool.Validation()) ObjectPool.Instance.ClearAssetPool(isDestroy: true);
    }
}
