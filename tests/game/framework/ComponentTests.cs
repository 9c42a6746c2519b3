/*
 * Checks the component helpers of the engine: singletons, nested suspends, delayed calls,
 * routines, objects that outlive scenes, and animations. Tests create and release their own
 * `HeadlessWorld`, and time passes only when they ask for frames or seconds. The small nested
 * components record what happens to them, `Curtain` as letters and `Host` as a count, and the
 * assertions compare these records.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ComponentTests
{
    private sealed class Manager : SingletonComponentBase<Manager>;

    /// <summary>
    /// Capital letters stand for the suspend and resume steps, small ones for saving before and
    /// restoring after, so the log shows the order as well as the number of calls.
    /// </summary>
    private sealed class Curtain : SuspendHelder
    {
        public string Log = "";
        protected override void Save() => Log += "s";
        protected override void ExecuteSuspend() => Log += "S";
        protected override void ExecuteResume() => Log += "R";
        protected override void Restore() => Log += "r";
    }

    private sealed class Host : ComponentBase
    {
        public int Calls;
        public void Count() => Calls++;
        public IEnumerator Loop() { while (true) { Calls++; yield return null; } }
        /// <summary>
        /// Private, and reached by its name through `SendMessageToChildren`.
        /// </summary>
        [Callable] private void Poke() => Calls++;
    }

    [Fact]
    public void ASingletonIsFoundOnceItIsThere_AndAgainWhenItWasReplaced()
    {
        using var world = new HeadlessWorld();
        Assert.False(Manager.Validation());
        var first = world.Make<Manager>();
        var second = world.Make<Manager>();
        Assert.Same(first, Manager.Instance);
        // `Single` requires that the duplicate is reported exactly once.
        Assert.Equal("シングルトンのコンポーネント<ONYR.Tests.ComponentTests+Manager>が複数存在します。", world.Messages.Single().Text);
        // With the first one gone, the lookup has to drop its stored reference and find the
        // component that is left.
        first.DestroyNow();
        Assert.Same(second, Manager.Instance);
        Manager.DestroyInstance();
        world.Frames();
        Assert.False(Manager.Validation());

        using var other = new HeadlessWorld();
        Assert.False(Manager.Validation());
    }

    [Fact]
    public void SuspendsNest()
    {
        using var world = new HeadlessWorld();
        var curtain = world.Make<Curtain>();
        // Nothing is suspended yet, so this resume leaves no letter and must not push the count
        // below zero.
        curtain.Resume();
        // `Suspend(3)` writes sS and outlasts the single `Resume` below. The special state lifts
        // the suspension meanwhile, which gives Rr. Ending it suspends again, sS, and
        // `ForceResume` clears what is left, Rr.
        curtain.Suspend(3);
        curtain.EnableSpecial();
        curtain.Resume();
        Assert.False(curtain.IsSuspend());
        curtain.DisableSpecial();
        curtain.ForceResume();
        Assert.Equal(("sSRrsSRr", 0), (curtain.Log, curtain.GetSuspendCount()));
    }

    [Fact]
    public void MethodsRunLater_Repeatedly_AndStopByTheirName()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        host.InvokeRepeating(host.Count, 0.5f, 0.1f);
        Assert.True(host.IsInvoking(host.Count));
        // Calls fall at 0.5, 0.6 and 0.7 seconds, which makes three. Stopping at 0.75 keeps clear
        // of the next one at 0.8.
        world.Seconds(0.75f);
        host.CancelInvoke(host.Count);
        world.Seconds(1);
        Assert.Equal((3, false), (host.Calls, host.IsInvoking(host.Count)));
        // The loop runs once when it is started and once in each of the two frames, taking the
        // count from 3 to 6. The frames after the stop add nothing.
        host.StartRoutine(host.Loop);
        world.Frames(2);
        host.StopRoutine(host.Loop);
        world.Frames(2);
        Assert.Equal(6, host.Calls);
        world.Make<Host>().SceneObject.SetParent(host.SceneObject);
        // The message reaches the host itself as well as its child, hence 7 and 1.
        host.SendMessageToChildren("Poke");
        Assert.Equal([7, 1], host.GetComponentsInChildren<Host>().Select(h => h.Calls));
    }

    [Fact]
    public void OneObjectOfAKeyStaysAcrossScenes()
    {
        using var world = new HeadlessWorld();
        var made = new List<PersistentUniqueObject>();
        // Both loads build a new object. The one from the first scene persists, and the second
        // gives way to it.
        world.World.Scenes.Source = _ => () => made.Add(new SceneObject("Navigator").AddComponent<PersistentUniqueObject>());
        for (var i = 0; i < 2; i++)
        {
            var load = world.World.Scenes.Load("Any");
            world.Until(() => load.IsOver);
        }
        world.Frames();
        Assert.Equal([true, false], made.Select(m => m.Exists()));
    }

    [Fact]
    public void AnAnimationIsPlayedFromItsStartAndWaitedFor()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        var animator = host.AddComponent<Animator>();
        animator.Controller = new()
        {
            Layers = [new(AnimatorController.BaseLayer, [new("Idle", new Clip { Length = 9 }), new("Active", new Clip { Length = 0.5f })])],
        };
        // Lets the idle state get under way, so that the switch to the other state is seen.
        world.Frames(5);
        var playing = host.StartRoutine(host.PlayAnimatorStateAsync("Active"));
        // The clip lasts 0.5 seconds, so the routine is still waiting at 0.45 and has ended at
        // 0.6.
        world.Seconds(0.45f);
        Assert.Equal((true, "Active"), (playing.IsRunning, animator.Current().Name));
        world.Seconds(0.15f);
        Assert.False(playing.IsRunning);
        // `Skip` takes a fraction of the clip, and the range leaves room for the frame that
        // follows.
        animator.Skip(0.25f);
        world.Frames();
        Assert.InRange(animator.Current().NormalisedTime, 0.25f, 0.3f);

        // Without an animator there is nothing to wait for, so the routine ends and does not hold
        // up its caller.
        var bare = world.Make<Host>();
        var nothing = bare.StartRoutine(bare.PlayAnimatorStateAsync("Active"));
        world.Frames();
        Assert.False(nothing.IsRunning);
    }
}
