namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Turns two fingers, or the mouse wheel, into a scale between two limits, which the next pinch goes on from.
/// No template has one at present.
/// </summary>
public sealed partial class PinchGesture : ComponentBase
{
    /// <summary>What one step of the wheel adds.</summary>
    internal const float WheelStep = 0.1f;

    private bool isPinching;
    private float lastPinchScale = 1, pinchLength;

    [Authored] public float ScalingSpeed { get; set; } = 1;
    [Authored("scaleMax")] public float PinchMaxScale { get; set; } = 2;
    [Authored("scaleMin")] public float PinchMinScale { get; set; } = 0.1f;

    /// <summary>Tells the middle between the fingers, in pixels.</summary>
    public event Action<Vector2>? OnPinchOperationStart;
    public event Action? OnPinchOperationEnd;
    public event Action<float>? OnPinchScaleChanged;

    protected override void Frame()
    {
        var touches = Input.Touches;
        if (touches.Count < 2)
        {
            if (isPinching) OnPinchOperationEnd?.Invoke();
            isPinching = false;
            if (Input.Wheel != 0) Turn(Input.Wheel);
            return;
        }
        var length = Math.Max(1, Vector2.Distance(touches[0].Position, touches[1].Position));
        if (!isPinching)
        {
            (isPinching, pinchLength) = (true, length);
            OnPinchOperationStart?.Invoke((touches[0].Position + touches[1].Position) / 2);
        }
        Grow(1 - pinchLength / length);
        pinchLength = length;
    }

    private void Turn(float steps)
    {
        OnPinchOperationStart?.Invoke(Input.Pointer);
        Grow(steps * WheelStep);
        OnPinchOperationEnd?.Invoke();
    }

    private void Grow(float by)
    {
        lastPinchScale = Math.Clamp(lastPinchScale + by * ScalingSpeed, PinchMinScale, PinchMaxScale);
        OnPinchScaleChanged?.Invoke(lastPinchScale);
    }
}
