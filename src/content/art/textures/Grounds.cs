using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>What lies behind a portrait or a thing.</summary>
public static class Grounds
{
    /// <summary>Rays from the middle, in the colour of an attribute.</summary>
    public static void Rays(Ink ink, int size, Tone tone)
    {
        using (var paint = Ink.Fill(tone.Light(.55f), new SKRect(0, 0, size, size))) ink.Canvas.DrawRect(0, 0, size, size, paint);
        var (middle, soft) = (size / 2f, tone.Light(.3f).Alpha(.55f));
        for (var n = 0; n < 12; n++)
        {
            var (a, b) = (n * MathF.PI / 6, n * MathF.PI / 6 + .26f);
            ink.Flat(
                $"M{middle} {middle}L{middle + size * MathF.Cos(a)} {middle + size * MathF.Sin(a)}"
                    + $"L{middle + size * MathF.Cos(b)} {middle + size * MathF.Sin(b)}Z",
                soft);
        }
    }

    /// <summary>Paper with a brushed disc, for things.</summary>
    public static void Disc(Ink ink, int size, Tone tone)
    {
        using (var paint = Ink.Fill(Palette.Paper, new SKRect(0, 0, size, size))) ink.Canvas.DrawRect(0, 0, size, size, paint);
        ink.Flat(Circle(size / 2f, size / 2f, size * .4f), tone.Light(.5f));
    }
}
