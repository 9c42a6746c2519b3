using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>Long things that fly in the wind.</summary>
public static class Flourishes
{
    /// <summary>A ribbon that turns over so many times and shows its other side.</summary>
    public static void Ribbon(this Ink ink, string path, float width, Tone front, Tone back, int turns = 2, Tone? stripe = null)
    {
        var pieces = turns + .5f;
        foreach (var strand in Strand.Along(path, t => width * (.34f + .66f * MathF.Abs(MathF.Sin(t * pieces * MathF.PI)))))
            for (var n = 0; n <= turns; n++)
            {
                var (from, to) = (n / pieces, (n + 1) / pieces);
                ink.Shape(strand.Outline(from, to), n % 2 == turns % 2 ? front : back, shadeStrength: .4f, inside: () =>
                {
                    if (stripe is { } line) ink.Flat(strand.Outline(from, to, .45f, .68f) + strand.Outline(from, to, -.68f, -.45f), line);
                });
            }
    }

    /// <summary>Flames or jets of water that grow together, with a bright heart.</summary>
    public static void Tongues(this Ink ink, string path, float width, Tone outer, Tone heart, float flicker = 0)
    {
        var strands = Strand.Tapered(path, width, flicker: flicker);
        using var all = Strand.Joined(strands);
        var light = ink.Light;
        ink.Light = default;
        ink.Shape(all, outer, inside: () =>
        {
            foreach (var strand in strands) ink.Stroke(strand.Edge(0, 0, .86f), outer.Mixed(heart, .5f).Top, width * .56f, .5f);
            foreach (var strand in strands) ink.Stroke(strand.Edge(0, 0, .62f), heart.Top, width * .28f, .5f);
        });
        ink.Light = light;
    }

    /// <summary>Feathers or tails, one over the other, with tips of another colour.</summary>
    public static void Plumes(this Ink ink, string path, float width, Tone colour, Tone tip)
    {
        foreach (var strand in Strand.Along(path, t => width * MathF.Sin(MathF.Pow(t * .94f + .06f, 1.5f) * 3.14f)))
            ink.Shape(strand.Outline(), colour, shadeStrength: .5f, inside: () =>
            {
                ink.Flat(strand.Outline(.8f), tip);
                foreach (var side in (float[])[-.66f, 0, .66f]) ink.Stroke(strand.Edge(side, .66f, .9f), tip.Top, width * .26f);
            });
    }

    /// <summary>The same small thing at several places, each turned and sized a little differently.</summary>
    public static void Strew(this Ink ink, Action draw, params ReadOnlySpan<(float X, float Y)> places)
    {
        for (var n = 0; n < places.Length; n++) ink.At(places[n].X, places[n].Y, draw, n * 47 % 70 - 35, 1.15f - n * 3 % 5 * .11f);
    }
}
