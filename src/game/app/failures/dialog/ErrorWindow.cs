namespace ONYR.UI.Common.Window;

/// <summary>The one dialog for failures. It has a text and buttons for each kind, and shows those of the kind at hand.</summary>
public sealed partial class ErrorWindow : BlockingWindow
{
    [Flags]
    public enum InputResult
    {
        /// <summary>Not 0, which every value has: a button for that would always show.</summary>
        NONE = 1,
        OK = 2,
        GO_TITLE = 4,
        RETRY = 8,
        QUIT = 16,
        GO_OFFICIAL_SITE = 32,
    }

    /// <summary>The text and the buttons of one kind.</summary>
    public sealed class ErrorHandlePattern
    {
        private string? ownTitle, ownText;

        [Authored] public ErrorHandleType ErrorHandleType { get; set; } = ErrorHandleType.NONE;
        [Authored] public SceneObject ContentParentObj { get; set; } = null!;
        [Authored] public Label? TitleLabel { get; set; }
        [Authored] public Label? ContentLabel { get; set; }
        [Authored] public ManualButtonGroup[] ManualButtonGroups { get; set; } = [];

        /// <summary>An empty text stands for the window's own.</summary>
        internal void Write(string title, string text)
        {
            Write(TitleLabel, title, ref ownTitle);
            Write(ContentLabel, text, ref ownText);
        }

        private static void Write(Label? label, string text, ref string? own)
        {
            if (!label.Exists()) return;
            own ??= label.Text;
            label.Text = text.Length > 0 ? text : own;
        }
    }

    /// <summary>A button that only some callers want.</summary>
    public sealed class ManualButtonGroup
    {
        [Authored] public InputResult Input { get; set; } = InputResult.NONE;
        [Authored] public Button Button { get; set; } = null!;
    }

    private bool isAnswering;

    [Authored] public Label? CommonContentErrorCodeLabel { get; set; }
    [Authored] public ErrorHandlePattern[] ErrorHandlePatterns { get; set; } = [];

    /// <summary>Hears what the player chooses.</summary>
    public Action<InputResult>? InputResultCallback { get; set; }

    /// <summary>None while there is no common UI to make it in.</summary>
    public static ErrorWindow? Instance => ObjectFactory.Window.Single<ErrorWindow>();

    public override Task OpenAsync(WindowParameter? parameter = null) => OpenAsync(parameter, null);

    /// <summary>
    /// Opens after another task. An open window keeps what it shows and who hears the answer; <see cref="ErrorDialog"/> gives everybody a
    /// turn. On request the task ends when the window has closed and the choice was told.
    /// </summary>
    public Task OpenAsync(WindowParameter? parameter, Action<InputResult>? callback, Task? connectTask = null, bool isWaitClose = true)
    {
        var request = parameter as ErrorWindowParameter ?? new();
        request.answered = callback;
        var opening = (connectTask ?? Task.Empty()).ContinueWithTask(() => base.OpenAsync(request));
        return isWaitClose ? opening.ContinueWith(WaitAnswer) : opening;
    }

    public override Task CloseAsync(WindowParameter? parameter = null) => CloseAsync(parameter, null);

    public Task CloseAsync(WindowParameter? parameter, Action? callback, Task? connectTask = null) =>
        (connectTask ?? Task.Empty()).ContinueWithTask(() => base.CloseAsync(parameter)).OnComplete(_ => callback?.Invoke());

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var request = (ErrorWindowParameter)parameter!;
        InputResultCallback = request.answered;
        CommonContentErrorCodeLabel.Write($"{request.statusCode}");
        foreach (var pattern in ErrorHandlePatterns)
        {
            pattern.ContentParentObj.SetActive(pattern.ErrorHandleType == request.handleType);
            pattern.Write(request.titleText, request.contentText);
            DisplayManualButtons(pattern.ManualButtonGroups, request.expectedInput);
        }
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>Shows the buttons that are expected, and no others.</summary>
    public static void DisplayManualButtons(ManualButtonGroup[] groups, InputResult expectedInput)
    {
        foreach (var group in groups)
        {
            group.Button.SceneObject.SetActive(expectedInput.HasFlag(group.Input));
            if (group.Button.GetComponentInParent<Arranger>() is Arranger row) row.LayOutSoon();
        }
    }

    [Callable] public void OnClickOKButton() => Answer(InputResult.OK);
    [Callable] public void OnClickGoTitleButton() => Answer(InputResult.GO_TITLE);
    [Callable] public void OnClickRetryButton() => Answer(InputResult.RETRY);
    [Callable] public void OnClickQuitButton() => Answer(InputResult.QUIT);
    [Callable] public void OnClickApplicationQuitButton() => Answer(InputResult.QUIT);

    /// <summary>The window stays.</summary>
    [Callable] public void OnClickOfficialSiteButton() => InputResultCallback?.Invoke(InputResult.GO_OFFICIAL_SITE);

    private void Answer(InputResult input)
    {
        // A second touch while the window closes doesn't count.
        if (isAnswering) return;
        isAnswering = true;
        var answered = InputResultCallback;
        CommonUI.Instance.StartRoutine(CloseAsync(null, () =>
        {
            isAnswering = false;
            answered?.Invoke(input);
        }));
    }

    private IEnumerator WaitAnswer()
    {
        while (isAnswering || State != WindowState.Inactive) yield return null;
    }
}
