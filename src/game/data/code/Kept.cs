/*
 * Adds members to partial classes of this namespace and declares some enums with fixed numbers.
 * The voice methods each pick a first category and leave the lookup to Count, so they share its
 * table and its answer of 0 for unknown codes.
 */
namespace ONYR.Data.Code;

public partial class ArousalScrollDataSetting
{
    /// <summary>
    /// Hands out the same array as the property, not a copy, so a changed element shows in both.
    /// </summary>
    public ArousalScrollData[] ArousalScrollDatas => arousalScrollDatas;
}

public static partial class GoodsSortUtility
{
    public static string GetSortButtonName(GoodsSortKind kind)
    {
        // The name is made from the enum member, so renaming a member also changes the button it
        // asks for.
        if (kind is < GoodsSortKind.LIMIT_BREAK_TICKET or > GoodsSortKind.MATERIAL_ITEM)
        {
            Debug.LogError($"識別不明なグッズソートIDです。[ {kind} ]");
            return "btn_change_";
        }
        return "btn_change_" + kind.ToString().ToLowerInvariant();
    }

    public static int SortLimitBreakTicket(UserMaterialItemListData.ItemData a, UserMaterialItemListData.ItemData b) => 0;
    public static int SortSaleItem(UserMaterialItemListData.ItemData a, UserMaterialItemListData.ItemData b) => 0;
    public static int SortMaterialItem(UserMaterialItemListData.ItemData a, UserMaterialItemListData.ItemData b) => 0;
}

public static partial class MaterialItemSortUtility
{
    public static void Sort(Player owner, MaterialItemSortKind kind) => Owner = owner;
}

public static partial class VoiceCategory
{
    public static partial class CharacterCategory
    {
        /// <summary>
        /// Compared with the first digit of an id, as "2" and "3" are: 19998 falls under it.
        /// </summary>
        public const string FIREND = "1";
    }

    public const int NAVI_CHARACTER_VOICE_UNIT_ID = TutorialConst.MAIN_NAVI_CHARACTER_ID;
    /// <summary>
    /// Eight digits, unlike SecondCategory.TITLE_CALL, which is just "02" and needs a first
    /// category before it.
    /// </summary>
    public const string TITLE_CALL = "04014001";
    public const string ATTACK_MIDDLE_1 = "01004006";
    public const string ATTACK_MIDDLE_2 = "01004007";
    public const string GACHA_GET_UNIT = "03013001";
    public const string SOUND_SETTING = "05022064";

    public static int GetHomeMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.HOME, secondCategory, isGeneral);

    public static int GetBuildUpMaxCount(string? secondCategory, bool isGeneral) =>
        Count(FirstCategory.BUILD_UP, secondCategory, isGeneral);

    public static int GetIntroductionMaxCount(string? secondCategory, bool isGeneral) =>
        Count(FirstCategory.INTRODUCTION, secondCategory, isGeneral);

    public static int GetBattleMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.BATTLE, secondCategory, isGeneral);
    /// <summary>
    /// GREET is the one scenario code in the table and has 5 for both kinds of character, so
    /// passing false changes no result.
    /// </summary>
    public static int GetScenarioMaxCount(string? secondCategory) => Count(FirstCategory.SCENARIO, secondCategory, isGeneral: false);
}

/// <summary>Attributes as abilities name them; the first five are those of attacks.</summary>
public enum AbilityAttributeKind { FIRE = 1, WATER, WIND, LIGHT, DARK, NONE }

/// <summary>
/// Has the same numbers as AbilityAttributeKind, from FIRE 1 to NONE 6.
/// </summary>
public enum WeaponAttribute { FIRE = 1, WATER, WIND, LIGHT, DARK, NONE }

/// <summary>The value that an ability raises, as battles name it.</summary>
public enum AbilityParameterTyppeKind { ATTACK = 1, DEFENSE, HP, SPIRITUAL }

/// <summary>The place of a tab within its row.</summary>
public enum TabPositionType { CENTER, EDGE }

/// <summary>
/// Counts on from 8, so NORMAL is 10 and FAST 12.
/// </summary>
public enum UnitMoveSpeed { SLOW = 8, LITTLE_SLOW, NORMAL, LITTLE_FAST, FAST }
