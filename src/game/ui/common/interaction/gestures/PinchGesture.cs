namespace ONYR.UI.Common.Interaction;

/// <summary>Turns two fingers into a scale between two limits, which the next pinch goes on from.</summary>
public sealed class PinchGesture : ComponentBase
{
    private bool isPinching;
    private float lastPinchScale = 1, pinchLength;

    [Authored] public float ScalingSpeed { get; set; } = 1;
    [Authored("scaleMax")] public float PinchMaxScale { get; set; } = 2;
    [Authored("scaleMin")] public float PinchMinScale { get; set; } = 0.1f;

    /// <summary>With the middle between the fingers, in pixels.</summary>
    public event Action<Vector2>? OnPinchOperationStart;
    public event Action? OnPinchOperationEnd;
    public event Action<float>? OnPinchScaleChanged;

    public bool IsPinchOperation() => isPinching;

    public void Reset() => (isPinching, lastPinchScale) = (false, Math.Clamp(1, PinchMinScale, PinchMaxScale));

    protected override void Frame()
    {
        var touches = Input.Touches;
        if (touches.Count < 2)
        {
            if (isPinching) OnPinchOperationEnd?.Invoke();
            isPinching = false;
            return;
        }
        var length = Math.Max(1, Vector2.Distance(touches[0].Position, touches[1].Position));
        if (!isPinching)
        {
            (isPinching, pinchLength) = (true, length);
            OnPinchOperationStart?.Invoke((touches[0].Position + touches[1].Position) / 2);
        }
        lastPinchScale = Math.Clamp(lastPinchScale + (1 - pinchLength / length) * ScalingSpeed, PinchMinScale, PinchMaxScale);
        pinchLength = length;
        OnPinchScaleChanged?.Invoke(lastPinchScale);
    }
}
