using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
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

    public static void Run(Bench bench)
    {
        using var screen = new VirtualScreen();
        var data = Directory.CreateTempSubdirectory("onyr-bench-").FullName;
        try
        {
            // The first start fetches the content.
            Start(data, screen);
            var starts = Enumerable.Range(0, Starts).Select(_ => Start(data, screen)).ToList();
            foreach (var section in starts[0].Keys) Console.WriteLine($"  {section,-50} {starts.Min(start => start[section].Length),5:0} ms");
            bench.Took("start of the process to the title's first screen", 2500, starts.Min(start => start["notice"].End));
            // Much of it are curtains that open and close, and the check for new content between them.
            bench.Took("from that screen's end to the title's picture", 2300, starts.Min(start => start["title"].End - start["dismissed"].End));
        }
        finally { Directory.Delete(data, recursive: true); }
    }

    /// <summary>How long each section took and when it ended, in milliseconds.</summary>
    private static Dictionary<string, (double Length, double End)> Start(string data, VirtualScreen screen)
    {
        var program = new ProcessStartInfo("dotnet", [Repository.Path("artifacts/game/Onyr.Desktop.dll"), "--data", data]) { RedirectStandardError = true };
        foreach (var (name, value) in screen.Surroundings) program.Environment[name] = value;
        program.Environment["ONYR_LOG"] = "1";
        using var game = Process.Start(program)!;
        try
        {
            var sections = new Dictionary<string, (double, double)>();
            while (!sections.ContainsKey("title"))
            {
                var line = game.StandardError.ReadLine() ?? throw new IOException("The game has ended before its title.");
                if (Regex.Match(line, @"Start: (.+?) +(\d+) ms, +(\d+) ms in all") is { Success: true, Groups: var found }) sections[found[1].Value] = (Number(found[2]), Number(found[3]));
            }
            return sections;
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
        }
    }

    private static double Number(Group digits) => double.Parse(digits.Value, CultureInfo.InvariantCulture);
}
