namespace ONYR.Data.Code;

public partial class ArousalScrollDataSetting
{
    public ArousalScrollData[] ArousalScrollDatas => arousalScrollDatas;
}

public static partial class GoodsSortUtility
{
    public static string GetSortButtonName(GoodsSortKind kind)
    {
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
    public static int GetHomeMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.HOME, secondCategory, isGeneral);

    public static int GetBuildUpMaxCount(string? secondCategory, bool isGeneral) =>
        Count(FirstCategory.BUILD_UP, secondCategory, isGeneral);

    public static int GetIntroductionMaxCount(string? secondCategory, bool isGeneral) =>
        Count(FirstCategory.INTRODUCTION, secondCategory, isGeneral);

    public static int GetBattleMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.BATTLE, secondCategory, isGeneral);
    public static int GetScenarioMaxCount(string? secondCategory) => Count(FirstCategory.SCENARIO, secondCategory, isGeneral: false);
}
