/*
 * Shows the row's character and, if the row has text, opens a page that holds the story until the
 * window no longer speaks. Do begins the page and Waits ends it, so both test the same text: a row
 * without any changes only the character and never waits.
 */
namespace ONYR.Engine;

/// <summary>Somebody enters, changes their look, or says something; then the player taps to go on.</summary>
internal sealed class SpeakCommand(StoryRow row) : StoryCommand(row)
{
    private readonly string text = row["Text"];
    private StoryActor? speaker;

    public override void Do(StoryPlayer player)
    {
        var (name, look) = StoryTags.Character(Row[1], Row[2]);
        speaker = name.Length > 0 ? player.Stage.ShowCharacter(name, look, player.Template(name)) : null;
        if (speaker.Exists())
        {
            if (Row["Arg3"] is { Length: > 0 } gesture) speaker.Play(gesture);
            speaker.Motion.Put(Row.Number("Arg4"), Row.Number("Arg5"));
        }
        if (text.Length == 0) return;
        player.Stage.Light(speaker);
        player.Window.Say(player.NameOf(Row[1]), player.Fill(text), Row["TalkerNameBackgroundColor"]);
        player.BeginPage(Row);
    }

    public override bool Waits(StoryPlayer player)
    {
        if (text.Length == 0) return false;
        if (player.IsSkippingPage) player.Window.Tap();
        // Renewed with each call, so the lips rest once the text is written, though the page still
        // waits.
        if (speaker.Exists()) speaker.IsTalking = player.Window.IsWriting;
        if (player.Window.IsSpeaking) return true;
        player.EndPage(Row);
        return false;
    }
}
