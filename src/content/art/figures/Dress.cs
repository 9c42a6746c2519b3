using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>The colours of what somebody wears, and the body that it has to fit.</summary>
public sealed record Dress
{
    public Tone Main { get; init; } = Palette.Indigo;
    public Tone Second { get; init; } = Palette.Lacquer;
    public Tone Trim { get; init; } = Palette.Gold;
    public Tone Inner { get; init; } = Palette.Paper;
    public Tone Leather { get; init; } = Palette.Two("#4A3A36", "#2A1F1E");
    public Tone Skin { get; init; } = Palette.Two("#FBE3CB", "#F0CBA8");
    public Motif Motif { get; init; }
    public Physique Build { get; init; } = Physique.All[0];

    /// <summary>The legs as the hip sees them: skirts fall over them.</summary>
    public Curve NearLeg { get; init; } = new(new(-18, 0), new(-25, 128), new(-33, 252));
    public Curve FarLeg { get; init; } = new(new(18, 0), new(28, 128), new(31, 252));

    /// <summary>Where loose cloth falls, in the coordinates of the part that is drawn.</summary>
    public SKPoint Down { get; init; } = new(0, 1);

    /// <summary>How hard cloth is blown backwards, from 0 to 1.</summary>
    public float Wind { get; init; }
}
