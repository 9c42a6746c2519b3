/*
 * Holds the recorded section times and logs them as one message, numbered from the quickest.
 */
using System.Diagnostics;

namespace Engine.Extensions;

/// <summary>Measures named sections of a long process and lists them, the quickest first.</summary>
public sealed partial class ProcessStopWatch
{
    private readonly Stopwatch watch = new();
    private readonly Dictionary<string, TimeSpan> times = [];
    private string? section;
    private int unnamed = 1;

    /// <summary>
    /// With Load at two seconds and Parse at one, the lines read "1. Parse - 00:00:01" and "2. Load
    /// - 00:00:02".
    /// </summary>
    public void OutputTimeOrderByAsc() => Log.Info(times.Count == 0 ? "<color=red>計測対象: 無し</color>" : string.Join('\n',
        [
            "■■■■■■■■■■■ [ Process Time Order By ASC ] Start ■■■■■■■■■■■",
            .. times.OrderBy(entry => entry.Value).Select((entry, index) => $"{index + 1}. {entry.Key} - {entry.Value}"),
            "■■■■■■■■■■■ [ Process Time Order By ASC ] End   ■■■■■■■■■■■",
        ]));

    public IEnumerator OutputTimeOrderByAscAsync(float displaySeconds)
    {
        OutputTimeOrderByAsc();
        // Keeps the calling routine waiting after the list is logged.
        yield return Wait.Seconds(displaySeconds);
    }
}
