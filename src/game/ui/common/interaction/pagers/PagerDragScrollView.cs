namespace ONYR.UI.Common.Interaction;

/// <summary>A drag area over a vertical list and a sideways pager. The first movement of a drag decides which of the two gets it.</summary>
public sealed class PagerDragScrollView : DragScrollView
{
    private ScrollView? dragged;
    private bool isPagerTurned;
    private bool isEnablePager = true;

    [Authored] public ScrollView? PagerScrollView { get; set; }

    public void EnablePager(bool isEnable) => isEnablePager = isEnable;
    public bool IsDragging() => PagerScrollView.Exists() && PagerScrollView.IsDragging;

    public void CancelPress()
    {
        Press(Scrolled, false);
        Press(PagerScrollView, false);
    }

    /// <summary>A press goes nowhere before the finger moves.</summary>
    public override void OnPress(bool isDown)
    {
        if (!isDown) Press(dragged, false);
        dragged = null;
    }

    public override void OnDrag(Vector2 delta)
    {
        if (!dragged.Exists())
        {
            isPagerTurned = isEnablePager && DragDirection.IsSideways(delta);
            dragged = isPagerTurned ? PagerScrollView : Scrolled;
            Press(dragged, true);
        }
        if (dragged.Exists()) dragged.Drag(delta);
    }

    /// <summary>The wheel turns what was dragged last, at first the list.</summary>
    public override void OnScroll(float delta)
    {
        var view = isPagerTurned ? PagerScrollView : Scrolled;
        if (view.Exists()) view.Scroll(delta);
    }

    private static void Press(ScrollView? view, bool isDown)
    {
        if (view.Exists()) view.Press(isDown);
    }
}
