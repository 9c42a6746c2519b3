using System.IO;

namespace ONYR.Libraries.Logging;

/// <summary>Writes plain-text log files, one for each day, and keeps the latest.</summary>
public static partial class Logger
{
    private sealed class State : IDisposable
    {
        public string FileName = "", FilePath = "";
        public bool IsAutoFlush;

        /// <summary>Like all of these, replaced by what <see cref="Init"/> is told.</summary>
        public int SaveFileNum = 21;
        public DateTime Today;
        public StreamWriter? Writer;

        public void Dispose()
        {
            // What a full disk didn't take is still to be written.
            try { Writer?.Dispose(); }
            catch (IOException) { }
        }
    }

    private static State Current => World.State<State>();

    public static string FileName => Current.FileName;
    public static string FilePath => Current.FilePath;
    public static bool IsAutoFlush => Current.IsAutoFlush;
    public static int SaveFileNum => Current.SaveFileNum;

    /// <summary>The clock that dates lines and files.</summary>
    [PerWorld] internal static partial Func<DateTime>? TellTime { get; set; }

    internal static DateTime Now => TellTime?.Invoke() ?? Clock.Now;

    /// <summary>Keeps that many files of the folder. A file is opened with the first line.</summary>
    public static void Init(string fileName, string filePath, bool isAutoFlush, int saveFileNum)
    {
        Directory.CreateDirectory(filePath);
        (Current.FileName, Current.FilePath, Current.IsAutoFlush, Current.SaveFileNum) = (fileName, filePath, isAutoFlush, saveFileNum);
        DeleteSaveFiles();
    }

    public static void LogInfo(object? message) => Write("[Info]", message);
    public static void LogWarning(object? message) => Write("[Warn]", message);
    public static void LogError(object? message) => Write("[Error]", message);

    /// <summary>Deletes the oldest files beyond those that are kept, and tells how many went.</summary>
    public static int DeleteSaveFiles()
    {
        var deleted = 0;
        foreach (var file in Directory.GetFiles(FilePath, "*.txt").Order(StringComparer.Ordinal).SkipLast(SaveFileNum))
        {
            try
            {
                File.Delete(file);
                deleted++;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        }
        return deleted;
    }

    /// <summary>Closes the day's file. The next line opens it again.</summary>
    public static void StopLog()
    {
        Current.Writer?.Dispose();
        Current.Writer = null;
    }

    private static void Write(string level, object? message)
    {
        var now = Now;
        if (Current.Writer is null || Current.Today != now.Date)
        {
            StopLog();
            Current.Writer = new StreamWriter(Path.Combine(FilePath, $"{FileName}{now:yyyyMMdd}.txt"),
                append: true)
            { AutoFlush = IsAutoFlush };
            Current.Today = now.Date;
        }
        Current.Writer.WriteLine($"[{now:yyyy/MM/dd HH:mm:ss.fff}]{level}{message}");
    }
}
