/*
 * Draws the guards of the upper arm, each as a function from an ink and a dress, found in All by
 * its name. The functions keep no state and take their colours from the dress, so one entry serves
 * any outfit.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Figures;

/// <summary>Guards that hang over the upper arm; the shoulder joint is the origin.</summary>
public static class Shoulders
{
    public static readonly IReadOnlyDictionary<string, Action<Ink, Dress>> All = new Dictionary<string, Action<Ink, Dress>>
    {
        ["none"] = (_, _) => { },
        ["boards"] = Boards,
        ["caps"] = Caps,
        ["fur"] = Fur,
    };

    private static void Boards(Ink ink, Dress d)
    {
        // Runs from the lowest board to the top one, so that each overlaps the one below. At n = 3
        // the board is 61 wide at y = 32, at n = 0 it is 46 wide at y = -16.
        for (var n = 3; n >= 0; n--)
        {
            var (half, y) = (23 + n * 2.5f, n * 16 - 16);
            ink.Shape($"M{-half} {y}Q0 {y - 8} {half} {y}L{half + 2} {y + 19}Q0 {y + 13} {-half - 2} {y + 19}Z", n == 3 ? d.Trim : d.Main);
            if (n < 3) ink.Line($"M-11 {y + 3}v9M11 {y + 3}v9", d.Trim.Top, 2.6f);
        }
    }

    private static void Caps(Ink ink, Dress d)
    {
        ink.Shape("M-23 12H23L21 32L0 42L-21 32Z", d.Main);
        ink.Shape("M-26 14Q-28 -22 0 -22Q28 -22 26 14L0 26Z", d.Main, light: "M-17 -8Q-10 -18 -2 -16Q-12 -4 -14 10Q-20 4 -17 -8Z");
        ink.Line("M-24 10L0 21L24 10", d.Trim.Top, 4);
        ink.Flat(Star(0, 2, 8, 4, .5f), d.Trim);
    }

    private static void Fur(Ink ink, Dress d) => new HairCut("", Circle(0, -2, 21),
        "M0 -12Q-24 -14 -36 4M0 -6Q-20 6 -26 28M0 0Q-6 20 -6 38M0 -4Q16 10 16 34M0 -10Q24 -8 33 14", 20).Draw(ink, d.Inner);
}
