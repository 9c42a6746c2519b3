using System.Collections.Concurrent;
using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// Work that a world has handed to another thread. Its results reach the game's thread at the start of a frame.
/// A stepped world waits for its errands, so that each takes exactly one frame however busy the machine is.
/// </summary>
public sealed class Errand
{
    /// <summary>
    /// Turns of other threads after which a stepped world goes on without an errand that never ends: 45 seconds of an idle machine.
    /// Unlike seconds, turns don't pass while the process is paused, and hardly while it gets no processor.
    /// </summary>
    private const int Patience = 9000;
    private const int MillisecondsOfTurn = 5;

    private readonly World world = World.Current;
    private readonly ConcurrentQueue<Action>? results;
    private readonly ManualResetEventSlim? ended;
    private volatile bool isTurnOut;
    private volatile int turns;
    private int lateFrames;

    /// <summary>Create it on the game's thread, before the work begins.</summary>
    public Errand()
    {
        if (!world.IsStepped) return;
        (results, ended) = (new(), new());
        world.Answers.Add(this);
    }

    /// <summary>True while the work can't end before more frames have passed.</summary>
    public Func<bool>? IsHeld { get; init; }

    /// <summary>Further frames of a stepped world that pass before the results count, as if the work took so long.</summary>
    public int LateFrames { init => lateFrames = value; }

    /// <summary>Hands a result to the game's thread.</summary>
    public void Post(Action result)
    {
        if (results is null) world.Post(result);
        else results.Enqueue(result);
    }

    /// <summary>Ends the errand, with its last result if it has one.</summary>
    public void End(Action? result = null)
    {
        if (result is not null) Post(result);
        ended?.Set();
    }

    internal void Await()
    {
        if (turns < Patience) turns = 0;
        while (turns < Patience && IsHeld?.Invoke() != true && !ended!.Wait(MillisecondsOfTurn))
        {
            if (isTurnOut) continue;
            isTurnOut = true;
            ThreadPool.UnsafeQueueUserWorkItem(static errand => errand.EndTurn(), this, preferLocal: false);
        }
    }

    private void EndTurn()
    {
        turns++;
        isTurnOut = false;
    }

    /// <summary>Runs the results that have come, and tells whether they were the last.</summary>
    internal bool Deliver(bool isWithinFrame)
    {
        if (lateFrames > 0)
        {
            if (!isWithinFrame) lateFrames--;
            return false;
        }
        var isOver = ended!.IsSet;
        while (results!.TryDequeue(out var result)) World.Guard(result);
        return isOver;
    }
}
