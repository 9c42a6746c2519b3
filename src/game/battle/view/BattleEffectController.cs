namespace ONYR.UI.Utility.Battle;

/// <summary>
/// An effect of a fight. What it shows is made once, and its clip plays it whenever the effect is switched on; at the end it switches itself off,
/// which gives it back to whoever asks next.
/// </summary>
public sealed class BattleEffectController : ComponentBase
{
    /// <summary>Where on a character it belongs.</summary>
    public enum CenterPositionType { CharaBody, CharaFoot }

    /// <summary>One of the things that it shows.</summary>
    public sealed class EffectData
    {
        [Authored] public SceneObject effectPrefab { get; set; } = null!;

        /// <summary>Says how the copy stands; none for the effect itself.</summary>
        [Authored] public SceneObject? rootObject { get; set; }
    }

    private readonly List<SceneObject> shown = [];
    private bool isInitCompleted, isSetupCompleted;
    private SceneObject? targetObject;

    /// <summary>Told when it has ended.</summary>
    public Action<BattleEffectController>? StopEvent { get; set; }

    [Authored] public EffectData[] ViewObjs { get; set; } = [];
    [Authored("centerPositionType")] public CenterPositionType Centre { get; set; }

    /// <summary>The cues that its clip names by their index.</summary>
    [Authored] public List<string> SoundNameList { get; set; } = [];

    /// <summary>Stays with its target while that moves.</summary>
    [Authored] public bool IsTrack { get; set; } = true;

    public void Init()
    {
        foreach (var old in shown) old.Destroy();
        shown.Clear();
        foreach (var view in ViewObjs)
        {
            var made = Util.Instantiate(view.effectPrefab, view.rootObject.Exists() ? view.rootObject : SceneObject, view.effectPrefab.Transform.LocalPosition);
            made.SetActive(false);
            shown.Add(made);
        }
        isInitCompleted = true;
    }

    /// <summary>From here on it may play.</summary>
    public void Setup() => isSetupCompleted = true;

    /// <summary>Plays where something is.</summary>
    public void Setup(SceneObject target)
    {
        targetObject = target;
        Transform.Position = target.Transform.Position;
        Setup();
    }

    /// <summary>Shows everything from the beginning; the effect's clip calls it.</summary>
    [Callable]
    public void PlayEffectAll()
    {
        if (!isSetupCompleted)
        {
            StopEffect();
            return;
        }
        foreach (var view in shown)
        {
            view.SetActive(true);
            foreach (var particles in view.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            {
                particles.IsEmitting = true;
                particles.Clear(withChildren: false);
                particles.Play(withChildren: false);
            }
        }
    }

    /// <summary>Ends it and gives it back.</summary>
    [Callable]
    public void StopEffect()
    {
        foreach (var view in shown) view.SetActive(false);
        StopEvent?.Invoke(this);
        IsActive = false;
        (isSetupCompleted, targetObject) = (false, null);
    }

    /// <summary>Lets what flies fade, then ends it.</summary>
    public void FadeOutAll(float fadeTime) => StartRoutine(FadeOut(fadeTime));

    [Callable]
    public void PlaySound(int index)
    {
        if (isSetupCompleted && index >= 0 && index < SoundNameList.Count) OnyrSound.Instance.PlaySound(SoundNameList[index]);
    }

    /// <summary>Marks the last frame of a clip.</summary>
    [Callable] public void EndFrame() { }

    protected override void Created()
    {
        if (!isInitCompleted) Init();
    }

    protected override void AfterFrame()
    {
        if (IsTrack && targetObject.Exists()) Transform.Position = targetObject.Transform.Position;
    }

    private IEnumerator FadeOut(float fadeTime)
    {
        var all = GetComponentsInChildren<ParticleSystem>();
        foreach (var particles in all) particles.IsEmitting = false;
        while (Fade(all, fadeTime > 0 ? Clock.Delta / fadeTime : 1)) yield return null;
        StopEffect();
    }

    /// <summary>False when nothing can be seen any more.</summary>
    private static bool Fade(List<ParticleSystem> all, float share)
    {
        var isSeen = false;
        foreach (var particles in all)
            foreach (ref var particle in particles.Particles)
            {
                if (particle.Alpha == 0) continue;
                particle.Alpha = (byte)(Math.Max(particle.Alpha / 255f - share, 0) * 255);
                isSeen = true;
            }
        return isSeen;
    }
}
