namespace ONYR.Engine;

/// <summary>What a story is seen on: a background that changes softly, people before it, and the window in which they speak.</summary>
public sealed class StoryStage : Component
{
    private const float ChangeSeconds = 0.25f;
    private const float LettersPerSecond = 38;

    private readonly Dictionary<string, TextureWidget> places = [];
    private readonly LinearValue change = new();
    private string text = "";
    private float shown;
    private bool isTapped;

    [Authored] public TextureWidget Background { get; set; } = null!;

    /// <summary>Lies before the background and fades in over it.</summary>
    [Authored] public TextureWidget NextBackground { get; set; } = null!;

    /// <summary>Places for people, the first ones first.</summary>
    [Authored] public TextureWidget[] Places { get; set; } = null!;
    [Authored] public SceneObject Window { get; set; } = null!;
    [Authored] public Label Talker { get; set; } = null!;
    [Authored] public Label Message { get; set; } = null!;

    /// <summary>Shown when a tap goes on.</summary>
    [Authored] public SceneObject? NextMark { get; set; }

    public bool IsChanging => change.IsMoving;
    public bool IsSpeaking { get; private set; }

    /// <summary>Raised when a new text begins.</summary>
    public Signal<StoryRow> TextChanged { get; } = new();

    protected internal override void Created()
    {
        Background.Alpha = NextBackground.Alpha = 0;
        foreach (var place in Places) place.Alpha = 0;
        ShowWindow(false);
    }

    /// <summary>None fades to what lies behind.</summary>
    public void ShowBackground(Texture? picture, float seconds, bool isEvent = false)
    {
        if (isEvent) foreach (var name in places.Keys.ToArray()) HideCharacter(name);
        NextBackground.Texture = picture;
        NextBackground.Alpha = 0;
        change.Move(0, 1, seconds);
    }

    public void ShowCharacter(string name, string look, StoryPlayer player)
    {
        if (player.Picture(name, look) is not { } picture) return;
        if (!places.TryGetValue(name, out var place))
        {
            var free = Array.Find(Places, candidate => !places.ContainsValue(candidate));
            if (!free.Exists()) return;
            places[name] = place = free;
        }
        place.Texture = picture;
        foreach (var (other, widget) in places) widget.Colour = Colour.Lerp(Colour.White, Palette.SoftInk, other == name ? 0 : 0.55f).WithAlpha(widget.Alpha);
    }

    public void HideCharacter(string name) => places.Remove(name);

    public void ShowWindow(bool isShown) => Window.SetActive(isShown);

    internal void Say(string talker, string words, StoryRow row)
    {
        ShowWindow(true);
        Talker.Text = talker;
        Talker.SceneObject.SetActive(talker.Length > 0);
        (text, shown, isTapped, IsSpeaking) = (words, 0, false, true);
        Message.Text = "";
        TextChanged.Raise(row);
    }

    /// <summary>The first tap completes the text, the next one goes on.</summary>
    [Callable] public void Tap() => isTapped = true;

    protected internal override void Frame()
    {
        Change();
        foreach (var place in Places)
            place.Alpha = Maths.MoveTowards(place.Alpha, places.ContainsValue(place) ? 1 : 0, Clock.Delta / ChangeSeconds);
        if (IsSpeaking) Speak();
    }

    private void Change()
    {
        if (!change.IsMoving) return;
        change.Advance(Clock.Delta);
        if (NextBackground.Texture.Exists()) NextBackground.Alpha = change.Value;
        else Background.Alpha = 1 - change.Value;
        if (change.IsMoving) return;
        (Background.Texture, Background.Alpha) = (NextBackground.Texture, NextBackground.Texture.Exists() ? 1 : 0);
        NextBackground.Alpha = 0;
    }

    private void Speak()
    {
        var wasComplete = shown >= text.Length;
        if (isTapped)
        {
            isTapped = false;
            if (wasComplete) IsSpeaking = false;
            shown = text.Length;
        }
        else shown += Clock.Delta * LettersPerSecond;
        var letters = Math.Min((int)shown, text.Length);
        if (Message.Text.Length != letters) Message.Text = text[..letters];
        if (NextMark.Exists()) NextMark.SetActive(IsSpeaking && shown >= text.Length);
    }
}
