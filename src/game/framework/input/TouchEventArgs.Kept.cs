namespace Plovak.Brova.Client.Input;

/// <summary>What a gesture event tells: the touch, and where it began.</summary>
public record TouchEventBaseArgs(int Id, Vector2 BasePosition);

public sealed record TapEventArgs(int Id, Vector2 Position) : TouchEventBaseArgs(Id, Position);

public enum MoveDirection { None = -1, Up = 0, Left = 1, Down = 2, Right = 3 }

public sealed record MoveEventArgs(int Id, Vector2 StartPosision, Vector2 EndPosision) : TouchEventBaseArgs(Id, StartPosision)
{
    public Vector2 MovedDistance => EndPosision - StartPosision;

    public MoveDirection Direction => VectorDirection(MovedDistance.X, MovedDistance.Y);

    /// <summary>The nearest of the four; halfway between two it is up or down.</summary>
    public static MoveDirection VectorDirection(float x, float y) => new Vector2(x, y) switch
    {
        { X: 0, Y: 0 } => MoveDirection.None,
        var way when way.Y >= MathF.Abs(way.X) => MoveDirection.Up,
        var way when way.Y <= -MathF.Abs(way.X) => MoveDirection.Down,
        { X: < 0 } => MoveDirection.Left,
        _ => MoveDirection.Right,
    };
}

public enum PinchDirection { None = 0, Widely = 1, Narrowly = 2 }

/// <summary>Two fingers that move apart or together.</summary>
public sealed record PinchEventArgs(Touch First, Touch Second) : TouchEventBaseArgs(First.Id, First.Position)
{
    private readonly float widening = Vector2.Distance(First.Position, Second.Position)
        - Vector2.Distance(First.Position - First.Movement, Second.Position - Second.Movement);

    public PinchDirection Direction => widening > 0 ? PinchDirection.Widely : widening < 0 ? PinchDirection.Narrowly : PinchDirection.None;

    /// <summary>Pixels by which one moved against the other in this frame.</summary>
    public float Magnitude => (First.Movement - Second.Movement).Length();
}
