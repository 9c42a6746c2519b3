using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading.Tasks;

namespace ONYR.Tour;

/// <summary>
/// The running program, which takes commands on its standard input and answers each with a line. "restart" ends it and starts it anew
/// with the files that it has left; "crash" does the same without asking it.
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
        if (command.StartsWith("memory below ")) return CheckMemory(int.Parse(command["memory below ".Length..], CultureInfo.InvariantCulture));
        if (command is not ("restart" or "crash")) return Send(command);
        if (command == "crash") process.Kill(entireProcessTree: true);
        End();
        process = Start();
        return null;
    }

    /// <summary>Counts what the program itself holds, and not the libraries' files, which the system shares and can drop.</summary>
    private string? CheckMemory(int most)
    {
        var used = File.ReadLines($"/proc/{process.Id}/status").Where(line => line.StartsWith("RssAnon:") || line.StartsWith("RssShmem:"))
            .Sum(line => int.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1], CultureInfo.InvariantCulture)) >> 10;
        return used < most ? null : $"The program holds {used} MB.";
    }

    private string? Send(string command)
    {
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
        Send("quit");
        if (!process.WaitForExit(10_000)) process.Kill(entireProcessTree: true);
        process.Dispose();
    }
}
