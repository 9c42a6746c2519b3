namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The field in which the player writes a message.</summary>
public sealed class ChatInputController : ComponentBase
{
    private Action? onSubmit;

    [Authored("input")] private TextInput Field { get; set; } = null!;

    /// <summary>The words in the empty field, which ask the player to write.</summary>
    [Authored] private Label CopyLabel { get; set; } = null!;

    public string InputValue => Field.Value;

    public static int CountChar(string text, char character) => text.AsSpan().Count(character);

    /// <summary>The length of a text, in which a line break counts as much as a whole line.</summary>
    public static int WeightOf(string text) =>
        text.Length + (ChatConst.MESSAGE_LINE_MAX - 1) * (CountChar(text, '\n') + CountChar(text, '\r'));

    public void Setup(Action? submitted)
    {
        (Field.Value, CopyLabel.Text, onSubmit) = ("", ChatConst.DEFAULT_STRING, submitted);
        Field.CharacterLimit = ChatLimits.Message.message_max;
    }

    [Callable]
    public void OnSubmit()
    {
        var text = PlayerNameFilter.IsVisible(Field.Value) ? Field.Value : "";
        // The field lets no line breaks in. One that came all the same counts as a whole line.
        while (WeightOf(text) > ChatLimits.Message.message_max) text = text[..^1];
        Field.Value = text;
        if (text.Length > 0) onSubmit?.Invoke();
    }

    [Callable] public void OnUpdateInputField() => Field.RemoveReturnCode(Field.Value);

    public void Clear()
    {
        Field.Deselect();
        Field.Value = "";
    }

    /// <summary>Removes a text that has been sent. The keyboard focus stays, and so does what was typed behind it meanwhile.</summary>
    public void RemoveSent(string text)
    {
        if (Field.Value.StartsWith(text)) Field.Value = Field.Value[text.Length..];
    }
}
