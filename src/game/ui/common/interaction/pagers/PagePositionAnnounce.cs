/*
 * Builds an icon for each page and steps through the pages by arrows. Setup records the page
 * objects in pageItemList, then fills pageAnnounceIconList and lights the first icon. Both lists
 * are read by page index, so pages must be added in order. An arrow changes CurrentPageNumber and
 * asks CenterOnChild to move; the icons change only through SwitchPageIconState.
 */
namespace ONYR.UI.Common.Interaction;

/// <summary>
/// A row of icons for pages that somebody else centres, and the steps to the left and right. Pages count from 0.
/// Whoever learns of a new centre says so with <see cref="SwitchPageIconState"/>.
/// </summary>
public sealed class PagePositionAnnounce : ComponentBase
{
    private const string ANNOUNCE_ITEM_OBJECT_NAME = "PagePositionAnnounceItem";

    private readonly List<PagePositionAnnounceItem> pageItemList = [];
    private readonly List<PagePositionAnnounceItem> pageAnnounceIconList = [];

    [Authored] public CentreOnChild? CenterOnChild { get; set; }
    [Authored] public Grid PageIconGrid { get; set; } = null!;
    [Authored] public ObjectLoader ObjectLoader { get; set; } = null!;

    public int CurrentPageNumber { get; set; }

    /// <summary>The icons of an earlier set-up stay: release it first.</summary>
    public void Setup(SceneObject[] pageObjectArray, int firstFocusIndex)
    {
        pageItemList.Clear();
        for (var i = 0; i < pageObjectArray.Length; i++) SetupPageItem(i, pageObjectArray[i]);
        SetupPagerIcon(pageObjectArray.Length, firstFocusIndex);
    }

    public void SetupPageItem(int pageNumber, SceneObject pageObject)
    {
        // A page that was set up before keeps its component and just gets the new number.
        var item = pageObject.GetComponent<PagePositionAnnounceItem>();
        if (!item.Exists()) item = pageObject.AddComponent<PagePositionAnnounceItem>();
        item.pageNumber = pageNumber;
        pageItemList.Add(item);
    }

    public void SetupPagerIcon(int maxPageNum, int firstFocusIndex)
    {
        pageAnnounceIconList.Clear();
        for (var i = 0; i < maxPageNum; i++)
        {
            if (ObjectLoader.Instantiate<PagePositionAnnounceItem>(ANNOUNCE_ITEM_OBJECT_NAME,
                PageIconGrid.SceneObject) is not PagePositionAnnounceItem icon) continue;
            icon.SceneObject.SetLayer(SceneObject.Layer, isRecursion: true);
            pageAnnounceIconList.Add(icon);
        }
        PageIconGrid.LayOutSoon();
        // Comes after the loop because it lights only icons that are already in the list.
        SwitchPageIconState(firstFocusIndex);
    }

    public void SwitchPageIconState(int pageNumber)
    {
        CurrentPageNumber = pageNumber;
        // The place in the list decides, not the icon's own pageNumber. A number without an icon,
        // such as 3 when there are 3, leaves all of them unlit.
        for (var i = 0; i < pageAnnounceIconList.Count; i++) pageAnnounceIconList[i].SetIconColor(i == pageNumber);
    }

    [Callable] public void OnClickLeftArrow() => Step(-1);
    [Callable] public void OnClickRightArrow() => Step(1);

    private void Step(int by)
    {
        // The upper limit is the number of icons: with 3 of them, a step right from page 2 does
        // nothing, and neither does a step left from page 0.
        if (CurrentPageNumber + by < 0 || CurrentPageNumber + by >= pageAnnounceIconList.Count) return;
        CurrentPageNumber += by;
        if (CenterOnChild.Exists()) CenterOnChild.CentreOn(pageItemList[CurrentPageNumber].SceneObject);
    }

    public void Release()
    {
        pageItemList.Clear();
        // Only the icons are destroyed, as they were created here; the page objects stay, with
        // their item components.
        foreach (var icon in pageAnnounceIconList) if (icon.Exists()) icon.SceneObject.DestroyNow();
        pageAnnounceIconList.Clear();
    }

    protected override void Destroyed() => Release();
}
