/*
 * Builds three spring scenes along a road: rice paddies, a shrine and a mountain pass. Every
 * scene's floor starts with Meadow, which lays grass and a road of a given half-width, and then
 * adds its own details on top. The first two also share the sky of Morning, while the pass paints
 * its own. Walls, trees and wayside props are set on the Diorama after both delegates are handed
 * over.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>The first morning's road: through the paddies, past a shrine, and up to the pass.</summary>
public static class RoadFields
{
    public static IEnumerable<Diorama> All => [Paddies(), Shrine(), Pass()];

    /// <summary>Spring grass with a trodden road down its middle.</summary>
    private static void Meadow(Floor floor, float road)
    {
        floor.Fill(floor.All, "#9DBB62");
        floor.Wash(floor.All, "#C3D47C", .8f);
        floor.Wash(floor.All, "#6E9A50", .6f, 2.5f);
        floor.Tufts(floor.All, 1.1f, "#6E9A50", "#CBDC8A", "#7FA856");
        floor.Flowers(floor.All, .1f, "#FFF8E6", "#FFE070");
        // The road value is a half-width, and the layers narrow by fixed amounts: at 3.2 the pale
        // wear reaches 2.5 and the scuffs 2.2. It must be more than 1, or the scuffed strip would
        // have no width; the callers pass 3.4, 4.8 and 3.2.
        var way = floor.Strip(-road, road);
        floor.Patch(way, "#DCC496");
        floor.Wash(floor.Strip(-road + .7f, road - .7f), "#EEDCB4", .6f, 2.4f);
        floor.Scuffs(floor.Strip(-road + 1, road - 1), .9f, "#A8865A");
        floor.Pebbles(way, .22f, "#C2B296");
        // Tufts overlap the road's edge, from .6 inside to .4 outside, so that grass and earth do
        // not meet in a bare line.
        foreach (var verge in floor.Sides(road - .6f, road + .4f)) floor.Tufts(verge, 2.2f, "#7FA856", "#9DBB62");
        floor.Litter(floor.All, .5f, 6, "#FCE4E8", "#F4B8C6");
    }

    /// <summary>
    /// Must be the first call in a Distance delegate: it begins with the sky, which would cover
    /// whatever was drawn before it.
    /// </summary>
    private static void Morning(Backdrop far)
    {
        far.Sky("#6FB0DC", "#A8D4E8", "#F8E8D8");
        far.Disc(-230, 250, 42, Palette.Two("#FFFDF0", "#FFE9B0"));
        far.Peak(150, 330, "#7C9CC8");
        far.Mist(190, "#FFFFFF", 3);
        far.Hills(50, 130, "#8AB4B4", 2);
    }

    private static Diorama Paddies()
    {
        var field = new Diorama("paddies", 14, 30) { Haze = "#E4EBD2".Colour() };
        field.Paint = floor =>
        {
            Meadow(floor, 3.4f);
            foreach (var x in (float[])[-1.3f, 1.3f]) floor.Line(x, field.Behind, x, field.Horizon, "#A8865A".Colour().WithAlpha(40), 16);
            // Four paddies beyond the gate line, each 5.2 wide. The left pair spans -15 to -9.8
            // and -9.4 to -4.2, which leaves a dyke of .4 between them and keeps clear of the
            // road's edge at 3.4.
            foreach (var x in (float[])[-15, -9.4f, 3.9f, 9.5f]) Paddy(floor, new Rect(x, field.GateLine + .9f, 5.2f, 5.4f));
            // Paddies beside the field are 5.7 by 6.6 on steps of 6.3 and 7.4, so grass dykes of
            // .6 and .8 remain. On the right they start at 7.7 and 14; the next, 20.3, is past the
            // limit. Stopping 6 before the gate line means that a last paddy ends less than .6
            // beyond it, clear of the row that starts at .9.
            foreach (var side in floor.Sides(7.7f, 20))
                for (var z = field.Behind; z < field.GateLine - 6; z += 7.4f)
                    for (var x = side.X; x < side.Right - 1; x += 6.3f) Paddy(floor, new Rect(x, z, 5.7f, 6.6f));
        };
        field.Distance(far =>
        {
            Morning(far);
            far.Row(34, 120, .26f, .45f, null, Plants.Cherry, Plants.Camphor, Buildings.Farmhouse, Plants.Cherry);
        });
        field.WallAcross(Walls.BambooFence, field.GateLine, Diorama.Opening);
        field.WallAcross(Walls.BambooFence, field.Near - 1, 0, field.Side);
        field.Stand(Buildings.Farmhouse, -8.4f, 18.4f, .8f);
        field.Stand(Plants.Cherry, 9, 12.6f);
        field.Stand(Wayside.Scarecrow, 5.6f, 15.6f);
        field.Stand(Plants.Cherry, -15, 14, -1);
        field.Stand(Buildings.Farmhouse, 14, 17, -.9f);
        field.Stand(Wayside.Signpost("墨ヶ原"), 3.6f, 11.8f);
        // Trees by hand, not by Avenue, so that they stand unevenly. The sign of the size follows
        // the side, which turns the right-hand trees the other way.
        foreach (var (x, z) in ((float, float)[])[(-8.9f, 3), (9, -4.4f), (-9, -12), (9.1f, -19)])
            field.Stand(Plants.Cherry, x, z, x > 0 ? -.9f : .9f);
        field.Stand(Wayside.Scarecrow, 8.8f, 5);
        field.Stand(Wayside.Jizo, -7.1f, -3);
        field.Stand(Wayside.Haystack, 7.9f, 9.6f);
        field.Flanks(0, .5f, 2.4f, Plants.Grass, Plants.Iris, Plants.Grass, Plants.Kerria);
        return field;
    }

    /// <summary>
    /// Lays water, then plants seedlings on a grid set in from the edges. An area of 5.2 by 5.4
    /// gets six across and four deep, 24 in all. Each ripple is drawn before its tuft so that the
    /// plant rises out of it.
    /// </summary>
    private static void Paddy(Floor floor, Rect area)
    {
        floor.Patch(area, Palette.Two("#C8E4E6", "#8CBCC4"), .14f, .7f);
        for (var z = area.Y + .5f; z < area.Top - .6f; z += 1.1f)
            for (var x = area.X + .6f; x < area.Right - .3f; x += .75f)
                floor.At(x, z, () =>
                {
                    floor.Ink.Line(Oval(0, 0, 11, 7), Palette.White.WithAlpha(120), 2);
                    floor.Tuft("#5E9A44");
                });
    }

    private static Diorama Shrine()
    {
        var field = new Diorama("wayside", 14, 30) { Haze = "#F4E4E0".Colour() };
        field.Paint = floor =>
        {
            // A wider road than in the other two scenes, as paving 2.3 to each side is laid along
            // its middle and petals drift from 3.4 outwards.
            Meadow(floor, 4.8f);
            floor.Flags(floor.Strip(-2.3f, 2.3f), "#D2CAB8", 1.7f, 1.5f, .3f, .04f);
            foreach (var drift in floor.Sides(3.4f, 12)) floor.Litter(drift, 3.4f, 6.5f, "#FCE4E8", "#F4B8C6", "#FFF4F4");
        };
        field.Distance(far =>
        {
            Morning(far);
            far.Put(Buildings.Pagoda, -130, 40, .5f, .4f);
            far.Row(20, 90, .36f, .35f, null, Plants.Cherry);
        });
        field.WallAcross(Walls.Railing, field.GateLine, Diorama.Opening);
        field.Stand(Buildings.Torii, 0, 16.4f);
        field.Pair(Plants.Cherry, 7.6f, 15.6f);
        field.Stand(Wayside.TeaBench, -8.4f, 3);
        field.Stand(Buildings.Shrine, 8.3f, 2);
        // Three figures in a row to the right of the way, at x 3.6, 4.8 and 6.
        for (var n = 0; n < 3; n++) field.Stand(Wayside.Jizo, 3.6f + n * 1.2f, 11.8f, .9f);
        field.Avenue(Lights.StoneLantern(false), 7.3f, -16, 9, 8);
        field.Flanks(3, 4, 6, Plants.Cherry);
        field.Flanks(7, 11, 6, Plants.Cherry, Plants.Camphor);
        field.Flanks(.6f, 1.4f, 3.4f, Plants.Azalea, Plants.Bush, Plants.Grass);
        field.Across(field.Near - 1.8f, 0, 2.4f, Plants.Azalea, Plants.Bush);
        return field;
    }

    private static Diorama Pass()
    {
        var field = new Diorama("pass", 14, 30) { Haze = "#EAEEE8".Colour() };
        field.Paint = floor =>
        {
            Meadow(floor, 3.2f);
            // The clearing widens the road to 6.2 on either side for the middle of the field. The
            // plain strip after it covers the clearing's ends, so road and clearing join without a
            // visible rim.
            var clearing = Rect.Between(-6.2f, -7, 6.2f, 11);
            floor.Patch(clearing, "#DCC496", .7f, 6);
            floor.Fill(floor.Strip(-2.4f, 2.4f), "#DCC496");
            floor.Scuffs(Rect.Between(-4.6f, -5, 4.6f, 9), 1, "#A8865A");
            floor.Pebbles(clearing, .3f, "#C2B296");
            floor.Wash(Rect.Between(-5, -5, 5, 9), "#EEDCB4", .5f, 2.4f);
            floor.Flags(Rect.Between(-1.8f, 6, 1.8f, field.Far), "#D2CAB8", 1.5f, 1.3f, .45f, .22f);
            floor.Tufts(clearing, .12f, "#9DBB62");
            floor.Litter(clearing, .5f, 6, "#FCE4E8", "#F4B8C6");
        };
        field.Distance(far =>
        {
            far.Sky("#5CA4DC", "#A8D4E8", "#FCEAD4");
            far.Disc(-170, 230, 50, Palette.Two("#F2684A", "#D8402C"));
            far.Peak(60, 380, "#6C8CC0");
            far.Hills(30, 130, "#8CA8C4", 5, 3);
            // The mists come after the peak and the hills, because they are meant to lie over
            // them.
            far.Mist(110, "#FFFFFF", 8);
            far.Mist(60, "#FFFFFF", 4);
        });
        // The fence runs from 0 with no opening, so unlike the other two scenes this one is closed
        // at its far end.
        field.WallAcross(Walls.BambooFence, field.Far + .3f, 0, field.Side);
        field.Stand(Plants.Pine, -6.6f, 16.4f, 1.1f);
        field.Stand(Plants.Cherry, 7.8f, 16, -1);
        field.Stand(Wayside.Signpost("一筆峠"), 3.4f, 15.2f, 1.1f);
        field.Flanks(2.8f, 3.6f, 6.5f, Plants.Crag, Plants.Pine, Plants.Crag, Plants.Cherry);
        field.Flanks(7, 11, 5, Plants.Crag, Plants.Cedar);
        field.Flanks(.6f, 1.2f, 2.8f, Plants.Rock, Plants.Grass, Plants.Kerria, Plants.Pampas);
        field.Across(field.Near - 2, 0, 2.6f, Plants.Rock, Plants.Bush);
        return field;
    }
}
