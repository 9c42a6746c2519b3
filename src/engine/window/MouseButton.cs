namespace ONYR.Engine;

/// <summary>A mouse button beside the left one, which counts as a touch.</summary>
public sealed class MouseButton
{
    private bool pressed;

    /// <summary>Set by the window, or by whoever stands in for the player.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            pressed |= value && !field;
            field = value;
        }
    }

    /// <summary>The button went down in this frame, even if it is up again.</summary>
    public bool WasPressed { get; private set; }

    internal void Advance() => (WasPressed, pressed) = (pressed, false);
}
