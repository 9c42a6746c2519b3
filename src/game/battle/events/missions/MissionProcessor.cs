namespace ONYR.Battle.Events;

/// <summary>
/// Follows a running mission: its time and its targets. It asks for a new grade or the completion, and never decides them.
/// </summary>
public sealed class MissionProcessor
{
    private readonly BattleMissionData mission;

    public MissionProcessor(BattleMissionData battleMissionData)
    {
        mission = battleMissionData;
        if (BattleTimeManager.Validation()) BattleTimeManager.Instance.OnElapsedTime += OnTimeUpdated;
        StageManager.Instance.ObjectRemoveEvent += OnObjectRemoved;
    }

    public event Action<BattleMissionData>? MissionUpdateEvent;
    public event Action<BattleMissionData, int>? MissionGradeChangeEvent;
    public event Action<BattleMissionData, int>? MissionCompleteEvent;

    public BattleMissionData Mission => mission;

    public void StartMission(int startTime)
    {
        mission.IsStart = true;
        mission.StartTime = startTime;
        ChangeGrade(1);
        SetTargetObjInfo();
    }

    public void ChangeGrade(int grade)
    {
        mission.CurrMissionGrade = grade;
        mission.SetMissionName();
    }

    /// <summary>The host's word may come before its last target has gone here.</summary>
    public void CompleteMission(int grade)
    {
        mission.CurrMissionGrade = grade;
        mission.CurrProgressNumber = mission.TargetNumber;
        mission.IsComplete = true;
    }

    public void Restore()
    {
        mission.SetMissionName();
        if (mission.TargetNumber == 0) SetTargetObjInfo();
    }

    public void Release()
    {
        if (BattleTimeManager.Validation()) BattleTimeManager.Instance.OnElapsedTime -= OnTimeUpdated;
        if (StageManager.Validation()) StageManager.Instance.ObjectRemoveEvent -= OnObjectRemoved;
    }

    public void SetTargetObjInfo()
    {
        if (mission.CurrentCondition is not { } condition) return;
        mission.TargetObjInfoList.Clear();
        foreach (var groupId in condition.groupIds) mission.TargetObjInfoList.AddRange(StageManager.Instance.GetGroupObjectList(groupId));
    }

    /// <summary>Counts the targets that are done, and asks for the completion when all are.</summary>
    public void CheckComplete()
    {
        if (mission.StartTime == BattleMissionData.INVALID_START_TIME || mission.TargetNumber == 0) return;
        var done = mission.TargetObjInfoList.Count(IsDone);
        if (done != mission.CurrProgressNumber)
        {
            mission.CurrProgressNumber = done;
            MissionUpdateEvent?.Invoke(mission);
        }
        if (done < mission.TargetNumber) return;
        Release();
        MissionCompleteEvent?.Invoke(mission, mission.CurrMissionGrade);
    }

    private static bool IsDone(ObjectInformation target) => target.ObjectController.Exists()
        && target.ObjectController is BattleEnemyController { HasFallen: true } or GimmickControllerBase { IsDestroyed: true };

    private void OnObjectRemoved(int uniqueId) => CheckComplete();

    /// <summary>A grade without a row, or with a limit of 0, lasts to the end, and the elapsed time stays 0.</summary>
    private void OnTimeUpdated(int elapsedTime)
    {
        if (mission.StartTime == BattleMissionData.INVALID_START_TIME) return;
        var limit = mission.CurrentGrade?.value ?? 0;
        mission.ElapsedTime = Math.Min(limit, elapsedTime - mission.StartTime);
        MissionUpdateEvent?.Invoke(mission);
        if (limit != 0 && mission.ElapsedTime >= limit) MissionGradeChangeEvent?.Invoke(mission, mission.CurrMissionGrade + 1);
    }
}
