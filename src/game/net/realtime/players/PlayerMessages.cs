/*
 * Carries what happens to a unit from its owner's client to the others, one record for each kind
 * of event. The Send methods of BattlePlayerSynchroManager fill a record and pass it to
 * RpcManager; on the receiving side Deliver hands it to the matching Set method of the manager
 * there. No record has a field for the unit it is about: that follows from the sender in the
 * RpcMessageInfo. Each field travels under its RpcKey, so a new message needs its keys, a Send
 * method and a Set method.
 */
using static ONYR.Network.Realtime.PlayerRpcKey;

namespace ONYR.UI.Utility.Battle;

// What the user's unit tells the other members of the room. Each message concerns the unit of its sender.

[Rpc(RpcTarget.OTHERS)]
public sealed record GetDamageData(
    [RpcKey(DAMAGE), Points] int Damage, [RpcKey(HP)] int Hp, [RpcKey(IS_CRITICAL)] bool IsCritical, [RpcKey(IS_GUARD)] bool IsGuard,
    [RpcKey(ATTRIBUTE_COMPATIBILITY)] AttributeCompatibility Compatibility) : RpcMessage<BattlePlayerSynchroManager>
{
    /// <summary>
    /// SendDamageData has already updated the sender's own record and counted the damage there,
    /// because OTHERS leaves the sender out. Hp goes along with Damage, so the receiver need not
    /// work it out by subtraction.
    /// </summary>
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetDamageData(this, info);
}

/// <summary>
/// The only message here that is addressed to ALL. SendPlayerSlipDamageData therefore neither notes
/// nor counts anything before it sends, and the record brings no hit points. It is sent only when
/// StageManager.IsMulti holds.
/// </summary>
[Rpc(RpcTarget.ALL)]
public sealed record GetPlayerSlipDamageData(
    [RpcKey(DAMAGE), Points] int Damage,
    [RpcKey(COLOR_TYPE)] ColorType ColorType) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetPlayerSlipDamageData(this, info);
}

/// <summary>
/// Recovery may be 0: SendHp sends 0 with NoMember as the healer just to tell the others the unit's
/// hit points. A Healer without a record here gets no credit, as CountHealing finds no member for
/// the number.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetRecoveryData(
    [RpcKey(RECOVERY), Points] int Recovery, [RpcKey(HP)] int Hp,
    [RpcKey(REALTIME_USER_ID)] int Healer) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetRecoveryData(this, info);
}

/// <summary>
/// Ordinary movement comes through WriteStream of the unit's OnyrRealtimeObjectSynchronizer, after
/// which the unit glides. This one names a place and a facing outright.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetDirectPositionData(
    [RpcKey(DIRECT_POSITION)] Vector2 Position,
    [RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetDirectPositionData(this, info);
}

/// <summary>
/// The owner rolls the chance, so Probability brings the result and not the odds. When a member
/// returns, SendReturn uses this record for effects that still run, with the time left as Time: one
/// of 10 seconds that has run for 6 goes out with 4.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetStateAddData(
    [RpcKey(STATE_TYPE)] StateConsts.CharacterState State, [RpcKey(TOTAL_STATE_TIME)] float Time,
    [RpcKey(POTENCY_VALUE)] int Potency, [RpcKey(POTENCY_PERCENTAGE)] float PotencyPercentage,
    [RpcKey(REDUCE_ENDURANCE_VALUE)] float ReduceEndurance,
    [RpcKey(ADDITIONAL_PROBABILITY)] float Probability) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetStateAddData(this, info);
}

/// <summary>
/// SendReturn sends this with IsAll set before it adds the running effects again; the other way
/// round it would wipe out what was just added. States holds the enum's values as ints, and is null
/// when the sender gave no list.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetStateInactiveData(
    [RpcKey(IS_ALL_INACTIVE)] bool IsAll,
    [RpcKey(CHARACTER_STATE_LIST)] int[]? States) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetStateInactiveData(this, info);
}

/// <summary>A unit that runs says so in every frame. Its way comes with its positions, so once in a second is enough.</summary>
[Rpc(RpcTarget.OTHERS, Interval = 1)]
public sealed record GetAngleData([RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetAngleData(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetDodgeData([RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetDodgeData(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetBlowData([RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetBlowData(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetDownData([RpcKey(ANGLE)] Vector2 Angle) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetDownData(this, info);
}

/// <summary>
/// Angle may be null here, unlike in the messages for dodge, blow and down, so the receiver has to
/// cope with a guard that has no direction.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetGuardData([RpcKey(ANGLE)] Vector2? Angle) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetGuardData(this, info);
}

/// <summary>
/// There is nothing to read but the sender, so Deliver passes on the info alone.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetWaitData : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetWaitData(info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetMysteryData : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetMysteryData(info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetDeadData : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetDeadData(info);
}

/// <summary>
/// TargetFriend is a member's number in the room, not a user id, so it is looked up with
/// GetSynchroPlayer and not with GetPlayerSynchroData.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetUnitActionData(
    [RpcKey(ATTACK_ID)] int AttackId,
    [RpcKey(TARGET_FRIEND_REALTIME_USER_ID)] int TargetFriend) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetUnitActionData(this, info);
}

/// <summary>
/// Snapshots keep the same count as rescueContinueCount, and Restore writes it into a unit that is
/// built again.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetContinueData([RpcKey(RESCUE_CONTINUE_COUNT)] int Count) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetContinueData(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetRigidDamageData([RpcKey(HIT_EFFECT_NAME)] string HitEffectName) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetRigidDamageData(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetRescueRevival([RpcKey(RESCUE_REVIVAL_TIME_COUNT)] float Seconds) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetRescueRevival(this, info);
}

/// <summary>
/// The id names only the attacker. The unit that strikes back is the sender's.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetCounterAttack([RpcKey(ATTACKER_UNIQUE_ID)] int AttackerUniqueId) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetCounterAttack(this, info);
}

/// <summary>
/// SendPlayerConnectionStatus passes a target of its own to RpcManager, with OTHERS as its default
/// too. The name travels along, so the message can be shown without the sender's unit.
/// </summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetPlayerConnectionStatus(
    [RpcKey(PLAYER_NAME)] string PlayerName,
    [RpcKey(CONNECTION_STATUS)] BattleMemberConnectionStatus Status) : RpcMessage<BattlePlayerSynchroManager>
{
    protected override void Deliver(BattlePlayerSynchroManager to, RpcMessageInfo info) => to.SetPlayerConnectionStatus(this, info);
}
