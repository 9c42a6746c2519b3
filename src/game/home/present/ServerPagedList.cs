namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>
/// A list that the server cuts into pages. It holds one page, and asks for another when an arrow turns it, or a sideways flick over
/// the list or the page's number.
/// </summary>
public abstract class ServerPagedList(string rowTemplate) : ComponentBase
{
    private const int PageSize = PresentConst.ITEM_OBJECT_MAX_NUM;

    [Authored] protected RowList List { get; private set; } = null!;
    [Authored] private PagerController PagerController { get; set; } = null!;
    [Authored] private FlickDirectionSeparateScrollView MainScrollController { get; set; } = null!;

    public InfomationSwitchAnimationController? AnimationCtrl => List.AnimationCtrl;

    /// <summary>The entries of all pages, as the last answer counted them.</summary>
    protected int Total { get; set; }

    /// <summary>The page on show, from 1.</summary>
    protected int Page { get; private set; } = PagerController.MIN_PAGE_NUM;

    /// <summary>A call whose answer sets <see cref="Total"/> and keeps the page's entries.</summary>
    protected abstract ApiCall Fetch(int page);

    protected abstract void OnSetPageData(int page);

    public void OnHorizontalFlick(float delta)
    {
        if (delta > 0) PagerController.GoToPrevPage();
        else if (delta < 0) PagerController.GoToNextPage();
    }

    public virtual void Release()
    {
        (Total, Page) = (0, PagerController.MIN_PAGE_NUM);
        MainScrollController.DeleteCallback();
        PagerController.Release();
        List.Release();
    }

    /// <summary>Shows that page, or the last one when the list has become shorter. Without an answer the page on show stays.</summary>
    protected IEnumerator ShowPage(int page)
    {
        PagerController.SetFlickEvent(null);
        PagerController.OnClickArrow = PagerController.OnFlickDifferent = OnClickArrow;
        MainScrollController.OnFlickHorizontal = OnHorizontalFlick;
        using var block = CommonUI.BlockInput();
        var call = Fetch(page);
        yield return call;
        if (call.Succeeded && page > LastPage) yield return call = Fetch(page = LastPage);
        if (call.Succeeded) Page = page;
        PagerController.SetMaxPageNum(Math.Max(Total, 1), PageSize);
        PagerController.SetFirstPageNum(Page);
        CreateList();
        OnSetPageData(Page);
    }

    protected int LastPage => Math.Max(PagerController.MIN_PAGE_NUM, (Total + PageSize - 1) / PageSize);

    private void CreateList()
    {
        for (var made = List.RowParent.Children.Count; made < List.RowsFor(PageSize); made++)
            ObjectLoader.Instantiate(PresentConst.LOADER_NAME, rowTemplate, List.RowParent);
    }

    private void OnClickArrow() => StartRoutine(ShowPage(PagerController.NowPageNum));
}
