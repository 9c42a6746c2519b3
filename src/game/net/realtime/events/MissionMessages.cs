/*
 * Carries the host's rulings on missions and battle time to the whole room. They go to ALL, so the
 * host changes its own MissionManager or BattleTimeManager through the same Deliver as its guests.
 */
namespace ONYR.Battle.Events;

[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetMissionStartData(
    [RpcKey(MissionRpcKey.WAVE_NUMBER)] int WaveNumber,
    [RpcKey(MissionRpcKey.MISSION_START_TIME)] int StartTime) : RpcMessage<MissionManager>
{
    protected override void Deliver(MissionManager to, RpcMessageInfo info)
    {
        // A client that is away ignores the start altogether.
        if (BigBattleDataSynchroManager.IsAway) return;
        // A wave without mission data is skipped. StartTime comes from the host, so clients count
        // from the same moment.
        if (to.BattleMissionDataDic.ContainsKey(WaveNumber)) to.StartMission(WaveNumber, StartTime);
    }
}

/// <summary>
/// Sends the grade itself, not a step up or down.
/// </summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetMissionGradeChangeData([RpcKey(MissionRpcKey.MISSION_GRADE)] int Grade) : RpcMessage<MissionManager>
{
    protected override void Deliver(MissionManager to, RpcMessageInfo info) => to.ChangeMissionGrade(Grade);
}

[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetMissionCompleteData([RpcKey(MissionRpcKey.MISSION_GRADE)] int Grade) : RpcMessage<MissionManager>
{
    protected override void Deliver(MissionManager to, RpcMessageInfo info) => to.CompleteMission(Grade);
}

/// <summary>
/// Has no fields; its arrival is the whole signal.
/// </summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetEndStopTimeData : RpcMessage<BattleTimeManager>
{
    protected override void Deliver(BattleTimeManager to, RpcMessageInfo info) => to.SetEndStopTimeData();
}

/// <summary>
/// Outside a developer run the message arrives but changes nothing.
/// </summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetDebugElapsedTimeData([RpcKey(BattleTimeRpcKey.DEBUG_ELAPSED_TIME)] int Seconds) : RpcMessage<BattleTimeManager>
{
    protected override void Deliver(BattleTimeManager to, RpcMessageInfo info)
    {
        // A player's game lets nobody set its clock.
        if (DeveloperSettings.IsDeveloperRun) to.SetDebugTime(Seconds);
    }
}
