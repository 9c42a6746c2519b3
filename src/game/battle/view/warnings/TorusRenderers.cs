namespace ONYR.UI.Utility.Battle;

/// <summary>A round layer of a warning with a hole in its middle.</summary>
public abstract class AttackAreaRendererTorusBase : AttackAreaRendererCircleBase
{
    /// <summary>The inner radius.</summary>
    [Authored] public override float Hole { get; set; } = 0.25f;

    protected void Torus(float outer, float inner, float outerV)
    {
        Ring(outer, outerV);
        Ring(inner, 1 - outerV);
        Band(0, 1);
    }

    /// <summary>The four inner corners of the strips along the two straight edges.</summary>
    protected void StripCorners()
    {
        foreach (var isFirst in (ReadOnlySpan<bool>)[true, false])
        {
            Corner(StripAtRing(isFirst, Radius), Inner);
            Corner(StripAtRing(isFirst, Hole), Inner);
        }
    }
}

/// <summary>A ring that fills up from its hole.</summary>
public sealed class AttackAreaRendererTorus : AttackAreaRendererTorusBase
{
    [Authored] public override float AnimationSpeed { get; set; } = 1;

    protected override void Build() => Torus(Radius, Hole, Outer);
    protected override void OnEnabled() => ScrollTo(0);
    protected override void Animate() => Scroll();
}

/// <summary>A still ring, a little wider than the warning on both sides. At present only a gallery shows it.</summary>
public sealed class AttackAreaRendererTorusNoAnim : AttackAreaRendererTorusBase
{
    [Authored] public bool IsUVReverse { get; set; }
    [Authored] public float radiusCorrectionFactor { get; set; } = 1.085f;

    protected override void Build()
    {
        var width = (Radius - Hole) * radiusCorrectionFactor;
        Torus(Hole + width, Radius - width, IsUVReverse ? Inner : Outer);
    }
}

/// <summary>The outline of a ring.</summary>
public sealed class AttackAreaRendererTorusFrame : AttackAreaRendererTorusBase
{
    [Authored] public override float Frame { get; set; } = 0.025f;

    protected override void Build()
    {
        Ring(Radius, Outer);
        Ring(Radius - Frame, Inner);
        Ring(Hole + Frame, Inner);
        Ring(Hole, Outer);
        Band(0, 1);
        Band(2, 3);
        if (!IsCut) return;
        StripCorners();
        var (hole, strip) = (3 * Points, 4 * Points);
        Triangles(hole, 0, strip, hole, strip, strip + 1, strip - 1, strip + 2, Points - 1, strip - 1, strip + 3, strip + 2);
    }
}

/// <summary>Only the two straight edges of a part of a ring. At present only a gallery shows it.</summary>
public sealed class AttackAreaRendererTorusCutFrame : AttackAreaRendererTorusBase
{
    [Authored] public override float Frame { get; set; } = 0.025f;

    protected override void Build()
    {
        if (!IsCut) return;
        foreach (var edge in (ReadOnlySpan<int>)[0, Points - 1])
        {
            Corner(Point(edge, Radius), Outer);
            Corner(Point(edge, Hole), Outer);
        }
        StripCorners();
        Triangles(1, 0, 4, 1, 4, 5, 3, 6, 2, 3, 7, 6);
    }
}
