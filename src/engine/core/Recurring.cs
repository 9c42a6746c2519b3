using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// Work that comes again and again, on any thread. What it throws is only told: on a timer it would end the process, with all that others
/// do in it.
/// </summary>
public static class Recurring
{
    /// <summary>Until the result is disposed; for the first time after one pause.</summary>
    public static ITimer Every(TimeSpan pause, Action work)
    {
#pragma warning disable RS0030 // the one place that may call it: nothing leaves the timer here
        return TimeProvider.System.CreateTimer(_ => Try(work), null, pause, pause);
#pragma warning restore RS0030
    }

    private static void Try(Action work)
    {
        try { work(); }
        catch (Exception e) { Terminal.Errors.WriteLine($"[{LogLevel.Error}] {e}"); }
    }
}
