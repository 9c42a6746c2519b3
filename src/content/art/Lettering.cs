using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>Words as part of a picture.</summary>
public static class Lettering
{
    private static readonly SKTypeface Sans = Find("Noto Sans CJK JP"), Serif = Find("Noto Serif CJK JP");

    /// <summary>Writes a line in the middle of a point. With an edge the letters are brushed: for titles and shouts.</summary>
    public static void Write(this Ink ink, string text, float x, float y, float size, Tone colour, bool serif = false, float edge = 0, SKColor? edgeColour = null)
    {
        using var font = Font(size, serif);
        using var letters = font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y + size * .36f));
        if (edge > 0)
        {
            using var rough = ink.Hand.Apply(letters);
            using var under = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = edge * 2, StrokeJoin = SKStrokeJoin.Round, Color = edgeColour ?? Palette.Ink };
            ink.Canvas.DrawPath(rough, under);
            using var brushed = Ink.Fill(colour, rough.Bounds);
            ink.Canvas.DrawPath(rough, brushed);
            return;
        }

        using var paint = Ink.Fill(colour, letters.Bounds);
        ink.Canvas.DrawPath(letters, paint);
    }

    public static float Width(string text, float size, bool serif = false)
    {
        using var font = Font(size, serif);
        return font.MeasureText(text);
    }

    private static SKFont Font(float size, bool serif) => new(serif ? Serif : Sans, size) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    private static SKTypeface Find(string family)
        => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) ?? SKFontManager.Default.MatchCharacter('漢') ?? SKTypeface.Default;
}
