using System;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace ONYR.Bench;

/// <summary>
/// How long the calling thread has worked, without the time in which a busy machine let it wait. Outside Linux, the time that has passed.
/// </summary>
internal static class ThreadTime
{
    private const int ClockOfThread = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && clock_gettime(ClockOfThread, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out TimeSpec time);

    private readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
