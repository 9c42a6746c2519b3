/*
 * Sets up and plays the first part of a won raid's result. ExecuteSetup gives each step its data
 * and the callback for its end; the base class then plays the steps in turn. Steps not named in
 * the switch are set up as plain tween lists by the base.
 */
using static ONYR.Data.Const.BigBattleResultProductType;

namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The first part of the result: the stage, the time, the grade and the missions' medals.</summary>
public sealed class BattleResultDetailProduction : BattleResultProductionBase
{
    /// <summary>
    /// 59 minutes and 59 seconds, the most the label can show: at 3600 its minutes would wrap to
    /// 00.
    /// </summary>
    public const int DISPLAY_MAX_CLEAR_TIME = 3599;
    public const string OVER_AN_HOUR_ICON_TEXT = "+";

    private bool isClearTimeUpdate;

    [Authored] private BigBattleAreaStatusDisplay AreaStatusDisplay { get; set; } = null!;
    [Authored] private Label ClearTimeLabel { get; set; } = null!;

    public override void ExecuteSetup(GetBigBattleResultResponseData resultData)
    {
        // Kept for IsDue, which is asked later, when the steps play or are skipped.
        isClearTimeUpdate = resultData.clear_time_record_update_flag;
        AreaStatusDisplay.Setup(resultData.big_battle_stage_id, isRandom: false);
        SetupSteps((step, finish) =>
        {
            switch (step.ProductType)
            {
                case BATTLE_RESULT_CLEAR_TIME_COUNTUP:
                    step.SetupCountupProduct(Math.Min(resultData.clear_time, DISPLAY_MAX_CLEAR_TIME), SetClearTimeLabel, () =>
                    {
                        // When the count ends by itself, finish() writes the label anew, so the
                        // plus must follow it: 3700 seconds end as "59 : 59+".
                        finish();
                        if (resultData.clear_time > DISPLAY_MAX_CLEAR_TIME) ClearTimeLabel.Text += OVER_AN_HOUR_ICON_TEXT;
                    });
                    return true;
                case BATTLE_RESULT_GRADE_PRODUCT:
                    step.SetupGradeProduct(resultData.grade, finish);
                    return true;
                case BATTLE_RESULT_MISSION_CLEAR_GRADE:
                    step.SetupMissionClearGradeListProduct(resultData.mission_result_data, finish);
                    return true;
                default: return false;
            }
        });
    }

    public override void ExecuteSkip() => SkipSteps();

    /// <summary>
    /// Fractions are cut off: 125.7 seconds give "02 : 05".
    /// </summary>
    public void SetClearTimeLabel(float seconds) => ClearTimeLabel.Text = $"{(int)seconds / 60 % 60:00} : {(int)seconds % 60:00}";

    /// <summary>
    /// The record step is passed over unless the result reports a new record.
    /// </summary>
    protected override bool IsDue(BigBattleResultProductType step) => step != BATTLE_RESULT_CLEAR_TIME_UPDATE || isClearTimeUpdate;
}
