namespace ONYR.UI.Utility.Battle;

/// <summary>How a fallen unit comes back: paid for, helped up by others, or by the stage.</summary>
public enum RevivalType { CONTINUE, RESCUE, AUTO }

/// <summary>What a unit has when it comes back.</summary>
public static class RevivalData
{
    public static int GetRevivalHpGaugeValue(RevivalType type, BattleObjectParameter parameter) => type switch
    {
        RevivalType.CONTINUE or RevivalType.AUTO => parameter.MaxHp,
        RevivalType.RESCUE => parameter.MaxHp / 2,
        _ => 0,
    };

    /// <summary>How far its skills are charged, from 0 to 1.</summary>
    public static float GetRevivalSkillGaugeValue(RevivalType type) => type == RevivalType.CONTINUE ? 1 : 0;

    public static int GetRevivalMysteryValue(RevivalType type, BattleObjectParameter parameter) =>
        type == RevivalType.CONTINUE ? parameter.MaxMysteryGauge : 0;
}
