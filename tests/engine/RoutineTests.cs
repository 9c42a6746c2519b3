/*
 * Checks when routines take their steps, how they end and what they can wait for, in a headless
 * world moved on frame by frame. Say and Nest write to the shared log from their bodies and
 * finally blocks, so the order of its lines shows both progress and disposal. xUnit makes a new
 * instance for each test, so the log starts empty.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class RoutineTests
{
    private sealed class Host : Component;

    private readonly List<string> log = [];

    private IEnumerator Say(string text, int frames = 0)
    {
        try
        {
            log.Add($"{text} begins");
            for (var i = 0; i < frames; i++) yield return null;
            log.Add($"{text} ends");
        }
        finally { log.Add($"{text} cleaned"); }
    }

    /// <summary>
    /// Passes each argument on as it is, so one call can mix null for a frame, a nested enumerator,
    /// a wait object or the handle of another routine.
    /// </summary>
    private IEnumerator Nest(params object?[] waits)
    {
        try
        {
            foreach (var wait in waits) yield return wait;
            log.Add("outer ends");
        }
        finally { log.Add("outer cleaned"); }
    }

    [Fact]
    public void TheFirstStepRunsInsideTheStartCall_AndANestedRoutineWithoutWaitsCostsNoFrame()
    {
        using var world = new HeadlessWorld();
        var routine = world.Make<Host>().StartRoutine(Nest(Say("a"), Say("b", frames: 1)));
        Assert.Equal(["a begins", "a ends", "a cleaned", "b begins"], log);
        world.Frames();
        Assert.Equal(["b ends", "b cleaned", "outer ends", "outer cleaned"], log[4..]);
        Assert.Equal(RoutineState.Finished, routine.State);
    }

    [Fact]
    public void StoppingDisposesTheWholeStackInnermostFirst()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        var routine = host.StartRoutine(Nest(Say("a", frames: 9)));
        // Switching off the component alone leaves the routine running; switching off its object
        // stops it, and the log is complete as soon as SetActive returns.
        host.Enabled = false;
        world.Frames();
        Assert.True(routine.IsRunning);
        host.SceneObject.SetActive(false);
        Assert.Equal(["a begins", "a cleaned", "outer cleaned"], log);
        Assert.Equal(RoutineState.Stopped, routine.State);

        world.Expect("not active");
        Assert.Equal(RoutineState.Refused, host.StartRoutine(Say("never")).State);
    }

    [Fact]
    public void ARoutineThatStopsItselfFinishesItsStep()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        host.StartRoutine(StopSelf());
        world.Frames(2);
        Assert.Equal(["step finished", "cleaned"], log);

        IEnumerator StopSelf()
        {
            try
            {
                yield return null;
                // This stops the routine from within its own step, so disposal has to wait for the
                // next yield: the line below is still logged, then the finally block runs.
                host.SceneObject.SetActive(false);
                log.Add("step finished");
                yield return null;
                log.Add("must not run");
            }
            finally { log.Add("cleaned"); }
        }
    }

    [Fact]
    public void AnExceptionEndsItsStackAndWhoeverWaitsForTheHandleGoesOn()
    {
        using var world = new HeadlessWorld();
        world.Expect("broken");
        var host = world.Make<Host>();
        // Frame 1 passes the null and runs Fail up to its own yield, frame 2 throws. Nest's
        // finally then logs without "outer ends", and the routine waiting for the handle goes on
        // in that same frame.
        var failing = host.StartRoutine(Nest(null, Fail()));
        host.StartRoutine(Nest(failing));
        world.Frames(2);
        Assert.Equal(["outer cleaned", "outer ends", "outer cleaned"], log);
        Assert.Equal(RoutineState.Failed, failing.State);

        static IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void WaitsCountScaledTimeAndFrames()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        var flag = false;
        var seconds = host.StartRoutine(Nest(Wait.Seconds(0.5f)));
        var until = host.StartRoutine(Nest(Wait.While(() => !flag)));
        var endOfFrame = host.StartRoutine(Nest(Wait.EndOfFrame));
        // At scale 0 the 60 frames add nothing to the half second, while the end of the frame
        // still comes. Back at 1, 29 frames fall short and the 30th completes it.
        Clock.Scale = 0;
        world.Frames(60);
        Assert.True(seconds.IsRunning && !endOfFrame.IsRunning);
        Clock.Scale = 1;
        world.Frames(29);
        Assert.True(seconds.IsRunning);
        world.Frames(1);
        Assert.False(seconds.IsRunning);
        flag = true;
        world.Frames();
        Assert.False(until.IsRunning);
    }
}
