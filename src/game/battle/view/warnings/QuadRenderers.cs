namespace ONYR.UI.Utility.Battle;

/// <summary>A rectangular layer of a warning.</summary>
public abstract class AttackAreaRendererQuadBase : AttackAreaRendererBase
{
    [Authored] public override float Length { get; set; } = 1;
    [Authored] public override float Width { get; set; } = 1;

    /// <summary>Where an outline begins.</summary>
    protected float Near => IsLine ? 0 : -Length / 2;

    protected void Fill(float farV)
    {
        Corner(new(-Width / 2, Length), farV);
        Corner(new(Width / 2, Length), farV);
        Corner(new(-Width / 2, 0), 1 - farV);
        Corner(new(Width / 2, 0), 1 - farV);
        Triangles(2, 0, 1, 2, 1, 3);
    }

    /// <summary>Four corners with the clock, from the far left one.</summary>
    protected void Rectangle(float halfWidth, float near, float far, float v)
    {
        Corner(new(-halfWidth, far), v);
        Corner(new(halfWidth, far), v);
        Corner(new(halfWidth, near), v);
        Corner(new(-halfWidth, near), v);
    }

    protected void Sides(float outer, float inner, float near)
    {
        Rectangle(outer, near, near + Length, Outer);
        Rectangle(inner, near, near + Length, Inner);
        Triangles(3, 0, 4, 3, 4, 7, 2, 5, 1, 2, 6, 5);
    }
}

/// <summary>A lane that fills up from its near end.</summary>
public sealed class AttackAreaRendererQuad : AttackAreaRendererQuadBase
{
    [Authored] public override float AnimationSpeed { get; set; } = 1;

    protected override void Build() => Fill(Outer);
    protected override void OnEnabled() => ScrollTo(0);
    protected override void Animate() => Scroll();
}

/// <summary>A still lane. At present only a gallery shows it.</summary>
public sealed class AttackAreaRendererQuadNoAnim : AttackAreaRendererQuadBase
{
    [Authored] public bool IsUVReverse { get; set; }

    protected override void Build() => Fill(IsUVReverse ? Inner : Outer);
}

/// <summary>The outline of a lane.</summary>
public sealed class AttackAreaRendererQuadFrame : AttackAreaRendererQuadBase
{
    [Authored] public override float Frame { get; set; } = 0.025f;
    [Authored] public override bool IsLine { get; set; }

    protected override void Build()
    {
        Rectangle(Width / 2, Near, Near + Length, Outer);
        Rectangle(Width / 2 - Frame, Near + Frame, Near + Length - Frame, Inner);
        for (var i = 0; i < 4; i++) Triangles(i + 4, i, (i + 1) % 4, i + 4, (i + 1) % 4, (i + 1) % 4 + 4);
    }
}

/// <summary>Only the two long sides of a lane. At present only a gallery shows it.</summary>
public sealed class AttackAreaRendererQuadSideFrame : AttackAreaRendererQuadBase
{
    [Authored] public override float Frame { get; set; } = 0.025f;
    [Authored] public override bool IsLine { get; set; }

    protected override void Build() => Sides(Width / 2, Width / 2 - Frame, Near);
}

/// <summary>
/// The two long sides of a lane as strips that lie across its edges and grow with its width. At present only a gallery shows it.
/// </summary>
public sealed class AttackAreaRendererQuadSideFrameByRatio : AttackAreaRendererQuadBase
{
    [Authored] public float frameToWidthRatio { get; set; } = 0.1f;

    protected override void Build() => Sides(Width * (1 + frameToWidthRatio) / 2, Width * (1 - frameToWidthRatio) / 2, 0);
}
