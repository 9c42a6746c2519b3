/*
 * Defines the messages that keep stage events alike in a room. The two battlefield moves may come
 * from any client, while the others are marked HostOnly. They carry an event's unique id instead
 * of the event, so each receiver looks it up in its own stage data. Deliver unpacks the fields for
 * EventSynchroManager, whose Send methods build these same records.
 */
namespace ONYR.Battle.Events;

/// <summary>
/// EventId is null when the sender's event table held none. The receiver then still resets the
/// sender's character, but doesn't move.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetBattleFieldMoveStartData([RpcKey(EventRpcKey.EVENT_ID)] int? EventId) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetBattleFieldMoveStartData(EventId, info);
}

/// <summary>
/// Position lies on the ground plane: its Y becomes the Z of the world position.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetBattleFieldMoveEndData([RpcKey(EventRpcKey.MOVE_BATTLEFIELD_POSITION)] Vector2? Position)
    : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetBattleFieldMoveEndData(Position, info);
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetOpenGateData([RpcKey(EventRpcKey.EVENT_ID)] int EventId) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetOpenGateData(EventId);
}

/// <summary>Carries instructions to gimmicks too.</summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetAppearData([RpcKey(EventRpcKey.EVENT_ID)] int EventId) : RpcMessage<EventSynchroManager>
{
    /// <summary>
    /// The id may belong to either kind of event; SetAppearData tries the appearance first.
    /// </summary>
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetAppearData(EventId);
}

/// <summary>
/// The receiver puts ObjectType back into an event table, where the running event can read it.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetTransformGuardianData(
    [RpcKey(EventRpcKey.EVENT_ID)] int EventId,
    [RpcKey(EventRpcKey.TRANSFORMATION_TYPE)] int ObjectType) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetTransformGuardianData(EventId, ObjectType);
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetRetreatData([RpcKey(EventRpcKey.EVENT_ID)] int EventId) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetRetreatData(EventId);
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetBigCannonData([RpcKey(EventRpcKey.EVENT_ID)] int EventId) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetBigCannonData(EventId);
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetActionGimmickData([RpcKey(EventRpcKey.EVENT_ID)] int EventId) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetActionGimmickData(EventId);
}

/// <summary>
/// Carries the landing point so that clients needn't choose their own. EventId must name a cannon
/// event, or the shell is dropped.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetShellingData(
    [RpcKey(EventRpcKey.EVENT_ID)] int EventId,
    [RpcKey(EventRpcKey.SHELING_POSITION)] Vector3 Position) : RpcMessage<EventSynchroManager>
{
    protected override void Deliver(EventSynchroManager to, RpcMessageInfo info) => to.SetShellingData(EventId, Position);
}
