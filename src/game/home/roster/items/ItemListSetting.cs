namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>Measures of lists that group items by their use. Those of the inventory are in <see cref="ItemListConst"/>.</summary>
public static class ItemListSetting
{
    public enum ItemType { BUILDUP_ITEM, MATERIAL_ITEM, USE_ITEM }

    public const int ICON_ROW = 2;
}
