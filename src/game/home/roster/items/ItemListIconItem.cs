namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>A row of the list of items. Places that get no item stay empty.</summary>
public sealed partial class ItemListIconItem : ComponentBase
{
    private readonly List<ItemListIcon> saveIconList = [];

    [Authored] private SceneObject[] IconRootList { get; set; } = [];

    /// <summary>Each icon is handed to <paramref name="onRegistrationFlickGesture"/> once, when it is made.</summary>
    public void Setup(UserMaterialItemListData.ItemData?[]? itemDatas, Action<SceneObject>? onRegistrationFlickGesture,
        Action? onOpenDetailWindow, Action? onCloseDetailWindow)
    {
        foreach (var root in IconRootList[saveIconList.Count..])
        {
            saveIconList.Add(ObjectLoader.Instantiate<ItemListIcon>(ItemListConst.LOADER_NAME, ItemListConst.ICON_NAME, root)!);
            onRegistrationFlickGesture?.Invoke(saveIconList[^1].SceneObject);
        }
        IsActive = itemDatas is not null;
        foreach (var (index, icon) in saveIconList.Index())
            icon.Setup(itemDatas?.ElementAtOrDefault(index), onOpenDetailWindow, onCloseDetailWindow);
    }
}
