/*
 * Switches groups of stage objects on and off to match the condition a mission currently has, and
 * can fill MasterData's mission tables with a small built-in set. MissionManager.Setup fills the
 * tables first if the clear details are null, then builds each mission and passes it here; its
 * Restore passes a mission again once a record has been applied. No state is kept here: the
 * results land in StageManager and MasterData.
 */
namespace ONYR.Battle.Events;

/// <summary>Shows what belongs to a mission's condition, and supplies missions where the master data have none.</summary>
public static class MissionUtility
{
    /// <summary>Shows the objects of the condition that holds and hides those of the others.</summary>
    public static void SetupCompleteConditionGO(BattleMissionData record)
    {
        // Hiding comes first, so a group listed by both the current condition and another one ends
        // up visible. Without a current condition, all the listed groups are hidden and the empty
        // array below shows nothing.
        foreach (var condition in record.MissionData.completeConditions)
            if (condition != record.CurrentCondition) ChangeActiveStateConditionGO(condition.displayGroupIds, false);
        ChangeActiveStateConditionGO(record.CurrentCondition?.displayGroupIds ?? [], true);
    }

    public static void ChangeActiveStateConditionGO(int[] displayGroupIds, bool isActive)
    {
        foreach (var groupId in displayGroupIds) StageManager.Instance.SetActiveGroupGO(groupId, isActive, ignoreAppearanceObject: true);
    }

    /// <summary>Replaces the four mission tables with two missions and a branch between them.</summary>
    public static void SetMasterMissionTestData()
    {
        (int Id, int Enemy)[] missions = [(1, 911900101), (2, 935106801)];
        (int Seconds, int Points)[] grades = [(10, 100), (20, 50), (30, 30), (0, 10)];
        MasterData.BigBattleMissionCondition = Table<MasterBigBattleMissionConditionData>(
            new() { big_battle_mission_condition_id = 1, condition_type = MissionConditionType.DEFEAT_SPECIFIC_ENEMY },
            new() { big_battle_mission_condition_id = 2, condition_type = MissionConditionType.DEFEAT_ALL_ENEMIES });
        MasterData.BigBattleMission = Table(missions.Select(mission => new MasterBigBattleMissionData
        {
            big_battle_mission_id = mission.Id,
            wave_number = mission.Id,
            big_battle_mission_condition_id = 1,
        }));
        // Ids run on from one mission to the next: with four grades, mission 2 starts at (2 - 1) *
        // 4 + 0 + 1 = 5, after mission 1's 1 to 4. Grades count from 1 because MissionProcessor
        // starts with grade 1 and asks for the next number when time runs out; the last row's 0
        // seconds means no limit there.
        MasterData.BigBattleMissionClearDetail = Table(missions.SelectMany(mission => grades.Select((grade, index) =>
            new MasterBigBattleMissionClearDetailData
            {
                big_battle_mission_clear_detail_id = (mission.Id - 1) * grades.Length + index + 1,
                big_battle_mission_id = mission.Id,
                clear_grade = index + 1,
                condition_text = grade.Seconds > 0 ? "[NAME]を[VALUE]秒以内に倒せ" : "[NAME]を倒せ",
                condition_id = mission.Enemy,
                value = grade.Seconds,
                grade_point = grade.Points,
            })));
        // The border of 40 lies between the 50 points of grade 2 and the 30 of grade 3.
        MasterData.BigBattleMissionChangeMissionInBattle = Table(new MasterBigBattleMissionChangeMissionInBattleData
        {
            big_battle_mission_change_mission_in_battle_id = 1,
            big_battle_stage_id = 100003030,
            trigger_big_battle_mission_id = 1,
            target_big_battle_mission_id = 2,
            border_battle_point = 40,
            after_condition_id = 923900603,
        });
    }

    private static MasterDataList<int, TRow> Table<TRow>(params IEnumerable<TRow> rows) where TRow : class, IMasterRow<int>
    {
        var table = new MasterDataList<int, TRow>(0);
        foreach (var row in rows) table.Add(row.Key, row);
        return table;
    }
}
