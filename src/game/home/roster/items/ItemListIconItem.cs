namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>A row of the list of items. Places that get no item stay empty.</summary>
public sealed class ItemListIconItem : ComponentBase
{
    [Authored] private ItemListIcon[] Icons { get; set; } = [];

    public void Setup(UserMaterialItemListData.ItemData?[]? itemDatas)
    {
        IsActive = itemDatas is not null;
        foreach (var (index, icon) in Icons.Index()) icon.Setup(itemDatas?.ElementAtOrDefault(index));
    }
}
