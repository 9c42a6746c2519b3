/*
 * Builds pages from master data, or loads one unit picture, and stays until the player presses OK
 * or something else closes it. OnWindowActive creates the content, OnWindowFrameIn mutes the
 * game's voices and centres the first page, and OnEndOfFrameInWindow lets touches through again.
 * Page changes end in OnCenter, which keeps currentPageNum, the buttons and the spoken line in
 * step with the centred page. OK marks the guide as read and closes; OnWindowInactive then
 * releases the pages, gives the voice volume back and may report progress. Release must follow a
 * frame-in with pages, or the game would stay without voices.
 */
using static ONYR.Data.Const.TutorialConst;

namespace ONYR.UI.Common.Window;

/// <summary>
/// Explains features of the game on pages that are swiped, each with a spoken line, or shows a new unit on a single picture.
/// </summary>
public sealed partial class TutorialGuideWindow : UnmanagedWindowBase, IClickGate
{
    private const int INIT_PAGE_NUMBER = 1;
    private const float PLAY_VOICE_WAIT_TIME = 0.2f, OPEN_WAIT_TIME = 0.3f;

    /// <summary>
    /// In page order: the page with number n is at index n - 1.
    /// </summary>
    private readonly List<TutorialGuidePageItem> pageList = [];
    private readonly BackKeyInterrupt backKey;
    private TutorialGuideWindowParameter windowParam = new();
    private IDisposable? inputBlock;
    private int currentPageNum = INIT_PAGE_NUMBER;
    private bool isRead;

    /// <summary>How loud voices are, while only the guide may speak.</summary>
    private float? tmpVoiceVolume;

    public TutorialGuideWindow() => backKey = new(this, () => false);

    [Authored] private Button NextButton { get; set; } = null!;
    [Authored] private Button OkButton { get; set; } = null!;
    [Authored] private TextureLoader UnitGetTextureLoader { get; set; } = null!;

    /// <summary>The two forms of the window.</summary>
    [Authored] private SceneObject GuideTutorial { get; set; } = null!;
    [Authored] private SceneObject UnitGetTutorial { get; set; } = null!;
    [Authored] private SceneObject PageTemplate { get; set; } = null!;
    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private Button LeftArrowButton { get; set; } = null!;
    [Authored] private Button RightArrowButton { get; set; } = null!;
    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private CentreOnChild CenterOnChild { get; set; } = null!;
    [Authored] private PagePositionAnnounce PagePositionAnnounce { get; set; } = null!;

    /// <summary>Once it is read, a second click is dead and silent.</summary>
    bool IClickGate.LetsClicksThrough => IsWanted;

    public override bool IsClosedByReset => true;

    private bool IsGuide => windowParam.guideWindowType == GuideWindowType.GUIDE;

    protected override void Created() => CenterOnChild.Centred.Add(OnCenter);

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (windowParam, isRead) = (parameter as TutorialGuideWindowParameter ?? new(), false);
        // A single tutorial takes the place of the list, so the guide and the progress report need
        // to read only the list.
        if (windowParam.tutorialMasterData is { } only) windowParam.tutorialMasterDatas = [only];
        backKey.Add();
        ClearPages();
        var picture = IsGuide ? OpenGuide() : OpenUnitGet();
        GuideTutorial.SetActive(pageList.Count > 0);
        UnitGetTutorial.SetActive(!IsGuide);
        // With no picture to load there is nothing to wait for, and the pause is left out too.
        return picture is null ? null : new Task(PauseAfter(picture));
    }

    /// <summary>What was on the screen before gets a moment to settle; no touch slips in meanwhile.</summary>
    private static IEnumerator PauseAfter(Task picture)
    {
        yield return picture.OrFail();
        using var block = CommonUI.BlockInput();
        yield return Wait.Seconds(OPEN_WAIT_TIME);
    }

    /// <summary>From here on only the guide may speak.</summary>
    protected override Task? OnWindowFrameIn(WindowParameter? parameter)
    {
        if (pageList.Count == 0) return null;
        // Kept from the first call only; a second reading would take the muted 0 for the game's
        // volume.
        tmpVoiceVolume ??= OnyrSound.Instance.VoiceVolume;
        OnyrSound.Instance.VoiceVolume = 0;
        // Held until the frame-in has ended, or until Release when the window goes earlier.
        inputBlock ??= CommonUI.BlockInput();
        // Leads to OnCenter and so to the voice of the first page.
        CentrePage(INIT_PAGE_NUMBER);
        return null;
    }

    private Task? OpenUnitGet()
    {
        ShowButtons(isLast: true);
        // Only the first guide of the group is shown. Without a tutorial or a guide there is no
        // picture, but the OK button is there.
        return windowParam.tutorialMasterData is { } tutorial && GuidesOf(tutorial.tutorial_guide_group_id).FirstOrDefault() is { } guide
            ? LoadTextureTask(guide)
            : null;
    }

    /// <summary>The single picture of a new unit.</summary>
    public Task LoadTextureTask(MasterTutorialGuideData guideData) =>
        new(UnitGetTextureLoader.LoadAsync(ImageResourceSetting.Tutorial.GetGuideTextureName(guideData.guide_image_id)));

    /// <summary>The window opens with the pictures of its first page; the others follow.</summary>
    private Task? OpenGuide()
    {
        // The list makes the pages now and once; a lazy sequence would add them again at each
        // pass. Numbers run on across groups: groups of 2 and 3 guides give pages 1 to 5.
        var pictures = (windowParam.tutorialMasterDatas ?? []).SelectMany(one => CreatePageList(one.tutorial_guide_group_id)).ToList();
        if (pictures.Count == 0) return null;
        // Started on the common UI and not awaited, so the opening does not depend on them.
        foreach (var later in pictures.Skip(1)) CommonUI.Instance.StartRoutine(later);
        PagePositionAnnounce.Setup([.. pageList.Select(page => page.SceneObject)], 0);
        Grid.LayOut();
        ScrollView.ResetPosition();
        currentPageNum = INIT_PAGE_NUMBER;
        UpdatePage();
        return pictures[0];
    }

    /// <summary>Adds the pages of a group. The tasks load their pictures.</summary>
    public List<Task> CreatePageList(int guideGroupId) => [.. GuidesOf(guideGroupId).Select(AddPage)];

    private static IEnumerable<MasterTutorialGuideData> GuidesOf(int groupId) =>
        MasterData.TutorialGuide.Values.Where(guide => guide.group_id == groupId);

    private Task AddPage(MasterTutorialGuideData guide)
    {
        var page = Util.Instantiate<TutorialGuidePageItem>(PageTemplate, Grid.SceneObject);
        // Added first, so that the count is already this page's number, from 1.
        pageList.Add(page);
        return page.Setup(guide, pageList.Count);
    }

    protected override void OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        LetTouchesThrough();
        // A guide without pages shows nothing to press, so it counts as read and closes by itself,
        // and the callback still runs.
        if (IsGuide && pageList.Count == 0) OnClickOkButton();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Release();
        // Only OK sets isRead; a window closed in another way reports nothing. Release leaves
        // windowParam alone, so the list is still there.
        return isRead && windowParam.isAutoProgressUpdate && IsGuide ? new Task(UpdateTutorialProgressAsync()) : null;
    }

    public void Release()
    {
        backKey.Remove();
        LetTouchesThrough();
        // Null when no page was framed in or the volume is already given back, so a second Release
        // does not touch the volume.
        if (tmpVoiceVolume is { } volume) OnyrSound.Instance.VoiceVolume = volume;
        tmpVoiceVolume = null;
        UnitGetTextureLoader.Release();
        ClearPages();
    }

    private void ClearPages()
    {
        foreach (var page in pageList) if (page.Exists()) page.SceneObject.DestroyNow();
        pageList.Clear();
        PagePositionAnnounce.Release();
    }

    private void LetTouchesThrough()
    {
        inputBlock?.Dispose();
        inputBlock = null;
    }

    /// <summary>Whatever ends the window, the game gets its voices back.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A normal close has already emptied tmpVoiceVolume through OnWindowInactive, so this
        // catches a window that is disabled before that.
        if (tmpVoiceVolume is not null && !OnyrSound.isAppQuit) Release();
    }

    [Callable] public void OnClickNextButton() => CentrePage(currentPageNum + 1);
    [Callable] public void OnClickRightArrowButton() => CentrePage(currentPageNum + 1);
    [Callable] public void OnClickLeftArrowButton() => CentrePage(currentPageNum - 1);

    /// <summary>Counts once, however often it is tapped while the window goes.</summary>
    [Callable]
    public void OnClickOkButton()
    {
        if (!IsWanted) return;
        isRead = true;
        windowParam.onClickOkButton?.Invoke();
        Close();
    }

    private void CentrePage(int number)
    {
        // Clamped to the existing pages: of 5, number 6 goes to page 5 at index 4, and number 0 to
        // page 1.
        if (pageList.Count > 0) CenterOnChild.CentreOn(pageList[Math.Clamp(number, 1, pageList.Count) - 1].SceneObject);
    }

    private void OnCenter(SceneObject centred)
    {
        if (centred.GetComponent<TutorialGuidePageItem>() is not TutorialGuidePageItem page) return;
        StartRoutine(PlayVoiceAsync(page));
        // Centring the current page again, as at the opening, makes no page sound.
        if (page.PageNumber != currentPageNum)
        {
            OnyrSound.Instance.PlaySE(OutGameSEKind.PAGE_CHANGE);
            StartRoutine(CommonUI.OutlastDoubleClick());
        }
        currentPageNum = page.PageNumber;
        UpdatePage();
    }

    private IEnumerator PlayVoiceAsync(TutorialGuidePageItem page)
    {
        yield return Wait.Seconds(PLAY_VOICE_WAIT_TIME);
        // During the wait the page may be destroyed or the volume given back; then it stays
        // silent.
        if (page.Exists() && tmpVoiceVolume is { } volume) page.PlayVoice(volume);
    }

    private void UpdatePage()
    {
        // On a guide of one page both arrows are hidden and OK shows at once.
        var isLast = currentPageNum == pageList.Count;
        LeftArrowButton.SceneObject.SetActive(currentPageNum > 1);
        RightArrowButton.SceneObject.SetActive(!isLast);
        PagePositionAnnounce.SwitchPageIconState(currentPageNum - 1);
        ShowButtons(isLast);
    }

    private void ShowButtons(bool isLast)
    {
        NextButton.SceneObject.SetActive(!isLast);
        OkButton.SceneObject.SetActive(isLast);
    }

    private IEnumerator UpdateTutorialProgressAsync()
    {
        // One after another: the next tutorial is reported when the task before it has ended.
        foreach (var tutorial in windowParam.tutorialMasterDatas ?? []) yield return SetTutorialProgressTask(tutorial.tutorial_id);
    }

    /// <summary>Tells the server that the player knows a tutorial; nothing when the player never had it.</summary>
    public static Task SetTutorialProgressTask(int masterTutorialId) =>
        UserData.TutorialList?.Find(known => known.tutorial_id == masterTutorialId) is { } progress
            ? InitialTutorial.Finish(progress) : Task.Empty();
}
