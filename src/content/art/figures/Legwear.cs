/*
 * Draws a leg in three pieces, thigh, shin and foot, each in the coordinates of its own joint so
 * that a rig can bend it. A table gives the three delegates for each kind of legwear. Thighs and
 * shins go through Upper and Lower in Limbs, which split a tone between them so that the colour
 * runs on across the knee; plates, cuffs and soles are then laid on top.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Legs by what they wear: the thigh hangs from the hip, the shin from the knee, and the foot points to the right.</summary>
public static class Legwear
{
    /// <summary>
    /// The lower end is an arc 30 wide with radii 15 and 14, the same as the upper end of the shin.
    /// Change both together, or the knee shows a step when it bends.
    /// </summary>
    private const string Thigh = "M-23 -14C-30 30 -21 90 -15 128A15 14 0 0 0 15 128C22 90 29 30 23 -14Q0 -26 -23 -14Z";
    private const string Shin = "M-15 0C-24 34 -13 80 -10 122H10C12 80 20 34 15 0A15 14 0 0 0 -15 0Z";
    private const string Shoe = "M-11 -12Q-17 6 -14 14Q8 21 34 17Q36 8 24 4Q14 -2 11 -12Z";

    /// <summary>
    /// The order within an entry is thigh, shin, foot. Lambdas adapt the methods that need a tone
    /// as well, so that the foot matches what covers the shin.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, (Action<Ink, Dress> Thigh, Action<Ink, Dress> Shin, Action<Ink, Dress> Foot)> All =
        new Dictionary<string, (Action<Ink, Dress>, Action<Ink, Dress>, Action<Ink, Dress>)>
        {
            ["greaves"] = (Breeches, Greave, Boot),
            ["boots"] = (Shorts, TallBoot, Boot),
            ["stockings"] = (Stocking, (i, d) => i.Lower(Shin, d.Leather), (i, d) => Clog(i, d.Leather)),
            ["wraps"] = (Breeches, Wraps, (i, d) => Sandal(i, d, d.Leather)),
            ["bare"] = (Breeches, (i, d) => i.Lower(Shin, d.Skin), (i, d) => Sandal(i, d, d.Skin)),
            ["socks"] = (Shorts, Sock, (i, _) => Clog(i, Palette.Paper)),
        };

    /// <summary>
    /// Wider than the bare thigh, but it also ends at y 142, so it meets the same shins. The folds
    /// are passed as the inside and are clipped to the cloth.
    /// </summary>
    private static void Breeches(Ink ink, Dress d) =>
        ink.Upper("M-24 -16C-34 30 -42 90 -28 118Q-16 142 0 142Q18 140 28 116C38 84 32 30 24 -16Q0 -28 -24 -16Z", d.Leather, () =>
            ink.Stroke("M-22 50Q-24 96 -10 126M16 60Q20 96 8 124M-4 20Q-8 60 -2 90", d.Leather.Dark(.6f).Bottom, 3.4f));

    private static void Shorts(Ink ink, Dress d)
    {
        ink.Upper(Thigh, d.Skin);
        ink.Shape("M-24 -18Q0 -28 24 -18Q31 14 28 48Q0 58 -29 48Q-32 14 -24 -18Z", d.Leather);
    }

    private static void Stocking(Ink ink, Dress d) => ink.Upper(Thigh, d.Skin, () =>
    {
        // The tone ends halfway between top and bottom, just as Upper ends and Lower begins, so
        // the stocking passes the knee without a change of colour. The patch is wider than the leg
        // and relies on the clip.
        ink.Flat("M-32 68Q0 78 32 68V150H-32Z", new(d.Leather.Top, Tone.Mix(d.Leather.Top, d.Leather.Bottom, .5f)));
        ink.Line("M-30 70Q0 80 30 70", d.Trim.Top, 4);
    });

    private static void Sock(Ink ink, Dress d) => ink.Lower(Shin, d.Skin, () =>
    {
        ink.Flat(Box(-30, 76, 60, 60), Palette.Paper);
        // The band covers the hard upper edge of the sock at y 76.
        ink.Line("M-20 78Q0 84 20 78", d.Second.Top, 6);
    });

    private static void Greave(Ink ink, Dress d)
    {
        ink.Lower(Shin, d.Leather);
        ink.Shape("M-19 8H19Q18 60 13 108Q0 116 -13 108Q-23 56 -19 8Z", d.Main, light: "M-11 20H-5L-4 96H-7Z");
        ink.Line("M-18 44Q0 52 17 44M-13 98Q0 105 13 98", d.Trim.Top, 3.6f);
        // The knee plate spans y -22 to 22 and hides the upper edge of the shin plate at y 8.
        ink.Shape("M-19 -10L0 -22L19 -10L17 12L0 22L-17 12Z", d.Main);
        ink.Flat(Star(0, 0, 9, 4, .55f), d.Trim);
    }

    private static void TallBoot(Ink ink, Dress d)
    {
        ink.Lower(Shin, d.Skin);
        ink.Shape("M-20 18H19Q15 70 11 122H-11Q-20 64 -20 18Z", d.Leather);
        ink.Line("M-8 48L8 58M8 48L-8 58M-7 68L7 78M7 68L-7 78", d.Trim.Top, 2.2f);
        // The cuff comes last, over the edge at y 18 where leather meets skin.
        ink.Shape("M-23 8L0 16L22 8L19 30L0 38L-21 30Z", d.Second);
    }

    private static void Wraps(Ink ink, Dress d)
    {
        ink.Lower(Shin, d.Inner, () => ink.Line("M-20 26L18 36M-20 48L18 58M-16 70L16 80M-14 92L14 102", d.Inner.Dark(.4f).Bottom, 2));
        ink.Shape(Box(-19, 4, 38, 10, 4), d.Second);
    }

    private static void Boot(Ink ink, Dress d)
    {
        ink.Shape(Shoe, d.Leather);
        ink.Line("M-13 12Q8 18 32 14", d.Trim.Bottom, 3);
    }

    private static void Sandal(Ink ink, Dress d, Tone foot)
    {
        // The shoe's shape serves as the foot, in leather or skin; sole and straps follow on top.
        ink.Shape(Shoe, foot, shadeStrength: .5f);
        ink.Shape("M-16 13Q8 18 37 14V20Q8 25 -16 19Z", Palette.Named("#C9A464"));
        ink.Line("M24 14L10 2L-2 14M-11 -4L10 0", d.Second.Top, 3.4f);
    }

    private static void Clog(Ink ink, Tone foot)
    {
        // The sole with its two teeth comes first, since the foot reaches below its upper edge at
        // y 10.
        ink.Shape("M-15 10H35L30 26H12L9 20H-2L-4 26H-14Z", Palette.Named("black"));
        ink.Shape("M-10 -12Q-16 4 -13 11Q8 16 31 13Q32 6 22 3Q13 -2 10 -12Z", foot, shadeStrength: .5f);
        ink.Line("M23 11L12 2L0 12", Palette.Lacquer.Top, 4);
    }
}
