/*
 * Takes a code from the player and hands it to the caller in one of two ways. Activation stores
 * the parameter and fills the window; OnUpdateInputField trims the text and sets the decide
 * buttons, and a click or a submit leads to OnClickDecide. From there the window either reports
 * the code and goes back at once, or runs the caller's routine and follows the PostDecideType that
 * it yields last. The parameter must be a PasswordInputWindowParameter, because the later steps
 * read it.
 */
namespace ONYR.UI.Common.Window;

/// <summary>Asks for a short code of a fixed length.</summary>
public sealed class PasswordInputWindow : WindowBase
{
    public enum DecideActionType
    {
        /// <summary>The caller works with the code first, and then says how to go on.</summary>
        CLOSE_BY_CONDITIONS = 0,
        CLOSE_IMMEDIATELY = 1,
    }

    public enum DecideButtonType { JOIN = 0, SEARCH = 1 }

    /// <summary>How the window goes on after the caller has worked with the code.</summary>
    public sealed record PostDecideType(PostDecideType.Value TypeValue)
    {
        /// <summary>
        /// NONE leaves the window and its text as they are.
        /// </summary>
        public enum Value { CLOSE = 0, CLEAR_INPUT = 1, NONE = 2 }
    }

    /// <summary>The buttons for one kind of code.</summary>
    public sealed class ButtonGroupData
    {
        [Authored] public SceneObject BasicButtonGroup { get; set; } = null!;
        [Authored] public Button DecideButton { get; set; } = null!;
        [Authored] public DecideButtonType DecideButtonType { get; set; }
    }

    private PasswordInputWindowParameter windowParam = null!;

    [Authored] private Label TitleLabel { get; set; } = null!;
    [Authored] private Label HeadlineLabel { get; set; } = null!;
    [Authored] private TextInput InputField { get; set; } = null!;
    [Authored] private List<ButtonGroupData> ButtonGroupDataList { get; set; } = [];

    /// <summary>Covers the window while the caller works, which may lift the common block.</summary>
    [Authored] private SceneObject InputBlock { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // A parameter of another class fails here, and a missing one fails in Setup, which reads
        // it at once.
        windowParam = (PasswordInputWindowParameter)parameter!;
        Setup();
        return null;
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        InputField.Select();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        InputBlock.SetActive(false);
        return null;
    }

    public void Setup()
    {
        foreach (var group in ButtonGroupDataList) group.BasicButtonGroup.SetActive(group.DecideButtonType == windowParam.decideButtonType);
        (TitleLabel.Text, HeadlineLabel.Text) = (windowParam.titleText, windowParam.headlineText);
        InputField.CharacterLimit = windowParam.inputCharNum;
        InputField.SetSilently(windowParam.initInputText);
        // The text was set silently, so the buttons are brought in line by hand: with a length of
        // 5, "1234" leaves them off and "12345" turns them on.
        UpdateUIStatus();
    }

    /// <summary>Only a whole code can be decided on.</summary>
    public void UpdateUIStatus()
    {
        foreach (var group in ButtonGroupDataList) group.DecideButton.SetEnableEx(InputField.Value.Length == windowParam.inputCharNum);
    }

    [Callable]
    public void OnUpdateInputField()
    {
        // Blanks at the ends do not count towards the length: "1234 " becomes "1234", which is one
        // short of 5.
        InputField.Value = InputField.Value.Trim();
        UpdateUIStatus();
    }

    [Callable]
    public void OnSubmitInputField()
    {
        // A submit does not pass through the decide button, so its being disabled does not help
        // here and the length is checked again.
        if (InputField.Value.Length != windowParam.inputCharNum) return;
        if (CommonUI.IsInputBlocked || NavigationHelper.IsExistTransitionObject()) return;
        OnyrSystemSEPlayer.Play(SystemSEKind.OK_01);
        OnClickDecide();
    }

    [Callable]
    public void OnClickDecide()
    {
        if (windowParam.decideActionType == DecideActionType.CLOSE_IMMEDIATELY) DecideActionImmediatelyClose();
        else DecideAcionConditions();
    }

    public void DecideActionImmediatelyClose()
    {
        // The caller gets the code before the window goes back.
        windowParam.onDecide?.Invoke(InputField.Value);
        GoBack();
    }

    public void DecideAcionConditions()
    {
        // Started on the common UI and not on this window, so the routine can go on when the
        // caller's work closes the window.
        if (windowParam.decideCallback is { } callback) CommonUI.Instance.StartRoutine(Decide(callback(InputField.Value)));
        else
        {
            Debug.LogError<PasswordInputWindow>("決定コールバックが設定されておりません。");
            GoBack();
        }
    }

    /// <summary>Runs beside the window, which the caller's work may close. All touches are blocked meanwhile.</summary>
    private IEnumerator Decide(IEnumerator work)
    {
        object? answer = null;
        InputBlock.SetActive(true);
        try
        {
            using var block = CommonUI.BlockInput();
            // Released in reverse order: the work's own clean-up comes first, then the touches are
            // let through.
            using var end = work as IDisposable;
            // A PostDecideType is kept back instead of yielded on, and the work resumes at once.
            // The last value counts: work that yields CLOSE and then null ends without an answer.
            while (work.MoveNext())
                if ((answer = work.Current) is not PostDecideType) yield return answer;
        }
        finally
        {
            // The caller's work may have destroyed the window, and its block with it.
            if (this.Exists()) InputBlock.SetActive(false);
        }
        if (answer is not PostDecideType)
            Debug.LogError<PasswordInputWindow>("戻り値がPostDecideType型ではありません。コールバックの内容を確認してください。");
        if (!this.Exists()) yield break;
        // NONE and a missing answer match no case, so the window stays open with its text.
        switch ((answer as PostDecideType)?.TypeValue)
        {
            case PostDecideType.Value.CLEAR_INPUT: ClearField(); break;
            case PostDecideType.Value.CLOSE: GoBack(); break;
        }
    }

    public void ClearField() => InputField.Value = "";

    /// <summary>The footer shows again where the player is.</summary>
    [Callable]
    public void OnClickGoBack()
    {
        if (MyroomUI.Validation()) MyroomUI.Footer.PrevButtonActive();
        GoBack();
    }

    protected override bool OnBackKey()
    {
        OnClickGoBack();
        return false;
    }
}
