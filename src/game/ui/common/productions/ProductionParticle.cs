namespace ONYR.UI.Common;

/// <summary>A particle effect that is sent out for a while: the one on its template, or one that it loads by name.</summary>
public sealed class ProductionParticle : ProductionDataBase
{
    private bool isAssetBundle;
    private SceneObject? particleParentObj;

    [Authored] public ParticleSystem? Particle { get; set; }

    /// <summary>Holds a loaded effect; none stands for this object.</summary>
    [Authored] public SceneObject? ParticleRoot { get; set; }

    /// <summary>Seconds; 0 for those of a loaded effect.</summary>
    [Authored] public float Duration { get; set; }

    /// <summary>Where a loaded effect lies among the panels.</summary>
    [Authored] public int RenderQueueOffset { get; set; }
    [Authored] public int SortingOrder { get; set; }

    public void Setup(string resourceName, Action? onFinish) => StartRoutine(SetupAsync(resourceName, onFinish));

    /// <summary>The name counts only while the template has no effect.</summary>
    public Task SetupAsync(string resourceName, Action? onFinish)
    {
        OnFinishProduct = onFinish;
        return new Task(Load()).OnComplete(_ =>
        {
            if (!ParticleRoot.Exists()) ParticleRoot = SceneObject;
            if (!particleParentObj.Exists()) return;
            Particle = particleParentObj.GetComponentInChildren<ParticleSystem>(includeInactive: true);
            SetParent(ParticleRoot);
            if (!Particle.Exists()) return;
            if (Duration == 0) Duration = Particle.Duration;
            ResetShader();
            SetRenderQueue(RenderQueueOffset);
            SetSortingOrder(SortingOrder);
            Particle.SceneObject.SetActive(false);
        });

        IEnumerator Load()
        {
            isAssetBundle = !Particle.Exists();
            if (isAssetBundle) yield return AssetLoader.Instance.LoadAsync<SceneObject>(resourceName, loaded =>
                particleParentObj = loaded, isInstantiate: true);
        }
    }

    public void SetParent(SceneObject parent)
    {
        if (particleParentObj.Exists()) particleParentObj.Transform.ResetFrame(parent);
    }

    /// <summary>The materials look for their shaders again.</summary>
    public void ResetShader()
    {
        if (Particle.Exists()) Particle.ResetParticleShader();
    }

    public void SetRenderQueue(int offset)
    {
        if (Particle.Exists()) Particle.SetRenderQueue(offset);
    }

    public void SetSortingOrder(int sortingOrder)
    {
        if (Particle.Exists()) Particle.SetSortingOrder(sortingOrder);
    }

    public override void Release()
    {
        if (isAssetBundle) particleParentObj.Destroy();
        particleParentObj = null;
    }

    protected override void ExecutePlay()
    {
        Particle.SetShown(true);
        StartRoutine(Send());
    }

    /// <summary>Its end is still told when its time has passed.</summary>
    protected override void ExecuteSkip()
    {
        if (IsPlaying && Particle.Exists()) Particle.Stop();
    }

    private IEnumerator Send()
    {
        if (Particle.Exists()) Particle.Play();
        yield return Wait.Seconds(Duration);
        if (Particle.Exists()) Particle.Stop();
        OnFinish();
    }
}
