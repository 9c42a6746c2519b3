/*
 * Edits one profile text, with the limit, the stored value and the server call supplied by derived
 * classes. Setup shows the current text; the change button starts Change, which checks, sends,
 * stores, closes the window and then reports.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Changes one text of the player's profile. The cache takes it only when the server has.</summary>
public abstract class ProfileTextController : ComponentBase
{
    private Action<bool>? onUpdate;

    [Authored] protected TextInput Input { get; private set; } = null!;

    /// <summary>Shows the present text while the field is empty.</summary>
    [Authored] private Label DefaultLabel { get; set; } = null!;

    protected abstract int Limit { get; }
    protected abstract string OverLimitLog { get; }
    protected abstract string Current { get; set; }
    protected virtual string Entered => Input.Value;
    protected virtual string Prompt => Current;

    /// <param name="callback">Called after the window has closed, with whether a banned word stopped the change.</param>
    public void Setup(Action<bool>? callback)
    {
        (onUpdate, Input.CharacterLimit) = (callback, Limit);
        Show(Current);
    }

    public void Focus() => Input.Select();

    [Callable]
    public void OnUpdateInputField()
    {
        // A text over the limit is only logged, and the prompt isn't refreshed.
        if (Input.Value.Length > Limit) Debug.LogError(OverLimitLog);
        else Show(Input.Value);
    }

    /// <summary>
    /// Runs on CommonUI and not on this component, because the routine has to go on after its own
    /// window has closed.
    /// </summary>
    [Callable] public void OnClickChangeButton() => CommonUI.Instance.StartRoutine(Change(Entered));
    [Callable] public void OnClickCancelButton() => NavigationHelper.GoBackWindow();

    protected abstract ApiCall Send(string text);

    protected void Show(string text)
    {
        if (Input.Value != text) Input.SetSilently(text);
        DefaultLabel.Text = Prompt;
    }

    private IEnumerator Change(string text)
    {
        if (CommonUI.IsInputBlocked) yield break;
        // Null means nothing to report, false a change made, true a banned word. An empty or
        // unchanged text stays null: the window closes without a call or a callback.
        bool? isBanned = null;
        using (CommonUI.BlockInput())
        {
            if (text.Length > 0 && text != Current) isBanned = UserData.IsContainsNGWord(text);
            if (isBanned == false)
            {
                var call = Send(text);
                yield return call;
                if (call.Succeeded) Current = text;
                else isBanned = null;
            }
            // The window may have gone during the call; going back then would close another one.
            if (this.Exists() && SceneObject.ActiveInHierarchy) yield return NavigationHelper.GoBackWindowAsync();
        }
        if (isBanned is { } told) onUpdate?.Invoke(told);
    }
}
