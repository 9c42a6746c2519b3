/*
 * Draws a unit from behind, with one method each for head, falling hair, headpiece, torso, belt
 * and skirt. Where a drawing made for the front will do, it is run through Mirrored; where the
 * back differs, shapes of its own are painted, sometimes over the mirrored ones. Names in the
 * UnitLook choose between these ways, through the headgear table or a switch. Nothing is
 * remembered between calls, so the order in which a caller asks for the parts decides which covers
 * which.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>What is seen of somebody who looks away and to the left. Coordinates are those of the parts seen from the front.</summary>
public static class Behind
{
    /// <summary>
    /// Reaches down to 94 and so closes the whole back of the head, while Locks ends at about 50
    /// and lets long hair show below it.
    /// </summary>
    private const string Skull =
        "M-84 50C-110 -50 -70 -124 0 -125C72 -124 110 -50 86 50Q78 84 52 88L38 74L22 94L2 78L-18 94L-36 76L-54 88Q-78 82 -84 50Z";

    /// <summary>The upper locks, which lie over long hair.</summary>
    private const string Locks =
        "M-88 40C-112 -50 -70 -126 0 -127C72 -126 112 -50 90 40L78 20L62 46L44 18L24 50L4 20L-18 50L-36 18L-58 46L-74 18Z";

    /// <summary>
    /// Only headgear that must not simply be mirrored is listed; Headpiece mirrors the front of the
    /// rest. The empty "glasses" entry is therefore needed, or they would appear on the back of the
    /// head. The entries taken from Headgear.All are looked up when this class is first used, so
    /// "cap", "crown" and "halo" must exist there, and the halo must have a Back.
    /// </summary>
    private static readonly Dictionary<string, Action<Ink, Dress>> headgear = new()
    {
        ["none"] = (_, _) => { },
        ["tiara"] = (i, d) => i.Line("M-86 -36Q0 -14 88 -38", d.Trim.Top, 6),
        ["glasses"] = (_, _) => { },
        ["headband"] = Headband,
        ["circlet"] = (i, d) => Circlet(i, d, 30),
        ["crest"] = (i, d) => Circlet(i, d, 96),
        ["tokin"] = (i, d) => i.Line("M-80 -30Q0 -4 80 -30", d.Inner.Top, 6),
        ["scholar"] = Headgear.All["cap"].Front,
        ["lotus"] = (i, d) => { Headgear.All["crown"].Front(i, d); Hood(i, d.Inner, d.Trim); },
        ["ears"] = Ears,
        ["hood"] = (i, d) => Hood(i, d.Inner, d.Trim),
        ["veil"] = (i, d) => Hood(i, Palette.Two("#3F3744", "#1B171F"), d.Trim),
        ["halo"] = Headgear.All["halo"].Back!,
        ["horns"] = (i, d) => Helmet(i, d, "M-66 -112Q-76 -170 -74 -214Q-36 -180 -26 -130ZM70 -112Q80 -170 82 -214Q42 -180 30 -130Z"),
        ["crescent"] = (i, d) => Helmet(i, d,
            "M-84 -166C-90 -110 -40 -100 4 -100C50 -100 96 -110 92 -166C70 -120 40 -116 4 -116C-36 -116 -62 -120 -84 -166Z"),
        ["sun"] = (i, d) => Helmet(i, d, Star(0, -130, 44, 12, .72f)),
        ["antlers"] = (i, d) => Helmet(i, d, "M-14 -100L-44 -140L-78 -142L-54 -156L-66 -196L-40 -164L-26 -206L-22 -152L4 -112L30 -152"
            + "L34 -206L48 -164L74 -196L62 -156L86 -142L52 -140L22 -100Z"),
    };

    public static void Head(Ink ink, UnitLook look)
    {
        ink.Shape("M-80 -20C-80 -134 80 -134 80 -20Q84 90 0 94Q-84 90 -80 -20Z", look.Face.Skin);
        Mirrored(ink, () => look.Fringe.Draw(ink, look.Hair));
        // The hair is laid over the mirrored fringe and hides all of it but what sticks out past
        // the skull. A fringe without mass gets no such cover, and the skin stays visible.
        if (look.Fringe.Mass.Length > 0) Hair(ink, look, Skull);
    }

    /// <summary>What falls or hangs from the head.</summary>
    public static void Tail(Ink ink, UnitLook look)
    {
        if (look.BackHair.Name == "none") return;
        Mirrored(ink, () => look.BackHair.Draw(ink, look.Hair));
        // Loose hair gets the upper locks on top to hide where it begins. Tied hair is left as
        // drawn, since the locks would cover it.
        if (!look.BackHair.IsTied) Hair(ink, look, Locks);
    }

    public static void Headpiece(Ink ink, UnitLook look)
    {
        // The table wins over the mirrored front. A name found in neither place throws at the
        // indexer.
        if (headgear.TryGetValue(look.Headgear, out var draw)) draw(ink, look.Dress);
        else Mirrored(ink, () => Headgear.All[look.Headgear].Front(ink, look.Dress));
    }

    public static void Torso(Ink ink, UnitLook look)
    {
        var d = look.Dress;
        const string shade = "M-26 -160Q-34 -90 -22 -40L-26 20H-70V-160Z";
        switch (look.Torso)
        {
            case "lames" or "plate":
                ink.Shape(d.Build.Outline, d.Main, shade, shadeStrength: .5f, inside: () =>
                {
                    // Lames are 21 apart and give six lines, from -112 to -7; plate is 60 apart
                    // and gives two, at -112 and -52. Each line sags in the middle.
                    for (var y = -112; y < 0; y += look.Torso == "lames" ? 21 : 60) ink.Line($"M-66 {y}Q0 {y + 13} 64 {y}", d.Trim.Top, 4);
                });
                ink.Stroke("M0 -140V-30", d.Main.Dark(.4f).Bottom, 4);
                break;
            case "cuirass":
                ink.Cloth(d.Build.Outline, d.Inner, Motif.None, shade);
                ink.Line("M-36 -140L34 -50M36 -140L-34 -50", d.Main.Top, 12);
                break;
            default:
                ink.Cloth(d.Build.Outline, look.Torso == "priest" ? d.Inner : d.Main, d.Motif, shade);
                if (look.Torso == "haori") ink.Shape(Star(0, -96, 20, 5, .5f), d.Trim);
                break;
        }
        // The collar belongs to every kind of torso and lies over its upper edge, so it comes
        // after the switch.
        ink.Shape("M-24 -156Q0 -138 26 -156L20 -142Q0 -126 -18 -142Z", d.Second);
    }

    /// <summary>
    /// The knot is drawn for a waist and hips that add up to 82, where the factor is 1. Only the
    /// width follows the build; the height stays.
    /// </summary>
    public static void Belt(Ink ink, UnitLook look) =>
        ink.At(0, 0, () => Knot(ink, look), 0, (look.Dress.Build.Waist + look.Dress.Build.Hips) / 82, 1);

    private static void Knot(Ink ink, UnitLook look)
    {
        var d = look.Dress;
        var tone = look.Torso is "lames" or "bare" ? d.Inner : d.Second;
        // These two get a broad sash with a bow and return early, so the narrow belt and its
        // hanging ends are left to the others.
        if (look.Torso is "kimono" or "court")
        {
            ink.Shape("M-42 -58Q0 -46 42 -58L44 -14Q0 -2 -44 -14Z", tone);
            ink.Shape("M0 -40Q-44 -74 -50 -40Q-48 -10 0 -30Q48 -10 50 -40Q44 -74 0 -40Z", tone.Light(.12f),
                "M-60 -30L0 -34L60 -30V0H-60Z");
            ink.Shape(Box(-10, -48, 20, 24, 6), d.Trim);
            return;
        }
        ink.Shape("M-44 -30Q0 -16 46 -30L46 -6Q0 8 -44 -6Z", tone);
        ink.Shape("M-4 -20Q-22 20 -28 48L-10 42L-4 52L4 -16ZM4 -20Q20 16 24 40L12 36L6 46L-2 -16Z", tone);
    }

    /// <summary>What opens or hangs in front is closed behind.</summary>
    public static void Skirt(Ink ink, UnitLook look) =>
        Mirrored(ink, () => Skirts.All[look.Skirt switch { "gown" => "long", "apron" => "none", _ => look.Skirt }](ink, look.Dress));

    /// <summary>
    /// Flips about x = 0, so a point at 20 lands at -20 and heights stay. Whatever is drawn inside
    /// has to be centred on that line, or it moves to the other side.
    /// </summary>
    public static void Mirrored(Ink ink, Action draw) => ink.At(0, 0, draw, 0, -1, 1);

    private static void Hair(Ink ink, UnitLook look, string shape)
    {
        ink.Shape(shape, look.Hair, "M-180 -130V130H-56Q-50 90 -54 40Q-70 -60 -30 -130Z", shadeStrength: .42f);
        // Four strands spring from one crown point at (14, -84), set off the middle because the
        // head is turned.
        ink.Stroke("M14 -84Q-40 -70 -58 20M14 -84Q-10 -40 -18 40M14 -84Q30 -40 24 44M14 -84Q66 -64 64 24", look.Hair.Dark(.5f).Bottom, 4);
        ink.Stroke("M30 -100Q64 -84 76 -50", look.Hair.Light(.4f).Top, 6);
    }

    private static void Headband(Ink ink, Dress d)
    {
        ink.Shape("M-94 -36Q0 -12 96 -38L96 -18Q0 10 -92 -16Z", d.Inner);
        ink.Ribbon("M10 -10Q44 20 44 76M4 -10Q-4 30 -24 66", 22, d.Inner, d.Inner, 0);
        // The knot covers the place where the two ribbon ends leave the band.
        ink.Shape(Box(-6, -24, 26, 24, 8), d.Inner);
    }

    private static void Circlet(Ink ink, Dress d, float height)
    {
        ink.Plumes($"M-44 -108L-66 {-108 - height}M44 -108L66 {-108 - height}", 20, d.Trim, d.Trim);
        Headband(ink, d);
    }

    private static void Ears(Ink ink, Dress d)
    {
        var fur = d.Trim.Light(.3f);
        ink.Shape("M-86 -70Q-104 -140 -78 -184Q-40 -150 -28 -108ZM84 -70Q104 -140 74 -184Q34 -150 22 -108Z", fur,
            "M-86 -190L-66 -90H-30V-190ZM70 -190L50 -90H20V-190Z", shadeStrength: .4f);
    }

    private static void Hood(Ink ink, Tone cloth, Tone edge)
    {
        ink.Shape("M-98 96C-116 -6 -106 -132 0 -138C108 -132 118 -6 102 96Q60 116 0 118Q-60 116 -98 96Z", cloth,
            "M-50 -130Q-80 0 -60 130H-140V-130Z", shadeStrength: .5f);
        ink.Stroke("M10 -128Q-30 -20 -20 100M14 -128Q50 -30 40 104M-56 -90Q-84 0 -76 84M66 -88Q92 0 84 84", cloth.Dark(.4f).Bottom, 5);
        ink.Line("M-96 88Q0 114 100 88", edge.Top, 5);
    }

    private static void Helmet(Ink ink, Dress d, string crest)
    {
        // The crest is painted first so that the bowl hides its foot. The bowl's top is at about
        // -125, so a crest has to reach below that to look attached: the sun, centred at -130 with
        // a size of 44, goes down to about -86.
        ink.Shape(crest, d.Trim, "M-120 -230H0V-90H-120Z", shadeStrength: .5f);
        ink.Shape("M-102 -10C-108 -164 112 -164 106 -10Q0 26 -102 -10Z", d.Main, "M-40 -160Q-90 -90 -80 20H-140V-160Z",
            light: "M66 -60Q60 -110 24 -124Q42 -96 46 -50Z", shadeStrength: .6f);
        ink.Line("M-50 -8Q-46 -100 0 -136M52 -8Q48 -100 2 -136M0 0V-136", d.Main.Dark(.5f).Bottom, 4);
        ink.Shape("M-106 -12Q0 22 110 -12Q130 20 144 56Q0 104 -140 56Q-126 20 -106 -12Z", d.Main.Dark(.15f), "M-60 0V100H-150V0Z",
            shadeStrength: .5f);
        ink.Line("M-118 14Q0 50 122 14M-130 36Q0 74 134 36", d.Trim.Top, 5);
    }
}
