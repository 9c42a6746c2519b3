using static ONYR.UI.Common.Window.DisplayGuidePopUpDefine;

namespace ONYR.UI.Common.Window;

/// <summary>
/// Explains something during a raid on one or more pages. The raid's guide window has one for each of the stage's explanations, and
/// opens and closes it.
/// </summary>
public sealed class GuidePopUpWindowController : ComponentBase
{
    private readonly List<GuideWindowController> windowControllerList = [];
    private string playVoiceName = "";

    [Authored] private SwipePagerController Pager { get; set; } = null!;
    [Authored] private SceneObject GridObject { get; set; } = null!;

    /// <summary>Made once for each page.</summary>
    [Authored] private SceneObject GuideWindowTemplate { get; set; } = null!;
    [Authored] private Button CloseButton { get; set; } = null!;
    [Authored] private Button NextButton { get; set; } = null!;

    /// <summary>The close button calls the method of the window that it belongs to.</summary>
    public void Setup(
        GuidePopUpWindowDetailOption? option, GuidePopUpFormat[] formatDataArray, Component parentTarget, string closeMethodName)
    {
        Pager.IsEndless = option is { isEnableLoopScroll: true };
        if (Pager.IsEndless) Pager.OnClickRightArrowButtonPrevious = OnClickRightArrowButton;
        if (Pager.IsEndless) Pager.OnClickLeftArrowButtonPrevious = OnClickLeftArrowButton;
        CloseButton.Clicked.Add(parentTarget, closeMethodName);
        NextButton.Clicked.Add(Pager.OnClickRightArrowButton);
        foreach (var format in formatDataArray)
        {
            var page = Util.Instantiate<GuideWindowController>(GuideWindowTemplate, GridObject);
            page.Name = $"{format.pageValue}";
            page.Setup(format);
            windowControllerList.Add(page);
        }
        Pager.SetupForBattle(ChangePageEvent, 1, isChangeFinished: false);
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
    private static void PutBeside(SceneObject? current, SceneObject? next, int side)
    {
        if (!current.Exists() || !next.Exists()) return;
        var here = current.Transform.LocalPosition.X;
        if ((next.Transform.LocalPosition.X - here) * side < 0) next.Transform.SetLocalX(here + side * VEC_X);
    }

    public void Release() => Pager.Release();

    private GuideWindowController Displayed => windowControllerList[Pager.DisplayPageNumber - 1];

    public void ChangePageEvent(SceneObject pageItem)
    {
        if (SceneObject.ActiveInHierarchy) Speak();
        UpdateButton(Pager.DisplayPageNumber);
    }

    private void Speak() => playVoiceName = Displayed.PlayVoice(playVoiceName);

    public void UpdateButton(int displayNumber)
    {
        var isLast = displayNumber == windowControllerList.Count;
        NextButton.SceneObject.SetActive(!isLast);
        CloseButton.SceneObject.SetActive(isLast);
    }
}
