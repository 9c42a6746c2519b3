using System.Text.RegularExpressions;
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;

namespace ONYR.UI.Common.Base;

/// <summary>
/// The game's one dialog: a title, a text, up to two buttons in its frame and two below it. Buttons only leave their answer;
/// whoever waits for it with <see cref="GetButtonAction(Action{ButtonActionResult})"/> closes the dialog. <see cref="CommonWindowHelper"/>
/// does all that in one call.
/// </summary>
public sealed partial class CommonWindow : WindowBase
{
    public enum ButtonActionResult
    {
        NONE = 0,
        ONE = 1,
        TWO = 2,
        OUT_CENTER = 3,
        OUT_LEFT = 4,
        /// <summary>The close button, or closed without an answer.</summary>
        CANCEL = 5,
    }

    public enum WindowActionType { NONE = 0, LOAD_START = 1, LOAD_FINISH = 2, UNLOAD_START = 3, UNLOAD_FINISH = 4 }

    public delegate void windowActionCallback(CommonWindow window);

    public const string COMMON_WINDOW_RESOURCE_PATH = "Window/CommonWindow";
    public const int CONTENT_LABEL_FONT_SIZE_DEFAULT = 20;

    private readonly BackKeyInterrupt backKey;
    private readonly windowActionCallback?[] windowActions = new windowActionCallback?[5];
    private CommonWindowButtonSetting.Parameter?[]? buttonParameters, outFrameButtonParameters;
    private Action? buttonActionOne, buttonActionTwo;
    private (Pivot Pivot, Colour Colour, Font? Font) contentDefault;
    private Pivot? loadStartPivot;
    private bool isEnableBackKey = true;
    private bool isEnableOutFrameButton;
    private bool isGetButtonAction;
    private ButtonActionResult resultType;
    private WindowActionType lastWindowActionType;

    public CommonWindow() => backKey = new(this, OnBackKeyInterrupt);

    [Authored] private CommonWindowLayout Layout { get; set; } = null!;
    [Authored] private SceneObject TitleRoot { get; set; } = null!;
    [Authored] private Label TitleLabel { get; set; } = null!;
    [Authored] private SceneObject ContentLabelRoot { get; set; } = null!;
    [Authored] private Label ContentLabel { get; set; } = null!;
    [Authored] private SceneObject ContentTopFixedSpace { get; set; } = null!;
    [Authored] private SceneObject ContentBottomFixedSpace { get; set; } = null!;
    [Authored] private SceneObject ButtonObjsRoot { get; set; } = null!;
    [Authored] private CommonWindowButton[] Buttons { get; set; } = [];
    [Authored] private SceneObject OutFrameRoot { get; set; } = null!;

    /// <summary>The centre button, then the left one.</summary>
    [Authored] private CommonWindowButton[] OutFrameButtons { get; set; } = [];

    /// <summary>Takes the place of those two when no kinds are given for them.</summary>
    [Authored] private CommonWindowButton CloseButton { get; set; } = null!;

    public string? TitleText { get; set; }
    public string? ContentText { get; set; }

    /// <summary>What the back key answers.</summary>
    public ButtonActionResult BackkeyActionResultType { get; set; }

    public int Layer { get => SceneObject.Layer; set => Transform.SetLayer(value); }
    public Pivot ContentPivot { get => ContentLabel.Pivot; set => ContentLabel.MovePivot(value); }
    public TextAlignment ContentAlignment { get => ContentLabel.Alignment; set => ContentLabel.Alignment = value; }
    public Colour ContentColor { get => ContentLabel.Colour; set => ContentLabel.Colour = value; }
    public int ContentFontSize { get => ContentLabel.Size; set => ContentLabel.Size = value; }
    public Font? ContentFont { get => ContentLabel.Font; set => ContentLabel.Font = value; }

    protected override void Created() => contentDefault = (ContentPivot, ContentColor, ContentFont);

    // What it shows

    public void InitUIOK(string? title, string? content) => InitUI(title, content, Kind.OK);

    /// <summary>OK is the second button.</summary>
    public void InitUIOKCancel(string? title, string? content) => InitUI(title, content, Kind.CANCEL, Kind.OK);

    public void InitUI(string? title, string? content, params Kind[]? buttonKinds)
    {
        InitCommonSetting(title, content);
        InitButtonParameter(buttonKinds);
        UpdateWindow(isResize: true);
    }

    /// <summary>Shows with the next refresh.</summary>
    public void InitCommonSetting(string? title, string? content) => (TitleText, ContentText) = (title, content);

    public void InitButtonParameter(params Kind[]? buttonKinds) => buttonParameters = LooksOf(buttonKinds, Buttons);
    public void InitOutFrameButtonParameters(params Kind[]? buttonKinds) =>
        outFrameButtonParameters = LooksOf(buttonKinds, OutFrameButtons);

    /// <summary>The pivot of the text in the next question.</summary>
    public void InitWindowPivot(Pivot pivot) => loadStartPivot = pivot;

    public void SetEnableOutFrameButton(bool isEnable) => isEnableOutFrameButton = isEnable;

    /// <summary>More air above and below the text.</summary>
    public void SetContentFixedSpaceActive(bool isActive)
    {
        ContentTopFixedSpace.SetActive(isActive);
        ContentBottomFixedSpace.SetActive(isActive);
    }

    /// <summary>Counts when the dialog is next shown.</summary>
    public void SetDepth(OnyrPanelDepth depth, int offset) => PanelDepthSetting!.Setup(depth, offset, isImmediate: false);

    public void UpdateWindow(bool isResize)
    {
        Show(TitleRoot, TitleLabel, TitleText);
        Show(ContentLabelRoot, ContentLabel, WithoutGaps(ContentText));
        ButtonObjsRoot.SetActive(buttonParameters is { Length: > 0 });
        Setup(Buttons, buttonParameters);
        OutFrameRoot.SetActive(isEnableOutFrameButton);
        Setup(OutFrameButtons, isEnableOutFrameButton ? outFrameButtonParameters : null);
        CloseButton.Setup(outFrameButtonParameters is null ? CommonWindowButtonSetting.GetParameter(Kind.CLOSE) : null);
        AutoResize(isResize);
    }

    /// <summary>Lays the dialog out again, in a frame as high as its content or in one of the usual height.</summary>
    public void AutoResize(bool isResize) => Layout.LayOut(isResize);

    /// <summary>
    /// Many texts bring blank lines that would place them in a dialog of fixed height. This one is as high as its text, and they
    /// would only leave it half empty.
    /// </summary>
    private static string WithoutGaps(string? text) => Gaps().Replace(text?.Trim(' ', '\n') ?? "", "\n\n");

    [GeneratedRegex(@" *\n( *\n)+ *")]
    private static partial Regex Gaps();

    private static void Show(SceneObject root, Label label, string? text)
    {
        root.SetActive(!string.IsNullOrEmpty(text));
        label.Text = text ?? "";
    }

    private static void Setup(CommonWindowButton[] buttons, CommonWindowButtonSetting.Parameter?[]? looks)
    {
        for (var i = 0; i < buttons.Length; i++) buttons[i].Setup(looks?.ElementAtOrDefault(i));
    }

    private static CommonWindowButtonSetting.Parameter?[]? LooksOf(Kind[]? kinds, CommonWindowButton[] buttons)
    {
        if (kinds is null or []) return null;
        if (kinds.Length > buttons.Length) throw new ArgumentOutOfRangeException(null, "初期化指定数に対しボタンの数が足りません。");
        return Array.ConvertAll(kinds, CommonWindowButtonSetting.GetParameter);
    }

    // The answer

    /// <summary>Waits for the answer. When the dialog goes without one, it is none.</summary>
    public IEnumerator GetButtonAction(Action<ButtonActionResult>? callback)
    {
        (isGetButtonAction, resultType) = (true, ButtonActionResult.NONE);
        while (this.Exists() && SceneObject.ActiveInHierarchy && isGetButtonAction && resultType == ButtonActionResult.NONE)
            yield return null;
        isGetButtonAction = false;
        callback?.Invoke(resultType);
    }

    [Callable] public void OnClickButtonOne() => Answer(ButtonActionResult.ONE, buttonActionOne);
    [Callable] public void OnClickButtonTwo() => Answer(ButtonActionResult.TWO, buttonActionTwo);
    [Callable] public void OnClickOutButtonCenter() => Answer(ButtonActionResult.OUT_CENTER);
    [Callable] public void OnClickOutButtonLeft() => Answer(ButtonActionResult.OUT_LEFT);
    [Callable] public void OnClickCloseButton() => Answer(ButtonActionResult.CANCEL);

    /// <summary>However the dialog goes, nobody waits for it any longer.</summary>
    protected override void OnDisabled() => isGetButtonAction = false;

    private void Answer(ButtonActionResult result, Action? action = null)
    {
        action?.Invoke();
        if (isGetButtonAction) resultType = result;
    }

    private bool OnBackKeyInterrupt()
    {
        if (!isEnableBackKey) return false;
        // Where the navigator doesn't close it, whoever waits for the answer does, a moment later.
        if (isGetButtonAction && NavigationHelper.DisableWindowBackKey) OnyrSystemSEPlayer.Play(SystemSEKind.CANCEL_01);
        if (isGetButtonAction && BackkeyActionResultType != ButtonActionResult.NONE) resultType = BackkeyActionResultType;
        isGetButtonAction = false;
        return true;
    }

    // Opening and closing

    private void Reach(WindowActionType type)
    {
        windowActions[(int)type]?.Invoke(this);
        lastWindowActionType = type;
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        backKey.Add();
        return Lifecycle.Retry(() =>
        {
            Reach(WindowActionType.LOAD_START);
            if (loadStartPivot is { } pivot) ContentPivot = pivot;
            loadStartPivot = null;
            return null;
        });
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        Reach(WindowActionType.LOAD_FINISH);
        return null;
    }

    protected override Task? OnWindowFrameOut(WindowParameter? parameter)
    {
        Reach(WindowActionType.UNLOAD_START);
        if (resultType == ButtonActionResult.NONE) resultType = ButtonActionResult.CANCEL;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        (isEnableBackKey, isEnableOutFrameButton) = (true, false);
        backKey.Remove();
        return Lifecycle.Retry(() =>
        {
            Reach(WindowActionType.UNLOAD_FINISH);
            Forget();
            return null;
        });
    }

    /// <summary>The next question starts from the template's looks.</summary>
    private void Forget()
    {
        (buttonActionOne, buttonActionTwo, buttonParameters, TitleText) = (null, null, null, "");
        (resultType, isGetButtonAction) = (ButtonActionResult.NONE, false);
        (ContentPivot, ContentColor, ContentFont) = contentDefault;
        ContentFontSize = CONTENT_LABEL_FONT_SIZE_DEFAULT;
    }
}
