namespace ONYR.UI.Utility.Battle;

/// <summary>An effect of a fight: what it shows is made once, and played whenever the effect is switched on.</summary>
public sealed class BattleEffectController : ComponentBase
{
    private readonly List<SceneObject> shown = [];
    private bool isInitCompleted, isSetupCompleted;

    /// <summary>Templates of what it shows.</summary>
    [Authored] public SceneObject[] ViewObjs { get; set; } = [];

    public void Init()
    {
        foreach (var old in shown) old.Destroy();
        shown.Clear();
        foreach (var template in ViewObjs) shown.Add(Util.Instantiate(template, SceneObject, template.Transform.LocalPosition));
        foreach (var view in shown) view.SetActive(false);
        isInitCompleted = true;
    }

    /// <summary>From here on it may play.</summary>
    public void Setup() => isSetupCompleted = true;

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
        IsActive = false;
        isSetupCompleted = false;
    }

    /// <summary>Marks the last frame of a clip.</summary>
    [Callable] public void EndFrame() { }

    protected override void Created()
    {
        if (!isInitCompleted) Init();
    }
}
