namespace Engine.Extensions;

/// <summary>
/// One touch as it is in this frame. The left mouse button is finger 0: while it is held it always counts as moved, by nothing.
/// </summary>
public sealed record TouchInformation(int fingerId, TouchPhase phase, Vector2 position, Vector2 deltaPosition,
    float deltaTime, int tapCount)
{
    public TouchInformation(Touch touch) : this(touch.Id, touch.Phase, touch.Position, touch.Movement, Clock.UnscaledDelta, 1)
    {
        if (!IsMouse(touch)) return;
        deltaPosition = Vector2.Zero;
        if (phase == TouchPhase.Stationary) phase = TouchPhase.Moved;
    }

    internal static bool IsMouse(Touch touch) => touch.Id == 0;
}

/// <summary>Touches and keys of this frame.</summary>
public static partial class InputHelper
{
    public static int TouchCount => Input.Touches.Count;

    /// <summary>Fingers that move in this frame; the mouse is none.</summary>
    public static int SwipeCount => Input.Touches.Count(touch => touch.Phase == TouchPhase.Moved && !TouchInformation.IsMouse(touch));
    public static bool GetKeyDown(Key code) => Input.WasPressed(code);
}
