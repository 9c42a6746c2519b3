using System.Diagnostics;
using SDL;

namespace ONYR.Engine;

/// <summary>Runs a world frame by frame until it quits, at its target frame rate.</summary>
public static class GameLoop
{
    /// <summary>Without a window each frame is the world's own; a window does more around it.</summary>
    public static void Run(World world, GameWindow? window = null)
    {
        var last = Stopwatch.GetTimestamp();
        while (!world.IsQuitting)
        {
            var start = Stopwatch.GetTimestamp();
            Step(world, window, Stopwatch.GetElapsedTime(last, start).TotalSeconds);
            last = start;
            WaitForNextFrame(world, start);
        }
    }

    public static void Step(World world, GameWindow? window, double seconds)
    {
        if (window is null) world.Frame(seconds);
        else window.Step(seconds);
    }

    /// <summary>The display's own rhythm holds the loop back; this does where it is faster than the game, or where there is none.</summary>
    private static void WaitForNextFrame(World world, long frameStart)
    {
        var left = 1.0 / world.Clock.TargetFrameRate - Stopwatch.GetElapsedTime(frameStart).TotalSeconds - 0.001;
        if (left > 0) SDL3.SDL_DelayPrecise((ulong)(left * 1e9));
    }
}
