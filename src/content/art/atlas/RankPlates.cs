using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>The plates of the raid ranks, plainer below and richer above.</summary>
public static class RankPlates
{
    private static readonly Tone[] Grounds = [Palette.Ash, Palette.Two("#B88A5A", "#6E4A2A"), Palette.Moss, Palette.Attribute(2),
        Palette.Indigo, Palette.Violet, Palette.Lacquer, Palette.Steel, Palette.Gold, Palette.Two("#F2A04A", "#9A1E18")];

    /// <summary>No table has ranks at present. They may count from 1, or from 10001 like the one that players without a rank get.</summary>
    public static IEnumerable<Picture> Sprites() =>
        from first in (int[])[0, 10000] from rank in Enumerable.Range(1, Grounds.Length) select Plate(first + rank, rank);

    private static Picture Plate(int id, int rank) => new($"baseclass_{id:D5}", 200, 56, i =>
    {
        var tone = Grounds[rank - 1];
        if (rank > 5) i.Shape("M4 28L24 6H176L196 28L176 50H24Z", Palette.Gold);
        i.Shape(rank > 5 ? "M14 28L30 11H170L186 28L170 45H30Z" : "M6 28L26 7H174L194 28L174 49H26Z", tone, "M0 34H200V56H0Z",
            shadeStrength: .4f);
        i.Outline = 2.6f;
        for (var n = 0; n < (rank - 1) % 5 + 1; n++) i.Shape(Star(34 + n * 9, 28, 5, 4), Palette.Gold.Light(.3f));
    });
}
