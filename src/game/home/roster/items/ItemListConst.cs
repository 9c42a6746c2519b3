/*
 * Holds the measures, resource names and texts that the item list's rows, pages and tabs share.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

public static class ItemListConst
{
    /// <summary>The rows of a page, and the icons in each.</summary>
    public const int CREATE_ITEM_NUM = 5, CREATE_ICON_IN_ITEM_NUM = 5;
    /// <summary>
    /// 5 rows of 5 icons make 25, the page size by which ItemListPagesController counts and cuts
    /// its items.
    /// </summary>
    public const int DISPLAY_ONE_PAGE_ICON_NUM = CREATE_ITEM_NUM * CREATE_ICON_IN_ITEM_NUM;
    public const string LOADER_NAME = "ItemList", ITEM_NAME = "ItemListIconItem", ICON_NAME = "ItemListIcon";
    public const string BG_TEXTURE_NAME = "bg_deck01", MULTIPLICATION = "×";
    public const string UNPOSSESSED_BUILDUP_ITEM_TEXT = "強化用アイテムを所持していません";
    public const string UNPOSSESSED_EXCHANGE_ITEM_TEXT = "交換用アイテムを所持していません";
}
