namespace ONYR.UI.Utility.Battle;

/// <summary>How a fallen unit comes back: paid for, helped up by others, or by the stage.</summary>
public enum RevivalType { CONTINUE, RESCUE, AUTO }

/// <summary>What a unit has when it comes back.</summary>
public static class RevivalData
{
    public static int GetRevivalHpGaugeValue(RevivalType type, BattleObjectParameter parameter) => type switch
    {
        RevivalType.CONTINUE => (int)(parameter.MaxHp * LevelDefine.REVIVAL_CONTINUE_HP_PERCENTAGE),
        RevivalType.RESCUE => (int)(parameter.MaxHp * LevelDefine.REVIVAL_RESCUE_HP_PERCENTAGE),
        RevivalType.AUTO => parameter.MaxHp,
        _ => 0,
    };

    /// <summary>How far its skills are charged, from 0 to 1.</summary>
    public static float GetRevivalSkillGaugeValue(RevivalType type) => type switch
    {
        RevivalType.CONTINUE => LevelDefine.REVIVAL_CONTINUE_SKILL_PERCENTAGE,
        RevivalType.RESCUE => LevelDefine.REVIVAL_RESCUE_SKILL_PERCENTAGE,
        _ => 0,
    };

    public static int GetRevivalMysteryValue(RevivalType type, BattleObjectParameter parameter) => type switch
    {
        RevivalType.CONTINUE => (int)(parameter.MaxMysteryGauge * LevelDefine.REVIVAL_CONTINUE_MYSTERY_PERCENTAGE),
        RevivalType.RESCUE => (int)(parameter.MaxMysteryGauge * LevelDefine.REVIVAL_RESCUE_MYSTERY_PERCENTAGE),
        _ => 0,
    };
}
