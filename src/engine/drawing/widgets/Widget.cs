namespace ONYR.Engine;

/// <summary>
/// A rectangle of a screen, in layout units. It is drawn by the nearest panel above it, in order of depth, and fades with the widgets above
/// it. By itself it shows nothing.
/// </summary>
public class Widget : Component, IDrawn
{
    private int width = 100;
    private int height = 100;
    private Pivot pivot = Pivot.Center;
    private int depth;
    private Colour colour = Colour.White;

    /// <summary>What it shows, around its own position. Brought up to date by its panel.</summary>
    internal Geometry Geometry { get; } = new();
    internal bool IsShapeStale { get; set; } = true;
    internal Panel? DrawnBy { get; set; }
    internal Widget? Above { get; set; }
    internal int Order { get; set; }
    internal int DrawnVersion { get; set; } = -1;
    internal int DrawnLooks { get; set; }

    [Authored]
    public int Width
    {
        get
        {
            Measure();
            return width;
        }
        set
        {
            value = Math.Max(0, value);
            if (width == value) return;
            width = value;
            Resized();
        }
    }

    [Authored]
    public int Height
    {
        get
        {
            Measure();
            return height;
        }
        set
        {
            value = Math.Max(0, value);
            if (height == value) return;
            height = value;
            Resized();
        }
    }

    /// <summary>Setting it moves the rectangle, not the object. See <see cref="MovePivot"/>.</summary>
    [Authored]
    public Pivot Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            Resized();
        }
    }

    /// <summary>Higher ones lie in front of the others in their panel.</summary>
    [Authored]
    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            DrawnBy?.Reorder();
        }
    }

    [Authored]
    public Colour Colour
    {
        get => colour;
        set
        {
            if (colour == value) return;
            colour = value;
            Changed();
        }
    }

    public float Alpha
    {
        get => colour.A;
        set => Colour = colour.WithAlpha(value);
    }

    public Panel? Panel => GetComponentInParent<Panel>();

    /// <summary>The rectangle around the object's own position.</summary>
    public Rect LocalRect
    {
        get
        {
            var factor = pivot.Factor();
            Measure();
            return new(-factor.X * width, -factor.Y * height, width, height);
        }
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public Vector3[] WorldCorners => Corners.InWorld(LocalRect, Transform);

    /// <summary>Sets the pivot and moves the object, so that the rectangle stays where it is.</summary>
    public void MovePivot(Pivot to)
    {
        var move = (to.Factor() - pivot.Factor()) * LocalRect.Size;
        Pivot = to;
        Transform.LocalPosition += Vector3.Transform(new Vector3(move, 0) * Transform.LocalScale, Transform.LocalRotation);
    }

    public void SetSize(Vector2 size) => (Width, Height) = ((int)MathF.Round(size.X), (int)MathF.Round(size.Y));

    /// <summary>Marks the widget as dirty, so that its panel rebuilds it.</summary>
    protected void Changed()
    {
        IsShapeStale = true;
        DrawnBy?.Redraw();
    }

    protected virtual void Resized() => Changed();

    /// <summary>The size as it was set, without measuring.</summary>
    protected int OwnWidth => width;
    protected int OwnHeight => height;

    /// <summary>Takes a size that follows from what the widget shows.</summary>
    protected void TakeSize(int width, int height) => (this.width, this.height) = (width, height);

    /// <summary>Called before the size is read, for widgets whose size follows from what they show.</summary>
    protected virtual void Measure() { }

    /// <summary>Called with the place at which the widget is about to be drawn.</summary>
    protected internal virtual void Settle(ref Matrix4x4 toWorld) { }

    /// <summary>Adds what the widget shows, around its own position and in its own colour.</summary>
    protected internal virtual void Draw(Geometry geometry) { }
}
