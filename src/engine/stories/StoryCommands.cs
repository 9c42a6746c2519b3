/*
 * Turns a row's command name into a command whose delegate acts on the player's stage or window
 * once the row is reached. Background changes hold the story while the stage is changing; the
 * others pass no wait, so the story goes on at once. Names must match exactly, and an unknown one
 * gives null.
 */
namespace ONYR.Engine;

/// <summary>The commands that every story knows.</summary>
internal static class StoryCommands
{
    public static StoryCommand? Find(StoryRow row) => row.Command switch
    {
        "Bg" => Change(row, static (player, row) => player.Stage.ShowBackground(player.Picture(row[1], "Bg"), row)),
        "BgOff" => Change(row, static (player, row) => player.Stage.ShowBackground(null, row)),
        "CharacterOff" => new SimpleCommand(row, static (player, row) =>
        {
            if (row[1].Length > 0) player.Stage.HideCharacter(row[1]);
            else player.Stage.HideCharacters();
        }),
        "Sprite" => new SimpleCommand(row, static (player, row) =>
            player.Stage.ShowPicture(row[1], player.Picture(row[1], "Sprite", pixelsToUnits: 1), row)),
        "SpriteOff" => new SimpleCommand(row, static (player, row) => player.Stage.HidePicture(row[1], row.Number("Arg6", 0.2f))),
        "Particle" => new SimpleCommand(row, static (player, row) => player.Stage.ShowDecoration(row[1], player.Template(row[1]))),
        "ParticleOff" => new SimpleCommand(row, static (player, row) => player.Stage.HideDecoration(row[1])),
        "Shake" => new SimpleCommand(row, static (player, row) => player.Stage.Shake(row.Number("Arg1", 12), row.Number("Arg6", 0.2f))),
        "HideMessageWindow" => new SimpleCommand(row, static (player, _) => player.Window.Show(false)),
        _ => null,
    };

    /// <summary>
    /// Waits is first asked right after the work is done, so IsChanging must be true by then, or
    /// the row holds nothing up.
    /// </summary>
    private static SimpleCommand Change(StoryRow row, Action<StoryPlayer, StoryRow> work) =>
        new(row, work, static player => player.Stage.IsChanging);
}
