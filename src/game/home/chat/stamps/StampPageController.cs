/*
 * Splits a list of stamps into sheets, fills one page with each, and raises the header's
 * IsLoadingStamp until the pictures of the shown pages have loaded. OnSelectStamp has to be set
 * before CreateList, which hands it on to the pages.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Deals stamps out to pages that are swiped. Pages of an earlier list are used again.</summary>
public sealed partial class StampPageController : ComponentBase
{
    private const int PAGE_MIN_NUMBER = 1;

    private readonly List<StampPageItem> pages = [];
    private Routine? building;

    [Authored] private Grid PageGrid { get; set; } = null!;
    [Authored] private StampPageItem PageTemplate { get; set; } = null!;
    [Authored] private SwipePagerController Pager { get; set; } = null!;
    [Authored] private SceneObject EmptyNote { get; set; } = null!;

    public Action<int>? OnSelectStamp { get; set; }

    public void CreateList(IReadOnlyList<MasterStampData> stamps)
    {
        StopRoutine(building);
        // With nine to a page, 20 stamps give sheets of 9, 9 and 2.
        var sheets = stamps.Chunk(StampConst.PAGE_STAMP_NUM_MAX).ToList();
        while (pages.Count < sheets.Count) pages.Add(Util.Instantiate(PageTemplate, PageGrid.SceneObject));
        for (var i = 0; i < pages.Count; i++)
        {
            // Pages beyond the last sheet are hidden and kept for a longer list.
            pages[i].IsActive = i < sheets.Count;
            if (i < sheets.Count) pages[i].Setup(sheets[i], OnSelectStamp);
        }
        Pager.Setup(null, PAGE_MIN_NUMBER, isChangeFinished: false);
        // The next page is seen while the finger pulls it in.
        foreach (var page in pages) page.Transform.LocalScale = Vector3.One;
        EmptyNote.SetActive(sheets is []);
        building = StartRoutine(WaitForPictures());
    }

    public void SetStampInputEnable(bool isEnable)
    {
        foreach (var page in pages) page.SetStampInputEnable(isEnable);
    }

    private IEnumerator WaitForPictures()
    {
        var header = ChatTopHeaderController.Instance;
        header.IsLoadingStamp = true;
        try
        {
            // Waits a frame before the first look, so the flag stays up for at least that long,
            // even with no stamps.
            do yield return null;
            while (pages.Exists(page => page.IsActive && page.IsLoading));
        }
        finally { header.IsLoadingStamp = false; }
    }
}
