/*
 * Prints a repeating pattern on cloth. Cloth draws a shape and calls Print while the canvas is
 * clipped to it; Print derives a colour from the ground, lays a staggered grid over the clip and
 * calls Draw at each point. Draw knows only one tile around the origin.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Old textile patterns.</summary>
public enum Motif { None, Waves, Checks, Stripes, Scales, Blossoms, Arrows, Flames, Stars }

public static class Motifs
{
    /// <summary>A shape of printed cloth; the print is close to the colour of its ground.</summary>
    public static void Cloth(this Ink ink, string shape, Tone ground, Motif motif, string? shade = null) =>
        ink.Shape(shape, ground, shade, shadeStrength: .5f, inside: () => Print(ink, motif, ground));

    /// <summary>Covers all that the canvas is clipped to.</summary>
    public static void Print(Ink ink, Motif motif, Tone ground, float size = 30)
    {
        if (motif == Motif.None) return;
        var isPale = ground.Top.Green > 200;
        // Pale grounds, with green above 200, are mixed with gold, because lightening them would
        // hardly show. The alpha of 120 lets the ground through.
        var colour = (isPale ? ground.Mixed(Palette.Gold, .7f).Bottom : ground.Light(.3f).Top).WithAlpha(120);
        ink.Canvas.GetLocalClipBounds(out var area);
        // Left and top are rounded down to whole tiles, so the print stays fixed to the origin
        // whatever the clip: with size 30, -47 becomes -60.
        area = new SKRect(MathF.Floor(area.Left / size) * size, MathF.Floor(area.Top / size) * size, area.Right, area.Bottom);
        var row = 0;
        // Rows are half a tile apart and every second one is shifted by half a tile. A tile holds
        // two rows, so the snapping keeps their parity.
        for (var y = area.Top; y < area.Bottom + size; y += size * .5f, row++)
            for (var x = area.Left + (row % 2 == 0 ? 0 : size / 2); x < area.Right + size; x += size)
                ink.At(x, y, () => Draw(ink, motif, size, colour));
    }

    /// <summary>
    /// Measures are shares of s, except the line widths of waves and flames.
    /// </summary>
    private static void Draw(Ink ink, Motif motif, float s, SKColor colour)
    {
        switch (motif)
        {
            case Motif.Waves:
                ink.Line($"M{-s * .5f} 0A{s * .5f} {s * .5f} 0 0 1 {s * .5f} 0M{-s * .25f} 0A{s * .25f} {s * .25f} 0 0 1 {s * .25f} 0",
                    colour, 1.8f);
                break;
            // Squares of half a tile, with the shifted rows, make a chequerboard.
            case Motif.Checks: ink.Flat(Box(-s * .25f, 0, s * .5f, s * .5f), colour); break;
            // A full tile high, since a column returns only in every second row; shorter ones
            // would leave gaps.
            case Motif.Stripes: ink.Flat(Box(-s * .08f, 0, s * .16f, s), colour); break;
            case Motif.Scales: ink.Flat($"M0 0L{s * .25f} {s * .5f}H{-s * .25f}Z", colour); break;
            case Motif.Blossoms:
                for (var i = 0; i < 5; i++) ink.At(0, 0, () => ink.Flat(Oval(0, -s * .17f, s * .1f, s * .14f), colour), angle: i * 72);
                break;
            case Motif.Arrows:
                ink.Flat($"M0 0L{s * .25f} {s * .25f}V{s * .5f}L0 {s * .25f}L{-s * .25f} {s * .5f}V{s * .25f}Z", colour);
                break;
            case Motif.Flames:
                ink.Stroke($"M0 {s * .5f}Q{-s * .4f} {s * .1f} {s * .05f} {-s * .3f}Q0 0 {s * .3f} {s * .2f}", colour, 4);
                break;
            case Motif.Stars: ink.Flat(Star(0, 0, s * .24f, 4, .35f), colour); break;
        }
    }
}
