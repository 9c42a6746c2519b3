/*
 * Builds the furnishings of a hall and a theatre as props. Each property makes a new record on
 * every read, and the drawing runs only when something calls its Draw. Foot level is y 0 and up is
 * negative, so a top lies at foot minus height. Later strokes cover earlier ones, which makes the
 * order of the calls the order of depth. Lamps are listed apart from the drawing, in the same
 * units, so a lantern that moves must take its lamp along.
 */
using static ONYR.Content.Art.Outlines;
using static ONYR.Content.Art.Props.Craft;

namespace ONYR.Content.Art.Props;

/// <summary>What stands in the practice hall and in the theatre.</summary>
public static class Furniture
{
    public static Prop Dummy => new("dummy", ink =>
    {
        ink.Pole("M-34 0H34M0 0V-60M-52 -102H52", Wood, 9);
        ink.Shape(Box(-23, -128, 46, 88, 12), Straw, Box(9, -130, 30, 96), shadeStrength: .5f,
            inside: () => ink.Line("M-24 -112H24M-24 -84H24M-24 -56H24", DarkWood.Top, 4));
        ink.Shape(Circle(0, -146, 21), Plaster);
        ink.Line(Circle(0, -146, 10), Vermilion.Top, 5);
    })
    { Shadow = 44, Density = 1 };

    public static Prop SpearRack => new("spear_rack", ink =>
    {
        // Four spears, at x -45, -15, 15 and 45. Each head begins at -226 and closes at -180, just
        // where its shaft ends, so both numbers must change together.
        for (var x = -45; x <= 45; x += 30)
        {
            ink.Pole($"M{x} -8V-180", Palette.Lacquer, 3);
            ink.Outlined(3, () => ink.Shape($"M{x} -226l8 30l-8 16l-8 -16Z", Palette.Steel));
        }
        // The stand comes last, so that its bars at -116 and -20 pass in front of the shafts.
        ink.Pole("M-68 0V-130M68 0V-130M-76 -116H76M-76 -20H76", Wood, 8);
    })
    { Shadow = 80 };

    /// <summary>The alcove at the head of the hall: a scroll, and swords on their stand.</summary>
    public static Prop Alcove => new("alcove", ink =>
    {
        ink.Shape(Box(-170, -330, 340, 330), Palette.Two("#9C8A66", "#C9B88E"), Box(-170, -330, 340, 50));
        ink.Shape(Box(-56, -296, 112, 226), Palette.Indigo);
        ink.Flat(Box(-42, -272, 84, 180), Plaster);
        ink.Letter("一", 0, -236, 62, Palette.Ink);
        ink.Letter("筆", 0, -168, 66, Palette.Ink);
        ink.Flat(Box(-32, -118, 14, 14), Vermilion);
        ink.Pole("M-62 -68H62", DarkWood, 4);
        ink.Pole("M-130 -24V-76M-86 -24V-76", Sumi, 3);
        // The two blades come after their posts, so they lie before them.
        ink.Pole("M-152 -72Q-110 -62 -66 -70M-146 -50Q-110 -42 -72 -48", Palette.Lacquer, 3);
        ink.Line("M112 -66Q100 -110 124 -150M110 -96L88 -124", DarkWood.Top, 4);
        // The first two blossoms sit on the ends of the branch's two strokes, (124, -150) and (88,
        // -124); the others are scattered around them.
        foreach (var (x, y) in ((int, int)[])[(124, -150), (88, -124), (112, -118), (130, -132)])
            ink.Flat(Star(x, y, 10, 5, .6f), "#F48CAA");
        // The vase follows the branch and hides its lower end: the branch starts at y -66, just
        // below the rim at -68.
        ink.Shape("M102 -68H122L118 -56Q140 -40 124 -24H100Q84 -40 106 -56Z", Palette.Attribute(2));
        // The sill reaches from 2 up to -24, the height at which the sword posts and the vase end.
        ink.Block(0, 2, 350, 26, Sumi);
        // The side posts stand at 176 to either side, the same reach that the rope below is given,
        // so the rope ends on their middles.
        foreach (var x in (int[])[-176, 176]) ink.Block(x, 4, 26, 340, DarkWood);
        ink.Rope(176, -322, 10);
    });

    public static Prop FoldingScreen => new("folding_screen", ink =>
    {
        for (var n = 0; n < 4; n++)
        {
            // Even panels climb 12 from left to right and odd ones fall 12, starting where the
            // last one ended. Panel 0 runs from 0 to -12 and panel 1 from -12 back to 0, so the
            // seams meet.
            var (x, rise) = (-100 + n * 50, n % 2 == 0 ? -12 : 12);
            ink.Shape($"M{x} {(n % 2 == 0 ? 0 : -12)}l50 {rise}v-150l-50 {-rise}Z", Palette.Gold.Light(.2f).Shade(n % 2 * .3f),
                inside: () =>
            {
                // The picture uses the coordinates of the whole screen and is repeated for each
                // panel, so that it carries on across the folds. The sun spans x 8 to 60 and
                // crosses the seam at 50.
                ink.Flat(Circle(34, -118, 26), Vermilion);
                for (var wave = -110; wave < 110; wave += 36)
                    ink.Flat(Circle(wave, -14, 30), Palette.Indigo.Light(.25f));
            });
        }
    })
    { Shadow = 110 };

    public static Prop Pillar => new("pillar", ink =>
    {
        ink.Block(0, 0, 42, 470, Vermilion);
        ink.Block(0, 4, 52, 40, Sumi, 4);
        ink.Block(0, -36, 46, 12, Palette.Gold);
        ink.Block(0, -452, 64, 24, Sumi, 4);
        ink.Pole("M0 -280H56", Sumi, 5);
        // It hangs near the end of the arm, which is at x 56. The lamp's height of -234 is this
        // -274 plus 40, about the middle of the lantern's paper.
        ink.Lantern(52, -274, 1, Palette.Two("#F06A4A", "#C42A22"), "座");
    })
    { IsLettered = true, Shadow = 44, Lamps = [new(52, -234, 140, Lights.Warm)] };

    /// <summary>A string of lanterns that hangs across the way.</summary>
    public static Prop Garland => new("garland", ink =>
    {
        ink.Line("M-400 -290Q0 -220 400 -290", Palette.Ink, 4);
        // The heights follow the cord, whose curve is -255 - 35 * (x / 400)². With x = n * 88 that
        // is about 1.7 * n² above the middle, so n = 4 hangs at -282. The three lamps belong to n
        // = -3, 0 and 3.
        for (var n = -4; n <= 4; n++) ink.Lantern(n * 88, -255 - n * n * 1.7f, .7f, n % 2 == 0 ? Palette.Two("#F06A4A", "#C42A22") : Lit);
    })
    { Lamps = [new(-264, -240, 130, Lights.Warm), new(0, -226, 130, Lights.Warm), new(264, -240, 130, Lights.Warm)] };

    public static Prop Cushions => new("cushions", ink =>
    {
        // Each cushion is 18 high but rises only 14 above the last, so they overlap by 4 and leave
        // no gap. The middle one is pushed 6 to the right.
        for (var n = 0; n < 3; n++) ink.Shape(Box(-42 + n % 2 * 6, -16 - n * 14, 80, 18, 9), n == 1 ? Palette.Lacquer : Palette.Violet);
    })
    { Shadow = 50, Density = 1 };

    /// <summary>Chests of costumes, with a fox's mask on top.</summary>
    public static Prop Chests => new("chests", ink =>
    {
        // The second chest has its foot at -66 because the first is 66 high. Its own top is then
        // at -132, where the chin of the mask rests at -130.
        foreach (var (x, foot, width, tone) in ((float, float, float, Tone)[])[(0, 0, 150, Wood.Dark(.2f)),
            (-10, -66, 108, Sumi.Light(.1f))])
        {
            ink.Block(x, foot, width, 66, tone, 4);
            ink.Block(x, foot - 48, width + 6, 18, tone.Light(.1f), 4);
            ink.Crest(x - 6, foot - 24, 15, Palette.Gold.Top);
        }
        ink.Shape("M-10 -130Q-38 -150 -32 -190L-18 -174H-2L12 -190Q18 -150 -10 -130Z", Plaster);
        ink.Line("M-26 -162l10 6M6 -162l-10 6M-10 -172v7", Vermilion.Top, 3.4f);
    })
    { Shadow = 92, Density = 1 };

    public static Prop Jars => new("jars", ink =>
    {
        // Both jars are drawn around their foot, so the smaller scale leaves them on the same
        // ground.
        foreach (var (x, size) in ((float, float)[])[(-26, 1), (40, .66f)])
            ink.At(x, 0, () =>
            {
                ink.Shape("M-26 0Q-62 -62 -28 -92H28Q62 -62 26 0Z", DarkWood, Circle(44, -36, 44), shadeStrength: .6f,
                    inside: () => ink.Flat("M-50 -92H50V-70q-8 22 -16 0q-8 34 -20 0q-12 18 -22 0q-8 40 -18 0q-10 14 -24 0Z",
                        Palette.Indigo.Light(.2f)));
                ink.Shape(Oval(0, -95, 32, 9), Sumi);
            }, 0, size);
    })
    { Shadow = 74, Density = 1 };

    /// <summary>The wheels that turn the stage above.</summary>
    public static Prop Winch => new("winch", ink =>
    {
        // The ropes come first, and the wheels cover their lower ends.
        ink.Pole("M-112 -150V-560M96 -210V-560", Straw, 4);
        ink.Shape(Star(70, -210, 74, 14, .82f), Wood.Dark(.3f));
        ink.Wheel(70, -210, 46);
        ink.Wheel(-14, -130, 104);
        // The trestle's peak is the hub of the large wheel, (-14, -130), and the gold cap hides
        // where they meet.
        ink.Pole("M-90 0L-14 -130L62 0M-110 0H84", DarkWood, 15);
        ink.Shape(Circle(-14, -130, 17), Palette.Gold);
    })
    { Shadow = 130, Density = .65f };

    /// <summary>The old pine that is painted on the back wall of a stage.</summary>
    public static Prop PineBoard => new("pine_board", ink =>
    {
        ink.Shape(Box(-500, -470, 1000, 470), Palette.Two("#8A6430", "#E6C070"), inside: () =>
        {
            for (var x = -450; x < 500; x += 50) ink.Line($"M{x} 0V-470", DarkWood.Top.WithAlpha(60), 2.4f);
            ink.Radiance(0, -160, 420, Lit.Top.WithAlpha(150));
            // The boughs start inside the trunk's outline, and the trunk is drawn over those ends.
            ink.Pole("M-10 -130Q-130 -110 -290 -130M30 -190Q150 -170 300 -120M0 -250Q-90 -270 -190 -240M10 -280Q90 -290 170 -260", DarkWood,
                13);
            ink.Shape("M-80 4Q-20 -40 -44 -110Q-60 -170 -4 -220Q10 -270 -20 -340H10Q56 -270 40 -206Q4 -160 26 -110Q50 -40 84 4Z",
                Wood.Dark(.3f),
                "M20 4Q-20 -150 24 -210L0 -340H90V4Z");
            // Most cushions sit at the tips of the boughs above, and the first on top of the trunk
            // at -340; a bough that moves needs its cushion moved too.
            foreach (var (x, y, size) in ((float, float, float)[])
                [(0, -340, 1.4f), (-180, -244, 1.25f), (170, -262, 1.15f), (-300, -130, 1.3f), (300, -118, 1.35f), (-140, -128, .8f),
                    (150, -176, .8f)])
                ink.Needles(x, y, size);
        });
        ink.Block(0, 4, 1010, 22, Sumi);
        // These posts cover x 472 to 508 on either side, which hides the ends of the board at 500
        // and of the sill at 505.
        foreach (var x in (int[])[-490, 490]) ink.Block(x, 4, 36, 490, Vermilion);
    })
    { Density = .62f };

    /// <summary>A web in a corner; the lady of the house is no stranger to them.</summary>
    public static Prop Web => new("web", ink =>
    {
        var silk = Palette.White.WithAlpha(150);
        // Six spokes, 18 degrees apart, fill a quarter circle.
        for (var n = 0; n <= 5; n++)
            ink.At(0, -300, () =>
            {
                ink.Line("M0 0H230", silk, 2);
                // A thread ends on the next spoke, as .951 and .309 are the cosine and sine of 18
                // degrees. Its middle is pulled inwards, so it sags. The last spoke has no
                // neighbour and gets none.
                for (var r = 50; r < 220 && n < 5; r += 38) ink.Line($"M{r} 0Q{r * .9f} {r * .14f} {r * .951f} {r * .309f}", silk, 1.8f);
            }, n * 18);
    });
}
