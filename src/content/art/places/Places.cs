/*
 * Paints landscapes from back to front on a Scenery: sky, sun or moon, ranges, ground, and then
 * what stands there, so that later calls cover earlier ones. Positions are parts of the width and
 * height, and sizes count in Scenery's Unit. The order of calls also carries state: Sky's tone is
 * kept for the first Hills after a Disc, and the tone of the latest Ground, Water or Bank colours
 * the tufts at the feet of plants. Callers take a painter from the table by its key, or call one
 * of the public ones directly.
 */
using ONYR.Content.Art.Props;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Places;

/// <summary>
/// The places of the world, each at any size. Stories know them by their numbers in this order, so a new one goes to the end.
/// </summary>
public static class Places
{
    /// <summary>
    /// The second colour is the first with an alpha of 00. Hills runs from one to the other, so a
    /// range fades out in its own hue; a transparent black would darken it on the way.
    /// </summary>
    private static readonly Tone Far = Palette.Two("#8FA8B4", "#008FA8B4"), Near = Palette.Two("#4C6A80", "#004C6A80"),
        Dusk = Palette.Two("#7A4A5E", "#007A4A5E");

    /// <summary>
    /// The values are methods, not pictures: nothing is painted until a caller invokes one with its
    /// Scenery. The key "dusk" leads to Evening because the name Dusk already belongs to the tone
    /// above.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Scenery>> All = new Dictionary<string, Action<Scenery>>
    {
        ["dawn"] = Dawn,
        ["road"] = Road,
        ["gate"] = Gate,
        ["training"] = Interiors.Training,
        ["river"] = River,
        ["pass"] = Pass,
        ["temple"] = Temple,
        ["theatre"] = Interiors.Theatre,
        ["forge"] = Interiors.Forge,
        ["room"] = Interiors.Room,
        ["night"] = Night,
        ["fair"] = Fair,
        ["paper"] = Paper,
        ["burnt"] = Burnt,
        ["shore"] = Shore,
        ["morning"] = Morning,
        ["dusk"] = Evening,
    };

    /// <summary>The sea of mist before sunrise, and nothing in front of it: the home's ground, before which any unit stands out.</summary>
    public static void Home(Scenery s)
    {
        // Sky fills the whole picture, so it must come first, and Hills needs its tone to hide the
        // sun.
        s.Sky(Palette.Two("#E4D6B6", "#F6EEDF"));
        // The radius is in units of 1/540 of the shorter side: at 1920 by 1080 a Unit is 2 pixels
        // and this sun has a radius of 340.
        s.Disc(.5f, .34f, s.Unit * 170, Palette.Two("#FFF8E2", "#F2CE7E"));
        s.Mist(.3f, 3);
        // With y .62 and rise .2 the colour runs from .42 to .72 of the height: full down to .525,
        // then thinning to nothing. As the first range after the Disc, it gets the sky painted
        // beneath it, or the sun would show through its foot.
        s.Hills(.62f, .2f, Far, 2);
        s.Mist(.56f, 8);
        // The first range has used up the mark that Disc left, so no sky is laid under this one.
        // It would wipe out the far range behind.
        s.Hills(.74f, .2f, Near, 5);
        s.Mist(.72f, 12);
    }

    /// <summary>The same view from a meadow.</summary>
    private static void Dawn(Scenery s)
    {
        // Home leaves the lower part to mist, and the meadow is laid over it. A change to Home
        // therefore changes this place too.
        Home(s);
        var haze = Air("#CFD4C8", .2f);
        s.Ground(.82f, Palette.Two("#8E9C62", "#4E5E3A"), .03f);
        // Row seeds its dice from y, so a small change of y reshuffles the trees, while the same
        // y, step and shape of picture bring the same row back.
        s.Row(.812f, 70, .3f, haze, Plants.Pine, Plants.Bush, Plants.Cedar);
        // From here the feet move down the picture, from .82 to .9, in the order of drawing, so
        // that the nearer thing covers the farther one.
        s.Stand(Buildings.Pagoda, .66f, .82f, .36f, haze);
        s.Stand(Plants.Pine, .08f, .87f, .8f);
        s.Stand(Plants.Cherry, .98f, .89f, .76f);
        s.Stand(Plants.Rock, .2f, .9f, .6f);
    }

    private static void Road(Scenery s)
    {
        s.Sky(Palette.Two("#A9CFE0", "#F7EFDD"));
        s.Disc(.7f, .16f, s.Unit * 46, Palette.Paper);
        s.Mist(.2f, 12);
        s.Hills(.5f, .2f, Far, 4);
        s.Hills(.6f, .14f, Palette.Two("#7C9A72", "#007C9A72"), 9);
        s.Mist(.5f, 5);
        s.Ground(.62f, Palette.Two("#B7C07E", "#6E8248"), .03f);
        var haze = Air("#DDE4D4", .3f);
        s.Row(.612f, 74, .3f, haze, Plants.Pine, Plants.Camphor, Plants.Bush);
        s.Stand(Buildings.Farmhouse, .16f, .645f, .36f, haze);
        // The road starts at .61 although the ground's edge is at .62: the curve of .03 lifts the
        // middle of the ground by half of that, to .605. It is painted before the Torii, whose
        // pillars must stand on top of it.
        Way(s, .61f, Palette.Two("#F0E2C0", "#CDB88A"));
        s.Stand(Buildings.Torii, .5f, .71f, .62f);
        s.Stand(Wayside.Jizo, .74f, .73f, .6f);
        s.Stand(Plants.Pine, .1f, .75f, .78f);
        s.Stand(Plants.Cherry, .96f, .8f, .86f);
        s.Stand(Plants.Azalea, .04f, .82f, .8f);
        s.Stand(Plants.Rock, .9f, .86f, .7f);
    }

    /// <summary>A road from the distance to who looks.</summary>
    private static void Way(Scenery s, float from, Tone earth)
    {
        // The strip is 6% of the width at the horizon and 68% at 1.02 of the height, below the
        // picture, so its end is not seen. Both sides bend at .8 of the height, so from has to
        // stay well above that; the callers pass .6 to .7.
        s.Ink.Flat($"M{s.Width * .47f} {s.Height * from}H{s.Width * .53f}"
            + $"Q{s.Width * .56f} {s.Height * .8f} {s.Width * .84f} {s.Height * 1.02f}H{s.Width * .16f}"
            + $"Q{s.Width * .44f} {s.Height * .8f} {s.Width * .47f} {s.Height * from}Z", earth);
    }

    /// <summary>The crimson gate, shut, with a red evening behind it.</summary>
    private static void Gate(Scenery s)
    {
        s.Sky(Palette.Two("#4A2240", "#F2A05A"));
        s.Disc(.5f, .36f, s.Unit * 140, Palette.Two("#FFE09A", "#F08A4A"));
        s.Mist(.3f, 4, "#F7C08A");
        s.Hills(.56f, .2f, Dusk, 6);
        var dusk = Air("#7A3A52", .6f);
        // The keep is drawn before the trees and the ground, which may then cover its foot. Its
        // air of .6 against .12 for the gatehouse is what sets it far behind.
        s.Stand(Buildings.Keep, .84f, .6f, .5f, dusk);
        s.Row(.64f, 100, .6f, dusk, Plants.Maple, Plants.Pine);
        s.Ground(.66f, Palette.Two("#A8744E", "#4E322E"), .01f);
        Way(s, .66f, Palette.Two("#C89468", "#7A5040"));
        // Morning stands its open gate at the same place and size, so that the two pictures match.
        // Move both or neither.
        s.Stand(Buildings.Gatehouse, .5f, .7f, .84f, Air("#8A2A2E", .12f));
        s.Stand(Lights.Brazier, .13f, .79f, .95f);
        s.Stand(Lights.Brazier, .87f, .79f, .95f);
    }

    /// <summary>The crimson gate, open at last.</summary>
    private static void Morning(Scenery s)
    {
        s.Sky(Palette.Two("#8CBEDC", "#FBE6C4"));
        s.Disc(.5f, .34f, s.Unit * 140, Palette.Two("#FFFBE8", "#FBD9A0"));
        s.Mist(.26f, 4);
        // Seed, height and rise are those of Gate, so the same ridge stands behind the open gate.
        s.Hills(.56f, .2f, Far, 6);
        // Same y, step and size as the row in Gate, and again two kinds of tree, so the dice fall
        // alike and cherries stand where maples stood.
        s.Row(.64f, 100, .6f, Air("#C8D8D4", .4f), Plants.Cherry, Plants.Pine);
        s.Ground(.66f, Palette.Two("#DEC496", "#9A7A58"), .01f);
        Way(s, .66f, Palette.Two("#FBEBC8", "#CDAF84"));
        s.Stand(Buildings.OpenGatehouse, .5f, .7f, .84f);
        s.Stand(Plants.Cherry, .02f, .82f, .95f);
        s.Stand(Plants.Azalea, .95f, .8f, .9f);
    }

    private static void Shore(Scenery s)
    {
        s.Sky(Palette.Two("#7FB0D4", "#FBE8CC"));
        s.Disc(.3f, .42f, s.Unit * 90, Palette.Two("#FFF8E2", "#F6B878"));
        s.Mist(.26f, 4);
        s.Hills(.47f, .08f, Far, 12);
        // The water's edge at .46 cuts across the range, whose fading foot would otherwise reach
        // down to .51.
        s.Water(.46f, Palette.Two("#6AA8C8", "#2A5A86"));
        s.Stand(Buildings.Torii, .72f, .535f, .4f, Air("#F3DCC0", .15f));
        // This pale ground shows only as a line of foam. The sand over it starts .015 lower at the
        // sides and .02 lower in the middle, where the curves lift the edges to .715 and .735. The
        // sand must come second, also because tufts take the tone of the latest ground.
        s.Ground(.74f, Palette.Paper, .05f);
        s.Ground(.755f, Palette.Two("#EEDDB2", "#BFA474"), .04f);
        s.Stand(Plants.Rock, .86f, .78f, .9f);
        s.Stand(Plants.Pine, .06f, .82f, 1.05f);
        // Row cannot leave out its air, since the props follow it. The default colour is fully
        // transparent, which means no haze.
        s.Row(.83f, 170, .55f, default, Plants.Pampas, Plants.Grass);
    }

    private static void Evening(Scenery s)
    {
        s.Sky(Palette.Two("#5E4280", "#FBC070"));
        s.Disc(.28f, .46f, s.Unit * 110, Palette.Two("#FFF0B8", "#F08A4A"));
        s.Mist(.3f, 5, "#FBD9A0");
        s.Hills(.6f, .16f, Dusk, 31);
        var dusk = Air("#7A3E5A", .45f);
        // The row comes before the ground, whose middle rises to .69, so the earth covers the feet
        // of the trees around there.
        s.Row(.7f, 90, .42f, dusk, Plants.Pine, Plants.Maple, Plants.Ginkgo);
        s.Ground(.7f, Palette.Two("#B0865E", "#523834"), .02f);
        s.Stand(Buildings.Pagoda, .8f, .73f, .72f, Air("#C8783A", .22f));
        s.Stand(Lights.StoneLantern(true), .56f, .76f, .6f);
        s.Stand(Plants.Maple, .04f, .83f, .95f);
        s.Row(.87f, 130, .6f, Air("#4A2838", .3f), Plants.Pampas, Plants.Grass);
    }

    /// <summary>What the ink left of a wood: charred trunks, smoke, and the gate far off.</summary>
    private static void Burnt(Scenery s)
    {
        s.Sky(Palette.Two("#8A6E78", "#F2CFA0"));
        s.Disc(.72f, .3f, s.Unit * 62, Palette.Two("#F8E2B8", "#E8905A"));
        s.Hills(.54f, .18f, Palette.Two("#8A6070", "#008A6070"), 11);
        s.Stand(Buildings.Gatehouse, .34f, .59f, .3f, Air("#B08078", .55f));
        // These two columns rise from behind the ground, which is painted later and hides where
        // they begin. The third comes after it, between the trees, and so stands in front of the
        // wood.
        s.Smoke(.2f, .62f, 1.1f);
        s.Smoke(.62f, .6f, .8f);
        s.Row(.6f, 70, .3f, Air("#8A6068", .6f), Plants.DeadTree, Plants.DeadTree.Mirrored(), Plants.CharredStump);
        s.Ground(.6f, Palette.Two("#8A6A62", "#33262A"), .03f);
        Way(s, .6f, Palette.Two("#A8857A", "#584044"));
        s.Stand(Plants.CharredStump, .68f, .69f, .6f, Air("#8A6068", .2f));
        s.Stand(Plants.DeadTree, .2f, .7f, .8f, Air("#8A6068", .2f));
        s.Smoke(.86f, .72f, 1.2f);
        s.Stand(Plants.DeadTree.Mirrored(), .93f, .76f, 1.25f);
        s.Stand(Plants.CharredStump, .06f, .8f, 1.1f);
        // The cast gives the list its type, which a foreach cannot infer. The lilies come last and
        // lie over the ground and the trunks.
        foreach (var (x, y) in ((float, float)[])[(.14f, .712f), (.27f, .7f), (.78f, .7f), (.85f, .735f), (.6f, .69f)])
            s.Stand(Plants.SpiderLily, x, y, .6f);
    }

    private static void River(Scenery s)
    {
        Stream(s);
        // The boat belongs after the water and before the near shore, which may then cover it.
        s.Boat(.55f, .68f, .5f);
        // White with an alpha of 190 lets the water through. Only a strip .01 of the height
        // remains of it, since the green shore begins just below.
        s.Ground(.835f, Palette.White.WithAlpha(190), .03f);
        s.Ground(.845f, Palette.Two("#9CB064", "#4A6236"), .03f);
        s.Stand(Plants.Iris, .08f, .87f, .9f);
        s.Stand(Plants.Pampas, .93f, .875f, .8f);
    }

    /// <summary>The river without the boat.</summary>
    public static void Stream(Scenery s)
    {
        s.Sky(Palette.Two("#9CC6DA", "#F2EEDC"));
        s.Disc(.74f, .24f, s.Unit * 70, Palette.Paper);
        s.Hills(.46f, .2f, Far, 14);
        s.Hills(.54f, .14f, Near, 17);
        s.Mist(.46f, 2);
        s.Water(.56f, Palette.Two("#5F9AC0", "#234A73"));
        // A bank must be drawn before what stands on it. It also sets the earth to moss; without
        // it, tufts under the tree would take the blue that Water left.
        s.Bank(.16f, .59f, 1);
        s.Stand(Plants.Camphor, .02f, .588f, .44f);
        s.Stand(Buildings.Farmhouse, .2f, .592f, .46f);
        // The strip is 400 units wide around its middle, and with x at 1 its right half falls
        // outside. In a picture of 960 by 540 it starts at 760, so the rock at 787 stands on it.
        s.Bank(1, .64f, 1);
        s.Stand(Plants.Pine, .95f, .645f, .7f);
        s.Stand(Plants.Rock, .82f, .648f, .4f);
    }

    /// <summary>The bamboo pass in haze, without its hut: a calm ground for the raids' lists.</summary>
    public static void Valley(Scenery s)
    {
        Ranges(s);
        Bamboo(s, Air("#5E8C5C", .55f));
    }

    private static void Pass(Scenery s)
    {
        Ranges(s);
        // Whatever belongs to the pass goes between Ranges and Bamboo: after the ground, and
        // behind the stalks that frame the view.
        s.Stand(Buildings.Farmhouse, .54f, .785f, .4f, Air("#C8D8B8", .15f));
        s.Stand(Plants.Bush, .84f, .85f, .7f);
        Bamboo(s);
    }

    private static void Ranges(Scenery s)
    {
        s.Sky(Palette.Two("#BFDCC4", "#F8F2DC"));
        s.Disc(.32f, .2f, s.Unit * 60, Palette.Paper);
        // The last number packs the peaks closer: 1.4 takes 4.48 steps of noise across the width
        // instead of 3.2.
        s.Hills(.5f, .32f, Palette.Two("#8AAA8A", "#008AAA8A"), 21, 1.4f);
        s.Mist(.44f, 6);
        s.Hills(.66f, .26f, Palette.Two("#5E8458", "#005E8458"), 25, 1.2f);
        var haze = Air("#C8D8B8", .4f);
        // Cedar is listed twice to weigh the draw in its favour.
        s.Row(.745f, 66, .34f, haze, Plants.Cedar, Plants.Cedar, Plants.Pine);
        s.Mist(.66f, 9);
        s.Ground(.76f, Palette.Two("#A0B266", "#4E6432"), .05f);
    }

    /// <summary>At both sides. Its feet are outside: cut off by panels, the ends of the stalks would look out below.</summary>
    private static void Bamboo(Scenery s, SKColor air = default)
    {
        s.Stand(Plants.Bamboo(2), .05f, 1.06f, 1, air);
        s.Stand(Plants.Bamboo(1), .98f, 1.06f, 1.12f, air);
    }

    private static void Temple(Scenery s)
    {
        s.Sky(Palette.Two("#F0CC7C", "#FBF3DC"));
        s.Disc(.3f, .24f, s.Unit * 110, Palette.Gold.Light(.4f));
        s.Hills(.56f, .18f, Palette.Two("#C9A86A", "#00C9A86A"), 31);
        s.Mist(.5f, 3, "#FFF6DC");
        var gold = Air("#F0C868", .42f);
        s.Row(.7f, 80, .44f, gold, Plants.Ginkgo, Plants.Pine, Plants.Ginkgo);
        s.Ground(.7f, Palette.Two("#E4CE98", "#B0925A"), .02f);
        Way(s, .7f, Palette.Two("#F8ECCC", "#D8BE88"));
        // The pagoda's foot is higher than the temple's and its air is thicker, .42 against .3.
        // Both say that it is farther off, so keep them in step.
        s.Stand(Buildings.Pagoda, .76f, .72f, .66f, gold);
        s.Stand(Buildings.Temple, .44f, .745f, .56f, Air("#F0C868", .3f));
        s.Stand(Lights.StoneLantern(true), .2f, .79f, .62f);
        s.Stand(Lights.StoneLantern(true), .72f, .79f, .62f);
        s.Stand(Plants.Ginkgo, .03f, .85f, .92f);
        s.Stand(Plants.Pine, .97f, .85f, .86f);
    }

    private static void Night(Scenery s)
    {
        s.Sky(Palette.Two("#14141F", "#3E4A70"));
        // The noise is fed from n alone, so the stars keep their places from one drawing to the
        // next. Their sizes go round in threes: 3, 5.4 and 7.8 units.
        for (var n = 0; n < 34; n++)
            s.Ink.Flat(Star(s.Width * Roughness.Noise(n * 5.1f, 1, 1), s.Height * (.18f + .34f * Roughness.Noise(n * 3.3f, 2, 2)),
                s.Unit * (3 + n % 3 * 2.4f), 4, .3f), Palette.Paper);
        // The glow goes under the moon and shares its centre, so the two must move together.
        s.Ink.Radiance(s.Width * .74f, s.Height * .29f, s.Unit * 190, new(150, 170, 220, 110));
        s.Disc(.74f, .29f, s.Unit * 72, Palette.Two("#FBF3DC", "#E6D49A"));
        // The sky that Hills lays under this range because of the moon also hides the stars that
        // fall behind it.
        s.Hills(.58f, .2f, Palette.Two("#2E3A58", "#002E3A58"), 41);
        s.Hills(.72f, .18f, Palette.Two("#1E2638", "#001E2638"), 45);
        s.Mist(.66f, 7, "#5A6A8A");
        var dark = Air("#141A2C", .62f);
        s.Row(.79f, 74, .4f, Air("#1E2638", .8f), Plants.Pine, Plants.Cedar);
        s.Ground(.8f, Palette.Two("#2A3448", "#12141C"), .04f);
        s.Stand(Buildings.Torii, .74f, .84f, .46f, dark);
        s.Stand(Lights.StoneLantern(true), .5f, .86f, .6f, Air("#141A2C", .4f));
        s.Stand(Plants.Pine, .1f, .9f, .86f, dark);
        s.Row(.94f, 100, .7f, dark, Plants.Pampas, Plants.Grass);
    }

    /// <summary>The land asleep, so dim and calm that it can lie around the game in a wide window. Its middle is never seen, and
    /// the game's own places have the sun or the moon.</summary>
    public static void Asleep(Scenery s)
    {
        s.Sky(Palette.Two("#171822", "#2A3048"));
        for (var n = 0; n < 46; n++)
            s.Ink.Flat(Circle(s.Width * Roughness.Noise(n * 5.1f, 1, 1), s.Height * .5f * Roughness.Noise(n * 3.3f, 2, 2),
                s.Unit * (1 + n % 3 * .5f)), Palette.Paper.Top.WithAlpha(90));
        // There is no disc here, so no sky is laid beneath. The range itself covers the stars,
        // being opaque down to about .48 of the height.
        s.Hills(.62f, .3f, Palette.Two("#232A40", "#00232A40"), 41);
        s.Hills(.76f, .24f, Palette.Two("#1C2234", "#001C2234"), 45);
        s.Mist(.66f, 7, "#3A4460");
        s.Row(.84f, 60, .36f, Air("#181D2C", .88f), Plants.Pine, Plants.Cedar, Plants.Cedar);
        s.Ground(.84f, Palette.Two("#1A1F2E", "#111219"), .03f);
        var dark = Air("#12141E", .85f);
        s.Stand(Buildings.Pagoda, .2f, .86f, .62f, dark);
        s.Stand(Buildings.Torii, .84f, .88f, .52f, dark);
        s.Stand(Plants.Pine, .09f, .93f, .86f, dark);
        s.Stand(Plants.Pine, 1, .93f, .7f, dark);
        s.Row(.97f, 130, .6f, dark, Plants.Pampas, Plants.Grass);
    }

    private static void Fair(Scenery s)
    {
        s.Sky(Palette.Two("#2E2450", "#D8705A"));
        s.Mist(.36f, 8, "#F0A080");
        s.Hills(.6f, .14f, Dusk, 51);
        var dusk = Air("#5A2A48", .3f);
        s.Row(.7f, 90, .5f, Air("#5A2A48", .6f), Plants.Cherry, Plants.Pine);
        s.Ground(.7f, Palette.Two("#B88A62", "#5A3A3A"));
        // A shop is named by its sign, so these two, with different curtains, need different
        // signs.
        s.Stand(Buildings.Shop("茶", Palette.Indigo), .1f, .725f, .62f, dusk);
        s.Stand(Buildings.Shop("飴", Palette.Lacquer), .9f, .725f, .62f, dusk);
        s.Stand(Buildings.Torii, .5f, .77f, .76f, Air("#5A2A48", .12f));
        s.Stand(Lights.LanternPost("祭"), .1f, .82f, .8f);
        s.Stand(Wayside.Casks, .9f, .79f, .56f);
        s.Stand(Furniture.Garland, .5f, .41f, .8f);
        s.Stand(Furniture.Garland, .44f, .58f, .96f);
    }

    /// <summary>Quiet paper for screens that are full of other things.</summary>
    private static void Paper(Scenery s)
    {
        s.Sky(Palette.Two("#F2E8D4", "#DFCFB0"));
        s.Disc(.86f, .12f, s.Unit * 120, Palette.Lacquer.Alpha(.13f));
        s.Hills(.94f, .14f, Palette.Two("#40627A8C", "#00627A8C"), 61);
        // The foot lies at 1.02, below the picture, so only the upper part of the range shows and
        // its fading is cut off.
        s.Hills(1.02f, .14f, Palette.Two("#50405A70", "#00405A70"), 66);
        s.Mist(.86f, 3);
    }

    /// <summary>
    /// Turns a depth from 0 to 1 into the alpha of the haze, cutting off the fraction: .6 gives 153
    /// and .12 gives 30. Keep depth in that range, since the result must fit a byte. An alpha
    /// written in the colour is replaced, and a text that is no colour throws.
    /// </summary>
    private static SKColor Air(string colour, float depth) => SKColor.Parse(colour).WithAlpha((byte)(depth * 255));
}
