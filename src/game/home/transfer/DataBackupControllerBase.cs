namespace ONYR.UI.DataBackup;

/// <summary>Fields and a button that tries something with them. Every answer is told in a dialog.</summary>
public abstract class DataBackupControllerBase : ComponentBase
{
    private bool isExecuting;

    [Authored] public Colour ErrorTextColor { get; set; } = Palette.Ink;

    protected CommonWindowHelper Dialog { get; private set; } = new();

    /// <summary>The attempt ends with what the player is told; with none when there is nothing to tell.</summary>
    protected abstract IEnumerator TryAsync(Action<string?> tell);

    /// <summary>One attempt at a time.</summary>
    protected void Execute()
    {
        if (!isExecuting) StartRoutine(ExecuteAsync());
    }

    private IEnumerator ExecuteAsync()
    {
        isExecuting = true;
        try
        {
            var text = default(string);
            Release();
            Dialog = new();
            // Whoever left while the dialog is made would find it, dead, in front of everything when coming back.
            using (CommonUI.BlockInput())
            {
                yield return Dialog.CreateSystemWindow(SceneObject);
                Dialog.SetButtonsOutFrameOk();
                yield return TryAsync(told => text = told);
            }
            if (text is null) yield break;
            Dialog.CommonWindow!.AutoResize(true);
            Dialog.CommonWindow.ContentColor = ErrorTextColor;
            yield return Dialog.OpenWindowAsync("", text, isAddContextSpace: true);
        }
        finally { isExecuting = false; }
    }

    /// <summary>Takes a text without the blanks at its ends; one that is too long is refused.</summary>
    /// <param name="name">The field's, for the log.</param>
    protected static void Update(TextInput input, string text, string name)
    {
        if (text.Length > DataBackupConst.INPUT_MAX_LENGTH) Debug.LogError($"Input {name} value over error log");
        else input.Value = text.Trim();
    }

    [Callable]
    public void OnClickNoteButton() => NavigationHelper.GoToWindow<DataBackupCautionsWindow>(
        new WindowParameterBase { loadSettingName = MyroomConst.MYROOM_LOAD_SETTING_NAME, disableBackKey = false });

    public void Release() => Dialog.Release();

    protected override void Destroyed() => Release();
}
