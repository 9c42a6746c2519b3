using System.IO;
using DailyLog = ONYR.Libraries.Logging.Logger;

namespace ONYR.Libraries.Logging;

/// <summary>
/// Keeps the daily log files: a report on the machine at each start and, while logging is on, every error of the game.
/// Its object belongs into the first scene.
/// </summary>
public sealed partial class TolmarLogger : LogSingleton<TolmarLogger>
{
    private const int SAVE_FILE_NUM = 10;

    private static string LogFilePath => Path.Combine(Folders.Current.Data, "logs");

    public static void Info(object? message) => DailyLog.LogInfo(message);
    public static void Warning(object? message) => DailyLog.LogWarning(message);
    public static void Error(object? message) => DailyLog.LogError(message);

    /// <summary>Takes messages of all levels, for <see cref="Logger"/>.</summary>
    private static void Write(LogMessage message)
    {
        Action<object?> write = message.Level switch
        {
            LogLevel.Error => Error,
            LogLevel.Warning => Warning,
            _ => Info,
        };
        write(message.Text);
        if (message is { Exception: not null, Stack: { } stack }) write(stack);
    }

    protected override void Started()
    {
        Guarded(() => DailyLog.Init("Log", LogFilePath, isAutoFlush: true, SAVE_FILE_NUM));
        StartRoutine(Report());
    }

    private static IEnumerator Report()
    {
        while (Machine.Current.IsOpening) yield return null;
        Guarded(() =>
        {
            foreach (var line in SystemReport.Lines()) Info(line);
        });
    }

    protected override void OnEnabled() => World.Current.Logged += Copy;
    protected override void OnDisabled() => World.Current.Logged -= Copy;

    private static void Copy(LogMessage message)
    {
        if (Debug.IsEnabled && message.Level == LogLevel.Error) Guarded(() => Write(message));
    }

    /// <summary>A full disk must not stop the game, nor make new errors for each one that it can't write.</summary>
    private static void Guarded(Action write)
    {
        try { write(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }
}
