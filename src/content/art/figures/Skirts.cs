/*
 * Draws the cloth and plates below the waist, each kind a function found in All by its name. Most
 * kinds start from Around, which derives a left and a right edge from the legs, the build and the
 * wind; they then adjust the resulting drape and draw it. Later calls paint over earlier ones, so
 * the order within a method decides which layer is in front.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What hangs from the hip in front of the legs, and follows them.</summary>
public static class Skirts
{
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["tassets"] = Tassets,
        ["long"] = (i, d) => Robe(i, d, 8),
        ["gown"] = Gown,
        ["short"] = (i, d) => (Around(d, .34f, 26) with { Folds = 5, Motif = d.Motif, Band = d.Second, Cord = d.Trim }).Draw(i, d.Main),
        ["tails"] = Tails,
        ["apron"] = Apron,
        ["hakama"] = Hakama,
        ["none"] = (i, d) => (Around(d, .2f, 10) with { Folds = 2, Motif = d.Motif }).Draw(i, d.Main),
    };

    /// <summary>Cloth around both legs, down to that part of their length and so much wider at the hem.</summary>
    private static Drape Around(Dress d, float length, float flare)
    {
        var (near, far, leg) = (d.NearLeg.Until(length), d.FarLeg.Until(length), 25 * d.Build.Girth);
        var waist = (d.Build.Waist + d.Build.Hips) / 2 + 2;
        // Only the left edge takes the wind, and longer cloth takes more of it. For "short" at
        // full wind the left hem flares by 26 + 60 * .34 = 46.4, the right one by 26 * .8 = 20.8.
        return new(Side(-1, flare + d.Wind * 60 * length), Side(1, flare * .8f));

        Curve Side(int side, float wider)
        {
            var (middle, end) = (Outer(near.Middle, far.Middle, side), Outer(near.End, far.End, side));
            return new(new(side * waist, -20), middle + new SKPoint(side * (leg + 6 + wider * .25f), -middle.Y * .2f),
                end + new SKPoint(side * (leg + wider), -wider * .2f));
        }

        // However the legs cross, the cloth falls over the hips.
        SKPoint Outer(SKPoint a, SKPoint b, int side)
        {
            // Takes the leg that lies further out on this side, which may be either one when they
            // cross. With hips of 40, side -1 and legs at x = -10 and 30, it picks -10 and then
            // widens it to -18, the least that the hips allow.
            var point = a.X * side > b.X * side ? a : b;
            return point with { X = side * MathF.Max(point.X * side, d.Build.Hips * .45f) };
        }
    }

    private static void Robe(Ink ink, Dress d, float flare)
    {
        var robe = Around(d, .95f, flare) with { Motif = d.Motif, Band = d.Second, Cord = d.Trim, Sag = .03f, Waves = .012f };
        robe.Draw(ink, d.Main);
        // The edge at which the robe is wrapped.
        var edge = robe.Right.Shifted(-14, -26, -44);
        new Drape(edge.Shifted(-2, -5, -14), edge.Shifted(2, 4, 8), 1) { Sag = 0, Waves = 0 }.Draw(ink, d.Inner);
    }

    /// <summary>Robes in layers, which open over a divided skirt and spread on the ground.</summary>
    private static void Gown(Ink ink, Dress d)
    {
        var all = Around(d, 1, 70);
        (Around(d, .98f, 10) with { Folds = 4 }).Draw(ink, d.Second);
        // Each layer opens 10 units wider at the hem than the one before, so a strip of the
        // earlier tones stays visible along the opening. Changing the order would hide them. Only
        // the last layer, with back = 20, carries the motif.
        foreach (var (tone, back) in ((Tone, float)[])[(d.Trim, 0), (d.Inner, 10), (d.Main, 20)])
        {
            var motif = back > 10 ? d.Motif : Motif.None;
            var (left, right) = (d.NearLeg.Shifted(16, 8 - back * .6f, -10 - back), d.FarLeg.Shifted(-8, back * .6f, 16 + back));
            new Drape(right with { Start = new(6, -20) }, all.Right, 1) { Motif = motif }.Draw(ink, tone);
            new Drape(all.Left, left with { Start = new(2, -20) }, 2) { Motif = motif }.Draw(ink, tone);
        }
    }

    private static void Tails(Ink ink, Dress d)
    {
        var all = Around(d, .8f, 34);
        (Around(d, .24f, 6) with { Folds = 3 }).Draw(ink, d.Leather);
        foreach (var tail in (Drape[])[new(all.Right.Shifted(-18, -30, -44), all.Right, 1),
            new(all.Left, all.Left.Shifted(22, 44, 70), 2)])
            (tail with { Motif = d.Motif, Band = d.Second, Cord = d.Trim }).Draw(ink, d.Main);
    }

    private static void Apron(Ink ink, Dress d)
    {
        (Around(d, .26f, 12) with { Motif = d.Motif }).Draw(ink, d.Main);
        // The hem lies about at the knee of a straight leg. Wind pushes it to the left, and the
        // emblem follows by .3 of that, since it sits higher on the cloth.
        var (half, length, blown) = (d.Build.Waist * .8f, 132 * d.Build.Legs, d.Wind * -24);
        new Drape(new(-half, -16, -half - 3, length / 2, blown - half - 4, length),
            new(half + 4, -16, half + 8, length / 2, blown + half + 10, length), 2)
        { Cord = d.Inner }.Draw(ink, d.Second);
        ink.Line(Circle(3 + blown * .3f, length * .52f, 15) + Star(3 + blown * .3f, length * .52f, 8, 4), d.Inner.Top, 3);
    }

    private static void Hakama(Ink ink, Dress d)
    {
        var wide = d.Build.Girth * .5f + .66f;
        // Dark cloth between the thighs goes first, so that no gap shows where the trouser legs
        // part. The far leg follows, then the near one over it.
        new Drape(d.NearLeg.Until(.5f), d.FarLeg.Until(.5f), 2) { Sag = -.1f }.Draw(ink, d.Second.Shade(.5f));
        foreach (var leg in (Curve[])[d.FarLeg, d.NearLeg])
        {
            var line = leg.Until(.93f) with { Start = new(leg.Start.X * .6f, -22) };
            var top = d.Build.Hips * .6f;
            new Drape(line.Beside(-top, -38 * wide, -46 * wide - d.Wind * 16), line.Beside(top, 36 * wide, 42 * wide))
            { Sag = .02f, Waves = .01f, Cord = d.Trim }.Draw(ink, d.Second);
        }
    }

    private static void Tassets(Ink ink, Dress d)
    {
        (Around(d, .36f, 14) with { Folds = 4, Cord = d.Trim }).Draw(ink, d.Second);
        // The side plates lean out 14 degrees more than their leg, and the middle one takes the
        // mean of both swings. It comes last and so covers the inner edges of the others.
        var (near, far, wide) = (Swing(d.NearLeg), Swing(d.FarLeg), d.Build.Hips / 42);
        foreach (var (x, turn) in ((float, float)[])[(28, far - 14), (-28, near + 14), (2, (near + far) / 2)])
            ink.At(x * wide, -12, () =>
            {
                for (var n = 3; n >= 0; n--)
                {
                    var (half, y) = (18 + n * 2.4f, n * 19);
                    ink.Shape($"M{-half} {y}H{half}L{half + 2} {y + 22}Q0 {y + 28} {-half - 2} {y + 22}Z", n == 3 ? d.Trim : d.Main);
                    if (n < 3) ink.Line($"M-9 {y + 9}v10M9 {y + 9}v10", d.Trim.Top, 2.6f);
                }
            }, turn, wide, 1);

        // Radians times 57.3 would be degrees; 46 lets a plate follow about .8 of the thigh's
        // swing. A thigh 30 degrees to the right gives -24, negative because positive turns are
        // clockwise.
        static float Swing(Curve leg) => -MathF.Atan2(leg.Middle.X - leg.Start.X, leg.Middle.Y - leg.Start.Y) * 46;
    }
}
