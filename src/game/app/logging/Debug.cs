/// <summary>
/// The game's way to the log. It hands nothing on while it is off, as it is for players (ONYR_LOG=1 turns it on);
/// then the level decides. Messages of a category carry its name, the time and the user id.
/// </summary>
public static class Debug
{
    public const string DEBUG_LOG_LEVEL_KEY = "DebugLogLevelKey";

    private sealed class State
    {
        public bool IsEnabled = Setting.Get("ONYR_LOG", "0") == "1";
        public DebugLogLevel Level = DebugLogLevel.All;
    }

    private static State Now => World.State<State>();

    public static bool IsEnabled { get => Now.IsEnabled; set => Now.IsEnabled = value; }
    public static DebugLogLevel LogLevel { get => Now.Level; set => Now.Level = value; }

    /// <summary>What the player's files say; all messages without them.</summary>
    public static DebugLogLevel GetDebugLogLevel() => (DebugLogLevel)CustomPlayerPrefs.GetInt(DEBUG_LOG_LEVEL_KEY, (int)DebugLogLevel.All);

    public static string DateTimeNow => DateTime.Now.ToString("dd日 HH:mm:ss.fff");

    /// <summary>The signed-up player, or 0.</summary>
    public static long GetUserId() => UserContext.IsInstalledUser ? UserContext.UserId : 0;

    public static void Log(object? message) => Write(DebugLogLevel.All, new(ONYR.Engine.LogLevel.Info, $"{message}"));
    public static void LogWarning(object? message) => Write(DebugLogLevel.Warning, new(ONYR.Engine.LogLevel.Warning, $"{message}"));
    public static void LogError(object? message) => Write(DebugLogLevel.Error, new(ONYR.Engine.LogLevel.Error, $"{message}"));

    public static void LogException(Exception exception) =>
        Write(DebugLogLevel.Exception, new(ONYR.Engine.LogLevel.Error, exception.Message, exception, exception.StackTrace));

    public static void Log<T>(object? message) => Log(Tagged<T>(message));
    public static void LogWarning<T>(object? message) => LogWarning(Tagged<T>(message));
    public static void LogError<T>(object? message) => LogError(Tagged<T>(message));

    private static string Tagged<T>(object? message) => $"【{typeof(T).Name}】{message}【{DateTimeNow}】【{GetUserId()}】";

    private static void Write(DebugLogLevel needed, LogMessage message)
    {
        if (IsEnabled && LogLevel >= needed) ONYR.Engine.Log.Write(message);
    }
}
