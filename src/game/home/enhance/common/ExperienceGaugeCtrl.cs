namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A bar of experience, and how much is missing to fill it. At present only a gallery shows it.</summary>
public sealed partial class ExperienceGaugeCtrl : ComponentBase
{
    /// <summary>Seconds from empty to full.</summary>
    private const float FillTime = 1;

    private float gaugeMaxExperience, wantedExperience;
    private bool isMoving;

    [Authored] private ONYR.Engine.ProgressBar ExperienceGauge { get; set; } = null!;
    [Authored] private Label NecessaryExperienceLabel { get; set; } = null!;

    /// <summary>What was missing when the experience was last set at once. While the bar moves, only the label follows.</summary>
    public float NecessaryExp { get; set; }
    public float NowExperience { get; private set; }
    public float FillAmount => ExperienceGauge.Value;

    /// <summary>Called when the bar has filled, and when it has stopped short of that.</summary>
    public Action? ReachedNextLevelExperience { get; set; }
    public Action? CompletedUpdateExperience { get; set; }

    /// <param name="nextMaxExp">What a full bar holds; 0 for the highest level, whose bar stays empty.</param>
    public void SetupExperienceGauge(int nextMaxExp) => gaugeMaxExperience = nextMaxExp;

    public void SetExperience(int nowExp, bool isInterpolate)
    {
        (wantedExperience, isMoving) = (gaugeMaxExperience == 0 ? 0 : nowExp, isInterpolate);
        if (isInterpolate) return;
        UpdateNowExperience(wantedExperience);
        SetupNecessaryExp();
    }

    public void SetupNecessaryExp()
    {
        NecessaryExp = Math.Max(0, gaugeMaxExperience - wantedExperience);
        NecessaryExperienceLabel.Text = $"{NecessaryExp}";
    }

    public void UpdateNowExperience(float value)
    {
        NowExperience = value;
        ExperienceGauge.Value = gaugeMaxExperience == 0 ? 0 : Maths.Clamp01(value / gaugeMaxExperience);
        NecessaryExperienceLabel.Text = $"{(int)Math.Max(0, gaugeMaxExperience - value)}";
    }

    public void CompleteUpdate()
    {
        if (FillAmount >= 1)
        {
            NowExperience = wantedExperience = gaugeMaxExperience;
            ReachedNextLevelExperience?.Invoke();
        }
        else if (NowExperience == wantedExperience) CompletedUpdateExperience?.Invoke();
    }

    protected override void OnEnabled() => ExperienceGauge.Value = 0;

    protected override void Frame()
    {
        if (!isMoving) return;
        var step = gaugeMaxExperience * Clock.Delta / FillTime;
        UpdateNowExperience(Math.Clamp(wantedExperience, NowExperience - step, NowExperience + step));
        isMoving = NowExperience != wantedExperience && FillAmount < 1;
        if (!isMoving) CompleteUpdate();
    }
}
