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
    public bool IsPoison => IsRunning(POISON);
    public bool IsBurn => IsRunning(BURN);
    public bool IsFreeze => IsRunning(FREEZE);
    public bool IsDarkness => IsRunning(DARKNESS);
    public bool IsCoercion => IsRunning(COERCION);
    public bool IsStun => IsRunning(STUN);
    public bool IsInvincible => IsRunning(INVINCIBLE);
    public bool IsAnger => IsRunning(ANGER);
    public bool IsSafety => IsRunning(SAFETY);
    public bool IsIAutoRecovery => IsRunning(AUTO_RECOVERY);
    public bool IsBarrierSubtraction => IsRunning(BARRIER_SUBTRACTION);
    public bool IsBarrierDivision => IsRunning(BARRIER_DIVISION);
    public bool IsBarrierDivisionEnemy => IsRunning(BARRIER_DIVISION_ENEMY);
    public bool IsFireAttributeBarrierDivision => IsRunning(FIRE_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsWaterAttributeBarrierDivision => IsRunning(WATER_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsWindAttributeBarrierDivision => IsRunning(WIND_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsLightAttributeBarrierDivision => IsRunning(LIGHT_ATTRIBUTE_BARRIER_DIVISION);
    public bool IsDarkAttributeBarrierDivision => IsRunning(DARK_ATTRIBUTE_BARRIER_DIVISION);

    // Running, be it up or down.
    public bool IsOffenseState => IsRunning(OFFENSE_UP);
    public bool IsDefenseState => IsRunning(DEFENSE_UP);
    public bool IsSpiritualState => IsRunning(SPIRITUAL_UP);
    public bool IsMoveState => IsRunning(MOVE_UP);
    public bool IsFireAttributeState => IsRunning(FIRE_ATTRIBUTE_UP);
    public bool IsWaterAttributeState => IsRunning(WATER_ATTRIBUTE_UP);
    public bool IsWindAttributeState => IsRunning(WIND_ATTRIBUTE_UP);
    public bool IsLightAttributeState => IsRunning(LIGHT_ATTRIBUTE_UP);
    public bool IsDarkAttributeState => IsRunning(DARK_ATTRIBUTE_UP);
    public bool IsZoneBuffOffense => IsRunning(ZONE_OFFENSE_UP);
    public bool IsFireAttributeOffense => IsRunning(FIRE_ATTRIBUTE_OFFENSE_UP);
    public bool IsWaterAttributeOffense => IsRunning(WATER_ATTRIBUTE_OFFENSE_UP);
    public bool IsWindAttributeOffense => IsRunning(WIND_ATTRIBUTE_OFFENSE_UP);
    public bool IsLightAttributeOffense => IsRunning(LIGHT_ATTRIBUTE_OFFENSE_UP);
    public bool IsDarkAttributeOffense => IsRunning(DARK_ATTRIBUTE_OFFENSE_UP);

    // Running upwards.
    public bool IsOffenseUpState => CheckActiveState(OFFENSE_UP);
    public bool IsDefenseUpState => CheckActiveState(DEFENSE_UP);
    public bool IsSpiritualUpState => CheckActiveState(SPIRITUAL_UP);
    public bool IsMoveUpState => CheckActiveState(MOVE_UP);
    public bool IsFireAttributeUpState => CheckActiveState(FIRE_ATTRIBUTE_UP);
    public bool IsWaterAttributeUpState => CheckActiveState(WATER_ATTRIBUTE_UP);
    public bool IsWindAttributeUpState => CheckActiveState(WIND_ATTRIBUTE_UP);
    public bool IsLightAttributeUpState => CheckActiveState(LIGHT_ATTRIBUTE_UP);
    public bool IsDarkAttributeUpState => CheckActiveState(DARK_ATTRIBUTE_UP);
    public bool IsZoneOffenseUpState => CheckActiveState(ZONE_OFFENSE_UP);
    public bool IsFireAttributeOffenseUpState => CheckActiveState(FIRE_ATTRIBUTE_OFFENSE_UP);
    public bool IsWaterAttributeOffenseUpState => CheckActiveState(WATER_ATTRIBUTE_OFFENSE_UP);
    public bool IsWindAttributeOffenseUpState => CheckActiveState(WIND_ATTRIBUTE_OFFENSE_UP);
    public bool IsLightAttributeOffenseUpState => CheckActiveState(LIGHT_ATTRIBUTE_OFFENSE_UP);
    public bool IsDarkAttributeOffenseUpState => CheckActiveState(DARK_ATTRIBUTE_OFFENSE_UP);

    private bool IsRunning(CharacterState type) => Running(type) is not null;
}
