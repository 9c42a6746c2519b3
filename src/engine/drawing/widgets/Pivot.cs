namespace ONYR.Engine;

/// <summary>The point of a widget that lies on its object's position.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class Pivots
{
    /// <summary>Where the pivot lies within a size of 1, from the bottom left.</summary>
    public static Vector2 Factor(this Pivot pivot) => new((int)pivot % 3 * 0.5f, 1 - (int)pivot / 3 * 0.5f);
}
