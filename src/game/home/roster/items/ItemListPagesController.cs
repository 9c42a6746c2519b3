/*
 * Cuts the items of a tab into pages and puts them into rows that are made once and filled again.
 * Setup stores the items and hands OnSetPageData to the pager as its flick callback; OnSetPageData
 * then picks the slice for a page. Release destroys the rows, and the next Setup makes them anew.
 * The two sealed classes add nothing but a type for each tab.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>The items of one tab, in pages of five rows.</summary>
public abstract class ItemListPagesController : ComponentBase
{
    private readonly List<ItemListIconItem> rows = [];
    private List<UserMaterialItemListData.ItemData> items = [];

    [Authored] private Grid ItemParentGrid { get; set; } = null!;
    [Authored] private PagerController PagerController { get; set; } = null!;
    [Authored] private InfomationSwitchAnimationController? AnimationCtrl { get; set; }

    /// <summary>There when the tab has no items, instead of the empty rows.</summary>
    [Authored] private SceneObject? Nothing { get; set; }

    public void Setup(IEnumerable<UserMaterialItemListData.ItemData> items)
    {
        var grid = ItemParentGrid.SceneObject;
        while (rows.Count < ItemListConst.CREATE_ITEM_NUM)
            rows.Add(ObjectLoader.Instantiate<ItemListIconItem>(ItemListConst.LOADER_NAME, ItemListConst.ITEM_NAME, grid)!);
        ItemParentGrid.LayOut();
        // OnSetPageData reads this field, so it is filled before the pager gets the callback and
        // the first page.
        this.items = [.. items];
        grid.SetActive(this.items.Count > 0);
        Nothing.SetShown(this.items.Count == 0);
        PagerController.SetFlickEvent(OnSetPageData);
        PagerController.SetPageNum(this.items.Count, ItemListConst.DISPLAY_ONE_PAGE_ICON_NUM);
        PagerController.SetFirstPageData(1);
    }

    public void OnSetPageData(int page)
    {
        const int PerRow = ItemListConst.CREATE_ICON_IN_ITEM_NUM;
        var first = (page - 1) * ItemListConst.DISPLAY_ONE_PAGE_ICON_NUM;
        // On page 2 the third row skips 25 + 10 items and takes up to 5. Past the end it gets an
        // empty array, not null, so the row stays active with empty places.
        foreach (var (index, row) in rows.Index())
            row.Setup([.. items.Skip(first + index * PerRow).Take(PerRow)], null, OnOpenDetailWindow, OnCloseDetailWindow);
        AnimationCtrl.GatherAndRestart();
    }

    public void OnOpenDetailWindow() => PagerController.IsFlick = false;

    public void OnCloseDetailWindow() => PagerController.IsFlick = true;

    public void Release()
    {
        foreach (var row in rows) row.SceneObject.DestroyNow();
        rows.Clear();
        PagerController.Release();
    }
}

public sealed class ItemListBuildupController : ItemListPagesController;

public sealed class ItemListExchangeController : ItemListPagesController;
