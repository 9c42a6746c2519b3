/*
 * Defines the messages that tell the other members of damage to gimmicks and of changes in their
 * state. The attributes name the target and the key of each value; on arrival, Deliver passes the
 * record to the Set method of StageSynchroManager made for it, which finds the gimmick by
 * UniqueId. The target is OTHERS throughout, so the sender gets no copy and has to change its own
 * gimmick itself.
 */
namespace ONYR.Battle.Stage;

[Rpc(RpcTarget.OTHERS)]
public sealed record GetBigCannonDamageData(
    [RpcKey(BattleFieldRpcKey.BIG_CANNON_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.DAMAGE), Points] int Damage) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetBigCannonDamageData(this);
}

/// <summary>A trap's id travels under the cannon's key.</summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetActionGimmickDamageData(
    [RpcKey(BattleFieldRpcKey.BIG_CANNON_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.DAMAGE), Points] int Damage) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetActionGimmickDamageData(this);
}

/// <summary>
/// TypeId travels along because the receiver needs it to choose the controller class to search;
/// with a floor's type or an unknown one, the damage is dropped.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetInstructedGimmickDamageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.DAMAGE), Points] int Damage,
    [RpcKey(BattleFieldRpcKey.GIMMICK_TYPE_ID)] int TypeId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetInstructedGimmickDamageData(this);
}

/// <summary>
/// Not marked HostOnly, unlike the state messages that follow.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetChangeActionGimmickStageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetChangeActionGimmickStageData(this);
}

// How fans, walls and fires stand is the host's word alone: a changed game could keep the whole ground burning.

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetChangeFanGimmickStageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetChangeFanGimmickStageData(this);
}

/// <summary>
/// Meant for walls, though the name does not say so: the receiver looks the id up as a
/// WallGimmickController only.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetGimmickChangeStateData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetGimmickChangeStateData(this);
}

/// <summary>
/// TypeId again selects the controller class, but here floors are served too: they take a state,
/// though no damage.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetChangeInstructedGimmickStageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_TYPE_ID)] int TypeId) : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetChangeInstructedGimmickStageData(this);
}
