namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>For lists that group items by their use. The inventory's own measures are in <see cref="ItemListConst"/>.</summary>
public static class ItemListSetting
{
    public enum ItemType { BUILDUP_ITEM, MATERIAL_ITEM, USE_ITEM }

    public const int ICON_ROW = 2;
}
