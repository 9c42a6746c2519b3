using System;
using System.Runtime.CompilerServices;
using System.Threading;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Tests.Raids;
using ONYR.Tools;
using ONYR.UI.Common.Base;
using Xunit;

namespace ONYR.Tests;

public sealed class EndedGameTests
{
    /// <summary>Long runs play hundreds of games in one process, so nothing that outlives a game may hold it.</summary>
    [Fact]
    public void AGameThatHasEndedCanBeCollected()
    {
        var (parts, timer) = PlayTraining();
        using var _ = timer;
        AssertCollected(parts);
    }

    /// <summary>Its sceneries are large, and the next raid brings its own.</summary>
    [Fact]
    public void ARaidKeepsNothingOfTheOneBefore()
    {
        using var raid = new RaidGame(RaidGame.Training);
        var before = LeaveStage(raid);
        raid.World.Until(() => RaidRehearsal.IsFighting, "the next raid", seconds: 60);
        AssertCollected(before);
    }

    /// <summary>What other threads had in hand lets go a little later.</summary>
    private static void AssertCollected(params WeakReference[] parts) => Assert.True(SpinWait.SpinUntil(() =>
    {
        GC.Collect();
        return !Array.Exists(parts, part => part.IsAlive);
    }, TimeSpan.FromSeconds(20)));

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LeaveStage(RaidGame raid)
    {
        var stage = RaidGame.Stage;
        CommonUI.Instance.StartRoutine(RaidRehearsal.Enter(RaidGame.Training));
        raid.World.Until(() => !stage.Exists(), "the end of the first raid", seconds: 60);
        return new(stage);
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
