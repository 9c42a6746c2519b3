using System.Text.Json;
using ONYR.Libraries.Logging;

public static partial class Debug
{
    public static void DrawLine(Vector3 start, Vector3 end, Colour? color = null, float duration = 0, bool depthTest = true)
    {
        if (IsEnabled) DebugLines.Add(start, end, color ?? Colour.White, duration, depthTest);
    }

    public static void DrawRay(Vector3 start, Vector3 direction, Colour? color = null, float duration = 0, bool depthTest = true) =>
        DrawLine(start, start + direction, color, duration, depthTest);

    /// <summary>Halts the game in a debugger, if there is one.</summary>
    public static void Break()
    {
        if (IsEnabled && System.Diagnostics.Debugger.IsAttached) System.Diagnostics.Debugger.Break();
    }

    public static void DebugBreak() => Break();

    /// <summary>Shows errors over the game as they come, also while the log is off.</summary>
    public static bool developerConsoleVisible { get => DeveloperConsole.IsVisible; set => DeveloperConsole.IsVisible = value; }

    public static void ClearDeveloperConsole()
    {
        if (IsEnabled) DeveloperConsole.Clear();
    }
}

public static partial class DebugHelper
{
    // The limits of a dump: how deep it would go, and the properties of texts and collections that it would pass over.
    public const int RECURSION_MAX = 6;
    public static readonly IReadOnlyList<string> IGNORE_PROPATIES =
        ["Chars", "Length", "Rank", "LongLength", "IsSynchronized", "SyncRoot", "IsFixedSize", "IsReadOnly"];

    private static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    public static string Json(object? target) => JsonSerializer.Serialize(target, format);

    /// <summary>Checks nothing. What reports a mistake is <see cref="Debug.LogError(object?, object?)"/>.</summary>
    public static void Assert(bool condition, string? message = null) { }

    public static string VarDump(object? target) => VarDumpRecursion(target, 0);
    public static string VarDumpRecursion(object? target, int depth) => "";
}

public partial class PrefixedDebug<T>
{
    public static void Warning(object? message) => Debug.LogWarning(prefix + message);
    public static void Error(object? message) => Debug.LogError(prefix + message);

    /// <summary>Silent: what is bought and sent stays out of the log.</summary>
    public static void VarDump(object? target) { }
}
