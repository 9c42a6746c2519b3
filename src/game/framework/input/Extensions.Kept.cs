namespace Engine.Extensions;

public static partial class InputHelper
{
    public static TouchInformation[] touches => [.. Input.Touches.Select(touch => new TouchInformation(touch))];
    public static bool GetKey(Key code) => Input.IsHeld(code);

    public static TouchInformation? GetTouch(int index) =>
        index >= 0 && index < Input.Touches.Count ? new TouchInformation(Input.Touches[index]) : null;

    public static TouchInformation? GetTouchAtFinger(int fingerId) => Array.Find(touches, touch => touch.fingerId == fingerId);
}
