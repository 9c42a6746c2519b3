/*
 * Describes buildings as props, each a name with a drawing that runs only when the prop is drawn.
 * The origin is the middle of the foot and up is negative, so a wall of 124 reaches y -124. Parts
 * are painted from back to front, with roofs and signs after the walls they cover. Gable, Doorway,
 * Tower and Gate hold what several buildings share, and the values after the drawing, such as
 * Shadow and Lamps, are set by hand to fit it.
 */
using static ONYR.Content.Art.Outlines;
using static ONYR.Content.Art.Props.Craft;

namespace ONYR.Content.Art.Props;

/// <summary>Houses, shrines and the towers of castles.</summary>
public static class Buildings
{
    public static Prop Farmhouse => new("farmhouse", ink =>
    {
        ink.Shape(Box(-150, -124, 300, 124), Plaster.Mixed(Straw, .3f), Box(-150, -124, 300, 36), shadeStrength: .7f);
        ink.Shape(Box(-150, -36, 300, 36), Wood);
        ink.Lattice(-116, -92, 92, 54, Plaster);
        ink.Shape(Box(24, -100, 70, 100), Sumi);
        ink.Pole("M-148 0V-120M0 0V-120M148 0V-120", DarkWood, 7);
        // Two columns and four rows: n % 2 picks the column and the whole division n / 2 the row,
        // so n = 5 lands at 130, -64.
        for (var n = 0; n < 8; n++) ink.Outlined(2, () => ink.Shape(Circle(112 + n % 2 * 18, -92 + n / 2 * 14, 6), "#F08A2C"));
        ink.Shape("M-194 -112Q-150 -190 -92 -280H92Q150 -190 194 -112L186 -98Q0 -88 -186 -98Z", Straw.Dark(.12f),
            "M76 -284L140 -86H200V-284Z",
            shadeStrength: .6f, inside: () =>
            {
                // A fixed seed, so that the straw lies the same way at each drawing.
                var dice = new Random(2);
                for (var n = 0; n < 110; n++)
                {
                    var x = dice.Around(180);
                    // The lean grows with the distance from the middle: at x = 160 a stroke runs
                    // 10 to the right over its 26 down, at -160 as far to the left, following the
                    // slopes of the roof.
                    ink.Stroke($"M{x} {dice.Between(-276, -130)}l{x / 16} 26", Straw.Dark(.4f).Bottom.WithAlpha(130), 2.6f);
                }
                ink.Line("M-196 -114Q0 -104 196 -114", Straw.Dark(.45f).Bottom, 4);
            });
        ink.Block(0, -272, 204, 24, DarkWood, 8);
        for (var x = -72; x <= 72; x += 48) ink.Pole($"M{x - 9} -272L{x + 7} -306M{x + 9} -272L{x - 7} -306", Wood, 2);
    })
    { Shadow = 190, Density = .65f };

    /// <summary>A shop of two storeys with its curtain out. The sign names it, so shops with one sign must be alike.</summary>
    public static Prop Shop(string sign, Tone curtain, bool isBurning = false) => new($"shop_{(int)sign[0]}", ink =>
    {
        // The name holds only the first character of the sign, so neither the curtain nor the fire
        // tells two shops apart by name. An empty sign throws there.
        var wall = isBurning ? Plaster.Dark(.45f) : Plaster;
        ink.Block(0, -150, 250, 116, wall);
        ink.Lattice(-96, -244, 76, 44, isBurning ? Palette.Two("#FFC040", "#E2401C") : Lit, 12, 99);
        ink.Lattice(20, -244, 76, 44, Lit, 12, 99);
        // The last number of Roof is half the width of the wall below, here 125 for 250. The other
        // walled buildings keep to this too, so change both together.
        ink.Roof(0, -258, 166, 78, Tile, 125);
        ink.Block(0, 0, 270, 140, DarkWood);
        ink.Lattice(-122, -108, 100, 78, Lit, 11, 39);
        ink.Shape(Box(-4, -120, 118, 120), Palette.Two("#F2A04C", "#7A3A22"));
        // Three cloths of 39 at steps of 41 leave gaps of 2 and end at 115, just past the
        // doorway's edge at 114.
        for (var n = 0; n < 3; n++) ink.Outlined(3, () => ink.Shape(Box(-6 + n * 41, -122, 39, 62), curtain));
        ink.Letter(sign, 55, -90, 34, Plaster.Top);
        ink.Roof(0, -128, 172, 46, Tile, 135);
        if (isBurning) ink.Flat("M-110 -330l30 30l-14 26l44 -10l22 18l16 -34l30 -8l-20 -24Z", Palette.Two("#1D1922", "#B8361A"));
    })
    {
        // The lamps must follow the drawing: on fire, two fire lights high and low replace the
        // single warm one at the shop front.
        IsLettered = true,
        Shadow = 170,
        Density = .65f,
        Lamps = isBurning
            ? [new(-40, -284, 260, Lights.Fire, 1.2f), new(70, -150, 130, Lights.Fire, .62f)] : [new(-30, -70, 130, Lights.Warm)],
    };

    public static Prop Storehouse => new("storehouse", ink =>
    {
        ink.Shape("M-100 0V-220L0 -290L100 -220V0Z", Plaster, "M-100 -220L0 -290L100 -220V0H70V-204L0 -256L-100 -190Z", shadeStrength: .5f);
        ink.Shape(Box(-100, -80, 200, 80), Tile.Dark(.2f), inside: () =>
        {
            // The lines cross in both directions and run 80 sideways, so they start at -180, which
            // is 80 left of the wall's edge, to fill the corner. Drawn outside of inside, they
            // would spill over the sides.
            for (var x = -180; x < 180; x += 32) ink.Line($"M{x} 0l80 -80M{x} -80l80 80", Plaster.Top, 4);
        });
        ink.Lattice(-24, -170, 48, 50, Sumi, 12, 99);
        ink.Crest(0, -222, 18, Palette.Ink);
        ink.Shape("M-128 -200L0 -290L128 -200L132 -224L0 -318L-132 -224Z", Tile);
    })
    { Shadow = 124, Density = .65f };

    /// <summary>The tower from which fires are rung out.</summary>
    public static Prop Watchtower => new("watchtower", ink =>
    {
        // The braces come first so that the posts cover their ends.
        ink.Pole("M-62 0L46 -150L-36 -290M62 0L-46 -150L36 -290M-50 -150H50", DarkWood, 5);
        ink.Pole("M-66 0L-34 -380M66 0L34 -380", Wood.Dark(.2f), 10);
        ink.Lattice(-56, -322, 112, 38, Wood, 16, 99);
        ink.Shape("M-16 -334Q-18 -372 0 -374Q18 -372 16 -334Z", Palette.Gold);
        // There is no wall under this roof, hence the 0.
        ink.Roof(0, -380, 86, 46, Tile, 0);
    })
    { Shadow = 80, Density = .65f };

    public static Prop Torii => new("torii", ink =>
    {
        // The last argument tilts the pillars in opposite directions, so that they lean towards
        // each other. The dark footing is drawn within the same call and tilts along.
        foreach (var side in (int[])[-1, 1])
            ink.At(side * 150, 0, () =>
            {
                ink.Block(0, 0, 30, 290, Vermilion);
                ink.Block(0, 0, 38, 38, Sumi);
            }, -side * 2);
        ink.Block(0, -212, 380, 24, Vermilion);
        ink.Shape("M-208 -300Q0 -276 208 -300L198 -268Q0 -250 -198 -268Z", Vermilion, "M-220 -300H220V-280Q0 -262 -220 -284Z",
            shadeStrength: .6f);
        ink.Shape("M-226 -326Q0 -294 226 -326L216 -298Q0 -274 -216 -298Z", Sumi);
        ink.Shape(Box(-21, -274, 42, 56, 3), Sumi);
        ink.Letter("墨", 0, -246, 30, Palette.Gold);
        ink.Rope(134, -204, 16);
    })
    { Density = .65f };

    public static Prop Shrine => new("shrine", ink =>
    {
        ink.Masonry(Box(-62, -34, 124, 36, 4), 62, 34, Stone);
        // The walls start at -34, on top of the masonry, and not at the ground.
        ink.Block(0, -34, 92, 84, Wood);
        ink.Lattice(-28, -102, 56, 64, Sumi, 11, 16);
        ink.Roof(0, -116, 86, 52, Palette.Two("#7EB8A0", "#3E7468"), 46);
        ink.Rope(46, -106, 5);
    })
    { Shadow = 80 };

    public static Prop Temple => new("temple", ink =>
    {
        ink.Masonry(Box(-270, -32, 540, 34), 270, 32, Stone);
        ink.Block(0, -32, 450, 150, Plaster.Shade(.4f));
        // Three bays of 90 meet edge to edge from -135 to 135, and the one at -45 is the middle
        // one, which is lit. The pillars come next, at steps of 90, and hide the seams.
        foreach (var x in (int[])[-135, -45, 45]) ink.Lattice(x, -150, 90, 116, x == -45 ? Lit : Plaster.Shade(.7f), 15, 20);
        for (var x = -225; x <= 225; x += 90) ink.Block(x, -32, 16, 150, DarkWood);
        // Steps are laid from the lowest up, each 16 narrower. The third has its top at -31, level
        // with the platform to within 1.
        for (var n = 0; n < 3; n++) ink.Block(0, 8 - n * 13, 170 - n * 16, 13, Stone);
        ink.Roof(0, -176, 330, 150, Tile, 225);
        ink.Gable(0, -186, 100);
    })
    { Density = .55f, Shadow = 280, Lamps = [new(0, -90, 170, Lights.Warm)] };

    /// <summary>
    /// Drawn at a fixed size and scaled, with a reach of 100 as its true size: the 130 of the gate
    /// enlarges it by 1.3. The point x, y is the middle of its lower edge.
    /// </summary>
    private static void Gable(this Ink ink, float x, float y, float reach) => ink.At(x, y, () =>
    {
        ink.Shape("M-84 0Q-30 -26 0 -66Q30 -26 84 0Z", Plaster, inside: () => ink.Flat(Star(0, -26, 13, 6, .6f), Palette.Gold));
        ink.Shape("M-104 -6Q-36 -34 0 -86Q36 -34 104 -6L96 6Q30 -22 0 -62Q-30 -22 -96 6Z", Tile.Light(.1f));
    }, 0, reach / 100);

    public static Prop Pagoda => new("pagoda", ink =>
    {
        // The spire comes first, so that the top roof, set at -414 and 36 high, hides its foot at
        // -440.
        ink.Pole("M0 -440V-540M-14 -470H14M-12 -486H12M-9 -502H9", Palette.Gold, 3);
        for (var n = 0; n < 5; n++)
        {
            // Storeys rise by 88 while their walls are 70 high, and the roof fills the rest. The
            // next wall is painted over the ridge below. The fifth wall is 76 wide and its roof
            // takes 38, half of that.
            ink.Block(0, -n * 88, 140 - n * 16, 70, Vermilion);
            ink.Shape(Box(-14, -n * 88 - 46, 28, 40), Lit);
            ink.Roof(0, -n * 88 - 62, 132 - n * 12, 36, Tile, 70 - n * 8);
        }
    })
    { Shadow = 110, Density = .55f };

    public static Prop Turret => Tower("turret", 2, 110);

    public static Prop Keep => Tower("keep", 4, 200);

    /// <summary>
    /// Reach is half the width of the stone base at its top. Each storey loses 34 on either side,
    /// so it must be large enough for the number of storeys.
    /// </summary>
    private static Prop Tower(string name, int storeys, float reach) => new(name, ink =>
    {
        ink.Masonry($"M{-reach - 44} 2Q{-reach - 8} -40 {-reach} -110H{reach}Q{reach + 8} -40 {reach + 44} 2Z", reach + 44, 110, Stone);
        for (var n = 0; n < storeys; n++)
        {
            // For the keep, with a reach of 200, the halves are 194, 160, 126 and 92, and the
            // fourth storey stands at -446.
            var (foot, half) = (-110 - n * 112, reach - 6 - n * 34);
            ink.Block(0, foot, half * 2, 84, Plaster);
            ink.Shape(Box(-half, foot - 24, half * 2, 24), Sumi);
            // As many windows as fit: a half of 92 gives three, at -70, -18 and 34. The limit
            // keeps the last one off the corner.
            for (var x = -half + 22; x < half - 36; x += 52) ink.Outlined(3, () => ink.Lattice(x, foot - 58, 26, 24, Lit, 9, 99));
            ink.Roof(0, foot - 78, half + 46, n == storeys - 1 ? 62 : 40, Tile, half);
            if (n % 2 == 0) ink.Gable(0, foot - 84, half * .56f);
            // Only the top storey goes on to the golden ornaments, the second being the first
            // mirrored by a scale of -1.
            if (n < storeys - 1) continue;
            foreach (var side in (int[])[-1, 1])
                ink.At(side * (half - 34), foot - 150, () =>
                    ink.Shape("M-10 0Q14 4 12 -18L20 -36L4 -28L-2 -38Q-2 -14 -12 -12Z", Palette.Gold), 0, side, 1);
        }
    })
    { Shadow = reach + 50, Density = .6f };

    /// <summary>The great gate of a castle, shut.</summary>
    public static Prop Gatehouse => Gate("gatehouse", ink =>
    {
        // The leaves run from 0 to 148 and from -150 to -2, which leaves a slit of 2 between them.
        // The crest lies across it and so comes last.
        ink.Doorway(0, 0, 148);
        ink.Doorway(-150, 0, 148);
        ink.Crest(0, -96, 42, Palette.Gold.Top);
    });

    /// <summary>The same gate with its doors folded back, and the morning behind it.</summary>
    public static Prop OpenGatehouse => Gate("open_gatehouse", ink =>
    {
        // The view fills the whole opening, from far to near: glow, sun, hills, meadow, road. The
        // doors are drawn over its sides afterwards.
        ink.Shape(Box(-150, -214, 300, 214), Palette.Two("#A8D4EC", "#FFF0C8"), inside: () =>
        {
            ink.Radiance(26, -116, 130, new(255, 226, 150, 230));
            ink.Flat(Circle(26, -116, 34), Palette.Two("#FFFDF0", "#FBC878"));
            ink.Flat("M-150 -84Q-90 -130 -20 -88Q70 -120 150 -92V0H-150Z", Palette.Two("#9CBCC8", "#C8D8C0"));
            ink.Flat("M-150 -56Q-70 -86 10 -58Q80 -74 150 -60V0H-150Z", Palette.Two("#9AB884", "#5E8A4C"));
            ink.Flat("M14 -58Q-40 -46 -8 -36Q20 -26 -96 2H76Q96 -28 30 -38Q2 -46 22 -58Z", Palette.Two("#FBF0D2", "#D8BC8E"));
        });
        // Both leaves hang at the outer edges, and the scale of -side turns them inwards: they
        // cover 46 at either side, from 150 to 104 on the right.
        foreach (var side in (int[])[-1, 1])
            ink.At(side * 150, 0, () => ink.Doorway(0, 0, 46, 18), 0, -side, 1);
    });

    /// <summary>One leaf of a studded door, in perspective when its free edge stands lower than its hinge.</summary>
    private static void Doorway(this Ink ink, float x, float foot, float width, float slant = 0) => ink.Shape(
        $"M{x} {foot}V-214H{x + width}V{foot + slant}Z", Palette.Lacquer.Dark(.25f), Box(x, -214, width, 34), inside: () =>
    {
        // Five lines part the leaf into six boards. The 1 taken off the limit stops rounding from
        // adding a sixth on the edge. A length of 234 still reaches the top at -214 when the slant
        // is 18.
        for (var at = x + width / 6; at < x + width - 1; at += width / 6)
            ink.Line($"M{at} {foot + slant}v-234", Palette.Ink.WithAlpha(90), 2.4f);
        foreach (var y in (int[])[-172, -40])
        {
            ink.Flat(Box(x, y, width, 20), Sumi);
            for (var at = x + width * .1f; at < x + width; at += width * .16f) ink.Flat(Circle(at, y + 10, 5), Palette.Gold);
        }
    });

    private static Prop Gate(string name, Action<Ink> passage) => new(name, ink =>
    {
        foreach (var side in (int[])[-1, 1])
            ink.At(side * 290, 0, () => ink.Masonry("M-110 2V-220H100Q110 -70 150 2Z", 150, 220, Stone.Shade(.3f)), 0, side, 1);
        // The passage is painted after the stone and before the pillars and beams, so the frame
        // covers its edges. A new passage should fill the opening from -150 to 150.
        passage(ink);
        foreach (var x in (int[])[-166, 166]) ink.Block(x, 2, 38, 220, Vermilion);
        ink.Block(0, -212, 760, 26, Vermilion);
        ink.Block(0, -238, 700, 92, Plaster);
        for (var x = -310; x < 310; x += 108) ink.Lattice(x, -300, 76, 40, Lit, 12, 99);
        ink.Roof(0, -322, 440, 116, Tile, 350);
        ink.Gable(0, -330, 130);
        // The board lies over the two middle windows, so it must follow them, and the letters must
        // follow the board.
        ink.Shape(Box(-70, -290, 140, 62, 4), Sumi);
        ink.Letter("紅蓮関", 0, -259, 38, Palette.Gold);
        foreach (var x in (int[])[-226, 226]) ink.Lantern(x, -206, 1.15f, Palette.Two("#F7C878", "#E0583A"), "関");
    })
    { Density = .62f, Lamps = [new(-226, -160, 150, Lights.Warm), new(226, -160, 150, Lights.Warm)] };
}
