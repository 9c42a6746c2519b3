/*
 * Draws one text over an optional ground. Show sets the ground, then Describe does the place,
 * touches and text, a step that GUIButton shares.
 */
namespace Engine.Extensions;

/// <summary>A label or a box. Its text gets smaller rather than being cut.</summary>
internal class GUIText : GUIControl
{
    private Label label = null!;
    private TouchArea area = null!;

    public override void SetDepth(int depth) => (Ground.Depth, label.Depth) = (depth, depth + 1);

    public void Show(Rect rect, string text, in GUIStyle style, bool takesTouches = false)
    {
        // The ground passes its alpha on to the text.
        Ground.Enabled = style.Background.A > 0;
        // A ground that is off still gets a full colour, or a clear one would fade the text away.
        Ground.Colour = Ground.Enabled ? style.Background : Colour.White;
        Describe(rect, text, style, takesTouches);
    }

    protected void Describe(Rect rect, string text, in GUIStyle style, bool takesTouches)
    {
        Place(rect);
        area.Enabled = takesTouches;
        (label.PlainText, label.Size, label.Colour, label.Pivot) = (text, style.FontSize, style.TextColour, style.Alignment);
        // A twelfth of the width, up to 6: 36 wide gives 3, 72 or more gives 6.
        var side = Math.Min(Padding, rect.Width / 12);
        // Top padding needs room: at font size 15 a top-aligned text gets it only above a height
        // of 30.
        var inset = new Border((int)side, 0, (int)side, style.Alignment == Pivot.Top && rect.Height > 2 * style.FontSize ? Padding : 0);
        if (label.Inset != inset) label.Inset = inset;
    }

    protected override void Build()
    {
        label = Object.AddComponent<Label>();
        label.Fit = LabelFit.Shrink;
        area = Object.AddComponent<TouchArea>();
    }
}
