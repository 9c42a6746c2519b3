using SkiaSharp;

namespace ONYR.Content.Build;

/// <summary>
/// Finds places for many rectangles on one sheet: each goes where its top edge ends up highest on the skyline of those before it.
/// </summary>
public static class AtlasPacker
{
    private const int LargestSide = 4096;

    /// <summary>Places are counted in cells of so many pixels.</summary>
    private const int Cell = 4;

    /// <summary>Free pixels around each, so that no neighbour shines through when it is drawn smaller.</summary>
    public const int Gap = 8;

    /// <summary>A place for each size, in their order, and the smallest sheet that was found for them.</summary>
    public static (SKPointI[] Places, SKSizeI Sheet) Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var cells = sizes.Select(size => new SKSizeI(Cells(size.Width), Cells(size.Height))).ToList();
        var side = Math.Sqrt(cells.Sum(size => (double)size.Width * size.Height));
        var sheets = Enumerable.Range(0, 24).Select(i => Math.Max(cells.Max(size => size.Width), (int)(side * (0.8 + i * 0.03)))).Distinct()
            .Where(width => width * Cell <= LargestSide).Select(width => PackInto(cells, width))
            .Where(sheet => sheet.Height * Cell <= LargestSide).ToList();
        if (sheets.Count == 0) throw new InvalidOperationException(
            $"{sizes.Count} pictures don't fit on one sheet of {LargestSide} x {LargestSide}; make two atlases of them.");
        var best = sheets.MinBy(sheet => sheet.Width * sheet.Height);
        return (Array.ConvertAll(best.Places, place => new SKPointI(place.X * Cell + Gap, place.Y * Cell + Gap)),
            new(best.Width * Cell, best.Height * Cell));
    }

    private static int Cells(int pixels) => (pixels + 2 * Gap + Cell - 1) / Cell;

    private static (SKPointI[] Places, int Width, int Height) PackInto(List<SKSizeI> sizes, int width)
    {
        var places = new SKPointI[sizes.Count];
        var skyline = new int[width];
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            var needed = sizes[i].Width;
            var (bestX, bestY) = (0, int.MaxValue);
            for (var x = 0; x + needed <= width; x++)
            {
                var y = Highest(skyline.AsSpan(x, needed), bestY);
                if (y < bestY) (bestX, bestY) = (x, y);
            }
            places[i] = new(bestX, bestY);
            skyline.AsSpan(bestX, needed).Fill(bestY + sizes[i].Height);
        }
        return (places, width, skyline.Max());
    }

    private static int Highest(ReadOnlySpan<int> part, int enough)
    {
        var highest = 0;
        foreach (var y in part)
        {
            if (y >= enough) return enough;
            highest = Math.Max(highest, y);
        }
        return highest;
    }
}
