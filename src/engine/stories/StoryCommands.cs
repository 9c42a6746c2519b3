namespace ONYR.Engine;

/// <summary>The commands that every story knows.</summary>
internal static class StoryCommands
{
    private static readonly System.Collections.Frozen.FrozenDictionary<string, Func<StoryRow, StoryCommand>> all = System.Collections.Frozen.FrozenDictionary.ToFrozenDictionary(new Dictionary<string, Func<StoryRow, StoryCommand>>
    {
        ["Bg"] = row => new SimpleCommand(row, static (player, row) => player.Stage.ShowBackground(player.Picture(row[1], "Bg"), row.Number("Arg2", 0.6f)), static player => player.Stage.IsChanging),
        ["BgEvent"] = row => new SimpleCommand(row, static (player, row) => player.Stage.ShowBackground(player.Picture(row[1], "Event"), row.Number("Arg2", 0.6f), isEvent: true), static player => player.Stage.IsChanging),
        ["BgOff"] = row => new SimpleCommand(row, static (player, row) => player.Stage.ShowBackground(null, row.Number("Arg1", 0.6f)), static player => player.Stage.IsChanging),
        ["CharacterOff"] = row => new SimpleCommand(row, static (player, row) => player.Stage.HideCharacter(row[1]), static player => player.Stage.IsChanging),
        ["HideMessageWindow"] = row => new SimpleCommand(row, static (player, _) => player.Stage.ShowWindow(false)),
        ["ShowMessageWindow"] = row => new SimpleCommand(row, static (player, _) => player.Stage.ShowWindow(true)),
        ["Wait"] = row => new WaitCommand(row),
    });

    public static StoryCommand? Find(StoryRow row) => all.TryGetValue(row.Command, out var make) ? make(row) : null;

    private sealed class WaitCommand(StoryRow row) : StoryCommand(row)
    {
        private double until;

        public override void Do(StoryPlayer player) => until = Clock.Time + Row.Number("Arg1", 1) * (player.IsSkipping ? 0.1 : 1);
        public override bool Waits(StoryPlayer player) => Clock.Time < until;
    }
}
