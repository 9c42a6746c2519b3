namespace ONYR.Libraries.Logging;

/// <summary>Shows the latest errors over the game, for developers who have no log at hand.</summary>
public sealed partial class DeveloperConsole : Component
{
    private const int MostMessages = 12;

    private readonly Queue<string> messages = [];

    [Authored] public Label Text { get; set; } = null!;

    protected override void OnEnabled() => World.Current.Logged += Take;
    protected override void OnDisabled() => World.Current.Logged -= Take;

    private void Take(LogMessage message)
    {
        if (message.Level != LogLevel.Error) return;
        if (messages.Count == MostMessages) messages.Dequeue();
        messages.Enqueue(message.Text);
        // The newest first: those at the end are cut off when there is no room.
        Text.Text = string.Join('\n', messages.Reverse());
    }
}
