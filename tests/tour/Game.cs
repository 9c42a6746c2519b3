using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace ONYR.Tour;

/// <summary>
/// The running program, which takes commands on its standard input and answers each with a line. "restart" ends it and starts it anew
/// with the files that it has left; "crash" does the same without asking it, and "host" with its server open to a guest.
/// "dev [SCENE] [OPTIONS]" goes on in the developers' program; with "--content COPY" on a copy of the content, which it may change.
/// </summary>
internal sealed class Game : IDisposable
{
    /// <summary>The program gives up by itself before; this is for one that hangs.</summary>
    private static readonly TimeSpan longest = TimeSpan.FromMinutes(3);

    private const int FramesAtOnce = 6;

    private readonly ProcessStartInfo start;
    private readonly string data = Directory.CreateTempSubdirectory("onyr-tour-").FullName;
    private Process? running;

    /// <summary>The program that it runs, and the tool scene in which that begins.</summary>
    private string[] launch;

    public Game(string[] launch, IReadOnlyDictionary<string, string> surroundings, params string[] options)
    {
        this.launch = launch;
        start = new ProcessStartInfo("dotnet", [.. launch, "--control", "--data", data, .. options])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            StandardInputEncoding = new UTF8Encoding(false),
            StandardOutputEncoding = Encoding.UTF8,
            StandardErrorEncoding = Encoding.UTF8,
        };
        foreach (var (name, value) in surroundings) start.Environment[name] = value;
    }

    /// <summary>It starts with the first command that needs it.</summary>
    private Process Process => running ??= Start();

    /// <summary>It leaves the processors to games that others wait for.</summary>
    public bool Yields { get; init; }

    /// <summary>The processor time that the running program has used.</summary>
    public TimeSpan Work => Process.TotalProcessorTime;

    /// <summary>What the program wrote into its log.</summary>
    public List<string> Log { get; } = [];

    /// <summary>The game that it plays with. Both get the same number of frames, whichever of them a command goes to.</summary>
    public Game? Partner { get; private set; }

    /// <summary>Starts the same program again, which joins this one's server by the line that this one has printed.</summary>
    public Game Invite(IReadOnlyDictionary<string, string> surroundings)
    {
        const string lead = "./play --join ";
        string? line = null;
        Send("wait 0", null);
        SpinWait.SpinUntil(() =>
        {
            lock (Log) return (line = Log.Find(text => text.StartsWith(lead))) is not null;
        }, longest);
        Partner = new(launch, surroundings, "--join", line![lead.Length..]) { Partner = this };
        Send("pace " + FramesAtOnce, null);
        Partner.Send("pace " + FramesAtOnce, null);
        return Partner;
    }

    /// <summary>None when the command was carried out, else what went wrong.</summary>
    public string? Do(string command)
    {
        if (command.StartsWith("memory below "))
            return CheckMemory(int.Parse(command["memory below ".Length..]));
        if (command.Split(' ') is ["dev", .. var words]) return StartTools(words);
        if (command is not ("restart" or "crash" or "host")) return Send(command, Partner);
        if (command == "host") Array.ForEach(["--host", "0"], start.ArgumentList.Add);
        if (command == "crash") Process.Kill(entireProcessTree: true);
        End();
        return Partner is null ? null : Send("pace " + FramesAtOnce, null);
    }

    private string? StartTools(string[] words)
    {
        End();
        var tools = AppContext.BaseDirectory.Replace(Path.Combine("tests", "tour"), Path.Combine("src", "tools")) + "Onyr.Tools.dll";
        if (Array.IndexOf(words, "COPY") is >= 0 and var copy) words[copy] = CopyOfContent();
        launch = [tools, .. words.TakeWhile(word => word[0] != '-')];
        start.ArgumentList.Clear();
        Array.ForEach([tools, .. words, "--control", "--data", data], start.ArgumentList.Add);
        return Send("wait 0", null);
    }

    private string CopyOfContent()
    {
        var project = AppContext.BaseDirectory[..AppContext.BaseDirectory.LastIndexOf(Path.Combine("tests", "tour"))];
        foreach (var file in Directory.GetFiles(Path.Combine(project, "content"), "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(data, Path.GetRelativePath(project, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
        return Path.Combine(data, "content");
    }

    /// <summary>Counts what the program itself holds, and not the libraries' files, which the system shares and can drop.</summary>
    private string? CheckMemory(int most)
    {
        var used = File.ReadLines($"/proc/{Process.Id}/status").Where(line => line.StartsWith("RssAnon:") || line.StartsWith("RssShmem:"))
            .Sum(line => int.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1])) >> 10;
        return used < most ? null : $"The program holds {used} MB.";
    }

    private string? Send(string command, Game? partner)
    {
        try
        {
            Process.StandardInput.WriteLine(command);
            Process.StandardInput.Flush();
            for (var turn = Task.FromResult<string?>(null); ;)
            {
                var answer = Process.StandardOutput.ReadLineAsync();
                if (!answer.Wait(longest))
                {
                    // Whoever asks it again, if only to quit, then hears at once that it has ended.
                    Process.Kill(entireProcessTree: true);
                    answer.Wait(longest);
                    return "The game does not answer.";
                }
                if (turn.Result is { } trouble) return "The other game: " + trouble;
                if (answer.Result is not "frame")
                    return answer.Result is not { } line ? "The game has ended." : line.StartsWith("ok") ? null : line[3..];
                if (partner is not null)
                    turn = Task.Run(() => partner.Send(FormattableString.Invariant($"wait {FramesAtOnce / 60.0}"), null));
                Process.StandardInput.WriteLine();
                Process.StandardInput.Flush();
            }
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
        var started = System.Diagnostics.Process.Start(start)!;
        if (Yields && started.PriorityClass == ProcessPriorityClass.Normal) started.PriorityClass = ProcessPriorityClass.BelowNormal;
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
        if (running is null) return;
        Send("quit", null);
        if (!Process.WaitForExit(10_000)) Process.Kill(entireProcessTree: true);
        Process.Dispose();
        running = null;
    }
}
