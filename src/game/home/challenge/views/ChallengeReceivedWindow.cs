/*
 * Shows the outcome of taking rewards from two counts that the caller passes in. OnWindowActive
 * fits the window to them and keeps the caller's callback; OnWindowInactive runs it, so the caller
 * goes on only when the window goes. With 5 successes and 2 failures both the received text and
 * the alert show; with 0 and 2 only the alert does.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

public sealed class ChallengeReceivedWindowParameter : WindowParameterBase
{
    public int successCount { get; set; }
    public int failureCount { get; set; }
    public Action? onClose { get; set; }
}

/// <summary>Tells how many rewards went into the present box, and whether some could not be had.</summary>
public sealed class ChallengeReceivedWindow : WindowBase
{
    private Action? onClose;

    [Authored] private UIWidget WindowWidget { get; set; } = null!;
    [Authored] private int MinHeight { get; set; }
    [Authored] private int MaxHeight { get; set; }
    [Authored] private SceneObject Title { get; set; } = null!;
    [Authored] private Grid LabelGrid { get; set; } = null!;
    [Authored] private Label ReceivedLabel { get; set; } = null!;
    [Authored] private SceneObject AlertLabel { get; set; } = null!;
    [Authored] private SceneObject CautionLabel { get; set; } = null!;

    [Callable] public void OnClickClose() => GoBack();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var result = (ChallengeReceivedWindowParameter)parameter!;
        var hasRewards = result.successCount > 0;
        // The tall form is needed only when the title, the caution and the received text show.
        WindowWidget.Height = hasRewards ? MaxHeight : MinHeight;
        foreach (var part in (SceneObject[])[Title, CautionLabel, ReceivedLabel.SceneObject]) part.SetActive(hasRewards);
        ReceivedLabel.Text = string.Format(ChallengeConst.RECEIVED_TEXT_FORMAT, result.successCount);
        AlertLabel.SetActive(result.failureCount > 0);
        // Comes after the labels are switched, since the layout depends on which of them show.
        LabelGrid.LayOut();
        onClose = result.onClose;
        return Task.Empty();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        onClose?.Invoke();
        // Dropped after its call, so that it can't run a second time for the same result.
        onClose = null;
        return Task.Empty();
    }
}
