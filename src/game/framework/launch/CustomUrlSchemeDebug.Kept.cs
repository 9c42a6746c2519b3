using System.Diagnostics;

namespace Engine.Extensions;

/// <summary>
/// Follows how links are read. Links come from outside and may hold a room's number, so the calls are left out of the program
/// unless it is built with the symbol TRACE_LINKS.
/// </summary>
public static class CustomUrlSchemeDebug
{
    private const string Symbol = "TRACE_LINKS";

    [Conditional(Symbol)] public static void Log(object message) => global::Debug.Log(message);
    [Conditional(Symbol)] public static void Warning(object message) => global::Debug.LogWarning(message);
    [Conditional(Symbol)] public static void Error(object message) => global::Debug.LogError(message);
}
