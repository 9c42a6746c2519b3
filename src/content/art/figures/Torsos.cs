/*
 * Paints what a figure wears on its trunk, and the belt that goes with it. All maps a name to two
 * drawing steps, Body and Belt, kept apart because the skirt comes between them. A body starts
 * with Trunk, which fills the outline of the build and draws details inside it, and may then add a
 * collar, stole or bib on top. Fit and Gird stretch drawings made for one standard width to the
 * shoulders, or to the waist and hips. Later drawing covers earlier, so the order of calls is part
 * of the design.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What is worn on the trunk. The hip is the origin, the neck lies at -152.</summary>
public static class Torsos
{
    /// <summary>Each with its belt, which lies over the skirt.</summary>
    public static readonly IReadOnlyDictionary<string, (Action<Ink, Dress> Body, Action<Ink, Dress> Belt)> All =
        new Dictionary<string, (Action<Ink, Dress>, Action<Ink, Dress>)>
        {
            ["lames"] = (Lames, Rope),
            ["plate"] = (Plate, Sash),
            ["cuirass"] = (Cuirass, Sash),
            ["kimono"] = ((i, d) => Robe(i, d, d.Main, d.Motif, d.Second), Obi),
            ["haori"] = (Open, (i, d) => { Sash(i, d); Coat(i, d); }),
            ["shinobi"] = (Shinobi, Sash),
            ["priest"] = ((i, d) => Robe(i, d, d.Inner, Motif.None, d.Second), Sash),
            ["bare"] = (Bare, Rope),
            ["bib"] = (Bib, Sash),
            ["stole"] = (Stole, (i, d) => { Sash(i, d); Beads(i, d); }),
            ["court"] = (Court, Obi),
        };

    /// <summary>
    /// Girth scales the width alone, so a stout build gets a thicker neck but not a longer one. The
    /// shape reaches down to -112, 40 below the neck's own height, to overlap the trunk.
    /// </summary>
    public static void Neck(Ink ink, Dress d) => ink.At(3, 0, () =>
        ink.Shape("M-12 -190L-13 -156L-24 -144L2 -112L26 -144L14 -156L13 -190Z", d.Skin, "M-30 -200H30V-156Q4 -142 -30 -166Z", null, .6f),
        0, d.Build.Girth, 1);

    /// <summary>The trunk in a colour. What lies on it is drawn for shoulders 48 wide, and stretched to fit.</summary>
    private static void Trunk(Ink ink, Dress d, Tone tone, Motif motif, Action on) =>
        ink.Shape(d.Build.Outline, tone, shadeStrength: .8f, inside: () =>
        {
            // The motif is printed outside Fit, so broad shoulders don't distort its pattern. It
            // comes first, under the bust line and the details.
            Motifs.Print(ink, motif, tone);
            if (d.Build.HasBust) Fit(ink, d, () => ink.Stroke("M-30 -88Q-12 -72 6 -86M18 -84Q36 -72 52 -88", tone.Shade(.9f).Bottom, 6));
            Fit(ink, d, on);
        });

    /// <summary>
    /// Only x is scaled: with shoulders of 96 the factor is 2, and a point at x 30 lands at 60
    /// while its height stays. Fit must not be nested, or the stretch is applied twice.
    /// </summary>
    private static void Fit(Ink ink, Dress d, Action draw) => ink.At(0, 0, draw, 0, d.Build.Shoulder / 48, 1);

    /// <summary>Belts are drawn for a waist 36 wide.</summary>
    private static void Gird(Ink ink, Dress d, Action draw) => ink.At(0, 0, draw, 0, (d.Build.Waist * 2 + d.Build.Hips) / 108, 1);

    private static void Lames(Ink ink, Dress d)
    {
        Trunk(ink, d, d.Main, Motif.None, () =>
        {
            // Five rows, at -84, -67, -50, -33 and -16, each with six pairs of laces from x -48 to
            // 47. The row's curve sags by 7 in the middle, half of the 14 given to its control
            // point, and the laces start just below that, at y + 8.
            for (var y = -84; y < 0; y += 17)
            {
                ink.Line($"M-66 {y}Q8 {y + 14} 66 {y}", d.Main.Dark(.6f).Bottom, 3);
                for (var x = -48; x < 60; x += 19) ink.Line($"M{x} {y + 8}v8m4 0v-8", d.Trim.Top, 1.8f);
            }
            ink.Shape("M-70 -170H70V-126Q8 -112 -70 -126Z", d.Leather);
            ink.Shape("M-40 -128Q8 -116 50 -128L60 -92Q8 -68 -52 -92Z", d.Main, light: "M-34 -120L-18 -117L-28 -90L-42 -95Z");
            ink.Line("M-46 -96Q8 -75 56 -96M-30 -126L-26 -150M38 -126L32 -150", d.Trim.Top, 4);
            ink.Shape(Star(9, -101, 12, 5, .6f), d.Trim);
        });
        // Collar calls Fit itself, so it stands after Trunk and not among the details, which are
        // already stretched.
        Collar(ink, d, d.Second);
    }

    private static void Plate(Ink ink, Dress d)
    {
        Trunk(ink, d, d.Leather, Motif.None, () =>
        {
            // The lower plate comes first, so that the breastplate covers its upper edge.
            ink.Shape("M-50 -70L10 -50L56 -70V-40L10 -22L-50 -40Z", d.Main);
            ink.Shape("M-56 -140H60L66 -88L10 -56L-56 -88Z", d.Main, "M10 -150V-50H70V-150Z", "M-36 -124L-20 -120L-22 -84L-36 -92Z", .4f);
            ink.Line("M-50 -92L10 -63L60 -92M-44 -134Q8 -106 50 -132", d.Trim.Top, 4);
            ink.Shape(Star(10, -96, 15, 4, .5f), d.Second);
        });
        Collar(ink, d, d.Second);
    }

    private static void Cuirass(Ink ink, Dress d)
    {
        Trunk(ink, d, d.Inner, Motif.None, () =>
        {
            // The straps end at -116, a little below the top of the breastplate, which is drawn
            // next and hides their ends.
            ink.Line("M-30 -116L-24 -152M38 -116L28 -152", d.Leather.Top, 8);
            ink.Cloth("M-56 -118Q-20 -126 8 -110Q36 -126 66 -116L60 -40H-56Z", d.Main, d.Motif);
            ink.Line("M-52 -112Q-20 -120 8 -104Q36 -120 62 -110M-40 -66Q8 -52 46 -66", d.Trim.Top, 4);
        });
        Collar(ink, d, d.Second);
    }

    private static void Robe(Ink ink, Dress d, Tone cloth, Motif motif, Tone collar)
    {
        Trunk(ink, d, cloth, motif, () => ink.Stroke("M-34 -108Q-26 -80 -12 -62M40 -76L26 -58", cloth.Dark(.45f).Bottom, 2.6f));
        Wrap(ink, d, collar);
    }

    private static void Court(Ink ink, Dress d)
    {
        Trunk(ink, d, d.Main, d.Motif, () => { });
        // The widest collar is drawn first and each narrower one on top, which leaves a band of
        // every colour showing. For shoulders of 48 the left edge, at -25 in Wrap, lands at -45.5,
        // then at -34.25, and at last at -25.
        foreach (var (tone, width) in ((Tone, float)[])[(d.Trim, 1.9f), (d.Inner, 1.45f)])
            ink.At(2, 0, () => Wrap(ink, d, tone), 0, width, 1);
        Wrap(ink, d, d.Second);
    }

    private static void Stole(Ink ink, Dress d)
    {
        Robe(ink, d, d.Main, Motif.None, d.Inner);
        Fit(ink, d, () =>
        {
            ink.Cloth("M26 -150L48 -138Q56 -90 40 -30H-38L-44 -78Q6 -90 26 -150Z", d.Second, Motif.Checks);
            ink.Line("M28 -144Q8 -86 -40 -73", d.Trim.Top, 5);
            ink.Shape(Circle(30, -112, 9), d.Trim);
        });
    }

    /// <summary>Under an open coat: a chest bound with white cloth.</summary>
    private static void Open(Ink ink, Dress d) => Trunk(ink, d, d.Inner, Motif.None, () =>
    {
        ink.Flat("M-30 -170H34V-112Q6 -104 -30 -112Z", d.Skin);
        // The first band follows the lower edge of the bare skin above, and so hides the seam
        // between skin and cloth.
        ink.Line("M-30 -112Q6 -104 36 -112M-30 -98L40 -86M-30 -72L40 -84M-30 -66L40 -54", d.Inner.Dark(.5f).Bottom, 2);
        ink.Stroke("M-14 -142L0 -137M22 -142L9 -137", d.Skin.Dark(.4f).Bottom, 2.4f);
    });

    private static void Coat(Ink ink, Dress d)
    {
        // The coat takes its measures from the build directly, without Fit. Wind moves only the
        // near front: at a wind of 1 its outer hem goes 34 to the left and its inner hem 17.
        var (s, h, blown) = (d.Build.Shoulder, d.Build.Hips, d.Wind * 34);
        var near = new Drape(new(-s, -139, -s - 6, -60, -h - 22 - blown, 34), new(-14, -157, -17, -60, -24 - blown * .5f, 44), 1);
        var far = new Drape(new(19, -157, 30, -60, h - 6, 40), new(s - 1, -138, s + 7, -60, h + 22, 30), 1);
        foreach (var front in (Drape[])[far, near]) (front with { Motif = d.Motif, Cord = d.Trim }).Draw(ink, d.Main);
        // These end points repeat the inner edges of both fronts. Change them together, or the
        // lapels come loose from the coat in the wind.
        ink.Ribbon($"M-15 -158Q-14 -60 {-24 - blown * .5f} 42M20 -158Q30 -60 {h - 6} 38", 12, d.Second, d.Second, 0);
    }

    private static void Shinobi(Ink ink, Dress d)
    {
        Trunk(ink, d, d.Main, d.Motif, () => ink.Shape("M-22 -160L6 -92L28 -160Z", d.Skin, inside: () =>
        {
            // Two slanting lines per step, one each way, make a net. They run from -156 to -92,
            // the height where the opening in the cloth comes to its point.
            for (var x = -50; x < 40; x += 8) ink.Line($"M{x} -156l40 64M{x + 40} -156l-40 64", d.Leather.Bottom, 1.6f);
        }));
        Fit(ink, d, () => ink.Shape("M-26 -152L-18 -158L10 -96L4 -86ZM32 -152L24 -158Q10 -100 -26 -52L-16 -48Q20 -96 32 -152Z", d.Second));
    }

    private static void Bare(Ink ink, Dress d) => Trunk(ink, d, d.Skin, Motif.None, () =>
    {
        ink.Stroke("M-40 -100Q-18 -84 5 -98Q26 -84 46 -100M5 -128V-56M-12 -72Q5 -66 22 -72M-26 -140L0 -134M32 -140L10 -134",
            d.Skin.Dark(.5f).Bottom, 2.8f);
        ink.Cloth("M22 -166H70V20H-70V-44Q10 -60 22 -166Z", d.Main, d.Motif);
        ink.Line("M24 -162Q12 -60 -66 -42", d.Second.Top, 8);
    });

    private static void Bib(Ink ink, Dress d)
    {
        Robe(ink, d, d.Main, d.Motif, d.Inner);
        Fit(ink, d, () =>
        {
            // The straps begin just below the bib's top edge, so the leather drawn after them
            // covers their ends.
            ink.Line("M-16 -116L-18 -154M26 -116L24 -154", d.Leather.Top, 5);
            ink.Shape("M-18 -120H28Q30 -84 38 -66V-20H-34V-66Q-20 -84 -18 -120Z", d.Leather);
            ink.Line(Circle(4, -84, 12), d.Inner.Top, 3);
        });
    }

    /// <summary>The two crossed collars of a robe, its left side over its right.</summary>
    private static void Wrap(Ink ink, Dress d, Tone collar) => Fit(ink, d, () =>
    {
        ink.Flat("M-16 -159L5 -116L22 -159Z", d.Skin.Shade(.25f));
        ink.Shape("M-25 -154L-15 -161Q-2 -128 16 -108L8 -96Q-14 -120 -25 -154Z", collar, shadeStrength: .3f);
        // Drawn after the other strip, so it lies on top where they cross. Swapping the two would
        // close the robe the wrong way round.
        ink.Shape("M30 -154L20 -161Q8 -112 -28 -62L-16 -56Q22 -104 30 -154Z", collar, shadeStrength: .3f);
        ink.Line("M-13 -157Q-6 -138 5 -124Q14 -140 18 -157", Palette.White, 3);
    });

    private static void Collar(Ink ink, Dress d, Tone tone) =>
        Fit(ink, d, () => ink.Shape("M-19 -164L-28 -146Q-8 -132 6 -126Q20 -132 32 -146L24 -164Q4 -146 -19 -164Z", tone));

    private static void Obi(Ink ink, Dress d) => Gird(ink, d, () =>
    {
        ink.Shape("M-35 -68Q4 -58 38 -68L40 -16Q4 -6 -39 -16Z", d.Second, inside: () => ink.Line("M-36 -63Q4 -53 38 -63", d.Inner.Top, 6));
        ink.Line("M-36 -36Q4 -26 38 -36M8 -30Q-2 -10 0 14M10 -30Q20 -10 16 8", d.Trim.Top, 4);
        ink.Shape(Star(9, -31, 10, 5, .6f), d.Trim);
    });

    /// <summary>
    /// Gird counts the waist twice and the hips once: 36 for both gives 108 / 108, so no stretch.
    /// Wind carries the two tails to the left by different amounts, 40 and 24 at a wind of 1, which
    /// spreads them; the oval knot comes last to hide where they start.
    /// </summary>
    private static void Sash(Ink ink, Dress d) => Gird(ink, d, () =>
    {
        ink.Shape("M-37 -42Q4 -32 39 -42L42 -8Q4 4 -41 -8Z", d.Second);
        ink.Stroke("M-34 -28Q0 -16 36 -28", d.Second.Dark(.5f).Bottom, 3);
        ink.Ribbon($"M-14 -18Q-20 20 {-30 - d.Wind * 40} 62M-12 -18Q-2 16 {-6 - d.Wind * 24} 50", 17, d.Second, d.Second, 0);
        ink.Shape(Oval(-13, -19, 10, 9), d.Trim);
    });

    /// <summary>A thick twisted cord with a knot in front.</summary>
    private static void Rope(Ink ink, Dress d) => Gird(ink, d, () =>
    {
        // Seven slanted twists from right to left, each over its right neighbour. The square of x
        // lifts the ends: the middle lies at -14, those at 36 and -36 near -21.8, so the cord sags
        // in front.
        for (var x = 36; x >= -36; x -= 12) ink.At(x, -14 - x * x * .006f, () => ink.Shape(Oval(0, 0, 8, 13), d.Inner), 28);
        ink.Ribbon($"M4 -12Q-4 16 {-10 - d.Wind * 24} 48M8 -12Q18 12 {16 - d.Wind * 16} 42", 13, d.Inner, d.Inner, 0);
        ink.Shape(Circle(6, -13, 10), d.Second);
    });

    private static void Beads(Ink ink, Dress d)
    {
        // The cord is measured from the shoulders instead of being stretched by Fit, which would
        // turn the round beads into ovals.
        var cord = new Curve(-d.Build.Shoulder * .52f, -146, 4, -78, d.Build.Shoulder * .6f, -146);
        // Thirteen beads, with n = 6 as the large one in the middle. Dividing by 12f keeps the
        // fraction; a whole division would put the first twelve on one spot.
        for (var n = 0; n <= 12; n++)
            ink.Shape(Circle(cord[n / 12f].X, cord[n / 12f].Y, (n == 6 ? 9 : 6.5f) * d.Build.Girth),
                n == 6 ? d.Trim : d.Leather.Light(.15f));
    }
}
