namespace ONYR.Engine;

/// <summary>How fast a finger drags something, in its own units a second. With that it goes on when the finger has left.</summary>
internal sealed class DragSpeed
{
    /// <summary>How soon it follows the finger: a sixtieth of a second counts for six tenths.</summary>
    private const float Haste = 55;

    private Vector2 speed, moved;

    public void Start() => speed = moved = Vector2.Zero;
    public void Add(Vector2 movement) => moved += movement;

    /// <summary>Once a frame while the finger is there.</summary>
    public void Advance(float seconds)
    {
        speed = Maths.Lerp(moved / seconds, speed, MathF.Exp(-Haste * seconds));
        moved = Vector2.Zero;
    }

    /// <summary>
    /// The finger was there for a part of the last frame only, so it was at least as fast. What isn't longer than a hand trembles when it
    /// lets go doesn't count.
    /// </summary>
    public Vector2 End(float seconds, float trembling) =>
        moved.Length() > MathF.Max(trembling, speed.Length() * seconds) ? moved / seconds : speed;
}
