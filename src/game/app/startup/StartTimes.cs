using System.Diagnostics;

namespace ONYR.Common;

/// <summary>While logging is on, the log tells how long each section of the start took, from the birth of the process on.</summary>
public sealed class StartTimes
{
    private readonly DateTime born = Process.GetCurrentProcess().StartTime;
    private double last;

    /// <summary>Call it where a section ends.</summary>
    public static void Ended(string section)
    {
        if (Debug.IsEnabled) World.State<StartTimes>().Tell(section);
    }

    private void Tell(string section)
    {
        var now = (TimeProvider.System.GetUtcNow().LocalDateTime - born).TotalMilliseconds;
        Debug.Log($"Start: {section,-24} {now - last,5:0} ms, {now,5:0} ms in all");
        last = now;
    }
}
