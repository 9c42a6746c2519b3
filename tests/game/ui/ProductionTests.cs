/*
 * Checks how UI productions start, finish, skip and stop: the shared base behaviour, a list of
 * tweens, an animator clip, and the controller that hands calls to them. xUnit makes a new
 * instance of the class for each test case, so each case has its own headless world, which Dispose
 * ends. A test builds its scene objects in that world, starts a production, advances the world's
 * time by seconds or frames, and then compares callback counts, playing state and positions.
 * Nothing moves between those advances, so expected times are counted from the last call.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Const;
using Xunit;

namespace ONYR.Tests;

public sealed class ProductionTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Writes both the overridden steps and the callbacks into one list, which lets a test check
    /// their order against each other, such as "play" before "started".
    /// </summary>
    private sealed class Told : ProductionDataBase
    {
        public readonly List<string> Calls = [];

        public Told()
        {
            OnStartProduct = () => Calls.Add("started");
            OnSkipProduct = () => Calls.Add("skipped");
            OnStopProduct = () => Calls.Add("stopped");
            OnFinishProduct = () => Calls.Add("finished");
        }

        protected override void ExecutePlay() => Calls.Add("play");
        protected override void ExecuteSkip() => Calls.Add("skip");
        protected override void ExecuteStop() => Calls.Add("stop");
    }

    [Fact]
    public void PlaysOnceAtATimeAndSkipsOnceForEachShowing()
    {
        var production = world.Make<Told>();
        // The second Play comes while the first still runs and adds no calls.
        Check(() => { production.Play(); production.Play(); }, isPlaying: true, "play", "started");
        Check(production.OnFinish, isPlaying: false, "finished");
        // Stop still runs and reports although the production has already finished.
        Check(production.Stop, isPlaying: false, "stop", "stopped");
        // The second Skip leaves no trace and the production goes on playing, because the skip of
        // this showing is used up. Playing in between doesn't renew it.
        Check(() => { production.Skip(); production.Play(); production.Skip(); }, isPlaying: true, "skip", "skipped", "play", "started");
        // Hiding and showing again begins a new showing, after which Skip works once more.
        production.IsActive = false;
        production.IsActive = true;
        Check(production.Skip, isPlaying: false, "skip", "skipped");
        // Hiding a playing production ends its playing state without a "stopped" or "finished".
        // Played while hidden, as in the next check, it finishes at once.
        Check(() => { production.Play(); production.IsActive = false; }, isPlaying: false, "play", "started");
        Check(production.Play, isPlaying: false, "play", "started", "finished");

        // Clears the log before acting, so the expected calls are those of this step alone. The
        // production's own state carries over, which makes the order of the checks matter.
        void Check(Action act, bool isPlaying, params string[] calls)
        {
            production.Calls.Clear();
            act();
            Assert.Equal(calls, production.Calls);
            Assert.Equal(isPlaying, production.IsPlaying);
        }
    }

    /// <summary>
    /// Builds a list whose tweens move their object to x = 100 in 0.1 s after a delay of 0.05 s.
    /// They are disabled, so the list has to start them. The optional action runs once the list is
    /// filled; Setup is left to the caller.
    /// </summary>
    private ProductionTweenList MakeList(int count, Action<ProductionTweenList>? set = null)
    {
        var list = world.Make<ProductionTweenList>();
        list.ProductTweenList = [.. Enumerable.Range(0, count).Select(i =>
        {
            var production = new SceneObject("Tween", list.SceneObject).AddComponent<ProductionTween>();
            var tween = new SceneObject("Moved", production.SceneObject).AddComponent<TweenPosition>();
            (tween.To, tween.Duration, tween.Delay, tween.Enabled) = (new(100, 0, 0), 0.1f, 0.05f, false);
            production.ProductInTween = tween;
            return production;
        })];
        set?.Invoke(list);
        return list;
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(3, 3)]
    [InlineData(9, 5)]
    public void AListFinishesWithTheLastThatPlays(int playNum, int played)
    {
        var finished = 0;
        var list = MakeList(5, list => (list.StartDelayInterval, list.ForwardList) = (0.1f, [true, false]));
        list.Setup(() => finished++, playNum);
        // The first tween keeps its own delay of 0.05 s, the others get their index times the
        // interval of 0.1 s. Zero and 9 both mean the whole list of five.
        Assert.Equal([0.05f, 0.1f, 0.2f, 0.3f, 0.4f],
            list.ProductTweenList.Select(production => MathF.Round(production.PlayTween!.Delay, 3)));
        list.Play();
        Assert.Equal(played, list.ProductTweenList.Count(production => production.PlayTween!.SceneObject.ActiveSelf));
        // The second entry of ForwardList is false, so this tween runs backwards: it stands at 100
        // at the start and at 0 in the end.
        Assert.Equal(100, list.ProductTweenList[1].PlayTween!.Transform.LocalPosition.X);
        // The last tween that plays starts at 0.1 * (played - 1) and takes 0.1 s. With three
        // played that is 0.2 to 0.3 s, so the checks fall at 0.25 s, before the end, and at 0.35
        // s, after it.
        world.Seconds(0.1f * (played - 1) + 0.05f);
        Assert.Equal(0, finished);
        world.Seconds(0.1f);
        Assert.Equal((1, false), (finished, list.IsPlaying));
        Assert.Equal(0, list.ProductTweenList[1].PlayTween!.Transform.LocalPosition.X);
    }

    [Fact]
    public void ASkippedListIsAtItsEndAndSilent()
    {
        var finished = 0;
        var list = MakeList(2);
        list.Setup(() => finished++);
        list.Play();
        list.Skip();
        Assert.All(list.ProductTweenList, production => Assert.Equal(100, production.PlayTween!.Transform.LocalPosition.X));
        // A second is far longer than both tweens need, so a finish that was merely late would
        // show here.
        world.Seconds(1);
        Assert.Equal(0, finished);
    }

    /// <summary>A pass counts as over at 95 % of the clip, which lasts a second.</summary>
    [Theory]
    [InlineData(0, 0.95f)]
    [InlineData(2, 1.92f)]
    public void AnAnimationEndsAfterItsPasses(int passes, float seconds)
    {
        var finished = 0;
        var production = world.Make<ProductionAnimator>();
        var animator = new SceneObject("Animated", production.SceneObject).AddComponent<Animator>();
        animator.Controller = new() { Layers = [new(AnimatorController.BaseLayer, [new("Play", new Clip { Length = 1 })])] };
        production.Animator = animator;
        world.Run(production.SetupAsync("", () => finished++));
        Assert.False(animator.SceneObject.ActiveSelf);
        // The second run shows that one set-up serves repeated playing and that the callback comes
        // once per run.
        for (var run = 1; run < 3; run++)
        {
            if (passes == 0) production.Play();
            else production.LoopPlay(passes);
            // Looks 0.05 s before and 0.05 s after the expected end. For a single Play that is 0.9
            // s, still shown, and 1.0 s, finished and hidden.
            world.Seconds(seconds - 0.05f);
            Assert.Equal((run - 1, true), (finished, animator.SceneObject.ActiveSelf));
            world.Seconds(0.1f);
            Assert.Equal((run, false), (finished, animator.SceneObject.ActiveSelf));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PassesOfAHiddenProductionEndToo(bool isParentHidden)
    {
        var production = world.Make<ProductionAnimator>();
        production.SceneObject.SetParent(new SceneObject("Parent"), keepWorld: false);
        production.Animator = new SceneObject("Animated", production.SceneObject).AddComponent<Animator>();
        production.Animator.Controller = new() { Layers = [new(AnimatorController.BaseLayer, [new("Play", new Clip { Length = 1 })])] };
        (isParentHidden ? production.SceneObject.Parent! : production.SceneObject).SetActive(false);
        production.LoopPlay(2);
        // Two passes of a one-second clip are over by 2.1 s, whether the production itself or its
        // parent is hidden.
        world.Seconds(2.1f);
        Assert.False(production.IsPlaying);
    }

    [Fact]
    public void AProductionThatCouldNotLoadKeepsNobodyWaiting()
    {
        var production = world.Make<ProductionAnimator>();
        // There is no animator and no set-up here, yet playing has to end within two frames, or
        // whoever waits for it would hang.
        production.Play();
        world.Frames(2);
        Assert.False(production.IsPlaying);
    }

    [Fact]
    public void TheControllerOnlyDrivesItsOwnKind()
    {
        var controller = world.Make<ProductionDataControllerBase>();
        var list = MakeList(1);
        controller.ProductData = list;
        // The controller holds a tween list, so the countup and animator calls have to pass
        // without effect, and the asynchronous one has to be complete at once.
        controller.SetupCountupProduct(0, 5, null);
        controller.SetCountupProductFromTo(0, 5);
        Assert.True(controller.SetupAnimatorProductAsync("none", null).IsCompleted);
        controller.SetupTweenListProduct(null, 1);
        Assert.Equal((list, 1), (controller.TweenList, list.PlayNum));
        Assert.Null(controller.Countup);
    }
}
