using System;
using System.Diagnostics;
using System.IO;
using ONYR.Testing;

namespace ONYR.Bench;

/// <summary>Starts the game as somebody does who has just cloned the project: it is built, and all pictures and sounds are made.</summary>
internal static class FirstPlayBench
{
    public static void Run(Bench bench)
    {
        var folder = Directory.CreateTempSubdirectory("onyr-bench-").FullName;
        try
        {
            var clone = Path.Combine(folder, "clone");
            Do(folder, "git", "clone", "--quiet", Repository.Root, clone);
            var began = Stopwatch.GetTimestamp();
            // The program says how it is called, and ends.
            Do(clone, "bash", "play", "--help");
            bench.Took("first start of a fresh clone", 90_000, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        }
        finally { Directory.Delete(folder, recursive: true); }

        void Do(string place, string program, params string[] arguments)
        {
            var start = new ProcessStartInfo(program, arguments) { WorkingDirectory = place };
            // Nothing is left of earlier builds but the downloaded libraries.
            start.Environment["ONYR_CONTENT_CACHE"] = Path.Combine(folder, "cache");
            using var process = Process.Start(start)!;
            process.WaitForExit();
            if (process.ExitCode != 0) throw new IOException($"{program} {string.Join(' ', arguments)} has failed.");
        }
    }
}
