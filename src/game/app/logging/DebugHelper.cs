using System.Text.Json;
using Core.Extensions;

/// <summary>Coloured messages, and objects as texts.</summary>
public static partial class DebugHelper
{
    public enum DebugColor { RED, GREEN, BLUE, YELLOW, ORANGE, MAGENTA, CYAN, LIME }

    // The limits of a dump: how deep it would go, and the properties of texts and collections that it would pass over.
    public const int RECURSION_MAX = 6;
    public static readonly IReadOnlyList<string> IGNORE_PROPATIES =
        ["Chars", "Length", "Rank", "LongLength", "IsSynchronized", "SyncRoot", "IsFixedSize", "IsReadOnly"];

    private static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    /// <summary>In the log's colour form. An unknown colour leaves the text as it is.</summary>
    public static void LogColor(string text, DebugColor color) =>
        Debug.Log(Enum.IsDefined(color) ? text.Coloring(color.ToString().ToLowerInvariant()) : text);
}
