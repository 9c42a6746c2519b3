namespace ONYR.UI.Scenes.Myroom.Item;

public partial class ItemListIcon
{
    public bool IsLoading => Icon.IsLoading;
    public void Release() => Icon.Release();
}

public partial class ItemListIconItem
{
    public void Release()
    {
        foreach (var icon in saveIconList) icon.SceneObject.DestroyNow();
        saveIconList.Clear();
    }
}

/// <summary>Measures of lists that group items by their use. Those of the inventory are in <see cref="ItemListConst"/>.</summary>
public static class ItemListSetting
{
    public enum ItemType { BUILDUP_ITEM, MATERIAL_ITEM, USE_ITEM }

    public const int ICON_ROW = 2;
}
