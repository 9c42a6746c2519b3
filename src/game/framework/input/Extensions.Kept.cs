namespace Engine.Extensions;

/// <summary>
/// One touch as it is in this frame. The left mouse button is finger 0: while it is held it always counts as moved, by nothing.
/// </summary>
public sealed record TouchInformation(int fingerId, TouchPhase phase, Vector2 position, Vector2 deltaPosition,
    float deltaTime, int tapCount)
{
    public TouchInformation(Touch touch) : this(touch.Id, touch.Phase, touch.Position, touch.Movement, Clock.UnscaledDelta, 1)
    {
        if (touch.Id != 0) return;
        deltaPosition = Vector2.Zero;
        if (phase == TouchPhase.Stationary) phase = TouchPhase.Moved;
    }
}

public static partial class InputHelper
{
    public static TouchInformation[] touches => [.. Input.Touches.Select(touch => new TouchInformation(touch))];
    public static bool GetKey(Key code) => Input.IsHeld(code);

    public static TouchInformation? GetTouch(int index) =>
        index >= 0 && index < Input.Touches.Count ? new TouchInformation(Input.Touches[index]) : null;

    public static TouchInformation? GetTouchAtFinger(int fingerId) => Array.Find(touches, touch => touch.fingerId == fingerId);
}
