namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Pages to look at during a download. They turn by themselves, by arrows and by flicks, one at a time, in a circle.</summary>
public abstract class AppDataUpdatePages : AppDataUpdateWindowUIBase
{
    public const int MIN_PAGE_NUM = 1;

    private Routine? autoChange;
    private bool isPause, isChangePage;

    /// <summary>Seconds from one page to the next.</summary>
    [Authored] public float ChangeTime { get; set; } = 10;
    [Authored] public FlickRecogniser FlickCtrl { get; set; } = null!;
    [Authored] public PagePositionAnnounce PagePositionAnnounce { get; set; } = null!;
    [Authored] public AtlasLoader AtlasLoader { get; set; } = null!;

    /// <summary>Lies over the pages.</summary>
    [Authored] public TextureLoader Foreground { get; set; } = null!;

    /// <summary>From 1.</summary>
    public int CurrentPage { get; private set; } = MIN_PAGE_NUM;

    protected abstract int MaxPage { get; }

    /// <summary>Shows a page and hides the others.</summary>
    protected abstract void SwitchPageObject(int index);

    /// <summary>Brings the page in, or takes it away.</summary>
    protected abstract IEnumerator PlaySwitchProduction(bool isFrameIn, bool isForward);

    public override void StartProcess() => StartAutoChange();
    public override void PauseProcess() => PauseAutoChange();

    /// <summary>The first page comes in; then the others take their turns.</summary>
    protected void ShowFirstPage()
    {
        (CurrentPage, isPause, isChangePage) = (MIN_PAGE_NUM, false, true);
        FlickCtrl.Flicked -= OnFlickPage;
        FlickCtrl.Flicked += OnFlickPage;
        PagePositionAnnounce.SetupPagerIcon(MaxPage, 0);
        StartRoutine(FrameIn(isForward: true));
    }

    public void StartAutoChange()
    {
        if (!SceneObject.ActiveInHierarchy) return;
        isPause = false;
        FlickCtrl.Enabled = true;
        StopAutoChange();
        if (!isChangePage) autoChange = StartRoutine(ChangePageByTime());
    }

    public void PauseAutoChange()
    {
        isPause = true;
        FlickCtrl.Enabled = false;
        StopAutoChange();
    }

    private void StopAutoChange()
    {
        autoChange?.Stop();
        autoChange = null;
    }

    private IEnumerator ChangePageByTime()
    {
        yield return Wait.Seconds(ChangeTime);
        autoChange = null;
        ChangePage(NextPage, isForward: true);
    }

    private int NextPage => CurrentPage < MaxPage ? CurrentPage + 1 : MIN_PAGE_NUM;
    private int PrevPage => CurrentPage > MIN_PAGE_NUM ? CurrentPage - 1 : MaxPage;

    public void GoToNextPage()
    {
        if (NextPage != CurrentPage) ChangePage(NextPage, isForward: true);
    }

    public void GoToPrevPage()
    {
        if (PrevPage != CurrentPage) ChangePage(PrevPage, isForward: false);
    }

    private void OnFlickPage(FlickRecogniser sender)
    {
        var way = sender.ScreenFlickVector.X;
        if (way < 0) GoToNextPage();
        else if (way > 0) GoToPrevPage();
    }

    /// <summary>Nothing while a page turns, or during a pause. For a page that there isn't, the same one comes again.</summary>
    public void ChangePage(int pageNum, bool isForward)
    {
        if (isPause || isChangePage) return;
        isChangePage = true;
        StopAutoChange();
        SetSwitchingPageColliders(false);
        if (pageNum >= MIN_PAGE_NUM && pageNum <= MaxPage) CurrentPage = pageNum;
        StartRoutine(TurnPage(isForward));
    }

    private IEnumerator TurnPage(bool isForward)
    {
        yield return PlaySwitchProduction(isFrameIn: false, isForward);
        PagePositionAnnounce.SwitchPageIconState(CurrentPage - 1);
        yield return FrameIn(isForward);
    }

    private IEnumerator FrameIn(bool isForward)
    {
        SwitchPageObject(CurrentPage - 1);
        yield return PlaySwitchProduction(isFrameIn: true, isForward);
        isChangePage = false;
        SetSwitchingPageColliders(true);
        // A pause outlasts the page that was turning.
        if (!isPause) StartAutoChange();
    }

    public override void Release()
    {
        FlickCtrl.Flicked -= OnFlickPage;
        StopAllRoutines();
        (autoChange, isChangePage) = (null, false);
        PagePositionAnnounce.Release();
        Foreground.Release();
        AtlasLoader.Release();
    }
}
