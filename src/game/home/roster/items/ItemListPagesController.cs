namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>The items of one tab, in pages of five rows.</summary>
public abstract class ItemListPagesController : ComponentBase
{
    private readonly List<ItemListIconItem> rows = [];
    private List<UserMaterialItemListData.ItemData> items = [];

    [Authored] private Grid ItemParentGrid { get; set; } = null!;
    [Authored] private PagerController PagerController { get; set; } = null!;
    [Authored] private SceneObject RowBase { get; set; } = null!;

    public void Setup(IEnumerable<UserMaterialItemListData.ItemData> items)
    {
        while (rows.Count < ItemListConst.CREATE_ITEM_NUM) rows.Add(Util.Instantiate<ItemListIconItem>(RowBase,
            ItemParentGrid.SceneObject));
        ItemParentGrid.LayOut();
        this.items = [.. items];
        PagerController.SetFlickEvent(OnSetPageData);
        PagerController.SetPageNum(this.items.Count, ItemListConst.DISPLAY_ONE_PAGE_ICON_NUM);
        PagerController.SetFirstPageData(1);
    }

    public void OnSetPageData(int page)
    {
        const int PerRow = ItemListConst.CREATE_ICON_IN_ITEM_NUM;
        var first = (page - 1) * ItemListConst.DISPLAY_ONE_PAGE_ICON_NUM;
        foreach (var (index, row) in rows.Index()) row.Setup([.. items.Skip(first + index * PerRow).Take(PerRow)]);
    }

    public void Release()
    {
        foreach (var row in rows) row.SceneObject.DestroyNow();
        rows.Clear();
        PagerController.Release();
    }
}

public sealed class ItemListBuildupController : ItemListPagesController;

public sealed class ItemListExchangeController : ItemListPagesController;
