using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>Words as part of a picture.</summary>
public static class Lettering
{
    private static readonly SKTypeface Sans = Find("Noto Sans CJK JP"), Serif = Find("Noto Serif CJK JP");

    /// <summary>The fonts that this machine has for it. What was drawn with others must be drawn again.</summary>
    public static string Fonts => $"{Sans.FamilyName} {Sans.GlyphCount}, {Serif.FamilyName} {Serif.GlyphCount}";

    /// <summary>Writes a line around a point. With an edge the letters are brushed: for titles and shouts.</summary>
    public static void Write(this Ink ink, string text, float x, float y, float size, Tone colour, bool serif = false, float edge = 0,
        SKColor? edgeColour = null)
    {
        using var font = Font(size, serif);
        using var letters = font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y + size * .36f));
        if (edge > 0)
        {
            using var rough = ink.Hand.Apply(letters);
            using var under = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.StrokeAndFill,
                StrokeWidth = edge * 2,
                StrokeJoin = SKStrokeJoin.Round,
                Color = edgeColour ?? Palette.Ink,
            };
            ink.Canvas.DrawPath(rough, under);
            using var brushed = Ink.Fill(colour, rough.Bounds);
            ink.Canvas.DrawPath(rough, brushed);
            return;
        }

        using var paint = Ink.Fill(colour, letters.Bounds);
        ink.Canvas.DrawPath(letters, paint);
    }

    /// <summary>Writes a text in lines from the left, in the middle of a place's height.</summary>
    public static void WriteLines(this Ink ink, string text, SKRect place, float size, Tone colour)
    {
        var lines = Lines(text, place.Width, size).ToList();
        for (var i = 0; i < lines.Count; i++)
            ink.Write(lines[i], place.Left + Width(lines[i], size) / 2, place.MidY + (i - (lines.Count - 1) / 2f) * size * 1.45f,
                size, colour);
    }

    /// <summary>
    /// Breaks after a sentence, else after a pause, where there is one in the line's second half, and never before a mark that ends
    /// something.
    /// </summary>
    private static IEnumerable<string> Lines(string text, float width, float size)
    {
        while (text.Length > 0)
        {
            var count = text.Length;
            while (Width(text[..count], size) > width) count--;
            if (count < text.Length)
            {
                var (end, pause) = (text.LastIndexOfAny(['。', '！', '？'], count - 1) + 1, text.LastIndexOf('、', count - 1) + 1);
                if (Math.Max(end, pause) > count / 2) count = end > count / 2 ? end : pause;
                while ("、。！？」』ー".Contains(text[count])) count--;
            }
            yield return text[..count];
            text = text[count..];
        }
    }

    public static float Width(string text, float size, bool serif = false)
    {
        using var font = Font(size, serif);
        return font.MeasureText(text);
    }

    private static SKFont Font(float size, bool serif) =>
        new(serif ? Serif : Sans, size) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    private static SKTypeface Find(string family)
        => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) ?? SKFontManager.Default.MatchCharacter('漢') ?? SKTypeface.Default;
}
