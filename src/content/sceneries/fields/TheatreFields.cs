/*
 * Builds three indoor scenes of a theatre: the foyer, the cellar and the stage. None sets a far
 * view; striped cloth or a backdrop closes each one instead. Every method gives the Diorama a
 * floor delegate that layers boards, stone or cloth from the bottom up and then places walls,
 * furniture and lights. Several lights are painted on the floor as pools and also stood in the
 * field as props, so their positions have to agree.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>The lacquer theatre on its last night: the foyer, the cellar below the boards, and the stage.</summary>
public static class TheatreFields
{
    public static IEnumerable<Diorama> All => [Foyer(), Cellar(), Boards()];

    private static Diorama Foyer()
    {
        var field = new Diorama("foyer", 14, 36) { Haze = "#6A3430".Colour() };
        field.Paint = floor =>
        {
            floor.Planks(floor.All, "#7C5440", .8f, 8);
            floor.Wash(floor.All, "#A87850", .4f, 4);
            // Warnings are red, so the carpet is not.
            floor.Edge(floor.Strip(-4.2f, 4.2f), "#B8924C");
            // Each layer of carpet is narrower than the last, which leaves .25 of gilt edge and
            // .65 of dark border. The row of small stars at 3.62 runs down the middle of that
            // border, between 3.3 and 3.95.
            floor.Fill(floor.Strip(-3.95f, 3.95f), "#38304E");
            floor.Fill(floor.Strip(-3.3f, 3.3f), "#54486E");
            var thread = Palette.Gold.Top.WithAlpha(44);
            // Rows of rings alternate: one has centres at -3.3, -1.1, 1.1 and 3.3, the next at
            // -2.2, 0 and 2.2, half a step across. The flag flips in the loop's own step, once per
            // row. Clipping is needed because the rings centred on the carpet's edge would spill
            // over the border.
            floor.Clipped(floor.Strip(-3.3f, 3.3f), () =>
            {
                var isShifted = false;
                for (var z = field.Behind; z < field.Horizon; z += 1.1f, isShifted = !isShifted)
                    for (var x = isShifted ? -2.2f : -3.3f; x < 4; x += 2.2f)
                        floor.At(x, z, () => floor.Ink.Line(Circle(0, 0, 55), thread, 2.4f));
            });
            foreach (var x in (float[])[-3.62f, 3.62f])
                for (var z = field.Behind; z < field.Horizon; z += .9f)
                    floor.At(x, z, () => floor.Ink.Flat(Star(0, 0, 12, 4, .5f), "#B8924C"));
            // The medallions are filled before their crests are drawn, so that the ring pattern
            // does not show through.
            foreach (var z in (float[])[-9, 5])
                floor.At(0, z, () =>
                {
                    floor.Ink.Flat(Circle(0, 0, 120), "#483C60");
                    floor.Ink.Crest(0, 0, 106, Palette.Gold.Top.WithAlpha(90));
                });
            floor.Litter(floor.All, .2f, 6, "#F4E4D0", "#E8B860");
        };
        field.WallAlong(Walls.GiltDoors, 9.2f, field.GateLine);
        field.WallAcross(Walls.GiltDoors, field.GateLine, Diorama.Opening);
        // Cloth 2 behind the far line, from the middle out to 4, closes the view through the
        // opening in the doors.
        field.WallAcross(Walls.Stripes, field.Far + 2, 0, 4);
        field.Stand(Furniture.Garland, 0, field.GateLine - .2f, 1, 1);
        field.Avenue(Furniture.Pillar, 7.6f, -22, 14, 9);
        Prop[] gifts = [Wayside.Casks, Furniture.FoldingScreen, Wayside.Banner("actors", Palette.Violet, "千秋楽"), Wayside.Casks];
        // Pairs of gifts stand at -17.5, -8.5, .5 and 9.5. The pillars start at -22 and also go by
        // 9, so the gifts fall midway between them; shift both or neither.
        for (var n = 0; n < gifts.Length; n++) field.Pair(gifts[n], 8.4f, -17.5f + n * 9, .85f);
        field.Avenue(Lights.FloorLamp, 7.2f, -20, 14, 9, .7f);
        field.WallAcross(Walls.Railing, field.Near - 1, 0, field.Side);
        return field;
    }

    private static Diorama Cellar()
    {
        var field = new Diorama("cellar", 16, 30) { Haze = "#243848".Colour(), Light = "#B4C8DC".Colour() };
        field.Paint = floor =>
        {
            floor.Flags(floor.All, "#647484", 1.5f, 1.3f, .5f);
            floor.Wash(floor.All, "#486C5C", .55f, 2.4f);
            floor.Wash(floor.All, "#242C44", .45f, 4);
            floor.At(0, -.5f, () => floor.Rings("#70808E", 3));
            // The drains run from 8 to 9.6, and the kerbs end at 8, where the water starts.
            foreach (var drain in floor.Sides(8, 9.6f)) floor.Water(drain, Palette.Two("#2C6478", "#1C485C"), .9f);
            foreach (var kerb in floor.Sides(7.4f, 8)) floor.Flags(kerb, "#84909C", 3, 1.8f);
            floor.Litter(floor.All, .12f, 14, "#A8945C");
            floor.Pool(0, 0, 9, new(50, 90, 110, 130));
            // Pools of light at z -7 and 5, with x a third of z: about -2.33 and 1.67. The rays
            // that are stood in the field further down use the same list and the same division, so
            // each shaft meets its pool.
            foreach (var z in (float[])[-7, 5]) floor.Pool(z / 3, z, 3, new(120, 104, 60, 150));
        };
        field.WallAlong(Walls.Vault, 10.4f, field.GateLine);
        field.WallAcross(Walls.Vault, field.GateLine, Diorama.Opening);
        field.WallAcross(Walls.Stripes, field.Far + 2, 0, 4);
        field.Pair(Furniture.Winch, 6.4f, field.GateLine - .05f, .8f);
        field.Pair(Lights.Candle, 3.2f, field.GateLine - .1f, 1.3f);
        field.Pair(Furniture.Web, 9.6f, 9, 1, 1);
        field.Flanks(.9f, 1.4f, 4, Furniture.Chests, Furniture.Jars, Wayside.Casks, Furniture.Jars, Furniture.FoldingScreen);
        field.Avenue(Lights.Candle, 7.9f, -16, 10, 6, 1.2f);
        // Light from the trap doors of the stage above.
        foreach (var z in (float[])[-7, 5]) field.Stand(Lights.Ray, z / 3, z, 1.2f);
        field.Across(field.Near - 3, 1, 3.4f, Furniture.Jars);
        return field;
    }

    private static Diorama Boards()
    {
        var field = new Diorama("theatre", 18, 28) { Haze = "#3A2440".Colour(), Light = "#F4E4E8".Colour() };
        field.Paint = floor =>
        {
            floor.Planks(floor.All, "#A88460", .9f, 10);
            // The turning stage: a faint disc, two rims, and twelve strands turned by 30 degrees
            // each, which together close the full circle.
            floor.At(0, 1, () =>
            {
                floor.Ink.Flat(Circle(0, 0, 340), Craft.Lit.Alpha(.16f));
                floor.Ink.Line(Circle(0, 0, 340), Craft.Sumi.Bottom.WithAlpha(190), 6);
                floor.Ink.Line(Circle(0, 0, 322), Palette.Gold.Top.WithAlpha(110), 5);
                for (var n = 0; n < 12; n++) floor.Ink.At(0, 0, () => Strand(floor.Ink), n * 30);
            });
            // The pit's mats run to .6 before the near line. The lacquered lip drawn later covers
            // from 1.4 to .4 before it, and so hides where mats and stage boards meet.
            var pit = Floor.Band(field.Behind, field.Near - .6f);
            floor.Mats(pit, "#5C5854", "#241C28");
            floor.Strew(pit, .12f, () => floor.Ink.Shape(Box(-24, -24, 48, 48, 10), Palette.Lacquer.Dark(.3f)), 12);
            floor.Edge(Floor.Band(field.Near - 1.4f, field.Near - .4f), Craft.Sumi);
            foreach (var edge in floor.Sides(9, 9.5f)) floor.Edge(edge, Craft.Sumi.Top);
            floor.Litter(floor.Strip(-9, 9), .5f, 5, "#FFF8F0");
            // Shade falls on two opposite corners only, at (-3, -11) and (3, 11).
            foreach (var side in (int[])[-1, 1]) floor.Dim(side * 3, side * 11, new(44, 20, 70, 130));
            floor.Pool(0, 2, 9, new(130, 104, 70, 150));
        };
        // The side walls end where the back wall crosses, at 15.6. The pine board stands at 15.2,
        // before the gap that the back wall leaves in its middle.
        field.WallAlong(Walls.Stripes, 10.6f, 15.6f);
        field.WallAcross(Walls.Stripes, 15.6f, 6);
        field.Upright(Furniture.PineBoard, 0, 15.2f, .9f);
        field.Stand(Furniture.Garland, 0, 14.9f, 1.1f, 2.4f);
        field.Pair(Furniture.Web, 9, 14.8f, 1.1f, .6f);
        field.Avenue(Furniture.Pillar, 9.8f, -12, 13, 12);
        field.Avenue(Lights.Candle, 9.2f, -9, 14, 4.4f, 1.3f);
        // Footlights in four pairs, at 1.2, 3.6, 6 and 8.4 from the middle. Their depth, 1 before
        // the near line, lies on the lacquered lip.
        for (var x = 1.2f; x < 9; x += 2.4f) field.Pair(Lights.Candle, x, field.Near - 1, .8f);
        return field;
    }

    /// <summary>One twelfth of the web that is inlaid in the turning stage.</summary>
    private static void Strand(Ink ink)
    {
        var silk = Palette.Violet.Bottom.WithAlpha(44);
        ink.Line("M20 0H322", silk, 3.4f);
        // Five threads, at r of 70, 128, 186, 244 and 302, each running from this spoke to the
        // next. The end point uses the cosine and sine of 30 degrees: for 70 it is about (60.6,
        // 35). The control point lies nearer the centre than r, so the thread sags inwards as in a
        // web. Another number of strands would need new factors here and a new angle in the
        // caller.
        for (var r = 70; r < 320; r += 58) ink.Line($"M{r} 0Q{r * .87f} {r * .23f} {r * .866f} {r * .5f}", silk, 3);
    }
}
