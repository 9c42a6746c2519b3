/*
 * Keeps a click through Use until TakeUse or Hide clears it, while Offer sets the look and place.
 */
namespace Engine.Extensions;

/// <summary>A button. Its object is called like its text.</summary>
internal sealed class GUIButton : GUIText
{
    private static readonly Colour Off = Colour.FromBytes(0x3A, 0x37, 0x42), OffText = Colour.FromBytes(0x9A, 0x95, 0xA3);

    private Button button = null!;

    public void Offer(Rect rect, string text, GUIStyle style, bool isEnabled)
    {
        if (!isEnabled) style = style with { Background = Off, TextColour = OffText };
        if (button.Colour != style.Background) button.Colour = style.Background;
        Object.Name = text;
        // Describe rather than Show, since the background has gone to the Button above instead of
        // to Ground.
        Describe(rect, text, style, takesTouches: true);
    }

    protected override void Build()
    {
        base.Build();
        button = Object.AddComponent<Button>();
        button.Clicked.Add(Use);
    }
}
