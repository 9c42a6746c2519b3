/*
 * Holds the story until a point in time that Do works out from the row, and sets which parts of
 * the message window are seen. Waits compares the clock with that point, so it means something
 * only after Do has run.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>"Wait": holds the story for some seconds, and says what of the window is seen meanwhile.</summary>
public sealed class WaitCommand : StoryCommand
{
    public enum WaitDisplayType { HIDE_ALL = 0, SHOW_ALL = 1, SHOW_MESSAGE_WINDOW = 2, SHOW_MESSAGE_BACKGROUND = 3 }

    private double until;

    public WaitCommand(StoryRow row) : base(row)
    {
        // Only reports the missing number; Do then counts it as 0 seconds, and Waits is false at
        // once.
        if (row.Number("Arg6") is null) Debug.LogError(row.ErrorText("Arg6 must be the seconds to wait."));
    }

    public override void Do(StoryPlayer player)
    {
        // Skipping divides the wait by SkipSpeed. This is decided once, here, so a change of
        // skipping during the wait does not alter its end.
        until = Clock.Time + Row.Number("Arg6", 0) / (player.IsSkippingPage ? StoryPlayer.SkipSpeed : 1);
        var display = Row.Choice("Arg1", WaitDisplayType.HIDE_ALL);
        if (display != WaitDisplayType.HIDE_ALL) player.Window.Show(true);
        // Each of the two partial looks shows the window first and then hides the other part.
        if (display == WaitDisplayType.SHOW_MESSAGE_WINDOW) NovelOnyrObjectManager.Instance.MessageWindowBG.SetActive(false);
        if (display == WaitDisplayType.SHOW_MESSAGE_BACKGROUND) NovelOnyrObjectManager.Instance.MessageWindow.SetActive(false);
    }

    public override bool Waits(StoryPlayer player) => Clock.Time < until;
}
