/*
 * Paints what hangs, flies or is carried behind a figure. A caller takes a delegate from All by
 * name and runs it with an Ink and a Dress, whose colours, build and wind shape the result. Cloth
 * is made of Drape values or of ribbons along a path, and carried things of plain shapes. Some
 * entries combine two helpers, such as a scarf and a quiver, and the one called first lies
 * underneath. A Dress altered by "with" is a copy, so the caller's own keeps its wind.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What is worn behind the body. The hip is the origin. Rarer units are given what takes more room.</summary>
public static class Capes
{
    /// <summary>
    /// Cloak only builds a shape, so an entry can alter it before drawing: rags tear it, change its
    /// folds and drop the cord. Mantle and scarf set their own wind, whatever the dress has.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["none"] = (_, _) => { },
        ["mantle"] = (i, d) => Cloak(d with { Wind = 1.5f }, 200).Draw(i, d.Second),
        ["cape"] = (i, d) => Lined(i, d, Cloak(d, 350)),
        ["rags"] = (i, d) => (Cloak(d, 320) with { IsTorn = true, Folds = 5, Cord = null }).Draw(i, d.Second),
        ["scarf"] = (i, d) => Scarf(i, d with { Wind = .9f }, .74f),
        ["streamers"] = (i, d) => Scarf(i, d, 1),
        ["banner"] = Banner,
        ["ribbon"] = (i, d) => { SashEnds(i, d); Bow(i, d, .72f); },
        ["butterfly"] = (i, d) => Bow(i, d, 1.25f),
        ["tails"] = FoxTails,
        ["wings"] = Wings,
        ["shawl"] = Shawl,
        ["rope"] = Rope,
        ["pack"] = Pack,
        ["quiver"] = (i, d) => { Scarf(i, d, .95f); Quiver(i, d); },
        ["parasol"] = Parasol,
        ["scroll"] = Scroll,
    };

    private static Drape Cloak(Dress d, float length)
    {
        // Wind counts in proportion to length. For a length of 350 and no wind the left edge ends
        // at (-s - 84, 200); a wind of .5 makes blown 175 and moves that end to about (-s - 161,
        // 112), out and up. The right edge is only drawn inwards, from s + 70 to about s + 10, and
        // keeps its height.
        var (s, blown) = (d.Build.Shoulder, d.Wind * length);
        var left = new Curve(-s, -142, -s - length * .16f - blown * .3f, length * .42f - 140 - blown * .22f,
            -s - length * .24f - blown * .44f, length - 150 - blown * .5f);
        var right = new Curve(s, -142, s + length * .12f, length * .5f - 140, s + length * .2f - blown * .34f, length - 146);
        return new(left, right, 4) { Motif = d.Motif, Cord = d.Trim, Waves = .035f, Sag = .08f };
    }

    private static void Lined(Ink ink, Dress d, Drape cloak)
    {
        cloak.Draw(ink, d.Second);
        // A lighter strip follows the cloak's left edge like a turned-over lining. It is built
        // from that same edge, so it keeps up with any wind, and is drawn second to lie on top.
        new Drape(cloak.Left.Shifted(-4, -10, -4), cloak.Left.Shifted(14, 26, 20), 1) { Cord = d.Trim }.Draw(ink, d.Second.Light(.18f));
    }

    private static void Scarf(Ink ink, Dress d, float size) => ink.At(-6, -148, () =>
    {
        // The ends fly to the left, so a negative turn lowers them. A wind of 1 gives no droop, .9
        // gives 4.6 degrees and none at all gives 46.
        var droop = (1 - d.Wind) * 46;
        ink.At(0, 0, () => ink.Ribbon("M0 0C-60 30 -90 70 -140 60S-200 60 -236 100", 40, d.Second, d.Second.Dark(.3f), 2, d.Trim), -droop);
        ink.At(0, 0, () => ink.Ribbon("M0 0C-70 -10 -100 20 -150 -6S-220 -40 -262 -10", 44, d.Second, d.Second.Dark(.3f), 2, d.Trim),
            -droop);
    }, 0, size);

    /// <summary>They fly clear of even the widest sleeve.</summary>
    private static void SashEnds(Ink ink, Dress d) => ink.Ribbon(
        "M0 -36C-60 -10 -100 10 -134 -20S-170 -70 -196 -58M0 -30C-50 20 -90 62 -128 46S-168 20 -190 40", 30, d.Second, d.Inner, 2, d.Trim);

    private static void Bow(Ink ink, Dress d, float size) => ink.At(0, -40, () =>
    {
        ink.Ribbon("M0 0C-60 40 -90 60 -110 110S-150 160 -170 170M0 0C60 40 86 70 90 110S110 150 124 170", 36, d.Second, d.Inner, 2,
            d.Trim);
        // The loops follow the ribbons to cover their start. With .85 against -1 the right one is
        // a little narrower than the left.
        foreach (var side in (float[])[.85f, -1])
            ink.At(0, 0, () =>
            {
                ink.Shape("M0 0Q40 -96 112 -100Q140 -60 124 -14Q70 14 0 0Z", d.Second);
                ink.Stroke("M20 -10Q60 -60 108 -76M24 -4Q80 -16 114 -36", d.Trim.Top, 4);
            }, 0, side, 1);
    }, 0, size);

    /// <summary>The floating shawl of heavenly dancers.</summary>
    private static void Shawl(Ink ink, Dress d) => ink.Ribbon(
        "M0 -262C-130 -280 -170 -170 -110 -80S-120 40 -176 70S-190 170 -236 176M0 -262"
            + "C120 -276 170 -180 116 -84S120 30 164 60S170 150 206 160",
        38, d.Second.Light(.3f), d.Inner, 3, d.Trim);

    private static void Scroll(Ink ink, Dress d)
    {
        const string way = "M0 -40C-120 -30 -190 -110 -160 -200S-20 -330 80 -290S200 -150 150 -60S150 100 200 130";
        ink.Ribbon(way, 54, Palette.Paper, d.Second, 2, d.Trim);
        var line = Strand.Along(way, _ => 22)[0];
        // Lines of writing cross the paper at 14 places before t = .34 and at 6 after .87; the
        // stretch between stays blank. They follow the same path as the ribbon and are narrower
        // than it, which leaves a margin.
        for (var t = .06f; t < 1; t += .021f)
            if (t is < .34f or > .87f) ink.Line(line.Outline(t, t), Palette.SoftInk, 2.6f);
    }

    /// <summary>The great knotted rope of a strong man.</summary>
    private static void Rope(Ink ink, Dress d)
    {
        // The path has two parts, so this runs once for each loop, left and right.
        foreach (var loop in Strand.Along("M0 -110C-200 -130 -190 -320 -80 -270Q-20 -220 0 -110M0 -110C200 -130 190 -320 80 -270"
            + "Q20 -220 0 -110", _ => 30))
        {
            ink.Shape(loop.Outline(), d.Inner, shadeStrength: .3f, inside: () =>
            {
                // Twelve bands, each 1/24 of the loop long, with gaps of the same length between
                // them. The f in 48f matters: whole-number division would make every bound 0.
                for (var n = 0; n < 48; n += 4) ink.Flat(loop.Outline(n / 48f, (n + 2) / 48f), d.Second);
            });
            ink.At(loop[.25f].X, loop[.25f].Y, () => ink.Shape("M-8 8H10V30H20V54H10V80H-10V56H0V34H-8Z", Palette.White));
        }
    }

    /// <summary>A traveller's frame, with scrolls on it.</summary>
    private static void Pack(Ink ink, Dress d) => ink.At(-d.Build.Shoulder * .7f, -110, () =>
    {
        // The scrolls come before the frame, which hides their lower ends: they reach down to -44
        // and it begins at -70.
        foreach (var (x, turn) in ((float, float)[])[(-34, -16), (-12, -4), (12, 8)])
            ink.At(x, -60, () => { ink.Shape(Box(-4, -64, 8, 20), d.Trim); ink.Shape(Box(-10, -54, 20, 70, 4), Palette.Paper); }, turn);
        ink.Shape(Box(-54, -70, 100, 150, 6), Palette.Named("#A87A4E"));
        ink.Line("M-52 -44H44M-52 10H44M-52 56H44", d.Second.Top, 7);
    }, -8, (d.Build.Girth + 1) / 2.2f);

    private static void Banner(Ink ink, Dress d)
    {
        // The cloth is drawn to the left of its pole. For x = 20 the last factor but one is -1 and
        // turns it to the right; for x = -20 it is 1, so both banners fly outwards.
        foreach (var (x, turn) in ((float, float)[])[(20, 20), (-20, -22)])
            ink.At(x, -60, () =>
            {
                ink.Shape(Box(-4, -310, 8, 320) + Box(-74, -302, 74, 7), d.Leather);
                new Drape(new(-72, -296, -82, -210, -76, -130), new(-5, -296, -7, -210, -5, -126), 1) { Band = d.Inner }
                    .Draw(ink, d.Second);
                ink.Shape(Circle(-40, -246, 21), d.Inner);
                ink.Flat(Star(-40, -246, 15, 3, .4f), d.Second);
            }, turn, -MathF.Sign(x), 1);
        // The pack goes on last and covers the feet of the poles.
        Pack(ink, d);
    }

    private static void Quiver(Ink ink, Dress d) => ink.At(6, -90, () =>
    {
        foreach (var turn in (float[])[-12, 0, 12])
            ink.At(0, 0, () => { ink.Line("M0 0V-150", Palette.Ink, 4); ink.Plumes("M0 -112V-166", 18, Palette.Paper, d.Second); }, turn);
        // Painted after the arrows, so that only what rises above -84 shows.
        ink.Shape(Box(-20, -84, 40, 180, 8), d.Leather);
    }, 36);

    private static void Parasol(Ink ink, Dress d) => ink.At(-54, -196, () =>
    {
        ink.Shape(Star(0, 0, 158, 20, .96f), d.Second, inside: () =>
        {
            ink.Line(Circle(0, 0, 96), d.Inner.Top, 26);
            // Ten lines run right across, 18 degrees apart, and so make twenty ribs, as many as
            // the canopy has points. A change to one number needs the other.
            for (var n = 0; n < 10; n++) ink.At(0, 0, () => ink.Line("M0 -160V160", d.Second.Dark(.5f).Bottom, 2.2f), n * 18);
        });
        ink.Shape(Circle(0, 0, 16), d.Trim);
    }, -20, 1, .9f);

    private static void FoxTails(Ink ink, Dress d) => ink.Plumes(
        "M0 0C60 -60 170 -130 140 -290M0 0C-60 -70 -170 -130 -150 -300M0 0C110 -10 220 -60 226 -200M0 0C-110 -10 -230 -60 -246 -200"
        + "M0 0C90 50 190 50 246 -50M0 0C-90 60 -200 50 -262 -50M0 0C-50 90 -140 150 -230 100", 88, d.Inner, d.Main);

    private static void Wings(Ink ink, Dress d)
    {
        foreach (var side in (float[])[.9f, -1])
            ink.At(side * 14, -110, () =>
            {
                // Three layers, from the back: seven long feathers, five shorter ones over their
                // roots, and one along the upper edge that covers where both begin.
                ink.Plumes("M30 0Q60 60 70 130M50 -20Q100 40 126 112M70 -50Q140 0 178 74M90 -80Q170 -50 222 16M100 -110Q190 -104 250 -56"
                    + "M110 -130Q196 -154 260 -140M110 -140Q180 -190 240 -222", 46, Palette.Paper, d.Trim);
                ink.Plumes("M20 -10Q46 20 56 66M40 -40Q86 -10 112 36M60 -70Q120 -56 156 -14M80 -104Q140 -108 184 -84M90 -126"
                    + "Q140 -150 184 -156",
                    40, Palette.White, Palette.White);
                ink.Plumes("M0 10Q30 -110 140 -160", 48, Palette.White, Palette.White);
            }, 0, side, 1);
    }
}
