/*
 * Makes a set of pages for each guide event of the stage, and on opening shows the set whose key
 * is the id in the window's parameter. SetUpBattleEvent has to run before the window opens,
 * because UpdateWindow finds nothing to show in an empty dictionary. From then on the hooks for
 * opening and closing tell the pages, the AI of enemies and NPCs, and the manager's reminder
 * button what state the window is in. They share currentWindowParameter, which is how the hooks
 * after the first know which guide is meant.
 */
using BigBattleStatus = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>
/// Holds the pages of all of a stage's guides, and shows those of the one that is opened. The fight stands still meanwhile.
/// </summary>
public sealed class BigBattleGuidePopUpWindow() : VeiledBattleWindow(WindowBackground.BgType.MENU)
{
    private const string TemplatePath = "Prefabs/BigBattle/UI/Window/BigBattleGuidePopUpWindow";

    /// <summary>By the unique id of the guide's event.</summary>
    private readonly Dictionary<int, GuidePopUpWindowController> windowControllerDictionary = [];

    /// <summary>
    /// Outlives the opening, since a later hook or a reopening may bring no parameter.
    /// </summary>
    private WindowParameter? currentWindowParameter;

    /// <summary>Copied for each guide.</summary>
    [Authored] private SceneObject WindowCtrl { get; set; } = null!;

    [Authored] private SceneObject WindowRoot { get; set; } = null!;

    private static bool IsChangingField => Hud.Status == BigBattleStatus.BATTLEFIELD_TRANSITION;

    public static IEnumerator Create(SceneObject parent, Action<BigBattleGuidePopUpWindow>? callBack) =>
        BigBattleGuidePopUpManager.CreateWindow(TemplatePath, parent, callBack);

    /// <summary>
    /// Clears the old pages first, so that those of an earlier stage are not left under WindowRoot.
    /// OfType then drops events of other kinds.
    /// </summary>
    public void SetUpBattleEvent(IEnumerable<BattleEventData> eventDataArray)
    {
        ResetSetting();
        foreach (var guide in eventDataArray.Select(data => data.originalData).OfType<DisplayGuidePopUpEventData>())
        {
            var pages = windowControllerDictionary[guide.uniqueId] = Instantiate<GuidePopUpWindowController>(WindowCtrl, WindowRoot);
            pages.Name = $"{guide.uniqueId}";
            pages.Setup(new GuidePopUpWindowDetailOption(), guide.popupArray, this, nameof(OnClickCloseButton));
            // The pages wait hidden until UpdateWindow picks them.
            pages.IsActive = false;
        }
        BigBattleGuidePopUpManager.Instance.Setup();
    }

    public void ResetSetting()
    {
        DestroySceneObject(windowControllerDictionary.Values);
        windowControllerDictionary.Clear();
    }

    /// <summary>
    /// Null for a missing parameter and for an id without pages alike, so callers need a single
    /// check.
    /// </summary>
    private GuidePopUpWindowController? PagesOf(WindowParameter? parameter) =>
        parameter is null ? null : windowControllerDictionary.GetValueOrDefault(parameter.id);

    /// <summary>
    /// Hides all sets before showing one. With guides 3 and 5, opening 5 after 3 turns both off,
    /// then rewinds 5 and turns it on. An unknown id leaves none showing.
    /// </summary>
    public void UpdateWindow()
    {
        foreach (var other in windowControllerDictionary.Values) other.IsActive = false;
        if (PagesOf(currentWindowParameter) is not GuidePopUpWindowController pages) return;
        pages.Rewind();
        pages.IsActive = true;
        pages.OpenWindowStartEvent();
    }

    /// <summary>
    /// Leaves the AI alone while the field changes, both on opening and on closing.
    /// </summary>
    public void ChangeAI(bool isDisplay)
    {
        if (!IsChangingField) BigBattleManager.Instance.ChangeActiveAI(isDisplay, isEnemy: true, isNpc: true);
    }

    protected override void SetUp(WindowParameter? parameter) { }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Must come before UpdateWindow, which reads it.
        currentWindowParameter = parameter ?? currentWindowParameter;
        ChangeAI(true);
        UpdateWindow();
        BigBattleGuidePopUpManager.Instance.IsGuidePopUp = true;
        return base.OnWindowActive(parameter);
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        // All openings bring a parameter at present, so voices begin with the second page.
        if (parameter is null && PagesOf(currentWindowParameter) is GuidePopUpWindowController pages) pages.OpenWindowEndEvent();
        // Also a signal: NonGuide takes a hidden button for a guide that is still open.
        BigBattleGuidePopUpManager.Instance.DisplayUI(false);

        // A guide without pages has no button that could close it.
        if (IsChangingField || !PagesOf(currentWindowParameter).Exists()) BigBattleManager.Instance.CloseGuidPopUp();
        return null;
    }

    public override void OnClickCloseButton()
    {
        // A second press during closing does nothing.
        if (!IsClosing()) BigBattleManager.Instance.CloseGuidPopUp();
    }

    /// <summary>A guide is read to its end.</summary>
    protected override bool OnBackKey() => false;

    protected override Task? OnWindowFrameOut(WindowParameter? parameter)
    {
        if (PagesOf(currentWindowParameter) is GuidePopUpWindowController pages) pages.CloseWindowStartEvent();
        return base.OnWindowFrameOut(parameter);
    }

    protected override Task? OnEndOfFrameOutWindow(WindowParameter? parameter)
    {
        if (PagesOf(currentWindowParameter) is GuidePopUpWindowController pages) pages.CloseWindowEndEvent();
        // The button appears only if NonGuide has not cleared IsGuidePopUp in the meantime.
        BigBattleGuidePopUpManager.Instance.DisplayUI(true);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        ChangeAI(false);
        return base.OnWindowInactive(parameter);
    }
}
