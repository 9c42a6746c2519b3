namespace ONYR.Engine;

/// <summary>A plain rectangle in the widget's colour: dimmed grounds, lines, carets.</summary>
public sealed class Box : Widget
{
    private sealed class Plain { public readonly Material Material = new(); }

    /// <summary>Width and height at once, for templates.</summary>
    [Authored] public Vector2 Size { get => new(Width, Height); set => SetSize(value); }

    protected internal override void Draw(Geometry geometry)
    {
        geometry.Use(World.State<Plain>().Material);
        geometry.AddQuad(LocalRect, Rect.Unit, Colour.Packed);
    }
}
