namespace ONYR.Engine;

/// <summary>How fast a finger drags something, in its own units a second. With that it goes on when the finger has left.</summary>
internal sealed class DragSpeed
{
    /// <summary>How soon it follows the finger: a sixtieth of a second counts for six tenths.</summary>
    private const float Haste = 55;

    /// <summary>Seconds over which the last movement counts at least. In a shorter frame it may be a hand that trembles as it lets go.</summary>
    private const float ShortestEnd = 1 / 15f;

    private Vector2 speed, moved;

    public void Start() => speed = moved = Vector2.Zero;
    public void Add(Vector2 movement) => moved += movement;

    /// <summary>Once a frame while the finger is there.</summary>
    public void Advance(float seconds)
    {
        speed = Maths.Lerp(moved / seconds, speed, MathF.Exp(-Haste * seconds));
        moved = Vector2.Zero;
    }

    /// <summary>In a long last frame the finger was there for a part only, so it was at least as fast.</summary>
    public Vector2 End(float seconds)
    {
        var last = moved / MathF.Max(seconds, ShortestEnd);
        return last.Length() > speed.Length() ? last : speed;
    }
}
