namespace ONYR.Engine;

/// <summary>Something that is drawn: geometry around its object, at a place in the order of everything that a camera shows.</summary>
public abstract class Renderer : Component, IDrawn
{
    private Material? own;
    private Material? shared;

    /// <summary>
    /// Shared with all that use them; the parts of the geometry take them in order, and the last one for all further parts.
    /// </summary>
    [Authored] public Material[] Materials { get; set; } = [];

    /// <summary>Decides between those of the same queue; higher ones lie in front.</summary>
    [Authored] public int SortingOrder { get; set; }

    /// <summary>The first of the materials.</summary>
    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set => Materials = value is null ? [] : [value, .. Materials.Skip(1)];
    }

    /// <summary>The triangles to draw, in the object's local space.</summary>
    public Geometry Geometry { get; } = new();

    /// <summary>Places it between panels, whose queues are 3000 plus their depth. 0 leaves it to the materials.</summary>
    [Authored] public int QueueBetweenPanels { get; set; }

    /// <summary>The render queue: lower values are drawn first.</summary>
    public virtual int Queue =>
        QueueBetweenPanels != 0 ? QueueBetweenPanels : Material.Exists() ? Material.Queue : Engine.Material.DefaultQueue;

    /// <summary>Whether a camera showed it in the last frame. Known where a component of its object wants to be told.</summary>
    public bool IsVisible { get; internal set; }

    internal int Order { get; set; }

    /// <summary>A camera shows its layer.</summary>
    internal bool IsShown { get; set; }

    /// <summary>The first material as a copy that only this renderer uses. It ends with the renderer.</summary>
    public Material OwnMaterial()
    {
        if (own.Exists() && own == Material) return own;
        own.DestroyNow();
        shared = Material;
        return Material = own = shared?.Copy() ?? new Material();
    }

    /// <summary>Ends the renderer's own copy, if it has one, and draws with the shared material again.</summary>
    public void ReleaseMaterial()
    {
        if (own.Exists() && own == Material) Material = shared;
        own.DestroyNow();
    }

    protected internal override void Destroyed() => own.DestroyNow();

    /// <summary>The geometry is in world space already.</summary>
    internal virtual bool IsInWorld => false;

    /// <summary>Shows nothing outside of it; in world units.</summary>
    internal virtual Rect? Clip => null;

    /// <summary>The same region in pixels of the game's screen.</summary>
    internal virtual Rect? ClipOnScreen(Camera camera)
    {
        if (Clip is not { } region) return null;
        var (a, b) = (camera.WorldToScreen(new(region.X, region.Y, 0)), camera.WorldToScreen(new(region.Right, region.Top, 0)));
        return Rect.Between(a.X, a.Y, b.X, b.Y);
    }

    /// <summary>Where some of its vertices are in the same pixels.</summary>
    private protected Rect Around(ReadOnlySpan<Vertex> vertices, Camera camera)
    {
        var (toWorld, least, most) = (Transform.ToWorld, new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in vertices)
        {
            var at = camera.WorldToScreen(Vector3.Transform(vertex.Position, toWorld));
            (least, most) = (Vector3.Min(least, at), Vector3.Max(most, at));
        }
        return Rect.Between(least.X, least.Y, most.X, most.Y);
    }

    /// <summary>The parts of the clip region's height in which it fades at the upper (X) and the lower (Y) edge.</summary>
    internal virtual Vector2 Fade => default;

    /// <summary>Called before each drawn frame, with the first camera that shows the renderer, to bring the geometry up to date.</summary>
    protected internal virtual void Prepare(Camera camera) { }

    internal Material? MaterialOf(int part, Material? own) =>
        own.Exists() ? own : Materials.Length > 0 ? Materials[Math.Min(part, Materials.Length - 1)] : null;
}
