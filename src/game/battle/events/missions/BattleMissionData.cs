namespace ONYR.Battle.Events;

/// <summary>How the mission of one wave stands.</summary>
public sealed class BattleMissionData
{
    public const int INVALID_START_TIME = -1;

    public BattleMissionData(BattleFieldData field)
    {
        MissionData = field.missionData ?? new();
        WaveNumber = field.waveNumber;
        var hasRow = MasterData.BigBattleMission?.ContainsKey(MissionData.missionId) == true;
        MissionConditionType = hasRow ? MasterData.GetMissionConditionType(MissionData.missionId) : "";
        MissionClearDetailDic = MasterData.GetMissionClearDetailDic(MissionData.missionId);
    }

    public MissionData MissionData { get; }
    public int WaveNumber { get; }
    public string MissionConditionType { get; }

    /// <summary>The mission's rows by grade.</summary>
    public Dictionary<int, MasterBigBattleMissionClearDetailData> MissionClearDetailDic { get; }

    /// <summary>0 before the start, then 1 (the best) and rising as time runs out.</summary>
    public int CurrMissionGrade { get; set; }

    /// <summary>On the battle's clock.</summary>
    public int StartTime { get; set; } = INVALID_START_TIME;

    /// <summary>Seconds since the start, at most those of the current grade.</summary>
    public int ElapsedTime { get; set; }

    /// <summary>How many of the targets are done.</summary>
    public int CurrProgressNumber { get; set; }
    public List<ObjectInformation> TargetObjInfoList { get; } = [];
    public string MissionName { get; private set; } = "";

    /// <summary>The current grade has a time limit.</summary>
    public bool IsDisplayTime { get; private set; }
    public bool IsStart { get; set; }
    public bool IsComplete { get; set; }

    /// <summary>Which of the complete conditions holds: 0 is the mission's own, the others belong to its branches.</summary>
    public int CompleteConditionIndex { get; set; }
    public MasterBigBattleMissionChangeMissionInBattleData? MissionChangeMissionInBattle { get; set; }

    public int TargetNumber => TargetObjInfoList.Count;
    public int MissionGradePoint => CurrentGrade?.grade_point ?? 0;

    /// <summary>The row of the current grade, where it has one.</summary>
    public MasterBigBattleMissionClearDetailData? CurrentGrade => MissionClearDetailDic.GetValueOrDefault(CurrMissionGrade);

    /// <summary>The complete condition that holds, where the stage gives one.</summary>
    public MissionData.CompleteCondition? CurrentCondition => MissionData.completeConditions.ElementAtOrDefault(CompleteConditionIndex);

    public void SetMissionName()
    {
        if (CurrentGrade is not { } grade) return;
        MissionName = MasterData.GetMissionName(grade, MissionConditionType, MissionChangeMissionInBattle?.after_condition_id ?? -1) ?? "";
        IsDisplayTime = grade.value != 0;
    }

    public SyncMissionData GetSyncData() => new(
        WaveNumber, CurrMissionGrade, StartTime, CompleteConditionIndex,
        MissionChangeMissionInBattle?.big_battle_mission_change_mission_in_battle_id ?? 0, IsComplete);

    public void Restore(SyncMissionData record)
    {
        CurrMissionGrade = record.missionClearGrade;
        StartTime = record.startTime;
        CompleteConditionIndex = record.completeConditionIndex;
        IsComplete = record.isComplete;
        IsStart = StartTime != INVALID_START_TIME;
        MissionChangeMissionInBattle =
            MasterData.BigBattleMissionChangeMissionInBattle?.GetSpecifiedMaster(record.bigBattleMissionChangeMissionInBattleId);
    }
}
