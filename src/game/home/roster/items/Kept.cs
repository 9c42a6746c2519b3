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
