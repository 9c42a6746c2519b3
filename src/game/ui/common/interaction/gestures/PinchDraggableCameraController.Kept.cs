/*
 * Joins a pinch to a draggable camera: each new scale from PinchGesture goes to the drag widget
 * and the target frames, and then the camera is moved back within its range. Setup takes the size
 * of the content at scale 1 and subscribes to the gesture; Release unsubscribes, also on
 * destruction. The drag widget is inactive between the start and the end of a pinch.
 */
namespace ONYR.UI.Common.Interaction;

/// <summary>A view that can be dragged and zoomed by a pinch. The camera stays over what the pinch scales.</summary>
public sealed class PinchDraggableCameraController : ComponentBase
{
    private readonly List<SceneObject> pinchAddedTargetFrames = [];
    private Vector2 viewSize, baseDragRange;

    [Authored] public PinchGesture PinchGesture { get; set; } = null!;
    [Authored] public DraggableCamera DraggableCamera { get; set; } = null!;

    /// <summary>Takes the drags; as large as the content.</summary>
    [Authored] public UIWidget DragWidget { get; set; } = null!;

    /// <summary>The corners of the view.</summary>
    [Authored] public SceneObject ViewLT { get; set; } = null!;
    [Authored] public SceneObject ViewRB { get; set; } = null!;
    [Authored] public SceneObject[] PinchTargetFrames { get; set; } = [];

    public void ApplyScale(Vector3 scale)
    {
        foreach (var frame in PinchTargetFrames.Concat(pinchAddedTargetFrames)) frame.Transform.LocalScale = scale;
    }

    public void ClearPinchTargetFrame() => pinchAddedTargetFrames.Clear();

    /// <summary>
    /// Empties the added frames too. Setup begins with this, so frames have to be added after
    /// Setup, not before it.
    /// </summary>
    public void Release()
    {
        PinchGesture.OnPinchOperationStart -= OnPinchOperationStart;
        PinchGesture.OnPinchOperationEnd -= OnPinchOperationEnd;
        PinchGesture.OnPinchScaleChanged -= OnPinchScaleChanged;
        ClearPinchTargetFrame();
    }

    public void Setup(Vector2 baseDragRange)
    {
        // Without this a second Setup would subscribe the handlers twice.
        Release();
        PinchGesture.OnPinchOperationStart += OnPinchOperationStart;
        PinchGesture.OnPinchOperationEnd += OnPinchOperationEnd;
        PinchGesture.OnPinchScaleChanged += OnPinchScaleChanged;
        // Y grows upwards, so the height is top less bottom: corners at (-300, 200) and (300,
        // -200) give a view of 600 by 400.
        var (corner, other) = (ViewLT.Transform.LocalPosition, ViewRB.Transform.LocalPosition);
        (this.baseDragRange, viewSize) = (baseDragRange, new(other.X - corner.X, corner.Y - other.Y));
        // The content never becomes smaller than the view.
        PinchGesture.PinchMinScale = Math.Max(Maths.Clamp01(viewSize.X / baseDragRange.X), Maths.Clamp01(viewSize.Y / baseDragRange.Y));
        // A Release in the middle of a pinch leaves the widget inactive, as the end of that pinch
        // is no longer heard.
        DragWidget.SceneObject.SetActive(true);
        (DragWidget.Width, DragWidget.Height, DragWidget.Transform.LocalScale) = ((int)baseDragRange.X, (int)baseDragRange.Y, Vector3.One);
        ApplyScale(Vector3.One);
    }

    public void AddPinchTargetFrame(SceneObject frame) => pinchAddedTargetFrames.Add(frame);

    protected override void Destroyed() => Release();

    /// <summary>The fingers of a pinch don't drag.</summary>
    private void OnPinchOperationStart(Vector2 centre) => DragWidget.SceneObject.SetActive(false);
    private void OnPinchOperationEnd() => DragWidget.SceneObject.SetActive(true);

    private void OnPinchScaleChanged(float scale)
    {
        var size = new Vector3(scale, scale, 1);
        DragWidget.Transform.LocalScale = size;
        ApplyScale(size);
        // How far the camera may go from the middle on each axis. A view of 600 by 400 over
        // content of 1200 by 1000 gives at scale 0.75 (900 - 600) / 2 = 150 and (750 - 400) / 2 =
        // 175. The lower bound viewSize keeps half from going below zero, where Math.Clamp would
        // throw.
        var half = (Vector2.Clamp(baseDragRange * scale, viewSize, Vector2.Max(viewSize, baseDragRange)) - viewSize) / 2;
        var place = DraggableCamera.Transform.LocalPosition;
        DraggableCamera.Transform.LocalPosition = new(Math.Clamp(place.X, -half.X, half.X), Math.Clamp(place.Y, -half.Y, half.Y), place.Z);
    }
}
