/*
 * Shows the experience won in a raid by filling the gauge rank by rank. ExecuteSetup works out the
 * total, shows the state before the gain and writes the new values to the player's data at once,
 * so the animation only displays them. The entrance is given Fill as its callback, and Fill
 * animates one rank's stretch at a time until the total or the top rank is reached. A rank-up then
 * takes over the finish callback, otherwise Fill rests and finishes itself.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The third part of the result: the gauge fills with the experience, once for each rank that it reaches.</summary>
public sealed class BigBattleUserRankProduction : BattleResultProductionBase
{
    /// <summary>Seconds to look at the gauge when it has filled.</summary>
    private const float Rest = 0.7f;

    private int nowExperience, totalExperience;
    private MasterUserGrowData nowUserGrow = null!;
    /// <summary>
    /// Null when no higher rank exists. Fill then has nothing to animate, and the gauge stands
    /// empty.
    /// </summary>
    private MasterUserGrowData? nextUserGrow;

    [Authored("startProduction")] private ProductionTweenList Entrance { get; set; } = null!;
    [Authored] private RankUpProduction RankUpProduction { get; set; } = null!;
    [Authored] private Label BeforeRankLabel { get; set; } = null!;
    [Authored] private Label AfterRankLabel { get; set; } = null!;
    [Authored] private Label GetExperienceLabel { get; set; } = null!;
    [Authored] private GaugeController ExperienceGauge { get; set; } = null!;

    public bool IsRankUp { get; private set; }

    public override void ExecuteSetup(GetBigBattleResultResponseData resultData)
    {
        var gain = resultData.user_data!;
        totalExperience = gain.experience_value + gain.receive_experience_value;
        Entrance.Setup(() => StartRoutine(Fill()));
        SetupExperienceData(gain.experience_value);
        (BeforeRankLabel.Text, GetExperienceLabel.Text) = ($"{nowUserGrow.rank}", $"+{gain.receive_experience_value}");

        var reached = MasterData.GetUserGrowFromExperience(totalExperience)!;
        // Compares only the first and the last rank, so a gain that crosses several ranks still
        // gives one celebration.
        RankUpProduction.IsActive = IsRankUp = reached.rank > nowUserGrow.rank;
        BeforeRankLabel.SceneObject.SetActive(IsRankUp);
        if (IsRankUp) RankUpProduction.Setup(OnFinishAllProduct, nowUserGrow, reached);
        // No rank is taken away, even if it would cost more experience by now.
        if (UserData.Player.Status is { } status)
            (status.experience_value, status.rank) = (totalExperience, Math.Max(status.rank, reached.rank));
    }

    public override void StartProduction() => Entrance.Play();

    public override void Release()
    {
        if (RankUpProduction.Exists()) RankUpProduction.Release();
    }

    /// <summary>Shows rank and gauge as they are with this much experience.</summary>
    public void SetupExperienceData(int experience)
    {
        (nowExperience, nowUserGrow) = (experience, MasterData.GetUserGrowFromExperience(experience)!);
        nextUserGrow = MasterData.GetUserGrowFromRank(nowUserGrow.rank + 1);
        AfterRankLabel.Text = $"{nowUserGrow.rank}";
        ExperienceGauge.GaugeMaxValue = nextUserGrow?.experience_value ?? 0;
        // The gauge counts from the start of the rank: if the rank begins at 1000, an experience
        // of 1120 shows as 120.
        ExperienceGauge.SetupGauge(nextUserGrow is null ? 0 : experience - nowUserGrow.sum_experience_value, 0, isPlay: false);
    }

    private IEnumerator Fill()
    {
        // With ranks beginning at 1000, 1300 and 1700, going from 1120 to 1500 takes two passes:
        // 120 to 300, then 0 to 200.
        while (nextUserGrow is not null && nowExperience < totalExperience)
        {
            var (start, goal, isFilled) =
                (nowUserGrow.sum_experience_value, Math.Min(totalExperience, nextUserGrow.sum_experience_value), false);
            // Set before the gauge starts, so that even an immediate finish is noticed.
            ExperienceGauge.OnFinish = () => isFilled = true;
            ExperienceGauge.SetupGauge(nowExperience - start, goal - start, isPlay: true);
            while (!isFilled) yield return null;
            SetupExperienceData(goal);
        }
        if (IsRankUp)
        {
            // RankUpProduction already holds OnFinishAllProduct, so going on from here would
            // report the finish twice.
            RankUpProduction.Play();
            yield break;
        }
        yield return Wait.Seconds(Rest);
        OnFinishAllProduct();
    }
}
