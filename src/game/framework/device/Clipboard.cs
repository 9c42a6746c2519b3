/*
 * Passes text to the clipboard by assigning the engine's input property.
 */
namespace Engine.Extensions;

public static partial class Clipboard
{
    public static void SetText(string text) => Input.Clipboard = text;
}
