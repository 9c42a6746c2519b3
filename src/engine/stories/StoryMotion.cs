namespace ONYR.Engine;

/// <summary>Where tweens have moved something on a story's stage, beside its own place, and how they have scaled it.</summary>
public sealed class StoryMotion
{
    private readonly LinearValue move = new(), growth = new();
    private Vector2 from, to, fromScale = Vector2.One, toScale = Vector2.One;

    /// <summary>The centre of its layer: where it stands when nothing has moved it.</summary>
    public Vector2 Centre { get; set; }

    public Vector2 Offset => Maths.Lerp(from, to, move.Eased);
    public Vector2 Scale => Maths.Lerp(fromScale, toScale, growth.Eased);
    public bool IsMoving => move.IsMoving;
    public bool IsScaling => growth.IsMoving;

    /// <summary>Puts it so far from its centre at once; what isn't given stays.</summary>
    public void Put(float? x, float? y)
    {
        if (x is not null || y is not null) MoveTo(Centre + new Vector2(x ?? to.X, y ?? to.Y), 0);
    }

    public void MoveTo(Vector2 place, float seconds)
    {
        (from, to) = (Offset, place - Centre);
        move.Move(0, 1, seconds);
    }

    public void ScaleTo(Vector2 scale, float seconds)
    {
        (fromScale, toScale) = (Scale, scale);
        growth.Move(0, 1, seconds);
    }

    public void Reset() => (from, to, fromScale, toScale) = (Vector2.Zero, Vector2.Zero, Vector2.One, Vector2.One);

    public void Advance(float seconds)
    {
        move.Advance(seconds);
        growth.Advance(seconds);
    }
}
