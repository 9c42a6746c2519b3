/*
 * Paints named decorations around a unit's figure, from drifting sparks to a whole dragon. A
 * caller takes a delegate out of All by name and runs it with an Ink and a Dress; Ring stands
 * apart and is called directly with its Tone. Small motifs are drawn around their own zero point
 * and set out by Strew, while larger pieces are composed with At, which moves, turns and scales
 * what its callback draws. The shared tones and positions are only read. Calls inside a method run
 * from back to front, so what must cover something comes after it.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What surrounds rare units in portraits and menus. The ground below the figure is the origin.</summary>
public static class Auras
{
    /// <summary>
    /// Embers, blaze, lilies and dragon share this pair, so a new value here recolours all four.
    /// </summary>
    private static readonly Tone Fire = Palette.Two("#F0702E", "#B8241A"), Glow = Palette.Two("#FFE9A0", "#FFC860");
    private static readonly Tone Sea = Palette.Two("#4E9AD0", "#1F4478"), Foam = Palette.Two("#F4FBFF", "#BFE2F2");
    /// <summary>
    /// Embers, drops, leaves and moths share these six places. Each lies at least 110 to one side
    /// of the middle, which leaves a strip 220 wide between their centres for the figure.
    /// </summary>
    private static readonly (float, float)[] Air = [(-226, -200), (212, -130), (232, -330), (-160, -80), (176, -530), (-110, -590)];

    /// <summary>
    /// Indexing with an unknown name throws, so a new aura has to be entered here before it is
    /// used. "none" is a real entry that paints nothing and spares callers a special case. Plovers,
    /// sunrise and finale take colours from the Dress; the other entries drop it.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["none"] = (_, _) => { },
        ["embers"] = (i, _) => Embers(i),
        ["drops"] = (i, _) => Drops(i),
        ["leaves"] = (i, _) => Leaves(i),
        ["moths"] = (i, _) => Moths(i),
        ["blaze"] = (i, _) => Blaze(i),
        ["lilies"] = (i, _) => Lilies(i),
        ["dragon"] = (i, _) => Dragon(i),
        ["moon"] = (i, _) => Moon(i),
        ["wave"] = (i, _) => Wave(i),
        ["spray"] = (i, _) => Spray(i),
        ["letters"] = (i, _) => Letters(i),
        ["plovers"] = Plovers,
        ["foil"] = (i, _) => Foil(i),
        ["sunrise"] = Sunrise,
        ["foxfire"] = (i, _) => Foxfire(i),
        ["finale"] = Finale,
        ["inkstone"] = (i, _) => Turtle(i),
    };

    /// <summary>The ring of those who have awakened, drawn in one breath and not quite closed.</summary>
    public static void Ring(Ink ink, Tone tone) => ink.At(0, -392, () =>
    {
        // Both ends lie about 238 from the centre, at roughly 66 and 35 degrees above the
        // horizontal on the right. The arc goes the long way round between them, so some 31
        // degrees stay open.
        const string round = "M96 -218A238 238 0 1 0 196 -136";
        // The same path is stroked dark at 34 and then lighter at 24, which leaves a rim of about
        // 5 on either side.
        ink.Stroke(round, tone.Dark(.45f).Bottom, 34, .8f, .1f);
        ink.Stroke(round, tone.Light(.12f).Top, 24, .8f);
        ink.Stroke("M40 -236A238 238 0 0 0 -232 -56", tone.Light(.65f).Top, 7);
        ink.Stroke("M-250 80A262 262 0 0 1 -60 -256M236 110A260 260 0 0 0 240 -100", tone.Bottom, 6);
        // The dots stand in the gap, at about 43 to 51 degrees, and have to move if the ends of
        // the arc do.
        ink.Strew(() => ink.Flat(Circle(0, 0, 8), tone), (178, -166), (156, -190), (196, -192));
    });

    /// <summary>The flames keep to the edge, so that the body stands clear between them.</summary>
    private static void Blaze(Ink ink)
    {
        // A negative side mirrors the flames, so one path serves both edges. The .98 keeps the
        // halves from matching exactly: a tip at 290 lands at about 284 on the right and at -290
        // on the left.
        foreach (var side in (float[])[.98f, -1])
            ink.At(0, -14, () => ink.Tongues("M-10 -14C150 0 250 -30 290 -110M120 -16C270 -40 230 -170 286 -270"
                + "M200 -40C290 -150 230 -290 276 -420M60 -14Q130 -20 140 -84", 58, Fire, Glow, 13), 0, side, 1);
        ink.Strew(() => ink.Tongues("M0 0Q14 -20 0 -50", 24, Fire, Glow), (-276, -470), (272, -470), (-130, -650), (236, -570));
    }

    private static void Embers(Ink ink) => ink.Strew(() => ink.Tongues("M0 14Q16 -10 2 -44M0 12Q-18 0 -14 -20", 24, Fire, Glow), Air);

    private static void Drops(Ink ink) => ink.Strew(
        () => ink.Shape("M0 -28Q20 0 14 12Q0 28 -14 12Q-20 0 0 -28Z", Sea.Light(.3f), light: "M-4 -8Q-12 6 -6 14Q-2 4 -4 -8Z"), Air);

    private static void Leaves(Ink ink) => ink.Strew(() =>
    {
        ink.Shape("M-26 12Q-14 -22 28 -14Q14 24 -26 12Z", Palette.Attribute(3).Light(.15f));
        ink.Line("M-32 16L14 -7", Palette.Moss.Bottom, 2.4f);
    }, Air);

    private static void Moths(Ink ink) => ink.Strew(() =>
    {
        ink.Shape("M0 0Q-14 -30 -30 -18Q-30 -2 -14 2Q-24 16 -10 20L0 6L10 20Q24 16 14 2Q30 -2 30 -18Q14 -30 0 0Z",
            Palette.Violet.Light(.3f));
        ink.Line("M0 -8V12", Palette.Ink, 3.4f);
    }, Air);

    private static void Lilies(Ink ink)
    {
        foreach (var side in (float[])[.96f, -1])
            ink.At(0, -14, () => ink.Tongues("M-10 -16C140 0 230 -30 272 -110M110 -20C250 -50 200 -160 254 -270M60 -16Q140 -24 150 -96", 58,
                Fire, Glow, 13), 0, side, 1);
        ink.Strew(() =>
        {
            // Seven filaments fan from -100 to 80 degrees. The six petals go full circle in steps
            // of 60 and cover their roots, and the dot comes last to hide where everything meets.
            for (var n = 0; n < 7; n++) ink.At(0, 0, () =>
                ink.Stroke("M0 0Q22 -30 8 -58", Palette.Lacquer.Top, 3.4f, 1, .5f), n * 30 - 100);
            for (var n = 0; n < 6; n++) ink.At(0, 0, () =>
                ink.Shape("M0 0Q-16 -22 4 -38Q14 -20 0 0Z", Palette.Lacquer.Light(.1f)), n * 60);
            ink.Flat(Circle(0, 0, 6), Glow);
        }, (-200, -60), (190, -50), (-246, -340), (240, -330), (-226, -480), (170, -520));
    }

    private static void Dragon(Ink ink)
    {
        const string body = "M-150 -596C-290 -540 -280 -360 -130 -300S260 -250 220 -110S-100 -10 -250 -90";
        // The path has a single M and so gives one strand, taken by [0]. On it, t runs from 0 at
        // the head to 1 at the tail.
        var spine = Strand.Tapered(body, 78)[0];
        // Sixteen flames, from t = .04 to about .865, are painted before the body so that it
        // covers their roots.
        for (var t = .04f; t < .9f; t += .055f)
            ink.At(spine[t].X, spine[t].Y, () => ink.Tongues("M0 0Q-34 -30 -24 -76", 36, Fire, Glow));
        ink.Shape(spine.Outline(), Fire, inside: () =>
        {
            ink.Flat(spine.Outline(0, 1, .3f, 1), Glow);
            // With equal start and end the outline shrinks to a line across the belly; steps of
            // .021 give 48 of them. The .3 and 1 repeat those of the strip above and must change
            // with it.
            for (var t = 0f; t < 1; t += .021f) ink.Line(spine.Outline(t, t, .3f, 1), Fire.Bottom, 2.4f);
        });
        // The head is painted last to hide the end of the neck. The body's path starts at (-150,
        // -596), so moving that point means moving this one.
        ink.At(-150, -600, () =>
        {
            ink.Plumes("M0 -14Q-30 -50 -84 -62M16 -20Q0 -60 -40 -88", 15, Glow, Glow);
            ink.Shape("M-24 -20Q10 -40 44 -24L96 -22Q112 -18 106 -2L48 6L90 26Q84 38 66 36L0 32Q-34 14 -24 -20Z", Fire);
            ink.Shape("M92 0L86 14L80 1ZM72 3L66 15L60 4Z", Palette.White);
            ink.Shape("M20 -16L48 -12Q34 0 20 -16Z", Glow);
            ink.Stroke("M98 -20Q120 -60 80 -70", Glow.Bottom, 5, 1);
        }, -14);
    }

    private static void Moon(Ink ink)
    {
        // Two arcs between the same points bound the crescent, 236 outside and 196 back on the
        // same side. The points are about 362 apart, less than the smaller diameter of 392, so
        // both radii can be kept.
        ink.Shape("M70 -622A236 236 0 1 0 214 -290A196 196 0 1 1 70 -622Z", Palette.Two("#FBF6DC", "#A8C8E4"), shadeStrength: .4f);
        foreach (var (x, y, length) in ((float, float, float)[])[(-270, -330, 150), (-236, -300, 130), (120, -480, 140), (160, -452, 110)])
            ink.Shape(Box(x, y, length, 20, 10), Foam);
        ink.Tongues("M20 -20Q-200 -6 -270 -70M-20 -20Q200 -6 270 -60M-100 -20Q-190 -40 -206 -110M110 -20Q190 -36 210 -96", 38,
            Sea, Foam, 7);
    }

    private static void Wave(Ink ink)
    {
        // Serves both as a tongue of water and as the line for the foam, so the two stay together.
        // Its own M lets it be joined between other paths.
        const string crest = "M-20 -40C-330 -60 -290 -470 -110 -560Q-20 -600 40 -540";
        ink.Tongues("M-80 -40C240 -30 290 -200 200 -300M20 -40Q230 -40 280 -120" + crest + "M-30 -40C-220 -100 -220 -380 -90 -450", 104,
            Sea, Foam);
        var line = Strand.Along(crest, _ => 0)[0];
        // Nine puffs follow the later part of the crest, from t = .42 to .94, and shrink from
        // about 33 to 25 towards its tip. The callback reads the loop's own t, so At has to run it
        // before the loop moves on.
        for (var t = .42f; t < 1; t += .065f)
            ink.At(line[t].X - 26 * (1 - t), line[t].Y - 16, () => ink.Shape(Puff(0, 0, 40 - t * 16, 7, t), Foam, shadeStrength: .4f));
        ink.Strew(() => ink.Shape(Puff(0, 0, 24, 6), Foam, shadeStrength: .4f), (206, -294), (236, -256), (-180, -30), (150, -24),
            (-120, -20));
        ink.Strew(() => ink.Shape(Circle(0, 0, 9), Foam), (84, -560), (110, -520), (-250, -500), (180, -350), (-210, -570));
    }

    private static void Spray(Ink ink)
    {
        ink.Tongues("M60 -20C-160 10 -270 -80 -230 -230M0 -16C160 0 260 -60 244 -180M-80 -20Q-170 -50 -166 -140", 52, Sea, Foam);
        ink.Strew(() => ink.Shape(Circle(0, 0, 9), Foam), (-216, -262), (-256, -250), (236, -212), (-150, -170), (266, -196));
    }

    private static void Letters(Ink ink) => ink.Strew(() =>
    {
        ink.Shape(Box(-16, -26, 32, 52, 2), Palette.Paper, shadeStrength: .3f);
        ink.Line("M3 -16V10M-6 -14V0", Palette.SoftInk, 2.4f);
        ink.Flat(Circle(-5, 16, 4), Palette.Lacquer);
    }, (-230, -160), (-170, -70), (210, -250), (-200, -540), (236, -480), (130, -90));

    private static void Plovers(Ink ink, Dress d)
    {
        ink.Tongues("M-30 -30C200 -16 290 -130 210 -250M30 -30C-220 -10 -300 -160 -230 -300M-150 -380C-230 -500 -130 -610 0 -620"
            + "M180 -330Q260 -440 190 -550", 40, Palette.Attribute(3).Light(.25f), Palette.White);
        ink.Strew(() =>
        {
            ink.Shape("M-30 6L-12 -2Q-22 -20 -12 -32Q4 -24 6 -10Q24 -16 26 -2L36 2L24 8Q10 24 -10 14L-26 20Z", Palette.White,
                shadeStrength: .4f);
            ink.Flat(Circle(17, -2, 2.6f), Palette.Ink);
        }, (-232, -380), (60, -624), (240, -296), (-196, -570));
        ink.Strew(() => ink.Shape(Star(0, 0, 15, 5, .6f), d.Second.Light(.3f)), (-250, -110), (250, -70), (150, -590), (-262, -470),
            (262, -420));
    }

    private static void Foil(Ink ink) => ink.Strew(() => ink.Shape(Box(-17, -17, 34, 34), Palette.Gold, light: "M-17 -17H12L-17 12Z"),
        (150, -560), (206, -500), (90, -610), (236, -400), (-190, -520), (-230, -250), (216, -190), (-176, -110));

    private static void Sunrise(Ink ink, Dress d)
    {
        ink.At(0, -410, () =>
        {
            ink.Shape(Star(0, 0, 256, 24, .7f, 1 / 48f), Palette.Lacquer.Light(.15f), shadeStrength: 0);
            ink.Shape(Star(0, 0, 288, 12, .56f), Palette.Gold, shadeStrength: .4f);
            // The disc covers the middle of both stars, leaving only their rays, which reach 256
            // and 288.
            ink.Shape(Circle(0, 0, 186), Palette.Two("#FFF6D0", "#F6A85A"), shadeStrength: 0);
            ink.Line(Circle(0, 0, 170), d.Second.Top, 5);
            // Each star is drawn 206 above the centre and then turned, 30 degrees further each
            // time, so that twelve close the circle. With a size of 13 it starts at 193, just
            // clear of the disc's edge at 186.
            for (var n = 0; n < 12; n++) ink.At(0, 0, () => ink.Shape(Star(0, -206, 13, 4, .6f), d.Second), n * 30);
        });
        ink.Strew(() =>
        {
            ink.Shape("M-84 14Q-96 -12 -62 -14Q-56 -44 -22 -34Q4 -60 32 -32Q68 -38 66 -8Q96 -4 104 14Q10 34 -84 14Z", Palette.Paper,
                shadeStrength: .4f);
            ink.Stroke("M-40 0Q-30 -22 -10 -10Q-8 4 -22 2M20 -4Q36 -18 46 0", Palette.Gold.Bottom, 4);
        }, (-170, -80), (180, -100), (-50, -40), (96, -50), (-214, -190));
    }

    private static void Foxfire(Ink ink) => ink.Strew(
        () => ink.Tongues("M0 16C-10 -10 16 -24 4 -64M0 14Q-22 -4 -18 -32", 32, Palette.Two("#8AD0F0", "#6A56C0"), Palette.White),
        (-222, -560), (-90, -620), (110, -616), (226, -540), (216, -110), (-200, -70));

    /// <summary>The stage's curtain in the shape of a great fan, and its paper snow.</summary>
    private static void Finale(Ink ink, Dress d)
    {
        Tone[] stripes = [Palette.Named("black"), Palette.Named("#C4683A"), Palette.Moss];
        ink.At(0, -330, () =>
        {
            // Fifteen blades stand from -112 to 112 degrees. One blade, 39 to either side at a
            // height of 276, spans about 16 degrees, close to the step between them, so width and
            // step belong together. The height factor falls from 1.1 in the middle to .96 at the
            // ends. The callback reads n for its stripe, so At has to run it within the same
            // round.
            for (var n = 0; n < 15; n++)
                ink.At(0, 0, () => ink.Shape("M0 0L-39 -276L0 -300L39 -276Z", stripes[n % 3], "M0 0V-310H50Z", null, .4f, () =>
                {
                    ink.Line("M-40 -264L0 -286L40 -264", d.Trim.Top, 9);
                    ink.Flat(Star(0, -236, 13, 4, .5f), d.Trim);
                }), (n - 7) * 16, 1, 1.1f - MathF.Abs(n - 7) * .02f);
        });
        ink.Tongues("M20 -26C-180 -16 -250 -40 -280 -150M-20 -26C180 -16 250 -40 276 -140M-90 -30Q-190 -70 -180 -170", 56,
            Palette.Violet, d.Second, 12);
        ink.Strew(() => ink.Shape(Box(-8, -8, 16, 16), Palette.White), (-250, -590), (240, -600), (-170, -650), (170, -660), (270, -190));
    }

    /// <summary>Something small that walks along: the shell is an inkstone.</summary>
    private static void Turtle(Ink ink) => ink.At(140, -4, () =>
    {
        var skin = Palette.Two("#9AB08A", "#5E7A58");
        ink.Shape("M30 -22Q30 -62 56 -62Q80 -60 78 -38Q76 -18 44 -12Z", skin);
        ink.Flat(Circle(62, -44, 4), Palette.Ink);
        ink.Shape("M-44 -12H-22V4H-46ZM16 -12H38V4H14Z", skin);
        // The shell follows the head and feet because it covers their inner ends.
        ink.Shape("M-56 -14Q-54 -60 0 -62Q50 -60 50 -14Q0 0 -56 -14Z", Palette.Two("#4A4150", "#17141C"));
        ink.Flat(Oval(2, -50, 26, 8), Palette.Violet.Dark(.5f));
    });
}
