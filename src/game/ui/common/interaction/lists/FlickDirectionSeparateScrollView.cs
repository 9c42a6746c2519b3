namespace ONYR.UI.Common.Interaction;

/// <summary>A drag area for a list that tells movements along it from those across: the former scroll the list, the latter are told as a flick.</summary>
public sealed class FlickDirectionSeparateScrollView : DragScrollView
{
    private enum ScrollDirection { NONE = 0, HORIZONTAL = 1, VERTICAL = 2 }

    private ScrollDirection currentScrollDirection, lastScrollDirection;
    private Vector2 deltaSum;

    /// <summary>Called when the finger leaves, with the whole movement in pixels.</summary>
    public Action<float>? OnFlickHorizontal { get; set; }
    public Action<float>? OnFlickVertical { get; set; }

    public void DeleteCallback() => OnFlickHorizontal = OnFlickVertical = null;

    public override void OnPress(bool isDown)
    {
        if (!isDown && currentScrollDirection == ScrollDirection.HORIZONTAL) OnFlickHorizontal?.Invoke(deltaSum.X);
        if (!isDown && currentScrollDirection == ScrollDirection.VERTICAL) OnFlickVertical?.Invoke(deltaSum.Y);
        (deltaSum, currentScrollDirection) = (Vector2.Zero, ScrollDirection.NONE);
        base.OnPress(isDown);
    }

    public override void OnDrag(Vector2 delta)
    {
        if (currentScrollDirection == ScrollDirection.NONE)
            currentScrollDirection = lastScrollDirection = DragDirection.IsSideways(delta) ? ScrollDirection.HORIZONTAL : ScrollDirection.VERTICAL;
        if (Scrolls(currentScrollDirection)) base.OnDrag(delta);
        deltaSum += delta;
    }

    public override void OnScroll(float delta)
    {
        // A wheel also turns before the first drag.
        if (lastScrollDirection == ScrollDirection.NONE || Scrolls(lastScrollDirection)) base.OnScroll(delta);
    }

    /// <summary>A drag that is cut off is no flick.</summary>
    protected override void OnDisabled()
    {
        currentScrollDirection = ScrollDirection.NONE;
        base.OnDisabled();
    }

    private bool Scrolls(ScrollDirection direction) => Scrolled is ScrollView view && view.Movement switch
    {
        ScrollMovement.Horizontal => direction == ScrollDirection.HORIZONTAL,
        ScrollMovement.Vertical => direction == ScrollDirection.VERTICAL,
        _ => false,
    };
}
