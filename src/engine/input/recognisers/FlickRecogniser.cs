namespace ONYR.Engine;

public enum FlickDirection { Any, Horizontal, Vertical }

/// <summary>A finger that leaves the screen in a quick movement. Known when it has left.</summary>
public class FlickRecogniser : Recogniser
{
    private readonly Queue<(double Time, Vector2 Movement)> recent = new();
    private Vector2 travel;

    [Authored] public FlickDirection Direction { get; set; }

    /// <summary>Pixels that the finger must have moved before it may flick.</summary>
    [Authored] public float MovementThreshold { get; set; } = 20;

    /// <summary>Only the movement in these last seconds counts.</summary>
    [Authored] public float FlickTime { get; set; } = 0.1f;

    /// <summary>Pixels that it must move in that time.</summary>
    [Authored] public float MinDistance { get; set; } = 40;

    /// <summary>The movement in the last moment before the finger left, in pixels of the game's screen.</summary>
    public Vector2 ScreenFlickVector { get; private set; }

    /// <summary>Takes over the settings of another one.</summary>
    public void CopySettings(FlickRecogniser other) =>
        (Direction, MovementThreshold, FlickTime, MinDistance) =
            (other.Direction, other.MovementThreshold, other.FlickTime, other.MinDistance);

    protected override void Restart()
    {
        (travel, ScreenFlickVector) = (Vector2.Zero, Vector2.Zero);
        recent.Clear();
    }

    protected override void Watch(IReadOnlyList<Touch> fingers)
    {
        if (State != RecogniserState.Possible) return;
        var finger = fingers[0];
        travel += finger.Movement;
        recent.Enqueue((Clock.UnscaledTime, finger.Movement));
        while (recent.Peek().Time < Clock.UnscaledTime - FlickTime) recent.Dequeue();
        if (!finger.IsOver) return;
        var flick = Vector2.Zero;
        foreach (var (_, movement) in recent) flick += movement;
        var counted = Direction switch
        {
            FlickDirection.Horizontal => MathF.Abs(flick.X) >= MathF.Abs(flick.Y) ? MathF.Abs(flick.X) : 0,
            FlickDirection.Vertical => MathF.Abs(flick.Y) >= MathF.Abs(flick.X) ? MathF.Abs(flick.Y) : 0,
            _ => flick.Length(),
        };
        ScreenFlickVector = flick;
        Become(finger.Phase == TouchPhase.Ended && travel.Length() >= MovementThreshold && counted >= MinDistance ? RecogniserState.Ended
            : RecogniserState.Failed);
    }
}
