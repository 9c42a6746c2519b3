namespace ONYR.UI.Common.Interaction;

/// <summary>A drag area for a list: movements along the list scroll it, those across it are reported as a flick.</summary>
public sealed class FlickDirectionSeparateScrollView : DragScrollView
{
    private enum ScrollDirection { NONE = 0, HORIZONTAL = 1, VERTICAL = 2 }

    private ScrollDirection currentScrollDirection;

    /// <summary>Called when the finger leaves, with the whole movement in pixels.</summary>
    public Action<float>? OnFlickHorizontal { get; set; }
    public Action<float>? OnFlickVertical { get; set; }

    public void DeleteCallback() => OnFlickHorizontal = OnFlickVertical = null;

    public override void OnPress(bool isDown)
    {
        if (!isDown && currentScrollDirection == ScrollDirection.HORIZONTAL) OnFlickHorizontal?.Invoke(Press.Current!.Travel.X);
        if (!isDown && currentScrollDirection == ScrollDirection.VERTICAL) OnFlickVertical?.Invoke(Press.Current!.Travel.Y);
        currentScrollDirection = ScrollDirection.NONE;
        base.OnPress(isDown);
    }

    public override void OnDrag(Vector2 delta)
    {
        if (currentScrollDirection == ScrollDirection.NONE)
            currentScrollDirection = DragDirection.IsSideways ? ScrollDirection.HORIZONTAL : ScrollDirection.VERTICAL;
        if (Scrolls(currentScrollDirection)) base.OnDrag(delta);
    }

    /// <summary>The wheel scrolls the list at any time but during a drag across it.</summary>
    public override void OnScroll(float delta)
    {
        if (currentScrollDirection == ScrollDirection.NONE || Scrolls(currentScrollDirection)) base.OnScroll(delta);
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
