using System;
using System.Collections.Generic;
using System.Threading;
using ONYR.Engine;

namespace ONYR.Desktop;

/// <summary>
/// Watches a game that plays on somebody else's server. Each single answer of that is bounded, but enough of them together still take all
/// memory of the computer, or more time than a player has. The game then ends with a reason.
/// </summary>
internal sealed class GuestWatch : IDisposable
{
    /// <summary>Twice what the game takes in the largest window without a graphics card.</summary>
    private const long MostBytes = 1L << 31;

    /// <summary>For so long no frame may last. A slow or busy computer needs some seconds for the longest.</summary>
    private const int Seconds = 60;

    private readonly ManualResetEventSlim isOver = new();
    private readonly World world;

    public GuestWatch(World world)
    {
        this.world = world;
        new Thread(Watch) { IsBackground = true }.Start();
    }

    public void Dispose() => isOver.Set();

    private void Watch()
    {
        var past = new Queue<(long Frame, TimeSpan Work)>();
        for (var turn = 0; !isOver.Wait(TimeSpan.FromSeconds(0.1)); turn++)
        {
            if (Environment.WorkingSet > MostBytes) End("memory");
            if (turn % 10 > 0) continue;
            var (frame, work) = (world.Clock.Frame, Environment.CpuUsage.TotalTime);
            past.Enqueue((frame, work));
            if (past.Count <= Seconds) continue;
            var then = past.Dequeue();
            // A game that is hidden, or waits for a command, has no frames either.
            if (frame == then.Frame && (work - then.Work).TotalSeconds > Seconds / 2) End("time");
        }
    }

    private void End(string what)
    {
        Terminal.Errors.WriteLine($"The server asks for more {what} than a game can give, so this game has ended.");
        Environment.Exit(1);
    }
}
