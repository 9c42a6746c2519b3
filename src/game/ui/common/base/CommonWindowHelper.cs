using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Common.Base;

/// <summary>
/// Asks the player one question at a time in a dialog of its own:
/// <c>
/// yield return helper.CreateSystemWindow(parent); helper.SetButtonsOutFrameOk(); yield return helper.OpenWindowAsync("", text, true);
/// </c>
/// </summary>
public sealed partial class CommonWindowHelper
{
    private Result actionResult;

    /// <summary>None stands for a default one. Nobody sets it at present.</summary>
    public WindowParameter? CommonWindowParameter { get; set; }

    public CommonWindow? CommonWindow { get; private set; }

    // Called when the dialog has closed. They stay for the next question.
    public Action? OnActionInFrameOne { private get; set; }
    public Action? OnActionInFrameTwo { private get; set; }
    public Action? OnActionOutFrameCenter { private get; set; }
    public Action? OnActionOutFrameLeft { private get; set; }

    /// <summary>What the back key answers.</summary>
    public Result BackkeyActionResult
    {
        get;
        set
        {
            field = value;
            if (CommonWindow.Exists()) CommonWindow.BackkeyActionResultType = value;
        }
    }

    /// <summary>Makes a dialog above everything else.</summary>
    public IEnumerator CreateSystemWindow(SceneObject? parent, Action<CommonWindow>? callback = null) =>
        CreateWindow(parent, OnyrPanelDepth.SystemWindow, Pivot.Top, isResize: true, isEnableBackgroundWindow: true, callback);

    public IEnumerator CreateWindow(SceneObject? parent, OnyrPanelDepth depth, Pivot pivot, bool isResize, bool isEnableBackgroundWindow,
        Action<CommonWindow>? callback = null) =>
        CommonWindow.Create(parent, window =>
        {
            CommonWindow = window;
            window.SetDepth(depth, 0);
            window.InitWindowPivot(pivot);
            window.AutoResize(isResize);
            window.IsActive = false;
            window.IsEnableBackgroundWindow = isEnableBackgroundWindow;
            window.BackkeyActionResultType = BackkeyActionResult;
            callback?.Invoke(window);
        });

    /// <summary>Buttons below the frame for the next question: the centre one, then the left one.</summary>
    public void SetButtonsOutFrame(params Kind[] kinds)
    {
        CommonWindow!.SetEnableOutFrameButton(true);
        CommonWindow.InitOutFrameButtonParameters(kinds);
    }

    public void SetButtonsOutFrameOk() => SetButtonsOutFrame(Kind.OK);
    public void SetButtonsOutFrameDecideQuit() => SetButtonsOutFrame(Kind.CONFIRMATION, Kind.QUIT);

    /// <summary>
    /// Opens the dialog, waits for the answer, closes it, and then does what belongs to the answer. Touches are blocked until it is open.
    /// </summary>
    public Task OpenWindowAsync(string? title, string? content, bool isAddContextSpace, params Kind[]? buttonKinds) => Task.Empty()
        .ContinueWithTask(() =>
        {
            actionResult = Result.NONE;
            CommonUI.EnableInputBlock();
            var window = CommonWindow!;
            window.SetContentFixedSpaceActive(isAddContextSpace);
            window.InitWindowPivot(Pivot.Top);
            window.InitUI(title, content, buttonKinds);
            return NavigationHelper.GoToWindowAsync(window, CommonWindowParameter);
        })
        .OnEnd(CommonUI.DisableInputBlock)
        .ContinueWith(() => CommonWindow!.GetButtonAction(result => actionResult = result))
        .ContinueWith(CloseUntouched)
        .OnComplete(_ => ActionOf(actionResult)?.Invoke());

    /// <summary>Closes the dialog; ends when it is closed, also when something else closes it.</summary>
    public Task GoBackAsync() => CommonWindow.Exists()
        ? CommonWindow.GoBackAsync().ContinueWith(() => CommonWindow.Exists() ? CommonWindow.WaitClosing() : null)
        : Task.Empty();

    public void Release()
    {
        if (CommonWindow.Exists()) CommonWindow.SceneObject.Destroy();
        CommonWindow = null;
    }

    /// <summary>What lies behind a closing dialog must not be touched before the answer has had its effect.</summary>
    private IEnumerator CloseUntouched()
    {
        using var block = CommonUI.BlockInput();
        yield return GoBackAsync().OrFail();
    }

    private Action? ActionOf(Result result) => result switch
    {
        Result.ONE => OnActionInFrameOne,
        Result.TWO => OnActionInFrameTwo,
        Result.OUT_CENTER => OnActionOutFrameCenter,
        Result.OUT_LEFT => OnActionOutFrameLeft,
        _ => null,
    };
}
