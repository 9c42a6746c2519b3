namespace ONYR.Engine;

/// <summary>What the player does in this frame.</summary>
public static class Input
{
    private static InputState Now => World.State<InputState>();

    /// <summary>The touches of this frame, the oldest first. One that ends is in the list once more with its last phase.</summary>
    public static IReadOnlyList<Touch> Touches => Now.Touches;

    /// <summary>Where the mouse is, also while no button is held.</summary>
    public static Vector2 Pointer => Now.Pointer;

    /// <summary>How far the wheel turned in this frame; away from the player is positive.</summary>
    public static float Wheel => Now.Wheel;

    /// <summary>The keys that went down in this frame in their order; one that is held comes again and again.</summary>
    public static IReadOnlyList<Key> Pressed => Now.Pressed;

    public static bool IsHeld(Key key) => Now.IsHeld(key);

    /// <summary>Whether the key went down in this frame; repeats of a held one don't count.</summary>
    public static bool WasPressed(Key key) => Now.WasPressed(key);

    public static MouseButton RightButton => Now.RightButton;
    public static MouseButton MiddleButton => Now.MiddleButton;

    /// <summary>The text that was typed in this frame, after the system's input method.</summary>
    public static string Typed => Now.Typed;

    /// <summary>Text that the input method is still composing; it is shown, but not yet typed.</summary>
    public static Composition Composition => Now.Composition;

    /// <summary>Text that was copied in any program.</summary>
    public static string Clipboard
    {
        get => Now.Clipboard.Read();
        set => Now.Clipboard.Write(value);
    }

    /// <summary>
    /// The place of the text field that takes text, in pixels of the game's screen, so that the input method can open beside it.
    /// None while no field does: then keys compose nothing.
    /// </summary>
    public static Rect? TextField
    {
        get => Now.TextField;
        set => Now.TextField = value;
    }
}

/// <summary>Text that the input method is still composing, with the place of the caret in it.</summary>
public readonly record struct Composition(string Text, int Caret)
{
    public static readonly Composition None = new("", 0);
}
