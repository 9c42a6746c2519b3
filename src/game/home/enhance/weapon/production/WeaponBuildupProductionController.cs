namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

/// <summary>
/// A weapon's growth shown on a gauge: gained experience runs into the bar, and each full bar is a level. At present only a gallery shows
/// it.
/// </summary>
public sealed partial class WeaponBuildupProductionController : ComponentBase
{
    private Func<int, int> experienceToLeave = _ => 0;

    /// <summary>Counted from the start of the present level, so it can be more than one bar holds.</summary>
    private int experience;

    [Authored] private ExperienceGaugeCtrl Gauge { get; set; } = null!;
    [Authored] private Label LevelLabel { get; set; } = null!;

    public int Level { get; private set; }
    public bool IsMaxLevel { get; private set; }

    /// <summary>Called when the bar has come to rest.</summary>
    public Action? OnFinish { get; set; }

    /// <param name="experienceToLeave">What a level's bar holds; 0 for the highest level.</param>
    public void Setup(int level, Func<int, int> experienceToLeave)
    {
        (this.experienceToLeave, experience) = (experienceToLeave, 0);
        BeginLevel(level);
    }

    public void Play(int gainedExperience)
    {
        experience += gainedExperience;
        Gauge.SetExperience(experience, isInterpolate: true);
    }

    protected override void OnEnabled() => (Gauge.ReachedNextLevelExperience, Gauge.CompletedUpdateExperience) = (LevelUp, Finish);

    protected override void OnDisabled() => Gauge.ReachedNextLevelExperience = Gauge.CompletedUpdateExperience = null;

    private void BeginLevel(int level)
    {
        Gauge.SetupExperienceGauge(experienceToLeave(level));
        Gauge.SetExperience(0, isInterpolate: false);
        (Level, IsMaxLevel, LevelLabel.Text) = (level, Gauge.NecessaryExp == 0, $"{level}");
    }

    private void LevelUp()
    {
        experience -= experienceToLeave(Level);
        BeginLevel(Level + 1);
        Play(0);
    }

    private void Finish() => OnFinish?.Invoke();
}
