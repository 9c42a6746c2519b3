/*
 * Offers further access to the effects: applying one without telling other clients, steering a
 * running timer by type, and asking what runs. The calls by type go through Running or
 * CheckActiveState and do nothing, or answer false, when the effect is not active.
 */
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Battle.Combat;

public partial class AttributeOffense
{
    /// <summary>
    /// True only for the other half of the running pair, so the same type gives false. Once the
    /// effect has ended StateType is NONE, which matches neither half.
    /// </summary>
    public bool CheckOppositeState(CharacterState checkStateType) =>
        StateType == upStateType && checkStateType == downStateType || StateType == downStateType && checkStateType == upStateType;
}

public partial class BattleCharacterState
{
    /// <summary>
    /// More than a test: Offer also starts the effect when its kind accepts. True means only that
    /// nothing blocked it, even if the kind declined. Unlike AddState it checks neither for null
    /// nor for a dead character, so the caller must.
    /// </summary>
    public bool DecisionAddState(StateObject stateObject) => Offer(stateObject, out _);
    public void StartStateTimer(CharacterState type) => Running(type)?.StartStateTimer();
    /// <summary>
    /// The effect stays active but neither counts down, acts nor expires until its timer is started
    /// again.
    /// </summary>
    public void StopStateTimer(CharacterState type) => Running(type)?.StopStateTimer();
    public void RestartStateTimer(CharacterState type) => Running(type)?.RestartStateTimer();
    /// <summary>
    /// Sets the elapsed time to zero but leaves a stopped timer stopped, whereas RestartStateTimer
    /// also sets it going. With 4 of 10 seconds gone, both give 10 left.
    /// </summary>
    public void ResetStateTimer(CharacterState type) => Running(type)?.ResetStateTimer();
}

public partial class BattleCharacterState
{
    public bool IsPoison => IsRunning(POISON);
    public bool IsBurn => IsRunning(BURN);
    public bool IsDarkness => IsRunning(DARKNESS);
    public bool IsCoercion => IsRunning(COERCION);
    public bool IsIAutoRecovery => IsRunning(AUTO_RECOVERY);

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

    /// <summary>
    /// These compare the type as well, so while DEFENSE_DOWN runs this is false although
    /// IsDefenseState is true.
    /// </summary>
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
}

public partial class CharacterStateBase
{
    /// <summary>
    /// Goes on from the time already counted.
    /// </summary>
    public void StartStateTimer() => IsTimerActive = true;

    public void RestartStateTimer()
    {
        ResetStateTimer();
        // Sets only the flags: no start effect, colour or event follows, and the values of the
        // last application stay.
        OnActiveState();
    }
}
