/*
 * Shows the line of text handed over in its parameter and lets others read it back through Text.
 * The back key does nothing here.
 */
namespace ONYR.UI.Scenes.Matching;

public sealed class BigBattleRoomShortInformationWindowParameter : WindowParameter
{
    public string displayText { get; set; } = "";
}

/// <summary>One line across the waiting room.</summary>
public sealed class BigBattleRoomShortInformationWindow : WindowBase
{
    [Authored] private Label UiLabel { get; set; } = null!;

    public string Text => UiLabel.Text;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // With any other parameter the label keeps the text it had.
        if (parameter is BigBattleRoomShortInformationWindowParameter line) UiLabel.Text = line.displayText;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    protected override bool OnBackKey() => false;
}
