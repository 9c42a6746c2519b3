using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>A picture as large as what it shows, and where the drawing's origin lies in it: a part that a skeleton can carry.</summary>
/// <param name="Origin">From the picture's upper left corner, in layout units.</param>
public sealed record Cutout(Picture Picture, SKPoint Origin)
{
    /// <summary>A drawing is looked for so far around its origin; what lies beyond is cut off.</summary>
    private const int Reach = 1000;

    /// <summary>Layout units for each pixel of the small copy.</summary>
    private const int Grain = 4;

    /// <summary>None when nothing is drawn.</summary>
    public static Cutout? Of(string name, Action<Ink> draw)
    {
        if (Covered(draw) is not { } area) return null;
        return new(new Picture(name, area.Width, area.Height, ink => ink.At(-area.Left, -area.Top, () => draw(ink))),
            new SKPoint(-area.Left, -area.Top));
    }

    /// <summary>
    /// What a drawing covers around its origin. Found on a small copy, so that clipped and blurred shapes count as they look.
    /// </summary>
    public static SKRectI? Covered(Action<Ink> draw)
    {
        const int side = 2 * Reach / Grain;
        using var small = new SKBitmap(side, side, SKColorType.Alpha8, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(small))
        {
            canvas.Clear();
            canvas.Scale(1f / Grain);
            canvas.Translate(Reach, Reach);
            draw(new Ink(canvas));
        }

        var alpha = small.GetPixelSpan();
        var (left, top, right, bottom) = (side, side, -1, -1);
        for (var y = 0; y < side; y++)
        {
            var row = alpha.Slice(y * small.RowBytes, side);
            var first = row.IndexOfAnyExcept((byte)0);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept((byte)0)));
            (top, bottom) = (Math.Min(top, y), y);
        }

        // With a pixel to spare on each side.
        return right < 0 ? null : new SKRectI((left - 1) * Grain - Reach, (top - 1) * Grain - Reach, (right + 2) * Grain - Reach,
            (bottom + 2) * Grain - Reach);
    }
}
