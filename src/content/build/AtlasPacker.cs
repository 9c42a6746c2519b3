using System;
using System.Collections.Generic;
using System.Linq;
using SkiaSharp;

namespace ONYR.Content.Build;

/// <summary>Finds places for many rectangles on one sheet: each goes where its top edge ends up highest on the skyline of those before it.</summary>
public static class AtlasPacker
{
    private const int LargestSide = 4096;

    /// <summary>Free pixels around each, so that no neighbour shines through when it is drawn smaller.</summary>
    public const int Gap = 8;

    /// <summary>A place for each size, in their order, and the sheet's size.</summary>
    public static (SKPointI[] Places, SKSizeI Sheet) Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var area = sizes.Sum(size => (long)(size.Width + Gap) * (size.Height + Gap));
        var widest = sizes.Max(size => size.Width) + Gap;
        for (var width = 64; width <= LargestSide; width *= 2)
        {
            if (width < widest + Gap || (long)width * width < area) continue;
            var (places, height) = PackInto(sizes, width);
            if (height <= width) return (places, new(width, (height + 3) / 4 * 4));
        }
        throw new InvalidOperationException($"{sizes.Count} pictures don't fit on one sheet of {LargestSide} x {LargestSide}; make two atlases of them.");
    }

    private static (SKPointI[] Places, int Height) PackInto(IReadOnlyList<SKSizeI> sizes, int width)
    {
        var places = new SKPointI[sizes.Count];
        var skyline = new int[width];
        Array.Fill(skyline, Gap);
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            var needed = sizes[i].Width + Gap;
            var (bestX, bestY) = (0, int.MaxValue);
            for (var x = Gap; x + needed <= width; x++)
            {
                var y = Highest(skyline.AsSpan(x, needed), bestY);
                if (y < bestY) (bestX, bestY) = (x, y);
            }
            places[i] = new(bestX, bestY);
            skyline.AsSpan(bestX, needed).Fill(bestY + sizes[i].Height + Gap);
        }
        return (places, skyline.Max());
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
