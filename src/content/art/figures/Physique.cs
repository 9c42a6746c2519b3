namespace ONYR.Content.Art.Figures;

/// <summary>The proportions of a body.</summary>
/// <param name="Head">Scale at which the head's drawings are shown.</param>
/// <param name="Shoulder">Half the width of the trunk at the shoulders; likewise at waist and hips.</param>
/// <param name="Girth">Thickness of the limbs beside their drawings.</param>
/// <param name="Legs">Length of the legs beside their drawings; likewise of trunk and arms.</param>
/// <param name="Height">Size in a fight, where everybody has the same bones.</param>
public sealed record Physique(
    string Name, float Head, float Shoulder, float Waist, float Hips, float Girth, float Legs, float Trunk, float Arms, float Height)
{
    public static readonly Physique[] All =
    [
        new("youth", .6f, 46, 33, 37, .94f, 1.08f, .96f, 1.02f, 1),
        new("child", .63f, 35, 31, 34, .84f, .72f, .72f, .76f, .84f),
        new("lad", .62f, 41, 32, 35, .88f, .9f, .85f, .9f, .92f),
        new("lass", .61f, 35, 26, 37, .8f, .95f, .84f, .88f, .94f) { HasBust = true },
        new("girl", .59f, 38, 26, 41, .86f, 1.1f, .93f, .98f, 1) { HasBust = true },
        new("woman", .54f, 41, 27, 46, .9f, 1.2f, .98f, 1.05f, 1.02f) { HasBust = true },
        new("matron", .56f, 46, 41, 54, 1.06f, 1.04f, .98f, 1, 1) { HasBust = true },
        new("man", .52f, 54, 36, 40, 1.04f, 1.2f, 1.06f, 1.12f, 1.04f),
        new("lanky", .5f, 46, 29, 33, .9f, 1.18f, 1.08f, 1.2f, 1.06f),
        new("stout", .58f, 68, 68, 64, 1.42f, .88f, 1.04f, 1.04f, 1),
        new("giant", .5f, 82, 54, 56, 1.6f, 1.1f, 1.24f, 1.24f, 1.1f),
        new("gnome", .7f, 40, 42, 46, .95f, .52f, .7f, .72f, .78f),
    ];

    public bool HasBust { get; init; }

    /// <summary>Lances are as long as their bearers are tall.</summary>
    public float Lance => .6f + Legs * .26f + Girth * .14f;

    /// <summary>As broad, but with the lengths of the drawings: fights give limbs their own.</summary>
    public Physique ForFights() => this with { Legs = 1, Trunk = 1, Arms = 1, Girth = (Girth + 1.1f) / 2 };

    /// <summary>The trunk between neck and hip, which lies at the origin.</summary>
    public string Outline
    {
        get
        {
            var (s, w, h) = (Shoulder, Waist, Hips);
            return HasBust
                ? $"M-13 -156Q-18 -144 {-s} -137Q{-s - 5} -112 {-s + 4} -94Q{-w} -70 {-w} -50Q{-w - 2} -26 {-h} 12H{h}Q{w + 2} -26 {w} -52"
                    + $"Q{w + 2} -70 {s - 3} -79Q{s + 13} -96 {s - 2} -118L{s - 3} -137Q21 -144 17 -156Z"
                : $"M{-s * .36f} -159L{-s} -138Q{-s - 5} -100 {-w} -48Q{-w - 3} -20 {-h} 12H{h}Q{w + 5} -20 {w} -48"
                    + $"Q{s + 7} -96 {s - 2} -137L{s * .4f} -159Z";
        }
    }

    public static Physique Named(string name) =>
        Array.Find(All, build => build.Name == name) ?? throw new ArgumentException($"No build is called {name}");
}
