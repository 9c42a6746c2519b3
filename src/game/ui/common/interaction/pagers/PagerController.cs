namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Cuts a long list into pages of so many icons: keeps the page's number, shows it, and turns pages by arrows and sideways flicks.
/// Its user fills the page that it is told.
/// </summary>
public sealed partial class PagerController : FlickRecogniser
{
    public const int MIN_PAGE_NUM = CommonUIConst.MIN_PAGE_NUM;

    private readonly List<FlickRecogniser> flickGestureList = [];
    private int maxPageNum;
    private Action<int>? onChangePage;
    private string pageChangeSEName = "";

    [Authored] public Label? NowPageLabel { get; set; }
    [Authored] public Label? MaxPageLabel { get; set; }
    [Authored] public SceneObject? RightArrow { get; set; }
    [Authored] public SceneObject? LeftArrow { get; set; }

    /// <summary>Whether flicks turn pages.</summary>
    [Authored] public bool IsFlick { get; set; } = true;

    /// <summary>Flicks count while nothing covers its middle.</summary>
    [Authored] public SceneObject? FrickCollider { get; set; }

    /// <summary>Pixels: what goes further up or down was a scroll; 0 for no limit.</summary>
    [Authored] public float MovedScroll { get; set; }

    /// <summary>Called instead of the page's user after an arrow or a flick; it then updates the page itself.</summary>
    public Action? OnClickArrow { get; set; }
    public Action? OnFlickDifferent { get; set; }

    /// <summary>True while the page is still loading and must not turn.</summary>
    public Func<bool>? IsLoadingCallBack { get; set; }

    /// <summary>From 1.</summary>
    public int NowPageNum { get; private set; }

    protected override void OnEnabled() => pageChangeSEName = SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.PAGE_CHANGE);

    public void SetFlickEvent(Action<int>? onChangePage)
    {
        this.onChangePage = onChangePage;
        Flicked -= OnFlickGesture;
        Flicked += OnFlickGesture;
    }

    /// <summary>Starts at the first page; an empty list has one.</summary>
    public void SetPageNum(int listCount, int onePageIconNum)
    {
        SetMaxPageNum(Math.Max(listCount, 1), onePageIconNum);
        SetFirstPageNum(MIN_PAGE_NUM);
    }

    public void SetMaxPageNum(int listCount, int onePageIconNum)
    {
        maxPageNum = (int)Math.Ceiling((double)listCount / onePageIconNum);
        MaxPageLabel.Write($"{maxPageNum}");
    }

    public void SetFirstPageNum(int startPageNum)
    {
        NowPageNum = startPageNum;
        Show(startPageNum, maxPageNum);
    }

    public void SetFirstPageData(int startPageNum)
    {
        NowPageNum = startPageNum;
        SetPageData(startPageNum, maxPageNum);
    }

    /// <summary>Has the page filled and shows where it is.</summary>
    public void SetPageData(int now, int max)
    {
        onChangePage?.Invoke(now);
        Show(now, max);
    }

    public void UpdateArrowButton(int nowPage, int maxPage)
    {
        RightArrow.SetShown(nowPage < maxPage);
        LeftArrow.SetShown(nowPage > MIN_PAGE_NUM);
    }

    // The arrows are silent; flicks are not.

    [Callable] public void OnClickRightArrow() => Turn(1, OnClickArrow);
    [Callable] public void OnClickLeftArrow() => Turn(-1, OnClickArrow);

    public void GoToNextPage() => PlayPageChangeSE(Turn(1, OnClickArrow));
    public void GoToPrevPage() => PlayPageChangeSE(Turn(-1, OnClickArrow));

    public void Release()
    {
        onChangePage = null;
        Flicked -= OnFlickGesture;
        foreach (var flick in flickGestureList) flick.Flicked -= OnFlickGesture;
        flickGestureList.Clear();
    }

    public void OnFlickGesture(FlickRecogniser sender)
    {
        if (!IsFlick || maxPageNum == 1) return;
        var flick = sender.ScreenFlickVector;
        if (MovedScroll != 0 && MathF.Abs(flick.Y) > MovedScroll) return;
        if (FrickCollider.Exists() && !CommonUI.CanCollidedObject(FrickCollider)) return;
        if (flick.X == 0) return;
        PlayPageChangeSE(Turn(flick.X < 0 ? 1 : -1, OnFlickDifferent));
    }

    /// <summary>False when there is no such page, or this one is still loading.</summary>
    private bool Turn(int by, Action? instead)
    {
        // When the list has become shorter than the page that shows, the way back leads to its new last one.
        var next = Math.Min(NowPageNum, maxPageNum + 1) + by;
        if (IsLoadingCallBack?.Invoke() == true || next < MIN_PAGE_NUM || next > maxPageNum) return false;
        NowPageNum = next;
        if (instead is not null) instead();
        else SetPageData(NowPageNum, maxPageNum);
        return true;
    }

    private void Show(int now, int max)
    {
        NowPageLabel.Write($"{now}");
        UpdateArrowButton(now, max);
    }

    public void PlayPageChangeSE(bool hasChanged = true)
    {
        if (hasChanged && pageChangeSEName.Length > 0) OnyrSound.Instance.PlaySE(pageChangeSEName);
    }
}
