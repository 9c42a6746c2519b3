/*
 * Runs animators on small controllers built in code and checks their states, clips, calls,
 * parameters and clocks. Make sets up a root with an Ear, a child and an Animator, while
 * Controller, Clip and Move supply the states, clips and tracks for it. A test then requests
 * states or sets parameters, lets the headless world advance by frames or seconds, and reads the
 * result from the animator, the objects or the Ear. Requests take effect in a later frame, so the
 * world must advance before a new state is expected.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class AnimatorTests
{
    /// <summary>
    /// Gives clips something to move and to call. Count starts at 5, a value no track here ends on,
    /// so a test can tell whether it was animated or put back.
    /// </summary>
    public sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        [Authored] public int Count { get; set; } = 5;

        [Callable] private void Hear(string what) => Heard.Add(what);
        /// <summary>
        /// Switches off the very object whose animator is making the call, to test that the calls
        /// after it are dropped.
        /// </summary>
        [Callable] private void Hide() => SceneObject.SetActive(false);
    }

    /// <summary>
    /// An empty path means the animator's own object, "child" the one below it. Each key's number
    /// goes into the first of four components and the rest stay zero.
    /// </summary>
    private static ClipTrack Move(string path, string property, params (float Time, float Value)[] keys) =>
        new(path, property, 1, [.. keys.Select(key => new ClipKey(key.Time, new(key.Value, 0, 0, 0), Curve.Linear))]);

    /// <summary>
    /// Tracks come last as params, so a caller that gives them must fill the places before them,
    /// with null where there are no calls.
    /// </summary>
    private static Clip Clip(float length, bool loops = false, ClipEvent[]? calls = null, params ClipTrack[] tracks) =>
        new() { Length = length, IsLooping = loops, Events = calls ?? [], Tracks = tracks };

    /// <summary>
    /// The child and the Ear are there before the controller is set, so the tracks' paths have
    /// something to lead to.
    /// </summary>
    private static (Animator Animator, Ear Ear) Make(AnimatorController controller)
    {
        var root = new SceneObject("root");
        _ = new SceneObject("child", root);
        var ear = root.AddComponent<Ear>();
        var animator = root.AddComponent<Animator>();
        animator.Controller = controller;
        return (animator, ear);
    }

    /// <summary>
    /// Builds a single layer. Its first state is the one an animator starts in, and the ways in
    /// fromAny are open from whichever state is current.
    /// </summary>
    private static AnimatorController Controller(AnimatorParameter[] parameters, AnimatorTransition[] fromAny,
        params AnimatorState[] states) =>
        new() { Parameters = parameters, Layers = [new(AnimatorController.BaseLayer, states) { FromAny = fromAny }] };

    [Fact]
    public void ARequestedStateIsCurrentAfterTheNextUpdate_AndAnUnknownOneIsOverAtOnce()
    {
        using var world = new HeadlessWorld();
        var (animator, _) = Make(Controller([], [], new("Active", Clip(1)), new("Inactive", Clip(0.5f))));
        world.Frames();
        // Play only leaves a request: until the next frame the old state is still current and
        // IsChanging is true.
        animator.Play("Inactive");
        Assert.True(animator.Current().Is("Active") && animator.IsChanging);
        world.Frames();
        Assert.True(animator.Current().Is("Base Layer.Inactive") && !animator.IsChanging);
        // Starts the current state again at half its length. The range leaves 0.05 of a 0.5 s
        // clip, or 0.025 s, for the time that the frame itself adds.
        animator.PlayCurrent(0.5f);
        world.Frames();
        Assert.InRange(animator.Current().NormalisedTime, 0.5f, 0.55f);

        // No state has this name. It counts as one of length 0 that is already past its end, so
        // whoever waits for the end isn't held up.
        animator.Play("FrameInBack");
        world.Frames();
        Assert.Equal(0, animator.Current().Length);
        Assert.True(animator.Current().NormalisedTime >= 1);
        animator.Play("Active");
        world.Seconds(2);
        // Without looping the normalised time still runs on past 1: 2 seconds of a 1 second clip
        // give 2.
        Assert.Equal(2, animator.Current().NormalisedTime, 0.05f);
    }

    [Fact]
    public void WhatTheEndOfATweenShowsIsAnimatedBeforeAnybodySeesIt()
    {
        using var world = new HeadlessWorld();
        var (animator, ear) = Make(Controller([], [], new AnimatorState("Waiting", Clip(1, false, null, Move("", "Ear.count", (0, 0))))));
        // Hidden before the first frame, so the clip hasn't yet touched Count, which is still 5.
        animator.SceneObject.SetActive(false);
        var tween = new SceneObject("moved").AddComponent<TweenPosition>();
        tween.Finished.Add(() => animator.SceneObject.SetActive(true));
        tween.PlayForward();
        // Stops at the frame in which the tween's end shows the object. Count must be 0 in that
        // same frame; if the animator waited for the next one, the unanimated 5 would be seen.
        world.Until(() => animator.SceneObject.ActiveInHierarchy);
        Assert.Equal(0, ear.Count);
    }

    [Fact]
    public void ClipsMoveProperties_AndWhatTheNextStateLeavesAloneGoesBack()
    {
        using var world = new HeadlessWorld();
        var open = Clip(1, false, null, Move("child", "position.x", (0, 0), (1, 100)), Move("", "Ear.count", (0, 0), (1, 10)),
            Move("child", "active", (0, 1), (0.5f, 0)));
        var (animator, ear) = Make(
            Controller([], [], new("Rest"), new("Open", open), new("Other", Clip(1, false, null, Move("child", "position.x", (0, 1))))));
        var child = animator.SceneObject.Children[0];
        animator.Play("Open");
        // A quarter of the way from 0 to 100 is 25. The child's switch to off is due at 0.5 s, so
        // it is still on.
        world.Seconds(0.25f);
        Assert.Equal(25, child.Transform.LocalPosition.X, 0.01f);
        Assert.True(child.ActiveSelf);
        // At 1.25 s the clip is over, and its last values stay.
        world.Seconds(1);
        Assert.Equal((100, 10, false), (child.Transform.LocalPosition.X, ear.Count, child.ActiveSelf));

        // Rest has no clip and so puts nothing back: the position stays at 100.
        animator.Play("Rest");
        world.Frames();
        Assert.Equal(100, child.Transform.LocalPosition.X);
        // Other has a clip, but one that moves only the position. Count and the active flag, which
        // Open had moved, go back to their values from before the animation, 5 and true.
        animator.Play("Other");
        world.Frames();
        Assert.Equal((1, 5, true), (child.Transform.LocalPosition.X, ear.Count, child.ActiveSelf));
        // Rebind puts the position back at once, without a frame in between.
        animator.Rebind();
        Assert.Equal(0, child.Transform.LocalPosition.X);
    }

    [Fact]
    public void CallsComeOnceInEachPass_AndStopWhenOneHidesTheObject()
    {
        using var world = new HeadlessWorld();
        var calls = new ClipEvent[] { new(0, "Hear", "start"), new(0.1f, "Hear", "middle"), new(0.5f, "Hear", "end") };
        var (animator, ear) = Make(Controller([], [],
            new("Loop", Clip(0.5f, true, calls)) { Entering = [new(0, "Hear", "enter")] },
            new("Once", Clip(0.5f, false, calls)),
            new("Hide", Clip(0.5f, false, [new(0, "Hide"), new(0, "Hear", "too late")]))));
        // One and a half passes of 0.5 s. The call at 0.5 belongs to the end of the first pass and
        // comes before the second one's "start"; "enter" belongs to entering the state and isn't
        // repeated by the loop.
        world.Seconds(0.75f);
        Assert.Equal(["enter", "start", "middle", "end", "start", "middle"], ear.Heard);

        ear.Heard.Clear();
        animator.Play("Once");
        world.Frames();
        // Drops the "start" that entering Once has just caused, so that only the calls after the
        // jump are counted.
        ear.Heard.Clear();
        // Half of 0.5 s is 0.25 s: the calls at 0 and 0.1 are skipped and not made up for, so only
        // "end" follows.
        animator.PlayCurrent(0.5f);
        world.Seconds(2);
        // Starting exactly at the end still makes the call that lies there, which gives the second
        // "end".
        animator.PlayCurrent(1);
        world.Seconds(1);
        Assert.Equal(["end", "end"], ear.Heard);

        ear.Heard.Clear();
        animator.Play("Hide");
        world.Frames(3);
        // Hide comes first and switches the object off, so "too late" is never heard. The animator
        // is back at its first state, but that state's "enter" isn't called while the object is
        // hidden.
        Assert.Empty(ear.Heard);
        Assert.True(animator.Current().Is("Loop"));
    }

    [Fact]
    public void AWayFromAnyStateMayWaitForTheClipsEnd()
    {
        using var world = new HeadlessWorld();
        // This way has no conditions, and After: 1 holds it until the current clip has run through
        // once, here at 0.5 s, between the two checks.
        var (animator, _) = Make(Controller([], [new("next", [], After: 1)], new("first", Clip(0.5f)), new("next")));
        world.Seconds(0.4f);
        Assert.Equal("first", animator.Current().Name);
        world.Seconds(0.2f);
        Assert.Equal("next", animator.Current().Name);
    }

    [Fact]
    public void ParametersLeadFromStateToState_AndAHiddenAnimatorStartsAnew()
    {
        using var world = new HeadlessWorld();
        // Bools and triggers are compared as numbers: 1 is set, 0 is not.
        AnimatorCondition On(string name, int value = 1) => new(name, Comparison.Equal, value);
        var (animator, _) = Make(Controller(
            [new("Move", ParameterKind.Bool), new("Kind", ParameterKind.Int), new("Damage", ParameterKind.Trigger)],
            [new("damage", [On("Damage")])],
            new("wait", Clip(1, true)) { Transitions = [new("move", [On("Move"), On("Kind", 2)])] },
            new("move", Clip(1, true)) { Transitions = [new("wait", [On("Move", 0)])] },
            new("damage", Clip(0.5f)) { Transitions = [new("wait", [], After: 1)] }));

        void Expect(string state)
        {
            world.Frames(2);
            Assert.Equal(state, animator.Current().Name);
        }

        // Move alone isn't enough, as every condition of a way must hold and Kind is still 0.
        animator.SetBool("Move", true);
        Expect("wait");
        animator.SetInt("Kind", 2);
        Expect("move");
        animator.SetTrigger("Damage");
        Expect("damage");
        world.Seconds(0.4f);
        // A trigger during damage leads from damage into damage and starts its 0.5 s anew. Without
        // that the state would be over at the next check, about 0.6 s after the first hit.
        animator.SetTrigger("Damage");
        world.Seconds(0.2f);
        Expect("damage");
        // The way that was taken has used up the trigger.
        Assert.False(animator.GetBool("Damage"));
        world.Seconds(0.3f);
        // Damage ends in wait, and Move and Kind, which are still set, lead on to move.
        Expect("move");

        // Hiding the object resets both the parameters and the state. Switching only the component
        // off and on, as below, keeps the state.
        animator.SceneObject.SetActive(false);
        animator.SceneObject.SetActive(true);
        Assert.False(animator.GetBool("Move"));
        Expect("wait");
        animator.SetTrigger("Damage");
        Expect("damage");
        animator.Enabled = false;
        animator.Enabled = true;
        Expect("damage");
    }

    [Fact]
    public void ItsSpeedScalesItsClock_WhichMayIgnoreTheTimeScale()
    {
        using var world = new HeadlessWorld();
        var (animator, _) = Make(Controller([], [], new AnimatorState("Turn", Clip(1))));
        world.Seconds(0.25f);
        animator.Speed = 0;
        world.Seconds(0.25f);
        Assert.Equal(0.25f, animator.Current().NormalisedTime, 0.02f);
        (animator.Speed, Clock.Scale) = (2, 0);
        // With the time scale at 0 not even double speed moves the clock, so the time stays at
        // 0.25.
        world.Seconds(0.25f);
        Assert.Equal(0.25f, animator.Current().NormalisedTime, 0.02f);
        animator.Clock = AnimatorClock.Unscaled;
        // The unscaled clock runs on: 0.25 s at speed 2 adds 0.5 to the 0.25 reached before.
        world.Seconds(0.25f);
        Assert.Equal(0.75f, animator.Current().NormalisedTime, 0.02f);
    }

    [Fact]
    public void ASimplePlayerTellsWhetherItPlays()
    {
        using var world = new HeadlessWorld();
        var player = new SceneObject("root").AddComponent<ClipPlayer>();
        player.Clips = [Clip(0.5f, false, null, Move("", "scale.x", (0, 2), (0.5f, 3)))];
        player.Play();
        // Play shows the first key at once, before any frame has passed.
        Assert.Equal(2, player.Transform.LocalScale.X);
        world.Seconds(0.4f);
        Assert.True(player.IsPlaying);
        world.Seconds(0.1f);
        Assert.False(player.IsPlaying);
        Assert.Equal(3, player.Transform.LocalScale.X);
        // An unknown name is no error; the player simply doesn't play.
        player.Play("missing");
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void APlayingAnimatorAllocatesNothing()
    {
        using var world = new HeadlessWorld();
        // Together with the controller below this covers a frame's usual work: two tracks, a loop,
        // a trigger that is tested but never set, and a call that no component here answers.
        var tint = Move("", "Ear.count", (0, 0), (0.3f, 10));
        Make(Controller([new("Go", ParameterKind.Trigger)], [new("Loop", [new("Go", Comparison.Equal, 1)])],
            new AnimatorState("Loop", Clip(0.3f, true, [new(0.2f, "Nothing")], tint, Move("child", "position.x", (0, 0), (0.3f, 1))))));
        // The first frames may allocate for things that are made once, so they pass before the
        // measuring starts.
        world.Frames(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        world.Frames(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
