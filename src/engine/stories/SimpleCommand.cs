namespace ONYR.Engine;

/// <summary>A command in one line: what it does, and how long it is waited for.</summary>
public sealed class SimpleCommand(StoryRow row, Action<StoryPlayer, StoryRow> work, Func<StoryPlayer, bool>? waits = null)
    : StoryCommand(row)
{
    public override void Do(StoryPlayer player) => work(player, Row);
    public override bool Waits(StoryPlayer player) => waits?.Invoke(player) ?? false;
}
