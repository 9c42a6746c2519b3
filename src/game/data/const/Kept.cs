/*
 * Gathers fixed numbers and texts for decks, goods, tips, raids, home, the tutorial, units and
 * weapons, and adds to OnyrConst members that work on the server's values. The constants need no
 * preparation, but BigBattle can be read only after OnyrConst.Setup has stored a response. Some
 * values hang on others: the move speeds come from an enumeration, and weapons take their status
 * coefficients from UnitConst and their sale warning from the limit-break rarity.
 */
namespace ONYR.Data.Const;

public static partial class OnyrConst
{
    /// <summary>
    /// Throws a null reference until Setup has run; a response without big_battle gives null here,
    /// and its reader fails instead.
    /// </summary>
    public static BigBattleData BigBattle => Received!.big_battle!;

    public partial class LimitBreakData
    {
        /// <summary>
        /// The lowest level is 1, which takes no steps from the table, so the result is 0.
        /// </summary>
        public int CalculateStatusBonusMin() => CalculateStatusBonus(MinLimitBreakLevel);
        /// <summary>
        /// The highest level is one more than the number of steps, so it sums the whole table:
        /// steps of 5, 5 and 10 make level 4 and give 20.
        /// </summary>
        public int CalculateStatusBonusMax() => CalculateStatusBonus(MaxLimitBreakLevel);
    }
}

public static partial class DeckConst
{
    public const int MIN_SLOT_NUMBER = 1;
    public const int MAX_LIMIT_BREAK_LEVEL_CORRECTION_VALUE = 2;
    public const int MAX_SUB_SLOT_NUM = 2;
    /// <summary>
    /// Being a float, it keeps the fraction when a whole percentage is divided by it: 25 gives
    /// 0.25, where integer division would give 0.
    /// </summary>
    public const float CONVERT_PERCENTAGE_DECIMAL = 100;
    public const string RECOMMENDED_FORMATION_COMPLETE_TITLE_TEXT = "おすすめ編成完了";
    public const string RECOMMENDED_FORMATION_COMPLETE_BODY_TEXT = "おすすめ編成が完了しました\n";
    public const string RECOMMENDED_FORMATION_INACTIVE_CHECK_ERROR_TEXT = "未選択状態のため、おすすめ編成を完了できませんでした";
    public const string RECOMMENDED_FORMATION_INACTIVE_CHECK_SUPPLEMENT_TEXT = "武将タイプ、属性どちらも１つ以上にチェックをいれた状態で\nおすすめ編成をしてください";
    public const string RECOMMENDED_FORMATION_ATTRIBUTE_MATCH_NUM_ZERO_ERROR_TEXT = "選んだ属性の武器を所持していないため\n\nおすすめ編成を完了できませんでした";
    public const string RECOMMENDED_FORMATION_ATTRIBUTE_MATCH_NUM_ZERO_SUPPLEMENT_TEXT = "多くの属性をチェックした状態でおすすめ編成をしてください";
}

public static class GoodsConst
{
    public const int DEFAULT_ICON_DEPTH = 5;
    public const bool IS_IMAGE_NOTFOUND_EXCEPTION = true;
}

public static class AblityConst;

public static partial class TipsConst
{
    /// <summary>
    /// Numbered from 1, so a default value of 0 is none of these sizes. Each size has its height
    /// below.
    /// </summary>
    public enum TipsSize { TEXT_ONLY = 1, SMALL_TEXTURE, LARGE_TEXTURE }

    public const int TIPS_HEIGHT_TEXT_ONLY = 280;
    public const int TIPS_HEIGHT_SMALL_TEXTURE = 450;
    public const int TIPS_HEIGHT_LARGE_TEXTURE = 600;
    public const float TIPS_ACTIVE_DELAY_TIME = 1;
    public const string ACTIVE_ANIMATION_NAME = "Active";
    public const string INACTIVE_ANIMATION_NAME = "Inactive";
}

public static partial class BigBattleConst
{
    /// <summary>Where the raid's displays think things are while the battle loads.</summary>
    public static readonly Vector3 ZERO_VECTOR = Vector3.Zero;
    public const int INVALID_ENEMY_ID = -1;
}

public static partial class HomeConst
{
    public const int CALL_API_SECONDS_INTERVALS = 10;
    public const int API_RETURN_CODE_SUCCESS = 0;
    public const int NOTIFICATION_DEFAULT_PAGE_NUMBER = 1;
}

public static partial class TutorialConst
{
    public const long PRE_BATTLE_SCENARIO_ID = 1;
}

public static partial class UnitConst
{
    public const int DEFAULT_WRAPCONTENT_INDEX = -1;
    public const string UNIT_STORY_RELEASE_POPUP_TITLE_TEXT = "武将挿話　解放";
    public const string UNIT_STORY_RELEASE_POPUP_WORDING_TEXT = "武将の物語が閲覧できるようになりました\nすぐに読みますか？";
    public const int LEVEL_INITIAL_VALUE = 1;
    public const int LIMIT_BREAK_LEVEL_INITIAL_VALUE = 1;
    public const int MAX_UNIT_ABILITY_NUM = 3;
    public const int MAX_UNIT_SKILL_NUM = 3;
    /// <summary>
    /// The three speeds are the numbers of UnitMoveSpeed as floats; change them there, and these
    /// follow at the next build.
    /// </summary>
    public const float MOVE_SPEED_FAST = (float)UnitMoveSpeed.FAST;
    public const float MOVE_SPEED_NORMAL = (float)UnitMoveSpeed.NORMAL;
    public const float MOVE_SPEED_SLOW = (float)UnitMoveSpeed.SLOW;
    public const bool IS_IMAGE_NOTFOUND_EXCEPTION = false;
}

public static partial class WeaponConst
{
    /// <summary>
    /// The same dictionary object as the unit's, not a copy, so a new coefficient there also
    /// changes how weapons are weighed.
    /// </summary>
    public static readonly IReadOnlyDictionary<StatusKind, float> RECOMMENDED_FORMATION_STATUS_COEFFICIENT =
        UnitConst.RECOMMENDED_FORMATION_STATUS_COEFFICIENT;

    public const int DEFAULT_ICON_DEPTH = 5;
    public const int DEFAULT_WRAPCONTENT_INDEX = -1;

    /// <summary>The size of an empty slot's icon beside a weapon's.</summary>
    public const float EMPTY_ICON_SIZE_RATIO = 0.78f;
    public const int MIN_WEAPON_LEVEL = 1;
    public const int FORGING_LEVEL_INITIAL_VALUE = 1;
    public const int MAX_ABILITY_NUM = 1;
    /// <summary>
    /// Weapons start at 0 and units at 1. ClampLimitBreakLevel lifts 0 to 1, so either start adds
    /// no status bonus.
    /// </summary>
    public const int LIMIT_BREAK_LEVEL_INITIAL_VALUE = 0;
    public const bool IS_IMAGE_NOTFOUND_EXCEPTION = true;

    public static partial class Sale
    {
        /// <summary>The rarity from which selling a weapon draws a warning.</summary>
        public const int CONFIRMATION_RARITY = LimitBreak.WARNING_RARITY;
    }
}
