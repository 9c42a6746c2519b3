using System;
using System.Collections.Generic;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Places;

/// <summary>The places of the world, each at any size.</summary>
public static class Places
{
    internal static readonly Tone Sumi = Palette.Two("#4A4150", "#17141C");
    private static readonly Tone Far = Palette.Two("#8FA8B4", "#008FA8B4"), Near = Palette.Two("#4C6A80", "#004C6A80"),
        Dusk = Palette.Two("#7A4A5E", "#007A4A5E");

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
        s.Sky(Palette.Two("#E4D6B6", "#F6EEDF"));
        s.Disc(.5f, .34f, s.Unit * 170, Palette.Two("#FFF8E2", "#F2CE7E"));
        s.Mist(.3f, 3);
        s.Hills(.62f, .2f, Far, 2);
        s.Mist(.56f, 8);
        s.Hills(.74f, .2f, Near, 5);
        s.Mist(.72f, 12);
    }

    /// <summary>The same view from a meadow.</summary>
    private static void Dawn(Scenery s)
    {
        Home(s);
        s.Ground(.82f, Palette.Two("#7E8C5A", "#4E5E3A"), .03f);
        s.Pagoda(.74f, .825f, .42f);
        s.Pine(.1f, .86f, 1.2f);
        s.Blossom(1, .94f, 1);
    }

    private static void Road(Scenery s)
    {
        s.Sky(Palette.Two("#BFD6DC", "#F4ECDD"));
        s.Hills(.5f, .2f, Far, 4);
        s.Hills(.6f, .14f, Palette.Two("#7C9A72", "#007C9A72"), 9);
        s.Mist(.5f, 5);
        s.Ground(.62f, Palette.Two("#B7C07E", "#7E8C4E"), .03f);
        s.Ink.Flat($"M{s.Width * .47f} {s.Height * .61f}H{s.Width * .53f}"
            + $"Q{s.Width * .56f} {s.Height * .8f} {s.Width * .84f} {s.Height * 1.02f}H{s.Width * .16f}"
            + $"Q{s.Width * .44f} {s.Height * .8f} {s.Width * .47f} {s.Height * .61f}Z", Palette.Two("#E8D9B4", "#CDB88A"));
        s.Torii(.5f, .7f, .9f);
        s.Pine(.14f, .74f, .9f);
        s.Pine(.88f, .8f, 1.2f);
    }

    /// <summary>The crimson gate, shut, with a red evening behind it.</summary>
    private static void Gate(Scenery s)
    {
        s.Sky(Palette.Two("#5A2A3A", "#F0A05A"));
        s.Disc(.5f, .38f, s.Unit * 150, Palette.Two("#FFD98A", "#F08A4A"));
        s.Hills(.56f, .2f, Dusk, 6);
        s.Mist(.5f, 4, "#F7C08A");
        s.Ground(.66f, Palette.Two("#9A6A4E", "#5A3A30"), .01f);
        s.Gate(.5f, .7f, 1.2f, open: false);
        s.Put(.12f, .8f, .9f, () => Brazier(s));
        s.Put(.88f, .8f, .9f, () => Brazier(s));
    }

    /// <summary>The crimson gate, open at last.</summary>
    private static void Morning(Scenery s)
    {
        s.Sky(Palette.Two("#9CC4DC", "#FBE6C4"));
        s.Disc(.5f, .36f, s.Unit * 150, Palette.Two("#FFFBE8", "#FBD9A0"));
        s.Hills(.56f, .2f, Far, 6);
        s.Mist(.5f, 4);
        s.Ground(.66f, Palette.Two("#D8BC8E", "#9A7A58"), .01f);
        s.Gate(.5f, .7f, 1.2f, open: true);
        // The road that was painted beyond it.
        s.Put(.5f, .7f, 1.2f, () =>
        {
            s.Ink.Flat(Box(-96, -158, 192, 158), Palette.Two("#BFDCEA", "#FFF2CC"));
            s.Ink.Flat(Circle(14, -76, 30), Palette.Two("#FFFDF0", "#FBC878"));
            s.Ink.Flat("M-96 -66Q-50 -96 0 -64Q56 -84 96 -70V0H-96Z", Palette.Two("#9AB884", "#6E9458"));
            s.Ink.Flat("M10 -66Q-30 -48 -6 -34Q0 -20 -64 0H60Q70 -26 20 -42Q-4 -52 16 -66Z", Palette.Two("#FBF0D2", "#D8BC8E"));
        });
        s.Blossom(.02f, .84f, 1.1f);
    }

    private static void Shore(Scenery s)
    {
        s.Sky(Palette.Two("#8FB8D4", "#FBE8CC"));
        s.Disc(.3f, .42f, s.Unit * 90, Palette.Two("#FFF8E2", "#F6B878"));
        s.Mist(.26f, 4);
        s.Water(.46f, Palette.Two("#6AA8C8", "#2A5A86"));
        s.Torii(.74f, .53f, .5f);
        s.Ground(.74f, Palette.Paper, .05f);
        s.Ground(.755f, Palette.Two("#E8D6AA", "#BFA474"), .04f);
        s.Pine(.04f, .8f, 1.5f);
    }

    private static void Evening(Scenery s)
    {
        s.Sky(Palette.Two("#6A4A7E", "#FBC070"));
        s.Disc(.28f, .46f, s.Unit * 110, Palette.Two("#FFF0B8", "#F08A4A"));
        s.Mist(.3f, 5, "#FBD9A0");
        s.Hills(.6f, .16f, Dusk, 31);
        s.Ground(.7f, Palette.Two("#A8805A", "#5A3E3A"), .02f);
        s.Pagoda(.8f, .72f, .8f, Palette.Gold);
        s.Pine(.06f, .82f, 1.1f);
    }

    private static void Burnt(Scenery s)
    {
        s.Sky(Palette.Two("#D9B48A", "#F4E2C4"));
        s.Hills(.56f, .16f, Dusk, 11);
        s.Ground(.64f, Palette.Two("#6A5048", "#3A2A2A"), .03f);
        for (var n = 0; n < 7; n++) s.Put(.08f + n * .14f, .66f + n % 3 * .07f, .5f + n % 3 * .2f,
            () => { s.Ink.Line("M0 0L-4 -90L-26 -124M-4 -70L20 -104", Palette.Ink, 11); });
        for (var n = 0; n < 12; n++) s.Put(.05f + n * .083f, .8f + n % 4 * .05f, .4f, () =>
        {
            s.Ink.Line("M0 0Q4 -30 0 -50", Palette.Moss.Top, 6);
            s.Ink.Shape(Star(0, -56, 20, 5, .55f), Palette.Lacquer);
        });
    }

    private static void River(Scenery s)
    {
        Stream(s);
        s.Boat(.55f, .68f, .5f);
    }

    /// <summary>The river without the boat.</summary>
    public static void Stream(Scenery s)
    {
        s.Sky(Palette.Two("#A8CBD8", "#F0EEE0"));
        s.Disc(.74f, .24f, s.Unit * 70, Palette.Paper);
        s.Hills(.46f, .2f, Far, 14);
        s.Hills(.54f, .14f, Near, 17);
        s.Mist(.46f, 2);
        s.Water(.56f, Palette.Two("#5F9AC0", "#234A73"));
        s.Bank(.16f, .59f, 1);
        s.House(.2f, .59f, .7f);
        s.Bank(1, .64f, 1);
        s.Pine(.95f, .645f, 1.1f);
    }

    private static void Pass(Scenery s)
    {
        s.Sky(Palette.Two("#CFE0B8", "#F6F0DC"));
        s.Hills(.5f, .32f, Palette.Two("#8AAA8A", "#008AAA8A"), 21, 1.4f);
        s.Mist(.44f, 6);
        s.Hills(.66f, .26f, Palette.Two("#5E8458", "#005E8458"), 25, 1.2f);
        s.Mist(.62f, 9);
        s.Ground(.78f, Palette.Two("#94A85A", "#566A34"), .05f);
        s.Bamboo(.1f, .9f, 1.1f);
        s.Bamboo(.92f, .94f, 1.3f);
        s.House(.54f, .8f, .6f);
    }

    private static void Temple(Scenery s)
    {
        s.Sky(Palette.Two("#F2D48A", "#FBF3DC"));
        s.Disc(.3f, .26f, s.Unit * 110, Palette.Gold.Light(.4f));
        s.Hills(.56f, .18f, Palette.Two("#C9A86A", "#00C9A86A"), 31);
        s.Mist(.5f, 3, "#FFF6DC");
        s.Ground(.7f, Palette.Two("#DCC690", "#B0925A"), .02f);
        s.Pagoda(.5f, .74f, 1, Palette.Gold);
        s.Blossom(.12f, .84f, 1.2f, Palette.Two("#FFE9B0", "#E0A84A"));
        s.Pine(.9f, .84f, 1.1f);
    }

    private static void Night(Scenery s)
    {
        s.Sky(Palette.Two("#17141C", "#3E4A6A"));
        s.Disc(.72f, .2f, s.Unit * 78, Palette.Two("#FBF3DC", "#E6D49A"));
        for (var n = 0; n < 26; n++)
            s.Ink.Flat(Star(s.Width * Roughness.Noise(n * 5.1f, 1, 1), s.Height * .5f * Roughness.Noise(n * 3.3f, 2, 2),
                s.Unit * (5 + n % 3 * 3), 4, .3f), Palette.Paper);
        s.Hills(.58f, .2f, Palette.Two("#2E3A58", "#002E3A58"), 41);
        s.Hills(.72f, .18f, Palette.Two("#1E2638", "#001E2638"), 45);
        s.Mist(.66f, 7, "#5A6A8A");
        s.Ground(.8f, Palette.Two("#262E3E", "#14161E"), .04f);
        s.Pine(.1f, .88f, 1.2f, Palette.Two("#2E4440", "#141E20"));
    }

    private static void Fair(Scenery s)
    {
        s.Sky(Palette.Two("#3A2A4E", "#C46A5A"));
        s.Hills(.6f, .14f, Dusk, 51);
        s.House(.18f, .72f, 1);
        s.House(.84f, .73f, 1.05f);
        s.Ground(.7f, Palette.Two("#B08A64", "#6A4A3A"));
        s.Torii(.5f, .76f, 1.1f);
        s.Lanterns(.12f, 6);
        s.Lanterns(.3f, 5, Palette.Two("#FFE9B8", "#F0B45A"));
    }

    /// <summary>Quiet paper for screens that are full of other things.</summary>
    private static void Paper(Scenery s)
    {
        s.Sky(Palette.Two("#F2E8D4", "#DFCFB0"));
        s.Disc(.86f, .12f, s.Unit * 120, Palette.Lacquer.Alpha(.13f));
        s.Hills(.94f, .14f, Palette.Two("#40627A8C", "#00627A8C"), 61);
        s.Hills(1.02f, .14f, Palette.Two("#50405A70", "#00405A70"), 66);
        s.Mist(.86f, 3);
    }

    private static void Brazier(Scenery s)
    {
        s.Ink.Line("M-34 0L0 -90L34 0M0 -90V0", Palette.Ink, 11);
        Creatures.Critters.Flame(s.Ink, 0, -110, 1.3f, Palette.Two("#F08A3A", "#C4321E"));
        s.Ink.Shape("M-40 -116H40L26 -84H-26Z", Sumi);
    }
}
