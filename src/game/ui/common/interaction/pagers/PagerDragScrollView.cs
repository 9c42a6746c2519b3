namespace ONYR.UI.Common.Interaction;

/// <summary>A drag area over a vertical list and a sideways pager. The first movement of a drag decides which of the two gets it.</summary>
public sealed class PagerDragScrollView : DragScrollView, IDragTarget
{
    /// <summary>Sideways for the pager, up and down for the list.</summary>
    public enum ScrollMode { NONE = 0, HORIZONTAL = 1, VERTICAL = 2 }

    private ScrollMode currentScrollMode, lastScrollMode;
    private bool isEnablePager = true;

    [Authored] public ScrollView? PagerScrollView { get; set; }

    public bool LetsPagesTurn => isEnablePager;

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
        if (!isDown && currentScrollMode != ScrollMode.NONE) Press(ViewOf(currentScrollMode), false);
        currentScrollMode = ScrollMode.NONE;
    }

    public override void OnDrag(Vector2 delta)
    {
        if (currentScrollMode == ScrollMode.NONE)
        {
            var isSideways = isEnablePager && DragDirection.IsSideways;
            currentScrollMode = lastScrollMode = isSideways ? ScrollMode.HORIZONTAL : ScrollMode.VERTICAL;
            Press(ViewOf(currentScrollMode), true);
        }
        if (ViewOf(currentScrollMode) is ScrollView view) view.Drag(delta);
    }

    /// <summary>The wheel turns what was dragged last, at first the list.</summary>
    public override void OnScroll(float delta)
    {
        if (ViewOf(lastScrollMode) is ScrollView view) view.Scroll(delta);
    }

    private ScrollView? ViewOf(ScrollMode mode) => mode == ScrollMode.HORIZONTAL ? PagerScrollView : Scrolled;

    private static void Press(ScrollView? view, bool isDown)
    {
        if (view.Exists()) view.Press(isDown);
    }
}
