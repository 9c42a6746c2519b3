/*
 * Two small windows for the naming step: one asks whether the name is right, the other tells that
 * it is settled. Each gets the name through its own parameter type when it becomes active. In the
 * first, OK runs the caller's callback and then closes, while cancel only closes, so the caller
 * learns of a consent through the callback alone.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed class TutorialNameConfirmWindowParameter : WindowParameter
{
    public string userName { get; set; } = "";

    /// <summary>Runs when the player agrees; the window closes after it.</summary>
    public Func<string, IEnumerator>? onDecideAsync { get; set; }
}

/// <summary>Asks whether the name is right.</summary>
public sealed class TutorialNameConfirmWindow : WindowBase
{
    private TutorialNameConfirmWindowParameter windowParam = new();

    [Authored] private Label NameLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // A missing parameter, or one of another type, gives an empty name instead of a failed
        // cast.
        windowParam = parameter as TutorialNameConfirmWindowParameter ?? new();
        NameLabel.Text = windowParam.userName;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickOkButton() => CommonUI.Instance.StartRoutine(Decide());
    [Callable] public void OnClickCancelButton() => GoBack();

    private IEnumerator Decide()
    {
        // Input stays blocked until the callback has ended, so a second press can't send the name
        // twice. The window closes afterwards whether or not the callback reached its goal.
        using (CommonUI.BlockInput()) yield return new Task(windowParam.onDecideAsync?.Invoke(windowParam.userName));
        GoBack();
    }
}

public sealed class TutorialNameDecideWindowParameter : WindowParameter
{
    public string userName { get; set; } = "";
}

/// <summary>Says that the name is the player's from now on.</summary>
public sealed class TutorialNameDecideWindow : WindowBase
{
    [Authored] private Label NameLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        NameLabel.Text = (parameter as TutorialNameDecideWindowParameter)?.userName ?? "";
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickOkButton() => GoBack();
}
