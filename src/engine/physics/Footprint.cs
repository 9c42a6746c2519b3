namespace ONYR.Engine;

/// <summary>
/// A shape as it lies on the ground. Circles and boxes are one thing, a box (the core) grown by a radius: one has no core, the other
/// no radius. An arc has an opening.
/// </summary>
internal readonly record struct Footprint(Vector2 Centre, Vector2 Forward)
{
    private const float ChordAngle = MathF.PI / 24;

    /// <summary>Half the core's width and length.</summary>
    public Vector2 Half { get; init; }
    public float Radius { get; init; }
    public float Hole { get; init; }

    /// <summary>In radians; 0 for all but arcs.</summary>
    public float HalfOpening { get; init; }
    public float Height { get; init; }
    public float HalfHeight { get; init; }

    public bool IsArc => HalfOpening > 0;
    public Vector2 Right => new(Forward.Y, -Forward.X);

    /// <summary>Half the size of the rectangle around it, along the world's axes.</summary>
    public Vector2 Reach => Vector2.Abs(Right) * Half.X + Vector2.Abs(Forward) * Half.Y + new Vector2(Radius);

    private bool IsCircle => !IsArc && Half is { X: 0, Y: 0 };

    public Vector2 Along(Vector2 direction) => new(Vector2.Dot(direction, Right), Vector2.Dot(direction, Forward));

    /// <summary>0 or less inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        if (!IsArc) return FromCore(point).Length() - Radius;
        var local = Along(point - Centre);
        local.X = Math.Abs(local.X);
        if (MathF.Atan2(local.X, local.Y) <= HalfOpening) return Math.Max(local.Length() - Radius, Hole - local.Length());
        var edge = new Vector2(MathF.Sin(HalfOpening), MathF.Cos(HalfOpening));
        return Vector2.Distance(local, edge * Math.Max(Hole, Math.Min(Vector2.Dot(local, edge), Radius)));
    }

    public static bool Overlap(in Footprint a, in Footprint b)
    {
        if (b.IsCircle) return a.DistanceTo(b.Centre) <= b.Radius;
        if (a.IsCircle) return b.DistanceTo(a.Centre) <= a.Radius;
        if (a.IsArc) return a.ArcMeets(b);
        return b.IsArc ? b.ArcMeets(a) : Depth(a, b, out _) >= 0;
    }

    /// <summary>
    /// How far two shapes that are no arcs reach into each other, and the shortest way out for the first. Below 0 they are apart.
    /// </summary>
    public static float Depth(in Footprint a, in Footprint b, out Vector2 way)
    {
        var gap = a.IsCircle ? b.FromCore(a.Centre) : b.IsCircle ? -a.FromCore(b.Centre) : Vector2.Zero;
        // Two boxes, or a circle whose middle lies in the other shape.
        if (gap.LengthSquared() < 1e-10f) return CoreDepth(a, b, out way) + a.Radius + b.Radius;
        way = Maths.Normalized(gap);
        return a.Radius + b.Radius - gap.Length();
    }

    private Vector2 At(Vector2 local) => Centre + Right * local.X + Forward * local.Y;

    /// <summary>From the core's nearest point to the given one.</summary>
    private Vector2 FromCore(Vector2 point) => point - At(Vector2.Clamp(Along(point - Centre), -Half, Half));

    /// <summary>The least overlap of the cores along their four axes; below 0 when one axis parts them.</summary>
    private static float CoreDepth(in Footprint a, in Footprint b, out Vector2 way)
    {
        var least = float.MaxValue;
        way = default;
        foreach (var axis in (ReadOnlySpan<Vector2>)[b.Right, b.Forward, a.Right, a.Forward])
        {
            var apart = Vector2.Dot(a.Centre - b.Centre, axis);
            var depth = Vector2.Dot(Vector2.Abs(a.Along(axis)), a.Half) + Vector2.Dot(Vector2.Abs(b.Along(axis)), b.Half) - Math.Abs(apart);
            if (depth < least) (least, way) = (depth, apart < 0 ? -axis : axis);
        }
        return least;
    }

    /// <summary>The other shape lies inside the arc, or touches its outline, which is walked in short straight pieces.</summary>
    private bool ArcMeets(in Footprint other)
    {
        if (DistanceTo(other.IsArc ? other.OnArc(0, other.Radius) : other.Centre) <= 0) return true;
        var pieces = (int)MathF.Ceiling(2 * HalfOpening / ChordAngle);
        for (var i = 0; i < pieces; i++)
        {
            var (from, to) = (HalfOpening * (2f * i / pieces - 1), HalfOpening * (2f * (i + 1) / pieces - 1));
            if (Overlap(Line(OnArc(from, Radius), OnArc(to, Radius)), other)) return true;
            if (Hole > 0 && Overlap(Line(OnArc(from, Hole), OnArc(to, Hole)), other)) return true;
        }
        return Overlap(Line(OnArc(HalfOpening, Hole), OnArc(HalfOpening, Radius)), other)
            || Overlap(Line(OnArc(-HalfOpening, Hole), OnArc(-HalfOpening, Radius)), other);
    }

    private Vector2 OnArc(float angle, float radius) => At(new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * radius);

    private static Footprint Line(Vector2 from, Vector2 to) => Maths.Same(from, to)
        ? new(from, Vector2.UnitY)
        : new((from + to) / 2, Maths.Normalized(to - from)) { Half = new(0, Vector2.Distance(from, to) / 2) };
}
