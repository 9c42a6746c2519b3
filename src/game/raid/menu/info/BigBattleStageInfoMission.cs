/*
 * Fills one mission line by joining the server's entry with the tables for missions, conditions
 * and clear grades. Those tables must already hold the stage's missions when Setup runs;
 * BigBattleStageInfoController loads them before it makes the lists.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>One field's mission: what each grade asks for, and the best that the player has reached.</summary>
public sealed class BigBattleStageInfoMission : ComponentBase
{
    [Authored] private Sprite FieldSprite { get; set; } = null!;
    [Authored] private Sprite ClearIcon { get; set; } = null!;

    /// <summary>One for each grade, the best first.</summary>
    [Authored] private Label[] MissionLabel { get; set; } = [];

    public void Setup(GetBigBattleStageInfoResponseData.UserBigBattleMissionData missionData)
    {
        var mission = MasterData.BigBattleMission![missionData.big_battle_mission_id];
        var conditionType = MasterData.BigBattleMissionCondition.Get(mission.big_battle_mission_condition_id)?.condition_type;
        ClearIcon.SetSpriteName(ImageResourceSetting.BigBattle.GetMissionGradeIconSpriteName(missionData.clear_grade));
        FieldSprite.SetSpriteName(ImageResourceSetting.BigBattle.GetMissionFieldSpriteName(mission.wave_number));
        // Ascending order puts the lowest clear_grade into the first label.
        var grades = MasterData.BigBattleMissionClearDetail!.Values
            .Where(row => row.big_battle_mission_id == mission.big_battle_mission_id).OrderBy(row => row.clear_grade).ToList();
        for (var i = 0; i < MissionLabel.Length; i++)
        {
            // With three labels and two grades the third label is hidden, and grades[2] is not
            // read. Grades beyond the number of labels are not shown.
            MissionLabel[i].SceneObject.SetActive(i < grades.Count);
            if (i < grades.Count) MissionLabel[i].Text = MasterData.GetMissionName(grades[i], conditionType) ?? "";
        }
    }
}
