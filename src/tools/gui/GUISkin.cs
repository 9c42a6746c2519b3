/*
 * Builds the widget styles from three colours and one font size. Each read makes a fresh style, so
 * a changed colour or size counts from the next read on.
 */
namespace Engine.Extensions;

/// <summary>The styles of all kinds of widgets, made of a few colours.</summary>
public sealed class GUISkin : Asset
{
    [Authored] public Colour Ground { get; set; } = Colour.FromBytes(0x26, 0x22, 0x2E).WithAlpha(0.92f);
    [Authored] public Colour Face { get; set; } = Colour.FromBytes(0x33, 0x57, 0x80);
    [Authored] public Colour Accent { get; set; } = Palette.Gold;
    [Authored] public int FontSize { get; set; } = 15;

    public GUIStyle Box => new(Ground, Palette.Paper, Pivot.Top, FontSize);
    public GUIStyle Window => Box;
    /// <summary>
    /// The default background has zero alpha, at which GUIText.Show turns the ground off.
    /// </summary>
    public GUIStyle Label => new(default, Palette.Paper, Pivot.Left, FontSize);
    public GUIStyle Button => new(Face, Palette.Paper, Pivot.Center, FontSize);
    public GUIStyle Chosen => new(Accent, Palette.Ink, Pivot.Center, FontSize);
    public GUIStyle TextField => new(Palette.Paper, Palette.Ink, Pivot.Left, FontSize);
    /// <summary>
    /// Takes no FontSize, as it shows no text; GUIHelper.HorizontalSlider replaces both fixed
    /// sizes.
    /// </summary>
    public GUIStyle HorizontalSlider => new(Palette.SoftInk, default) { FixedWidth = 160, FixedHeight = 20 };
    public GUIStyle Thumb => new(Accent, default) { FixedWidth = 20, FixedHeight = 20 };
}
