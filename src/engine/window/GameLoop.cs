using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>Runs a world frame by frame until it quits, at its target frame rate.</summary>
public static class GameLoop
{
    /// <summary>
    /// Without a window each frame is the world's own; a window does more around it. Ctrl+C, or closing the terminal, ends the game as its
    /// window does.
    /// </summary>
    /// <param name="shown">Called once, after the first frame.</param>
    public static void Run(World world, GameWindow? window, Action? shown)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        var pacer = new FramePacer(world, window);
        using var whileHeld = window is null ? null : new FramesWhileHeld(() => window.StepWhileHeld(pacer.Wait));
        for (; !world.IsQuitting; shown = null)
        {
            Step(world, window, pacer.Wait());
            shown?.Invoke();
        }

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            world.Post(world.Quit);
        }
    }

    public static void Step(World world, GameWindow? window, double seconds, bool isSeen = true)
    {
        if (window is null) world.Frame(seconds);
        else window.Step(seconds, isSeen);
    }
}
