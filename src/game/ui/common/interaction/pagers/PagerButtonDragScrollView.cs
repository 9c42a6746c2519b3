/*
 * Hands press, drag and wheel input to PagerDragView, which chooses between list and pager;
 * without one the input is dropped, since the base methods are not called.
 */
namespace ONYR.UI.Common.Interaction;

/// <summary>Lets a button on a page pass its drags to the page's drag area.</summary>
public sealed class PagerButtonDragScrollView : DragScrollView, IDragTarget
{
    [Authored] public PagerDragScrollView? PagerDragView { get; set; }

    /// <summary>
    /// Also true when PagerDragView is null: only a view with its pager disabled gives false.
    /// </summary>
    public bool LetsPagesTurn => PagerDragView is not { LetsPagesTurn: false };

    public void CancelPress() => PagerDragView!.CancelPress();

    public override void OnPress(bool isDown)
    {
        if (PagerDragView.Exists()) PagerDragView.OnPress(isDown);
    }

    public override void OnDrag(Vector2 delta)
    {
        if (PagerDragView.Exists()) PagerDragView.OnDrag(delta);
    }

    public override void OnScroll(float delta)
    {
        if (PagerDragView.Exists()) PagerDragView.OnScroll(delta);
    }
}
