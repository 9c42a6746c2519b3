/*
 * Builds the small enemies as lists of parts, where each part holds an action that paints path
 * outlines in the creature's own coordinates: the ground is y 0 and up is negative. Calling a
 * builder paints nothing; that happens when the part actions are invoked with an Ink, as
 * Creature.Draw does in list order. What stands earlier in a list therefore lies behind what
 * follows, while Parent names tell what a part hangs on and may point to an entry further down.
 * The tone passed in is captured by those actions, and the helpers at the end paint the pieces
 * that recur.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Creatures;

/// <summary>The small ones: ink that half recalls what it was.</summary>
public static class Critters
{
    /// <summary>
    /// Ogres holds its own Sumi with the same two colours, so a change here leaves the larger
    /// enemies as they are.
    /// </summary>
    private static readonly Tone Sumi = Palette.Two("#4A4150", "#17141C");

    /// <summary>
    /// The flag picks the name, by which the movements are found, and decides whether the back part
    /// paints anything. The list of parts is the same either way, so "back" can be looked up on
    /// both kinds.
    /// </summary>
    public static Creature Imp(Tone glow, bool bag) => new(bag ? "bag imp" : "imp", 230, (0, -150, 96),
    [
        new("tail", "body", new(-34, -50), i =>
            i.Shape("M-30 -44Q-84 -40 -92 -86Q-104 -92 -98 -112Q-80 -108 -78 -88Q-66 -66 -30 -70Z", Sumi)),
        new("back", "body", new(-40, -120), i =>
        {
            // Without the bag this part stays in the list but paints nothing.
            if (!bag) return;
            i.Shape("M-40 -96Q-128 -96 -132 -150Q-130 -206 -80 -214Q-30 -206 -26 -150Z", Palette.Lacquer,
                "M-60 -220Q-40 -150 -60 -90H0V-220Z");
            // The knot comes after the sack so that it overlaps its upper edge; the gold cord then
            // crosses both.
            i.Shape("M-84 -210L-104 -240L-84 -232L-70 -246L-62 -214Z", Palette.Lacquer);
            i.Line("M-102 -210Q-80 -200 -56 -212", Palette.Gold.Top, 8);
            i.Shape(Star(-86, -150, 22, 5, .5f), Palette.Gold);
        }),
        new("far_leg", "body", new(18, -34), i => i.Shape("M4 -40Q2 -10 8 0H44Q42 -14 28 -16L30 -40Z", Sumi)),
        new("near_leg", "body", new(-18, -34), i => i.Shape("M-34 -40Q-36 -10 -30 0H8Q4 -14 -8 -16L-6 -40Z", Sumi)),
        new("body", null, new(0, -50), i =>
        {
            i.Shape("M-40 -94Q-54 -30 0 -26Q54 -30 42 -94Z", Sumi, "M10 -100Q30 -60 10 -20H70V-100Z");
            i.Shape("M-42 -60Q0 -44 44 -60L46 -38Q0 -20 -44 -38Z", glow, "M8 -70V-20H70V-70Z");
        }),
        new("far_arm", "body", new(36, -84), i =>
        {
            // The arm ends near (92, -124), which is where the flame is set. Both are painted by
            // the same part, so the flame goes wherever the arm is turned.
            i.Shape("M28 -92Q64 -96 84 -124L96 -112Q80 -74 32 -72Z", Sumi);
            Flame(i, 92, -124, 1, glow);
        }),
        new("head", "body", new(0, -94), i =>
        {
            // The hood must come first or it would cover the face. It also serves alone as the
            // back look, which keeps both silhouettes equal.
            Hood(i);
            Eye(i, -26, -146, 20, glow);
            Eye(i, 36, -146, 17, glow);
            i.Shape("M-30 -118Q4 -104 44 -118Q34 -92 6 -92Q-20 -94 -30 -118Z", "#7A1E1A");
            i.Flat("M-22 -115L-14 -102L-8 -112ZM20 -112L27 -102L34 -115Z", Palette.White);
        }, Hood),
        new("near_arm", "body", new(-36, -84), i => i.Shape("M-30 -94Q-66 -80 -68 -48Q-60 -34 -46 -44Q-46 -66 -24 -74Z", Sumi)),
    ]);

    /// <summary>The head of an imp without its face.</summary>
    private static void Hood(Ink i)
    {
        // Both points share one path and are painted before the skull, whose outline then hides
        // their lower ends.
        i.Shape("M-52 -196Q-66 -226 -50 -250Q-34 -228 -26 -206ZM54 -196Q68 -226 52 -250Q36 -228 28 -206Z", Palette.Paper,
            "M-46 -250V-190H-20V-250ZM56 -250V-190H90V-250Z");
        i.Shape("M-74 -140Q-84 -212 0 -216Q86 -212 76 -140Q70 -88 0 -86Q-70 -88 -74 -140Z", Sumi, "M30 -220Q64 -150 20 -80H100V-220Z",
            light: "M-54 -160Q-52 -194 -20 -202Q-40 -180 -42 -156Z");
    }

    public static Creature Crab(Tone glow) => new("crab", 210, (0, -110, 100),
    [
        new("far_claw", "body", new(56, -96), i => Claw(i, glow, 1)),
        new("legs", "body", new(0, -50), i =>
        {
            // Three legs to a side: for side 1 they stand at x 38, 50 and 62 with turns of -8, 8
            // and 24. For side -1 place and turn change sign, and the horizontal scale of -1
            // mirrors the outline. The cast gives the bare list a type, without which foreach
            // could not run over it.
            foreach (var side in (int[])[-1, 1])
                for (var n = 0; n < 3; n++)
                    i.At(side * (38 + n * 12), -56, () =>
                        i.Shape("M-8 -6Q30 -24 44 6L50 54L36 30Q26 6 -6 10Z", Sumi, "M20 -20L60 60H70V-20Z"), side * (n * 16 - 8), side, 1);
        }),
        new("body", null, new(0, -70), i =>
        {
            i.Shape("M-92 -92Q-80 -146 0 -150Q80 -146 92 -92Q70 -36 0 -34Q-70 -36 -92 -92Z", Sumi, "M20 -150Q70 -90 20 -30H100V-150Z",
                light: "M-66 -100Q-56 -132 -20 -138Q-44 -120 -50 -94Z");
            i.Line("M-70 -70Q0 -40 70 -70M-60 -112Q0 -90 60 -112", glow.Top, 5);
            i.Shape(Star(0, -92, 17, 4, .5f), glow.Light(.3f));
            // The stalks end at y -178, inside the eyes of radius 17 centred at y -184, so the
            // eyes must be painted after them.
            i.Line("M-26 -146L-32 -178M26 -146L34 -178", Palette.Ink, 9);
            Eye(i, -33, -184, 17, glow);
            Eye(i, 35, -184, 17, glow);
        }),
        new("near_claw", "body", new(-56, -96), i => Claw(i, glow, -1)),
    ]);

    /// <summary>
    /// The outlines use straight lines only, which gives the look of folded paper. The shade
    /// outlines reuse corners of the shapes they lie on, so a moved corner has to be moved in both
    /// strings.
    /// </summary>
    public static Creature Swallow(Tone glow) => new("paper swallow", 260, (10, -170, 86),
    [
        new("far_wing", "body", new(16, -170), i =>
            i.Shape("M4 -160L96 -262L70 -176L30 -140Z", Palette.Paper, "M50 -210L96 -262L70 -176L30 -140Z")),
        new("tail", "body", new(-50, -140), i =>
            i.Shape("M-40 -150L-140 -126L-98 -122L-126 -86L-36 -126Z", Palette.Paper, "M-40 -138L-98 -122L-126 -86L-36 -126Z")),
        new("body", null, new(0, -150), i =>
        {
            i.Shape("M-60 -146L10 -186L74 -178L104 -160L66 -146L20 -112L-30 -120Z", Palette.Paper,
                "M-60 -146L20 -150L66 -146L20 -112L-30 -120Z");
            i.Line("M-30 -136L10 -140M-22 -128L16 -130", Palette.SoftInk, 2.4f);
            // The beak starts at (74, -178), a corner of the body outline, so the two stay joined
            // only while both keep that point.
            i.Shape("M74 -178L128 -158L70 -150Z", glow);
            i.Flat(Circle(58, -166, 6), Palette.Ink);
            i.Shape(Circle(14, -158, 12), Palette.Lacquer);
        }),
        new("near_wing", "body", new(-4, -166), i =>
        {
            i.Shape("M20 -162L-76 -250L-52 -178L-14 -134Z", Palette.Paper, "M-10 -190L-30 -164L-14 -134L20 -162Z",
                light: "M-76 -250L-40 -200L-30 -210Z");
            i.Stroke("M-50 -214Q-30 -190 -20 -160M-36 -206Q-16 -184 -6 -160", glow.Top, 6);
        }),
    ]);

    /// <summary>
    /// Both pairs of wings come from one helper; the size passed in also decides how they are
    /// turned.
    /// </summary>
    public static Creature Mayfly(Tone glow) => new("foil mayfly", 270, (10, -170, 92),
    [
        new("far_wings", "body", new(6, -170), i => Wings(i, glow, .9f)),
        new("tail", "body", new(-20, -130), i =>
            i.Stroke("M-30 -130Q-90 -90 -140 -110M-30 -126Q-80 -60 -130 -60M-34 -132Q-70 -100 -100 -30", Palette.Ink, 6, 1, .2f)),
        new("body", null, new(0, -150), i =>
        {
            // Counts down from the chest to the tail, so each smaller ring overlaps the larger one
            // before it. The first is at (28, -168) with radius 22, the last at (-44, -132) with
            // radius 14; even n takes the glow, odd n the dark tone.
            for (var n = 4; n >= 0; n--) i.Shape(Circle(-44 + n * 18, -132 - n * 9, 14 + n * 2), n % 2 == 0 ? glow : Sumi);
            i.Shape(Circle(50, -184, 26), Sumi, light: Circle(42, -194, 7));
            Eye(i, 60, -188, 15, glow);
            i.Stroke("M52 -208Q60 -240 84 -246M42 -208Q40 -240 54 -256", Palette.Ink, 6, 1, .3f);
        }),
        new("near_wings", "body", new(-6, -166), i => Wings(i, glow, 1)),
    ]);

    /// <summary>
    /// The lantern hangs on the head and not on the body, so it follows the head, which in turn
    /// follows the body.
    /// </summary>
    public static Creature Fox(Tone glow) => new("lantern fox", 230, (46, -140, 90),
    [
        new("tail", "body", new(-60, -90), i =>
        {
            i.Shape("M-50 -80Q-120 -80 -140 -150Q-140 -190 -116 -206Q-120 -170 -96 -150Q-70 -120 -40 -112Z", Sumi,
                "M-140 -130Q-100 -100 -40 -96L-50 -76H-150Z");
            i.Shape("M-140 -152Q-140 -190 -116 -206Q-120 -180 -108 -164Q-124 -166 -126 -154Z", glow.Light(.3f));
        }),
        new("far_legs", "body", new(10, -60), i => i.Shape("M30 -70L36 -6H54L58 -70ZM-56 -70L-62 -6H-42L-30 -70Z", Sumi.Dark(.4f))),
        new("body", null, new(0, -84), i =>
            i.Shape("M-72 -90Q-60 -126 0 -120Q50 -124 66 -100Q62 -56 20 -54Q-50 -48 -72 -90Z", Sumi, "M-80 -74Q0 -50 80 -84V-40H-80Z")),
        new("near_legs", "body", new(0, -60), i =>
        {
            i.Shape("M8 -76L14 0H38L42 -76ZM-72 -86Q-80 -40 -74 0H-50L-40 -70Z", Sumi, "M28 -80V0H50V-80ZM-58 -80V0H-30V-80Z");
            // Repeats the feet of the leg outlines from y -18 down; if the legs above are
            // reshaped, these have to follow.
            i.Shape("M13 -18L14 0H38L40 -18ZM-76 -18L-74 0H-50L-48 -18Z", glow.Light(.3f));
        }),
        new("head", "body", new(46, -108), i =>
        {
            i.Shape("M14 -170L10 -222L44 -192ZM74 -186L100 -222L96 -170Z", Sumi);
            i.Shape("M6 -150Q10 -194 56 -194Q100 -194 104 -154L134 -126Q100 -104 60 -104Q10 -108 6 -150Z", Sumi,
                "M30 -108Q90 -118 134 -126V-90H20Z");
            // Shares the snout point (134, -126) and the chin (60, -104) with the head outline, so
            // the pale muzzle ends exactly on its edge.
            i.Flat("M60 -104Q80 -128 134 -126Q100 -104 60 -104Z", Palette.Paper);
            i.Flat(Circle(131, -127, 6), Palette.Ink);
            i.Stroke("M44 -150Q58 -164 72 -148M88 -150Q98 -162 108 -148", glow.Light(.4f).Top, 8, .3f, .3f);
        }, i =>
        {
            i.Shape("M14 -170L10 -222L44 -192ZM74 -186L100 -222L96 -170Z", Sumi);
            // From behind the snout is left out: the right side runs from (104, -154) straight
            // round to the chin instead of out to x 134.
            i.Shape("M6 -150Q10 -194 56 -194Q100 -194 104 -154Q100 -110 60 -104Q10 -108 6 -150Z", Sumi,
                "M30 -108Q90 -118 104 -140V-90H20Z");
        }),
        new("lantern", "head", new(112, -112), i =>
        {
            i.Line("M112 -114V-92", Palette.Ink, 4);
            // The blurred halo goes down before the lantern's body, otherwise it would veil it.
            i.Group(() => i.Flat(Circle(112, -56, 56), glow.Light(.4f).Alpha(.55f)), blur: 14);
            i.Shape("M88 -88H136Q150 -56 136 -22H88Q74 -56 88 -88Z", Palette.Two("#FFF2C8", "#E8964A"), "M118 -90Q134 -56 118 -20H160V-90Z",
                shadeStrength: .4f);
            i.Line("M82 -70H142M78 -55H146M82 -40H142", Palette.Lacquer.Top, 2.4f);
            // Two outlines joined into one path. The upper cap starts at y -96 and so hides the
            // end of the cord at -92.
            i.Shape(Box(92, -96, 40, 10, 3) + Box(92, -24, 40, 10, 3), Sumi);
        }),
    ]);

    /// <summary>
    /// Paints from the largest disc to the smallest, with offsets and radii as fractions of the
    /// size. At size 20 the iris has radius 10 and sits 3 right and 2 down of the centre, so the
    /// look goes to the right, and the highlight sits 4 left and 6 up.
    /// </summary>
    public static void Eye(Ink i, float x, float y, float size, Tone glow)
    {
        i.Shape(Circle(x, y, size), Palette.Two("#FFF6D8", "#F2D070"));
        i.Flat(Circle(x + size * .15f, y + size * .1f, size * .5f), glow.Dark(.2f));
        i.Flat(Circle(x + size * .15f, y + size * .1f, size * .26f), Palette.Ink);
        i.Flat(Circle(x - size * .2f, y - size * .3f, size * .2f), Palette.White);
    }

    /// <summary>
    /// The point given is the foot of the flame, which rises 80 units at size 1: set at y -124, its
    /// tip reaches -204.
    /// </summary>
    public static void Flame(Ink i, float x, float y, float size, Tone glow) => i.At(x, y, () =>
    {
        i.Group(() => i.Flat(Circle(0, -20, 40), glow.Light(.3f).Alpha(.5f)), blur: 10);
        i.Shape("M-22 0Q-40 -36 -10 -60Q-12 -40 2 -36Q-2 -62 16 -80Q14 -50 28 -34Q36 -6 14 6Q-8 12 -22 0Z", glow);
        i.Flat("M-10 -2Q-18 -22 0 -36Q2 -22 12 -18Q16 0 4 4Q-6 6 -10 -2Z", glow.Light(.65f));
    }, 0, size);

    /// <summary>
    /// Drawn once for the right side; side -1 moves it to x -78 and mirrors it. The arm's inner end
    /// then falls at (58, -90) or (-58, -90), close to the pivots of the two claw parts, so a turn
    /// swings it from the shoulder.
    /// </summary>
    private static void Claw(Ink i, Tone glow, int side) => i.At(side * 78, -110, () =>
    {
        // The same line twice, 20 wide and then 12, leaves a rim of 4 on either side.
        i.Line("M-20 20Q4 10 18 -20", Palette.Ink, 20);
        i.Line("M-20 20Q4 10 18 -20", Sumi.Top, 12);
        i.Shape("M4 -20Q-10 -60 20 -84Q40 -96 50 -88Q36 -74 38 -60Q52 -72 66 -66Q70 -30 34 -14Q14 -8 4 -20Z", glow,
            "M30 -90L36 -50L20 -10H80V-90Z", light: "M8 -36Q6 -60 24 -74Q16 -54 18 -36Z");
    }, 0, side, 1);

    /// <summary>
    /// The wings grow from the local origin, placed at (6, -166) near the pivots. A size below 1
    /// marks the far pair and turns it by 62, so that it shows beside the near one; changing the
    /// far size to 1 would also lose that turn.
    /// </summary>
    private static void Wings(Ink i, Tone glow, float size) => i.At(6, -166, () =>
    {
        i.Shape("M0 0Q-70 -40 -92 -104Q-40 -116 -8 -60Q4 -30 0 0Z", glow.Light(.45f).Alpha(.92f),
            light: "M-10 -20Q-50 -60 -80 -96L-60 -100Q-20 -60 -10 -20Z");
        i.Shape("M0 0Q-90 10 -126 -30Q-100 -66 -50 -44Q-14 -28 0 0Z", glow.Light(.3f).Alpha(.92f));
        i.Stroke("M-6 -10Q-40 -50 -72 -92M-10 -6Q-60 -20 -108 -32", glow.Dark(.3f).Top, 4);
    }, size < 1 ? 62 : 0, size);
}
