namespace ONYR.Engine;

public enum AnchorTime
{
    /// <summary>Whenever the object is shown.</summary>
    Shown,
    /// <summary>In every frame.</summary>
    Always,
    /// <summary>Once, before the first frame.</summary>
    Start,
}

/// <summary>
/// Pins the widget on its object, or the clip region of its panel, to the edges of another one or of the screen.
/// Two opposite edges stretch it, one moves it, none leaves it.
/// </summary>
public sealed class Anchors : Component
{
    /// <summary>An object with a widget or a clipping panel; none stands for the visible screen.</summary>
    [Authored] public SceneObject? Target { get; set; }
    [Authored] public Anchor? Left { get; set; }
    [Authored] public Anchor? Right { get; set; }
    [Authored] public Anchor? Bottom { get; set; }
    [Authored] public Anchor? Top { get; set; }
    [Authored] public AnchorTime Time { get; set; }

    /// <summary>Stretches it over a target, with distances from its edges.</summary>
    public void AnchorTo(SceneObject? target, float left, float bottom, float right, float top)
    {
        (Target, Left, Bottom, Right, Top) = (target, new(left), new(bottom), new(right), new(top));
        Refresh();
    }

    /// <summary>Anchors here and now.</summary>
    [Callable]
    public void Refresh()
    {
        if (SceneObject.Parent is null) return;
        var panel = GetComponent<Panel>() is { IsClipping: true } clipping ? clipping : null;
        // Panels keep their place and change their clip region, widgets are placed around their parent.
        var around = panel is null ? SceneObject.Parent.Transform : Transform;
        var target = TargetSeenFrom(around);
        var (left, right) = (At(Left, target.X, target.Width, 0), At(Right, target.X, target.Width, 1));
        var (bottom, top) = (At(Bottom, target.Y, target.Height, 0), At(Top, target.Y, target.Height, 1));
        if (panel is not null)
        {
            var (x, y) = (Span(left, right, panel.View.X, panel.View.Width), Span(bottom, top, panel.View.Y, panel.View.Height));
            panel.ClipSize = new(x.Length, y.Length);
            panel.ClipCentre = new Vector2(x.From + x.Length / 2, y.From + y.Length / 2) - panel.ClipOffset;
            return;
        }
        var widget = GetComponent<Widget>();
        var rect = widget?.LocalRect ?? default;
        var (place, scale) = (Transform.LocalPosition, Transform.LocalScale);
        var (across, up) = (Span(left, right, place.X + rect.X * scale.X, rect.Width * scale.X),
            Span(bottom, top, place.Y + rect.Y * scale.Y, rect.Height * scale.Y));
        if (widget is not null)
        {
            if (left is not null && right is not null) widget.Width = (int)MathF.Round(across.Length / scale.X);
            if (bottom is not null && top is not null) widget.Height = (int)MathF.Round(up.Length / scale.Y);
        }
        var pivot = widget?.Pivot.Factor() ?? Vector2.Zero;
        Transform.LocalPosition = new(across.From + across.Length * pivot.X, up.From + up.Length * pivot.Y, place.Z);
    }

    protected internal override void OnEnabled()
    {
        if (Time != AnchorTime.Start) Refresh();
    }

    protected internal override void Started()
    {
        if (Time == AnchorTime.Start) Refresh();
    }

    protected internal override void Animate()
    {
        if (Time == AnchorTime.Always) Refresh();
    }

    private static float? At(Anchor? anchor, float from, float length, float edge) =>
        anchor is { } line ? from + length * (line.Part ?? edge) + line.Offset : null;

    private static (float From, float Length) Span(float? from, float? to, float oldFrom, float length) =>
        from is { } a && to is { } b ? (a, Math.Max(0, b - a)) : from is not null ? (from.Value, length) : to is not null
            ? (to.Value - length, length) : (oldFrom, length);

    private Rect TargetSeenFrom(Transform around)
    {
        var (rect, of) = Target.Exists()
            ? (Target.GetComponent<Panel>() is { IsClipping: true } panel
                ? panel.View : Target.GetComponent<Widget>()?.LocalRect ?? default, Target.Transform)
            : (Rect.Around(Vector2.Zero, new(GameScreen.LayoutWidth, GameScreen.LayoutHeight)), Root);
        var (from, to) = (around.ToLocal(of.FromLocal(new(rect.X, rect.Y, 0))), around.ToLocal(of.FromLocal(new(rect.Right, rect.Top, 0))));
        return Rect.Between(from.X, from.Y, to.X, to.Y);
    }

    private Transform Root
    {
        get
        {
            var at = SceneObject;
            while (at.Parent is { } above) at = above;
            return at.Transform;
        }
    }
}
