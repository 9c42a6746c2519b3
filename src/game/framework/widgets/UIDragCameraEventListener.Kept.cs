/*
 * Passes the presses, drags and scrolls that reach this object on to the camera it names. Each of
 * the three kinds has its own switch, read anew at the event, so one can be turned off without
 * touching the others; without an existing camera the event is dropped.
 */
namespace Widget.Extensions;

/// <summary>Lets a player move a camera by dragging this object.</summary>
public sealed class UIDragCameraEventListener : ComponentBase, IDragTarget
{
    [Authored] public DraggableCamera? DraggableCamera { get; set; }
    [Authored] public bool IsEnablePress { get; set; } = true;
    [Authored] public bool IsEnableDrag { get; set; } = true;
    [Authored] public bool IsEnableScroll { get; set; } = true;

    public override void OnPress(bool isDown)
    {
        if (IsEnablePress && DraggableCamera.Exists()) DraggableCamera.Press(isDown);
    }

    public override void OnDrag(Vector2 delta)
    {
        if (IsEnableDrag && DraggableCamera.Exists()) DraggableCamera.Drag(delta);
    }

    public override void OnScroll(float delta)
    {
        if (IsEnableScroll && DraggableCamera.Exists()) DraggableCamera.Scroll(delta);
    }
}
