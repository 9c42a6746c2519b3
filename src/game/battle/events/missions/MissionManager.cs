namespace ONYR.Battle.Events;

/// <summary>
/// Keeps one graded mission for each wave. In a room the host decides start, grade and completion,
/// and everybody, the host too, applies them when its message arrives.
/// </summary>
public sealed class MissionManager : SingletonComponentBase<MissionManager>, IRealtimeListener
{
    private MissionBranchProcessor? missionBranchProcessor;

    /// <summary>None between two missions.</summary>
    private MissionProcessor? currMissionProcessor;

    /// <summary>The clock stands between two missions.</summary>
    private IDisposable? pause;

    /// <summary>Completed missions whose success is still being shown. Their events follow it, wherever the party is by then.</summary>
    private readonly List<BattleMissionData> celebrated = [];

    public event Action<BattleMissionData>? MissionStartEvent;
    public event Action<BattleMissionData>? MissionUpdateEvent;
    public event Action<BattleMissionData>? MissionGradeChangeEvent;
    public event Action<BattleMissionData>? MissionCompleteEvent;

    /// <summary>By wave, in the order of the stage's fields.</summary>
    public OrderedDictionary<int, BattleMissionData> BattleMissionDataDic { get; } = [];

    /// <summary>The points of the completed missions; they decide the branches.</summary>
    public int AccumulatedMissionGradePoint { get; set; }

    public int CurrWaveNumber => StageManager.Instance.CurrWaveNumber;
    public BattleMissionData CurrWaveBattleMissionData => BattleMissionDataDic[CurrWaveNumber];
    public bool IsCurrWaveDone => BattleMissionDataDic.GetValueOrDefault(CurrWaveNumber) is { IsComplete: true };

    public static bool IsOffline => BattleTimeManager.IsOffline;
    public static bool IsMaster => BattleTimeManager.IsMaster;

    protected override void Destroyed() => DropProcessor();

    public void Setup(StageData stageData)
    {
        DropProcessor();
        BattleMissionDataDic.Clear();
        celebrated.Clear();
        if (MasterData.BigBattleMissionClearDetail is null) MissionUtility.SetMasterMissionTestData();
        foreach (var field in stageData.battleFieldDataList)
        {
            var mission = new BattleMissionData(field);
            if (BattleMissionDataDic.TryAdd(mission.WaveNumber, mission)) MissionUtility.SetupCompleteConditionGO(mission);
            else Debug.LogWarning("ミッションセットアップ：ウェーブ番号が重複しています");
        }
        missionBranchProcessor = new(stageData.id, BattleMissionDataDic);
        if (BigBattleManager.Validation())
        {
            BigBattleManager.Instance.BattleStartEvent -= OnBattleStart;
            BigBattleManager.Instance.BattleStartEvent += OnBattleStart;
        }
        if (!BigBattleMissionInformation.Validation()) return;
        BigBattleMissionInformation.Instance.FinishMissionInformationDisplay -= OnMissionCompleteDirectionEnd;
        BigBattleMissionInformation.Instance.FinishMissionInformationDisplay += OnMissionCompleteDirectionEnd;
    }

    public void StartMission(int waveNumber, int startTime)
    {
        if (CurrWaveBattleMissionData is { IsStart: true, IsComplete: false })
        {
            Debug.LogError("まだミッションが完了していないのに新しいミッションを開始しようとしています");
            return;
        }
        Debug.Log("ミッションを開始します.");
        EndPause();
        if (BattleMissionDataDic.TryGetValue(waveNumber, out var mission)) Follow(mission);
        currMissionProcessor?.StartMission(startTime);
        // A guest may still be on its way to the wave that the host has begun: what is announced is the mission that started.
        MissionStartEvent?.Invoke(mission ?? CurrWaveBattleMissionData);
        // A member who was on the field first may have felled the targets already.
        currMissionProcessor?.CheckComplete();
    }

    public void ChangeMissionGrade(int grade)
    {
        if (currMissionProcessor is not { } processor || !processor.Mission.MissionClearDetailDic.ContainsKey(grade)) return;
        Debug.Log("ミッションのグレードを変更します.");
        processor.ChangeGrade(grade);
        MissionGradeChangeEvent?.Invoke(processor.Mission);
    }

    public void CompleteMission(int grade)
    {
        if (currMissionProcessor is not { Mission: var mission } processor) return;
        if (grade != mission.CurrMissionGrade && !mission.MissionClearDetailDic.ContainsKey(grade)) return;
        Debug.Log("ミッションを完了します.");
        processor.CompleteMission(grade);
        AccumulatedMissionGradePoint += mission.MissionGradePoint;
        DropProcessor();
        Pause();
        missionBranchProcessor?.CheckMissionBranching(mission.MissionData.missionId, AccumulatedMissionGradePoint);
        celebrated.Add(mission);
        MissionCompleteEvent?.Invoke(mission);
    }

    public SyncMissionData[] GetSyncData() => [.. BattleMissionDataDic.Values.Select(mission => mission.GetSyncData())];

    public void Restore(SyncMissionData[]? records)
    {
        if (records is null) return;
        Debug.Log("ミッションを復元します.");
        foreach (var record in records)
        {
            if (!BattleMissionDataDic.TryGetValue(record.waveNumber, out var mission)) continue;
            mission.Restore(record);
            MissionUtility.SetupCompleteConditionGO(mission);
        }
        celebrated.RemoveAll(mission => !mission.IsComplete);
        if (IsCurrWaveDone) Pause();
        else EndPause();
        AccumulatedMissionGradePoint =
            BattleMissionDataDic.Values.Where(mission => mission.IsComplete).Sum(mission => mission.MissionGradePoint);
        FollowAgain();
        OpenEarnedGate();
        ShowAgain();
        currMissionProcessor?.CheckComplete();
    }

    private void ShowAgain()
    {
        if (BigBattleMissionInformation.Validation()) BigBattleMissionInformation.Instance.Restore(CurrWaveBattleMissionData);
        if (MissionIndicatorManager.Validation())
        {
            MissionIndicatorManager.Instance.RemoveAllIndicator();
            MissionIndicatorManager.Instance.AddAllIndicator(CurrWaveBattleMissionData);
        }
    }

    /// <summary>The room has a new host, who does what the old one left undone.</summary>
    public void OnMasterClientSwitched(RealtimePlayer newMaster)
    {
        if (!BigBattleManager.Validation() || !BigBattleManager.Instance.IsStartBattle) return;
        Debug.Log("Mission：マスター切り替えイベント．");
        // The old host may have begun the next wave's mission while this client is still on its way there.
        if (currMissionProcessor is { Mission: { IsStart: true } running }) Follow(running);
        else FollowAgain();
        if (!IsMaster) return;
        if (BigBattleManager.Instance.bigBattleStatus == BigBattleManager.BigBattleStatus.BATTLE && !CurrWaveBattleMissionData.IsStart)
            OnBattleStart();
        OpenEarnedGate();
        currMissionProcessor?.CheckComplete();
    }

    private void OnBattleStart()
    {
        // A snapshot, the old host or another field of this wave may have started the mission already.
        if (CurrWaveBattleMissionData is { IsStart: true } started)
        {
            // The snapshot has found this client in the field before, where it couldn't see this mission's targets.
            if (!started.IsComplete && currMissionProcessor?.Mission != started)
            {
                FollowAgain();
                ShowAgain();
            }
            // Another field of the same wave has no mission of its own. Who comes back hasn't walked there.
            if (currMissionProcessor is not null || StageManager.Instance.IsWaveGoingOn && !BigBattleManager.Instance.IsReturning)
                EndPause();
            return;
        }
        var now = BattleTimeManager.Validation() ? BattleTimeManager.Instance.ElapsedTime : 0;
        if (IsOffline) StartMission(CurrWaveNumber, now);
        else if (IsMaster) RpcManager.Send(new GetMissionStartData(CurrWaveNumber, now));
    }

    /// <summary>The clock stands until a mission begins, or its fight goes on.</summary>
    public void Pause()
    {
        if (BattleTimeManager.Validation()) pause ??= BattleTimeManager.Instance.StartStopTime();
    }

    private void EndPause()
    {
        pause?.Dispose();
        pause = null;
    }

    private void OnMissionCompleteDirectionEnd()
    {
        foreach (var mission in celebrated) StageManager.Instance.eventManager?.ProcessEventDirectly(mission.MissionData.completeEventId);
        celebrated.Clear();
    }

    /// <summary>No snapshot holds the gates, and a host may leave before it has opened one.</summary>
    private void OpenEarnedGate()
    {
        if (CurrWaveBattleMissionData is not { IsComplete: true } mission || !EventManagerBase.Validation()) return;
        if (EventManagerBase.Instance.FindEvent(mission.MissionData.completeEventId) is { originalData: OpenGateEventData } gate)
            EventManagerBase.Instance.ProcessEventDirectly(gate);
    }

    /// <summary>A completed mission keeps its grade, so nothing follows it any more.</summary>
    private void FollowAgain()
    {
        var mission = CurrWaveBattleMissionData;
        Follow(mission).Restore();
        if (!mission.IsComplete) return;
        // Its targets may be gone, so nobody could count them again.
        mission.CurrProgressNumber = mission.TargetNumber;
        DropProcessor();
    }

    private MissionProcessor Follow(BattleMissionData mission)
    {
        DropProcessor();
        currMissionProcessor = new(mission);
        currMissionProcessor.MissionUpdateEvent += updated => MissionUpdateEvent?.Invoke(updated);
        currMissionProcessor.MissionGradeChangeEvent += (_, grade) =>
        {
            if (IsOffline) ChangeMissionGrade(grade);
            else if (IsMaster) RpcManager.Send(new GetMissionGradeChangeData(grade));
        };
        currMissionProcessor.MissionCompleteEvent += (_, grade) =>
        {
            if (IsOffline) CompleteMission(grade);
            else if (IsMaster) RpcManager.Send(new GetMissionCompleteData(grade));
        };
        return currMissionProcessor;
    }

    private void DropProcessor()
    {
        currMissionProcessor?.Release();
        currMissionProcessor = null;
    }
}
