using System.Threading;
using SDL;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// Runs a world's frames on a thread of its own while the system opens a window for it. Nobody sees them, so they follow one another
/// faster than the world's clock thinks. Until the end of this nobody else may touch the world.
/// </summary>
internal sealed class EarlyFrames
{
    /// <summary>Nanoseconds between two frames, for the threads whose answers the world waits for.</summary>
    private const ulong Pause = 250_000;

    /// <summary>How many of those pauses a finished window waits for the first picture. After that players see the work itself.</summary>
    private const int Patience = 2800;

    private readonly Machine machine;
    private readonly Job frames;
    private bool isOver;

    public EarlyFrames(World world)
    {
        machine = world.Get<Machine>();
        machine.IsOpening = true;
        Job.Run(FontFace.Prepare);
        frames = Job.Run(() =>
        {
            for (; !Volatile.Read(ref isOver) && !world.IsQuitting; SDL3.SDL_DelayNS(Pause)) world.Frame(Clock.Step);
        });
    }

    /// <param name="prepare">Does a piece of work for the first picture; false when there is none.</param>
    public void WaitForFirstPicture(Func<bool> prepare)
    {
        for (var left = Patience; left > 0 && !machine.IsWindowAwaited && !frames.IsCompleted; left--)
            if (!prepare()) SDL3.SDL_DelayNS(Pause);
    }

    /// <summary>Waits for the frame that is under way.</summary>
    public void End()
    {
        Volatile.Write(ref isOver, true);
        frames.GetAwaiter().GetResult();
    }
}
