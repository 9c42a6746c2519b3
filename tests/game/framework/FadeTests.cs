/*
 * Checks fades and tweens over simulated time: the screen fader, an opacity shared by a group, and
 * tweens played or synchronised together. `MakeFader` builds the fader with its companions, and
 * the tests then step a `HeadlessWorld` to moments before and after an expected end. Ranges are
 * used for values caught in motion, and exact numbers for those at rest.
 */
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.Widget.Extensions;
using Widget.Extensions;
using Xunit;

namespace ONYR.Tests;

public sealed class FadeTests
{
    private static ScreenFader MakeFader()
    {
        var curtain = new SceneObject("Fader");
        curtain.AddComponent<TextureWidget>();
        curtain.AddComponent<ColorLerpAnimation>();
        // Added last, so the texture and the colour animation are already on the object when the
        // fader arrives.
        return curtain.AddComponent<ScreenFader>();
    }

    [Fact]
    public void TheScreenIsCoveredAndUncovered()
    {
        using var world = new HeadlessWorld();
        var fader = MakeFader();
        Assert.False(fader.IsActive);
        // The waiting routine runs on a separate component, so it does not depend on the fader's
        // object being active.
        var covered = world.Make<ColorLerpAnimation>().StartRoutine(fader.WaitForStateChange(ScreenFader.State.OutEnd));
        fader.PlayFadeOut(0.2f);
        // Asked for during the fade out, this fade in is ignored: the opacity is near one half
        // after 0.1 seconds and reaches 1 after 0.25.
        fader.PlayFadeIn(0.1f);
        world.Seconds(0.1f);
        Assert.InRange(fader.ScreenTexture!.Alpha, 0.4f, 0.6f);
        world.Seconds(0.15f);
        Assert.Equal((1f, false), (fader.ScreenTexture.Alpha, covered.IsRunning));
        world.Run(fader.PlayFadeInAsync(0.2f));
        Assert.Equal((ScreenFader.State.InEnd, false), (fader.CurrentState, fader.IsActive));
    }

    [Fact]
    public void AFadeThatIsHiddenHalfWayHasEnded()
    {
        using var world = new HeadlessWorld();
        var fader = MakeFader();
        var waiting = world.Make<ColorLerpAnimation>().StartRoutine(fader.PlayFadeOutAsync());
        // Hiding the fader moves its state straight to the end of the fade, which releases the
        // routine that waits for it.
        fader.IsActive = false;
        world.Frames(2);
        Assert.Equal((ScreenFader.State.OutEnd, false), (fader.CurrentState, waiting.IsRunning));
    }

    [Fact]
    public void OneOpacityDrivesAllThatShowsBelow()
    {
        using var world = new HeadlessWorld();
        var group = SceneObject.Detached("Group");
        var (shown, hidden) = (new SceneObject("Shown", group), new SceneObject("Hidden", group));
        hidden.SetActive(false);
        // The second sprite is active itself but sits below an inactive object, so the opacity
        // passes it by and it stays at 1.
        var (picture, spare) = (shown.AddComponent<Sprite>(), new SceneObject("Spare", hidden).AddComponent<Sprite>());
        var opacity = group.AddComponent<AnimatedAlphaChildrens>();
        opacity.Alpha = 0.5f;
        // Joining the panel applies the opacity at once, before a frame has passed. The later
        // change is read after a frame.
        group.SetParent(world.Make<Panel>().SceneObject);
        Assert.Equal((0.5f, 1f), (picture.Alpha, spare.Alpha));
        opacity.Alpha = 0.2f;
        world.Frames();
        Assert.Equal(0.2f, picture.Alpha);
    }

    [Fact]
    public void ListsPlayTogether_AndFollowersKeepStep()
    {
        using var world = new HeadlessWorld();
        var (quick, slow) = (world.Make<TweenValue>(), world.Make<TweenValue>());
        (quick.Duration, slow.Duration, quick.Enabled, slow.Enabled) = (0.1f, 0.5f, false, false);
        var player = new SceneObject("List");
        // The object stays inactive until the list is set, so the component becomes active with
        // its tweens in place.
        player.SetActive(false);
        var both = player.AddComponent<UIPlayTweenList>();
        both.TweenList = [quick, slow];
        player.SetActive(true);
        var ended = 0;
        both.FinishEvent = () => ended++;
        foreach (var isForward in new[] { true, false })
        {
            ended = 0;
            both.Play(isForward);
            world.Seconds(0.3f);
            // After 0.3 seconds the quick tween is at its end but the slow one is not, so the
            // event has to wait. At 0.6 it has come exactly once, and the same holds backwards.
            Assert.Equal((isForward ? 1f : 0f, 0), (quick.Now, ended));
            world.Seconds(0.3f);
            Assert.Equal((isForward ? 1f : 0f, 1), (slow.Now, ended));
        }

        var follower = world.Make<TweenSynchronizer>();
        follower.SetTween(quick);
        var leader = follower.AddComponent<TweenSyncManager>();
        leader.Tweener = slow;
        leader.Setup();
        slow.PlayForward();
        // Half of the slow tween has passed. On its own duration of 0.1 seconds the quick one
        // would be finished, but it follows the leader's progress.
        world.Seconds(0.25f);
        Assert.InRange(quick.Factor, 0.4f, 0.6f);
        // With a duration of 0 the target value is reached immediately, without a frame.
        Assert.Equal(7, TweenValue.Begin(follower.SceneObject, 0, 7).Now);
    }
}
