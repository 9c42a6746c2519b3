namespace ONYR.Engine;

/// <summary>Where a story speaks: letter by letter, with the talker's name, in one of several looks.</summary>
public sealed class StoryWindow : Component
{
    /// <summary>A frame for the words, and how they stand in it.</summary>
    public sealed class Look
    {
        [Authored] public string Name { get; set; } = "";
        [Authored] public SceneObject Frame { get; set; } = null!;
        [Authored] public Colour Colour { get; set; } = Palette.Ink;
        [Authored] public bool HasTalker { get; set; } = true;

        /// <summary>How much higher than usual the words begin.</summary>
        [Authored] public float Rise { get; set; }
    }

    private const float LettersPerSecond = 34, PauseLetters = 7;

    private string text = "";
    private float shown, top;
    private bool isTapped;
    private Look? look;

    [Authored] public SceneObject Frames { get; set; } = null!;
    [Authored] public Look[] Looks { get; set; } = [];

    /// <summary>Lies behind the talker's name and takes its colour.</summary>
    [Authored] public Widget TalkerPlate { get; set; } = null!;
    [Authored] public Label Talker { get; set; } = null!;
    [Authored] public Label Message { get; set; } = null!;

    /// <summary>Shown when a tap goes on.</summary>
    [Authored] public SceneObject? NextMark { get; set; }

    public bool IsSpeaking { get; private set; }

    /// <summary>True while the text is still being typed out.</summary>
    public bool IsWriting => IsSpeaking && shown < text.Length;

    protected internal override void Created()
    {
        top = Message.Transform.LocalPosition.Y;
        Switch(Looks[0].Name);
        Show(false);
    }

    public void Show(bool isShown) => Frames.SetActive(isShown);

    /// <summary>Switches to the text window of this name.</summary>
    public void Switch(string name)
    {
        if (Array.Find(Looks, candidate => candidate.Name == name) is not { } next || next == look) return;
        look = next;
        foreach (var other in Looks) other.Frame.SetActive(other == next);
        Message.Colour = next.Colour;
        Message.Transform.LocalPosition = Message.Transform.LocalPosition with { Y = top + next.Rise };
        TalkerPlate.SceneObject.SetActive(next.HasTalker && Talker.Text.Length > 0);
    }

    public void Say(string talker, string words, Colour plate)
    {
        Show(true);
        (Talker.Text, TalkerPlate.Colour) = (talker, plate);
        TalkerPlate.SceneObject.SetActive(talker.Length > 0 && look!.HasTalker);
        (Message.Text, text, shown, isTapped, IsSpeaking) = ("", words, 0, false, true);
        if (NextMark.Exists()) NextMark.SetActive(false);
    }

    /// <summary>The first tap completes the text, the next one goes on.</summary>
    [Callable] public void Tap() => isTapped = true;

    protected internal override void Frame()
    {
        if (!IsSpeaking) return;
        var wasComplete = shown >= text.Length;
        if (isTapped)
        {
            isTapped = false;
            if (wasComplete) IsSpeaking = false;
            shown = text.Length;
        }
        else shown += Clock.Delta * LettersPerSecond / PauseAt((int)shown);
        var letters = Math.Min((int)shown, text.Length);
        if (Message.Text.Length != letters) Message.Text = text[..letters];
        if (NextMark.Exists()) NextMark.SetActive(IsSpeaking && shown >= text.Length);
    }

    /// <summary>People breathe between their phrases.</summary>
    private float PauseAt(int letter) =>
        letter > 0 && letter < text.Length && "、。！？…—".Contains(text[letter - 1]) && text[letter - 1] != text[letter] ? PauseLetters : 1;
}
