namespace ONYR.Engine;

/// <summary>A finger on the screen with what it touches, from the moment it comes down until it leaves.</summary>
public sealed class Press
{
    private readonly Camera? camera;

    internal Press(Touch touch, TouchHit? hit)
    {
        Take(touch);
        (Hit, camera) = (hit, hit?.Camera);
    }

    /// <summary>The press whose events are being sent, or were sent last.</summary>
    public static Press? Current => World.State<TouchEvents>().Current;

    /// <summary>Ends the clicks, drags, scrolls and flicks that are under way, as when a window opens over them.</summary>
    public static void CutOff() => World.State<TouchEvents>().CutOff();

    public int Id { get; private set; }

    /// <summary>In pixels of the game's screen.</summary>
    public Vector2 Position { get; private set; }
    public Vector2 Movement { get; private set; }

    /// <summary>All movement since it came down.</summary>
    public Vector2 Travel { get; private set; }

    /// <summary>Where it came down.</summary>
    internal Vector2 Start => Position - Travel;

    /// <summary>The object that was pressed; null when no touch area was hit, or after the release.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>What it came down on, and where: a slip on the way to a click doesn't change what was meant.</summary>
    public TouchHit? Hit { get; }

    public bool IsDragging { get; internal set; }
    public bool IsDown { get; private set; } = true;

    internal double Since { get; } = Clock.UnscaledTime;
    internal bool MayClick { get; set; } = true;
    internal bool WasHeld { get; set; }

    /// <summary>Something came to lie in front: it clicks, drags and scrolls nothing more.</summary>
    internal bool IsCutOff { get; set; }

    /// <summary>The scroll views that hear of it.</summary>
    internal List<ScrollView> Scrolled { get; set; } = [];

    /// <summary>Where it is on an object's own plane, around the object.</summary>
    public Vector2 PointOn(Transform plane)
    {
        if (camera is null || !Matrix4x4.Invert(plane.ToWorld, out var toLocal)) return Vector2.Zero;
        var ray = camera.ScreenToRay(Position);
        var (from, way) = (Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal));
        var point = from - way * (from.Z / way.Z);
        return new(point.X, point.Y);
    }

    internal void Take(Touch touch)
    {
        (Id, Position, Movement) = (touch.Id, touch.Position, touch.Movement);
        Travel += touch.Movement;
        IsDown = !touch.IsOver;
    }
}
