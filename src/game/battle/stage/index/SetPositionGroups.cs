namespace ONYR.Battle.Stage;

/// <summary>The start points of one field. A player's join number is the place in the array.</summary>
public sealed class PlayerSetPositionGroup(int fieldIndex, PlayerSetPositionData[] points)
{
    public readonly int battleFieldIndex = fieldIndex;
    public readonly PlayerSetPositionData[] playerSetPositionData = points;
}

/// <summary>Places on which an attack puts its shots together.</summary>
public sealed class OccurSetPositionGroup(int fieldIndex, OccurSetPositionData[] points)
{
    /// <summary>Nobody reads it at present.</summary>
    public readonly int battleFieldIndex = fieldIndex;
    public readonly OccurSetPositionData[] occurSetPositionData = points;
}
