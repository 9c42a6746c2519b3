/*
 * Builds one indoor training scene. Its floor delegate lays boards first, then mats, sills, a
 * brushed ring and the light from the screens; walls and furniture are added afterwards, and no
 * far view is set because the back wall has no opening.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>The hall in which players train: polished boards, paper screens, and the sun through them.</summary>
public static class PracticeHall
{
    /// <summary>
    /// The window light is a grid of nine panes: pane % 3 is the column and pane / 3, a
    /// whole-number division, the row. Pane 5 is column 2, row 1, so it lies at x -4.6 and z - .25
    /// with an alpha of .14; the light fades away from the wall.
    /// </summary>
    public static Diorama Hall()
    {
        var field = new Diorama("hall", 14, 22) { Haze = "#7A5C44".Colour() };
        field.Paint = floor =>
        {
            floor.Planks(floor.All, "#CFA36A", .8f, 9);
            floor.Wash(floor.All, "#F0D29C", .35f, 5);
            foreach (var side in floor.Sides(6, 10)) floor.Mats(side, "#BCB880", "#5A6A54");
            floor.Mats(Rect.Between(-6, field.Behind, 6, field.Near), "#BCB880", "#5A6A54");
            // The sills run from 5.8 to 6.05 to cover the mats' edge at 6.
            foreach (var sill in floor.Sides(5.8f, 6.05f)) floor.Edge(sill, Craft.DarkWood.Top);
            floor.Edge(Rect.Between(-5.8f, field.Near - .15f, 5.8f, field.Near + .15f), Craft.DarkWood.Top);
            floor.At(0, 1, () =>
            {
                floor.Ink.Stroke("M50 -226A230 230 0 1 0 170 -156", Palette.Ink.WithAlpha(52), 40, .9f);
                floor.Ink.Crest(0, 0, 80, Palette.Ink.WithAlpha(34));
            });
            // The light of the screens on the left wall.
            for (var z = field.Near - 4; z < field.Far; z += 4)
                for (var pane = 0; pane < 9; pane++)
                    floor.At(-7.6f + pane % 3 * 1.5f, z + pane / 3 * .95f - pane % 3 * .6f, () =>
                        floor.Ink.Flat("M0 0l68 27v-40l-68 -27Z", Craft.Lit.Light(.5f).Alpha(.26f - pane % 3 * .06f)));
        };
        field.WallAlong(Walls.Screens, 9, 12.2f);
        field.WallAcross(Walls.Screens, 12.2f, 0);
        field.Upright(Furniture.Alcove, 0, 12);
        // Comparing with -1 is exact, as the value is a literal and not computed. The racks stand
        // between two pairs of dummies.
        foreach (var z in (float[])[-9, -1, 7]) field.Pair(z == -1 ? Furniture.SpearRack : Furniture.Dummy, 7.8f, z);
        field.Avenue(Lights.FloorLamp, 7.6f, -13, 11, 8);
        field.Stand(Furniture.Cushions, -3, -13.4f);
        field.Stand(Furniture.Cushions, 2.4f, -14, -1);
        foreach (var z in (float[])[-5, 4]) field.Stand(Lights.Ray, -3.6f, z);
        return field;
    }
}
