using System.IO;
using DailyLog = ONYR.Libraries.Logging.Logger;

namespace ONYR.Libraries.Logging;

/// <summary>
/// Keeps the daily log files: a report on the machine at each start and, while logging is on, every error of the game.
/// Its object belongs into the first scene.
/// </summary>
public sealed class TolmarLogger : LogSingleton<TolmarLogger>
{
    private const int SAVE_FILE_NUM = 10;
    private const string ALTERNATE_EMPTY_USER_ID = "unknown_user_id";

    private static string LogFilePath => Path.Combine(Folders.Current.Data, "logs");

    public static void Info(object? message) => DailyLog.LogInfo(message);
    public static void InfoFormat(string format, params object?[] args) => DailyLog.LogInfoFormat(format, args);
    public static void Warning(object? message) => DailyLog.LogWarning(message);
    public static void WarningFormat(string format, params object?[] args) => DailyLog.LogWarningFormat(format, args);
    public static void Error(object? message) => DailyLog.LogError(message);
    public static void ErrorFormat(string format, params object?[] args) => DailyLog.LogErrorFormat(format, args);

    /// <summary>Takes messages as the engine's log does; none while nobody keeps the files.</summary>
    public static Action<LogMessage>? Logger => Instance.Exists() ? Write : null;

    public static bool PackToFile(string packFilePath, IReadOnlyList<string> logFiles, bool isCompress) =>
        LogPack.PackToFile(packFilePath, logFiles, isCompress);
    public static byte[]? PackToMemory(IReadOnlyList<string> logFiles, bool isCompress) => LogPack.PackToMemory(logFiles, isCompress);
    public static string GetBytesReadable(long bytes) => SystemReport.GetBytesReadable(bytes);

    /// <summary>Logs stay on the device: no service takes them.</summary>
    public static void UploadLog() { }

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

    /// <summary>
    /// All log files in one compressed file, for a report to support; none when there are no logs or it can't be written.
    /// </summary>
    public static string? CreateAttachmentLogFile(string? userId)
    {
        if (!Directory.Exists(LogFilePath) || Directory.GetFiles(LogFilePath, "*.txt") is not { Length: > 0 } files) return null;
        var pack = Path.Combine(LogFilePath,
            $"{(string.IsNullOrEmpty(userId) ? ALTERNATE_EMPTY_USER_ID : userId)}_{DailyLog.Now:yyyyMMdd}.dat");
        DailyLog.StopLog();
        return PackToFile(pack, [.. files.Order(StringComparer.Ordinal)], isCompress: true) ? pack : null;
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
