/*
 * Builds the three scenes of a castle approach. Each private method makes one Diorama and fills it
 * in steps: Paint is given a delegate that draws the ground, Distance one that draws the view
 * behind, and the remaining calls on the field put up walls, plants and lights. Inside a delegate
 * the order of calls is the order of layers, so a later one covers an earlier one. The delegates
 * capture the field and read lines such as GateLine and Horizon from it when they run. The scenes
 * share the crimson banner and the scattered maple leaf.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>The crimson barrier as the day ends: the causeway over its moat, its bailey, and the court before the great gate.</summary>
public static class CastleFields
{
    /// <summary>
    /// Each read runs the three methods again and gives new Dioramas, so a caller that wants the
    /// same objects later must keep those it got.
    /// </summary>
    public static IEnumerable<Diorama> All => [Moat(), Bailey(), GateCourt()];

    private static Prop Flag => Wayside.Banner("crimson", Palette.Lacquer, "紅蓮関");

    private static Diorama Moat()
    {
        var field = new Diorama("moat", 14, 36) { Haze = "#F2C89C".Colour() };
        field.Paint = floor =>
        {
            floor.Water(floor.All, Palette.Two("#5C8C94", "#2E5C74"));
            floor.Wash(floor.All, "#F0B880", .35f, 5);
            floor.Strew(floor.All, .09f, () =>
                floor.Ink.Outlined(2.4f, () => floor.Ink.Shape("M0 0L24 -8A26 26 0 1 0 25 6Z", Craft.Leaf)), 180);
            // The causeway is built from nested strips, widest first. The shadow reaches 8.3 and
            // the flags 7.8, so half a unit of dark stays visible on either side over the water.
            // The earth then covers the flags out to 6.4, and the kerbs from 6.3 to 7.1 hide that
            // seam.
            floor.Fill(floor.Strip(-8.3f, 8.3f), Palette.Night.WithAlpha(70));
            floor.Flags(floor.Strip(-7.8f, 7.8f), "#8E8880", .9f, .8f, .8f);
            floor.Fill(floor.Strip(-6.4f, 6.4f), "#C8B08C");
            // Ground from just before the gate line to the horizon, laid over the water so that
            // the rampart does not stand in the moat.
            floor.Fill(Floor.Band(field.GateLine - .5f, field.Horizon), "#B8A080");
            floor.Wash(floor.Strip(-6.4f, 6.4f), "#A08C64", .6f, 2.4f);
            floor.Scuffs(floor.Strip(-6, 6), .8f, "#7A6444");
            floor.Flags(floor.Strip(-3.6f, 3.6f), "#C4BAAA", 2.2f, 1.7f);
            foreach (var kerb in floor.Sides(6.3f, 7.1f)) floor.Flags(kerb, "#CCC4B4", 3, 2.2f);
            // Leaves gather beside the paving, which ends at 3.6: the amount here is 1.1, against
            // .14 for the thin scatter over the whole floor.
            foreach (var drift in floor.Sides(3.6f, 9)) floor.Strew(drift, 1.1f, () => MapleLeaf(floor), 180);
            floor.Strew(floor.All, .14f, () => MapleLeaf(floor), 180);
        };
        field.Distance(far =>
        {
            far.Sky("#5870A8", "#C898A0", "#F8B878");
            far.Disc(-260, 220, 52, Palette.Two("#FFF0C0", "#FFB860"));
            far.Hills(60, 170, "#A07C94", 6);
            far.Put(Buildings.Keep, 40, 20, .62f, .3f);
            far.Row(10, 130, .4f, .35f, null, Plants.Maple, Plants.Pine, Plants.Ginkgo);
            far.Mist(70, "#FCE0B8", 7);
        });
        field.WallAcross(Walls.Rampart, field.GateLine, Diorama.Opening);
        field.Pair(Buildings.Turret, 9.6f, 16.4f);
        field.Stand(Plants.Maple, -5.4f, 18.4f, .9f);
        field.Stand(Plants.Pine, 5.6f, 18.4f, -.9f);
        field.Avenue(Flag, 8.5f, -22, 12, 8);
        field.Avenue(Lights.StoneLantern(true), 7.3f, -18, 12, 16, .8f);
        field.Flanks(1.2f, 2.4f, 4, Plants.Iris, Plants.Pampas, Plants.Rock);
        // The railing stops at 6, short of the causeway's edge at 6.4, where other scenes pass
        // field.Side to run it the full width.
        field.WallAcross(Walls.Railing, field.Near - 1, 0, 6);
        return field;
    }

    /// <summary>
    /// Draws at the origin, so the caller must have moved the ink to the leaf's place, as Strew
    /// does. The colour is picked anew for each leaf from the floor's own dice.
    /// </summary>
    private static void MapleLeaf(Floor floor) =>
        floor.Ink.Flat(Star(0, 0, 11, 6, .45f), floor.Dice.OneOf("#D8502C", "#E88A38", "#B83424"));

    private static Diorama Bailey()
    {
        var field = new Diorama("bailey", 16, 30) { Haze = "#E09878".Colour(), Light = "#FCE4D8".Colour() };
        field.Paint = floor =>
        {
            floor.Fill(floor.All, "#D2B48C");
            floor.Wash(floor.All, "#E8D0A4", .7f);
            floor.Wash(floor.All, "#A88C74", .5f, 3);
            // Rake marks start at the left edge of each side strip and step by .34. On the right
            // that gives twelve lines from 5.2 to 8.94; on the left they run from -9 to -5.26, so
            // the two sides are not exact mirror images.
            foreach (var raked in floor.Sides(5.2f, 9))
                for (var x = raked.X; x < raked.Right; x += .34f) floor.Line(x, raked.Y, x, raked.Top, Craft.DarkWood.Top.WithAlpha(40), 4);
            foreach (var kerb in floor.Sides(4.8f, 5.2f)) floor.Flags(kerb, "#B8ACA0", 2, 1.2f, .3f);
            floor.Scuffs(floor.Strip(-4.4f, 4.4f), 1.1f, "#8A6C4C");
            floor.Pebbles(floor.All, .35f, "#B8A48C");
            // The paving is left out between -8 and 7. The crest below is drawn at -.5, the middle
            // of that gap, so moving either end means moving the crest too.
            foreach (var (near, far) in ((float, float)[])[(field.Behind, -8), (7, field.Horizon)])
                floor.Flags(Rect.Between(-2.4f, near, 2.4f, far), "#C4B8A8", 1.7f, 1.5f, .2f, .08f);
            floor.At(0, -.5f, () => floor.Ink.Crest(0, 0, 190, Palette.White.WithAlpha(56)));
            floor.Strew(floor.All, .12f, () => MapleLeaf(floor), 180);
            floor.Dim(-3, -9, new(70, 40, 90, 70));
        };
        field.Distance(far =>
        {
            far.Sky("#342C64", "#84447C", "#E8684C", "#FCA860");
            far.Hills(50, 150, "#6C3C68", 8);
            far.Mist(280, "#FCB888", 9);
            // The keep and turrets take the colour of the hills, which makes them silhouettes.
            // They come after the mist, or it would veil them.
            far.Put(Buildings.Keep, -30, -20, .85f, .25f, "#6C3C68".Colour());
            foreach (var x in (int[])[-480, 420]) far.Put(Buildings.Turret, x, 10, .7f, .35f, "#6C3C68".Colour());
        });
        field.WallAlong(Walls.CampCurtain, 9.2f, field.GateLine);
        field.WallAcross(Walls.Rampart, field.GateLine, Diorama.Opening);
        field.Pair(Plants.Maple, 8, 15.4f);
        field.Flanks(4, 8, 6, Plants.Pine, Plants.Maple, Plants.Ginkgo);
        field.Avenue(Flag, 8.8f, -20, 11, 10);
        field.Avenue(Lights.Brazier, 8.3f, -15, 10, 10);
        field.Avenue(Wayside.Shields, 8.9f, -12, 10, 10, .8f);
        field.Across(field.Near - 2.8f, 1.8f, 3.6f, Wayside.Bales);
        return field;
    }

    private static Diorama GateCourt()
    {
        var field = new Diorama("gatecourt", 18, 28) { Haze = "#6E2C38".Colour(), Light = "#E8CCD0".Colour() };
        field.Paint = floor =>
        {
            floor.Fill(floor.All, "#58506A");
            floor.Pebbles(floor.All, 2.2f, "#6E6680");
            floor.Flags(floor.Strip(-7.6f, 7.6f), "#787088", 2.5f, 2.2f, .08f);
            floor.Flags(floor.Strip(-2.6f, 2.6f), "#8C8294", 2.6f, 1.5f, .08f);
            // Sides gives a left and a right strip, so this draws four lines. The outer ones
            // straddle the edge of the wide paving at 7.6; the inner ones begin where the middle
            // paving ends, at 2.6.
            foreach (var line in floor.Sides(7.4f, 7.8f).Concat(floor.Sides(2.6f, 2.8f))) floor.Fill(line, "#94805E");
            floor.At(0, 1, () => floor.Rings("#8A8092", 5));
            floor.Wash(floor.All, "#2E2440", .35f, 3);
            floor.Strew(floor.All, .12f, () => MapleLeaf(floor), 180);
            floor.Pool(0, 13, 11, new(150, 60, 30, 150));
        };
        field.Distance(far =>
        {
            far.Sky("#120E24", "#2C1434", "#6C1C30");
            far.Stars();
            far.Disc(330, 400, 90, Palette.Two("#F8784C", "#B82428"));
            far.Put(Buildings.Keep, -470, 20, .8f, .7f, "#241428".Colour());
            far.Row(30, 170, .6f, .75f, "#241428".Colour(), Plants.Pine);
        });
        // The side walls end at 15.6, the same depth at which the next wall crosses, so the
        // corners meet only while both numbers agree. The crossing wall leaves its middle open
        // from 6 inwards, and the gatehouse stands .8 in front of that gap.
        field.WallAlong(Walls.Rampart, 10.4f, 15.6f);
        field.WallAcross(Walls.Rampart, 15.6f, 6);
        field.Stand(Buildings.Gatehouse, 0, 14.8f, .92f);
        field.Flanks(4, 8, 6, Plants.Maple, Plants.Pine);
        field.Avenue(Lights.Brazier, 9.3f, -15, 14, 7);
        field.Avenue(Flag, 9.9f, -18.5f, 13, 7);
        field.WallAcross(Walls.Railing, field.Near - 1, 0, field.Side);
        return field;
    }
}
