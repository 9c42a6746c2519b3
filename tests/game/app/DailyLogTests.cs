/*
 * Checks the daily log files, the packed report made from them and the readable sizes. Logger and
 * TolmarLogger are reached through static members, so a test that starts the logging itself also
 * stops it. Files are written to a logs folder below the current data folder and read back from
 * there.
 */
using System;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Engine;
using ONYR.Libraries.Logging;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>
/// The test runner makes a new instance for each test, so each has its own world and disposes of it
/// at the end.
/// </summary>
public sealed class DailyLogTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    /// <summary>
    /// CreateDirectory does nothing to a folder that exists, so each use of the property may make
    /// it.
    /// </summary>
    private static string Logs => Directory.CreateDirectory(Path.Combine(Folders.Current.Data, "logs")).FullName;

    private static string[] Files => [.. Directory.GetFiles(Logs).Select(file => Path.GetFileName(file)).Order()];

    public void Dispose() => world.Dispose();

    [Fact]
    public void ALineGoesToTheFileOfItsDay_AndOldFilesGoAtTheStart()
    {
        // Twelve files with a limit of 10 lose the two oldest, so the first one left is that of
        // the third day.
        for (var day = 1; day <= 12; day++) File.WriteAllText(Path.Combine(Logs, $"Log202401{day:00}.txt"), "");
        Logger.Init("Log", Logs, true, 10);
        Assert.Equal(10, Files.Length);
        Assert.Equal("Log20240103.txt", Files[0]);

        var now = new DateTime(2024, 3, 2, 23, 59, 59, 999);
        // The lambda reads the variable on each call, so changing it below moves the logger's
        // clock.
        Logger.TellTime = () => now;
        Logger.LogWarningFormat("n={0}", 5);
        // One millisecond more is midnight, and the next line belongs in a new file.
        now = now.AddMilliseconds(1);
        Logger.LogError("late");
        Logger.StopLog();
        // A line after StopLog opens the day's file again and is added after what it holds.
        Logger.Log("again");
        Assert.Equal("[2024/03/02 23:59:59.999][Warn]n=5" + Environment.NewLine, File.ReadAllText(Path.Combine(Logs, "Log20240302.txt")));
        Logger.StopLog();
        Assert.Equal(["[2024/03/03 00:00:00.000][Error]late", "[2024/03/03 00:00:00.000][Debug]again"],
            File.ReadAllLines(Path.Combine(Logs, "Log20240303.txt")));
    }

    [Fact]
    public void TheMachineIsReported_AndErrorsWhileLoggingIsOn()
    {
        Debug.IsEnabled = false;
        world.Expect("heard");
        // The first logger stays the instance. The second is gone after a frame.
        var (first, second) = (world.Make<TolmarLogger>(), world.Make<TolmarLogger>());
        world.Frames();
        Log.Error("unheard");
        world.Expect("unheard");
        Debug.IsEnabled = true;
        Log.Exception(new InvalidOperationException("heard"));
        Log.Warning("a warning");

        Assert.Same(first, TolmarLogger.Instance);
        Assert.False(second.Exists());
        var pack = TolmarLogger.CreateAttachmentLogFile("")!;
        Assert.Matches(@"unknown_user_id_\d{8}\.dat$", pack);
        using var text = new StreamReader(new GZipStream(File.OpenRead(pack), CompressionMode.Decompress));
        var lines = text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => Regex.Replace(line.TrimEnd(), @"^\[.{23}\]", "")).ToList();
        Assert.Equal("[Info]---- Application ----", lines[0]);
        // The error stands right after the report's closing line and nothing follows it, so
        // neither the unheard error nor the warning was kept.
        Assert.Equal(["[Info]--------", "[Error]heard"], lines[^2..]);
    }

    [Fact]
    public void AFileThatCantBeReadLeavesNoHalfPack()
    {
        Logger.Init("Log", Logs, true, 10);
        var pack = Path.Combine(Logs, "pack.dat");
        Assert.False(TolmarLogger.PackToFile(pack, [Path.Combine(Logs, "gone.txt")], true));
        Assert.False(File.Exists(pack));
        Logger.StopLog();
        Assert.Contains("[Error]pack.exception : ", File.ReadAllText(Directory.GetFiles(Logs, "*.txt").Single()));
    }

    /// <summary>
    /// Units change at each 1024, so 1536 times 2^20 bytes are 1.5 GB.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023 B")]
    [InlineData(1024, "1 KB")]
    [InlineData(1536L << 20, "1.5 GB")]
    [InlineData(2L << 30, "2 GB")]
    public void SizesAreReadable(long bytes, string text) => Assert.Equal(text, TolmarLogger.GetBytesReadable(bytes));
}
