using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Testing;
using ONYR.Tour;

namespace ONYR.Bench;

/// <summary>Starts the real program as a returning player does, and reads from its log how long each section took.</summary>
internal static class StartBench
{
    private const int Starts = 3;

    /// <summary>
    /// Milliseconds: the notice, the title's animation, six fades and that of the loading window, and the pauses before three downloads.
    /// </summary>
    private const double Intended = 6000 + 2150 + 6 * 200 + 100 + 3 * 100;

    public static void Run(Bench bench)
    {
        using var screen = new VirtualScreen();
        var data = Directory.CreateTempSubdirectory("onyr-bench-").FullName;
        try
        {
            // The first start fetches the content.
            Start(data, screen);
            var starts = Enumerable.Range(0, Starts).Select(_ => Start(data, screen)).ToList();
            foreach (var section in starts[0].Keys)
                Console.WriteLine($"  {section,-50} {starts.Min(start => start[section].Length),5:0} ms");
            bench.Took("start of the process to the title's first screen", 2500, starts.Min(start => start["notice"].End));
            // Much of it are curtains that open and close, and the check for new content between them.
            bench.Took("from that screen's end to the title's picture", 2300,
                starts.Min(start => start["title"].End - start["dismissed"].End));
            // The first way home downloads everything.
            bench.Keeps("most memory on a new player's way to the home", PlayHome(data, screen).Peak, 500, "MB");
            var ways = Enumerable.Range(0, Starts).Select(_ => PlayHome(data, screen)).ToList();
            bench.Keeps("memory that the game alone holds at home", ways.Max(way => way.Memory), 180, "MB");
            Console.WriteLine($"  {"from the tap on the title to the home",-50} {ways.Min(way => way.FromTitle),5:0} ms");
            bench.Took("start to home, beyond intended waits and fades", 1500, ways.Min(way => way.ToTitle + way.FromTitle) - Intended);
        }
        finally { Directory.Delete(data, recursive: true); }
    }

    /// <summary>How long each section took and when it ended, in milliseconds.</summary>
    private static Dictionary<string, (double Length, double End)> Start(string data, VirtualScreen screen)
    {
        using var game = Launch(data, screen);
        try
        {
            var sections = new Dictionary<string, (double, double)>();
            while (!sections.ContainsKey("title"))
            {
                var line = game.StandardError.ReadLine() ?? throw new IOException("The game has ended before its title.");
                if (Regex.Match(line, @"Start: (.+?) +(\d+) ms, +(\d+) ms in all") is { Success: true, Groups: var found })
                    sections[found[1].Value] = (Number(found[2]), Number(found[3]));
            }
            return sections;
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
        }
    }

    /// <summary>
    /// Plays to the home by commands, in real time. Milliseconds until the title can be touched, and from that touch to the home; the
    /// megabytes that the game alone holds when the home has stood for a while, and the most that were in use.
    /// </summary>
    private static (double ToTitle, double FromTitle, double Memory, double Peak) PlayHome(string data, VirtualScreen screen)
    {
        var start = Stopwatch.StartNew();
        using var game = Launch(data, screen, "--control", "live");
        // Its log would stand between the figures.
        game.BeginErrorReadLine();
        try
        {
            Play("service no-tutorial", "reach object TapArea");
            var toTitle = start.Elapsed.TotalMilliseconds;
            Play("press object TapArea", "release object TapArea");
            start.Restart();
            Play("until object HomeTopScreen", "until no object LoadingWindow");
            var fromTitle = start.Elapsed.TotalMilliseconds;
            Play("wait 10");
            game.Refresh();
            return (toTitle, fromTitle, OwnMemory(game) / 1e6, game.PeakWorkingSet64 / 1e6);
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
        }

        void Play(params string[] commands)
        {
            foreach (var command in commands)
            {
                game.StandardInput.WriteLine(command);
                if (game.StandardOutput.ReadLine() is not { } answer || answer.StartsWith("no"))
                    throw new IOException($"{command}: the game has ended, or can't do it.");
            }
        }
    }

    /// <summary>Bytes without the code of libraries and other files, which the system can read again.</summary>
    private static double OwnMemory(Process game) => OperatingSystem.IsLinux()
        ? 1024 * Number(Regex.Match(File.ReadAllText($"/proc/{game.Id}/smaps_rollup"), @"Private_Dirty: +(\d+)").Groups[1])
        : game.PrivateMemorySize64;

    private static Process Launch(string data, VirtualScreen screen, params string[] options)
    {
        var program = new ProcessStartInfo("dotnet", [Repository.Path("artifacts/game/Onyr.Desktop.dll"), "--data", data, .. options]);
        program.RedirectStandardInput = program.RedirectStandardOutput = program.RedirectStandardError = true;
        foreach (var (name, value) in screen.Surroundings) program.Environment[name] = value;
        program.Environment["ONYR_LOG"] = "1";
        return Process.Start(program)!;
    }

    private static double Number(Group digits) => double.Parse(digits.Value);
}
