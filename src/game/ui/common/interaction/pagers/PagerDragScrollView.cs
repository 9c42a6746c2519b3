namespace ONYR.UI.Common.Interaction;

/// <summary>A drag area over a vertical list and a sideways pager. The first movement of a drag decides which of the two gets it.</summary>
public sealed class PagerDragScrollView : DragScrollView
{
    private enum ScrollMode { NONE = 0, HORIZONTAL = 1, VERTICAL = 2 }

    private ScrollMode currentScrollMode, lastScrollMode = ScrollMode.VERTICAL;
    private bool isEnablePager = true;

    [Authored] public ScrollView? PagerScrollView { get; set; }

    public void EnablePager(bool isEnable) => isEnablePager = isEnable;
    public bool IsDragging() => PagerScrollView is { IsDragging: true };

    public void CancelPress()
    {
        Scrolled?.Press(false);
        PagerScrollView?.Press(false);
    }

    public override void OnPress(bool isDown)
    {
        if (!isDown) ViewOf(currentScrollMode)?.Press(false);
        currentScrollMode = ScrollMode.NONE;
    }

    public override void OnDrag(Vector2 delta)
    {
        if (currentScrollMode == ScrollMode.NONE)
        {
            currentScrollMode = lastScrollMode = isEnablePager && DragDirection.IsSideways(delta) ? ScrollMode.HORIZONTAL : ScrollMode.VERTICAL;
            ViewOf(currentScrollMode)?.Press(true);
        }
        ViewOf(currentScrollMode)?.Drag(delta);
    }

    public override void OnScroll(float delta) => ViewOf(lastScrollMode)?.Scroll(delta);

    private ScrollView? ViewOf(ScrollMode mode) => mode switch
    {
        ScrollMode.HORIZONTAL => PagerScrollView,
        ScrollMode.VERTICAL => Scrolled,
        _ => null,
    };
}
