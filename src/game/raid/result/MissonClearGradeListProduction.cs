/*
 * Plays the mission medals as a chain. Setup fills the icons and gives each a callback that starts
 * the next; after the last one in use, the whole step is reported as finished.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Shows the medal of each field's mission, one after the other. Missions beyond the template's medals are left out.</summary>
public sealed class MissonClearGradeListProduction : ProductionDataBase
{
    private int missionDataNum, playing;

    [Authored] private List<MissionClearGaradeIconProduction> MissionClearGradeProductList { get; set; } = [];
    [Authored] private float ProductStartDelay { get; set; }

    public void Setup(BigBattleResultMissionResultData[] missions, Action? onFinishAllProduct)
    {
        (OnFinishProduct, missionDataNum, playing) = (onFinishAllProduct, Math.Min(missions.Length, MissionClearGradeProductList.Count), 0);
        // Icons without a mission are set up too, with grade 0 and number 0, but neither played
        // nor skipped.
        foreach (var (index, icon) in MissionClearGradeProductList.Index())
        {
            var mission = missions.ElementAtOrDefault(index);
            icon.ProductStartDelay = ProductStartDelay;
            // With three missions the ends count 1, 2, 3; the third reaches missionDataNum and
            // finishes the step.
            icon.Setup(mission?.mission_grade ?? 0, mission?.battle_field_number ?? 0, () => PlayIcon(++playing));
        }
    }

    protected override void ExecutePlay() => PlayIcon(0);

    protected override void ExecuteSkip()
    {
        foreach (var icon in MissionClearGradeProductList.Take(missionDataNum)) icon.Skip();
    }

    private void PlayIcon(int index)
    {
        // With no missions, index 0 already finishes the step, so the result doesn't hang here.
        if (index < missionDataNum) MissionClearGradeProductList[index].Play();
        else OnFinish();
    }
}
