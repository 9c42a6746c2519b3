namespace ONYR.Data.Const;

public static partial class UnitConst
{
    public const float UNIT_BUILDUP_PRODUCTION_ACTIVE_ALPHA = 1;
    public const float UNIT_BUILDUP_PRODUCTION_INACTIVE_ALPHA = 0;
    public const float UNIT_BUILDUP_PRODUCTION_FADE_DURATION = 0.2f;
    public const float UNIT_BUILDUP_PRODUCTION_FADEOUT_DELAY_TIME = 0;
    public const float UNIT_BUILDUP_PRODUCTION_FADEIN_DELAY_TIME = 1;

    public const string WRONG_WEAPON_TYPE_CONFIRM_TEXT = "メイン武将の装備可能武器が変更になっています\n\nメイン武将以外、全てのスロットが解除されます\n\nよろしいですか？";
    public const string UNIT_SORT_ERROR_TEXT = "該当する武将がいません\n\nソート条件を選び直してください";

    /// <summary>Who greets on the top of unit enhancement.</summary>
    public const int NAVI_CHARACTER_ID = 809996011;

    /// <summary>The user unit id of a placeholder.</summary>
    public const int DUMMY_USER_UNIT_ID = -1;

    /// <summary>What each value counts when equipment is recommended. Hit points run to several times the others' numbers.</summary>
    public static readonly IReadOnlyDictionary<StatusKind, float> RECOMMENDED_FORMATION_STATUS_COEFFICIENT =
        new Dictionary<StatusKind, float>
        {
            [StatusKind.HP] = 0.1f,
            [StatusKind.OFFENSE] = 1,
            [StatusKind.DEFENSE] = 1,
            [StatusKind.SPECIAL] = 1,
        };
}
