using static ONYR.UI.Utility.Battle.BattleObjectAngleType;

namespace ONYR.UI.Utility.Skeletal;

/// <summary>
/// A family of animations by the directions that it is drawn for. Its name stands in the names of its animations; each direction
/// is shown by one of the drawings, as it is or as in a mirror.
/// </summary>
public sealed class SkeletalFacing
{
    private readonly BattleObjectAngleType[] sectors;
    private readonly Dictionary<BattleObjectAngleType, BattleObjectAngleType> drawn;

    /// <param name="sectors">
    /// The directions in equal parts of the circle; the first one lies around the screen's right, or begins there.
    /// </param>
    private SkeletalFacing(string name, BattleObjectAngleType[] sectors, bool beginsAtRight,
        params (BattleObjectAngleType Drawn, BattleObjectAngleType[] Shown)[] drawings)
    {
        (Name, this.sectors, BeginsAtRight) = (name, sectors, beginsAtRight);
        drawn = drawings.SelectMany(drawing => drawing.Shown.Select(type => (type, drawing.Drawn)))
            .ToDictionary(pair => pair.type, pair => pair.Drawn);
    }

    public static readonly SkeletalFacing Four = new("", [BackRight, BackLeft, FrontLeft, FrontRight], true,
        (FrontLeft, [FrontRight, FrontLeft, East, South, West]), (BackRight, [BackRight, BackLeft, North]));
    public static readonly SkeletalFacing Eight = new("_8", [East, BackRight, North, BackLeft, West, FrontLeft, South, FrontRight], false,
        (BackRight, [BackRight, BackLeft]), (FrontLeft, [FrontRight, FrontLeft]), (North, [North]), (West, [East, West]), (South, [South]));
    public static readonly SkeletalFacing Twelve = new("_12",
        [East, EastNorthEast, NorthNorthEast, North, NorthNorthWest, WestNorthWest, West, WestSouthWest, SouthSouthWest, South,
            SouthSouthEast, EastSouthEast], false,
        (North, [North]), (East, [East]), (South, [South]), (West, [West]), (EastNorthEast, [EastNorthEast, WestNorthWest]),
        (NorthNorthEast, [NorthNorthEast, NorthNorthWest]),
        (WestSouthWest, [WestSouthWest, EastSouthEast]), (SouthSouthWest, [SouthSouthWest, SouthSouthEast]));
    public static readonly SkeletalFacing Two =
        new("_2", [FrontRight, FrontLeft], false, (FrontLeft, Enum.GetValues<BattleObjectAngleType>()));
    public static readonly SkeletalFacing One = new("_1", [FrontLeft], true,
        (FrontLeft, [FrontRight, FrontLeft, East, South, West]), (BackRight, [BackRight, BackLeft, North]));

    /// <summary>"_12" stands before "_1", which every name with it holds too.</summary>
    private static readonly SkeletalFacing[] named = [Eight, Twelve, Two, One];

    public string Name { get; }
    private bool BeginsAtRight { get; }

    public static SkeletalFacing Of(string animName) => Array.Find(named, family => family.IsIn(animName)) ?? Four;

    public bool IsIn(string animName) => animName.Contains(Name);

    /// <summary>The direction of an angle in degrees against the clock from the screen's right.</summary>
    public BattleObjectAngleType TypeOf(float angle)
    {
        var part = 360f / sectors.Length;
        return sectors[(int)((angle + (BeginsAtRight ? 0 : part / 2)) / part) % sectors.Length];
    }

    /// <summary>The end of an animation's name for a direction, which may be another family's; bare for one that it can't show.</summary>
    public string EndingFor(BattleObjectAngleType type) =>
        drawn.TryGetValue(type, out var drawing) ? "_" + BattleObjectAngle.GetID(drawing) : "_";

    /// <summary>
    /// Whether a direction is the other side of the drawing that it shares; the side table alone would draw East like West here.
    /// </summary>
    public bool IsTurned(BattleObjectAngleType type) => this == Eight && type == East;
}
