/*
 * Checks in which frame the world hands on what background work brings. An errand may end inside a
 * frame or on a pool thread, yet its callbacks run while world.Frames runs. The routine test waits
 * on Answer objects, whose IsOver turns true when their errand ends, and Made tells whether a
 * component added meanwhile has started.
 */
using System.Collections;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ErrandTests
{
    /// <summary>Otherwise a run would depend on how busy the machine is.</summary>
    [Fact]
    public void WhatTheInputSendsForComesWithTheNextFrameHoweverFastItIs()
    {
        using var world = new HeadlessWorld();
        var (frame, came) = (0, 0);
        world.World.On(FramePhase.Input, () =>
        {
            // End is called within frame 1, as early as can be, and still the callback reads a
            // counter of 2.
            if (++frame == 1) new Errand().End(() => came = frame);
        });
        world.Frames(3);
        Assert.Equal(2, came);
    }

    /// <summary>What was made meanwhile has started, as it would have in a frame of its own.</summary>
    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 1)]
    public void WhoAsksGoesOnWithinTheFrameWhenAnswersComeSoon(bool comeSoon, int frames)
    {
        using var world = new HeadlessWorld();
        world.Time.AnswersSoon = comeSoon;
        var (ended, isStarted) = (0L, false);
        var host = world.Make<Made>();
        host.StartRoutine(Ask());
        world.Frames(6);
        Assert.Equal((frames, true), (ended, isStarted));

        IEnumerator Ask()
        {
            yield return null;
            // Counting starts at 1 in this frame: three answers at one frame each give 4, and 1 if
            // they all come within it.
            var first = Clock.Frame;
            var made = new SceneObject("Made").AddComponent<Made>();
            for (var i = 0; i < 3; i++) yield return new Answer();
            (ended, isStarted) = (Clock.Frame - first + 1, made.IsReady);
        }
    }

    /// <summary>Otherwise a large download would lie in memory as a whole.</summary>
    [Fact]
    public void AWaitingWorldTakesPartsBeforeTheEnd()
    {
        using var world = new HeadlessWorld();
        using var taken = new System.Threading.ManualResetEventSlim();
        var (wasTaken, isOver) = (false, false);
        var errand = new Errand();
        System.Threading.Tasks.Task.Run(() =>
        {
            errand.Hand(taken.Set);
            // Were parts held back until End, this wait would run out after ten seconds and leave
            // wasTaken false, since End comes after it.
            wasTaken = taken.Wait(System.TimeSpan.FromSeconds(10));
            errand.End(() => isOver = true);
        });
        world.Frames(2);
        Assert.True(wasTaken && isOver);
    }

    private sealed class Made : Component
    {
        public bool IsReady { get; private set; }
        protected override void Started() => IsReady = true;
    }

    private sealed class Answer : IAnswer
    {
        public Answer()
        {
            var errand = new Errand();
            System.Threading.Tasks.Task.Run(() => errand.End(() => IsOver = true));
        }

        public bool IsOver { get; private set; }
    }
}
