namespace ONYR.Presentation;

/// <summary>
/// The large living figure of a unit in menus: it breathes, blinks, and answers a touch with a hop, its voice and a few words.
/// <para>
/// A menu shows one with a <see cref="SpectacleLoader"/> below the panel that the figure belongs to, and
/// <c>yield return loader.LoadAsync(unitId)</c>. The figure lies in front of that panel's widgets and fades with them;
/// <see cref="SpectacleSetting"/> says where it stands, with 0 in the middle of the loader. From then on it needs nobody.
/// <see cref="PlayActionVoiceEvent"/> lets it speak, <see cref="onGetVoiceName"/> is asked each time that it is about to,
/// <see cref="IsShow"/> hides it, and <see cref="ChangeActiveTapArea"/> keeps touches away.
/// </para>
/// Inside, the animator goes from entering to idling to actions; its clips call this component, which plays the figure's part,
/// and the end of that leads the animator on.
/// </summary>
public sealed partial class SpectacleController : ComponentBase
{
    public const int DEFAULT_ACTION_ANIMATION_INDEX = 0;

    /// <summary>A phase: the figure's animation, and the animator's parameter that begins it.</summary>
    public sealed class AnimationParameterSetting
    {
        [Authored] public string animationName { get; set; } = "";
        [Authored] public string parameterName { get; set; } = "";
    }

    public sealed class AnimationSetting
    {
        [Authored] public AnimationParameterSetting enter { get; set; } = new();
        [Authored] public AnimationParameterSetting idle { get; set; } = new();
        [Authored] public List<AnimationParameterSetting> actionList { get; set; } = [];
    }

    private int charaId;
    private AnimationParameterSetting? currentActionParameter;
    private bool isWaitVoicePlay;
    private OnyrCueSource? currCueSource;
    private bool isShowCharacter = true;

    /// <summary>Names what the unit says in place of its own greeting.</summary>
    public Func<string>? onGetVoiceName;

    [Authored] public Animator Animator { get; set; } = null!;
    [Authored] public SkeletonFigure SkeletonAnimation { get; set; } = null!;
    [Authored] public SceneObject TapAreaObject { get; set; } = null!;

    /// <summary>Draws the figure; none leaves it to the figure's own. No template names one at present.</summary>
    [Authored] public Shader? SkeletalShader { get; set; }
    [Authored("animationSetting")] public AnimationSetting Phases { get; set; } = new();

    public bool IsPlayingVoice => isWaitVoicePlay || currCueSource.Exists() && OnyrSound.IsPlayingByCueSource(currCueSource);

    public bool IsShow
    {
        get => isShowCharacter;
        set => SkeletonAnimation.IsHidden = !(isShowCharacter = value);
    }

    public void Setup(SkeletonData? skeletonDataAsset, int charaId)
    {
        if (!skeletonDataAsset.Exists()) return;
        this.charaId = charaId;
        SkeletonAnimation.IsHidden = true;
        SkeletonAnimation.Panel = GetComponentInParent<Panel>();
        SkeletonAnimation.Data = skeletonDataAsset.Copy();
        if (SkeletalShader.Exists()) OnyrSkeletalUtility.SetupSkeletalAnimShader(SkeletonAnimation, SkeletalShader);
        OnyrSkeletalUtility.SetSkeletalAnimationColor(SkeletonAnimation, SkeletonFigure.Neutral);
        ResetAnimation();
        ChangeActiveTapArea(false);
    }

    public void ResetAnimation()
    {
        IsActive = false;
        IsActive = true;
    }

    /// <summary>A voice that was cut off no longer holds up the next action.</summary>
    protected override void OnDisabled() => isWaitVoicePlay = false;

    protected override void Destroyed() => Release();

    public void ChangeActiveTapArea(bool isActive) => TapAreaObject.SetActive(isActive);

    public void SetCharacterTransform(SpectacleSetting.CharacterTransformData? transformData)
    {
        if (transformData is null) return;
        SkeletonAnimation.Transform.LocalPosition = transformData.position;
        SkeletonAnimation.Transform.LocalScale = transformData.size;
    }

    public void Release()
    {
        if (AssetBundleSetting.IsAssetBundleDirectAccess) return;
        ReleaseRenderer();
        ReleaseSkeletonDataAsset();
    }

    /// <summary>Frees the pictures that the figure is drawn with.</summary>
    public void ReleaseRenderer()
    {
        foreach (var material in SkeletonAnimation.Pose?.Materials.ToArray() ?? [])
        {
            material.Texture.DestroyNow();
            material.DestroyNow();
        }
    }

    public void ReleaseSkeletonDataAsset()
    {
        if (!SkeletonAnimation.Data.Exists()) return;
        foreach (var atlas in SkeletonAnimation.Data.Atlases) atlas.DestroyNow();
        SkeletonAnimation.Data = null;
    }

    public string GetActionVoiceName() => onGetVoiceName is not null ? onGetVoiceName()
        : MasterData.Unit?.GetSpecifiedMaster(charaId) is { } unit
        ? SoundResourceSetting.VOICE.GetHomeVoiceDataName(unit.voice_character_id, VoiceCategory.SecondCategory.HOME_TAP) : "";

    public IEnumerator PlayActionVoiceAsync(string voiceName)
    {
        isWaitVoicePlay = true;
        try { yield return OnyrSound.Instance.PlayVoiceAsync(voiceName, source => currCueSource = source, OnyrSound.Instance.VoiceVolume); }
        finally { isWaitVoicePlay = false; }
    }

    public void PlayIdleAnimation()
    {
        ChangeActiveTapArea(true);
        Animator.SetTrigger(Phases.idle.parameterName);
    }

    [Callable] public void PlayActionAnimation() => PlayCustomActionAnimation(DEFAULT_ACTION_ANIMATION_INDEX);

    public void PlayCustomActionAnimation(int index)
    {
        if (IsPlayingVoice || index < 0 || index >= Phases.actionList.Count) return;
        currentActionParameter = Phases.actionList[index];
        if (!Animator.GetBool(currentActionParameter.parameterName)) Animator.SetBool(currentActionParameter.parameterName, true);
    }

    public void EndActionAnimation()
    {
        if (currentActionParameter is null) return;
        Animator.SetBool(currentActionParameter.parameterName, false);
        currentActionParameter = null;
    }

    // What the animator's clips call.

    [Callable] public void StandbyEvent() => SkeletonAnimation.IsHidden = true;
    [Callable] public void AnimationLoopOnEvent() => SkeletonAnimation.Loop = true;
    [Callable] public void AnimationLoopOffEvent() => SkeletonAnimation.Loop = false;
    [Callable] public void PlayEnterAnimationEvent() => Play(Phases.enter)?.Completed.Add(PlayIdleAnimation);

    [Callable]
    public void PlayIdleAnimationEvent()
    {
        if (SkeletonAnimation.Track()?.Name == Phases.idle.animationName) SkeletonAnimation.IsHidden = !isShowCharacter;
        else Play(Phases.idle);
    }

    [Callable]
    public void PlayActionAnimationEvent()
    {
        currentActionParameter ??= Animator.Parameters.Where(parameter => Animator.GetBool(parameter.Name))
            .Select(parameter => Phases.actionList.Find(action => action.parameterName == parameter.Name)).FirstOrDefault();
        if (currentActionParameter is null) return;
        if (Play(currentActionParameter) is { } track) track.Completed.Add(EndActionAnimation);
        else EndActionAnimation();
    }

    [Callable]
    public void PlayActionVoiceEvent()
    {
        // The clip's last step may fall into the moment in which the figure is hidden.
        if (SceneObject.ActiveInHierarchy && GetActionVoiceName() is { Length: > 0 } name) StartRoutine(PlayActionVoiceAsync(name));
    }

    /// <summary>None when the figure has no such animation.</summary>
    private SkeletonTrack? Play(AnimationParameterSetting phase)
    {
        SkeletonAnimation.IsHidden = !isShowCharacter;
        return SkeletonAnimation.Has(phase.animationName) ? SkeletonAnimation.Play(phase.animationName) : null;
    }
}
