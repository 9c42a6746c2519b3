namespace ONYR.UI.Utility.Battle;

/// <summary>
/// What a hit does. A TRIGGER only sets off a shot's follow-ups, and a HATE_UP nothing at present. What counts by the full HP only works on
/// units.
/// </summary>
public enum HitType
{
    TRIGGER = 0,
    DAMAGE = 1,
    RECOVERY = 3,
    HATE_UP = 4,
    GRAVITY = 5,
    STATE_RECOVERY = 6,
    DAMAGE_FORM_MAX_HP_RATE = 7,
    RECOVERY_FORM_MAX_HP_RATE = 8,
    NONE = 99,
}

/// <summary>Whom a hit counts for, seen from the attacker. No rule knows ALL: such a hit counts for nobody.</summary>
public enum HitTarget { OPPONENT, OWN, FRIEND_EXCLUSION_OWN, FRIEND, TARGET_OPPONENT, ALL = 99 }

/// <summary>A pull goes to the middle of the hit, or in a fixed direction.</summary>
public enum GravityAngleType { DEFAULT, FIXED_WORLD }

/// <summary>A push goes away from the attacker, or the way it faces.</summary>
public enum KnockbackAngleType { DEFAULT, ATTACK_ANGLE }

public enum AttackType { SWORD = 1, LANCE, BOW }
