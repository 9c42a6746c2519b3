/*
 * Collects durations by section name and logs them in ascending order. Start opens a section, Stop
 * closes and records it, and the report reads what has been recorded since the last Clear.
 */
using System.Diagnostics;

namespace Engine.Extensions;

/// <summary>Measures named sections of a long process and lists them, the quickest first.</summary>
public sealed class ProcessStopWatch
{
    private readonly Stopwatch watch = new();
    private readonly Dictionary<string, TimeSpan> times = [];
    private string? section;
    private int unnamed = 1;

    public void Start(string? name = null)
    {
        // The first nameless section becomes Unknown1, the next Unknown2; a given name leaves the
        // counter alone.
        section = string.IsNullOrEmpty(name) ? $"Unknown{unnamed++}" : name;
        watch.Start();
    }

    public void Stop(bool isOutput = true)
    {
        watch.Stop();
        // Taken before the reset below, which would leave a time of zero.
        var (ended, time) = (section, watch.Elapsed);
        section = null;
        watch.Reset();
        if (ended is null) return;
        times.Add(ended, time);
        if (isOutput) OutputResult(ended, time);
    }

    public void Clear()
    {
        times.Clear();
        // Restarting at Unknown1 collides with no recorded name only because the times are emptied
        // too.
        unnamed = 1;
    }

    public static void OutputResult(string name, TimeSpan time) => Log.Info($"<color=cyan>{name}: {time}</color>");

    public IEnumerator OutputTimeOrderByAscAsync(float displaySeconds)
    {
        // Runs at the routine's first step, not when the method is called.
        OutputTimeOrderByAsc();
        yield return Wait.Seconds(displaySeconds);
    }

    public void OutputTimeOrderByAsc() => Log.Info(times.Count == 0 ? "<color=red>計測対象: 無し</color>" : string.Join('\n',
        [
            "■■■■■■■■■■■ [ Process Time Order By ASC ] Start ■■■■■■■■■■■",
            .. times.OrderBy(entry => entry.Value).Select((entry, index) => $"{index + 1}. {entry.Key} - {entry.Value}"),
            "■■■■■■■■■■■ [ Process Time Order By ASC ] End   ■■■■■■■■■■■",
        ]));
}
