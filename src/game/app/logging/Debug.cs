/// <summary>
/// The game's way to the log. It hands nothing on while it is off, as it is for players (ONYR_LOG=1 turns it on);
/// then the level decides. Messages of a category carry its name, the time and the user id.
/// </summary>
public static partial class Debug
{
    public const string DEBUG_LOG_LEVEL_KEY = "DebugLogLevelKey";

    private sealed class State
    {
        public bool IsEnabled = World.Current.WantsFullLog || Setting.Get("ONYR_LOG", "0") == "1";
        public DebugLogLevel Level = DebugLogLevel.All;
    }

    private static State Now => World.State<State>();

    public static bool IsEnabled { get => Now.IsEnabled; set => Now.IsEnabled = value; }
    public static DebugLogLevel LogLevel { get => Now.Level; set => Now.Level = value; }

    /// <summary>What the player's files say; all messages without them.</summary>
    public static DebugLogLevel GetDebugLogLevel() => (DebugLogLevel)CustomPlayerPrefs.GetInt(DEBUG_LOG_LEVEL_KEY, (int)DebugLogLevel.All);

    public static string DateTimeNow => Clock.Now.ToString("dd日 HH:mm:ss.fff");

    /// <summary>The player whom a developer stands in for, else the signed-up one, else 0.</summary>
    public static long GetUserId() =>
        DeveloperSettings.DummyUserId is not 0 and var substitute ? substitute : UserContext.IsInstalledUser ? UserContext.UserId : 0;

    // The context is what the message is about. Nobody reads it at present.
    public static void Log(object? message, object? context = null) =>
        Write(DebugLogLevel.All, ONYR.Engine.LogLevel.Info, message, context);
    public static void LogWarning(object? message, object? context = null) =>
        Write(DebugLogLevel.Warning, ONYR.Engine.LogLevel.Warning, message, context);
    public static void LogError(object? message, object? context = null) =>
        Write(DebugLogLevel.Error, ONYR.Engine.LogLevel.Error, message, context);

    public static void LogException(Exception exception, object? context = null)
    {
        if (Passes(DebugLogLevel.Exception))
            ONYR.Engine.Log.Write(new(ONYR.Engine.LogLevel.Error, exception.Message, exception, exception.StackTrace, context));
    }

    public static void Log<T>(object? message) => Log(Tagged<T>(message));
    public static void LogWarning<T>(object? message) => LogWarning(Tagged<T>(message));
    public static void LogError<T>(object? message) => LogError(Tagged<T>(message));

    private static string Tagged<T>(object? message) => $"【{typeof(T).Name}】{message}【{DateTimeNow}】【{GetUserId()}】";

    private static bool Passes(DebugLogLevel needed) => IsEnabled && LogLevel >= needed;

    private static void Write(DebugLogLevel needed, LogLevel level, object? message, object? context)
    {
        if (Passes(needed)) ONYR.Engine.Log.Write(new(level, $"{message}", Context: context));
    }
}
