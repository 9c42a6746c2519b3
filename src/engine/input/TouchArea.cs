namespace ONYR.Engine;

/// <summary>A box that makes its object touchable. Without a size it covers the widget on the object, or what its panel shows.</summary>
public sealed class TouchArea : Component
{
    [Authored] public Vector2 Size { get; set; }
    [Authored] public Vector2 Centre { get; set; }

    public Rect Box => Size is { X: > 0, Y: > 0 } ? Rect.Around(Centre, Size)
        : GetComponent<Widget>() is { } widget ? widget.LocalRect
        : GetComponent<Panel>() is { IsClipping: true } panel ? panel.View
        : default;

    protected internal override void OnEnabled() => World.State<TouchAreas>().Add(this);
    protected internal override void OnDisabled() => World.State<TouchAreas>().Remove(this);

    /// <summary>Where a ray goes through the box.</summary>
    internal bool IsHit(Ray ray, out Vector3 worldPoint)
    {
        worldPoint = default;
        if (!Matrix4x4.Invert(Transform.ToWorld, out var toLocal)) return false;
        var from = Vector3.Transform(ray.Origin, toLocal);
        var way = Vector3.TransformNormal(ray.Direction, toLocal);
        if (MathF.Abs(way.Z) < 1e-9f) return false;
        var distance = -from.Z / way.Z;
        var point = from + way * distance;
        worldPoint = ray.At(distance);
        return distance >= 0 && Box.Contains(new Vector2(point.X, point.Y));
    }
}
