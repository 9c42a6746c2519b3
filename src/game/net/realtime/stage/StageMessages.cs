/*
 * Defines the messages about the stage as a whole: who is on which field, link switches, trigger
 * steps, hate resets and dropped items. A change of field uses two of them: a member's request
 * goes to the host alone, and the table of fields comes only from the host and goes to all.
 * Deliver hands each record to its Set method in StageSynchroManager.
 */
namespace ONYR.Battle.Stage;

/// <summary>
/// ALL includes the host, so its own table is set through the same method as everybody's.
/// </summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetBattleFieldChangeData([RpcKey(BattleFieldRpcKey.BATTLE_FIELD_PLAYER_DICTIONARY)] byte[] Fields)
    : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetBattleFieldChangeData(this);
}

/// <summary>
/// Carries no player id; Deliver adds info, from which the receiver can tell who asks.
/// </summary>
[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetBattleFieldChangeDataToHost([RpcKey(BattleFieldRpcKey.NEXT_BATTLE_FIELD_INDEX)] int NextBattleFieldIndex)
    : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetBattleFieldChangeDataToHost(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetLinkSwitchData(
    [RpcKey(StageRpcKey.LINK_SWITHCH_ID)] int SwitchId,
    [RpcKey(StageRpcKey.LINK_SWITHCH_ON_OFF)] bool IsOn) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetLinkSwitchData(this);
}

/// <summary>
/// ObjectId is compared with the sender in info, which is why Deliver passes both.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetColliderTriggerEnterData(
    [RpcKey(StageRpcKey.COLL_ENTER_OBJ_TYPE)] byte ObjectType,
    [RpcKey(StageRpcKey.COLL_ENTER_OBJ_ID)] int ObjectId,
    [RpcKey(StageRpcKey.COLL_ID)] int ColliderId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetColliderTriggerEnterData(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetHateResetData([RpcKey(BattleFieldRpcKey.BATTLE_FIELD_INDEX)] int BattleFieldIndex)
    : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetHateResetData(this);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetDropItemObjectData([RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetDropItemObjectData(this);
}
