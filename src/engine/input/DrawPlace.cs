/*
 * Decides which of two objects is drawn in front, so that a touch goes to the upper one. Of picks
 * one widget to stand for the object, and IsInFrontOf compares the panels first, then the widgets,
 * then the parentage. The choice is made once, so a place that is kept while the scene changes
 * goes stale.
 */
namespace ONYR.Engine;

/// <summary>
/// Where an object lies among everything that is drawn: at its own widget or, when it has none, just behind what it carries,
/// or else on what carries it.
/// </summary>
internal readonly struct DrawPlace
{
    private readonly SceneObject at;
    private readonly Widget? widget;

    private DrawPlace(SceneObject at, Panel? panel, Widget? widget)
    {
        this.at = at;
        Panel = panel;
        this.widget = widget;
    }

    public Panel? Panel { get; }

    public static DrawPlace Of(SceneObject at)
    {
        var panel = at.GetComponentInParent<Panel>();
        return new(at, panel, at.GetComponent<Widget>() ?? Hindmost(at, null) ?? Carrier(at, panel));
    }

    public bool IsInFrontOf(in DrawPlace other)
    {
        if (Panel != other.Panel)
        {
            if (Panel is null || other.Panel is null) return Panel is not null;
            if (Panel.Queue != other.Panel.Queue) return Panel.Queue > other.Panel.Queue;
            if (Panel.SortingOrder != other.Panel.SortingOrder) return Panel.SortingOrder > other.Panel.SortingOrder;
            return Panel.Order > other.Panel.Order;
        }
        // Without a widget the lowest depth counts, so a widget at depth 0 lies in front.
        var (own, others) = (widget?.Depth ?? int.MinValue, other.widget?.Depth ?? int.MinValue);
        if (own != others) return own > others;
        if (widget != other.widget) return (widget?.Order ?? -1) > (other.widget?.Order ?? -1);
        // Both share one widget or have none: a child beats its ancestors. Unrelated objects each
        // count as in front of the other, so whoever is asked wins.
        for (var above = other.at.Parent; above is not null; above = above.Parent) if (above == at) return false;
        return true;
    }

    /// <summary>
    /// Carries the best find down the tree. An inactive child, or one with its own panel, is
    /// skipped with all below it. Of equal depths the first stays: 5, 3, 3 gives the first 3.
    /// </summary>
    private static Widget? Hindmost(SceneObject at, Widget? found)
    {
        for (var i = 0; i < at.Children.Count; i++)
        {
            var child = at.Children[i];
            if (!child.ActiveInHierarchy || child.GetComponent<Panel>() is not null) continue;
            if (child.GetComponent<Widget>() is { IsActiveAndEnabled: true } widget && (found is null || widget.Depth < found.Depth))
                found = widget;
            found = Hindmost(child, found);
        }
        return found;
    }

    private static Widget? Carrier(SceneObject at, Panel? panel)
    {
        // Stops where the nearest panel changes, since depths are compared only within one panel.
        for (var above = at.Parent; above is not null && above.GetComponentInParent<Panel>() == panel; above = above.Parent)
            if (above.GetComponent<Widget>() is { } widget) return widget;
        return null;
    }
}
