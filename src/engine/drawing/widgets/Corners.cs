namespace ONYR.Engine;

/// <summary>The corners of rectangles, in the order bottom left, top left, top right, bottom right.</summary>
public static class Corners
{
    public static Vector3[] Of(Rect rect) =>
        [new(rect.X, rect.Y, 0), new(rect.X, rect.Top, 0), new(rect.Right, rect.Top, 0), new(rect.Right, rect.Y, 0)];

    public static Vector3[] InWorld(Rect rect, Transform transform) => Array.ConvertAll(Of(rect), transform.FromLocal);
}
