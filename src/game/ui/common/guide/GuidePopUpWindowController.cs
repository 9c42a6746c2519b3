using static ONYR.UI.Common.Window.DisplayGuidePopUpDefine;

namespace ONYR.UI.Common.Window;

/// <summary>
/// Explains something during a raid on one or more pages. The raid's guide window has one for each of the stage's explanations, and
/// opens and closes it.
/// </summary>
public sealed class GuidePopUpWindowController : ComponentBase
{
    /// <summary>A row of pages with its pager.</summary>
    public sealed class ViewSubset
    {
        [Authored] public SceneObject Root { get; set; } = null!;

        /// <summary>Nobody reads it at present.</summary>
        [Authored] public Panel Panel { get; set; } = null!;
        [Authored] public SwipePagerController PagerController { get; set; } = null!;

        /// <summary>The pages stand below it.</summary>
        [Authored] public SceneObject GridObject { get; set; } = null!;

        public void SetActive(bool isActive) => Root.SetActive(isActive);
    }

    private const string NEXT_EVENT_NAME = nameof(SwipePagerController.OnClickRightArrowButton);

    private readonly List<GuideWindowController> windowControllerList = [];
    private ViewSubset? currentView;
    private string playVoiceName = "";

    /// <summary>One of the two shows: pages with a first and a last one, or pages that go round.</summary>
    [Authored] private ViewSubset NormalScrollView { get; set; } = null!;
    [Authored] private ViewSubset LoopScrollView { get; set; } = null!;

    /// <summary>Lays out the pages that go round.</summary>
    [Authored] private RecyclingList WrapContent { get; set; } = null!;

    /// <summary>Made once for each page.</summary>
    [Authored] private SceneObject GuideWindowTemplate { get; set; } = null!;
    [Authored] private Button CloseButton { get; set; } = null!;
    [Authored] private Button NextButton { get; set; } = null!;

    /// <summary>The close button calls the method of the window that it belongs to.</summary>
    public void Setup(
        GuidePopUpWindowDetailOption? option, GuidePopUpFormat[] formatDataArray, Component parentTarget, string closeMethodName)
    {
        var goesRound = option is { isEnableLoopScroll: true };
        currentView = goesRound ? LoopScrollView : NormalScrollView;
        NormalScrollView.SetActive(!goesRound);
        LoopScrollView.SetActive(goesRound);
        if (goesRound) Pager.OnClickLeftArrowButtonPrevious = OnClickLeftArrowButton;
        if (goesRound) Pager.OnClickRightArrowButtonPrevious = OnClickRightArrowButton;
        CloseButton.Clicked.Add(parentTarget, closeMethodName);
        NextButton.Clicked.Add(Pager, NEXT_EVENT_NAME);
        foreach (var format in formatDataArray)
        {
            var page = Util.Instantiate<GuideWindowController>(GuideWindowTemplate, currentView.GridObject);
            page.Name = $"{format.pageValue}";
            page.Transform.SetLocalX(windowControllerList.Count * VEC_X);
            page.Setup(format);
            windowControllerList.Add(page);
        }
        Pager.SetupForBattle(ChangePageEvent, 1, isChangeFinished: false);
    }

    /// <summary>It is read from the first page on, however it was left. Call it while the guide is hidden.</summary>
    public void Rewind()
    {
        Pager.CenteringSelectPage(1, isPlayPageChangeSE: false);
        Pager.CenterOnChild.View!.FinishSpring();
    }

    public void OpenWindowStartEvent()
    {
        foreach (var page in windowControllerList)
        {
            page.IsActive = true;
            page.UpdateDisplay();
        }
        UpdateButton(Pager.DisplayPageNumber);
    }

    public void OpenWindowEndEvent() => Speak();

    /// <summary>Only the page on show is seen to go.</summary>
    public void CloseWindowStartEvent()
    {
        foreach (var page in windowControllerList) page.IsActive = page == Displayed;
    }

    public void CloseWindowEndEvent()
    {
        if (playVoiceName.Length > 0) OnyrSound.Instance.StopVoice(playVoiceName);
    }

    public void OnClickRightArrowButton(SceneObject? currItem, SceneObject? nextItem, int displayNumber) =>
        PutBeside(currItem, nextItem, 1);

    public void OnClickLeftArrowButton(SceneObject? currItem, SceneObject? nextItem, int displayNumber) =>
        PutBeside(currItem, nextItem, -1);

    /// <summary>Pages that go round are fetched from the other end when their turn comes.</summary>
    private void PutBeside(SceneObject? current, SceneObject? next, int side)
    {
        if (!current.Exists() || !next.Exists()) return;
        var here = current.Transform.LocalPosition.X;
        if ((next.Transform.LocalPosition.X - here) * side < 0) next.Transform.SetLocalX(here + side * WrapContent.ItemSize);
    }

    public void Release()
    {
        if (currentView is not null) Pager.Release();
        currentView = null;
    }

    private SwipePagerController Pager => currentView!.PagerController;
    private GuideWindowController Displayed => windowControllerList[Pager.DisplayPageNumber - 1];

    public void ChangePageEvent(SceneObject pageItem)
    {
        if (SceneObject.ActiveInHierarchy)
        {
            Speak();
            StartRoutine(CommonUI.OutlastDoubleClick());
        }
        UpdateButton(Pager.DisplayPageNumber);
    }

    private void Speak() => playVoiceName = Displayed.PlayVoice(playVoiceName);

    public void UpdateButton(int displayNumber)
    {
        var isLast = displayNumber == windowControllerList.Count;
        if (NextButton.GetComponent<TweenScale>() is TweenScale pulse) pulse.Enabled = !isLast;
        NextButton.SceneObject.SetActive(!isLast);
        CloseButton.SceneObject.SetActive(isLast);
    }
}
