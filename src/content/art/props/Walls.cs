/*
 * Draws lengths of fence, railing and wall that stand side by side, with x 0 in the middle of a
 * bay, y 0 at the ground and negative y upwards. Bay makes the prop behind each of them and gives
 * it a width of 200; Course lays level bands across it and Posts sets an upright on both edges.
 * Room is a further layer on Bay for indoor walls, and calls back for their lowest part. Later
 * shapes cover earlier ones, so the order of calls decides which piece hides a joint.
 */
using static ONYR.Content.Art.Outlines;
using static ONYR.Content.Art.Props.Craft;

namespace ONYR.Content.Art.Props;

/// <summary>Lengths of fences and walls. Each is drawn past its two ends, so that it joins the next.</summary>
public static class Walls
{
    /// <summary>Walls of this height reach up into the dark.</summary>
    public const float RoomHeight = 600;

    /// <summary>
    /// The frame runs from -100 to 100. A repeated pattern needs a step that divides those 200
    /// units evenly, or it breaks where two bays meet.
    /// </summary>
    private const float Half = 100;

    private static Prop Bay(string name, float height, Action<Ink> draw) =>
        new(name, draw) { Frame = new(2 * Half, height), Density = .8f };

    /// <summary>
    /// The foot is the lower edge: a foot of 4 with a height of 110 fills y -106 to 4. Across, the
    /// band spans -120 to 120, which is 20 past the frame on both sides.
    /// </summary>
    private static void Course(this Ink ink, float foot, float height, Tone tone, Action? inside = null) =>
        ink.Shape(Box(-Half - 20, foot - height, 2 * Half + 40, height), tone, inside: inside);

    private static void Posts(this Ink ink, float width, float height, Tone tone)
    {
        // Each post is centred on the frame's edge, so half of it lies outside and it coincides
        // with the post of a neighbour set 200 away.
        foreach (var x in (float[])[-Half, Half]) ink.Shape(Box(x - width / 2, -height, width, height + 9), tone);
    }

    public static Prop BambooFence => Bay("bamboo_fence", 80, ink =>
    {
        var cane = Palette.Two("#DCCB84", "#A8964E");
        ink.Pole("M-120 -22H120M-120 -50H120", cane, 5);
        for (var n = 0; n < 8; n++)
        {
            // Canes stand at -87.5, -62.5 and so on up to 87.5. The next bay's first cane is then
            // at 112.5, again 25 further on, and the even count keeps tall and short alternating
            // across the joint.
            var x = -87.5f + n * 25;
            ink.Pole($"M{x} 4V{(n % 2 == 0 ? -72 : -62)}", cane, 5);
            // The two strokes cross at y -50, where the upper rail passes the cane.
            ink.Line($"M{x - 4} -54l8 8M{x + 4} -54l-8 8", Palette.Ink, 2.4f);
        }
    });

    public static Prop BoardFence => Bay("board_fence", 130, ink =>
    {
        ink.Course(4, 110, DarkWood.Light(.08f), () =>
        {
            for (var x = -Half; x < Half; x += 25) ink.Line($"M{x} 0v-110", Palette.Ink, 2.4f);
        });
        ink.Course(-64, 10, Wood.Dark(.2f));
        ink.Posts(18, 110, Wood.Dark(.2f));
        // The roof must follow the posts, because it covers their tops: they rise to -110, while
        // the boards end at -106.
        ink.Course(-106, 18, Tile);
    });

    public static Prop Railing => Bay("railing", 100, ink =>
    {
        foreach (var x in (int[])[-50, 0, 50]) ink.Block(x, 4, 10, 56, Vermilion);
        ink.Course(-20, 9, Vermilion);
        ink.Course(-50, 13, Vermilion);
        ink.Posts(20, 68, Vermilion);
        // The finial's foot is at -67, one unit below the top of the post, so no gap shows between
        // them.
        foreach (var x in (float[])[-Half, Half]) ink.Shape($"M{x} -97q20 16 8 24v6h-16v-6q-12 -8 8 -24Z", Palette.Gold);
    });

    /// <summary>Plaster on a footing of stones, under a little roof.</summary>
    public static Prop Rampart => Bay("rampart", 200, ink =>
    {
        // The dark band reaches down to -138. The tiles drawn later hide it above -152, which
        // leaves 14 units of shade under the eaves.
        ink.Course(-56, 110, Plaster, () => ink.Flat(Box(-120, -166, 240, 28), Sumi.Alpha(.3f)));
        ink.Masonry(Box(-Half - 20, -60, 2 * Half + 40, 70), Half + 20, 60, Stone);
        ink.Outlined(3, () => ink.Shape(Circle(-50, -104, 10) + Star(50, -102, 14, 3), Sumi));
        ink.Course(-152, 34, Tile, () =>
        {
            for (var x = -Half; x <= Half; x += 20)
            {
                ink.Line($"M{x} -186v34", Tile.Dark(.5f).Bottom, 3);
                ink.Flat(Circle(x + 10, -158, 5), Tile.Light(.3f).Top);
            }
        });
        ink.Course(-184, 12, Tile.Light(.12f));
    });

    /// <summary>The curtain round a general's camp.</summary>
    public static Prop CampCurtain => Bay("camp_curtain", 160, ink =>
    {
        ink.Course(-10, 128, Plaster, () =>
        {
            ink.Flat(Box(-120, -138, 240, 20) + Box(-120, -30, 240, 20), Palette.Lacquer);
            foreach (var x in (int[])[-72, -48, 56, 78]) ink.Stroke($"M{x} -136q6 60 -3 124", Sumi.Top.WithAlpha(50), 9);
        });
        // The crest's centre, -74, is midway between the cloth's edges at -138 and -10.
        ink.Crest(0, -74, 32, Sumi.Bottom);
        ink.Posts(10, 154, DarkWood);
    });

    /// <summary>Paper screens between posts, with plaster above.</summary>
    public static Prop Screens => Room("screens", DarkWood, Plaster, ink =>
    {
        foreach (var x in (float[])[-Half, 0]) ink.Lattice(x, -220, Half, 170, Palette.Two("#FFFBEA", "#F4E2B8"), 25, 34);
        ink.Course(4, 54, Wood);
    });

    /// <summary>Gilt sliding doors with clouds and a pine.</summary>
    public static Prop GiltDoors => Room("gilt_doors", Vermilion, Sumi, ink =>
    {
        ink.Course(4, 224, Palette.Two("#F0D07C", "#C8963C"), () =>
        {
            ink.Flat(Box(-90, -196, 110, 16, 8) + Box(-50, -183, 110, 16, 8) + Box(-10, -50, 100, 16, 8), Plaster.Alpha(.6f));
            ink.Stroke("M-50 0Q-70 -60 -20 -90Q20 -110 34 -140", DarkWood.Top, 16, 1);
            ink.Needles(34, -134, .55f);
            ink.Needles(-40, -84, .42f);
        });
        ink.Line("M0 0V-220", Palette.Ink, 4);
    });

    /// <summary>The striped curtain of a theatre.</summary>
    public static Prop Stripes => Bay("stripes", RoomHeight, ink =>
    {
        Tone[] cloth = [Sumi, Palette.Two("#C8642C", "#94401C"), Palette.Two("#4E7A48", "#2C4C30")];
        for (var n = 0; n < 3; n++)
        {
            var x = -Half + n * 2 * Half / 3;
            // Each stripe is 2 units wider on both sides than its third of the bay, so that
            // rounding leaves no slit between neighbours.
            ink.Flat(Box(x - 2, -610, 2 * Half / 3 + 4, 620), cloth[n]);
            ink.Stroke($"M{x + 44} 0Q{x + 50} -300 {x + 40} -600", Palette.Ink.WithAlpha(70), 18, 1);
            ink.Stroke($"M{x + 16} 0Q{x + 20} -300 {x + 18} -520", Palette.White.WithAlpha(24), 12, 1);
        }
        ink.Flat(Box(-Half - 20, -620, 2 * Half + 40, 420), new Tone(Palette.Night, Palette.Night.WithAlpha(0)));
    });

    /// <summary>The damp wall of a cellar, shored up with timber.</summary>
    public static Prop Vault => Bay("vault", RoomHeight, ink =>
    {
        ink.Masonry(Box(-Half - 20, -620, 2 * Half + 40, 630), Half + 20, 620, Palette.Two("#7C8894", "#56606E"));
        ink.Flat(Box(-Half - 20, -70, 2 * Half + 40, 80), new Tone(Palette.Moss.Bottom.WithAlpha(0), Palette.Moss.Bottom.WithAlpha(170)));
        // The braces come before the beam and the posts, which then cover their ends.
        ink.Pole("M-100 -190L-40 -260M100 -190L40 -260", DarkWood, 14);
        ink.Course(-256, 26, DarkWood);
        ink.Posts(28, 620, DarkWood);
        ink.Flat(Box(-Half - 20, -620, 2 * Half + 40, 440), new Tone(Palette.Night, Palette.Night.WithAlpha(0)));
    });

    /// <summary>A wall up to the ceiling, whose lowest part is the caller's.</summary>
    private static Prop Room(string name, Tone timber, Tone upper, Action<Ink> lower) => Bay(name, RoomHeight, ink =>
    {
        ink.Course(-220, 400, upper);
        // The caller's part comes after the upper wall and before the timber, so the rail from
        // -238 to -216 hides the seam at -220. A caller should therefore fill the wall up to -220.
        lower(ink);
        ink.Lattice(-70, -306, 140, 48, Lit.Light(.3f), 10, 99);
        ink.Posts(24, 620, timber);
        foreach (var y in (int[])[-216, -326]) ink.Course(y, 22, timber);
        foreach (var x in (float[])[-Half, Half]) ink.Flat(Star(x, -227, 8, 6, .7f), Palette.Gold);
        // The darkness comes last so that it dims the timber too; it ends at -300, above the
        // caller's part.
        ink.Flat(Box(-Half - 20, -620, 2 * Half + 40, 320), new Tone(Palette.Night, Palette.Night.WithAlpha(0)));
    });
}
