/*
 * Defines the messages that report a player's effect on an enemy: damage, stagger, pushes, states,
 * anger and hate. None is marked HostOnly, as each client reports for its own unit. Deliver hands
 * the record to its Set method on BattleEnemySynchroManager, adding info where the manager is also
 * to know the sender. Damage goes to ALL and so returns to the attacker; the rest go to OTHERS, so
 * the attacker must apply those effects locally.
 */
using static ONYR.Network.Realtime.BossEnemyRpcKey;

namespace ONYR.Network.Realtime;

// What any client tells the others that its own unit has done to an enemy.

[Rpc(RpcTarget.ALL)]
public sealed record GetEnemyDamageData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(DAMAGE), Points] int Damage,
    [RpcKey(HP)] int Hp,
    [RpcKey(IS_CRITICAL)] bool IsCritical,
    [RpcKey(ATTRIBUTE_COMPATIBILITY)] AttributeCompatibility AttributeCompatibility) : RpcMessage<BattleEnemySynchroManager>
{
    /// <summary>
    /// Runs on the attacker's client too; info.Sender is what tells its own hit from another
    /// player's.
    /// </summary>
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyDamageData(this, info);
}

/// <summary>
/// Reports stagger apart from hit points, so a hit that causes both needs this message besides
/// GetEnemyDamageData.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyDamageBlowDurableData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(STAGGER), Points] int Stagger) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyDamageBlowDurableData(this);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyBlowData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyBlowData(this, info);
}

/// <summary>
/// Has the same fields as GetEnemyBlowData; the message type alone tells the two reactions apart.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyDownData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyDownData(this, info);
}

/// <summary>
/// Describes the push by direction, speed and time, not by an end position. Its angle is a Vector3
/// under a key of its own, where blow and down send a Vector2.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyKnockBackData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(KNOCKBACK_ANGLE)] Vector3 Angle,
    [RpcKey(KNOCKBACK_SPEED)] float Speed,
    [RpcKey(KNOCKBACK_TIME)] float Time) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyKnockBackData(this);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyRigidDamageData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(HIT_EFFECT_NAME)] string HitEffectName) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyRigidDamageData(this);
}

/// <summary>
/// Holds is worked out from the sent fields and has no key itself. A holding state with an
/// AdditionalProbability of 0 gives false, and with 0.3 gives true.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyStateAddData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(STATE_TYPE)] StateConsts.CharacterState StateType,
    [RpcKey(TOTAL_STATE_TIME)] float TotalStateTime,
    [RpcKey(POTENCY_VALUE)] int PotencyValue,
    [RpcKey(POTENCY_PERCENTAGE)] float PotencyPercentage,
    [RpcKey(REDUCE_ENDURANCE_VALUE)] float ReduceEnduranceValue,
    [RpcKey(ADDITIONAL_PROBABILITY)] float AdditionalProbability,
    [RpcKey(STATE_ID)] int? EnemyId = null) : RpcMessage<BattleEnemySynchroManager>
{
    /// <summary>It has taken hold, and the enemy can't act.</summary>
    public bool Holds => StateType.IsHolding() && AdditionalProbability > 0;

    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyStateAddData(this, info);
}

/// <summary>
/// CharacterStates may be null and lists states as plain ints, whereas GetEnemyStateAddData sends
/// the enum.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyStateInactiveData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(IS_ALL_INACTIVE)] bool IsAllInactive,
    [RpcKey(CHARACTER_STATE_LIST)] int[]? CharacterStates,
    [RpcKey(STATE_ID)] int? EnemyId = null) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyStateInactiveData(this);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyAngerAccumulation(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(ANGER_ACCUMULATION)] int Amount) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyAngerAccumulation(this);
}

/// <summary>
/// The payload names just the enemy, so who countered can be learnt from info.Sender alone.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetEnemyCounterAttack([RpcKey(UNIQUE_ID)] int UniqueId) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetEnemyCounterAttack(this, info);
}

/// <summary>
/// Names the player whom the hate concerns in the payload, so it need not be the sender, whom info
/// gives.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetHateData(
    [RpcKey(UNIQUE_ID)] int UniqueId,
    [RpcKey(REALTIME_USER_ID)] int RealtimeUserId,
    [RpcKey(HATE), Points] int Hate) : RpcMessage<BattleEnemySynchroManager>
{
    protected override void Deliver(BattleEnemySynchroManager to, RpcMessageInfo info) => to.SetHateData(this, info);
}
