namespace ONYR.Engine;

/// <summary>What one row does. It begins when the row is reached, and the story goes on when it no longer waits.</summary>
public abstract class StoryCommand(StoryRow row)
{
    protected StoryRow Row => row;

    public abstract void Do(StoryPlayer player);

    /// <summary>Asked once a frame, beginning in the frame after <see cref="Do"/>.</summary>
    public virtual bool Waits(StoryPlayer player) => false;
}

/// <summary>A command in one line: what it does, and how long it is waited for.</summary>
public sealed class SimpleCommand(StoryRow row, Action<StoryPlayer, StoryRow> work, Func<StoryPlayer, bool>? waits = null) : StoryCommand(row)
{
    public override void Do(StoryPlayer player) => work(player, Row);
    public override bool Waits(StoryPlayer player) => waits?.Invoke(player) ?? false;
}

/// <summary>Somebody enters, changes their look, or says something; then the player taps to go on.</summary>
internal sealed class SpeakCommand(StoryRow row) : StoryCommand(row)
{
    private static readonly Colour usualPlate = new(39 / 255f, 26 / 255f, 15 / 255f);

    private StoryActor? speaker;

    public override void Do(StoryPlayer player)
    {
        var (name, look) = StoryTags.Character(Row[1], Row[2]);
        speaker = name.Length > 0 ? player.Stage.ShowCharacter(name, look, player.Template(name)) : null;
        if (speaker.Exists() && Row["Arg3"] is { Length: > 0 } gesture) speaker.Play(gesture);
        if (Row["Text"] is not { Length: > 0 } text) return;
        player.Stage.Light(speaker);
        player.Window.Say(player.NameOf(Row[1]), player.Fill(text), Row.Colour("TalkerNameBackgroundColor", usualPlate));
        player.TextChanged.Raise(Row);
    }

    public override bool Waits(StoryPlayer player)
    {
        if (speaker.Exists()) speaker.IsTalking = player.Window.IsWriting;
        if (Row["Text"].Length == 0 || player.Window.IsSpeaking) return player.Window.IsSpeaking;
        player.PageEnded.Raise(Row);
        return false;
    }
}

/// <summary>Texts may carry tags: "&lt;Character=homura&gt;".</summary>
public static class StoryTags
{
    /// <summary>Who a row is about and how they look: a tag in the look names somebody else than the speaker.</summary>
    public static (string Name, string Look) Character(string name, string look)
    {
        const string open = "<Character=";
        var start = look.IndexOf(open, StringComparison.Ordinal);
        var end = start < 0 ? -1 : look.IndexOf('>', start);
        return end < 0 ? (name, look) : (look[(start + open.Length)..end], look.Remove(start, end - start + 1));
    }
}
