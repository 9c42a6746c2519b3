/*
 * Checks the life of scene objects: when component hooks run, what a hook may do to its
 * neighbours, what a copy takes along and how one scene replaces another. Teller writes its hooks
 * to a list kept in the state of the world, and the tests compare that list after a call or a
 * frame. Holder carries authored and plain properties for the copy test.
 */
using System;
using System.Collections.Generic;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class SceneObjectTests
{
    private sealed class Calls { public List<string> List = []; }

    private static List<string> Log => World.State<Calls>().List;

    public class Teller : Component
    {
        protected override void Created() => Log.Add($"{Name} created");
        protected override void OnEnabled() => Log.Add($"{Name} enabled");
        protected override void Started() => Log.Add($"{Name} started");
        protected override void Frame() => Log.Add($"{Name} frame");
        protected override void OnDisabled() => Log.Add($"{Name} disabled");
        protected override void Destroyed() => Log.Add($"{Name} destroyed");
    }

    public sealed class Holder : Component
    {
        public sealed class Entry
        {
            [Authored] public SceneObject? Target { get; set; }
            [Authored] public int[] Numbers { get; set; } = [];
        }

        [Authored] public Component? Inside { get; set; }
        [Authored] public Component? Outside { get; set; }
        [Authored] public List<Entry> Entries { get; set; } = [];
        [Authored] public Signal Clicked { get; set; } = new();
        /// <summary>
        /// Not marked as authored, so a copy starts from the initial 1 whatever the template holds.
        /// </summary>
        public int Unmarked { get; set; } = 1;
        public int Calls { get; private set; }

        /// <summary>
        /// Reached by its name through a Binding, which also supplies the argument.
        /// </summary>
        [Callable] private void Count(int by) => Calls += by;
    }

    [Fact]
    public void HooksRunInsideTheCallThatSwitches_ParentsFirst()
    {
        using var world = new HeadlessWorld();
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        parent.AddComponent<Teller>();
        var child = new SceneObject("child", parent);
        child.AddComponent<Teller>();
        // The child is switched on itself, but its parent is off, so neither object has had a hook
        // yet.
        Assert.Empty(Log);

        parent.SetActive(true);
        Assert.Equal(["parent created", "parent enabled", "child created", "child enabled"], Log);
        Log.Clear();
        world.Frames();
        // Started waits for the next frame and comes for both objects before either gets its
        // Frame.
        Assert.Equal(["parent started", "child started", "parent frame", "child frame"], Log);
        Log.Clear();

        child.SetParent(null);
        Assert.Empty(Log);
        // Destroy takes effect late in the next frame, so the child still exists here and gets one
        // more Frame before it is disabled and destroyed.
        child.Destroy();
        Assert.True(child.Exists());
        world.Frames();
        Assert.Equal(["parent frame", "child frame", "child disabled", "child destroyed"], Log);
        Assert.False(child.Exists());
    }

    private sealed class Switcher : Component
    {
        public Action Do = () => { };
        protected override void OnEnabled() => Do();
    }

    [Fact]
    public void AHookMayDestroyAndSwitchItsNeighbours()
    {
        using var world = new HeadlessWorld();
        world.Expect("thrown on purpose");
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        var first = new SceneObject("first", parent);
        var second = new SceneObject("second", parent);
        var third = new SceneObject("third", parent);
        second.AddComponent<Teller>();
        third.AddComponent<Teller>();
        // The parent is still off, so OnEnabled has not run and Do can be set after AddComponent.
        first.AddComponent<Switcher>().Do = () =>
        {
            second.DestroyNow();
            _ = new SceneObject("new", parent).AddComponent<Teller>();
            throw new InvalidOperationException("thrown on purpose");
        };
        parent.SetActive(true);
        // The second object is gone before its turn and logs nothing. The new one gets its hooks
        // inside AddComponent, ahead of the third, and not again as the walk goes on. The
        // exception does not keep the third from being enabled.
        Assert.Equal(["new created", "new enabled", "third created", "third enabled"], Log);
    }

    [Fact]
    public void ACopyIsDeepAndPointsIntoItself()
    {
        using var world = new HeadlessWorld();
        var outside = world.Make<Teller>("outside");
        var template = SceneObject.Detached("template");
        var inner = SceneObject.Detached("inner");
        inner.SetParent(template);
        var holder = template.AddComponent<Holder>();
        holder.Inside = inner.AddComponent<Teller>();
        holder.Outside = outside;
        holder.Entries.Add(new() { Target = inner, Numbers = [1, 2] });
        holder.Clicked.Add(new Binding(holder, "Count", 3));
        holder.Unmarked = 5;
        Log.Clear();

        var copy = template.Instantiate().GetComponent<Holder>()!;
        Assert.Equal(["inner created", "inner enabled"], Log);
        var copiedInner = copy.SceneObject.Find("inner")!;
        // References into the template now point to the matching parts of the copy, the one to an
        // object outside stays, and entries and arrays are made anew.
        Assert.Same(copiedInner.GetComponent<Teller>(), copy.Inside);
        Assert.Same(outside, copy.Outside);
        Assert.Same(copiedInner, copy.Entries[0].Target);
        Assert.NotSame(holder.Entries[0].Numbers, copy.Entries[0].Numbers);
        Assert.Equal(1, copy.Unmarked);
        // The binding was made for the template's holder; its copy calls Count with 3 on the
        // copied one, so the template stays at 0.
        copy.Clicked.Raise();
        Assert.Equal((3, 0), (copy.Calls, holder.Calls));
    }

    [Fact]
    public void LoadingASceneEndsTheOldOneFirst()
    {
        using var world = new HeadlessWorld();
        world.Expect("no scene \"nowhere\"");
        // A null from Source means that there is no such scene; otherwise the function it returns
        // builds the scene.
        world.World.Scenes.Source = name => name == "nowhere" ? null : () => new SceneObject(name).AddComponent<Teller>();
        var kept = world.Make<Teller>("kept");
        kept.SceneObject.Keep();
        world.Make<Teller>("old");
        Log.Clear();
        var load = world.World.Scenes.Load("new");
        var missing = world.World.Scenes.Load("nowhere", isAdditive: true);
        world.Frames();
        // The old scene has to be gone before the new one is built. The slice leaves out whatever
        // is logged later in the frame.
        Assert.Equal(["old disabled", "old destroyed", "new created", "new enabled"], Log[..4]);
        // A load that found nothing is over as well, with no Scene, so a routine waiting for it
        // would not hang.
        Assert.True(load.IsOver && ((IWait)missing).IsOver && missing.Scene is null);
        Assert.Equal(["new", "kept"], world.World.Scenes.Find<Teller>().ConvertAll(t => t.Name));
    }
}
