namespace ONYR.UI.Common.Interaction;

internal static class DragDirection
{
    private const float Threshold = 0.5f;

    /// <summary>Less than about 30 degrees up or down.</summary>
    public static bool IsSideways(Vector2 delta) => Maths.Normalized(delta).Y is >= -Threshold and < Threshold;
}
