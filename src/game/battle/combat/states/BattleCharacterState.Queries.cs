/*
 * Answers which effects run right now by looking up the object of a type through IsRunning and
 * reading its active flag, so nothing is stored here and an answer can change within a frame.
 * Offer uses IsInvincible, IsSafety and IsStateActionRestriction to turn effects away, and Release
 * uses the last to decide whether the animation may stop.
 */
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Battle.Combat;

// Which status effects are running.
public sealed partial class BattleCharacterState
{
    /// <summary>The character can do nothing.</summary>
    public bool IsStateActionRestriction => IsParalysis || IsFreeze || IsStun;

    public bool IsBarrierState => IsBarrierDivision || IsBarrierSubtraction || IsBarrierDivisionEnemy
        || IsFireAttributeBarrierDivision || IsWaterAttributeBarrierDivision || IsWindAttributeBarrierDivision
        || IsLightAttributeBarrierDivision || IsDarkAttributeBarrierDivision;

    public bool IsParalysis => IsRunning(PARALYSIS);
    public bool IsFreeze => IsRunning(FREEZE);
    public bool IsStun => IsRunning(STUN);
    public bool IsInvincible => IsRunning(INVINCIBLE);
    public bool IsAnger => IsRunning(ANGER);
    public bool IsSafety => IsRunning(SAFETY);
    public bool IsBarrierSubtraction => IsRunning(BARRIER_SUBTRACTION);
    public bool IsBarrierDivision => IsRunning(BARRIER_DIVISION);
    public bool IsBarrierDivisionEnemy => IsRunning(BARRIER_DIVISION_ENEMY);
    public bool IsFireAttributeBarrierDivision => IsRunning(FIRE_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsWaterAttributeBarrierDivision => IsRunning(WATER_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsWindAttributeBarrierDivision => IsRunning(WIND_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsLightAttributeBarrierDivision => IsRunning(LIGHT_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsDarkAttributeBarrierDivision => IsRunning(DARK_ATTRIBUTE_BARRIER_DIVISION);

    /// <summary>
    /// Doesn't compare the type: where two types share an object, DARK_ATTRIBUTE_DOWN running also
    /// answers true for DARK_ATTRIBUTE_UP. CheckActiveState tells them apart.
    /// </summary>
    private bool IsRunning(CharacterState type) => Running(type) is not null;
}
