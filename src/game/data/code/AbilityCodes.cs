namespace ONYR.Data.Code;

/// <summary>What an ability does.</summary>
public enum AbilityTypeKind
{
    MAIN_WEAPON_PERCENT_STRENGTH = 1,
    MAIN_WEAPON_REALNUM_STRENGTH = 2,
    MAIN_UNIT_PARAMETER_PERCENT_STRENGTH = 4,
    MAIN_UNIT_PARAMETER_REALNUM_STRENGTH = 5,
    ATTRIBUTE_SPECIAL_ATTACK = 6,
    NORMAL_ATTACK_STRENGTH = 7,
    SKILL_STRENGTH_FROM_ATTRIBUTE = 10,
    STRENGTH_IF_HEALTHY = 11,
    STRENGTH_IF_CRISIS = 12,
    STRENGTH_MYSTERIES = 15,
    STRENGTH_CRITICAL_DAMAGE = 17,
    ANGER_CRASHER = 19,
    ATTRIBUTE_RESIST = 20,
    ADD_CRITICAL_PERCENT = 21,
    STRENGTH_STATUS_AILMENT_ATTACK = 22,
    STATUS_AILMENT_INVALID_PROBABILITY = 23,
    RESIST_ALL_STATUS_AILMENT = 25,
    RESIST_DEBUFF = 26,
    STRENGTH_RECOVERY_SKILL = 31,
    ADD_HATE = 32,
    DECREASE_HATE = 33,
    ADD_MYSTERIES_CHARGE_VALUE = 37,
    DEFAULT_MYSTERIES_CHARGE = 38,
    ADD_GET_MONEY = 45,
    ADD_GET_SOUL = 46,
    AUTO_GUARD = 47,
}

/// <summary>The group under which lists show an ability.</summary>
public enum AbilitySubCategoryKind
{
    DAMAGE_PLUS = 1,
    DAMAGE_CUT,
    SATISFACTION_PROBABILITY,
    STATE_STRENGTH,
    STATE_RESIST,
    BEND_BACK_POINT,
    RECOVERY_POINT,
    HATE,
    STATE_MITIGATION,
    MYSTERY_GAUGE,
    STAGE_START,
}

/// <summary>The values of a unit, numbered as in the table of abilities.</summary>
public enum AbilityParameterType { OFFENSE = 1, DEFENSE, HP, SPECIAL }

/// <summary>The ailment that an ability is about.</summary>
public enum AbilityConditionKind { POISON = 1, BURN = 2, PARALYSIS = 3, STUN = 4, FREEZE = 5, SKILL_SEALED = 7, COERCION = 8 }
