namespace ONYR.UI.Common.Interaction;

internal static class DragDirection
{
    private const float Threshold = 0.5f;

    /// <summary>Whether the finger has gone less than about 30 degrees up or down since it came down: a hand trembles on its way.</summary>
    public static bool IsSideways => Maths.Normalized(Press.Current!.Travel).Y is >= -Threshold and < Threshold;
}
