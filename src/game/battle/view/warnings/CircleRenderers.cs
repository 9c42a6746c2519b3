namespace ONYR.UI.Utility.Battle;

/// <summary>A disc or sector that fills up from its middle.</summary>
public sealed class AttackAreaRendererCircle : AttackAreaRendererCircleBase
{
    [Authored] public override float AnimationSpeed { get; set; } = 1;

    protected override void Build() => Disc(Radius, Outer);
    protected override void OnEnabled() => ScrollTo(0);
    protected override void Animate() => Scroll();
}

/// <summary>A still disc or sector, a little larger than the warning. At present only a gallery shows it.</summary>
public sealed class AttackAreaRendererCircleNoAnim : AttackAreaRendererCircleBase
{
    [Authored] public bool IsUVReverse { get; set; }
    [Authored] public float radiusCorrectionFactor { get; set; } = 1.085f;

    protected override void Build() => Disc(Radius * radiusCorrectionFactor, IsUVReverse ? Inner : Outer);
}

/// <summary>The outline of a disc or sector.</summary>
public sealed class AttackAreaRendererCircleFrame : AttackAreaRendererCircleBase
{
    [Authored] public override float Frame { get; set; } = 0.025f;

    protected override void Build()
    {
        Ring(Radius, Outer);
        Ring(Radius - Frame, Inner);
        // Belongs to no triangle, but those below are numbered after it.
        Corner(Vector2.Zero, Inner);
        Band(0, 1);
        if (!IsCut) return;
        var (tip, last) = (2 * Points + 1, Points - 1);
        Corner(Vector2.Zero, Outer);
        Corner(Turned(new(Frame, Radius - Frame), 0), Inner);
        Corner(StripAtAxis(isFirst: true), Inner);
        Corner(Turned(new(-Frame, Radius - Frame), last), Inner);
        Corner(StripAtAxis(isFirst: false), Inner);
        Triangles(tip, 0, tip + 1, tip, tip + 1, tip + 2, tip, tip + 3, last, tip, tip + 4, tip + 3);
    }
}

/// <summary>Only the two straight edges of a sector. At present only a gallery shows it.</summary>
public sealed class AttackAreaRendererCircleCutFrame : AttackAreaRendererCircleBase
{
    [Authored] public override float Frame { get; set; } = 0.025f;

    protected override void Build()
    {
        Corner(Point(0, Radius), Outer);
        Corner(Point(Segments, Radius), Outer);
        // Belongs to no triangle, but those below are numbered after it.
        Corner(Vector2.Zero, Inner);
        if (!IsCut) return;
        Corner(Vector2.Zero, Outer);
        foreach (var isFirst in (ReadOnlySpan<bool>)[true, false])
        {
            Corner(StripAtRing(isFirst, Radius), Inner);
            Corner(StripAtAxis(isFirst), Inner);
        }
        Triangles(3, 0, 4, 3, 4, 5, 3, 6, 1, 3, 7, 6);
    }
}
