namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Lays out the children of the grid on its object one after the other, each with the room that the widgets below it take,
/// so that items of different sizes lie close together. No template has one at present.
/// </summary>
public sealed class OnyrGrid : Component
{
    /// <summary>Lays out before the next picture.</summary>
    [Authored] public bool update { get; set; }

    /// <summary>Between one child and the next.</summary>
    [Authored] public float Space { get; set; }

    /// <summary>None stands for the one on the object.</summary>
    [Authored] public Grid? Grid { get; set; }

    public void Init()
    {
        if (!Grid.Exists()) Grid = GetComponent<Grid>();
    }

    /// <summary>The first child stays at the start.</summary>
    public void Reposition()
    {
        if (!Grid.Exists()) return;
        var (isHorizontal, cursor) = (Grid.Direction == GridDirection.Horizontal, 0f);
        foreach (var child in Grid.Items)
        {
            var (near, far) = Extent(child, isHorizontal);
            var place = cursor == 0 ? 0 : cursor - near;
            if (isHorizontal) child.Transform.SetLocalX(place);
            else child.Transform.SetLocalY(place);
            cursor = place + far + (isHorizontal ? Space : -Space);
        }
    }

    public static float GetWidgetLeft(UIWidget widget) => widget.Transform.LocalPosition.X + widget.LocalRect.X;
    public static float GetWidgetRight(UIWidget widget) => GetWidgetLeft(widget) + widget.Width;
    public static float GetWidgetBottom(UIWidget widget) => widget.Transform.LocalPosition.Y + widget.LocalRect.Y;
    public static float GetWidgetTop(UIWidget widget) => GetWidgetBottom(widget) + widget.Height;

    protected override void Created() => Init();

    protected override void Frame()
    {
        if (!update) return;
        Reposition();
        update = false;
    }

    /// <summary>From left to right, or from top to bottom, seen from the child. Its own widget doesn't count.</summary>
    private static (float Near, float Far) Extent(SceneObject child, bool isHorizontal)
    {
        var (low, high) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var widget in child.GetComponentsInChildren<UIWidget>())
        {
            if (widget.SceneObject == child) continue;
            var offset = 0f;
            for (var at = widget.SceneObject.Parent!; at != child; at = at.Parent!)
                offset += isHorizontal ? at.Transform.LocalPosition.X : at.Transform.LocalPosition.Y;
            low = Math.Min(low, offset + (isHorizontal ? GetWidgetLeft(widget) : GetWidgetBottom(widget)));
            high = Math.Max(high, offset + (isHorizontal ? GetWidgetRight(widget) : GetWidgetTop(widget)));
        }
        if (low > high) return (0, 0);
        return isHorizontal ? (low, high) : (high, low);
    }
}
