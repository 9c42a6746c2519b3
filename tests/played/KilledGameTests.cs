using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using ONYR.Data.DataCache;
using ONYR.Server.Storage;
using Xunit;

namespace ONYR.Tests;

/// <summary>Kills the real program, client and server in one process, in the middle of its work.</summary>
public sealed class KilledGameTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("onyr-test-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    /// <summary>Each start is killed a little later than the one before, and the last one finds everything in its place.</summary>
    [Fact]
    public void AStartThatIsKilledAnywhereLosesNothing()
    {
        long? account = null;
        foreach (var moment in (string[])["signup", "暗号キー更新", "set_device_token", "Start: SetupUserAsync", "InitializeDatabaseAsync"])
        {
            PlayUntil(moment);
            using var store = new Store(Path.Combine(data, "server"));
            var accounts = store.OwnersOf<Account>(0L);
            Assert.True(accounts.Count <= 1 && (account is null || accounts.Contains(account.Value)),
                $"Accounts after the kill at \"{moment}\": {string.Join(' ', accounts)}, before: {account}");
            if (accounts.Count == 1) account = accounts[0];
        }
        // An earlier version kept the copy beside the file, which is damaged.
        var preferences = Path.Combine(data, "data", "preferences.json");
        File.Move(Path.Combine(data, "server", "preferences.json.copy"), preferences + ".copy");
        File.WriteAllText(preferences, "?");
        // As after a copy from a disc.
        foreach (var file in Files()) file.IsReadOnly = true;
        PlayUntil("Start: notice");
        Assert.DoesNotContain(Files(), file => file.IsReadOnly);
        Assert.False(File.Exists(preferences + ".copy"));
        // Who needs room on the disk looks for what is large.
        Directory.Delete(Path.Combine(data, "data"), recursive: true);
        PlayUntil("Start: notice");
        using var last = new Store(Path.Combine(data, "server"));
        Assert.Equal([account!.Value], last.OwnersOf<Account>(0L));
        // The account's first day was opened, also when the first call for it was cut off.
        Assert.NotEmpty(last.Find<UserPlayerStatus>(account.Value)!.last_login_time);
        Assert.NotEmpty(last.All<UserUnitData>(account.Value));
    }

    private FileInfo[] Files() => new DirectoryInfo(data).GetFiles("*", SearchOption.AllDirectories);

    /// <summary>As Ctrl+C does, which programs in the background don't hear.</summary>
    [Fact]
    public void ASystemThatEndsTheGameIsObeyed()
    {
        if (OperatingSystem.IsWindows()) return;
        PlayUntil("Start: notice", game =>
        {
            Process.Start("kill", ["-TERM", $"{game.Id}"]).WaitForExit();
            Assert.True(game.WaitForExit(20_000), "The game goes on.");
            Assert.Equal(0, game.ExitCode);
        });
    }

    [Fact]
    public void ASecondGameOnTheSameFilesSaysSoAndEnds() => PlayUntil("signup", first =>
    {
        using var second = Process.Start(first.StartInfo)!;
        Assert.Contains("--data", second.StandardError.ReadLine());
        second.WaitForExit();
        Assert.Equal((1, false), (second.ExitCode, first.HasExited));
    });

    [Fact]
    public void AFolderTooDeepForDatabasesIsNamed()
    {
        if (OperatingSystem.IsWindows()) return;
        var deep = Path.Combine([data, .. Enumerable.Repeat(new string('深', 80), 2)]);
        using var game = Process.Start(StartOf("--data", deep))!;
        Assert.Contains("too long", game.StandardError.ReadLine());
        game.WaitForExit();
        Assert.Equal((1, false), (game.ExitCode, Directory.Exists(Path.Combine(deep, "server"))));
    }

    [Fact]
    public void ANewUsersProgressLiesWhereTheReadmeSays()
    {
        if (!OperatingSystem.IsLinux()) return;
        PlayUntil("signup", isNewUser: true);
        Assert.True(Directory.Exists(Path.Combine(data, ".local/share/Onyr/server")));
    }

    /// <summary>Starts the game, and kills it when its log says these words and what the test does then is over.</summary>
    private void PlayUntil(string moment, Action<Process>? then = null, bool isNewUser = false)
    {
        var start = isNewUser ? StartOf() : StartOf("--data", data);
        if (isNewUser) (start.Environment["HOME"], start.Environment["XDG_DATA_HOME"]) = (data, null);
        using var game = Process.Start(start)!;
        using var patience = new Timer(_ => game.Kill(), null, TimeSpan.FromMinutes(3), Timeout.InfiniteTimeSpan);
        try
        {
            var seen = "";
            while (game.StandardError.ReadLine() is { } line)
            {
                if (line.Contains(moment))
                {
                    then?.Invoke(game);
                    return;
                }
                if (line.StartsWith("Error")) seen += "\n" + line;
            }
            Assert.Fail($"The game ended before \"{moment}\".{seen}");
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
        }
    }

    private static ProcessStartInfo StartOf(params string[] options)
    {
        var program = AppContext.BaseDirectory.Replace(Path.Combine("tests", "played"), Path.Combine("src", "desktop"))
            + "Onyr.Desktop.dll";
        return new("dotnet", [program, "--headless", .. options]) { RedirectStandardError = true, Environment = { ["ONYR_LOG"] = "1" } };
    }
}
