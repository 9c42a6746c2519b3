/*
 * Draws both eyes, or both brows, from one left-hand drawing that Both places twice, the second
 * time mirrored and narrowed. Draw and DrawBrows take the measures of the eye shape, bend them by
 * the mood and hand Both a callback. They are separate because Face.Draw paints the eyes before
 * the fringe is drawn, while Figure.DrawHead calls DrawBrows after it.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Eyes and brows. Each is drawn as the left one, with its outer corner at the left.</summary>
public static class Eyes
{
    /// <summary>
    /// The eyes stand at -29 and 44, so their midpoint is 7.5 to the right of the face's middle:
    /// the face is turned that way, and the far eye gets .82 of the width.
    /// </summary>
    private const float Near = -29, Far = 44, Line = 24, Narrowing = .82f;

    /// <summary>
    /// Half the width, how far the lids open upwards and downwards, the lift of the outer corner, and the iris's radius.
    /// </summary>
    private static (float Half, float Up, float Down, float Tilt, float Iris) Measures(EyeShape shape) => shape switch
    {
        EyeShape.Round => (22, 23, 19, 0, 16.5f),
        EyeShape.Gentle => (23, 16, 15, -9, 15),
        EyeShape.Sharp => (24, 9, 10, 11, 11),
        EyeShape.Sleepy => (22, 3, 16, -2, 14.5f),
        EyeShape.Narrow or EyeShape.Smiling => (21, 6, 7, 3, 8.5f),
        EyeShape.Glaring => (22, 12, 14, 11, 7.5f),
        EyeShape.Sultry => (25, 9, 13, 9, 13),
        _ => (23, 19, 16, 9, 14.5f),
    };

    public static void Draw(Ink ink, FaceLook look, Mood mood)
    {
        // The mood adds to the shape's own tilt: Gentle eyes in sorrow come to -9 - 9 = -18, outer
        // corners down.
        var tilt = Measures(look.Eyes).Tilt + mood switch { Mood.Anger => 8, Mood.Sorrow => -9, _ => 0 };
        Both(ink, Line, mood == Mood.Delight ? 0 : tilt, inward => Eye(ink, look, mood, inward));
    }

    /// <summary>Brows lie over the hair, so that feelings show under any fringe.</summary>
    public static void DrawBrows(Ink ink, FaceLook look, Mood mood)
    {
        var resting = look.Brows switch { Brows.Stern => 15, Brows.Worried => -12, Brows.Bold => 9, Brows.Bushy => 6, _ => 1 };
        var (tilt, drop) = mood switch { Mood.Delight => (-5, -5), Mood.Anger => (23, 6), Mood.Sorrow => (-19, -1), _ => (resting, 0) };
        var colour = look.Hair.Dark(.55f).Bottom;
        // Brows keep 18 above the opening of the lid: for Round eyes 24 - 23 - 18 = -17, and
        // delight lifts that to -22.
        Both(ink, Line - Measures(look.Eyes).Up - 18 + drop, tilt, _ =>
        {
            // Bold, Stern and Worried share the last stroke and differ only in their resting tilt,
            // so under delight, anger or sorrow they look alike.
            if (look.Brows == Brows.Dots) ink.Flat(Oval(8, -8, 10, 6), colour);
            else if (look.Brows == Brows.Bushy) ink.Shape("M24 8Q22 -10 0 -12Q-24 -16 -42 -6L-30 -2L-40 8L-22 4L-24 12Q0 2 24 8Z",
                look.Hair);
            else if (look.Brows == Brows.Thin) ink.Stroke("M-24 3Q-4 -8 20 1", colour, 4.6f, 0, .5f);
            else ink.Stroke("M-26 2Q-8 -7 22 3", colour, look.HasLashes ? 6.5f : 9.5f, .1f, .9f);
        });
    }

    private static void Both(Ink ink, float y, float tilt, Action<int> draw)
    {
        ink.At(Near, y, () => draw(1), tilt);
        // The mirrored drawing needs the opposite tilt, or one outer corner would rise while the
        // other sank.
        ink.At(Far, y, () => draw(-1), -tilt, -Narrowing, 1);
    }

    /// <param name="side">1 where the drawing's right is the picture's, -1 where it is mirrored.</param>
    private static void Eye(Ink ink, FaceLook look, Mood mood, int side)
    {
        var (a, up, down, _, iris) = Measures(look.Eyes);
        var weight = look.HasLashes ? 8 : 6.4f;
        if (look.IsOld) ink.Stroke($"M{-a - 4} 2l-10 -5M{-a - 3} 9l-10 4M-14 {down + 8}q12 5 26 -2", look.Skin.Shade(1).Bottom, 2.8f);
        // Smiling eyes are shut only in the moods Normal and Talk; in anger or sorrow they open,
        // with the measures of Narrow ones.
        if (look.HasClosedEyes || mood == Mood.Delight || (look.Eyes == EyeShape.Smiling && mood is Mood.Normal or Mood.Talk))
        {
            // The curve passes halfway between its ends at 5 and this bend: 17 sags to 11 as in
            // sleep, -14 arches to -4.5 as in a smile.
            var bend = look.HasClosedEyes && look.Eyes != EyeShape.Smiling ? 17 : -14;
            ink.Stroke($"M{-a - 2} 5Q-2 {bend} {a - 2} 5", Palette.Ink, weight - 1, .4f, .3f);
            if (look.HasLashes) ink.Stroke($"M{-a + 4} 3l-11 -3", Palette.Ink, 4, 1);
            return;
        }

        // Strong feeling narrows the eye, but to no less than 5: Round goes from 23 to about 17.9,
        // while Sleepy is widened from 3.
        if (mood is Mood.Anger or Mood.Sorrow) up = MathF.Max(up * .78f, 5);
        // A cubic reaches only about three quarters of the way to its control points, hence the
        // factors above 1: with up at 19 the lid peaks near -19.
        var lid = $"M{-a} 0C{-a * .8f} {-up * 1.35f} {a * .62f} {-up * 1.4f} {a} 4";
        var white = lid + $"C{a * .7f} {down * 1.25f} {-a * .75f} {down * 1.35f} {-a} 0Z";
        ink.Flat(white, Palette.White);
        // The clip keeps the iris and the lid's shadow within the white. It has to be lifted
        // before the lid line, which straddles that edge.
        ink.Canvas.Save();
        using (var clip = Ink.Parse(white)) ink.Canvas.ClipPath(clip, antialias: true);
        // Scaling by side undoes the mirroring, so that the highlights fall on the same side of
        // both irises.
        ink.At(1, iris < 8 ? 1 : (down - up) * .2f, () => Iris(ink, look.Iris, iris), 0, side, 1);
        ink.At(0, 5, () => ink.Stroke(lid, new SKColor(50, 24, 60, 80), 10, 1, 1));
        ink.Canvas.Restore();
        ink.At(0, -1.5f, () => ink.Stroke(lid, Palette.Ink, weight, .85f, .15f));
        ink.Stroke($"M{-a} -1Q{-a + 1} {down * .5f} {-a + 8} {down * .8f}", Palette.Ink, 3.6f, 1);
        ink.Stroke($"M{-a * .45f} {down + 1}Q0 {down + 3} {a * .55f} {down * .85f}", look.Skin.Dark(.6f).Bottom, 2.6f);
        ink.At(2, -8, () => ink.Stroke(lid, look.Skin.Shade(.8f).Bottom, 2), 0, .8f, 1);
        if (look.HasLashes) ink.Stroke($"M{-a + 4} -1Q{-a - 4} -1 {-a - 10} -8M{-a + 8} {-up * .7f}l-11 -8", Palette.Ink, 5, 1);
        if (look.HasRouge) ink.Stroke($"M{-a + 6} {down * .8f + 3}Q{-a - 6} 6 {-a - 11} -1", Palette.Lacquer.Top.WithAlpha(190), 5);
    }

    /// <summary>
    /// Painted from the back forwards: rim, colour, the lighter patch below, pupil, then two
    /// highlights. It is 1.22 times as high as wide, and Eye's clip cuts off what the lids hide.
    /// </summary>
    private static void Iris(Ink ink, Tone colour, float r)
    {
        var high = r * 1.22f;
        ink.Flat(Oval(0, 0, r + 1, high + 1), colour.Dark(.6f).Top);
        ink.Flat(Oval(0, 0, r - .8f, high - .8f), colour);
        ink.Flat(Oval(0, high * .56f, r * .64f, high * .32f), colour.Light(.5f).Bottom);
        ink.Flat(Oval(0, -1, r * .42f, high * .48f), colour.Dark(.8f).Top);
        ink.Flat(Oval(-r * .42f, -high * .3f, r * .32f, high * .25f), SKColors.White);
        ink.Flat(Circle(r * .46f, high * .34f, r * .14f), SKColors.White);
    }
}
