/*
 * Builds a single river scene in pale, inky colours. The floor delegate paints water over
 * everything and then a sandbank down the middle, the far delegate stacks sky, peak, mist and
 * hills, and the calls after them add fences, banners and plants. All builds the scene anew on
 * each read.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>What a hanging scroll shows from inside: washes of ink on paper, and one colour.</summary>
public static class ScrollFields
{
    public static IEnumerable<Diorama> All => [River()];

    /// <summary>A sandbank in the great river that somebody drew in one stroke.</summary>
    private static Diorama River()
    {
        var field = new Diorama("river", 14, 36) { Haze = "#E4E8E0".Colour() };
        field.Paint = floor =>
        {
            floor.Water(floor.All, Palette.Two("#A4C4D4", "#4C7C9C"), .8f);
            floor.Wash(floor.All, "#2C5474", .4f, 5);
            // Long ink waves on the open water, one column on each side. They are drawn at the
            // strip's centre, x of 14 or -14, and repeat every 3.1, before the bank so that it
            // covers any that reach it.
            foreach (var side in floor.Sides(8, 20))
                for (var z = side.Y; z < side.Top; z += 3.1f)
                    floor.At(side.Centre.X, z, () => floor.Ink.Stroke("M-300 0Q-150 -36 0 0Q150 36 300 0", Palette.Ink.WithAlpha(60), 15));
            var bank = floor.Strip(-7.6f, 7.6f);
            // A pale rim for the shallows: it spans -8 to 8 and the sand on top only -7.6 to 7.6,
            // so .4 shows on each side.
            floor.Patch(bank with { X = -8, Width = 16 }, "#F4F6F0", .5f);
            floor.Patch(bank, "#D8CEB2", .5f);
            floor.Wash(floor.Strip(-6.6f, 6.6f), "#EEE6D0", .8f, 3.4f);
            floor.Wash(floor.Strip(-6.6f, 6.6f), "#A8A490", .35f, 2.4f);
            floor.Scuffs(floor.Strip(-6, 6), .8f, "#5C5A58", 44);
            floor.Pebbles(floor.Strip(-6.8f, 6.8f), .3f, "#A8A698");
            // Reeds only along the bank's edges, from 5.6 to 7.4, which stays inside the sand.
            foreach (var shore in floor.Sides(5.6f, 7.4f)) floor.Tufts(shore, .7f, "#6C8478", "#94A48C");
        };
        field.Distance(far =>
        {
            far.Sky("#B4CCD4", "#DCE4DC", "#F4EEDC");
            far.Disc(190, 260, 56, Palette.Two("#F2684A", "#D8402C"));
            far.Peak(-120, 380, "#7C8CA0");
            far.Mist(200, "#FFFFFF", 5);
            far.Hills(60, 170, "#64748A", 8, 4);
            // A second mist after the hills softens their feet; the row of trees comes later and
            // stays sharp.
            far.Mist(90, "#FFFFFF", 3);
            far.Row(14, 150, .4f, .62f, "#7C8C98".Colour(), Plants.Pine, Plants.Crag, Plants.Pine);
        });
        field.WallAcross(Walls.BambooFence, field.GateLine, Diorama.Opening);
        field.WallAcross(Walls.BambooFence, field.Near - 1, 0, field.Side);
        // Only this copy of the banner gets the small Sway.
        field.Avenue(Wayside.Banner("river", Palette.Indigo, "大川") with { Sway = .02f }, 7.9f, -13, 14, 13);
        field.Stand(Plants.Pine, -6.8f, 18);
        field.Stand(Plants.Pine, 7.4f, 18.4f, -1);
        field.Across(17, 11, 4.4f, Plants.Crag, Plants.Pine);
        field.Across(15.6f, 3.8f, 1.8f, Plants.Pampas);
        field.Flanks(.5f, 1, 2.6f, Plants.Pampas, Plants.Rock, Plants.Grass, Plants.Iris);
        field.Flanks(6, 10, 9, Plants.Crag, Plants.Pine);
        return field;
    }
}
