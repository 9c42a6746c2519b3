namespace Engine.Extensions;

/// <summary>Touches and keys of this frame.</summary>
public static partial class InputHelper
{
    public static int TouchCount => Input.Touches.Count;

    /// <summary>Fingers that move in this frame. The touch 0 is the mouse, and doesn't count.</summary>
    public static int SwipeCount => Input.Touches.Count(touch => touch.Phase == TouchPhase.Moved && touch.Id != 0);
    public static bool GetKeyDown(Key code) => Input.WasPressed(code);
}
