namespace ONYR.Data.Const;

public static partial class WeaponConst
{
    public const float WEAPON_BUILDUP_PRODUCTION_ACTIVE_ALPHA = 1;
    public const float WEAPON_BUILDUP_PRODUCTION_INACTIVE_ALPHA = 0;
    public const float WEAPON_BUILDUP_PRODUCTION_FADE_DURATION = 0.2f;
    public const float WEAPON_BUILDUP_PRODUCTION_FADEOUT_DELAY_TIME = 0;
    public const float WEAPON_BUILDUP_PRODUCTION_FADEIN_DELAY_TIME = 1;

    /// <summary>Who greets on the top of the workshop.</summary>
    public const int NAVI_CHARACTER_ID = 809997011;
    public const string WEAPON_SORT_ERROR_TEXT = "該当する武器がありません\n\nソート条件を選び直してください";

    public static class Forging
    {
        /// <summary>The highest level, as in the table of forging.</summary>
        public const int FORGING_MAX = 99;
    }

    public static class LimitBreak
    {
        public const int LIMIT_BREAK_MAX = 10;

        /// <summary>Copies of a weapon that a limit break needs.</summary>
        public const int WEAPON_MIN_COUNT = 2;

        /// <summary>The rarity from which using a weapon up draws a warning.</summary>
        public const int WARNING_RARITY = 3;
    }

    public static partial class Sale
    {
        public const int SALE_COUNT_MAX = 25;
    }
}
