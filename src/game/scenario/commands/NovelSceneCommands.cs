/*
 * Builds commands for fades, event pictures, waits, music and sounds from a row's command name,
 * and speaks the voice of each new page. CreateCustomCommand wraps most of them in a
 * SimpleCommand, which gets the work to do and, for fades and event pictures, a test that tells
 * whether the story still waits. Voices take another way: Created subscribes Speak to the engine's
 * TextChanged.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>The usual commands of a story that need this game's scene: fades, event pictures, waits and sounds.</summary>
public sealed class NovelSceneCommands : StoryCommandManager
{
    private const float DefaultSeconds = 0.2f;

    [Authored] public SoundManager Sounds { get; set; } = null!;

    private static NovelOnyrObjectManager Objects => NovelOnyrObjectManager.Instance;

    protected override void Created() => Engine.TextChanged.Add(Speak);

    /// <summary>
    /// Nothing plays while the command is made; the lambdas hold the work back until the command
    /// runs. An unknown name gives null.
    /// </summary>
    public override void CreateCustomCommand(string id, StoryRow row, StoryData data, out StoryCommand? command) => command = id switch
    {
        "FadeOut" => Fade(row, () => Objects.Transitions.FadeOut(Seconds(row), row.Colour("Arg1", Colour.Black))),
        "FadeIn" => Fade(row, () => Objects.Transitions.FadeIn(Seconds(row), row.Colour("Arg1", Colour.Black))),
        "BgEvent" => ShowEvent(row, data),
        "BgEventOff" => new SimpleCommand(row, HideEvent, static player => player.Stage.IsChanging),
        "Wait" => new WaitCommand(row),
        "Bgm" => At(row, () => Sounds.PlayBgm(row[1], Sounds.DefaultFadeInTime, row.Number("Arg6", Sounds.DefaultFadeOutTime),
            Volume(row))),
        "StopBgm" => At(row, () => Sounds.StopBgm(row.Number("Arg6"))),
        "Se" => At(row, () => Sounds.PlaySe(row[1], Volume(row))),
        "StopSe" => At(row, row[1].Length > 0 ? () => Sounds.StopSe(row[1]) : Sounds.StopSeAll),
        _ => null,
    };

    /// <summary>
    /// For work the story does not wait for: no waiting test is passed.
    /// </summary>
    private static SimpleCommand At(StoryRow row, Action work) => new(row, (_, _) => work());
    /// <summary>
    /// The test reads the shared Transitions object, not this one fade, so the story waits for as
    /// long as that object reports IsWait.
    /// </summary>
    private static SimpleCommand Fade(StoryRow row, Action work) => new(row, (_, _) => work(), static _ => Objects.Transitions.IsWait);
    private static float Seconds(StoryRow row) => row.Number("Arg6", DefaultSeconds);
    /// <summary>
    /// Null when the cell gives no number. Music and sounds pass that null on, while Speak puts 1
    /// in its place.
    /// </summary>
    private static float? Volume(StoryRow row) => row.Number("SoundVolume");

    private static SimpleCommand ShowEvent(StoryRow row, StoryData data)
    {
        // Checked when the command is made, so a wrong name is reported before the row plays. It
        // is only logged; the command is returned all the same.
        if (!Array.Exists(data.Textures, texture => texture[0] == row[1]))
            Debug.LogError(row.ErrorText($"{row[1]} is not contained in file setting"));
        // The lambda is static and captures nothing: its row is the parameter that SimpleCommand
        // hands in, which hides the outer one.
        return new(row, static (player, row) =>
        {
            player.Stage.Gallery.Add(row[1]);
            player.Stage.HideCharacters(Seconds(row));
            player.Stage.ShowBackground(player.Picture(row[1], "Event"), row);
            Objects.MessageWindowBG.SetActive(false);
        }, static player => player.Stage.IsChanging);
    }

    private static void HideEvent(StoryPlayer player, StoryRow row)
    {
        player.Stage.ShowBackground(null, row);
        // Brings back the shade that ShowEvent switched off.
        Objects.MessageWindowBG.SetActive(true);
    }

    /// <summary>The next page cuts off who still speaks.</summary>
    private void Speak(StoryRow row)
    {
        // Comes before the test for a voice, so a page without one also silences the last speaker.
        Sounds.StopVoice();
        if (row["Voice"] is { Length: > 0 } voice) Sounds.PlayVoice(row[1], voice, Volume(row) ?? 1);
    }
}
