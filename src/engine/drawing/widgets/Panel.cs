namespace ONYR.Engine;

/// <summary>
/// Draws the widgets below it, up to the next panel, as one entry of the draw list. It fades with the panels and widgets above it,
/// and keeps its triangles while nothing in it changes.
/// </summary>
public class Panel : Renderer
{
    private static readonly Comparison<Widget> inOrder = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Order.CompareTo(b.Order);

    private List<Widget> widgets = [];
    private List<Widget> found = [];
    private bool isOrderStale;
    private bool isStale = true;
    private float drawnAlpha = -1;
    private int drawnLooks;

    /// <summary>What <see cref="StillLayers"/> last saw of it, and in how many frames since.</summary>
    internal ulong Look { get; set; }
    internal int StillFrames { get; set; }

    internal Panel? AbovePanel { get; set; }
    internal Widget? AboveWidget { get; set; }

    /// <summary>Higher ones lie in front.</summary>
    [Authored] public int Depth { get; set; }

    [Authored] public float Alpha { get; set; } = 1;

    /// <summary>Shows only what lies within this size; zero shows everything.</summary>
    [Authored] public Vector2 ClipSize { get; set; }
    [Authored] public Vector2 ClipCentre { get; set; }

    /// <summary>Moves the clip region: scrolling moves the panel one way and this the other.</summary>
    [Authored] public Vector2 ClipOffset { get; set; }

    /// <summary>How far before the upper (X) and lower (Y) edge of the clip region its content fades, as a sign that it goes on.</summary>
    public Vector2 Fades { get; set; }

    public bool IsClipping => ClipSize.X > 0 && ClipSize.Y > 0;

    public override int Queue => Engine.Material.DefaultQueue + Depth;

    /// <summary>The region that it shows, around its own position: the clip region, or the whole screen.</summary>
    public Rect View => IsClipping
        ? Rect.Around(ClipCentre + ClipOffset, ClipSize)
        : Rect.Around(Vector2.Zero, new Vector2(GameScreen.LayoutWidth, GameScreen.LayoutHeight));

    public Vector3[] WorldCorners => Corners.InWorld(View, Transform);

    /// <summary>Its widgets, from back to front.</summary>
    public IReadOnlyList<Widget> Widgets
    {
        get
        {
            Settle();
            return widgets;
        }
    }

    /// <summary>Whether a point is inside the clip regions of this panel and of those above it.</summary>
    public bool Shows(Vector3 worldPoint)
    {
        for (var at = this; at is not null; at = at.SceneObject.Parent?.GetComponentInParent<Panel>())
        {
            if (!at.IsClipping) continue;
            var local = at.Transform.ToLocal(worldPoint);
            if (!at.View.Contains(new Vector2(local.X, local.Y))) return false;
        }
        return true;
    }

    internal override bool IsInWorld => true;

    internal override Rect? Clip
    {
        get
        {
            var above = AbovePanel?.Clip;
            if (!IsClipping) return above;
            var view = View;
            var (a, b) = (Transform.FromLocal(new(view.X, view.Y, 0)), Transform.FromLocal(new(view.Right, view.Top, 0)));
            var own = Rect.Between(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
            return above is { } outer ? own.Shared(outer) : own;
        }
    }

    internal override Vector2 Fade => IsClipping ? Fades / ClipSize.Y : AbovePanel?.Fade ?? default;

    /// <summary>Its own opacity times that of what it lies in.</summary>
    internal float WholeAlpha => Alpha * (AbovePanel?.WholeAlpha ?? 1) * AlphaOf(AboveWidget);

    internal void BeginCollecting(Panel? abovePanel, Widget? aboveWidget)
    {
        (AbovePanel, AboveWidget) = (abovePanel, aboveWidget);
        found.Clear();
    }

    internal void Collect(Widget widget, Widget? above)
    {
        if (widget.Above != above) Redraw();
        (widget.Above, widget.DrawnBy) = (above, this);
        found.Add(widget);
    }

    internal void EndCollecting()
    {
        Sort(found);
        if (!found.SequenceEqual(widgets))
        {
            (widgets, found) = (found, widgets);
            Redraw();
        }
        found.Clear();
    }

    /// <summary>Drops the cached geometry, so that a hidden panel doesn't keep the textures of destroyed widgets alive.</summary>
    protected internal override void OnDisabled()
    {
        widgets.Clear();
        Geometry.Clear();
        Redraw();
    }

    internal void Reorder() => isOrderStale = true;

    internal void Redraw() => isStale = true;

    protected internal override void Prepare(Camera camera)
    {
        Settle();
        var looks = World.State<Looks>().Version;
        var alpha = WholeAlpha;
        var isDrawn = !isStale && looks == drawnLooks && alpha == drawnAlpha;
        for (var i = 0; isDrawn && i < widgets.Count; i++) isDrawn = widgets[i].Transform.Version == widgets[i].DrawnVersion;
        if (isDrawn) return;
        (isStale, drawnAlpha, drawnLooks) = (false, alpha, looks);
        Geometry.Clear();
        // The panel moves by whole pixels, so that text, which has to, doesn't tremble on what lies behind it.
        var place = Transform.ToWorld;
        World.State<PixelGrid>().Snap(ref place);
        var shift = place.Translation - Transform.Position;
        for (var i = 0; i < widgets.Count; i++) Draw(widgets[i], shift, alpha, looks);
    }

    private void Draw(Widget widget, Vector3 shift, float alpha, int looks)
    {
        var toWorld = widget.Transform.ToWorld;
        toWorld.Translation += shift;
        widget.DrawnVersion = widget.Transform.Version;
        widget.Settle(ref toWorld);
        // It may have been hidden when the looks changed.
        if (widget.IsShapeStale || widget.DrawnLooks != looks)
        {
            (widget.IsShapeStale, widget.DrawnLooks) = (false, looks);
            widget.Geometry.Clear();
            widget.Draw(widget.Geometry);
        }
        alpha *= AlphaOf(widget.Above);
        if (alpha > 0 && widget.Alpha > 0) Geometry.Append(widget.Geometry, toWorld, alpha);
    }

    private static float AlphaOf(Widget? widget)
    {
        var alpha = 1f;
        for (; widget is not null; widget = widget.Above) alpha *= widget.Alpha;
        return alpha;
    }

    private void Settle()
    {
        World.State<DrawOrder>().Refresh();
        if (!isOrderStale) return;
        isOrderStale = false;
        if (Sort(widgets)) Redraw();
    }

    /// <summary>True when something changed places.</summary>
    private static bool Sort(List<Widget> widgets)
    {
        for (var i = 1; i < widgets.Count; i++)
        {
            if (inOrder(widgets[i - 1], widgets[i]) <= 0) continue;
            widgets.Sort(inOrder);
            return true;
        }
        return false;
    }
}
