/*
 * Draws arms and hands in the coordinates of their joints, with the limb running down from the
 * origin. All pairs an upper and a lower function under one name, so that both halves of a sleeve
 * match. Most of them lay down the bare or clothed limb first and then the pieces worn over it.
 * Hand is separate and depends only on skin and gesture.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Arms by what they wear, and hands.</summary>
public static class Sleeves
{
    /// <summary>
    /// Ends in a half circle around the elbow at y = 74, the length Rig gives an upper arm, so the
    /// joint stays covered when it bends. Change both together.
    /// </summary>
    private const string Arm = "M-16 -2C-20 20 -15 44 -13 74A13 13 0 0 0 13 74C17 44 20 20 16 -2Q0 -22 -16 -2Z";
    private const string Forearm = "M-13 0C-17 20 -11 48 -9 72H9C11 48 17 20 13 0A13 12 0 0 0 -13 0Z";

    public static readonly IReadOnlyDictionary<string, (Action<Ink, Dress> Upper, Action<Ink, Dress> Lower)> All =
        new Dictionary<string, (Action<Ink, Dress>, Action<Ink, Dress>)>
        {
            // "wide" and "long" share the upper sleeve and differ only in the length of the pouch.
            ["gauntlet"] = ((i, d) => i.Upper(Arm, d.Leather), Gauntlet),
            ["bare"] = (Bare, Wrapped),
            ["wide"] = (Wide, (i, d) => Hanging(i, d, 50)),
            ["long"] = (Wide, (i, d) => Hanging(i, d, 132)),
            ["glove"] = (Bare, Glove),
            ["plain"] = ((i, d) => i.Upper(Arm, d.Inner), Cuff),
            ["rolled"] = (Rolled, (i, d) => i.Lower(Forearm, d.Skin)),
        };

    /// <summary>The wrist is the origin, and the thumb lies at the right.</summary>
    public static void Hand(Ink ink, Tone skin, Gesture gesture)
    {
        ink.Outline *= .8f;
        // Any gesture without a case of its own gets the closed hand.
        var (shape, lines) = gesture switch
        {
            Gesture.Open => ("M-8 -4L-13 12L-22 27Q-20 32 -16 29L-10 21L-13 38Q-9 42 -6 38L-3 24L-1 42Q3 45 6 41L5 23L11 37Q16 38 16 34"
                + "L11 14L22 17Q27 14 23 10L9 -4Z", "M-4 8Q2 12 6 6"),
            Gesture.Point => ("M-8 -4Q-15 10 -13 21Q-9 27 -3 24L-2 43Q2 47 5 43Q10 46 12 41L11 17L22 20Q27 17 23 12L9 -4Z",
                "M-8 15V24M-3 14V24M5 24V43"),
            Gesture.Soft => ("M-8 -4Q-14 12 -10 28Q-4 42 4 41Q7 38 5 34L7 18L14 24Q19 23 17 18Q14 4 8 -4Z", "M-5 22L-1 38M1 21L4 34"),
            _ => ("M-8 -4Q-16 8 -13 21Q-2 29 11 23Q18 10 9 -4Z", "M-7 15V25M-1 15V26M5 16V25M14 14L2 10"),
        };
        ink.Shape(shape, skin, shadeStrength: .5f);
        ink.Stroke(lines, skin.Dark(.7f).Bottom, 2.2f, .4f, .6f);
    }

    /// <summary>
    /// Builds with a girth above 1.2 show muscle lines, the others a band around the arm.
    /// </summary>
    private static void Bare(Ink ink, Dress d) => ink.Upper(Arm, d.Skin, () =>
    {
        if (d.Build.Girth > 1.2f) ink.Stroke("M-16 22Q-2 34 12 20M4 34Q10 50 2 64", d.Skin.Dark(.45f).Bottom, 2.2f);
        else ink.Line("M-18 34Q0 40 18 34", d.Trim.Top, 6);
    });

    private static void Rolled(Ink ink, Dress d)
    {
        ink.Upper(Arm, d.Skin);
        ink.Cloth("M-17 -4Q-26 20 -24 42H24Q26 20 17 -4Q0 -22 -17 -4Z", d.Main, d.Motif);
        ink.Shape(Box(-26, 36, 52, 15, 7), d.Inner);
    }

    private static void Wide(Ink ink, Dress d) =>
        ink.Upper("M-16 -4Q-25 36 -22 74A22 20 0 0 0 22 74Q24 36 16 -4Q0 -22 -16 -4Z", d.Main, () => Motifs.Print(ink, d.Motif, d.Main));

    private static void Gauntlet(Ink ink, Dress d)
    {
        ink.Lower(Forearm, d.Leather);
        ink.Shape("M-17 12L0 -4L17 12Q16 40 12 66Q0 72 -12 66Q-16 40 -17 12Z", d.Main, light: "M-10 14L-5 10L-4 58H-8Z");
        ink.Line("M-15 26Q0 32 15 26M-12 58Q0 63 12 58", d.Trim.Top, 3.6f);
    }

    private static void Cuff(Ink ink, Dress d)
    {
        ink.Lower(Forearm, d.Inner);
        ink.Shape("M-15 32L0 38L15 32L11 70H-11Z", d.Second);
        ink.Line("M-10 48L10 56M10 48L-10 56", d.Trim.Top, 2);
    }

    private static void Wrapped(Ink ink, Dress d) => ink.Lower(Forearm, d.Skin, () =>
    {
        ink.Flat(Box(-20, 38, 40, 40), d.Inner);
        ink.Line("M-14 38H14M-14 42L14 50M-13 54L12 62M14 56L-13 66", d.Inner.Dark(.5f).Bottom, 2);
    });

    private static void Glove(Ink ink, Dress d)
    {
        ink.Lower(Forearm, d.Skin);
        ink.Shape("M-17 12L0 18L17 12Q13 46 10 72H-10Q-13 46 -17 12Z", d.Leather);
        ink.Line("M-15 19L0 25L15 19", d.Trim.Top, 4);
    }

    /// <summary>A kimono's sleeve, whose pouch hangs down however the arm is held.</summary>
    private static void Hanging(Ink ink, Dress d, float length)
    {
        ink.Lower(Forearm, d.Skin);
        var fall = Curve.Times(d.Down, length);
        var (elbow, wrist) = (new SKPoint(0, 0), new SKPoint(0, 40));
        // An arm that hangs down keeps its hand out of the pouch, which then begins at the elbow.
        var hangs = Math.Clamp(d.Down.Y, 0, 1);
        // Moves the pouch sideways and up as the forearm nears vertical. For an arm straight down
        // with length 50, aside is (26, -30), so front is (26, 60) and back (23.4, 14). For a
        // level or raised arm it is zero.
        var aside = new SKPoint(MathF.CopySign(26 * hangs, d.Down.X), -30 * hangs);
        var (front, back) = (wrist + fall + aside, elbow + Curve.Times(fall, .82f) + Curve.Times(aside, .9f));
        using var bones = Ink.Parse($"M0 0L0 40L{front.X} {front.Y}L{back.X} {back.Y}Z");
        // A round pen 42 wide swells the four corners by 21 on every side, which gives a soft
        // sleeve as wide as the cuff drawn at the end. The union then leaves one outline to fill.
        using var pen = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 42, StrokeJoin = SKStrokeJoin.Round };
        using var swollen = pen.GetFillPath(bones);
        using var sleeve = swollen.Op(bones, SKPathOp.Union);
        // The turn makes y run along the true downward direction, so that the border and folds
        // stay aligned with the fall of the cloth at any angle of the arm. They start from the
        // middle of the hem.
        var (hem, turn) = (Curve.Times(front + back, .5f), -MathF.Atan2(d.Down.X, d.Down.Y) * 180 / MathF.PI);
        ink.Shape(sleeve, d.Main, shadeStrength: .7f, inside: () =>
        {
            Motifs.Print(ink, d.Motif, d.Main);
            ink.At(hem.X, hem.Y, () =>
            {
                // Only the long sleeve, at 132, passes this limit and gets a border; the wide one,
                // at 50, has no room for it.
                if (length > 100) ink.Flat("M-90 -22Q-30 -40 0 -22T90 -22V90H-90Z", d.Second);
                if (length > 100) ink.Line("M-90 -22Q-30 -40 0 -22T90 -22", d.Trim.Top, 4);
                ink.Stroke($"M-6 {-length * .8f}Q-14 -20 -10 16M10 {-length * .6f}Q16 -10 12 16", d.Main.Dark(.55f).Bottom, 3);
            }, turn);
        });
        // Comes last, so that the cuff closes over the pouch at the wrist.
        ink.Shape("M-21 50Q0 58 21 50L19 61Q0 69 -19 61Z", d.Second);
    }
}
