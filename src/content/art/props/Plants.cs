/*
 * Builds trees, shrubs, grasses and rocks as props, in part through shared builders: Tree, Shrub
 * and Blades take a name and colours, while Needles and Spray draw parts onto an Ink. Whatever is
 * scattered comes from a Random that is made anew inside the drawing, so drawing a prop twice
 * gives the same picture. The order of the dice calls is therefore part of the look: one more draw
 * changes all that follow. Parts are drawn from back to front.
 */
using static ONYR.Content.Art.Outlines;
using static ONYR.Content.Art.Props.Craft;

namespace ONYR.Content.Art.Props;

/// <summary>Trees, grass and rocks.</summary>
public static class Plants
{
    public static Prop Cherry => Tree("cherry", Palette.Two("#FCDDE2", "#EDA2B4"), Palette.White);
    public static Prop Maple => Tree("maple", Palette.Two("#F08A3C", "#C63E28"), "#FFC65C");
    public static Prop Ginkgo => Tree("ginkgo", Palette.Two("#F6D45C", "#D69A30"), null);
    public static Prop Camphor => Tree("camphor", Leaf, null);

    private static Prop Tree(string name, Tone leaves, Tone? bloom) => new(name, ink =>
    {
        // A darker crown without blossoms goes behind the trunk, and the bright one below goes
        // before it, so the boughs seem to reach into the leaves.
        ink.Crown(leaves.Shade(.3f), null, (-60, -300, 62), (70, -310, 58), (-130, -222, 42), (136, -230, 44));
        ink.Shape("M-40 2Q-14 -14 -18 -80Q-22 -130 -96 -196L-84 -210Q-30 -176 -6 -142Q4 -200 -6 -260H16"
            + "Q26 -200 20 -156Q56 -196 108 -212L114 -196Q34 -150 22 -86Q18 -20 46 2Z", DarkWood.Light(.1f),
            "M6 4Q0 -90 14 -150L130 -220V4Z", shadeStrength: .7f,
            inside: () => ink.Line("M-14 -30h16M-16 -62h12M-6 -92h16M-28 -128h12", Wood.Top, 3));
        // Without a bloom, Crown strokes small arcs of leaf where it would otherwise set stars.
        // The number of masses seeds its dice, so adding one here scatters all of them anew.
        ink.Crown(leaves, bloom, (0, -330, 60), (-84, -268, 58), (88, -272, 58), (4, -256, 52), (-118, -200, 40), (112, -196, 38));
    })
    { Shadow = 140, Sway = .008f };

    public static Prop Pine => new("pine", ink =>
    {
        // The boughs come before the trunk, which covers their inner ends.
        ink.Pole("M10 -150Q60 -170 104 -160M-14 -230Q-60 -236 -96 -226M4 -120Q-40 -120 -70 -132", DarkWood, 9);
        ink.Shape("M-30 2Q-2 -50 -8 -110Q-10 -160 -30 -220Q-34 -280 6 -330L18 -322Q-10 -276 -6 -226Q24 -160 24 -106Q22 -40 34 2Z",
            Wood.Dark(.25f),
            "M8 4Q16 -130 -14 -224L10 -330H60V4Z", inside: () =>
                ink.Line("M-8 -30l14 -6M-4 -64l14 4M-6 -100l16 -4M-12 -150l14 4", DarkWood.Bottom, 3));
        // The cushions cover the top of the trunk and the tips of the boughs, so they follow any
        // change to those.
        foreach (var (x, y, size) in ((float, float, float)[])[(10, -322, 1), (56, -262, .7f), (-88, -232, .95f), (104, -166, .9f),
            (-76, -136, .62f)])
            ink.Needles(x, y, size);
    })
    { Shadow = 110, Sway = .005f };

    /// <summary>One flat cushion of a pine.</summary>
    public static void Needles(this Ink ink, float x, float y, float size) => ink.At(x, y, () =>
    {
        var green = Palette.Two("#6FA060", "#2C5A42");
        ink.Shape("M-84 0Q-92 -26 -56 -32Q-50 -58 -16 -54Q10 -72 36 -48Q70 -52 70 -26Q96 -18 84 2Q0 20 -84 0Z", green,
            "M-90 -8Q0 8 96 -12V24H-90Z", inside: () =>
            {
                // Each pair is the low point of a tuft, from which two needles spread 12 to the
                // sides and a third rises 14.
                foreach (var (atX, atY) in ((float, float)[])[(-56, -10), (-26, -28), (10, -36), (44, -22), (-8, -8), (60, -6), (24, -8)])
                    ink.Line($"M{atX - 12} {atY - 8}L{atX} {atY}L{atX + 12} {atY - 8}M{atX} {atY}v-14", green.Light(.3f).Top, 2.2f);
            });
    }, 0, size);

    public static Prop Cedar => new("cedar", ink =>
    {
        ink.Block(0, 0, 30, 120, Wood.Dark(.3f));
        // Tiers go from the ground up, each 110 high but only 58 above the last, so every tier
        // covers the top of the one below.
        for (var n = 0; n < 6; n++)
        {
            // The first tier has its hem at -84 and reaches 104 to either side; the last is at
            // -374 and reaches 29.
            var (y, reach) = (-84 - n * 58, 104 - n * 15);
            // Five scallops of .4 of the reach add up to twice the reach, which leads the hem from
            // the right corner back exactly to the left one. Another count needs another width.
            var skirt = string.Concat(Enumerable.Repeat($"q{-reach * .16f} 22 {-reach * .4f} 0", 5));
            ink.Shape($"M0 {y - 110}Q{reach * .3f} {y - 36} {reach} {y}{skirt}Q{-reach * .3f} {y - 36} 0 {y - 110}Z",
                Palette.Two("#6C9C62", "#2F5A44"),
                $"M4 {y - 110}L{reach * .3f} {y + 20}H{reach + 9}V{y - 110}Z", shadeStrength: .6f);
        }
    })
    { Shadow = 90, Sway = .006f, Density = .6f };

    public static Prop DeadTree => new("dead_tree", ink =>
    {
        // Each bough starts within a thicker one and all share one colour, so the joints don't
        // show.
        foreach (var (bough, width) in ((string, float)[])
        [
            ("M0 4Q-18 -90 8 -160Q24 -230 -12 -330", 44), ("M2 -130Q-60 -150 -84 -214Q-100 -244 -150 -250", 22),
                ("M12 -190Q70 -200 96 -260L150 -286", 18),
            ("M-2 -46Q-14 -4 -64 8", 22), ("M4 -46Q14 -6 58 7", 20),
            ("M-80 -206Q-60 -250 -74 -296", 10), ("M92 -252Q80 -300 100 -330", 9), ("M6 -270Q40 -300 36 -350", 9),
                ("M-4 -80Q50 -90 84 -130", 13),
        ])
            ink.Stroke(bough, Sumi.Bottom, width, 1);
        // A lighter streak on the trunk, drawn last so that nothing covers it.
        ink.Stroke("M-10 -10Q-22 -90 0 -160", Sumi.Top, 9);
    })
    { Shadow = 60 };

    /// <summary>What a fire left of a large tree; it still glows inside.</summary>
    public static Prop CharredStump => new("charred_stump", ink =>
    {
        // The broken bough goes first, so the stump hides where it begins.
        ink.Stroke("M-30 -70Q-78 -96 -92 -140", Sumi.Bottom, 17, 1);
        ink.Shape("M-72 4Q-36 -12 -38 -60L-44 -128L-26 -104L-14 -168L2 -118L18 -146L24 -96L42 -110Q34 -24 76 4Q0 12 -72 4Z", Sumi,
            "M10 -170L14 6H90V-170Z", inside: () =>
            {
                // The glow lies under the bright cracks and fades out 46 from its middle.
                ink.Radiance(-8, -56, 46, new(255, 120, 40, 170));
                ink.Line("M-16 -100Q-22 -60 -10 -24M2 -84Q-4 -50 8 -14M-28 -50L-24 -20", "#FF9A48".Colour(), 3);
            });
    })
    { Shadow = 84, Density = 1 };

    public static Prop Bamboo(int seed) => new($"bamboo_{seed}", ink =>
    {
        // Made within the drawing, so that each drawing starts the sequence again. The seed is
        // also in the name, which keeps one name to one look.
        var dice = new Random(seed);
        for (var n = 0; n < 5; n++)
        {
            // The first stalk is shaded by .64 and the last not at all, so those behind are
            // darker.
            var (tone, height) = (Palette.Two("#B4D070", "#5E9448").Shade((4 - n) * .16f), dice.Between(440, 560));
            // The places come out as -60, 0, 60, -30 and 30: each is used once, and neighbours are
            // not drawn in a row. The offset and the lean at the end are both thrown before the
            // sprays, since arguments are evaluated before the call.
            ink.At((n * 2 % 5 - 2) * 30 + dice.Around(8), 0, () =>
            {
                ink.Outlined(3, () =>
                {
                    // Joints are as high as the step, so they stand end on end. They narrow from
                    // 19 at the ground to about 12 at 500 up, and blend towards the lighter
                    // colour. The last joint may pass the height a little.
                    for (var y = 0f; y > -height; y -= 66) ink.Block(0, y, 19 + y / 70, 66, tone.Mixed(tone.Top, -y / height), 4);
                    // Leaves start well above the ground and may go up to 60 beyond the height, to
                    // cover the bare end.
                    for (var y = -230f; y > -height - 60; y -= dice.Between(44, 80)) Spray(ink, y, dice.OneOf(-1, 1), tone);
                });
            }, dice.Around(4));
        }
        ink.Outlined(3, () =>
            ink.Shape("M40 4Q44 -30 56 -50Q70 -26 70 4Z", Wood, inside: () => ink.Line("M42 -8L66 -26M70 -6L48 -24", DarkWood.Top, 2.4f)));
    })
    { Shadow = 90, Sway = .014f };

    /// <summary>
    /// A side of -1 mirrors the twig to the left and 1 leaves it to the right; 0 would flatten it.
    /// </summary>
    private static void Spray(Ink ink, float y, int side, Tone tone) => ink.At(0, y, () =>
    {
        ink.Line("M0 0Q20 -22 44 -24", Palette.Ink, 2.4f);
        // The leaves fan out around one point near the twig's tip.
        foreach (var angle in (int[])[-24, 14, 52, 92])
            ink.At(40, -24, () => ink.Shape("M0 0Q26 -12 62 0Q26 10 0 0Z", tone.Shade(.12f)), angle);
    }, 0, side, 1);

    public static Prop Bush => Shrub("bush", null);
    public static Prop Azalea => Shrub("azalea", "#F48CAA");
    public static Prop Kerria => Shrub("kerria", "#FFDC5A");

    /// <summary>
    /// The shrubs share four masses, the low middle one last and so in front.
    /// </summary>
    private static Prop Shrub(string name, Tone? bloom) =>
        new(name, ink =>
            ink.Crown(Leaf.Shade(.12f), bloom, (0, -42, 34), (-42, -22, 26), (42, -22, 28), (2, -18, 24)))
        { Shadow = 76, Density = 1 };

    public static Prop Grass => Blades("grass", Leaf, 52, null);
    public static Prop Pampas =>
        Blades("pampas", Palette.Two("#C8BE6C", "#86823E"), 110, ink => ink.Stroke("M0 4Q4 -24 26 -30", Plaster.Top, 12));
    public static Prop Iris =>
        Blades("iris", Leaf, 76, ink => ink.Outlined(2.4f, () => ink.Shape(Star(0, 0, 14, 3, .45f), Palette.Violet.Light(.3f))));

    public static Prop SpiderLily => Blades("spider_lily", Leaf.Shade(), 62, ink =>
        ink.Line("M0 0q-14 2 -18 -12M0 0q14 2 18 -12M0 0q-8 -4 -8 -17M0 0q8 -4 8 -17M0 0l-13 7M0 0l13 7", "#EE3A34".Colour(), 3.4f));

    /// <summary>
    /// The head is drawn around the tip of a blade, so its origin is where the stalk ends. Null
    /// leaves the blades bare.
    /// </summary>
    private static Prop Blades(string name, Tone tone, float height, Action<Ink>? head) => new(name, ink =>
    {
        // The length of the name is the same in every run, which a string's hash code is not.
        // Names of equal length get the same scatter.
        var dice = new Random(name.Length);
        // The outer blades come first and the middle one last, so it stands in front.
        foreach (var n in (int[])[-4, 4, -3, 3, -2, 2, -1, 1, 0])
        {
            // The outer blades are shorter: for n = 4 the factor is 1 - 16 * .022 = .648. With a
            // height of 52 they rise 27 to 35, and the middle one 42 to 55.
            var (x, y) = (n * height * .13f + dice.Around(4), -height * dice.Between(.8f, 1.05f) * (1 - n * n * .022f));
            // Each ends in a point of its own, and the outer ones higher: a common line would look cut.
            var foot = 6 - n * n * .5f;
            // Both sides start and end in the same points and bulge 7 apart at their control
            // points, which gives a blade that is pointed at both ends.
            ink.Outlined(2.4f, () => ink.Shape(
                $"M{n * 3} {foot}Q{n * 4 - 7} {y * .4f} {x} {y}Q{n * 4 + 7} {y * .4f} {n * 3} {foot}Z", tone.Shade(n * n * .03f)));
            // Even n alone carry a head, which makes five heads on nine blades.
            if (head is not null && n % 2 == 0) ink.At(x, y, () => head(ink));
        }
    })
    { Sway = .06f, Shadow = 26, Density = 1 };

    public static Prop Rock => new("rock", ink =>
    {
        // The third outline runs along corners of the first, so the top face changes with it.
        ink.Shape("M-64 0L-58 -40L-26 -72L18 -78L50 -48L60 0Q0 10 -64 0Z", Stone, "M18 -80L8 -40L26 10H70V-80Z",
            "M-58 -40L-26 -72L18 -78L8 -44L-24 -34Z", .7f,
            () => ink.Flat(Puff(-44, -4, 24, 7), Palette.Moss));
        // The small stone reaches lower, to 12, and is drawn later, so it stands in front.
        ink.Shape("M36 6L44 -20L68 -26L86 4Q60 12 36 6Z", Stone, "M66 -28L64 12H90V-28Z", shadeStrength: .7f);
    })
    { Shadow = 84, Density = 1 };

    public static Prop Crag => new("crag", ink =>
    {
        var rock = Palette.Two("#B2A898", "#6C6670");
        ink.Shape("M-130 0L-120 -130L-84 -160L-76 -290L-20 -340L44 -318L66 -210L112 -180L134 0Q0 16 -130 0Z", rock,
            "M44 -320L14 -230L36 -150L20 -70L44 14H140V-320Z", "M-76 -290L-20 -340L44 -318L14 -282L-40 -272Z", .8f, () =>
                ink.Line("M-84 -160L-40 -140L-46 -60M-40 -272L-34 -200L-60 -176M66 -210L74 -120L100 -90M-112 -70L-78 -56M-20 -110l30 8",
                    rock.Dark(.5f).Bottom, 3));
        // The pines stand on corners of the outline, one on the left ledge at (-84, -160) and one
        // on the summit. They are drawn after the rock so that they cover its edge.
        ink.Needles(-84, -156, .55f);
        ink.Needles(0, -326, .7f);
        ink.Crown(Leaf.Shade(.3f), null, (84, -16, 26), (116, -8, 20));
    })
    { Shadow = 150, Density = .6f };
}
