/*
 * Builds three scenes of a mountain way: a bamboo grove, a bridge over water and a graveyard. Each
 * method creates a Diorama, hands it a delegate for the ground and one for the far view, and then
 * sets out walls and props. The delegates capture the field and local values such as the canes, so
 * these must stay valid for as long as the field may be painted. Ground is laid from the bottom
 * up, and much of the look rests on a wide shape left showing round a narrower one drawn later.
 */
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;
using Rect = ONYR.Engine.Rect;

namespace ONYR.Content.Sceneries;

/// <summary>The way that the empty armour took: through bamboo at noon, over the gorge at dusk, to the graves by night.</summary>
public static class MountainFields
{
    public static IEnumerable<Diorama> All => [Grove(), Bridge(), Graves()];

    private static Diorama Grove()
    {
        var field = new Diorama("bamboo", 14, 36) { Haze = "#CFE4B0".Colour() };
        // One set of three canes serves the far rows, the thickets beyond the fence and both
        // flanks, so a change here shows at every depth.
        Prop[] canes = [Plants.Bamboo(1), Plants.Bamboo(2), Plants.Bamboo(3)];
        field.Paint = floor =>
        {
            floor.Fill(floor.All, "#6E9654");
            floor.Wash(floor.All, "#9CB864", .8f, 3);
            floor.Wash(floor.All, "#44704A", .7f, 2.4f);
            floor.Tufts(floor.All, .9f, "#44704A", "#A8C470");
            floor.Patch(floor.Strip(-3.9f, 3.9f), "#B8A878", .8f);
            floor.Scuffs(floor.Strip(-3, 3), .9f, "#7A6A44");
            // Stepping stones wander on two sine waves: a slow one of .9 for the bend and a fast
            // one of .3 for the unevenness. Together they keep x within 1.2 of the middle, and as
            // a stone is 2.2 wide its rectangle stays within 2.3, well inside the path's 3.9.
            // Stones are 1.5 deep and 2.1 apart, which leaves gaps of .6.
            for (var z = field.Behind; z < field.Horizon; z += 2.1f)
            {
                var x = MathF.Sin(z * .3f) * .9f + MathF.Sin(z * 7) * .3f;
                floor.Patch(new Rect(x - 1.1f, z, 2.2f, 1.5f), Palette.Two("#C8C6B0", "#B0B09E"), .14f, .65f);
            }
            floor.Litter(floor.All, 1.3f, 13, "#D4CC84", "#8CA858", "#A89454");
            // The shade goes over path, stones and litter alike. The spots of light follow it,
            // since under the shade they would be dulled.
            floor.Wash(floor.All, "#1E4838", .26f, 1.5f);
            floor.Strew(floor.All, .07f, () => floor.Ink.Radiance(0, 0, 70, Craft.Lit.Top.WithAlpha(110)));
        };
        field.Distance(far =>
        {
            far.Sky("#7CB078", "#C4E0A0", "#F6F8D4");
            far.Row(20, 70, .8f, .82f, null, canes);
            far.Row(10, 120, 1, .58f, null, canes);
            far.Ink.Radiance(0, -120, 300, Palette.White.WithAlpha(220));
        });
        field.WallAcross(Walls.BambooFence, field.GateLine, Diorama.Opening);
        field.WallAcross(Walls.BambooFence, field.Near - 1, 0, field.Side);
        field.Across(17, 4.8f, 2.8f, canes);
        field.Across(20.5f, 3.6f, 3, canes);
        field.Flanks(2.5f, 3.3f, 4, canes);
        field.Flanks(6, 10, 4.5f, canes);
        field.Flanks(.5f, 1, 4, Plants.Grass, Plants.Rock, Plants.Bush, Plants.Grass);
        field.Avenue(Lights.StoneLantern(false), 7.2f, -12, 14, 12.6f);
        field.Stand(Wayside.Jizo, 3.8f, 14.8f);
        // The rays drift to the right with depth: z of -10, 1 and 11 gives x of -1.5, 1.25 and
        // 3.75. The array holds floats, so the division keeps its fraction.
        foreach (var z in (float[])[-10, 1, 11]) field.Stand(Lights.Ray, z / 4 + 1, z, 1.3f);
        return field;
    }

    private static Diorama Bridge()
    {
        var field = new Diorama("bridge", 14, 36) { Haze = "#F0B890".Colour() };
        field.Paint = floor =>
        {
            floor.Water(floor.All, Palette.Two("#6A6496", "#34487A"));
            floor.Wash(floor.All, "#F4B490", .55f, 5);
            floor.Strew(floor.All, .035f, () =>
                floor.Ink.Flat(Box(-110, 0, 220, 34, 17) + Box(-40, 28, 220, 34, 17), Craft.Plaster.Alpha(.5f)));
            // The shadow lies off centre on purpose of the light: the deck covers it up to 7.4,
            // and only the strip from 7.4 to 9 on the right stays visible on the water.
            floor.Fill(floor.Strip(-7.4f, 9), Palette.Night.WithAlpha(70));
            // Two banks, one at each end of the bridge. Each is drawn first as a dark copy of the
            // same size moved 1.2 nearer, which the grassy copy then covers except for its near
            // edge, and that edge reads as the drop to the water.
            foreach (var bank in (Rect[])[Floor.Band(field.Behind - 2, field.Near - 1),
                Floor.Band(field.GateLine - .6f, field.Horizon + 2)])
            {
                floor.Patch(bank with { Y = bank.Y - 1.2f }, "#6E6068", .7f);
                floor.Patch(bank, "#A49C5C", .5f);
                floor.Tufts(bank, 1.2f, "#7A7A44", "#D0C078");
            }
            floor.Flags(floor.Strip(-2.5f, 2.5f), "#B8A898", 1.6f, 1.3f, .25f);
            // The deck overlaps the near bank by 1 and the far bank by .6, so no water shows at
            // its ends. All the woodwork below is measured from this rectangle and follows when it
            // changes.
            var deck = Rect.Between(-7.4f, field.Near - 2, 7.4f, field.GateLine);
            // Cross beams are .8 wider than the deck on each side. They must come before the
            // planks, so that only their ends stick out.
            for (var z = deck.Y + 1; z < deck.Top; z += 4) floor.Edge(Rect.Between(-8.2f, z - .3f, 8.2f, z + .3f), Craft.DarkWood);
            floor.Planks(deck, "#BC9264", .95f, 99, isAcross: true);
            // The middle planking spans -2.7 to 2.7, and the two dark battens at 2.8, each .2
            // wide, begin exactly at its edges and cover the seam with the outer boards.
            floor.Planks(deck with { X = -2.7f, Width = 5.4f }, "#C8A478", .9f, 6);
            foreach (var x in (float[])[-2.8f, 2.8f]) floor.Fill(deck with { X = x - .1f, Width = .2f }, "#8A6040");
            for (var z = deck.Y + 2; z < deck.Top; z += 2) floor.Fill(new Rect(-7, z, 2.6f, .3f), new SkiaSharp.SKColor(70, 30, 80, 36));
            floor.Wash(deck, "#E8C494", .4f, 4);
            foreach (var x in (float[])[-7.2f, 7.2f]) floor.Edge(deck with { X = x - .3f, Width = .6f }, Craft.Vermilion.Bottom);
            // Nails in four rows along the outer boards. The step of .95 repeats the plank size
            // given above and .48 is about half of it, which puts a nail near the middle of each
            // plank; change these numbers together.
            foreach (var x in (float[])[-6.3f, -3.3f, 3.3f, 6.3f])
                for (var z = deck.Y + .48f; z < deck.Top; z += .95f) floor.At(x, z, () => floor.Ink.Flat(Circle(0, 0, 3.6f), "#7A5638"));
            floor.Litter(deck, .2f, 9, "#D8642C", "#E8A840");
        };
        field.Distance(far =>
        {
            far.Sky("#3C3C78", "#8A5488", "#E87C64", "#FCC878");
            far.Disc(-90, 190, 74, Palette.Two("#F45A38", "#D0301E"));
            far.Hills(70, 230, "#7A4C7C", 7, 5);
            far.Mist(170, "#FCD8A8", 2);
            far.Hills(20, 120, "#54385E", 3, 4);
            far.Put(Buildings.Pagoda, 190, 70, .36f, .7f, "#54385E".Colour());
        });
        // The extra last argument starts the side rails at the line where the near bank ends, and
        // the railing across the near end stands on that same line.
        field.WallAlong(Walls.Railing, 7.2f, field.GateLine, field.Near - 1);
        field.WallAcross(Walls.Railing, field.GateLine, Diorama.Opening, 6);
        field.WallAcross(Walls.Railing, field.Near - 1, 0, 6);
        // The with expression copies the banner and changes only the copy's Sway.
        field.Avenue(Wayside.Banner("wind", Palette.Indigo, "天狗橋") with { Sway = .04f }, 8.9f, -15, 14, 8);
        field.Stand(Plants.Pine, -6.8f, 18);
        field.Stand(Plants.Maple, 7.4f, 18.4f);
        field.Across(17, 11, 4.4f, Plants.Crag, Plants.Pine);
        field.Across(15.6f, 3.8f, 1.8f, Plants.Pampas);
        field.Flanks(6, 10, 11, Plants.Crag);
        return field;
    }

    private static Diorama Graves()
    {
        var field = new Diorama("graves", 16, 26) { Haze = "#4C5C80".Colour(), Light = "#A8B4DC".Colour() };
        field.Paint = floor =>
        {
            floor.Fill(floor.All, "#445A5E");
            floor.Wash(floor.All, "#5C7468", .8f, 3);
            floor.Tufts(floor.All, 1.2f, "#2E4048", "#6E8878");
            // The trodden yard is shared by the patch, the scuffs and the pebbles, so they keep
            // the same bounds.
            var yard = Rect.Between(-6, -11, 6, 11);
            floor.Patch(yard, "#6A6E80", .9f, 5);
            floor.Wash(floor.All, "#343C58", .45f, 2.2f);
            floor.Scuffs(yard, .8f, "#2E3448");
            floor.Flags(floor.Strip(-2, 2), "#868CA0", 1.5f, 1.4f, .4f, .16f);
            floor.Pebbles(yard, .3f, "#868CA0");
            // Puddles at fixed places, each 2.6 wide and centred on its x. The one at -4.4 spans
            // -5.7 to -3.1; all four stay between the paving's edge at 2 and the yard's at 6. The
            // pale ripples are drawn last, at the same point.
            foreach (var (x, z) in ((float, float)[])[(-4.4f, -4), (4, 4.5f), (-3.6f, 7), (4.6f, -7.5f)])
            {
                floor.Patch(new Rect(x - 1.3f, z - .8f, 2.6f, 1.7f), Palette.Two("#8CA0C8", "#5C6C98"), .3f, .8f);
                floor.At(x, z, () =>
                    floor.Ink.Line(Circle(-14, 0, 20) + Circle(-14, 0, 9) + Circle(28, 8, 12), Palette.White.WithAlpha(80), 2));
            }
            floor.Pool(0, 2, 9, new(70, 84, 130, 130));
        };
        field.Distance(far =>
        {
            far.Sky("#10142C", "#1E2848", "#38486C");
            far.Disc(-220, 330, 64, Palette.Two("#F4F4DC", "#B8C8D8"));
            far.Mist(320, "#2A3458", 11);
            far.Hills(60, 170, "#242C4C", 9);
            far.Row(10, 80, .5f, .8f, "#2A3454".Colour(), Plants.Cedar, Plants.Cedar, Plants.DeadTree);
            far.Mist(60, "#7C8CB0", 5);
        });
        // No wall closes this scene, so the temple in the middle ends the view, with the bare
        // trees and lanterns paired in front of it.
        field.Stand(Buildings.Temple, 0, 16, .9f);
        field.Pair(Plants.DeadTree, 8.4f, 15.4f);
        field.Pair(Lights.StoneLantern(true), 3.6f, 13.6f);
        field.Across(13.8f, 5.2f, 1.8f, Wayside.Gravestone, Wayside.Stupa);
        // The flanks are layered by their first two numbers: low graves close in, a second row
        // from 2.8 to 4.6, and trees from 4 to 9. Gravestone is listed twice to give it a larger
        // share of the row.
        field.Flanks(.7f, 1.2f, 2.6f, Wayside.Gravestone, Wayside.Stupa, Wayside.Relics, Wayside.Gravestone, Wayside.Jizo);
        field.Flanks(2.8f, 4.6f, 2.8f, Wayside.Gravestone, Wayside.Stupa);
        field.Flanks(4, 9, 7, Plants.DeadTree, Plants.Cedar);
        field.Flanks(-.3f, .3f, 2.2f, Plants.SpiderLily);
        field.Flanks(0, 2, 8, Lights.Wisp);
        field.Across(field.Near - 1.6f, 0, 1.6f, Plants.SpiderLily, Plants.Rock, Plants.SpiderLily);
        return field;
    }
}
