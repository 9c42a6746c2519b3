using System.Diagnostics;

namespace Plovak.Brova.Client.Util.Helper;

/// <summary>Measures milliseconds from one call to another.</summary>
public sealed class CustomStopwatch
{
    private long started;

    public void Start() => started = Stopwatch.GetTimestamp();
    public double Stop() => Stopwatch.GetElapsedTime(started).TotalMilliseconds;
}

public static class Timer
{
    /// <summary>One for all, for quick measurements.</summary>
    public static CustomStopwatch Stopwatch => World.State<CustomStopwatch>();
    public static CustomStopwatch GetStopwatch() => new();
}
