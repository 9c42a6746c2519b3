using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>Cloth that hangs between two edges, in folds, down to a waving hem.</summary>
public sealed record Drape(Curve Left, Curve Right, int Folds = 3)
{
    private const int Steps = 14;

    /// <summary>How far the hem sags in its middle, and how deep its waves are, as parts of the length.</summary>
    public float Sag { get; init; } = .05f;
    public float Waves { get; init; } = .022f;

    /// <summary>The hem ends in points.</summary>
    public bool IsTorn { get; init; }

    public Motif Motif { get; init; }

    /// <summary>The colour of a broad band above the hem, and of the cord along it.</summary>
    public Tone? Band { get; init; }
    public Tone? Cord { get; init; }

    public void Draw(Ink ink, Tone ground) => ink.Shape(Area(0, 1, 0, 1), ground, shadeStrength: .7f, inside: () =>
    {
        Motifs.Print(ink, Motif, ground, 34);
        if (Band is { } band) ink.Flat(Area(-.1f, 1.1f, .84f, 1.1f), band);
        if (Cord is { } cord) ink.Line("M" + Across(-.1f, 1.1f, Band is null ? .955f : .84f), cord.Top, 4.5f);
        for (var n = 0; n < Folds; n++)
        {
            var (u, wide, top) = ((n + .62f) / Folds, .3f / Folds, .08f + n * 7 % 3 * .13f);
            ink.Flat($"M{Along(u, top, 1.1f)}L{Along(u + wide, 1.1f, top, u)}Z", new SKColor(36, 14, 48, 74));
            ink.Stroke("M" + Along(u, top, 1.02f), ground.Dark(.62f).Bottom, 2.8f, 0, .7f);
            ink.Stroke("M" + Along(u - wide * 1.1f, top + .1f, .92f), new SKColor(255, 240, 210, 44), 8);
        }
    });

    /// <param name="u">From the left edge to the right one.</param>
    /// <param name="v">From the top to the hem.</param>
    private string Point(float u, float v)
    {
        var phase = u * Folds + .13f;
        var wave = IsTorn ? (MathF.Abs(phase * 2 % 1 - .5f) - .3f) * 14 : MathF.Sin(phase * MathF.Tau);
        v *= 1 + (Sag * 4 * u * (1 - u) + Waves * wave) * v;
        var point = Curve.Times(Left[v], 1 - u) + Curve.Times(Right[v], u);
        return $"{point.X:0.#} {point.Y:0.#}";
    }

    private string Area(float left, float right, float top, float bottom) =>
        $"M{Along(left, top, bottom)}L{Across(left, right, bottom)}L{Along(right, bottom, top)}L{Across(right, left, top)}Z";

    private string Along(float u, float from, float to, float? endU = null) =>
        Line(Steps, t => Point(float.Lerp(u, endU ?? u, t), float.Lerp(from, to, t)));

    private string Across(float from, float to, float v) => Line(Folds * 12, t => Point(float.Lerp(from, to, t), v));

    private static string Line(int steps, Func<float, string> point) =>
        string.Join('L', Enumerable.Range(0, steps + 1).Select(i => point(i / (float)steps)));
}
