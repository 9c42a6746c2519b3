namespace ONYR.Engine;

public enum FlickDirection { Any, Horizontal, Vertical }

/// <summary>Tells when a finger that came down on its object or below it leaves the screen in a quick movement.</summary>
public class FlickRecogniser : Component
{
    private readonly Queue<(double Time, Vector2 Movement)> recent = new();
    private Vector2 travel;

    /// <summary>The finger that it watches. Others that come down meanwhile don't count.</summary>
    private int? finger;

    [Authored] public FlickDirection Direction { get; set; }

    /// <summary>Pixels that the finger must have moved before it may flick. What moved less is a click.</summary>
    [Authored] public float MovementThreshold { get; set; } = TouchEvents.SlipDistance;

    /// <summary>Only the movement in these last seconds counts.</summary>
    [Authored] public float FlickTime { get; set; } = 0.1f;

    /// <summary>Pixels that it must move in that time.</summary>
    [Authored] public float MinDistance { get; set; } = 40;

    /// <summary>The movement in the last moment before the finger left, in pixels of the game's screen.</summary>
    public Vector2 ScreenFlickVector { get; private set; }

    /// <summary>How far that led into the wanted direction. What went more to the side led nowhere.</summary>
    private float Distance
    {
        get
        {
            var (x, y) = (MathF.Abs(ScreenFlickVector.X), MathF.Abs(ScreenFlickVector.Y));
            return Direction switch
            {
                FlickDirection.Horizontal => x >= y ? x : 0,
                FlickDirection.Vertical => y >= x ? y : 0,
                _ => ScreenFlickVector.Length(),
            };
        }
    }

    public event Action<FlickRecogniser>? Flicked;

    /// <summary>Takes over the settings of another one.</summary>
    public void CopySettings(FlickRecogniser other) =>
        (Direction, MovementThreshold, FlickTime, MinDistance) =
            (other.Direction, other.MovementThreshold, other.FlickTime, other.MinDistance);

    protected internal override void OnDisabled() => Cancel();

    /// <summary>The finger counts again once it is put down anew.</summary>
    internal void Cancel() => finger = null;

    internal void Begin(Touch touch)
    {
        if (finger is not null) return;
        (finger, travel) = (touch.Id, Vector2.Zero);
        recent.Clear();
    }

    internal void Swipe(int way)
    {
        if (Direction == FlickDirection.Vertical || Flicked is not { } flicked) return;
        ScreenFlickVector = new(way * MathF.Max(MinDistance, MovementThreshold), 0);
        World.Guard(() => flicked(this));
    }

    /// <summary>False once the finger is up.</summary>
    internal bool Advance(IReadOnlyList<Touch> touches)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Id != finger) continue;
            travel += touch.Movement;
            recent.Enqueue((Clock.UnscaledTime, touch.Movement));
            while (recent.Peek().Time < Clock.UnscaledTime - FlickTime) recent.Dequeue();
            if (!touch.IsOver) return true;
            (finger, ScreenFlickVector) = (null, Vector2.Zero);
            foreach (var (_, movement) in recent) ScreenFlickVector += movement;
            if (touch.Phase == TouchPhase.Ended && travel.Length() >= MovementThreshold && Distance >= MinDistance
                && Flicked is { } flicked) World.Guard(() => flicked(this));
        }
        return false;
    }
}
