/*
 * Tells whether a pinch is running, and sets the scale back to 1 or the nearest limit without
 * raising an event.
 */
namespace ONYR.UI.Common.Interaction;

public partial class PinchGesture
{
    public bool IsPinchOperation() => isPinching;
    public void Reset() => (isPinching, lastPinchScale) = (false, Math.Clamp(1, PinchMinScale, PinchMaxScale));
}
