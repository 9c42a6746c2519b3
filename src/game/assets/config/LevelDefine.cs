namespace ONYR.Config;

/// <summary>Numbers that tune battles: times in seconds, shares of 1.</summary>
public static partial class LevelDefine
{
    public const float HP_LOW_PERCENTAGE = 0.3f;
    public const int ACTION_SKILL_EQUIP_COUNT_LIMIT = 3;
    public const float DEFAULT_STAGGER_TIME = 0.5f;

    /// <summary>The stagger that a unit endures during its skills, and everybody in ice or paralysis: more than any hit has.</summary>
    public const int SKILL_ATTACK_BLOW_INVALID_VALUE = 8999;
    public const int STATE_CONTROL_BLOW_INVALID_VALUE = 8999;
    public const float DEFAULT_KNOCK_BACK_SPEED = 20;
    public const float AUTO_MOVE_END_DISTANCE = 0.1f;

    /// <summary>After a rigid hit a character moves on for the first of these times, and stands frozen for the second.</summary>
    public const float RIGID_FROM_DAMAGE_INTERVAL_TIME = 0.08f;
    public const float RIGID_FROM_DAMAGE_TIME = 1;

    /// <summary>Seconds for which nothing hurts a revived unit.</summary>
    public const float REVIVAL_INVINCIBLE_TIME = 3;
    public const float CHARACTER_MAX_MOVE_SPEED = 40;
    public const float CHARACTER_MINI_MOVE_SPEED = 0;

    /// <summary>What one ally needs to help a fallen unit up.</summary>
    public const float RESCUE_REVIVAL_TIME = 4;
    public const float DEFAULT_DIZZY_ACTION_TIME = 5.5f;
    public const int ANGER_POINT_MAX = 999999;

    /// <summary>For a lone player, the stagger that makes an enemy dizzy is divided by this.</summary>
    public const int SOLO_DIZZY_CORRECTION = 2;
    public const float STATE_MAX_ENDURANCE = 9999;

    /// <summary>Each effect that gets through makes the next one that much harder.</summary>
    public const float ENDURANCE_RESISTANCE_VALUE = 1.5f;
    public const float PLAYER_ATTACK_POISON_DAMAGE_PERCENTAGE = 0.03f;
    public const float PLAYER_ATTACK_BURN_DAMAGE_PERCENTAGE = 0.03f;
    public const int AUTO_RECOVERY_LOWER_LIMIT = 1;
    public const float ENEMY_AUTO_RECOVERY_PERCENTAGE = 0.03f;
    public const float START_FLASH_TIME_STATE_ICON = 5;
    public const float STATE_ICON_SPRITE_ALPHA_RESET_VAL = 1;

    /// <summary>Coins for which a fallen unit stands up at once.</summary>
    public const int CONTINUE_CONSUMPTION_NUMBER = 50;
    public const float REVIVAL_CONTINUE_HP_PERCENTAGE = 1;
    public const float REVIVAL_CONTINUE_SKILL_PERCENTAGE = 1;
    public const float REVIVAL_CONTINUE_MYSTERY_PERCENTAGE = 1;
    public const float REVIVAL_RESCUE_HP_PERCENTAGE = 0.5f;
    public const float REVIVAL_RESCUE_SKILL_PERCENTAGE = 0;
    public const float REVIVAL_RESCUE_MYSTERY_PERCENTAGE = 0;
    public const float TARGET_CIRCLE_ROTATIONAL_SPEED = 240;
}
