using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>The colours and the cut of what somebody wears.</summary>
public sealed record Dress
{
    public Tone Main { get; init; } = Palette.Indigo;
    public Tone Second { get; init; } = Palette.Lacquer;
    public Tone Trim { get; init; } = Palette.Gold;
    public Tone Inner { get; init; } = Palette.Paper;
    public Tone Leather { get; init; } = Palette.Two("#4A3A36", "#2A1F1E");
    public Tone Skin { get; init; } = Palette.Two("#FBE3CB", "#F0CBA8");
    public bool Slender { get; init; }
    public Motif Motif { get; init; }

    /// <summary>The trunk between neck and hip, which lies at the origin.</summary>
    public string Body => Slender
        ? "M-17 -153L-46 -138Q-56 -114 -49 -92Q-34 -68 -32 -46Q-40 -20 -46 12H46Q40 -20 33 -46Q38 -68 52 -94Q54 -116 44 -136L19 -153Z"
        : "M-21 -153L-55 -137Q-62 -98 -47 -50L-44 12H45L47 -50Q60 -96 53 -135L23 -153Z";

    public const string FarSide = "M26 -160Q34 -90 22 -40L26 20H70V-160Z";
}
