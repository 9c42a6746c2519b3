namespace ONYR.Engine;

public enum CameraClear
{
    /// <summary>Fills its part of the screen with the background colour.</summary>
    Colour,
    /// <summary>Draws over what is there; what is near is found anew.</summary>
    Depth,
    Nothing,
}

/// <summary>
/// Shows the layers of its mask, looking along its object's forward axis. Screen positions are pixels of the game's screen,
/// viewport positions run from 0 to 1 from the bottom left; z is the distance in front of the camera, negative behind it.
/// </summary>
public sealed class Camera : Component, IDrawn
{
    public const string MainTag = "MainCamera";

    /// <summary>The layers that it shows.</summary>
    [Authored] public Layers Mask { get; set; } = Layers.All;

    /// <summary>The render queue: lower values are drawn first.</summary>
    [Authored] public int Order { get; set; }
    [Authored] public CameraClear Clear { get; set; }
    [Authored] public Colour Background { get; set; } = Colour.Black;
    [Authored] public bool IsOrthographic { get; set; }

    /// <summary>Without perspective: half the height that it shows, in world units.</summary>
    [Authored] public float Size { get; set; } = 1;

    /// <summary>Degrees from the lower to the upper edge, for cameras with perspective.</summary>
    [Authored] public float FieldOfView { get; set; } = 60;
    [Authored] public float Near { get; set; } = 0.1f;
    [Authored] public float Far { get; set; } = 1000;

    /// <summary>The part of the screen that it fills, from 0 to 1.</summary>
    [Authored] public Rect Viewport { get; set; } = Rect.Unit;

    /// <summary>The first active camera whose object has the tag "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in All)
                if (camera.SceneObject.Tag == MainTag) return camera;
            return null;
        }
    }

    /// <summary>All enabled cameras, in hierarchy order.</summary>
    public static IReadOnlyList<Camera> All => World.State<DrawOrder>().Cameras;

    public bool Shows(int layer) => Mask.Contains(layer);

    /// <summary>The aspect ratio of its viewport.</summary>
    public float Aspect => GameScreen.Width * Viewport.Width / (GameScreen.Height * Viewport.Height);

    /// <summary>From the world to the camera: x right, y up, z forward. Scales of its object don't count.</summary>
    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));

    /// <summary>From the camera to -1 to 1 across its viewport, and from near to far.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var depth = 1 / (Far - Near);
            if (IsOrthographic)
                return new Matrix4x4(
                    1 / (Size * Aspect), 0, 0, 0,
                    0, 1 / Size, 0, 0,
                    0, 0, 2 * depth, 0,
                    0, 0, -(Far + Near) * depth, 1);
            var scale = 1 / MathF.Tan(Maths.Radians(FieldOfView) / 2);
            return new Matrix4x4(
                scale / Aspect, 0, 0, 0,
                0, scale, 0, 0,
                0, 0, (Far + Near) * depth, 1,
                0, 0, -2 * Far * Near * depth, 0);
        }
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        var view = Vector3.Transform(point, View);
        var (x, y) = HalfExtent(view.Z);
        return new(view.X / x / 2 + 0.5f, view.Y / y / 2 + 0.5f, view.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var (x, y) = HalfExtent(point.Z);
        var view = new Vector3((point.X * 2 - 1) * x, (point.Y * 2 - 1) * y, point.Z);
        return Transform.Position + Vector3.Transform(view, Transform.Rotation);
    }

    public Vector3 ViewportToScreen(Vector3 point) =>
        new((Viewport.X + point.X * Viewport.Width) * GameScreen.Width,
            (Viewport.Y + point.Y * Viewport.Height) * GameScreen.Height, point.Z);

    public Vector3 ScreenToViewport(Vector3 point) =>
        new((point.X / GameScreen.Width - Viewport.X) / Viewport.Width,
            (point.Y / GameScreen.Height - Viewport.Y) / Viewport.Height, point.Z);

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    /// <summary>The ray from the near plane through a point of the viewport.</summary>
    public Ray ViewportToRay(Vector2 point)
    {
        var from = ViewportToWorld(new(point, Near));
        return new(from, Maths.Normalized(ViewportToWorld(new(point, Near + 1)) - from));
    }

    public Ray ScreenToRay(Vector2 point)
    {
        var viewport = ScreenToViewport(new(point, 0));
        return ViewportToRay(new(viewport.X, viewport.Y));
    }

    /// <summary>Whether a ball lies within what it shows, or may touch it.</summary>
    internal bool Sees(Vector3 centre, float radius)
    {
        var view = Vector3.Transform(centre, View);
        if (view.Z + radius < Near || view.Z - radius > Far) return false;
        var (x, y) = HalfExtent(Math.Max(view.Z + radius, Near));
        return MathF.Abs(view.X) <= x + radius && MathF.Abs(view.Y) <= y + radius;
    }

    /// <summary>Half of what it shows at a distance, across and up.</summary>
    private (float X, float Y) HalfExtent(float distance)
    {
        if (IsOrthographic) return (Size * Aspect, Size);
        var y = MathF.Tan(Maths.Radians(FieldOfView) / 2) * (MathF.Abs(distance) < 1e-6f ? 1e-6f : distance);
        return (y * Aspect, y);
    }
}
