/*
 * Paints a face in layers, from the ear and the head with its shading up to the eyes, nose, beard,
 * mouth and plasters. The jaw supplies both the lower outline and a drop, by which mouth and beard
 * move down together and most noses grow longer. Draw sets the ink's Light and Outline for its own
 * use and puts them back, so what is drawn next is not affected. Brows are missing here on purpose
 * of order: Figure.DrawHead adds them once the fringe is on.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>A face, turned a little to the right. Its middle is the origin, and it turns about the neck at 92.</summary>
public static class Face
{
    private const string Mouth = "#8E2A22";

    /// <summary>The line from temple to temple, and how far below its usual place the mouth lies.</summary>
    private static (string Line, float Drop) Measures(Jaw jaw) => jaw switch
    {
        Jaw.Round => ("C-82 10 -84 42 -66 64C-48 84 -20 90 8 90C38 88 68 76 78 48C82 26 78 0 78 -30", -2),
        Jaw.Fine => ("C-78 10 -74 36 -58 60Q-26 94 14 105Q46 88 64 54C74 30 72 14 72 4Q78 -12 78 -30", 7),
        Jaw.Lean => ("C-78 0 -76 30 -66 60L-6 108Q12 114 28 106L64 60Q74 32 71 10Q78 -10 78 -30", 12),
        Jaw.Square => ("C-80 0 -82 40 -74 74Q-50 102 -16 112H40Q66 98 76 68Q80 30 75 10Q80 -10 78 -30", 14),
        Jaw.Gaunt => ("C-80 0 -80 30 -70 46Q-56 58 -54 78Q-30 110 10 114Q44 108 54 76Q58 56 74 44Q80 20 75 6Q80 -10 78 -30", 14),
        Jaw.Plump => ("C-84 10 -94 50 -76 80Q-44 108 8 106Q62 104 83 74C92 46 80 10 78 -30", 6),
        _ => ("C-80 10 -78 38 -62 58Q-30 90 13 97Q52 82 69 52C78 30 76 14 75 2Q79 -14 78 -30", 2),
    };

    /// <param name="fringe">The hair over the brow; it throws a shadow.</param>
    public static void Draw(Ink ink, FaceLook look, Mood mood, SKPath fringe)
    {
        // The jaw is the middle of a path, not a whole one: each variant takes up at the left
        // temple, -78 -30, and ends at the right one, 78 -30.
        var (jaw, drop) = Measures(look.Jaw);
        // Closes the jaw over the skull; the crown's curve peaks near -109.5, three quarters of
        // the way from -30 to -136.
        var outline = $"M-78 -30{jaw}C76 -136 -76 -136 -78 -30Z";
        var light = ink.Light;
        // Ear, head and features are drawn with the default light; the caller's comes back in the
        // last step.
        ink.Light = default;
        // The ear comes before the head, which then covers its inner edge.
        ink.Shape("M-70 8C-84 -6 -97 4 -94 22C-92 38 -82 48 -68 44Z", look.Skin, "M-84 12Q-90 22 -80 34L-70 32V12Z", shadeStrength: .5f);
        ink.Shape(outline, look.Skin, inside: () =>
        {
            var shade = look.Skin.Mixed("#C8705E", .36f).Bottom;
            // The shadow is the fringe's own outline, moved right by 3 and down by 12. The fringe
            // itself is drawn later at its true place, so only the part that sticks out below it
            // stays visible.
            ink.At(3, 12, () => ink.Flat(fringe, shade));
            ink.Flat("M60 -110Q76 -30 64 10Q74 50 20 116H100V-110Z", shade);
            ink.Stroke("M-52 -62Q-40 -88 -12 -92", Palette.White.WithAlpha(150), 11);
            Blush(ink, look, mood);
            // Skin marks go on before the eyes, nose and mouth, so these stay visible over them,
            // even over FaceMark.Shadow.
            Paint(ink, look.Mark);
        });
        Eyes.Draw(ink, look, mood);
        Nose(ink, look, drop);
        // A beard is split around the mouth: the chin's part goes under the lips and the moustache
        // over them. Full and Sage get both, Chin and Moustache one each.
        if (look.Beard is Beard.Full or Beard.Sage or Beard.Chin) ink.At(0, drop, () => Chin(ink, look));
        var width = ink.Outline;
        // The mouth is small and gets a thinner outline; the old width returns before the
        // moustache is drawn.
        ink.Outline = 3;
        ink.At(2, drop, () => Speak(ink, look, mood));
        ink.Outline = width;
        if (look.Beard is Beard.Full or Beard.Sage or Beard.Moustache)
            ink.At(0, drop, () => ink.Plumes("M13 56Q-14 52 -40 80M13 56Q38 52 58 78", 17, look.Hair, look.Hair));
        // Last, because a bandage or a patch has to cover the features.
        Plaster(ink, look.Mark);
        ink.Light = light;
    }

    private static void Blush(Ink ink, FaceLook look, Mood mood)
    {
        var isYoung = look.Jaw is Jaw.Round or Jaw.Oval or Jaw.Plump;
        // The opacity is a sum: delight gives 60, and a young jaw 70 or, failing that, lashes 40.
        // The most is 130, which fits a byte; a Lean face without lashes gets 0 at rest and shows
        // no blush.
        Tone colour = new SKColor(236, 100, 90, (byte)((mood == Mood.Delight ? 60 : 0) + (isYoung ? 70 : look.HasLashes ? 40 : 0)));
        // Both ovals are joined into one path, so one fill and one blur serve both cheeks.
        ink.Group(() => ink.Flat(Oval(-44, 54, 18, 9) + Oval(58, 54, 12, 9), colour), blur: 4);
    }

    private static void Nose(Ink ink, FaceLook look, float drop)
    {
        var line = look.Skin.Dark(.5f).Bottom;
        // The folds beside the mouth follow the drop, while the furrows on the forehead stay where
        // they are.
        if (look.IsOld)
            ink.Stroke($"M-8 {46 + drop}Q-24 {56 + drop} -24 {74 + drop}M36 {46 + drop}q12 10 10 26"
                + "M-30 -34Q6 -44 44 -34M-20 -48Q6 -55 34 -48", look.Skin.Shade(1).Bottom, 3);
        // Jaws are tested before beards: a Round or Oval face keeps its small nose, which ignores
        // the drop, even with a beard. Any other bearded face gets the strong nose of Square and
        // Gaunt.
        if (look.Jaw is Jaw.Round or Jaw.Oval) ink.Stroke("M15 46Q20 51 14 54", line, 3.6f, .3f);
        else if (look.Jaw is Jaw.Square or Jaw.Gaunt || look.Beard != Beard.None)
        {
            // The bridge stays at 16 and only the tip moves with the drop, so a longer jaw means a
            // longer nose: for Square the tip lies at 42 + 14 = 56.
            ink.Flat($"M16 16L32 {42 + drop}L14 {48 + drop}Z", look.Skin.Shade(.5f));
            ink.Stroke($"M15 14Q20 34 31 {40 + drop}Q30 {49 + drop} 16 {48 + drop}M4 {38 + drop}q-7 8 3 10", line, 4, .2f, .4f);
        }
        else ink.Stroke($"M14 {22 + drop}Q17 {38 + drop} 23 {45 + drop}L14 {50 + drop}", line, 3.4f, 0, .4f);
    }

    private static void Speak(Ink ink, FaceLook look, Mood mood)
    {
        // Cases are tried in order, so those that look at the lips must stand before the plain
        // mood. Delight is open unless the lips are Closed; anger and sorrow have their open
        // mouths only for Lips.Open. Talk and the resting mouth pay no heed to the lips.
        switch (mood)
        {
            case Mood.Delight when look.Lips == Lips.Closed: Closed(ink, look, "M-8 66Q10 80 28 64"); break;
            case Mood.Anger when look.Lips == Lips.Open: Open(ink, "M-8 66Q10 58 28 64Q28 85 11 86Q-6 84 -8 66Z"); break;
            case Mood.Sorrow when look.Lips == Lips.Open: Open(ink, "M0 70Q10 64 19 70Q19 81 9 81Q0 81 0 70Z"); break;
            case Mood.Delight: Open(ink, "M-9 64Q10 68 29 62Q25 84 10 84Q-5 82 -9 64Z"); break;
            case Mood.Anger: ink.Shape("M-6 74Q8 62 26 70Q24 78 10 76Q2 78 -6 74Z", Palette.White); break;
            case Mood.Sorrow: Closed(ink, look, "M-2 74Q9 66 20 74"); break;
            case Mood.Talk: Open(ink, "M-3 66Q9 63 22 65Q20 81 9 81Q0 80 -3 66Z"); break;
            default: Rest(ink, look); break;
        }
    }

    /// <summary>
    /// Only here does the look's Smile count; the other moods have mouths of their own. Soft has no
    /// case and falls to the last line.
    /// </summary>
    private static void Rest(Ink ink, FaceLook look)
    {
        if (look.Smile == Smile.Grin) ink.Shape("M-10 65Q10 69 29 61Q24 79 9 79Q-4 77 -10 65Z", Palette.White);
        else if (look.Smile == Smile.Laugh) Open(ink, "M-8 64Q10 67 27 62Q25 83 10 83Q-5 81 -8 64Z");
        else Closed(ink, look, look.Smile switch
        {
            Smile.Smirk => "M-3 70Q13 74 26 63",
            Smile.Calm => "M0 70Q9 72 19 70",
            Smile.Pout => "M1 73Q9 65 18 72",
            Smile.Stern => "M-12 76Q8 64 30 74",
            Smile.Cat => "M-7 66Q2 77 10 67Q18 76 26 64",
            _ => "M-4 68Q9 76 22 66",
        });
    }

    /// <summary>
    /// Tongue and teeth are larger than the mouth and rely on being drawn inside the shape. The
    /// teeth end near 70, so a mouth that starts lower down, as in sorrow, shows hardly any.
    /// </summary>
    private static void Open(Ink ink, string shape) => ink.Shape(shape, Mouth, inside: () =>
    {
        ink.Flat(Oval(11, 85, 13, 9), "#E8806E");
        ink.Flat("M-12 56H32V68Q10 72 -12 68Z", Palette.White);
    });

    /// <summary>
    /// Rouge shows on closed lips alone. It is a fixed shape under the line, which is then drawn
    /// thinner, so a new line should stay between about 62 and 79.
    /// </summary>
    private static void Closed(Ink ink, FaceLook look, string line)
    {
        if (look.HasRouge) ink.Flat("M-1 70Q5 63 10 66Q15 62 22 68Q18 79 10 79Q3 79 -1 70Z", Palette.Lacquer);
        ink.Stroke(line, Palette.Ink, look.HasRouge ? 3 : 4, .4f, .5f);
    }

    /// <summary>
    /// The last case is Beard.Full, as Draw asks only for Chin, Sage and Full. A new beard has to
    /// be added to Draw's tests as well, or it is not drawn.
    /// </summary>
    private static void Chin(Ink ink, FaceLook look) => (look.Beard switch
    {
        Beard.Chin => new HairCut("", "", "M12 84Q16 110 2 134", 24),
        Beard.Sage => new HairCut("", "M-60 56Q10 44 70 54Q60 110 10 120Q-46 110 -60 56Z",
            "M-34 66Q-46 130 -16 176M48 64Q58 124 32 172M8 80Q20 160 -6 226", 54),
        _ => new HairCut("", "M-78 20Q-60 56 -20 56Q12 46 40 54Q68 50 78 18Q84 96 10 116Q-80 100 -78 20Z",
            "M-62 44Q-80 80 -98 92M-44 66Q-56 106 -70 126M-14 80Q-20 124 -26 148M18 82Q24 124 16 154M46 66Q58 104 62 130M64 44"
                + "Q80 76 94 88", 38),
    }).Draw(ink, look.Hair);

    /// <summary>Marks that lie on the skin.</summary>
    private static void Paint(Ink ink, FaceMark mark)
    {
        var red = Palette.Lacquer.Top;
        // Patch and Bandage have no case here, because Plaster draws them later, over the
        // features.
        switch (mark)
        {
            case FaceMark.Mole: ink.Flat(Circle(-38, 54, 3), Palette.Ink); break;
            case FaceMark.Scar: ink.Stroke("M-46 -24L-22 66M-38 50L-16 46M-52 -4L-32 -12", SKColor.Parse("#B5543C"), 6); break;
            case FaceMark.Paint: ink.Stroke("M-70 48L-34 55M-62 62L-36 64M74 48L48 55M68 62L48 64", red, 7); break;
            case FaceMark.Actor:
                ink.Stroke("M-2 20Q-20 -20 -70 -34M-4 34Q-50 58 -80 6M-66 62Q-40 70 -22 96M22 20Q38 -18 76 -32M24 34Q60 56 78 8", red, 12);
                ink.Stroke("M68 62Q50 72 42 96M10 -50V-6", red, 10);
                break;
            case FaceMark.Freckles:
                ink.Strew(() => ink.Flat(Circle(0, 0, 2.3f), "#C0764E"), (-52, 50), (-42, 56), (-32, 51), (46, 53), (55, 49), (62, 55));
                break;
            case FaceMark.Bindi: ink.Flat(Star(9, -16, 10, 4, .5f), red); break;
            // The box is larger than the head, so it darkens the whole face and leaves its edge to
            // the outline.
            case FaceMark.Shadow: ink.Flat(Box(-100, -130, 200, 260), Palette.Two("#0C0A12", "#3A3050")); break;
        }
    }

    /// <summary>Marks that lie over the features.</summary>
    private static void Plaster(Ink ink, FaceMark mark)
    {
        if (mark == FaceMark.Bandage) ink.Flat("M-60 54L-36 50L-34 62L-57 66Z", Palette.White);
        if (mark != FaceMark.Patch) return;
        // The strap goes first, so that the patch hides its middle: at x 45 it runs at about 6,
        // behind the patch over the far eye at 44.
        ink.Line("M-80 -24L80 14", Palette.Ink, 5);
        ink.Shape("M22 4Q46 0 68 10Q68 42 46 46Q24 42 22 4Z", "#2B2030", light: "M28 8Q44 2 50 8L40 24Z");
    }
}
