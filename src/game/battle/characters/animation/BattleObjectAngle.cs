namespace ONYR.UI.Utility.Battle;

/// <summary>The directions to which characters and effects are drawn.</summary>
public enum BattleObjectAngleType
{
    None,
    BackRight, FrontRight, FrontLeft, BackLeft,
    North, East, South, West,
    EastNorthEast, NorthNorthEast, NorthNorthWest, WestNorthWest,
    WestSouthWest, SouthSouthWest, SouthSouthEast, EastSouthEast,
}

/// <summary>The angles of the directions as the names of animations have them: degrees against the clock from the screen's right.</summary>
public static partial class BattleObjectAngle
{
    private static readonly string[] ids =
        ["-1", "45", "315", "225", "135", "90", "0", "270", "180", "30", "60", "120", "150", "210", "240", "300", "330"];

    public static string GetID(BattleObjectAngleType angleType) => ids[(int)angleType];
}
