/*
 * Defines the messages by which the host passes on what the enemies do: where they stand and face,
 * what they attack, how they change and when they die. In each record the attribute sets who
 * receives it and marks it HostOnly, the RpcKey tags name its fields in transit, and Deliver hands
 * the record to its Set method on BattleEnemySynchroManager, which does the work. With OTHERS the
 * sender gets no copy and must apply its decision itself. Recovery and slip damage go to ALL, so
 * the host receives those through the same method as everybody else.
 */
using static ONYR.Network.Realtime.BossEnemyRpcKey;

namespace ONYR.Network.Realtime;

// What the client that runs the enemies tells the others about them.

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyPositionData(
    [RpcKey(POSITION)] BattleEnemyPositionSynchroData[] Positions) : RpcMessage<BattleEnemySynchroManager>
{
    /// <summary>
    /// One message carries a batch of enemies. Arrays compare by reference, so two batches with the
    /// same contents still make unequal records.
    /// </summary>
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyPositionData(this);
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyAngleData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyAngleData(this);
}

/// <summary>
/// Carries the enemy's id alone, so a receiver learns neither how long the wait lasts nor where the
/// enemy stands.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyWaitData([RpcKey(UNIQUE_ID)] int UniqueId) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyWaitData(this);
}

/// <param name="LastHold">The timestamp of the last stagger or holding effect that the host has heard of.</param>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyActionData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(ATTACK_ID)] int AttackId,
    [RpcKey(ANGLE)] Vector2 Angle,
    [RpcKey(TARGET_UNIQUE_ID)] int TargetUniqueId,
    [RpcKey(TARGET_TYPE)] byte TargetType,
    [RpcKey(LAST_HOLD)] long? LastHold) : RpcMessage<BattleEnemySynchroManager>
{
    /// <summary>
    /// Hands over LastHold with the attack, so the manager can weigh the action against the holds
    /// that this client knows of; it may be null.
    /// </summary>
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyActionData(this);
}

/// <summary>
/// EnemyId and PlayStatus travel under STATE_ID and STATE_NAME, so look for those keys when tracing
/// a payload.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyFormData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(STATE_ID)] int EnemyId,
    [RpcKey(STATE_NAME)] string? PlayStatus) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyFormData(this);
}

/// <summary>
/// Both target fields may be null, so the receiver must cope with a change that names no target.
/// TargetType is an int here but a byte in GetEnemyActionData.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyChangeTargetData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(TARGET_UNIQUE_ID)] int? TargetUniqueId,
    [RpcKey(TARGET_TYPE)] int? TargetType) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyChangeTargetData(this);
}

/// <summary>
/// Sets one variable by name, and its value has to fit an int; several changes take several
/// messages.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyAIData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(AI_VARIABLE_NAME)] string VariableName,
    [RpcKey(AI_VARIABLE_VALUE)] int Value) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyAIData(this);
}

/// <summary>
/// Names the target by its id in the room, where GetEnemyActionData uses a unique id with a target
/// type.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyRandomTargetAttack(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(REALTIME_USER_ID)] int RealtimeUserId,
    [RpcKey(ATTACK_ID)] int AttackId,
    [RpcKey(ATTACK_INDEX)] int AttackIndex) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyRandomTargetAttack(this);
}

[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyCustomAttackSettingData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(ATTACK_ID)] int AttackId,
    [RpcKey(OCCUR_OBJECT_ADDITION_SETTING)] OccurObjectAdditionSetting? Setting) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyCustomAttackSettingData(this);
}

/// <summary>
/// Deliver passes info along as well, which lets the manager see who sent the message.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetEnemyDizzyData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(DIZZY_TIME)] float DizzyTime) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyDizzyData(this, info);
}

/// <summary>
/// The host gets its own copy too, so healing the enemy before sending as well could count the
/// amount twice.
/// </summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetEnemyRecoveryData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(RECOVERY), Points] int Recovery,
    [RpcKey(HP)] int Hp) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyRecoveryData(this, info);
}

/// <summary>
/// Unlike GetEnemyRecoveryData it carries no Hp, so a receiver has just the amount to work from.
/// </summary>
[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetEnemySlipDamageData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(DAMAGE), Points] int Damage,
    [RpcKey(COLOR_TYPE)] ColorType ColorType) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemySlipDamageData(this, info);
}

/// <summary>The host hears its own only from the service: one who is cut off would fell enemies that live on for the others.</summary>
[Rpc(RpcTarget.ALL_VIA_SERVER, HostOnly = true)]
public sealed record GetEnemyDeadData(
    [RpcKey(KILL_REALTIME_USER_ID)] int KillRealtimeUserId,
    [RpcKey(UNIQUE_ID)] int UniqueId) : RpcMessage<BattleEnemySynchroManager>
{
    /// <summary>
    /// The killer is read from KillRealtimeUserId, since the sender is the host and not necessarily
    /// the one who struck.
    /// </summary>
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyDeadData(this);
}
