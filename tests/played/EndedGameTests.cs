using System;
using System.Runtime.CompilerServices;
using System.Threading;
using ONYR.Tests.Raids;
using Xunit;

namespace ONYR.Tests;

public class EndedGameTests
{
    /// <summary>Long runs play hundreds of games in one process, so nothing that outlives a game may hold it.</summary>
    [Fact]
    public void A_game_that_has_ended_can_be_collected()
    {
        var (parts, timer) = PlayTraining();
        using var _ = timer;
        // What other threads had in hand lets go a little later.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            GC.Collect();
            return !Array.Exists(parts, part => part.IsAlive);
        }, TimeSpan.FromSeconds(20)));
    }

    /// <summary>A method of its own, so that no variable of the test holds the game.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference[] Parts, Timer Timer) PlayTraining()
    {
        using var raid = new RaidGame(RaidGame.Training);
        // Libraries start such timers inside a game too, and keep them as long as the process lives.
        var timer = new Timer(_ => { }, null, Timeout.Infinite, Timeout.Infinite);
        return ([new(raid.World.World), new(raid.Server), new(RaidGame.Stage)], timer);
    }
}
