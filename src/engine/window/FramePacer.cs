using System.Diagnostics;
using SDL;

namespace ONYR.Engine;

/// <summary>
/// Holds a loop to the world's target frame rate. A display whose own rate fits sets the rhythm; elsewhere frames start by the clock.
/// </summary>
internal sealed class FramePacer(World world, GameWindow? window)
{
    /// <summary>How early the display may be before we think that it doesn't hold us back at all, as with a minimised window.</summary>
    private const double Tolerance = 0.003;

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double due;
    private double last;

    /// <summary>Waits for the next frame's start, and gives the seconds since the last one.</summary>
    public double Wait()
    {
        var length = 1.0 / world.Clock.TargetFrameRate;
        var now = watch.Elapsed.TotalSeconds;
        var early = due - now;
        if (early > (window?.IsPacedByDisplay(world.Clock.TargetFrameRate) == true ? Tolerance : 0))
        {
            SDL3.SDL_DelayPrecise((ulong)(early * 1e9));
            now = watch.Elapsed.TotalSeconds;
            due += length;
        }
        // Close to the beat: go on from here. Far behind it: don't try to catch up.
        else due = early > 0 || early < -length ? now + length : due + length;
        var passed = now - last;
        last = now;
        return passed;
    }
}
