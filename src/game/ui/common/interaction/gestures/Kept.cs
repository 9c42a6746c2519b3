namespace ONYR.UI.Common.Interaction;

public partial class PinchDraggableCameraController
{
    public void Setup(Vector2 baseDragRange)
    {
        Release();
        PinchGesture.OnPinchOperationStart += OnPinchOperationStart;
        PinchGesture.OnPinchOperationEnd += OnPinchOperationEnd;
        PinchGesture.OnPinchScaleChanged += OnPinchScaleChanged;
        var (corner, other) = (ViewLT.Transform.LocalPosition, ViewRB.Transform.LocalPosition);
        (this.baseDragRange, viewSize) = (baseDragRange, new(other.X - corner.X, corner.Y - other.Y));
        // The content never becomes smaller than the view.
        PinchGesture.PinchMinScale = Math.Max(Maths.Clamp01(viewSize.X / baseDragRange.X), Maths.Clamp01(viewSize.Y / baseDragRange.Y));
        DragWidget.SceneObject.SetActive(true);
        (DragWidget.Width, DragWidget.Height, DragWidget.Transform.LocalScale) = ((int)baseDragRange.X, (int)baseDragRange.Y, Vector3.One);
        ApplyScale(Vector3.One);
    }

    public void AddPinchTargetFrame(SceneObject frame) => pinchAddedTargetFrames.Add(frame);
}

public partial class PinchGesture
{
    public bool IsPinchOperation() => isPinching;
    public void Reset() => (isPinching, lastPinchScale) = (false, Math.Clamp(1, PinchMinScale, PinchMaxScale));
}
