namespace ONYR.UI.Scenes.BigBattle;

// The messages that end a raid, and those about its snapshot.

/// <summary>The host hears its own only from the service, so that one who is cut off can't win alone.</summary>
[Rpc(RpcTarget.ALL_VIA_SERVER, HostOnly = true)]
public sealed record GetWinData([RpcKey(BattleWinRpcKey.CLEAR_TIME)] int ClearTime) : RpcMessage<BigBattleManager>
{
    protected override void Deliver(BigBattleManager to, RpcMessageInfo info) => to.SetWinData(ClearTime);
}

/// <summary>A guest asks the host to end the raid.</summary>
[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetLoseData([RpcKey(BattleLoseRpcKey.BATTLE_FINISH_TYPE)] BattleFinishType FinishType) : RpcMessage<BigBattleManager>
{
    /// <summary>Only the host's own clock says that time is up: the server accepts that unchecked.</summary>
    protected override void Deliver(BigBattleManager to, RpcMessageInfo info)
    {
        if (FinishType != BattleFinishType.TIMEUP) to.SetLoseData(FinishType);
    }
}

[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetGameOverData([RpcKey(BattleLoseRpcKey.IS_BACK_TO_MY_ROOM)] bool IsBackToMyRoom) : RpcMessage<BigBattleManager>
{
    protected override void Deliver(BigBattleManager to, RpcMessageInfo info) => to.SetGameOver(IsBackToMyRoom);
}

[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetRetireData : RpcMessage<BigBattleManager>
{
    protected override void Deliver(BigBattleManager to, RpcMessageInfo info) => to.SetRetire();
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetBattleSynchroData(
    [RpcKey(BigBattleDataSynchroRpcKey.BATTLE_DATA)] string Json,
    [RpcKey(BigBattleDataSynchroRpcKey.LAST_TIMESTAMP)] long? LastTimestamp) : RpcMessage<BigBattleDataSynchroManager>
{
    protected override void Deliver(BigBattleDataSynchroManager to, RpcMessageInfo info) => to.SetBattleSynchroData(this, info);
}

[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetBattleSynchroDataRequest : RpcMessage<BigBattleDataSynchroManager>
{
    protected override void Deliver(BigBattleDataSynchroManager to, RpcMessageInfo info) => to.SetBattleSynchroDataRequest();
}
