namespace ONYR.Battle.Events;

/// <summary>Changes later missions when the party has earned enough points in the earlier ones.</summary>
public sealed class MissionBranchProcessor(int stageId, IReadOnlyDictionary<int, BattleMissionData> missionsByWave)
{
    private readonly List<MasterBigBattleMissionChangeMissionInBattleData> branches =
        [.. MasterData.BigBattleMissionChangeMissionInBattle?.Values.Where(row => row.big_battle_stage_id == stageId) ?? []];

    /// <summary>Takes every branch of a completed mission that the points reach; of two with one target the later row wins.</summary>
    public void CheckMissionBranching(int triggerMissionId, int accumulatedMissionGradePoint)
    {
        foreach (var row in branches)
        {
            if (row.trigger_big_battle_mission_id != triggerMissionId || row.border_battle_point > accumulatedMissionGradePoint) continue;
            var targetId = row.target_big_battle_mission_id;
            if (missionsByWave.Values.FirstOrDefault(mission => mission.MissionData.missionId == targetId) is not { } target) continue;
            target.CompleteConditionIndex = GetCompleteConditionIndex(targetId, row);
            target.MissionChangeMissionInBattle = row;
            MissionUtility.SetupCompleteConditionGO(target);
            Debug.Log($"ミッション番号{targetId}に分岐が発生しました");
        }
    }

    /// <summary>A mission's branches have its complete conditions from 1 on, in the order of the points that they need.</summary>
    public int GetCompleteConditionIndex(int targetMissionId, MasterBigBattleMissionChangeMissionInBattleData branchData)
    {
        var ordered = branches.Where(row => row.target_big_battle_mission_id == targetMissionId).OrderBy(row => row.border_battle_point);
        var index = ordered.ToList().IndexOf(branchData) + 1;
        if (index == 0) Debug.LogError($"ミッション番号{targetMissionId}に紐づくBigBattleMissionChangeMissionInBattleマスタの値が正しいかチェックしてください");
        return index;
    }
}
