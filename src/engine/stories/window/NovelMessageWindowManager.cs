namespace ONYR.Engine;

/// <summary>Types a story's words letter by letter, and takes the taps that turn its pages. Disabled, it holds the page.</summary>
public sealed class NovelMessageWindowManager : Component
{
    private const float LettersPerSecond = 34, PauseLetters = 7;

    private float shown;
    private bool isTapped, isWanted, isShown;

    [Authored] public NovelUiMessageWindow Ui { get; set; } = null!;

    public NovelMessageWindow CurrentWindow { get; private set; } = null!;

    public bool IsSpeaking { get; private set; }

    /// <summary>True while the text is still being typed out.</summary>
    public bool IsWriting => IsSpeaking && shown < CurrentWindow.Text.Length;

    protected internal override void Created()
    {
        CurrentWindow = new(Ui);
        CurrentWindow.Ui.OnInit(this);
        CurrentWindow.Ui.OnChangeCurrent(true);
        CurrentWindow.Ui.OnChangeActive(false);
    }

    /// <summary>A hidden window forgets its words.</summary>
    public void Show(bool shows)
    {
        isWanted = shows;
        if (isShown == shows) return;
        CurrentWindow.Ui.OnChangeActive(isShown = shows);
        if (!shows) CurrentWindow.Ui.OnReset();
    }

    public void SwitchMessageWindow(MessageWindowType type) => CurrentWindow.SwitchMessageWindow(type);

    public void Say(string talker, string words, string nameColour)
    {
        Show(true);
        (shown, isTapped, IsSpeaking) = (0, false, true);
        CurrentWindow.Begin(talker, words, nameColour);
    }

    /// <summary>The first tap completes the text, the next one goes on.</summary>
    [Callable] public void Tap() => isTapped = true;

    /// <summary>A command has ended. The window stays until the story waits for one that hasn't asked for it.</summary>
    internal void Release() => isWanted = false;

    internal void HideUnlessWanted() => Show(isWanted);

    protected internal override void Frame()
    {
        if (!IsSpeaking) return;
        var text = CurrentWindow.Text;
        if (isTapped) (IsSpeaking, shown, isTapped) = (IsWriting, text.Length, false);
        else shown += Clock.Delta * LettersPerSecond / PauseAt(text, (int)shown);
        CurrentWindow.LengthOfView = Math.Min((int)shown, text.Length);
    }

    /// <summary>People breathe between their phrases.</summary>
    private static float PauseAt(string text, int letter) =>
        letter > 0 && letter < text.Length && "、。！？…—".Contains(text[letter - 1]) && text[letter - 1] != text[letter] ? PauseLetters : 1;
}
