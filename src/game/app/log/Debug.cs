/*
 * Filters messages by a switch and a level kept in the World's state, then passes them to the
 * engine's log. The public methods each ask Passes with the level they need; the generic ones
 * first wrap the message with category, time and user id and then go through the plain ones.
 */
using ONYR.Config;
using Plovak.Brova.Client.Runtime;

/// <summary>
/// The order matters, as Passes compares the values: each level admits itself and those before it.
/// </summary>
public enum DebugLogLevel { Off, Exception, Error, Warning, All }

/// <summary>
/// The logging entry point of the game. It hands messages on to the engine's log when logging is on (ONYR_LOG=1) and the level allows.
/// </summary>
public static class Debug
{
    public const string DEBUG_LOG_LEVEL_KEY = "DebugLogLevelKey";

    private sealed class Switches
    {
        /// <summary>
        /// Read when the Switches object is made; later changes go through the IsEnabled property.
        /// </summary>
        public bool IsEnabled = Setting.Get("ONYR_LOG", "0") == "1";
        public DebugLogLevel Level = DebugLogLevel.All;
    }

    public static bool IsEnabled { get => World.State<Switches>().IsEnabled; set => World.State<Switches>().IsEnabled = value; }
    public static DebugLogLevel LogLevel { get => World.State<Switches>().Level; set => World.State<Switches>().Level = value; }

    public static string DateTimeNow => DateTime.Now.ToString("dd日 HH:mm:ss.fff");

    public static void Log(object? message)
    {
        if (Passes(DebugLogLevel.All)) ONYR.Engine.Log.Info(Text(message));
    }

    public static void LogWarning(object? message)
    {
        if (Passes(DebugLogLevel.Warning)) ONYR.Engine.Log.Warning(Text(message));
    }

    public static void LogError(object? message)
    {
        if (!Passes(DebugLogLevel.Error)) return;
        // An exception given as a message keeps its own form in the log, but still needs level
        // Error, not just Exception.
        if (message is Exception exception) ONYR.Engine.Log.Exception(exception);
        else ONYR.Engine.Log.Error(Text(message));
    }

    public static void LogException(Exception exception)
    {
        if (Passes(DebugLogLevel.Exception)) ONYR.Engine.Log.Exception(exception);
    }

    /// <summary>The same with a category, whose name stands in front.</summary>
    public static void Log<T>(object? message) => Log(Tagged<T>(message));
    public static void LogWarning<T>(object? message) => LogWarning(Tagged<T>(message));
    /// <summary>
    /// Tagging turns an exception into text, so it reaches Log.Error here, not Log.Exception.
    /// </summary>
    public static void LogError<T>(object? message) => LogError(Tagged<T>(message));

    public static long GetUserId() => UserContext.IsInstalledUser ? UserContext.UserId : 0;

    private static bool Passes(DebugLogLevel level)
    {
        var switches = World.State<Switches>();
        // With Level at Warning (3), an error (2) passes and a plain Log (4) does not. Off (0) is
        // below every level asked for.
        return switches.IsEnabled && switches.Level >= level;
    }

    private static string Text(object? message) => message?.ToString() ?? "Null";
    /// <summary>
    /// A null message leaves an empty gap here, where Text would write "Null".
    /// </summary>
    private static string Tagged<T>(object? message) => $"【{typeof(T).Name}】{message}【{DateTimeNow}】【{GetUserId()}】";
}
