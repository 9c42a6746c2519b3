namespace Widget.Extensions;

/// <summary>Has a camera draw only between two corners of a layout, and as large as the layout's own camera does.</summary>
public sealed class CameraViewport : ComponentBase
{
    [Authored] private Camera SourceCamera { get; set; } = null!;
    [Authored] private Camera FittedCamera { get; set; } = null!;

    /// <summary>Without both corners the camera stays as it is.</summary>
    public SceneObject? TopLeft { get; set; }
    public SceneObject? BottomRight { get; set; }

    protected override void AfterFrame()
    {
        if (!TopLeft.Exists() || !BottomRight.Exists()) return;
        var (from, to) = (PlaceOf(TopLeft), PlaceOf(BottomRight));
        FittedCamera.Viewport = new(from.X, to.Y, to.X - from.X, from.Y - to.Y);
        FittedCamera.Size = SourceCamera.Size * FittedCamera.Viewport.Height;
    }

    private Vector3 PlaceOf(SceneObject corner) => SourceCamera.WorldToViewport(corner.Transform.Position);
}
