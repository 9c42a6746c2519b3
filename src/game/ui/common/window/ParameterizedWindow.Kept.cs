/*
 * Runs a question from loading to unloading. LoadWindowAsync lets the subclass prepare, creates
 * the common dialog and opens it; FrameInWindowAsync starts Ask, which waits for a button, gives
 * the answer to OnInput and then publishes it. Callers of Wait or WaitAsync poll for that moment
 * through isOver. Loading must come first, since it resets the answer and makes the dialog that
 * the later steps use.
 */
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Common.Window;

/// <summary>A question that is authored as data. It is shown by a common dialog of its own; the window reacts to the answer.</summary>
public abstract class ParameterizedWindow : NavigationWindow
{
    private CommonWindow? commonWindow;
    /// <summary>
    /// Set together with Result after OnInput has finished, so that those who wait see no answer
    /// that is still being handled.
    /// </summary>
    private bool isOver;

    [Authored] public FixedPhraseType Title { get; set; }
    [Authored] public FixedPhraseType Body { get; set; }
    [Authored] public List<Kind> Buttons { get; set; } = [];
    [Authored] public LayerName LayerName { get; set; } = LayerName.UICommon;
    [Authored] public OnyrPanelDepth BaseDepth { get; set; } = OnyrPanelDepth.SystemWindow;
    [Authored] public int OffsetDepth { get; set; }
    [Authored] public bool EnableBackKey { get; set; } = true;

    /// <summary>Shows a button that closes the dialog without an answer.</summary>
    [Authored] public bool EnableCloseButton { get; set; }
    [Authored] public bool EnableBackgroundWindow { get; set; }

    /// <summary>OK and cancel, whatever the list says.</summary>
    [Authored] public bool EnableAutoButtonYesNo { get; set; }

    public Result Result { get; set; }

    public void SetLayerName(LayerName layerName) => LayerName = layerName;
    public void SetDepth(OnyrPanelDepth baseDepth, int offsetDepth) => (BaseDepth, OffsetDepth) = (baseDepth, offsetDepth);
    public void Wait(Action<Result> completed) => StartRoutine(WaitAsync(completed));

    /// <summary>
    /// Looks once per frame. A wait that starts before the next loading would report the previous
    /// answer at once, as only loading clears it.
    /// </summary>
    public Task WaitAsync(Action<Result> completed)
    {
        return new Task(Steps());

        IEnumerator Steps()
        {
            while (!isOver) yield return null;
            completed(Result);
        }
    }

    /// <summary>
    /// Runs before the dialog exists, so what it sets for title, body, buttons or depth still takes
    /// effect.
    /// </summary>
    protected abstract void OnLoad(WindowParameter? parameter);
    protected abstract IEnumerator OnInput(Result result);

    /// <summary>True ends the question as a failure that can be tried again.</summary>
    protected virtual bool IsRetry() => false;

    public override Task LoadWindowAsync(WindowParameter? parameter)
    {
        (Result, isOver) = (Result.NONE, false);
        OnLoad(parameter);
        return CommonWindow.CreateAsync(SceneObject, (int)LayerName, BaseDepth, OffsetDepth, window => commonWindow = window)
            .ContinueWithTask(() =>
        {
            // Without a dialog there is nothing to set up; Ask then ends early too, and no answer
            // is published.
            if (!commonWindow.Exists()) return null;
            commonWindow.IsEnableBackgroundWindow = EnableBackgroundWindow;
            commonWindow.SetEnableBackKey(EnableBackKey);
            commonWindow.SetEnableOutFrameButton(EnableCloseButton);
            commonWindow.InitUI(FixedPhrase.Get(Title), FixedPhrase.Get(Body), EnableAutoButtonYesNo
                ? [Kind.OK, Kind.CANCEL] : [.. Buttons]);
            return NavigationHelper.GoToWindowAsync(commonWindow);
        });
    }

    public override Task FrameInWindowAsync(WindowParameter? parameter)
    {
        // The routine runs on by itself and the step ends at once, so framing in does not wait for
        // the player.
        StartRoutine(Ask());
        return Task.Empty();
    }

    private IEnumerator Ask()
    {
        if (!commonWindow.Exists()) yield break;
        var answer = Result.NONE;
        yield return commonWindow.GetButtonAction(result => answer = result);
        yield return OnInput(answer);
        // Thrown before the answer is published, so Result stays NONE and isOver stays false.
        if (IsRetry()) throw new GeneralException(StatusCode.OK, ErrorHandleType.CONNECTION, "例外発生");
        (Result, isOver) = (answer, true);
    }

    /// <summary>Ends when the dialog has closed.</summary>
    public override Task FrameOutWindowAsync(WindowParameter? parameter) =>
        commonWindow.Exists() ? commonWindow.GoBackAsync().ContinueWith(() => commonWindow.Exists() ? commonWindow.WaitClosing() : null)
            : Task.Empty();

    public override Task UnloadWindowAsync(WindowParameter? parameter)
    {
        // The object is destroyed with a delay, but the reference is dropped now, so the steps
        // that follow no longer see the old dialog.
        if (commonWindow.Exists()) commonWindow.SceneObject.Destroy(delay: 1);
        commonWindow = null;
        return Task.Empty();
    }
}
