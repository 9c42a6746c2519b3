namespace ONYR.Engine;

/// <summary>
/// Passes presses, drags and wheel turns on its object to a scroll view of one's choice.
/// Not needed for the views above the object: those get them by themselves.
/// </summary>
public class DragScrollView : Component, IDragTarget
{
    private bool isPressed;

    /// <summary>None stands for the nearest one above.</summary>
    [Authored] public ScrollView? ScrollView { get; set; }

    protected ScrollView? Scrolled => ScrollView.Exists() ? ScrollView : GetComponentInParent<ScrollView>();

    public override void OnPress(bool isDown)
    {
        if (isPressed == isDown) return;
        isPressed = isDown;
        Scrolled?.Press(isDown);
    }

    public override void OnDrag(Vector2 delta) => Scrolled?.Drag(delta);
    public override void OnScroll(float delta) => Scrolled?.Scroll(delta);

    protected internal override void OnDisabled() => OnPress(false);
}
