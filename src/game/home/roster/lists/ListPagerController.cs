/*
 * Shows a long list through a fixed set of icons. Setup makes the icons and the cursor, then
 * either leaves the order to the sort process, which answers through Sort, or shows a page itself.
 * Both ways lead to SetupDisplayPage, which fills the icons from entries; it is also the pager's
 * flick callback. The selected id outlives page changes, so the cursor comes back with its entry.
 * Setup begins with Release, so it can be called again on a list in use.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Units or weapons as pages of icons. One page's worth of icons is made, and filled anew for every page.</summary>
public abstract partial class ListPagerController<TRecord, TIcon> : ComponentBase
    where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    private readonly List<TIcon> iconList = [];
    private List<TRecord> entries = [];
    private Player ownerPlayer = null!;
    private MyroomIconSelectCursor? iconSelectCursor;
    /// <summary>
    /// displayIconNum is how many icons the page fills, and loadCompleteCount how many loads have
    /// been reported since; WaitIconLoading compares the two.
    /// </summary>
    private int selectedId, shownCount, displayIconNum, loadCompleteCount;
    private StatusKind statusKind;

    [Authored] private int LineIconNum { get; set; } = 5;
    [Authored] private int RowIconNum { get; set; } = 3;
    [Authored] private Grid IconGrid { get; set; } = null!;
    [Authored] public IconSettingData IconSettingData { get; private set; } = new();
    [Authored] private int CursorSpreadSize { get; set; }
    [Authored] private int CursorDepth { get; set; }
    [Authored] private UnitIconClickActionType IconClickAction { get; set; } = UnitIconClickActionType.CALL_BACK;
    [Authored] private IconConst.OnClickSEType OnClickIconSEType { get; set; } = IconConst.OnClickSEType.SELECT;
    [Authored] private PagerController? PagerCtrl { get; set; }
    [Authored] public RosterSortProcess<TRecord>? SortProcess { get; set; }
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    /// <summary>The values that the icons show in turn, as their button is pressed.</summary>
    [Authored]
    private StatusKind[] IconStatusDisplayOrders { get; set; } =
        [StatusKind.LEVEL, StatusKind.LIMIT_BREAK, StatusKind.HP, StatusKind.SPECIAL, StatusKind.OFFENSE, StatusKind.DEFENSE];

    /// <summary>Cells of every page that the screen keeps for things of its own.</summary>
    public int OtherDisplayObjNum { get; set; }
    public Action<TIcon>? OnClickIcon { get; set; }
    public Action? OnChangePage { get; set; }

    /// <summary>Called as soon as an icon stands for another entry, before its picture has come.</summary>
    public Action<TIcon>? OnFillIcon { get; set; }
    public Action<TIcon>? OnCompleteLoadIcon { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action<TIcon, int>? OnSetupIconState { get; set; }
    public Action<TIcon>? OnUpdateFavorite { get; set; }

    private int OnePageIconNum => LineIconNum * RowIconNum - OtherDisplayObjNum;
    /// <summary>
    /// Rounds up. With 5 × 3 cells and none kept back, 31 entries give (31 + 14) / 15 = 3 pages; an
    /// empty list still has one.
    /// </summary>
    private int MaxPageNum => Math.Max(1, (shownCount + OnePageIconNum - 1) / OnePageIconNum);

    /// <summary>
    /// Sort kinds from HP to SPECIAL are carried over by their distance from HP, so both enums must
    /// keep these values in the same order. Other kinds show the level.
    /// </summary>
    public static StatusKind GetStatusKindFromSortKind(SortKind kind) =>
        kind is >= SortKind.HP and <= SortKind.SPECIAL ? StatusKind.HP + (kind - SortKind.HP) : StatusKind.LEVEL;

    public void Setup(IEnumerable<TRecord> records, Player ownerPlayer, int selectId, int displayPageNum)
    {
        Release();
        (entries, this.ownerPlayer, selectedId, statusKind) = ([.. records], ownerPlayer, selectId, StatusKind.LEVEL);
        for (var i = 0; i < OnePageIconNum; i++) iconList.Add(CreateIcon());
        iconSelectCursor = CreateCursor()!;
        if (CursorSpreadSize != 0) iconSelectCursor.SpreadSize = CursorSpreadSize;
        iconSelectCursor.SetSize(IconSettingData.iconSize);
        iconSelectCursor.SetDepth(CursorDepth);
        IconGrid.PerLine = LineIconNum;
        IconGrid.LayOut();
        if (AnimationCtrl.Exists()) AnimationCtrl.Setup(null);
        if (PagerCtrl.Exists()) PagerCtrl.SetFlickEvent(SetupDisplayPage);
        // The sort process brings up the first page by calling Sort, so displayPageNum counts only
        // without one.
        if (SortProcess.Exists())
        {
            SortProcess.Setup(entries, Sort);
            return;
        }
        SetupPageData(entries.Count);
        var page = Math.Clamp(displayPageNum, 1, MaxPageNum);
        if (PagerCtrl.Exists()) PagerCtrl.SetFirstPageNum(page);
        SetupDisplayPage(page);
    }

    /// <summary>
    /// The count must not exceed the entries, as SetupDisplayPage indexes them up to it.
    /// </summary>
    public void SetupPageData(int count)
    {
        shownCount = count;
        if (PagerCtrl.Exists()) PagerCtrl.SetPageNum(count, OnePageIconNum);
    }

    public void SetupDisplayPage(int pageNum)
    {
        // Page 1 passes even for an empty list and then hides every icon. Without icons there may
        // be no cursor either, so that case ends here.
        if (pageNum < 1 || pageNum > MaxPageNum || iconList.Count == 0) return;
        // Page 3 of 31 entries at 15 a page starts at index 30 and fills min(15, 1) = 1 icon.
        var first = (pageNum - 1) * OnePageIconNum;
        (displayIconNum, loadCompleteCount) = (Math.Min(OnePageIconNum, shownCount - first), 0);
        // Hidden first, since the selected entry may be on another page; the loop shows it again
        // if it is on this one.
        SetActiveCursor(false);
        foreach (var (index, icon) in iconList.Index())
        {
            icon.IsActive = index < displayIconNum;
            if (!icon.IsActive) continue;
            icon.Setup(entries[first + index], ownerPlayer, IconSettingData.iconSize, IconSettingData.iconDepth);
            icon.SwitchStatus(statusKind);
            OnFillIcon?.Invoke(icon);
            if (icon.UserId == selectedId) UpdateCursorPosition(icon.Transform.Position);
        }
        if (AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
        OnChangePage?.Invoke();
    }

    /// <summary>Takes the entries that pass the filter, in their new order.</summary>
    public void Sort(TRecord[] sorted, SortKind sortKind)
    {
        (entries, statusKind) = ([.. sorted], GetStatusKindFromSortKind(sortKind));
        SetupPageData(sorted.Length);
        SetupDisplayPage(1);
    }

    [Callable]
    public void OnClickStatusChangeButton()
    {
        // A status that isn't among the orders gives index -1 and so starts at the first; after
        // the last the count wraps to 0.
        statusKind = IconStatusDisplayOrders[(Array.IndexOf(IconStatusDisplayOrders, statusKind) + 1) % IconStatusDisplayOrders.Length];
        ProcessingItems(icon => icon.SwitchStatus(statusKind));
    }

    public void ProcessingItems(Action<TIcon> action) => iconList.ForEach(action);
    public void SetActiveCursor(bool isActive) => iconSelectCursor!.IsActive = isActive;

    public void ClearSelection()
    {
        // If the id stayed, the next page that holds the entry would show the cursor again.
        selectedId = 0;
        SetActiveCursor(false);
    }

    public void UpdateCursorPosition(Vector3 position)
    {
        SetActiveCursor(true);
        iconSelectCursor!.Transform.Position = position;
    }

    public void Release()
    {
        foreach (var icon in iconList) icon.SceneObject.DestroyNow();
        iconList.Clear();
        if (iconSelectCursor.Exists()) iconSelectCursor.SceneObject.Destroy();
        if (PagerCtrl.Exists()) PagerCtrl.Release();
        // Lets a WaitIconLoading in progress end, since the icons it waits for are gone.
        displayIconNum = 0;
    }

    protected abstract MyroomIconSelectCursor? CreateCursor();

    /// <summary>
    /// OnSetupIconState and OnUpdateFavorite are copied into the icon here, so they must be set
    /// before Setup. OnClickIcon and OnCompleteLoadIcon are looked up when the icon calls, so they
    /// can change later.
    /// </summary>
    protected virtual TIcon CreateIcon()
    {
        var icon = ObjectFactory.Icon.Create<TIcon>(IconGrid.SceneObject)!;
        icon.Apply(IconSettingData);
        icon.SetClickAction((int)IconClickAction);
        (icon.OnClickSEType, icon.OnSetupIconState, icon.OnUpdateFavorite) = (OnClickIconSEType, OnSetupIconState, OnUpdateFavorite);
        icon.OnClickIcon = tapped =>
        {
            selectedId = tapped.UserId;
            UpdateCursorPosition(tapped.Transform.Position);
            OnClickIcon?.Invoke(tapped);
        };
        icon.OnCompleteLoad = loaded =>
        {
            loadCompleteCount++;
            OnCompleteLoadIcon?.Invoke(loaded);
        };
        return icon;
    }
}
