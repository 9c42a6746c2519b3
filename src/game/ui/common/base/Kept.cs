using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;

namespace ONYR.UI.Common.Base;

public partial class CommonWindow
{
    public ButtonActionResult GetButtonAction() => resultType;
    public void SetEnableBackKey(bool isEnable) => isEnableBackKey = isEnable;

    public static Task CreateAsync(SceneObject? parent, Action<CommonWindow>? callback) => new(Create(parent, callback));

    public static Task CreateAsync(SceneObject? parent, int layer, OnyrPanelDepth baseDepth, int offset, Action<CommonWindow>? callback) =>
        new(Create(parent, layer, baseDepth, offset, callback));

    /// <summary>A hidden dialog above everything else.</summary>
    public static IEnumerator CreateSystemWindow(SceneObject? parent, Action<CommonWindow>? callback) =>
        Create(parent, (int)LayerName.UICommon, OnyrPanelDepth.SystemWindow, 0, callback);

    public static Task CreateSystemWindowAsync(SceneObject? parent, Action<CommonWindow>? callback) =>
        new(CreateSystemWindow(parent, callback));

    public IEnumerator ChangeWindowAsync(string? title, string? content, Kind kind1, Kind kind2)
    {
        using var block = CommonUI.BlockInput();
        yield return PlayAnimatorStateAsync("Inactive");
        InitUI(title, content, kind1, kind2);
        yield return PlayAnimatorStateAsync("Active");
    }

    private IEnumerator WaitFor(WindowActionType type, Action? callback)
    {
        while (lastWindowActionType != type) yield return null;
        callback?.Invoke();
    }
}

public partial class CommonWindow
{
    /// <summary>No buttons in the frame, but those below it, or else one to close the dialog.</summary>
    public void InitUIClose(string? title, string? content)
    {
        isEnableOutFrameButton = true;
        InitUI(title, content);
    }

    public void InitButtonAction(Action? actionOne, Action? actionTwo) => (buttonActionOne, buttonActionTwo) = (actionOne, actionTwo);

    /// <summary>Told when the dialog reaches these points, each time it is opened.</summary>
    public void InitWindowAction(windowActionCallback? loadStart, windowActionCallback? loadFinish, windowActionCallback? unloadStart,
        windowActionCallback? unloadFinish) =>
        new[] { null, loadStart, loadFinish, unloadStart, unloadFinish }.CopyTo(windowActions, 0);

    public void ClearWindowAction() => Array.Clear(windowActions);
    public void UpdateContentText(string content) => ContentLabel.Text = WithoutGaps(ContentText = content);

    /// <summary>Asks another question without closing the dialog.</summary>
    public void ChangeWindow(string? title, string? content, Kind kind1, Kind kind2) =>
        StartRoutine(ChangeWindowAsync(title, content, kind1, kind2));

    public void LoadStart(Action? callback) => StartRoutine(WaitFor(WindowActionType.LOAD_START, callback));
    public void LoadFinish(Action? callback) => StartRoutine(WaitFor(WindowActionType.LOAD_FINISH, callback));
    public void UnLoadStart(Action? callback) => StartRoutine(WaitFor(WindowActionType.UNLOAD_START, callback));
    public void UnLoadFinish(Action? callback) => StartRoutine(WaitFor(WindowActionType.UNLOAD_FINISH, callback));
}

public partial class CommonWindowHelper
{
    public void SetButtonsOutFrameClose() => SetButtonsOutFrame(Kind.CLOSE);
}

public partial class SceneBase
{
    /// <summary>Starts a task; if it fails, the player is told and may retry it.</summary>
    public Routine StartRetryTask(Func<Task?> taskFactory) => StartRoutine(Lifecycle.Retry(taskFactory));
}

public partial class SceneParameterBase
{
    public static SceneParameterBase FadeOnlyParam => new() { isEnableTips = false };
}

public partial class ScreenBase
{
    public Routine StartTask(Task task) => StartRoutine(task);

    /// <summary>Starts a task; if it fails, the player is told and may retry it.</summary>
    public Routine StartRetryTask(Func<Task?> taskFactory) => StartRoutine(CreateRetryTask(taskFactory));
}

public partial class ScreenParameterBase
{
    /// <summary>A new record each time, since the navigator changes what it is given.</summary>
    public static ScreenParameterBase DefaultParam => new();
}

public partial class WindowBase
{
    public Panel? Panel => GetComponent<Panel>();

    /// <summary>Moves the window and its curtain out of sight and back.</summary>
    public void OutMoveScreen(bool isOut)
    {
        var place = isOut ? new Vector3(10000, 0, 0) : Vector3.Zero;
        Transform.LocalPosition = place;
        if (BackgroundWindow.Exists()) BackgroundWindow.Transform.LocalPosition = place;
    }
}

public partial class WindowParameterBase
{
    /// <summary>A new record each time, since the navigator changes what it is given.</summary>
    public static WindowParameterBase DefaultParam => new();
}

public partial class UnmanagedWindowBase
{
    public IEnumerator WaitFrameOutOrUnloading()
    {
        while (State is WindowState.FrameOut or WindowState.Unloading) yield return null;
    }
}
