/*
 * Keeps the drawings of weapon heads and bows as path strings, in one table for each kind. Table
 * picks the table, Of finds a design in it by name, and Any picks a name by number when nobody
 * chose one. The tables are only read after they are built, so the same kind and number give the
 * same name for as long as the entries stay as they are. Weapons draws the shapes and adds grips,
 * shafts and strings.
 */
namespace ONYR.Content.Art.Figures;

/// <summary>
/// The shapes of blades, spearheads and bows by name. They stand on 0 and point up; the shade is the side away from the light,
/// and the line a gleam on the blade.
/// </summary>
public static class WeaponDesigns
{
    /// <summary>
    /// All three are SVG path data in the same coordinates, where up is negative. Shade may be much
    /// larger than Outline, since it only has to be exact along the border between light and dark.
    /// </summary>
    public sealed record Shape(string Outline, string Shade, string Line);

    /// <summary>
    /// Everything right of the middle, for heads that are symmetrical about x 0. It reaches up to
    /// -220, enough for the 184 of the straight sword; the great one is 304 high and so brings a
    /// taller shade of its own.
    /// </summary>
    private const string Half = "M0 10V-220H90V10Z";

    /// <summary>
    /// Any counts through these names, so adding or removing one can give other weapons a new
    /// design. The inner loops of the guard are meant as holes, which works because Weapons fills
    /// blades by the even-odd rule.
    /// </summary>
    private static readonly Dictionary<string, Shape> Swords = new()
    {
        ["katana"] = new("M-9 0Q-14 -90 10 -178Q18 -90 10 0Z", "M2 0Q0 -90 12 -180H40V0Z", "M-2 -8Q-6 -90 8 -160"),
        ["straight"] = new("M-11 0L-12 -150L0 -184L12 -150L11 0Z", Half, "M0 -10V-150"),
        // So long that its bearer leans on it.
        ["great"] = new("M-13 0L-15 -264L0 -304L15 -264L13 0Z", "M0 10V-320H90V10Z", "M0 -10V-260"),
        ["thorn"] = new("M-8 0L-12 -60L-26 -72L-12 -84L-12 -110L-24 -124L-10 -134L2 -186L14 -120L10 0Z", "M2 0L2 -190H40V0Z",
            "M-1 -10V-140"),
        ["flame"] = new("M-10 0Q-32 -40 -12 -70Q6 -100 -12 -130Q-22 -160 12 -190Q6 -160 18 -136Q32 -104 16 -70Q6 -40 12 0Z",
            "M2 0Q16 -60 8 -100Q0 -140 12 -190H50V0Z", "M0 -10Q-12 -40 2 -70Q14 -104 0 -136"),
        ["cleaver"] = new("M-14 0L-18 -130Q-18 -170 16 -186L14 0Z", "M2 0V-190H40V0Z", "M-6 -10V-130"),
        ["crescent"] = new("M-8 0Q-40 -60 -30 -110Q-20 -160 26 -178Q-2 -150 4 -110Q12 -60 10 0Z",
            "M4 0Q-6 -60 -8 -110Q0 -150 26 -178H50V0Z", "M-4 -10Q-22 -60 -16 -110"),
        ["tachi"] = new("M-8 0Q-24 -110 24 -206Q18 -100 9 0Z", "M2 0Q-6 -110 24 -206H50V0Z", "M-3 -10Q-10 -100 14 -176"),
        ["tanto"] = new("M-11 0L-12 -96Q2 -120 14 -132L12 0Z", "M2 0V-130H30V0Z", "M-4 -10V-92"),
        ["sickle"] = new("M-7 0V-120Q-54 -140 -86 -92Q-74 -184 2 -180Q24 -172 12 -126L9 0Z",
            "M1 0V-130Q-40 -150 -84 -98Q-60 -160 10 -160L12 0Z", "M-70 -130Q-46 -164 -6 -164"),
        ["feather"] = new("M-4 0Q-38 -60 -22 -134L-8 -128Q-12 -160 14 -200Q32 -120 18 -60L8 0Z", "M4 0Q12 -100 14 -200H50V0Z",
            "M2 -10Q8 -90 12 -170"),
        ["sun"] = new("M-11 0L-13 -112L-34 -130L-16 -140L-26 -166L-8 -164L0 -200L8 -164L26 -166L16 -140L34 -130L13 -112L11 0Z", Half,
            "M0 -10V-150"),
        ["saw"] = new("M-9 0L-12 -20L-22 -30L-13 -40L-23 -56L-13 -66L-23 -84L-13 -94L-22 -112L-12 -122L-18 -138L12 -184L11 0Z",
            "M2 0V-190H40V0Z", "M-1 -10V-146"),
        // No blade at all: a fine guard, made to be sold.
        ["guard"] = new("M-40 -60A40 40 0 1 1 40 -60A40 40 0 1 1 -40 -60ZM-7 -76V-44H7V-76ZM-26 -74Q-14 -66 -16 -50Q-30 -52 -26 -74Z"
            + "M26 -74Q14 -66 16 -50Q30 -52 26 -74Z", "M8 -110V0H60V-110Z", "M-24 -82Q-4 -98 16 -88"),
    };

    /// <summary>
    /// These stand on the end of a shaft, with 0 at the joint. The staff is a ring: its second loop
    /// becomes a hole by the even-odd rule, as in the sword guard.
    /// </summary>
    private static readonly Dictionary<string, Shape> Lances = new()
    {
        ["leaf"] = new("M-12 0Q-20 -40 0 -92Q20 -40 12 0Z", Half, "M-1 -8V-70"),
        ["cross"] = new("M-8 0L-10 -26L-46 -44Q-40 -20 -12 -8ZM8 0L10 -26L46 -44Q40 -20 12 -8ZM-9 0L-12 -40L0 -100L12 -40L9 0Z", Half,
            "M-1 -8V-70"),
        ["naginata"] = new("M-10 0Q-8 -60 28 -112Q34 -60 12 0Z", "M4 0Q10 -60 28 -112H60V0Z", "M0 -8Q4 -50 20 -84"),
        ["trident"] = new("M-8 0V-20Q-44 -24 -40 -76L-26 -40Q-18 -34 -10 -34L0 -104L10 -34Q18 -34 26 -40L40 -76Q44 -24 8 -20V0Z", Half,
            "M-1 -8V-74"),
        ["fang"] = new("M-10 0Q-50 -34 -34 -92Q-22 -60 -4 -52L2 -104L12 0Z", "M2 0V-110H60V0Z", "M-1 -8V-70"),
        ["barb"] = new("M0 8L-22 -18L-10 -30L-24 -52L-8 -60L0 -108L8 -60L24 -52L10 -30L22 -18Z", Half, "M-1 -4V-70"),
        ["pole"] = new("M-7 0L-6 -58L0 -72L6 -58L7 0Z", Half, "M-1 -8V-50"),
        ["striker"] = new("M-20 0V-92Q0 -104 20 -92V0Z", Half, "M-10 -10V-84"),
        ["staff"] = new("M-7 0V-12Q-44 -36 -30 -76Q-18 -100 0 -112Q18 -100 30 -76Q44 -36 7 -12V0ZM0 -24Q24 -40 18 -68Q10 -84 0 -90"
            + "Q-10 -84 -18 -68Q-24 -40 0 -24Z", Half, "M-26 -44Q-30 -66 -20 -82"),
        ["hook"] = new("M-9 0V-62Q-8 -110 36 -106Q70 -92 58 -52Q42 -78 18 -68L9 0Z", "M2 0Q0 -80 60 -70V0Z", "M0 -8Q-2 -80 30 -92"),
        ["needle"] = new("M-8 0L-4 -128L0 -142L4 -128L8 0Z", Half, "M-1 -8V-112"),
        ["sunray"] = new("M-9 0L-12 -20L-36 -16L-18 -38L-40 -54L-14 -58L-18 -84L-2 -66L0 -118L2 -66L18 -84L14 -58L40 -54L18 -38L36 -16"
            + "L12 -20L9 0Z", Half, "M-1 -10V-80"),
        ["hammer"] = new("M-62 -4L-54 -14H-14V2H14V-14H54L62 -4L70 -12V-78L62 -86L54 -76H-54L-62 -86L-70 -78V-12Z", "M-80 -34H80V10H-80Z",
            "M-50 -62H40"),
        ["brush"] = new("M-17 0Q-34 -48 0 -122Q34 -48 17 0Z", Half, "M-8 -10V-40"),
    };

    /// <summary>Bows are held at 0 and bend around it; their lines are bands of metal.</summary>
    private static readonly Dictionary<string, Shape> Bows = new()
    {
        ["yumi"] = new("M52 -192Q18 -170 -4 -100Q-14 -40 -7 0Q-10 60 50 134L42 138Q-26 70 -21 0Q-28 -50 -16 -110Q10 -186 48 -198Z",
            Outer, "M-19 -100L-3 -94M-2 -150L12 -142M-18 70L0 62"),
        ["recurve"] = new("M58 -176Q30 -194 22 -156Q-2 -120 -4 -70Q-12 -30 -7 0Q-10 40 4 74Q22 110 56 120L46 132Q4 116 -10 80"
            + "Q-26 40 -21 0Q-28 -34 -18 -80Q-12 -130 8 -160Q18 -210 58 -190Z", Outer, "M-19 -84L-3 -78M-2 -140L12 -132M-14 60L0 52"),
        ["thorn"] = new("M50 -190L30 -160L16 -168L10 -130L-6 -124L-6 -60L-14 -50L-7 0L-8 40L4 70L16 72L24 104L36 100L50 134L26 122"
            + "L6 112L-2 88L-18 76L-21 0L-30 -56L-20 -66L-22 -130L-4 -146L2 -180L24 -176Z", Outer,
            "M-20 -100L-4 -94M-2 -150L12 -142M-18 50L-4 44"),
        ["small"] = new("M48 -112Q10 -104 -4 -50Q-10 -20 -7 0Q-8 34 48 82L40 90Q-18 50 -21 0Q-24 -30 -16 -60Q4 -116 46 -122Z", Outer,
            "M-20 -46L-4 -40M-16 42L-2 36"),
        ["wave"] = new("M54 -190Q20 -196 24 -160Q28 -130 0 -112Q-22 -90 -6 -60Q2 -30 -7 0Q-14 34 4 54Q26 70 18 98Q20 128 50 134L44 144"
            + "Q4 136 4 104Q10 80 -8 68Q-32 44 -21 0Q-14 -30 -22 -56Q-38 -96 -10 -124Q12 -138 8 -164Q8 -206 52 -202Z", Outer,
            "M-26 -84L-12 -90M2 -150L20 -146M-8 66L4 56"),
        ["fox"] = new("M50 -196L36 -160Q8 -150 -4 -96Q-12 -40 -7 0Q-10 44 18 92L50 134Q14 124 0 96Q-26 50 -21 0Q-30 -50 -16 -104"
            + "L-40 -120L-10 -126Q0 -150 16 -164L4 -194L30 -172Z", Outer, "M-18 -90L-4 -84M-16 56L-2 50"),
        ["sunbow"] = new("M52 -198L44 -176L20 -180L24 -156L2 -150L10 -128L-10 -112L-2 -94L-14 -70L-6 -50L-7 0L-8 36L0 52L-2 76L16 84"
            + "L18 106L36 108L50 136L28 128L6 120L-4 96L-20 84L-21 0L-24 -48L-30 -72L-20 -98L-26 -118L-6 -138L-8 -164L12 -170L16 -194"
            + "L40 -190Z",
            Outer, "M-24 -60L-8 -56M-16 44L-4 40"),
    };

    /// <summary>
    /// Covers what lies to the right of a bent line down the stave, the side towards the string in
    /// these coordinates. It has to stay a const: Bows stands above it, and a static field would
    /// still be null when that table is filled.
    /// </summary>
    private const string Outer = "M30 -200L-6 -100L-8 60L50 140H-40V170H90V-200Z";

    /// <summary>
    /// The name has to belong to the kind. Swords and bows both have a thorn, with different
    /// shapes, while a katana asked for as a bow throws, as does any unknown name.
    /// </summary>
    public static Shape Of(WeaponKind kind, string design) =>
        Table(kind).TryGetValue(design, out var shape) ? shape : throw new ArgumentException($"No {kind} is called {design}");

    /// <summary>Any of a kind, the same for the same number, but for those made for one figure or for sale.</summary>
    public static string Any(WeaponKind kind, int number)
    {
        // The four names left out are found among swords and lances only, so every bow can be
        // picked. They can still be had through Of, by name.
        var plain = Table(kind).Keys.Where(name => name is not ("guard" or "great" or "brush" or "hammer")).ToList();
        // Abs keeps a negative number from giving a negative index. With the names in the order
        // written, 25 gives 25 % 12 = 1, the straight sword, or 25 % 7 = 4, the wave bow.
        return plain[Math.Abs(number) % plain.Count];
    }

    /// <summary>
    /// Any value other than Lance or Bow means swords, also one cast from a number outside the
    /// enum. The switch in Weapons.Draw falls back in the same way, and the two have to agree, or a
    /// shape would be drawn as the wrong kind of weapon.
    /// </summary>
    private static Dictionary<string, Shape> Table(WeaponKind kind) =>
        kind switch { WeaponKind.Lance => Lances, WeaponKind.Bow => Bows, _ => Swords };
}
