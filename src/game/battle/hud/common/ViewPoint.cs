namespace ONYR.UI.Utility.Battle;

/// <summary>Where a camera sees a point of the world: from 0 to 1 across the screen, and whether it lies behind the camera.</summary>
public readonly record struct ViewPoint(Vector2 Viewport, bool IsBehind)
{
    public static ViewPoint Of(Camera camera, Vector3 world)
    {
        var seen = camera.WorldToViewport(world);
        return new(new(seen.X, seen.Y), seen.Z < 0);
    }

    public bool IsWithin(ViewportRangeDefine range) => !IsBehind && range.Contains(Viewport);
}
