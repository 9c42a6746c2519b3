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
    private readonly ConcurrentQueue<Action>? results, parts;
    private readonly ManualResetEventSlim? ended;
    private volatile bool isTurnOut;
    private volatile int turns;
    private int lateFrames;

    /// <summary>Create it on the game's thread, before the work begins.</summary>
    public Errand()
    {
        if (!world.IsStepped) return;
        (results, parts, ended) = (new(), new(), new());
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

    /// <summary>
    /// Hands over a part of which the game sees nothing before the end, in order. A stepped world takes it while it waits for the rest:
    /// a large download would otherwise lie in memory as a whole.
    /// </summary>
    public void Hand(Action part)
    {
        if (parts is null) world.Post(part);
        else parts.Enqueue(part);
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
            Run(parts!);
            if (isTurnOut) continue;
            isTurnOut = true;
            ThreadPool.UnsafeQueueUserWorkItem(static errand => errand.EndTurn(), this, preferLocal: false);
        }
        Run(parts!);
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
        Run(parts!);
        Run(results!);
        return isOver;
    }

    private static void Run(ConcurrentQueue<Action> queue)
    {
        while (queue.TryDequeue(out var part)) World.Guard(part);
    }
}
