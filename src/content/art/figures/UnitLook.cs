namespace ONYR.Content.Art.Figures;

/// <summary>Everything that makes one figure: every picture of a unit, and its body in a fight, are drawn from this.</summary>
public sealed record UnitLook
{
    public FaceLook Face { get; init; } = new();
    public Dress Dress { get; init; } = new();
    public Tone Hair { get; init; } = Palette.Two("#4A3E50", "#241C28");
    public HairCut Fringe { get; init; } = Fringes.All[0];
    public HairCut BackHair { get; init; } = Figures.BackHair.All[0];
    public string Headgear { get; init; } = "none";
    public string Torso { get; init; } = "lames";
    public string Arms { get; init; } = "gauntlet";
    public string Shoulders { get; init; } = "boards";
    public string Skirt { get; init; } = "tassets";
    public string Legs { get; init; } = "greaves";
    public string Cape { get; init; } = "none";

    /// <summary>What surrounds a rare unit.</summary>
    public string Aura { get; init; } = "none";

    /// <summary>An awakened unit stands before a brushed ring.</summary>
    public bool IsAwakened { get; init; }
    public WeaponLook Weapon { get; init; } = new(WeaponKind.Sword, "katana", 1, 1, 0);
    public Pose Pose { get; init; } = Poses.Plain;

    /// <summary>How the unit stands in a conversation.</summary>
    public Pose Ease { get; init; } = Poses.Plain;
    public int Attribute { get; init; } = 1;
    public int Rarity { get; init; } = 1;

    /// <summary>The same person in a calmer pose, and without what surrounds them.</summary>
    public UnitLook Calm(Pose pose) => this with { Pose = pose, Aura = "none", IsAwakened = false };
}
