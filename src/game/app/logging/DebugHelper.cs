using Core.Extensions;

/// <summary>Coloured messages, and objects as texts.</summary>
public static partial class DebugHelper
{
    public enum DebugColor { RED, GREEN, BLUE, YELLOW, ORANGE, MAGENTA, CYAN, LIME }

    /// <summary>In the log's colour form. An unknown colour leaves the text as it is.</summary>
    public static void LogColor(string text, DebugColor color) =>
        Debug.Log(Enum.IsDefined(color) ? text.Coloring(color.ToString().ToLowerInvariant()) : text);
}
