/*
 * Sprites hands out the drawings for particles and effects one at a time, as named square
 * pictures; each pairs a size with an action that paints on an Ink in the coordinates of that
 * size. Plain passes such an action on as it is, while Soft wraps it in a blurred group. Leaf
 * draws one small outlined scrap and is called from inside actions given to Plain. Petal is built
 * once and kept, so Sprites yields that same picture, whereas each new walk through Sprites builds
 * the others again.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>What flies, falls and flashes: sprites for particles and effects. The white ones take any colour.</summary>
public static class Sparks
{
    /// <summary>Also part of the common sheet: the title and the home show falling petals, but no other effect.</summary>
    public static Picture Petal { get; } = Plain("petal", 48, i =>
        Leaf(i, "M24 44Q4 30 10 12L20 10L24 4L29 10L38 12Q44 30 24 44Z", Palette.Two("#FBDDE0", "#E58FA0")));

    /// <summary>
    /// Being an iterator, this builds nothing until a caller walks the sequence, and only as far as
    /// the caller walks. Each name occurs once in it.
    /// </summary>
    public static IEnumerable<Picture> Sprites()
    {
        // A disc of radius 16 in a square of 64 leaves 16 free on each side, so the blur of 7 has
        // room to fade out before the edge of the picture.
        yield return Soft("dot_soft", 64, i => i.Flat(Circle(32, 32, 16), Palette.White), 7);
        // The same without the edge that nobody sees in something so faint.
        yield return Soft("mist", 54, i => i.Flat(Circle(27, 27, 16), Palette.White), 7);
        yield return Soft("smoke", 96, i => i.Flat(Puff(48, 48, 24, 7), Palette.White), 6);
        yield return Soft("ray", 96, i => i.Flat("M44 4H52L58 92H38Z", Palette.White), 4);
        yield return Plain("spark", 64, i => i.Flat(Star(32, 32, 30, 4, .16f), Palette.White));
        yield return Plain("star_white", 64, i => i.Flat(Star(32, 32, 28, 5, .45f), Palette.White));
        // Half of the line lies outside its circle, so it reaches 56 + 3.5 = 59.5 from the middle,
        // within the 64 that there are.
        yield return Plain("ring_white", 128, i => i.Line(Circle(64, 64, 56), Palette.White, 7));
        yield return Plain("slash_round", 192, i => i.Stroke("M160 60A72 72 0 1 0 166 118", Palette.White, 32, .1f, .3f));
        // All five branches start at 64, 64; one that started elsewhere would leave the crack open
        // in the middle.
        yield return Plain("crack", 128, i =>
            i.Line("M64 64L50 30L60 6M64 64L98 44L122 50M64 64L90 96L86 122M64 64L34 88L8 84M64 64L30 52L14 30", Palette.White, 6));
        // The same outline as soul_wisp below, there in a fixed violet. A change to the shape has
        // to be made in both.
        yield return Plain("wisp_white", 64, i =>
            i.Flat("M34 4Q56 20 52 38Q48 58 30 58Q10 56 10 38Q12 24 24 20Q24 30 30 28Q38 22 34 4Z", Palette.White));
        yield return Plain("chevron_white", 64, i => i.Flat("M32 6L58 32V48L32 24L6 48V32Z", Palette.White));
        yield return Plain("bubble_white", 48, i =>
        {
            // The pale fill has radius 19, and the line drawn next covers 16 to 20 from the same
            // centre, so the edge of the fill never shows.
            i.Flat(Circle(24, 24, 19), Palette.White.WithAlpha(110));
            i.Line(Circle(24, 24, 18), Palette.White, 4);
            i.Flat(Circle(17, 16, 4), Palette.White);
        });
        yield return Plain("hit", 128, i => i.Flat(Star(64, 64, 60, 9, .38f), Palette.White));

        // Those that lie on the ground point upwards, and are as wide as the area that they show.
        yield return Plain("sweep", 256, i =>
        {
            i.Flat("M14 78C44 14 120 -8 184 16C218 30 240 54 250 84C226 62 198 54 160 46C104 34 56 42 14 78Z", Palette.White);
            i.Stroke("M52 84Q130 38 222 92", Palette.White.WithAlpha(170), 9);
            i.Stroke("M84 98Q134 72 192 102", Palette.White.WithAlpha(100), 6);
        });
        yield return Plain("sweep_back", 256, i =>
        {
            // Mirrors sweep at the middle of the picture: each x becomes 256 - x, so 14 turns into
            // 242 and 250 into 6, while y stays. A change to one of the two has to be carried over
            // to the other by hand.
            i.Flat("M242 78C212 14 136 -8 72 16C38 30 16 54 6 84C30 62 58 54 96 46C152 34 200 42 242 78Z", Palette.White);
            i.Stroke("M204 84Q126 38 34 92", Palette.White.WithAlpha(170), 9);
            i.Stroke("M172 98Q122 72 64 102", Palette.White.WithAlpha(100), 6);
        });
        yield return Plain("claws", 192, i =>
        {
            // Each mark starts 20 lower than the last and is 20 narrower, 10 at each end: from 22
            // to 170, then 32 to 160, then 42 to 150. The control point of the first lies above
            // the picture at y -26, but the curve itself rises only to y 14.
            foreach (var down in (int[])[0, 20, 40])
                i.Stroke($"M{22 + down / 2} {54 + down}Q96 {down - 26} {170 - down / 2} {54 + down}", Palette.White, 13, 0, .1f);
        });
        yield return Plain("streak", 256, i =>
        {
            i.Flat("M128 2L148 70L128 254L108 70Z", Palette.White);
            i.Flat("M96 60L103 104L98 210L92 104ZM160 44L165 96L158 196L153 96Z", Palette.White.WithAlpha(170));
        });
        yield return Plain("shock", 256, i =>
        {
            // The three arcs share the centre 128, 128, with radii of about 116, 106 and 90. The
            // first leaves a gap at the upper left, which the second passes over from inside.
            i.Stroke("M128 12A116 116 0 1 1 20 88", Palette.White, 12, .35f, .25f);
            i.Stroke("M30 170A106 106 0 0 1 170 30", Palette.White, 8, .1f, .1f);
            i.Stroke("M214 150A90 90 0 0 1 70 196", Palette.White.WithAlpha(140), 4);
        });
        yield return Plain("swirl", 256, i =>
        {
            // One arm is drawn around the origin and placed three times, a third of a turn apart.
            // Its far end is about 110 from the centre, so no turn takes it out of the picture.
            foreach (var turn in (int[])[0, 120, 240])
                i.At(128, 128, () => i.Stroke("M8 -14C50 -50 104 -20 108 20C110 60 80 96 40 114", Palette.White, 15, 0, .1f), turn);
        });
        yield return Plain("web", 256, i =>
        {
            // Eight spokes, 45 degrees apart. Each cross thread ends on the neighbouring spoke:
            // 78, -78 is about 110 from the centre, as far out as its start at 0, -110. Another
            // step would need other end points, or the web would not close.
            for (var turn = 0; turn < 360; turn += 45)
                i.At(128, 128, () => i.Line("M0 0V-122M0 -110Q30 -76 78 -78M0 -76Q21 -52 54 -54M0 -42Q12 -28 30 -30", Palette.White, 4),
                    turn);
        });
        yield return Plain("rift", 256, i =>
        {
            // Uneven turns and sizes keep the one jagged shape from looking repeated. Its tip is
            // 124 from the origin, so a size above 1 would soon pass the edge at 128.
            foreach (var (turn, size) in ((int, float)[])[(0, 1), (48, .7f), (105, .95f), (160, .6f), (200, 1), (255, .75f), (310, .9f)])
                i.At(128, 128, () => i.Flat("M-5 0L-12 -38L1 -62L-7 -90L4 -124L-2 -90L6 -64L24 -78L38 -80L24 -74L4 -56L-4 -37L6 0Z",
                    Palette.White), turn, size);
        });
        yield return Plain("glint", 192, i => i.Flat("M2 96L84 90L96 76L108 90L190 96L108 102L96 116L84 102Z", Palette.White));
        yield return Plain("droplet", 48, i =>
        {
            i.Flat("M24 3Q39 24 38 32Q35 44 24 44Q13 44 10 32Q9 24 24 3Z", Palette.Two("#CFF0FF", "#4FA0E8"));
            i.Flat(Oval(19, 30, 3, 6), Palette.White);
        });
        yield return Plain("bolt", 96, i => i.Flat("M58 4L24 52H44L34 92L74 38H52Z", Palette.White));
        yield return Plain("arrow", 128, i =>
        {
            // Shape takes the width of its edge from Outline, so this comes first. The head and
            // the feathers follow the shaft because they cover its two ends.
            i.Outline = 3;
            i.Shape("M60 30H68V116H60Z", Palette.Paper);
            i.Shape("M64 4L78 38L64 32L50 38Z", Palette.Paper);
            i.Shape("M64 88L78 102V124L64 112L50 124V102Z", Palette.Lacquer);
        });
        yield return Plain("dart", 64, i => Leaf(i, "M32 4L54 58L32 46L10 58Z", Palette.Paper));
        yield return Plain("spike", 64, i => Leaf(i, "M32 4L39 32L60 54L32 44L4 54L25 32Z", Palette.Two("#B9B4BE", "#55505E")));
        yield return Plain("rock", 160, i =>
        {
            i.Outline = 4;
            i.Shape("M50 20Q64 8 84 12L112 18Q128 26 134 46L148 76Q152 96 138 114L118 142"
                    + "Q98 154 70 148L32 136Q16 122 12 98L14 66Q22 38 50 20Z",
                Palette.Two("#B3A58F", "#6B5C4E"),
                shade: "M104 62L134 46L160 80V160H20L12 104L44 118L92 116Z",
                light: "M50 20L84 12L112 20L96 50L58 58L28 56Z");
            i.Line("M58 58L52 88L66 106L62 128M96 50L104 66L94 92M104 66L126 74", Palette.Ink, 3);
        });
        yield return Plain("shard", 48, i => i.Flat("M24 2L35 20L24 46L13 20Z", Palette.White));

        yield return Plain("ink_blot", 96, i =>
        {
            i.Flat(Puff(48, 50, 27, 9, .03f), Palette.Night);
            foreach (var (x, y, r) in ((float, float, float)[])[(14, 30, 5), (82, 24, 4), (86, 70, 6), (22, 82, 4), (54, 8, 4)])
                i.Flat(Circle(x, y, r), Palette.Night);
        });
        yield return Plain("ink_drop", 48, i => i.Flat("M24 4Q42 26 40 34Q36 45 24 45Q12 45 8 34Q6 26 24 4Z", Palette.Night));

        yield return Petal;
        yield return Plain("maple", 64, i =>
            Leaf(i, "M32 60V44L12 50L16 38L4 30L18 28L14 14L26 20L32 4L38 20L50 14L46 28L60 30L48 38L52 50L34 44V60Z",
                Palette.Two("#E8803A", "#B8321E")));
        yield return Plain("leaf", 48, i => Leaf(i, "M8 42Q4 10 42 6Q44 40 14 38Z", Palette.Moss.Light(.15f)));
        yield return Plain("paper_scrap", 48, i => Leaf(i, "M8 12L34 6L42 34L16 42Z", Palette.Paper));
        // The sign is drawn around the origin and 32 high, so it is moved to the middle and
        // enlarged: 16 * 1.2 = 19.2 each way, which leaves almost 5 free at the top and bottom.
        yield return Plain("snow", 48, i => i.At(24, 24, () => i.Flat(Symbols.All["flake"], Palette.White), 0, 1.2f));
        yield return Plain("ember", 32, i => i.Flat(Star(16, 16, 13, 5, .7f), Palette.Two("#FFD98A", "#F0702A")));
        yield return Plain("foil", 32, i => i.Flat("M6 8L24 4L28 22L12 28Z", Palette.Gold));
        // The flame is drawn upwards from an origin at its foot. With that at y 56, the tip at -54
        // comes to y 2, just inside the picture.
        yield return Plain("flame", 64, i => i.At(30, 56, () =>
        {
            i.Flat("M-22 0Q-40 -26 -12 -46Q-12 -30 2 -26Q0 -44 14 -54Q14 -34 26 -24Q34 -4 14 4Q-8 10 -22 0Z",
                Palette.Two("#FFC05A", "#D8402A"));
            i.Flat("M-8 -2Q-14 -16 2 -26Q2 -16 10 -12Q12 0 2 2Q-6 4 -8 -2Z", "#FFF0C0");
        }));
        yield return Plain("soul_wisp", 64, i =>
            i.Flat("M34 4Q56 20 52 38Q48 58 30 58Q10 56 10 38Q12 24 24 20Q24 30 30 28Q38 22 34 4Z", Palette.Violet.Light(.35f)));
        yield return Plain("heart", 48, i =>
        {
            i.Outline = 3;
            i.At(24, 24, () => i.Shape(Symbols.All["heart"], Palette.Lacquer.Light(.15f)), 0, 1.25f);
        });
        yield return Plain("coin", 40, i =>
        {
            i.Outline = 3;
            i.Shape(Circle(20, 19, 15), Palette.Gold);
            i.Flat(Box(15, 14, 10, 10, 1), Palette.Ink);
        });
        yield return Plain("aim_circle", 256, i =>
        {
            // The fill ends at 118, beneath the line, which covers 116.5 to 123.5.
            i.Flat(Circle(128, 128, 118), Palette.White.WithAlpha(60));
            i.Line(Circle(128, 128, 120), Palette.White, 7);
        });
    }

    /// <summary>
    /// Leaves the width at 2 for whatever is drawn afterwards on the same ink; the pictures here
    /// that use it draw nothing else.
    /// </summary>
    private static void Leaf(Ink i, string shape, Tone tone)
    {
        i.Outline = 2;
        i.Shape(shape, tone);
    }

    private static Picture Plain(string name, int size, Action<Ink> draw) => new(name, size, size, draw);

    /// <summary>
    /// The blur is applied to the group as a whole, not to each shape in it, and the size must
    /// already include the room that it needs.
    /// </summary>
    private static Picture Soft(string name, int size, Action<Ink> draw, float blur) =>
        new(name, size, size, i => i.Group(() => draw(i), blur: blur));
}
