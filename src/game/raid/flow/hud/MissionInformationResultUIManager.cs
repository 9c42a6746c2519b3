/*
 * Presents a mission's outcome in one of two ways: a loaded success effect, or a result sprite
 * that alpha, scale and rotation tweens bring in. Setup has to run first, as it starts the load
 * that places the success effect under MissionSuccessEffectRoot. StartSccessAnimation then
 * switches that root on, while StartResultAnimation works on the sprite and plays a sound. Both
 * are routines that wait for a set time and then call back, and neither hides what it showed. The
 * caller does that with InactiveDisplay.
 */
using ONYR.Presentation;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Shows that a mission is done, or stamps its bar when a grade is lost.</summary>
public sealed class MissionInformationResultUIManager : ComponentBase
{
    private EffectLinkController? missionSuccessEffectLinkController;

    [Authored] private EffectLinkBinder? EffectLinkBinder { get; set; }
    [Authored] private SceneObject MissionSuccessEffectRoot { get; set; } = null!;

    /// <summary>Where the success shows; none stands for this object.</summary>
    [Authored] private SceneObject? MissionSuccessEffectDisplayRoot { get; set; }

    /// <summary>Its object is the stamp, and has tweens for alpha, scale and rotation.</summary>
    [Authored] private Sprite MissionResultSprite { get; set; } = null!;

    [Authored] private TweenAlpha TweenAlpha { get; set; } = null!;
    [Authored] private TweenScale TweenScale { get; set; } = null!;
    [Authored] private TweenRotation TweenRotation { get; set; } = null!;
    [Authored] private float Duration { get; set; }
    [Authored] private float DisplayedWaitTime { get; set; }
    [Authored] private float OnAlphaValue { get; set; } = 1;
    [Authored] private float OffAlphaValue { get; set; }
    [Authored] private Vector3 StartRotation { get; set; }
    [Authored] private Vector3 EndRotation { get; set; }
    [Authored] private Vector3 StartScale { get; set; }
    [Authored] private Vector3 EndScale { get; set; }

    public void Setup()
    {
        // Without a binder this logs an error and loads nothing. An effect that is already there
        // is kept, so calling Setup again after the load doesn't fetch it twice.
        if (!EffectLinkBinder.Exists()) Debug.LogError($"[{Name}] EffectLinkBinderへの参照が取得できませんでした。");
        else if (!missionSuccessEffectLinkController.Exists()) EffectLinkBinder.StartRoutine(LoadMissionSuccesstEffect());
    }

    private IEnumerator LoadMissionSuccesstEffect()
    {
        var (name, root) = (ResourceSetting.Battle.MissionSuccessEffectName(), MissionSuccessEffectRoot);
        yield return EffectLinkGenerator.Instance.LoadEffect(name, loaded => missionSuccessEffectLinkController = loaded, root);
        // The root is placed after the load has succeeded. A failed load leaves a warning, and the
        // root stays where it was.
        if (!missionSuccessEffectLinkController.Exists()) Debug.LogWarning($"ミッション成功エフェクトのロードに失敗しました。:{name}");
        else root.Transform.ResetFrame(MissionSuccessEffectDisplayRoot.Exists() ? MissionSuccessEffectDisplayRoot : SceneObject);
    }

    public IEnumerator StartSccessAnimation(Action? completeAction)
    {
        MissionSuccessEffectRoot.SetActive(true);
        // The wait follows the two set times, not the effect's own end: 0.5 and 1 call back after
        // 1.5 seconds. A longer effect needs longer times here.
        yield return Wait.Seconds(Duration + DisplayedWaitTime);
        completeAction?.Invoke();
    }

    public IEnumerator StartResultAnimation(bool isSuccess, Action? comppleteAction)
    {
        MissionResultSprite.ShowPicture(ImageResourceSetting.Battle.GetMissionResultSpriteName(isSuccess));
        OnyrSound.Instance.PlaySE(isSuccess
            ? SoundResourceSetting.SE.InGame.MissionSuccess() : SoundResourceSetting.SE.InGame.MissionFailed());
        // The three tweens start in the same frame and share Duration, so they end together. The
        // wait below adds DisplayedWaitTime, during which the finished stamp stands still.
        BigBattleMissionInformation.StartTweenAlphaAnimation(TweenAlpha, OffAlphaValue, OnAlphaValue, Duration, TweenStyle.Once);
        BigBattleMissionInformation.StartTweenRotationAnimation(TweenRotation, StartRotation, EndRotation, Duration);
        BigBattleMissionInformation.StartTweenScaleAnimation(TweenScale, StartScale, EndScale, Duration);
        yield return Wait.Seconds(Duration + DisplayedWaitTime);
        comppleteAction?.Invoke();
    }

    public void InactiveDisplay()
    {
        // Clears both displays, whichever was used, so a caller needn't remember which one it
        // started.
        MissionSuccessEffectRoot.SetActive(false);
        MissionResultSprite.SetShown(false);
    }
}
