/*
 * Shows the caller's text in an input, notes changes through Use and gives them back through Text.
 */
namespace Engine.Extensions;

/// <summary>A text field. While it has the focus it keeps what was typed, whatever the caller makes of that.</summary>
internal sealed class GUIField : GUIControl
{
    private TextInput input = null!;

    public string Text => input.Value;

    public override void SetDepth(int depth) => (Ground.Depth, input.Label.Depth) = (depth, depth + 1);

    public void Show(Rect rect, string text, int maxLength, in GUIStyle style, bool isTyped)
    {
        // Compared before Place, which gives Ground the new size.
        var isResized = Ground.Width != (int)MathF.Round(rect.Width);
        Place(rect);
        (Ground.Colour, input.Label.Colour, input.Label.Size) = (style.Background, style.TextColour, style.FontSize);
        input.CharacterLimit = maxLength;
        // Typing or focus holds the caller's text back; a new width sets even an equal text again.
        if (!isTyped && !input.IsSelected && (isResized || input.Value != text)) input.SetSilently(text);
    }

    protected override void Build()
    {
        Object.AddComponent<TouchArea>();
        input = Object.AddComponent<TextInput>();
        (input.Label, input.Margin) = (Child(Object, "Text").AddComponent<Label>(), Padding);
        input.Label.Pivot = Pivot.Left;
        input.Changed.Add((string _) => Use());
        // Giving up the focus lets a later Show write the caller's text again.
        input.Submitted.Add((string _) => input.Deselect());
    }
}
