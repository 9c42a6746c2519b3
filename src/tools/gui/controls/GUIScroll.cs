namespace Engine.Extensions;

/// <summary>A vertical scroll view with a surface of its own.</summary>
internal sealed class GUIScroll : GUIControl
{
    private ScrollView view = null!;
    private UIWidget extent = null!;
    private Box rail = null!, bar = null!;
    private float told;

    public GUISurface Inside { get; private set; } = null!;

    public override void SetDepth(int depth) => (Ground.Depth, rail.Depth, bar.Depth) = (depth, depth + 1, depth + 2);

    /// <summary>Goes to the position if the caller has changed it, and returns how far it is scrolled.</summary>
    public float Show(Rect rect, float position, float barWidth, Colour railColour, Colour barColour)
    {
        Place(rect);
        view.Panel.ClipSize = rect.Size;
        view.Panel.Depth = Object.GetComponentInParent<Panel>()!.Depth + 1;
        Move(Inside.Root, new(-rect.Width / 2, rect.Height / 2));
        Move(rail.SceneObject, new((rect.Width - barWidth) / 2, 0));
        rail.SetSize(new(barWidth, rect.Height));
        (bar.Width, bar.Colour, rail.Colour) = ((int)barWidth, barColour, railColour);
        if (position != told)
        {
            view.StopMoving();
            view.Move(new(0, position - view.Transform.LocalPosition.Y));
        }
        return told = view.Transform.LocalPosition.Y;
    }

    public void Close(float contentHeight)
    {
        var size = new Vector2(Ground.Width, MathF.Round(Math.Max(1, contentHeight)));
        if (extent.Width == size.X && extent.Height == size.Y) return;
        extent.SetSize(size);
        view.KeepWithinView(isInstant: true);
        view.UpdateBars();
    }

    protected override void Build()
    {
        // Only its size counts. A clear colour would pass its alpha on to all that is inside.
        Ground.Enabled = false;
        view = Child(Object, "View").AddComponent<ScrollView>();
        view.Effect = DragEffect.Momentum;
        Inside = new(Child(view.SceneObject, "Content"));
        extent = Inside.Root.AddComponent<UIWidget>();
        extent.Pivot = Pivot.TopLeft;
        // In front of the view, which would take its touches.
        var front = Child(Object, "Front");
        front.AddComponent<Panel>().Depth = Object.GetComponentInParent<Panel>()!.Depth + 2;
        rail = Child(front, "Rail").AddComponent<Box>();
        rail.SceneObject.AddComponent<TouchArea>();
        bar = Child(rail.SceneObject, "Bar").AddComponent<Box>();
        var scrollBar = rail.SceneObject.AddComponent<ScrollBar>();
        (scrollBar.Bar, scrollBar.IsVertical, view.VerticalBar) = (bar, true, scrollBar);
    }
}
