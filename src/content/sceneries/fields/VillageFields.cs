/*
 * Composes two dioramas from one shared base. Night makes the field with its light, haze and
 * distant skyline; Street and Square then give it a Paint callback for the ground and stand walls,
 * houses and props on it. Both callbacks lay Earth first, paving next and Soot last, since each
 * layer goes over the ones before. Rings is an extension on Floor that draws the round paving in
 * the middle of the square.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>The village on the night of the fire: its street, and the square at its end.</summary>
public static class VillageFields
{
    /// <summary>
    /// Builds both fields anew at each read, so a caller that needs the same instances again has to
    /// keep them.
    /// </summary>
    public static IEnumerable<Diorama> All => [Street(), Square()];

    /// <summary>
    /// Positions matter: 1 and 4 are the burning houses, which Square picks by index, and Street
    /// cycles with % 5, so a change of length or order has to be carried over there. Each read
    /// makes a new array.
    /// </summary>
    private static Prop[] Houses =>
    [
        Buildings.Shop("茶", Palette.Moss), Buildings.Shop("酒", Palette.Indigo, isBurning: true), Buildings.Shop("染", Palette.Indigo),
        Buildings.Storehouse, Buildings.Shop("米", Palette.Lacquer, isBurning: true),
    ];

    private static Diorama Night(string name, float width, float length)
    {
        var field = new Diorama(name, width, length) { Haze = "#8A4238".Colour(), Light = "#E4CCCC".Colour() };
        field.Distance(far =>
        {
            far.Sky("#141630", "#2A2448", "#5E2C48", "#C8542E");
            far.Stars();
            far.Disc(190, 330, 44, Palette.Two("#FFF4D0", "#F4C88A"));
            far.Hills(70, 150, "#3A2444", 4);
            far.Mist(250, "#2A1C34", 6);
            far.Put(Buildings.Pagoda, -170, 40, .55f, .75f, "#2E1C30".Colour());
            far.Row(24, 130, .36f, .62f, "#2E1C30".Colour(), Houses);
        });
        return field;
    }

    /// <summary>
    /// Fill covers the whole floor, so it has to come before the washes, scuffs and pebbles that
    /// break up its single colour.
    /// </summary>
    private static void Earth(Floor floor)
    {
        floor.Fill(floor.All, "#6E5E66");
        floor.Wash(floor.All, "#8A7270", .7f);
        floor.Wash(floor.All, "#4A4058", .6f, 2.6f);
        floor.Scuffs(floor.All, .8f, "#2E2638");
        floor.Pebbles(floor.All, .25f, "#847A84");
    }

    /// <summary>
    /// Smudges come first, then ash, then the small embers, which would be dulled if the dark
    /// layers went over them.
    /// </summary>
    private static void Soot(Floor floor, Rect area)
    {
        floor.Strew(area, .02f, () => floor.Ink.Radiance(0, 0, 90, Palette.Night.WithAlpha(110)));
        floor.Litter(area, .22f, 7, "#2A2230", "#3A3040");
        floor.Strew(area, .08f, () => floor.Ink.Flat(Circle(0, 0, 3), "#FFA850"));
    }

    private static Diorama Street()
    {
        var field = Night("street", 14, 36);
        field.Paint = floor =>
        {
            Earth(floor);
            // Strips meet edge to edge: paving ends at 3.2 where the kerbs begin, and weeds end at
            // 6.5 where the gutters begin. Move one border and its neighbour has to follow.
            floor.Flags(floor.Strip(-3.2f, 3.2f), "#8A8090", 1.7f, 1.3f, .25f);
            foreach (var kerb in floor.Sides(3.2f, 3.7f)) floor.Flags(kerb, "#9A8E98", 2, 2);
            foreach (var gutter in floor.Sides(6.5f, 7.1f)) floor.Planks(gutter, "#6A4C40", .5f, 9, isAcross: true);
            foreach (var weeds in floor.Sides(5.6f, 6.5f)) floor.Tufts(weeds, .8f, "#4E5E48");
            Soot(floor, floor.All);
        };
        field.WallAcross(Walls.BoardFence, field.GateLine, Diorama.Opening);
        field.WallAcross(Walls.BambooFence, field.Near - 1.2f, 0, field.Side);
        for (var n = 0; n < 8; n++)
        {
            // The right row starts three houses further on and 1.5 further up, so the same house
            // never faces itself: n = 0 pairs houses 0 and 3, n = 2 pairs 2 and 0.
            field.Stand(Houses[n % 5], -10.6f, 19 - n * 6.4f);
            field.Stand(Houses[(n + 3) % 5], 10.6f, 20.5f - n * 6.4f);
        }
        field.Flanks(10, 11, 7, Houses);
        field.Stand(Buildings.Watchtower, -5.2f, 19.5f, .9f);
        field.Stand(Houses[1], 5.8f, 21, .85f);
        field.Avenue(Lights.LanternPost("祭"), 7.3f, -19, 13, 10.4f);
        field.Flanks(1.5f, 1.8f, 6, Wayside.Buckets, Lights.Blaze, Wayside.Bales, Wayside.Casks);
        return field;
    }

    private static Diorama Square()
    {
        var field = Night("square", 16, 26);
        field.Paint = floor =>
        {
            Earth(floor);
            floor.Flags(floor.Strip(-2.2f, 2.2f), "#8A8090", 1.6f, 1.3f, .25f);
            // Goes over the paved strip, and so has to follow it.
            floor.At(0, 1, () => floor.Rings("#8C8290", 6));
            Soot(floor, floor.All);
        };
        field.WallAcross(Walls.BoardFence, field.Far + 1.4f, 3.4f);
        field.Stand(Buildings.Torii, 0, 14.6f);
        field.Stand(Buildings.Shrine, 0, 16.6f, 1.2f);
        field.Stand(Furniture.Garland, -8, 14.2f, .7f, .6f);
        field.Stand(Furniture.Garland, 8, 14.2f, .7f, .6f);
        field.Stand(Houses[1], -7.6f, 16.6f);
        field.Stand(Houses[4], 8, 16.8f);
        field.Stand(Buildings.Watchtower, 9.6f, 10);
        field.Stand(Wayside.Well, -9.2f, 6);
        field.Stand(Wayside.Cart, 10, -1);
        field.Avenue(Lights.Blaze, 8.9f, -14, 12, 8.4f);
        field.Avenue(Lights.LanternPost("祭"), 8.4f, -9, 13, 10.8f);
        field.Flanks(4.6f, 5.2f, 6.4f, Houses);
        field.Across(field.Near - 2.6f, 1.4f, 3.4f, Wayside.Bales, Plants.Bush);
        return field;
    }

    /// <summary>Paving in rings round a crest.</summary>
    public static void Rings(this Floor floor, string colour, int count)
    {
        const float Course = 56;
        // Seeding with the ring count gives the same sequence of shades at every painting.
        var (ink, dice) = (floor.Ink, new Random(count));
        Tone stone = colour;
        // This darker disc shows through the gaps as joints. With six rings its radius is 397, 7
        // beyond the outermost stones.
        ink.Flat(Circle(0, 0, (count + 1) * Course + 5), stone.Shade(.62f));
        for (var ring = 1; ring <= count; ring++)
        {
            // Two units off each edge leave a joint of 4 between rings: ring 1 spans 58 to 110 and
            // ring 2 starts at 114. Four more stones per ring keep slabs from growing too long.
            var (inner, outer, stones) = (ring * Course + 2, (ring + 1) * Course - 2, 5 + ring * 4);
            // A slab's angle is its share of the circle less 4 units along the outer edge: in ring
            // 1, 40 degrees less about 2.
            var (sin, cos) = MathF.SinCos(MathF.Tau / stones - 4 / outer);
            var slab = $"M{inner} 0H{outer}A{outer} {outer} 0 0 1 {outer * cos} {outer * sin}"
                + $"L{inner * cos} {inner * sin}A{inner} {inner} 0 0 0 {inner} 0Z";
            var tone = ring == count ? stone.Light(.1f) : stone;
            for (var n = 0; n < stones; n++)
                ink.At(0, 0, () => ink.Flat(slab, tone.Shade(dice.Between(0, .24f))), ring * 17 + n * 360f / stones);
        }
        ink.Flat(Circle(0, 0, Course - 2), stone);
        ink.Crest(0, 0, Course * .72f, stone.Shade(.6f).Top);
    }
}
