using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;

namespace ONYR.Tour;

/// <summary>
/// The running program, which takes commands on its standard input and answers each with a line. "restart" ends it and starts it anew
/// with the files that it has left; "kill" does the same without a word to it.
/// </summary>
internal sealed class Game : IDisposable
{
    /// <summary>The program gives up by itself before; this is for one that hangs.</summary>
    private static readonly TimeSpan longest = TimeSpan.FromMinutes(3);

    private readonly ProcessStartInfo start;
    private readonly string data = Directory.CreateTempSubdirectory("onyr-tour-").FullName;
    private Process process;

    public Game(string program, IReadOnlyDictionary<string, string> surroundings)
    {
        start = new ProcessStartInfo("dotnet", [program, "--control", "--data", data])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        foreach (var (name, value) in surroundings) start.Environment[name] = value;
        process = Start();
    }

    /// <summary>What the program wrote into its log.</summary>
    public List<string> Log { get; } = [];

    /// <summary>None when the command was carried out, else what went wrong.</summary>
    public string? Do(string command)
    {
        if (command is "restart" or "kill")
        {
            if (command == "kill") process.Kill(entireProcessTree: true);
            End();
            process = Start();
            return null;
        }
        try
        {
            process.StandardInput.WriteLine(command);
            process.StandardInput.Flush();
            var answer = process.StandardOutput.ReadLineAsync();
            if (!answer.Wait(longest)) return "The game does not answer.";
            return answer.Result is not { } line ? "The game has ended." : line.StartsWith("ok") ? null : line[3..];
        }
        catch (IOException) { return "The game has ended."; }
    }

    public void Dispose()
    {
        End();
        Directory.Delete(data, recursive: true);
    }

    private Process Start()
    {
        var started = Process.Start(start)!;
        started.ErrorDataReceived += (_, line) =>
        {
            if (line.Data is not { } text) return;
            lock (Log) Log.Add(text);
        };
        started.BeginErrorReadLine();
        return started;
    }

    private void End()
    {
        Do("quit");
        if (!process.WaitForExit(10_000)) process.Kill(entireProcessTree: true);
        process.Dispose();
    }
}
