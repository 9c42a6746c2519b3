namespace ONYR.Engine;

/// <summary>The commands that every story knows.</summary>
internal static class StoryCommands
{
    private static readonly System.Collections.Frozen.FrozenDictionary<string, Func<StoryRow, StoryCommand>> all =
        System.Collections.Frozen.FrozenDictionary.ToFrozenDictionary(new Dictionary<string, Func<StoryRow, StoryCommand>>
        {
            ["Bg"] = row => new SimpleCommand(row, static (player, row) =>
                player.Stage.ShowBackground(player.Picture(row[1], "Bg"), Seconds(row)), static player => player.Stage.IsChanging),
            ["BgEvent"] = row => new SimpleCommand(row, static (player, row) => player.Stage.ShowBackground(player.Picture(row[1], "Event"),
                Seconds(row), isEvent: true), static player => player.Stage.IsChanging),
            ["BgOff"] = row => new SimpleCommand(row, static (player, row) => player.Stage.ShowBackground(null, Seconds(row)), static player =>
                player.Stage.IsChanging),
            ["CharacterOff"] = row => new SimpleCommand(row, static (player, row) =>
            {
                if (row[1].Length > 0) player.Stage.HideCharacter(row[1]);
                else player.Stage.HideCharacters();
            }),
            ["Particle"] = row => new SimpleCommand(row, static (player, row) => player.Stage.ShowDecoration(row[1], player.Template(row[1]))),
            ["ParticleOff"] = row => new SimpleCommand(row, static (player, row) => player.Stage.HideDecoration(row[1])),
            ["Shake"] = row => new SimpleCommand(row, static (player, row) => player.Stage.Shake(float.TryParse(row[1],
                System.Globalization.CultureInfo.InvariantCulture, out var strength) ? strength : 12, Seconds(row))),
            ["Wait"] = row => new WaitCommand(row),
        });

    public static StoryCommand? Find(StoryRow row) => all.TryGetValue(row.Command, out var make) ? make(row) : null;

    private static float Seconds(StoryRow row) => row.Number("Arg6", 0.2f);

    private sealed class WaitCommand(StoryRow row) : StoryCommand(row)
    {
        private double until;

        public override void Do(StoryPlayer player) => until = Clock.Time + Row.Number("Arg6", 1) * (player.IsSkipping ? 0.1 : 1);
        public override bool Waits(StoryPlayer player) => Clock.Time < until;
    }
}
