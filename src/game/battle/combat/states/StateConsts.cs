using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Battle.Combat;

/// <summary>The status effects of characters.</summary>
public static class StateConsts
{
    /// <summary>
    /// Their numbers stand in content, snapshots and messages. Each has a class that tells what it does, such as <see cref="Coercion"/>.
    /// </summary>
    public enum CharacterState
    {
        NONE = 0,

        PARALYSIS = 1,
        POISON = 3,
        BURN = 4,
        FREEZE = 5,
        DARKNESS = 6,
        COERCION = 7,
        STUN = 8,

        INVINCIBLE = 9,
        AUTO_RECOVERY = 10,

        OFFENSE_UP = 11,
        DEFENSE_UP = 12,
        SPIRITUAL_UP = 13,
        MOVE_UP = 14,
        FIRE_ATTRIBUTE_UP = 15,
        WATER_ATTRIBUTE_UP = 16,
        WIND_ATTRIBUTE_UP = 17,
        LIGHT_ATTRIBUTE_UP = 18,
        DARK_ATTRIBUTE_UP = 19,

        // Each is the reverse of the one nine above.
        OFFENSE_DOWN = 20,
        DEFENSE_DOWN = 21,
        SPIRITUAL_DOWN = 22,
        MOVE_DOWN = 23,
        FIRE_ATTRIBUTE_DOWN = 24,
        WATER_ATTRIBUTE_DOWN = 25,
        WIND_ATTRIBUTE_DOWN = 26,
        LIGHT_ATTRIBUTE_DOWN = 27,
        DARK_ATTRIBUTE_DOWN = 28,

        ANGER = 29,

        BARRIER_DIVISION_ENEMY = 32,
        BARRIER_SUBTRACTION = 33,
        BARRIER_DIVISION = 34,
        ZONE_OFFENSE_UP = 35,
        ZONE_OFFENSE_DOWN = 36,

        FIRE_ATTRIBUTE_OFFENSE_UP = 37,
        WATER_ATTRIBUTE_OFFENSE_UP = 38,
        WIND_ATTRIBUTE_OFFENSE_UP = 39,
        LIGHT_ATTRIBUTE_OFFENSE_UP = 40,
        DARK_ATTRIBUTE_OFFENSE_UP = 41,
        FIRE_ATTRIBUTE_OFFENSE_DOWN = 42,
        WATER_ATTRIBUTE_OFFENSE_DOWN = 43,
        WIND_ATTRIBUTE_OFFENSE_DOWN = 44,
        LIGHT_ATTRIBUTE_OFFENSE_DOWN = 45,
        DARK_ATTRIBUTE_OFFENSE_DOWN = 46,

        FIRE_ATTRIBUTE_BARRIER_DIVISION = 47,
        WATER_ATTRIBUTE_BARRIER_DIVISION = 48,
        WIND_ATTRIBUTE_BARRIER_DIVISION = 49,
        LIGHT_ATTRIBUTE_BARRIER_DIVISION = 50,
        DARK_ATTRIBUTE_BARRIER_DIVISION = 51,

        SAFETY = 52,

        // Groups that can be ended at once.
        BUFF_ALL = 96,
        DEBUFF_AND_BAD_STATE_ALL = 97,
        DEBUFF_ALL = 98,
        BAD_STATE_ALL = 99,
    }

    /// <summary>Which part of a status effect's own animation a character plays.</summary>
    public enum AnimPlayStatus { NONE, START, LOOP, END }

    /// <summary>From percent to a share of 1.</summary>
    public const float STATE_PERCENTAGE_COEFFIENT = 0.01f;

    /// <summary>A state that another client has decided about takes hold here without another roll.</summary>
    public const float STATE_SYNC_ADDITIONAL_PROBABILITY = 100;

    // Which group a type belongs to: what cures, wards off or shows a whole group asks here.

    public static bool IsBadState(this CharacterState type) => type is PARALYSIS or >= POISON and <= STUN;

    /// <summary>Who has it can't act.</summary>
    public static bool IsHolding(this CharacterState type) => type is PARALYSIS or FREEZE or STUN;

    public static bool IsBuff(this CharacterState type) => DownOf(type) != NONE;

    public static bool IsDebuff(this CharacterState type) =>
        type is >= OFFENSE_DOWN and <= DARK_ATTRIBUTE_DOWN or ZONE_OFFENSE_DOWN
            or >= FIRE_ATTRIBUTE_OFFENSE_DOWN and <= DARK_ATTRIBUTE_OFFENSE_DOWN;

    public static bool IsHarmful(this CharacterState type) => type.IsBadState() || type.IsDebuff();

    /// <summary>The debuff that shares a buff's object. NONE for a type that is no buff.</summary>
    public static CharacterState DownOf(CharacterState up) => up switch
    {
        >= OFFENSE_UP and <= DARK_ATTRIBUTE_UP => up + (OFFENSE_DOWN - OFFENSE_UP),
        ZONE_OFFENSE_UP => ZONE_OFFENSE_DOWN,
        >= FIRE_ATTRIBUTE_OFFENSE_UP and <= DARK_ATTRIBUTE_OFFENSE_UP => up + (FIRE_ATTRIBUTE_OFFENSE_DOWN - FIRE_ATTRIBUTE_OFFENSE_UP),
        _ => NONE,
    };
}
