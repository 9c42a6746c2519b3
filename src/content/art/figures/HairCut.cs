using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>Hair as a mass and the locks that grow out of it. Coordinates are those of the face.</summary>
/// <param name="Locks">One line for each lock, from its root to its tip.</param>
/// <param name="Wisps">Thin locks that stray from the others.</param>
public sealed record HairCut(string Name, string Mass, string Locks, float Width = 44, string Wisps = "")
{
    /// <summary>The part of their width at which the locks are cut off; 0 lets them end in points.</summary>
    public float Blunt { get; init; }

    /// <summary>Where the hair is dipped in ink.</summary>
    public string? Tip { get; init; }

    /// <summary>Tied hair lies over the head when it is seen from behind, any other falls from under it.</summary>
    public bool IsTied { get; init; }

    /// <summary>The outline of it all. The caller owns it.</summary>
    public SKPath Outline() => Strand.Joined([.. Strand.Tapered(Locks, Width, Blunt), .. Strand.Tapered(Wisps, 15)], Mass);

    /// <param name="shines">Whether the light draws a ring around the crown.</param>
    public void Draw(Ink ink, Tone colour, bool shines = false)
    {
        if (Mass.Length + Locks.Length == 0) return;
        using var outline = Outline();
        var locks = Strand.Tapered(Locks, Width, Blunt);
        ink.Shape(outline, colour, shadeStrength: .75f, inside: () =>
        {
            foreach (var strand in locks)
            {
                ink.Stroke(strand.Edge(.72f, .25f), colour.Shade(.6f).Bottom.WithAlpha(150), Width * .3f);
                ink.Stroke(strand.Edge(1, .3f), colour.Dark(.62f).Bottom, 3.4f);
                if (!shines) ink.Stroke(strand.Edge(-.3f, .16f, .5f), colour.Light(.34f).Top, Width * .16f);
            }
            if (Tip != null) ink.Flat(Tip, Palette.Night);
            if (shines && locks.Count > 0) Shine(ink, colour.Light(.42f).Top);
        });
    }

    private static void Shine(Ink ink, SKColor colour)
    {
        for (var n = 0; n < 11; n++)
        {
            var (x, reach) = (-68 + n * 12.5f, 7 + n * 5 % 3 * 5f);
            var y = -72 + x * x * .0042f;
            if (n != 7) ink.Stroke($"M{x * .88f} {y - reach}L{x * 1.06f} {y + reach}", colour, n < 7 ? 11 : 7);
        }
    }
}
