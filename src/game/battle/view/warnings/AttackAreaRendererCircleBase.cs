namespace ONYR.UI.Utility.Battle;

/// <summary>A round layer of a warning: a whole circle, or with a cut a sector around the forward direction.</summary>
public abstract class AttackAreaRendererCircleBase : AttackAreaRendererBase
{
    [Authored] public override int Division { get; set; } = 32;
    [Authored] public override int Cut { get; set; }
    [Authored] public override float Radius { get; set; } = 0.5f;

    protected int Segments => Division - Cut;
    protected bool IsCut => Cut >= 1;

    /// <summary>The corners of one ring.</summary>
    protected int Points => IsCut ? Segments + 1 : Segments;

    /// <summary>Corner i of a ring, counted with the clock.</summary>
    protected Vector2 Point(int i, float radius) => Turned(new(0, radius), i);

    /// <summary>Turns a point as far as corner i lies from the forward direction.</summary>
    protected Vector2 Turned(Vector2 point, int i)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (i - Segments / 2f) / Division);
        return new(point.X * cos + point.Y * sin, point.Y * cos - point.X * sin);
    }

    protected void Ring(float radius, float v)
    {
        for (var i = 0; i < Points; i++) Corner(Point(i, radius), v);
    }

    /// <summary>Fills the space between two rings, given by their order among the rings.</summary>
    protected void Band(int outerRing, int innerRing)
    {
        var (outer, inner) = (outerRing * Points, innerRing * Points);
        for (var i = 0; i < Segments; i++)
        {
            var next = (i + 1) % Points;
            Triangles(inner + i, outer + i, outer + next, inner + i, outer + next, inner + next);
        }
    }

    protected void Disc(float radius, float rimV)
    {
        Ring(radius, rimV);
        Corner(Vector2.Zero, 1 - rimV);
        for (var i = 0; i < Segments; i++) Triangles(Points, i, (i + 1) % Points);
    }

    /// <summary>Where the inner side of the strip along a straight edge meets the outermost segment of a ring.</summary>
    protected Vector2 StripAtRing(bool isFirst, float radius) =>
        OnStrip(isFirst, Point(isFirst ? 1 : Points - 2, radius), Point(isFirst ? 0 : Points - 1, radius));

    /// <summary>Where it meets the forward axis.</summary>
    protected Vector2 StripAtAxis(bool isFirst) => OnStrip(isFirst, Vector2.Zero, Vector2.UnitY);

    private Vector2 OnStrip(bool isFirst, Vector2 a, Vector2 b)
    {
        var (edge, inwards) = isFirst ? (0, Frame) : (Points - 1, -Frame);
        return CrossPoint(a, b, Turned(new(inwards, 0), edge), Turned(new(inwards, 1), edge));
    }
}
