using System.IO;
using DailyLog = ONYR.Libraries.Logging.Logger;

namespace ONYR.Libraries.Logging;

public partial class DeveloperConsole
{
    [PerWorld] private static partial DeveloperConsole? Made { get; set; }

    /// <summary>Errors that come while it is hidden are not kept. It can be shown once there is a common UI.</summary>
    public static bool IsVisible
    {
        get => Made.Exists() && Made.SceneObject.ActiveSelf;
        set
        {
            if (value && !Made.Exists() && CommonUI.WindowRootTransform is SceneObject root)
                Made = BuiltIn.Load<SceneObject>("System/" + nameof(DeveloperConsole))!.Instantiate(root).GetComponent<DeveloperConsole>()!;
            Made.SetShown(value);
        }
    }

    public static void Clear()
    {
        if (!Made.Exists()) return;
        Made.messages.Clear();
        Made.Text.Text = "";
    }
}

public static partial class Logger
{
    public static void Log(object? message) => Write("[Debug]", message);
    public static void LogFormat(string format, params object?[] args) => Log(string.Format(format, args));
    public static void LogInfoFormat(string format, params object?[] args) => LogInfo(string.Format(format, args));
    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(string.Format(format, args));
    public static void LogErrorFormat(string format, params object?[] args) => LogError(string.Format(format, args));
}

public partial class TolmarLogger
{
    private const string ALTERNATE_EMPTY_USER_ID = "unknown_user_id";

    public static void InfoFormat(string format, params object?[] args) => DailyLog.LogInfoFormat(format, args);
    public static void WarningFormat(string format, params object?[] args) => DailyLog.LogWarningFormat(format, args);
    public static void ErrorFormat(string format, params object?[] args) => DailyLog.LogErrorFormat(format, args);

    /// <summary>Takes messages as the engine's log does; none while nobody keeps the files.</summary>
    public static Action<LogMessage>? Logger => Instance.Exists() ? Write : null;

    public static bool PackToFile(string packFilePath, IReadOnlyList<string> logFiles, bool isCompress) =>
        LogPack.PackToFile(packFilePath, logFiles, isCompress);

    public static byte[]? PackToMemory(IReadOnlyList<string> logFiles, bool isCompress) => LogPack.PackToMemory(logFiles, isCompress);
    public static string GetBytesReadable(long bytes) => SystemReport.GetBytesReadable(bytes);

    /// <summary>Logs stay on the device: no service takes them.</summary>
    public static void UploadLog() { }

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
}
