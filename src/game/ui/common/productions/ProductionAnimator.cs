using ONYR.Presentation;

namespace ONYR.UI.Common;

/// <summary>
/// An animated object: the one on its template, or one that it loads by name. It plays the current state once or several times.
/// </summary>
public sealed partial class ProductionAnimator : ProductionDataBase
{
    private int loopCount;
    private int nowPlayCount;
    private bool isAssetBundle;
    private bool isLoopSetting;
    private bool isSkipDesignatedLocation;
    private float skipTime;
    private string voiceDataName = "";

    [Authored] public Animator? Animator { get; set; }

    /// <summary>Holds the animated object; none stands for this one.</summary>
    [Authored] public SceneObject? ProductRoot { get; set; }
    [Authored] public bool IsInitInactive { get; set; } = true;
    [Authored] public bool IsPlayEndInactive { get; set; } = true;

    /// <summary>The part of the state at which a pass counts as over.</summary>
    [Authored] public float EndNormalizedTime { get; set; } = 0.95f;

    /// <summary>The part of the state that skips go to; 0 for its end.</summary>
    [Authored("designatedLocationSkipTime")]
    public float DesignatedLocationSkipTimeSetter { get => skipTime; set => skipTime = Math.Min(value, 1); }

    /// <summary>The links of the animated object, if it has any, to texts, pictures and particles.</summary>
    public EffectLinkController? EffectLinkController { get; private set; }

    public void Setup(string resourceName, Action? onFinishProduct, string voiceDataName = "", bool isShader = false) =>
        StartRoutine(SetupAsync(resourceName, onFinishProduct, voiceDataName, isShader));

    /// <summary>
    /// The name counts only while the template has no animated object. The voice is the one that the animation makes speak.
    /// On request its materials look for their shaders again.
    /// </summary>
    public Task SetupAsync(string resourceName, Action? onFinishProduct, string voiceDataName = "", bool isShader = false)
    {
        OnFinishProduct = onFinishProduct;
        if (!ProductRoot.Exists()) ProductRoot = SceneObject;
        ProductRoot.SetActive(true);
        return new Task(Load()).OnComplete(_ =>
        {
            if (!Animator.Exists()) return;
            Animator.Transform.ResetFrame(ProductRoot);
            Animator.Enabled = false;
            if (isShader) SetupShader(Animator.SceneObject);
            EffectLinkController = Animator.GetComponent<EffectLinkController>();
            if (voiceDataName.Length > 0) this.voiceDataName = voiceDataName;
            if (IsInitInactive) SetAnimatorProductActive(false);
        });

        IEnumerator Load()
        {
            isAssetBundle = !Animator.Exists();
            if (isAssetBundle) yield return AssetLoader.Instance.LoadAsync<Animator>(resourceName, loaded =>
                Animator = loaded, isInstantiate: true);
        }
    }

    /// <summary>
    /// Plays so many passes, without telling the start. Below something hidden no pass could end, so there it is over at once.
    /// </summary>
    public void LoopPlay(int loopCount)
    {
        IsActive = true;
        Begin(loopCount);
        if (!SceneObject.ActiveInHierarchy) OnFinish();
    }

    private void Begin(int loopCount)
    {
        (this.loopCount, nowPlayCount, IsPlaying) = (loopCount, 0, true);
        if (!Animator.Exists()) return;
        ProductRoot.SetShown(true);
        SetAnimatorProductActive(true);
        if (EffectLinkController.Exists())
        {
            EffectLinkController.CallSetParticleEmitterDisableAll();
            EffectLinkController.SetUpVoiceData(voiceDataName);
        }
        Animator.PlayCurrent();
        isLoopSetting = loopCount == 0 && Animator.Current().IsLooping;
    }

    /// <summary>Jumps to the place for skips, once, and plays on from there to its end.</summary>
    public void SkipDesignatedLocation()
    {
        if (isSkipDesignatedLocation || !Animator.Exists()) return;
        Animator.PlayCurrent(skipTime);
        (nowPlayCount, isSkipDesignatedLocation) = (loopCount, true);
    }

    /// <summary>Back to the start and at rest, without a word.</summary>
    public void ResetAndStop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        if (!Animator.Exists()) return;
        Animator.Rebind();
        Animator.Enabled = false;
    }

    public void SetAnimatorProductActive(bool isActive)
    {
        if (!Animator.Exists()) return;
        Animator.Enabled = isActive;
        Animator.SceneObject.SetActive(isActive);
    }

    /// <summary>Finds the shaders again of what came from a package.</summary>
    public static void SetupShader(SceneObject obj)
    {
        obj.ResetMeshRendererShaders();
        obj.ResetParticleShaders();
    }

    /// <summary>Frees the materials that the object made for itself.</summary>
    public static void ReleaseRenderer(SceneObject obj)
    {
        obj.ReleaseMeshRenderer();
        obj.ReleaseParticle();
    }

    public override void Release()
    {
        if (!isAssetBundle || !Animator.Exists()) return;
        ReleaseRenderer(Animator.SceneObject);
        Animator.SceneObject.Destroy();
        (Animator, IsPlaying) = (null, false);
    }

    protected override void ExecutePlay()
    {
        isSkipDesignatedLocation = false;
        Begin(0);
    }

    /// <summary>Without a number of passes it plays on from there.</summary>
    protected override void ExecuteSkip()
    {
        nowPlayCount = loopCount;
        if (!Animator.Exists()) return;
        Animator.Skip(skipTime > 0 ? skipTime : EndNormalizedTime);
        if (loopCount > 0) Rest();
    }

    protected override void ExecuteStop()
    {
        if (Animator.Exists()) Animator.Enabled = false;
    }

    protected override void Frame()
    {
        if (!IsPlaying) return;
        // One that could not be loaded keeps nobody waiting.
        if (!Animator.Exists())
        {
            OnFinish();
            return;
        }
        if (isLoopSetting || Animator.IsChanging) return;
        var time = Animator.Current().NormalisedTime;
        if (time > skipTime) isSkipDesignatedLocation = true;
        if (time < EndNormalizedTime) return;
        if (++nowPlayCount < loopCount)
        {
            Animator.PlayCurrent();
            return;
        }
        Animator.Enabled = false;
        OnFinish();
        if (!IsPlaying && IsPlayEndInactive) SetAnimatorProductActive(false);
    }

    private void Rest()
    {
        Animator!.Enabled = false;
        if (IsPlayEndInactive) SetAnimatorProductActive(false);
    }
}
