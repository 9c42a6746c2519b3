/*
 * Registers the commands with the engine by name when the component is created. Each entry builds
 * a command from a row, and its work passes the row's arguments on to the window, the transitions,
 * the colour effects or the sounds. Fades and the title also bring a condition, and the story
 * waits as long as it holds. Voices need no command: Speak runs at each change of text.
 */
using MonotoneType = ONYR.UI.Scenes.Novel.NovelOnyrShaderMonotone.MonotoneType;

namespace ONYR.UI.Scenes.Novel;

/// <summary>The commands that the game's books have beside those of every story: colours, window, title, close-ups and sounds.</summary>
public sealed class NovelOnyrCustomCommand : ComponentBase
{
    [Authored] public StoryPlayer Engine { get; set; } = null!;
    [Authored] public NovelTransitionManager Transitions { get; set; } = null!;

    /// <summary>Takes the colours out of the whole picture, or of the background alone.</summary>
    [Authored] public NovelOnyrShaderMonotone Monotone { get; set; } = null!;
    [Authored] public NovelOnyrShaderMonotone MonotoneBG { get; set; } = null!;

    protected override void Created()
    {
        // GrayOut and Sepia share one effect, as do the two for the background. The later call
        // sets the colour, and switching either off ends both.
        Add("GrayOut", row => Drain(Monotone, MonotoneType.GRAY, row));
        Add("GrayOutBG", row => Drain(MonotoneBG, MonotoneType.GRAY, row));
        Add("Sepia", row => Drain(Monotone, MonotoneType.SEPIA, row));
        Add("SepiaBG", row => Drain(MonotoneBG, MonotoneType.SEPIA, row));
        Add("SetMessageActive", row => Engine.Window.Show(IsOn(row)));
        Add("SwitchMessageWindow", row => Engine.Window.Switch(row[1].Length > 0 ? row[1] : "NORMAL"));
        Add("FadeOut", row => Transitions.FadeOut(Seconds(row), row.Colour("Arg1", Colour.Black)), () => Transitions.IsWait);
        Add("FadeIn", row => Transitions.FadeIn(Seconds(row), row.Colour("Arg1", Colour.Black)), () => Transitions.IsWait);
        Add("InsertTitle", InsertTitle, () => Transitions.IsInsert);
        Engine.CustomCommands["CameraZoom"] = static row => new NovelOnyrCustomCameraZoom(row);
        Engine.CustomCommands["CameraZoomOff"] = static row => new NovelOnyrCustomCameraZoomOff(row);

        Add("Bgm", row => OnyrSound.Instance.PlayBGM(row[1]));
        Add("StopBgm", row => OnyrSound.Instance.StopBGM(row.Number("Arg6", 0.6f)));
        Add("Se", row => PlayEffect(row[1]));
        Add("StopSe", _ => OnyrSound.Instance.StopAllSE());
        Engine.TextChanged.Add(Speak);
    }

    /// <summary>
    /// A name that is added twice keeps the later work. The condition is not given the row, so
    /// CameraZoom, whose wait depends on the actor its row names, cannot be added this way.
    /// </summary>
    private void Add(string name, Action<StoryRow> work, Func<bool>? waits = null) =>
        Engine.CustomCommands[name] = row => new SimpleCommand(row, (_, row) => work(row), waits is null ? null : _ => waits());

    /// <summary>
    /// Empty or unreadable words count as off; "true" is on, in capitals or not.
    /// </summary>
    private static bool IsOn(StoryRow row) => bool.TryParse(row[1], out var isOn) && isOn;
    private static float Seconds(StoryRow row) => row.Number("Arg6", 0.2f);

    /// <summary>Switched off it keeps its last colour.</summary>
    private static void Drain(NovelOnyrShaderMonotone effect, MonotoneType type, StoryRow row)
    {
        if (IsOn(row)) effect.SwitchMonotoneType(type);
        effect.Enabled = IsOn(row);
    }

    /// <summary>
    /// Arg3 is the time in which the colour covers the picture, Arg2 the time in which it goes away
    /// again, and Arg4 how long the title is held between them. The defaults make 0.2 + 1 + 0.2 =
    /// 1.4 seconds.
    /// </summary>
    private void InsertTitle(StoryRow row) =>
        Transitions.InsertTitle(row.Number("Arg2", 0.2f), row.Number("Arg3", 0.2f), row.Number("Arg4", 1), row.Colour("Arg1", Colour.Black));

    /// <summary>The name says what a sound is.</summary>
    private static void PlayEffect(string cue)
    {
        // A cue with neither beginning plays nothing.
        if (cue.StartsWith("se_", StringComparison.Ordinal)) OnyrSound.Instance.PlaySE(cue);
        else if (cue.StartsWith("jingle_", StringComparison.Ordinal)) OnyrSound.Instance.PlayJingle(cue);
    }

    /// <summary>The next page cuts off who still speaks.</summary>
    private static void Speak(StoryRow row)
    {
        OnyrSound.Instance.StopAllVoice();
        if (row["Voice"] is { Length: > 0 } voice) OnyrSound.Instance.PlayVoice(voice);
    }
}
