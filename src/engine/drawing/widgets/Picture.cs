namespace ONYR.Engine;

public enum PictureKind
{
    /// <summary>The edges of the picture's border keep their size, the middle is stretched. Without a border all of it is.</summary>
    Sliced,
    /// <summary>Scaled as a whole. The content check refuses a size that distorts it.</summary>
    Simple,
    /// <summary>Repeated at its own size, from the bottom left.</summary>
    Tiled,
    /// <summary>Only as much of it as <see cref="Picture.FillAmount"/> says.</summary>
    Filled,
}

public enum FillDirection
{
    /// <summary>From the left.</summary>
    Horizontal,
    /// <summary>From the bottom.</summary>
    Vertical,
    /// <summary>Clockwise from the top.</summary>
    Radial,
}

[Flags]
public enum Mirroring { None = 0, Horizontal = 1, Vertical = 2, Both = 3 }

/// <summary>A widget that shows a part of a texture.</summary>
public abstract class Picture : Widget
{
    private const float MostStretch = 1.1f;

    private PictureKind kind;
    private FillDirection fillDirection;
    private float fillAmount = 1;
    private bool isFillReversed;
    private Mirroring mirroring;

    /// <summary>Width and height at once, for templates.</summary>
    [Authored] public Vector2 Size { get => new(Width, Height); set => SetSize(value); }

    [Authored] public PictureKind Kind { get => kind; set => Set(ref kind, value); }
    [Authored] public FillDirection FillDirection { get => fillDirection; set => Set(ref fillDirection, value); }

    /// <summary>From 0 to 1; values beyond count as the nearer end.</summary>
    [Authored] public float FillAmount { get => fillAmount; set => Set(ref fillAmount, value); }

    /// <summary>Fills from the other end, or counter-clockwise.</summary>
    [Authored] public bool IsFillReversed { get => isFillReversed; set => Set(ref isFillReversed, value); }
    [Authored] public Mirroring Mirroring { get => mirroring; set => Set(ref mirroring, value); }

    /// <summary>The picture's own size in layout units; zero while there is none.</summary>
    public abstract Vector2 NaturalSize { get; }

    /// <summary>Takes the picture's own size.</summary>
    [Callable]
    public void TakeNaturalSize()
    {
        if (NaturalSize is { X: > 0 } size) SetSize(size);
    }

    /// <summary>Says how the picture is distorted at its present size; null when it keeps its proportions, give or take a tenth.</summary>
    public string? Distortion()
    {
        if (NaturalSize is not { X: > 0, Y: > 0 } own || Width <= 0 || Height <= 0) return null;
        var stretch = Width * own.Y / (Height * own.X);
        return stretch is > 1 / MostStretch and < MostStretch
            ? null : $"A picture of {own.X:0} x {own.Y:0} is shown out of proportion, at {Width} x {Height}.";
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    /// <summary>Adds the picture in the way that is set. The border is in pixels of the texture.</summary>
    protected void Draw(Geometry geometry, Material material, Rect uv, Border border)
    {
        geometry.Use(material);
        var first = geometry.VertexCount;
        var shape = new PictureShape(geometry, LocalRect, uv, NaturalSize, Colour.Packed);
        switch (kind)
        {
            case PictureKind.Sliced when !border.IsEmpty: shape.Slice(border); break;
            case PictureKind.Tiled: shape.Tile(); break;
            case PictureKind.Filled when fillDirection == FillDirection.Radial:
                shape.FillRound(Maths.Clamp01(fillAmount), isFillReversed);
                break;
            case PictureKind.Filled:
                shape.Fill(border, Maths.Clamp01(fillAmount), fillDirection == FillDirection.Horizontal, isFillReversed);
                break;
            default: shape.Stretch(); break;
        }
        if (mirroring != Mirroring.None) Mirror(geometry.Vertices[first..]);
    }

    private void Mirror(Span<Vertex> vertices)
    {
        var middle = LocalRect.Centre;
        foreach (ref var vertex in vertices)
        {
            var (x, y, z) = (vertex.Position.X, vertex.Position.Y, vertex.Position.Z);
            if ((mirroring & Mirroring.Horizontal) != 0) x = 2 * middle.X - x;
            if ((mirroring & Mirroring.Vertical) != 0) y = 2 * middle.Y - y;
            vertex.Position = new(x, y, z);
        }
    }
}
