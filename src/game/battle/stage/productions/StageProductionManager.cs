namespace ONYR.Battle.Stage;

/// <summary>Plays a stage's intro, and holds the battle back until everybody in the room has the effects.</summary>
public sealed class StageProductionManager : SingletonComponentBase<StageProductionManager>
{
    public const float SETUP_BATTLE_TIME_OUT_SECONDS = 30;

    private const float FadeSeconds = 0.2f;

    private BigBattleTimeoutProcessor? timeoutProcessor;

    [Authored] public int IntroCameraDepth { get; set; } = 3;

    /// <summary>Somebody who comes back to a running raid sees no intro.</summary>
    public bool CheckStageIntroSkip() => UserData.BigBattleStartData is { isReturn: true };

    public IEnumerator PlayStageIntroAsync(StageData stageData)
    {
        SceneObject? template = null;
        yield return LoadStageProductionResource(stageData.introDataName, loaded => template = loaded);
        var fader = BattleCommonUI.ScreenFader;
        if (!template.Exists())
        {
            EffectGenerator.Instance.PreloadEffect();
            yield return WaitFinishPreloadEffect();
            yield return fader.PlayFadeInAsync(FadeSeconds);
            yield break;
        }
        yield return CommonUI.PlayFadeOutAsync(FadeSeconds);
        EffectGenerator.Instance.PreloadEffect();
        StartRoutine(CommonUI.PlayFadeInAsync(FadeSeconds));
        StartRoutine(fader.PlayFadeInAsync(FadeSeconds));
        var intro = template.Instantiate();
        if (intro.GetComponent<StageIntroController>() is StageIntroController title
            && MasterData.BigBattleStage.GetSpecifiedMaster(stageData.id) is { } stage) title.Show(stage);
        yield return PlayIntro(intro);
        yield return WaitFinishPreloadEffect();
    }

    /// <summary>The intro's own lights shine for its first clip; the other clips lead over to the battle.</summary>
    private IEnumerator PlayIntro(SceneObject intro)
    {
        try
        {
            if (intro.GetComponentInChildren<Camera>() is Camera camera) camera.Order = IntroCameraDepth;
            if (intro.GetComponent<Animator>() is not Animator animator || animator.CurrentClip() is not Clip opening) yield break;
            var lights = intro.GetComponentsInChildren<Light>();
            SwitchStageLight(false);
            yield return Wait.Seconds(opening.Length);
            SwitchStageLight(true);
            lights.ForEach(light => light.Enabled = false);
            var transition = animator.Controller!.Clips.Where(clip => clip != opening).Sum(clip => clip.Length);
            if (transition > 0) yield return Wait.Seconds(transition);
        }
        finally
        {
            SwitchStageLight(true);
            intro.Destroy();
        }
    }

    private static void SwitchStageLight(bool isOn)
    {
        if (StageManager.Validation()) StageManager.Instance.LightController.TargetLight.Enabled = isOn;
    }

    /// <summary>Waits for the own effects, then for everybody's. Fails when the own ones take too long.</summary>
    public IEnumerator WaitFinishPreloadEffect()
    {
        if (!timeoutProcessor.Exists())
        {
            timeoutProcessor = AddComponent<BigBattleTimeoutProcessor>();
            timeoutProcessor.TimeoutEvent += OnSetupBattleTimeout;
        }
        timeoutProcessor.StartTimeoutJudge(SETUP_BATTLE_TIME_OUT_SECONDS);
        var caching = StartRoutine(EffectGenerator.Instance.WaitAllCacheAsync());
        var window = LoadingWindow.Instance!;
        var isOpened = false;
        try
        {
            // With nothing to wait for, the window would only flash over the stage.
            if (caching.IsRunning) yield return Open();
            while (caching.IsRunning && !timeoutProcessor.IsTimeout) yield return null;
            if (timeoutProcessor.IsTimeout) throw new TimeoutException("The effects of the battle did not arrive in time.");
            PlayerPropertiesData.SetBattleJustBeforeLoaded(true);
            timeoutProcessor.StopTimeoutJudge();
            if (!isOpened && !CheckMembersEffectLoaded()) yield return Open();
            if (!CheckMembersEffectLoaded())
                yield return BigBattleManager.Instance.WaitForMembers(PlayerPropertiesData.GetBattleJustBeforeLoaded);
        }
        finally
        {
            caching.Stop();
            timeoutProcessor.StopTimeoutJudge();
            if (isOpened && window.Exists()) CommonUI.Instance.StartRoutine(window.CloseAsync());
        }

        IEnumerator Open()
        {
            isOpened = true;
            return window.OpenAsync(new LoadingWindowParameter { isEnableTips = false });
        }
    }

    public bool CheckMembersEffectLoaded() => RealtimeNetwork.PlayerList.All(PlayerPropertiesData.GetBattleJustBeforeLoaded);

    public void OnSetupBattleTimeout()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.StopSetupBattle();
    }

    /// <summary>Finds a stage's intro, in its base if need be, and keeps it in the pool. Nothing is called for a missing stage.</summary>
    public static IEnumerator LoadIntroResource(int stageId, Action<SceneObject?>? onComplete)
    {
        StageData? stage = null;
        yield return LoadStageData(stageId, loaded => stage = loaded, isLoadBase: false);
        if (stage is { introDataName: "", baseDataName: { Length: > 0 } baseName })
        {
            stage = null;
            yield return LoadStageData(baseName, loaded => stage = loaded, isLoadBase: false);
        }
        if (stage is null) yield break;
        SceneObject? template = null;
        yield return LoadStageProductionResource(stage.introDataName, loaded => template = loaded);
        onComplete?.Invoke(template);
    }

    public static IEnumerator LoadStageData(int stageId, Action<StageData> onComplete, bool isLoadBase) =>
        LoadStageData(ResourceSetting.Text.GetStageName(stageId), onComplete, isLoadBase);

    /// <param name="isLoadBase">Hands out the stage's base in its place, where it has one. Nobody asks for it at present.</param>
    public static IEnumerator LoadStageData(string stageName, Action<StageData> onComplete, bool isLoadBase)
    {
        StageData? stage = null;
        yield return StageLoading.LoadRecords(stageName, loaded => stage = loaded);
        if (stage is null) yield break;
        if (isLoadBase && stage.baseDataName.Length > 0) yield return StageLoading.LoadRecords(stage.baseDataName, onComplete);
        else onComplete(stage);
    }

    /// <summary>A template from the pool, or from its package into the pool. Nothing is called for an empty name.</summary>
    public static IEnumerator LoadStageProductionResource(string? resourceName, Action<SceneObject?>? onComplete)
    {
        if (string.IsNullOrEmpty(resourceName)) yield break;
        var template = ObjectPool.Instance.GetPoolingAsset(resourceName) as SceneObject;
        if (!template.Exists())
        {
            yield return StagePackages.Load<SceneObject>(resourceName, loaded => template = loaded);
            ObjectPool.Instance.RegisterAsset(resourceName, template);
        }
        onComplete?.Invoke(template);
    }
}
