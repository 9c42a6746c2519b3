using SkiaSharp;

namespace ONYR.Content.Art.Figures;

public enum WeaponKind { Sword = 1, Lance = 2, Bow = 3 }

/// <summary>What tells one weapon from another.</summary>
public sealed record WeaponLook(WeaponKind Kind, string Design, int Attribute, int Rarity, int Seed)
{
    public Tone Blade => Attribute is >= 1 and <= 5
        ? Palette.Steel.Mixed(Palette.Attribute(Attribute), Rarity > 3 ? .42f : .2f) : Palette.Steel;

    /// <summary>Colours that somebody chose.</summary>
    public string? WrapName { get; init; }
    public string? TrimName { get; init; }

    /// <summary>How far a bow is drawn; an arrow lies on the string then.</summary>
    public float Pull { get; init; }

    /// <summary>Where its tassel falls, in its own coordinates.</summary>
    public SKPoint Down { get; init; } = new(0, 1);

    public float Size => Rarity >= 3 ? 1.1f : 1;

    public Tone Wrap => WrapName != null ? Palette.Named(WrapName) : ((Tone[])[Palette.Lacquer, Palette.Indigo, Palette.Moss,
        Palette.Violet, Palette.Two("#3A323C", "#17141C"), Palette.Two("#7A4A2A", "#4E2C18")])[Math.Abs(Seed) % 6];

    public Tone Trim => TrimName != null ? Palette.Named(TrimName) : Rarity >= 3 ? Palette.Gold : Rarity == 2
        ? Palette.Two("#D6DEE2", "#7E929E") : Palette.Two("#B88A5A", "#6E4A2A");

    public Tone Gem => Palette.Attribute(Attribute);
}
