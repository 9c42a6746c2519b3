namespace ONYR.Engine;

/// <summary>What one message window of a story says, and how much of it has been typed out.</summary>
public sealed class NovelMessageWindow(INovelMessageWindow ui)
{
    public INovelMessageWindow Ui => ui;
    public string Talker { get; private set; } = "";
    public string Text { get; private set; } = "";

    /// <summary>The colour behind the talker's name as the book writes it.</summary>
    public string TalkerNameBackgroundColor { get; private set; } = "";

    /// <summary>How many letters can be seen.</summary>
    public int LengthOfView
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ui.OnTextChanged(this);
        }
    }

    public void Begin(string talker, string text, string nameColour)
    {
        LengthOfView = 0;
        (Talker, Text, TalkerNameBackgroundColor) = (talker, text, nameColour);
        ui.OnTextChanged(this);
    }

    public void SwitchMessageWindow(MessageWindowType type) => ui.OnSwitchMessageWindow(type);
}
