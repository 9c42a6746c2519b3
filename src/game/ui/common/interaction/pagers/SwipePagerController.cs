namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Pages that are swiped sideways, one at a time: numbers them from 1, lights an icon for the one that shows, moves by arrows too,
/// and tells its user which page is in the middle. The centring itself is the scroll view's.
/// </summary>
public sealed partial class SwipePagerController : ComponentBase
{
    /// <summary>A page and its number.</summary>
    public sealed record PageItemData(SceneObject pageItem, int pageNumber);

    /// <summary>Pages out of view are too small to cost anything. If they were switched off, they wouldn't count as pages.</summary>
    private static readonly Vector3 DISABLE_SCALE = new(0.01f);

    private readonly List<PageItemData> pageItemList = [];
    private readonly List<PagePositionAnnounceItem> pageIconList = [];
    private SceneObject? centerObj;
    private Action<SceneObject>? onChangePage;
    private Routine? operationRestrictionRoutine;
    private string pageChangeSEName = "";
    private bool isChangeFinished;
    private bool isFinishCentering = true;
    private bool isPlayPageChangeSE = true;

    [Authored] public CentreOnChild CenterOnChild { get; set; } = null!;

    /// <summary>On the same object; only for those who wait for the centring.</summary>
    [Authored] public UICenterOnChildAsync? CenterOnChildAsync { get; set; }

    /// <summary>Its children are the pages.</summary>
    [Authored] public SceneObject PageItemsRoot { get; set; } = null!;
    [Authored] public Grid PageIconGrid { get; set; } = null!;
    [Authored] public Grid? PageItemGrid { get; set; }

    /// <summary>Icons and arrows; shown when there is more than one page.</summary>
    [Authored] public SceneObject? PagerRootObj { get; set; }
    [Authored] public Button? RightArrowButton { get; set; }
    [Authored] public Sprite? RightArrowSprite { get; set; }
    [Authored] public Button? LeftArrowButton { get; set; }
    [Authored] public Sprite? LeftArrowSprite { get; set; }

    /// <summary>Takes the touches while a page change settles.</summary>
    [Authored] public SceneObject? OperationRestrictionObj { get; set; }

    /// <summary>Called before an arrow moves: the page in the middle, the next one and its number.</summary>
    public Action<SceneObject?, SceneObject?, int>? OnClickRightArrowButtonPrevious { get; set; }
    public Action<SceneObject?, SceneObject?, int>? OnClickLeftArrowButtonPrevious { get; set; }

    /// <summary>The page that shows, from 1.</summary>
    public int DisplayPageNumber { get; private set; }

    private int MaxPageNum => pageItemList.Count;

    /// <summary>The first page follows the last one. Pages in a recycling list always go round.</summary>
    public bool IsEndless { get; set; }

    protected override void Created() => IsEndless |= PageItemsRoot.GetComponent<RecyclingList>().Exists();

    /// <summary>A page change that was hidden half-way keeps no touches from the pages.</summary>
    protected override void OnEnabled()
    {
        isPlayPageChangeSE = true;
        SetOperationRestrictionObjState(false);
    }

    public void Setup(Action<SceneObject>? onChangePage, int defaultPageNumber, bool isChangeFinished) =>
        SetupAsync(onChangePage, defaultPageNumber, isChangeFinished);

    /// <summary>For pagers that are built hidden, while a stage is set up: the first page is in the middle at once.</summary>
    public void SetupForBattle(Action<SceneObject>? onChangePage, int defaultPageNumber, bool isChangeFinished)
    {
        Setup(onChangePage, defaultPageNumber, isChangeFinished);
        CenterOnChild.View!.FinishSpring();
    }

    /// <summary>Builds the pager at once; the task ends when the first page rests in the middle.</summary>
    /// <param name="isChangeFinished">A page change is told when it has come to rest, not when it starts.</param>
    public Task SetupAsync(Action<SceneObject>? onChangePage, int defaultPageNumber, bool isChangeFinished)
    {
        Release();
        (this.onChangePage, this.isChangeFinished, DisplayPageNumber) = (onChangePage, isChangeFinished, defaultPageNumber);
        pageChangeSEName = SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.PAGE_CHANGE);
        var pages = PageItemsRoot.GetChildrenOnly();
        for (var i = 0; i < pages.Count; i++) if (i + 1 != defaultPageNumber) pages[i].Transform.LocalScale = DISABLE_SCALE;
        // A grid has no room for hidden pages.
        if (PageItemGrid.Exists()) pages.RemoveAll(page => !page.ActiveSelf);
        foreach (var page in pages) AddPage(page);
        PagerRootObj.SetShown(MaxPageNum > 1);
        if (PageItemGrid.Exists()) PageItemGrid.LayOut();
        PageIconGrid.LayOut();
        CenterOnChild.Finished.Add(OnCenterFinished);
        CenterOnChild.Centred.Add(OnCenter);
        CenteringSelectPage(DisplayPageNumber, isPlayPageChangeSE: false);
        SetOperationRestrictionObjState(false);
        UpdateArrowState();
        return new Task(WaitCentering());
    }

    private void AddPage(SceneObject page)
    {
        var number = MaxPageNum + 1;
        pageItemList.Add(new(page, number));
        if (ObjectFactory.Pager.CreatePageAnnounceItem(PageIconGrid.SceneObject) is not PagePositionAnnounceItem icon) return;
        icon.pageNumber = number;
        icon.SetIconColor(number == DisplayPageNumber);
        pageIconList.Add(icon);
    }

    public void CenteringSelectPage(SceneObject pagePosition, bool isPlayPageChangeSE)
    {
        this.isPlayPageChangeSE = isPlayPageChangeSE;
        CenterOnChild.CentreOn(pagePosition);
    }

    /// <summary>Nothing when there is no such page.</summary>
    public void CenteringSelectPage(int pageNumber, bool isPlayPageChangeSE)
    {
        if (PageOf(pageNumber) is SceneObject page) CenteringSelectPage(page, isPlayPageChangeSE);
    }

    public void ProcessingPageItems(Action<PageItemData> action) => pageItemList.ForEach(action);

    /// <summary>Gives every page its size, so that a drag shows the neighbour before it is let go.</summary>
    public void ShowAllPages() => ProcessingPageItems(page => page.pageItem.Transform.LocalScale = Vector3.One);

    /// <summary>Makes all pages but the one that shows small again.</summary>
    public void DisableNotCenterObject() => ProcessingPageItems(page =>
    {
        if (page.pageNumber != DisplayPageNumber) page.pageItem.Transform.LocalScale = DISABLE_SCALE;
    });

    public void Release()
    {
        pageItemList.Clear();
        // At once, or they would take their room from those of the next set-up.
        foreach (var icon in pageIconList) if (icon.Exists()) icon.SceneObject.DestroyNow();
        pageIconList.Clear();
        CenterOnChild.Finished.Remove(OnCenterFinished);
        CenterOnChild.Centred.Remove(OnCenter);
    }

    [Callable] public void OnClickRightArrowButton() => Step(1, OnClickRightArrowButtonPrevious);
    [Callable] public void OnClickLeftArrowButton() => Step(-1, OnClickLeftArrowButtonPrevious);

    private void Step(int by, Action<SceneObject?, SceneObject?, int>? previous)
    {
        if (!SceneObject.ActiveInHierarchy || MaxPageNum == 0) return;
        isPlayPageChangeSE = false;
        var next = DisplayPageNumber + by;
        if (next < 1 || next > MaxPageNum)
        {
            if (!IsEndless) return;
            next = next < 1 ? MaxPageNum : 1;
        }
        Light(next);
        var target = PageOf(next);
        previous?.Invoke(CenterOnChild.CentredObject, target, next);
        CenterOnChild.CentreOn(target);
        UpdateArrowState();
    }

    private void Light(int pageNumber)
    {
        DisplayPageNumber = pageNumber;
        foreach (var icon in pageIconList) icon.SetIconColor(icon.pageNumber == pageNumber);
    }

    private SceneObject? PageOf(int pageNumber) => pageItemList.Find(page => page.pageNumber == pageNumber)?.pageItem;

    private void UpdateArrowState()
    {
        if (!RightArrowButton.Exists() || !LeftArrowButton.Exists()) return;
        var goesRound = IsEndless && MaxPageNum > 1;
        Show(RightArrowButton, RightArrowSprite, IsEndless ? goesRound : DisplayPageNumber < MaxPageNum);
        Show(LeftArrowButton, LeftArrowSprite, IsEndless ? goesRound : DisplayPageNumber > 1);

        static void Show(Button button, Sprite? sprite, bool isOn)
        {
            button.Enabled = isOn;
            if (sprite.Exists()) sprite.Enabled = isOn;
        }
    }

    /// <summary>A page is on its way to the middle.</summary>
    private void OnCenter(SceneObject target)
    {
        isFinishCentering = false;
        RestrictOperation();
        if (target == centerObj) return;
        target.Transform.LocalScale = Vector3.One;
        if (isPlayPageChangeSE && pageChangeSEName.Length > 0) OnyrSound.Instance.PlaySE(pageChangeSEName);
        if (!isChangeFinished) ChangeCenter(target);
    }

    private void OnCenterFinished()
    {
        isFinishCentering = true;
        if (CenterOnChild.CentredObject is not SceneObject target || target == centerObj) return;
        if (isChangeFinished) ChangeCenter(target);
        else centerObj = target;
    }

    private void ChangeCenter(SceneObject target)
    {
        centerObj = target;
        if (pageItemList.Find(page => page.pageItem == target) is not { } item) return;
        Light(item.pageNumber);
        UpdateArrowState();
        onChangePage?.Invoke(item.pageItem);
    }

    /// <summary>Until everything has loaded there are no touches, and no further sounds.</summary>
    private void RestrictOperation()
    {
        operationRestrictionRoutine?.Stop();
        operationRestrictionRoutine = SceneObject.ActiveInHierarchy ? StartRoutine(Restrict()) : null;
    }

    private IEnumerator Restrict()
    {
        SetOperationRestrictionObjState(true);
        do yield return null;
        while (LoaderBase.IsLoadingAll());
        isPlayPageChangeSE = true;
        SetOperationRestrictionObjState(false);
    }

    private IEnumerator WaitCentering()
    {
        while (!isFinishCentering) yield return null;
    }

    private void SetOperationRestrictionObjState(bool isActive) => OperationRestrictionObj.SetShown(isActive);
}
