using System;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>A face, turned a little to the right. Its middle is the origin, its chin lies at 92.</summary>
public static class Face
{
    private const float Near = -31, Far = 43, EyeLine = 22;

    public static string Outline(FaceLook look)
    {
        var j = look.Jaw;
        return $"M-78 -30C-82 10 -80 34 -70 {50 + 6 * j}C-58 {72 + 6 * j} -28 {90 + 6 * j} 6 {92 + 6 * j}C34 {88 + 6 * j} 62 {68 + 4 * j} 72 {42 + 6 * j}C80 20 80 -4 78 -30C60 -90 -60 -90 -78 -30Z";
    }

    /// <param name="fringe">The hair over the brow; it throws a shadow.</param>
    public static void Draw(Ink ink, FaceLook look, Mood mood, string? fringe)
    {
        Ear(ink, look);
        ink.Shape(Outline(look), look.Skin);
        ink.Canvas.Save();
        using (var outline = Ink.Parse(Outline(look))) ink.Canvas.ClipPath(outline, antialias: true);
        if (fringe != null) ink.At(3, 11, () => ink.Flat(fringe, look.Skin.Shade(.45f)));
        ink.Flat("M78 -40Q84 40 30 96L90 100Z", look.Skin.Shade(.32f));
        Blush(ink, mood);
        ink.Canvas.Restore();
        ink.Shape(Outline(look), SKColors.Transparent);

        Marks(ink, look, under: true);
        Eyes(ink, look, mood);
        ink.Stroke("M13 46Q20 52 12 55", look.Skin.Shade(1.1f).Bottom, 4, .5f);
        Mouth(ink, look, mood);
        Beards(ink, look);
        Marks(ink, look, under: false);
    }

    private static void Ear(Ink ink, FaceLook look)
    {
        ink.Shape("M-70 6C-84 -8 -98 2 -95 20C-93 36 -82 46 -70 42Z", look.Skin, shade: "M-84 10Q-90 20 -80 32L-70 30V10Z", shadeStrength: .5f);
    }

    private static void Blush(Ink ink, Mood mood)
    {
        var strength = mood switch { Mood.Delight => .5f, Mood.Anger => .36f, _ => .26f };
        Tone colour = new SKColor(226, 104, 84).WithAlpha((byte)(strength * 255));
        ink.Group(() =>
        {
            ink.Flat(Oval(-48, 50, 16, 9), colour);
            ink.Flat(Oval(58, 50, 12, 9), colour);
        }, blur: 4);
    }

    private static void Eyes(Ink ink, FaceLook look, Mood mood)
    {
        Eye(ink, look, mood, Near, -1, 1);
        Eye(ink, look, mood, Far, 1, .84f);
    }

    /// <param name="side">-1 for the eye at the left, whose outer corner lies left.</param>
    private static void Eye(Ink ink, FaceLook look, Mood mood, float x, int side, float narrow)
    {
        var (open, tilt, browTilt, browY) = mood switch
        {
            Mood.Delight => (0f, 0f, -4f, -6f),
            Mood.Anger => (.82f, 7f, 17f, 6f),
            Mood.Sorrow => (.8f, -7f, -17f, -1f),
            _ => (1f, 0f, 3f, 0f),
        };
        var (a, h) = (look.EyeWidth / 2, look.EyeHeight / 2 * open);
        ink.At(x, EyeLine, () =>
        {
            if (look.HasClosedEyes)
            {
                ink.Stroke($"M{-a} 0Q{a * .1f} 15 {a} 3", Palette.Ink, look.Lashes + 1, .4f, .5f);
            }
            else if (mood == Mood.Delight)
            {
                ink.Stroke($"M{-a} 8Q{-a * .2f} -17 {a} 7", Palette.Ink, look.Lashes + 1, .5f, .4f);
            }
            else
            {
                var white = $"M{-a} {-h * .1f}C{-a * .9f} {-h * 1.25f} {a * .6f} {-h * 1.35f} {a} {h * .1f}C{a * .8f} {h * 1.1f} {-a * .6f} {h * 1.3f} {-a} {-h * .1f}Z";
                ink.Flat(white, Palette.White);
                ink.Canvas.Save();
                using (var clip = Ink.Parse(white)) ink.Canvas.ClipPath(clip, antialias: true);
                Iris(ink, look, side, a);
                ink.Flat($"M-40 -40H40V{-h * .62f}H-40Z", new Tone(Palette.Ink, Palette.Ink).Alpha(.28f));
                ink.Canvas.Restore();
                ink.Stroke($"M{-a - 6} {-h * .1f - 3}C{-a * .85f} {-h * 1.32f} {a * .55f} {-h * 1.42f} {a + 1} {h * .12f}", Palette.Ink, look.Lashes, .42f, .35f);
                ink.Stroke($"M{-a * .8f} {h * .75f}Q{-a * .1f} {h * 1.22f} {a * .6f} {h * .85f}", look.Brow.WithAlpha(150), 2.6f);
                ink.Stroke($"M{-a * .8f} {-h * 1.25f}Q{-a * .05f} {-h * 1.75f} {a * .72f} {-h * 1.12f}", look.Skin.Shade(.9f).Bottom, 2.4f);
            }
        }, angle: -side * (look.EyeTilt + tilt), scaleX: -side * narrow, scaleY: 1);

        ink.At(x, EyeLine - look.EyeHeight * .5f - 17 + browY, () =>
            ink.Stroke($"M{-a * 1.05f} 3Q{-a * .1f} -9 {a} 3", look.Brow, look.BrowWidth * 1.5f, .25f, .75f),
            angle: -side * browTilt, scaleX: -side * narrow, scaleY: 1);
    }

    private static void Iris(Ink ink, FaceLook look, int side, float a)
    {
        var (rx, ry) = (a * .72f, look.EyeHeight * .5f);
        var flip = -side;
        var gaze = 2 * flip;
        ink.Flat(Oval(gaze, 1, rx, ry), look.Iris);
        ink.Flat(Oval(gaze, 0, rx * .48f, ry * .52f), look.Iris.Dark(.75f).Top);
        ink.Flat(Oval(gaze, ry * .62f, rx * .6f, ry * .26f), look.Iris.Light(.55f).Bottom);
        ink.Flat(Oval(gaze - flip * rx * .34f, -ry * .42f, rx * .36f, ry * .3f), SKColors.White);
        ink.Flat(Oval(gaze + flip * rx * .42f, ry * .38f, rx * .17f, ry * .14f), SKColors.White);
    }

    private static void Mouth(Ink ink, FaceLook look, Mood mood)
    {
        ink.Outline = 3;
        switch (mood)
        {
            case Mood.Delight when look.Lips == Lips.Closed: ink.Stroke("M-8 65Q10 80 28 63", Palette.Ink, 4.4f, .4f, .5f); break;
            case Mood.Anger when look.Lips == Lips.Open: ink.Shape("M-6 68Q10 60 27 66Q27 85 11 86Q-4 84 -6 68Z", "#8E2A22", light: "M-10 58H30V69H-10Z"); break;
            case Mood.Sorrow when look.Lips == Lips.Open: ink.Shape("M0 70Q10 64 19 70Q19 82 9 82Q0 82 0 70Z", "#8E2A22"); break;
            case Mood.Delight:
                ink.Shape("M-8 65Q10 70 28 63Q24 82 9 82Q-4 80 -8 65Z", "#8E2A22", light: "M-10 60H30V69H-10Z");
                break;
            case Mood.Anger:
                ink.Shape("M-4 74Q8 64 24 71Q22 78 10 77Q2 78 -4 74Z", Palette.White);
                break;
            case Mood.Sorrow:
                ink.Stroke("M-2 74Q9 66 20 74", Palette.Ink, 4, .4f, .4f);
                break;
            case Mood.Talk:
                ink.Shape("M-5 66Q9 63 23 65Q21 83 9 84Q-2 83 -5 66Z", "#8E2A22", light: "M-8 60H28V69H-8Z");
                break;
            default:
                Resting(ink, look.Smile);
                break;
        }

        ink.Outline = 5;
    }

    private static void Resting(Ink ink, Smile smile)
    {
        switch (smile)
        {
            case Smile.Grin: ink.Shape("M-8 66Q10 68 26 63Q22 77 8 77Q-3 76 -8 66Z", Palette.White); break;
            case Smile.Smirk: ink.Stroke("M-2 71Q12 73 24 62", Palette.Ink, 4.4f, .3f, .6f); break;
            case Smile.Calm: ink.Stroke("M0 70Q9 72 18 70", Palette.Ink, 4, .4f, .4f); break;
            case Smile.Pout: ink.Stroke("M2 72Q9 67 16 71", Palette.Ink, 4.4f, .5f, .5f); break;
            default: ink.Stroke("M-5 68Q8 75 22 66", Palette.Ink, 4, .35f, .5f); break;
        }
    }

    private static void Beards(Ink ink, FaceLook look)
    {
        Tone hair = look.Brow;
        if (look.Beard is Beard.Full)
            ink.Shape("M-76 34C-70 62 -44 62 -16 62Q8 54 34 60C58 60 68 52 74 30C82 74 50 128 8 142C-36 128 -80 82 -76 34ZM-6 70Q10 82 26 68Q10 64 -6 70Z", hair, shade: "M30 60L90 20V150H0Z");
        if (look.Beard is Beard.Chin) ink.Shape("M-6 82Q8 78 20 82Q22 104 8 118Q-4 104 -6 82Z", hair);
        if (look.Beard is Beard.Moustache or Beard.Full)
        {
            ink.Stroke("M10 61Q-10 58 -30 74", look.Brow, 9, .5f);
            ink.Stroke("M10 61Q28 58 42 73", look.Brow, 9, .5f);
        }
    }

    private static void Marks(Ink ink, FaceLook look, bool under)
    {
        switch (look.Mark, under)
        {
            case (FaceMark.Mole, true): ink.Flat(Circle(-26, 52, 3), Palette.Ink); break;
            case (FaceMark.Scar, true):
                ink.Stroke("M-50 -14L-16 58", "#B5543C".ToColour(), 6);
                ink.Stroke("M-46 20L-34 14M-38 38L-26 32", "#B5543C".ToColour(), 4);
                break;
            case (FaceMark.Paint, true):
                ink.Stroke("M-66 46L-34 54", Palette.Lacquer.Top, 8);
                ink.Stroke("M-62 58L-36 62", Palette.Lacquer.Top, 7);
                ink.Stroke("M70 46L48 54", Palette.Lacquer.Top, 7);
                break;
            case (FaceMark.Actor, true):
                ink.Stroke("M-72 -18Q-50 -14 -36 -2M-74 14Q-66 44 -44 60M-66 56Q-40 74 -22 84", Palette.Lacquer.Top, 10, .2f, .6f);
                ink.Stroke("M80 -16Q64 -12 52 -2M80 20Q76 46 60 58M70 60Q50 76 36 84", Palette.Lacquer.Top, 9, .2f, .6f);
                ink.Stroke("M2 -34V-6M16 -34V-6", Palette.Lacquer.Top, 7, .3f, .3f);
                break;
            case (FaceMark.Freckles, true):
                foreach (var (x, y) in ((float, float)[])[(-54, 42), (-44, 48), (-36, 42), (46, 46), (55, 41), (62, 47)]) ink.Flat(Circle(x, y, 2.2f), "#C0764E");
                break;
            case (FaceMark.Bindi, true): ink.Shape(Star(8, -22, 8, 4), Palette.Lacquer); break;
            case (FaceMark.Bandage, false):
                ink.Shape("M-64 52L-38 46L-35 58L-61 65Z", Palette.White);
                break;
            case (FaceMark.Patch, false):
                ink.Line("M-80 -14L84 10", Palette.Ink, 5);
                ink.Shape("M22 4Q46 -2 68 8Q68 40 46 46Q24 42 22 4Z", "#2B2030", light: "M28 8Q44 2 50 8L40 24Z");
                break;
        }
    }

    private static SKColor ToColour(this string hex) => SKColor.Parse(hex);
}
