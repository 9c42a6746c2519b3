/*
 * Checks how tweens, springs and curves move from one value to another and when they tell that
 * they are done. Make gives a tween that is switched off, and a test plays it and steps a headless
 * world to let time pass. Enabled doubles as the sign that a tween is running, and Factor tells
 * how far it is between From at 0 and To at 1. Most factors are compared with a tolerance of 0.02,
 * since time advances in frames.
 */
using System.Collections.Generic;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class TweenTests
{
    private static TweenPosition Make(float duration = 0.1f)
    {
        var tween = new SceneObject("moved").AddComponent<TweenPosition>();
        // Switched off at once, so that it doesn't run before a test has set it up and calls Play.
        tween.Enabled = false;
        (tween.Duration, tween.From, tween.To) = (duration, Vector3.Zero, new(0.3f, 7, 0));
        return tween;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(0.7f)]
    public void ItEndsExactlyOnItsValue_SwitchesOff_AndNeverTellsInsideThePlayCall(float duration)
    {
        using var world = new HeadlessWorld();
        var tween = Make(duration);
        var ends = 0;
        tween.Finished.Add(() => ends++);

        foreach (var (isForward, end) in new[] { (true, tween.To), (false, tween.From) })
        {
            ends = 0;
            tween.Play(isForward);
            // Holds for a duration of zero too: the caller gets control back before any handler
            // runs.
            Assert.Equal(0, ends);
            world.Until(() => !tween.Enabled);
            Assert.Equal(1, ends);
            // Compared without tolerance, so the last step must set the end value itself and not a
            // sum that comes close to it.
            Assert.Equal(end, tween.Transform.LocalPosition);
        }
    }

    [Fact]
    public void ItTurnsRoundWhereItStands_RewindsToTheStartOfItsDirection_AndWaitsWhileHidden()
    {
        using var world = new HeadlessWorld();
        var tween = Make(1);
        tween.PlayForward();
        world.Seconds(0.5f);
        tween.PlayReverse();
        world.Seconds(0.25f);
        // Half a second forward and a quarter back: turning round goes on from 0.5 instead of
        // jumping to an end.
        Assert.Equal(0.25f, tween.Factor, 0.02f);

        tween.SceneObject.SetActive(false);
        world.Seconds(1);
        tween.SceneObject.SetActive(true);
        // Hiding the object pauses the tween without ending it; the second spent hidden doesn't
        // count.
        Assert.True(tween.Enabled);
        Assert.Equal(0.25f, tween.Factor, 0.02f);

        tween.Rewind();
        // The direction is still reverse, so its start is To.
        Assert.Equal(tween.To, tween.Transform.LocalPosition);
    }

    [Fact]
    public void AFinishHandlerMayPlayItAgain_AndMayBeReplaced()
    {
        using var world = new HeadlessWorld();
        var tween = Make();
        var told = new List<string>();
        tween.Finished.Add(() => told.Add("dropped"));
        // Set drops the handlers added before, so "dropped" is not told.
        tween.Finished.Set(() =>
        {
            told.Add("there");
            // Replaced while it is being called: the new handler must wait for the next end and
            // not join in this one.
            tween.Finished.Set(() => told.Add("back"));
            tween.PlayReverse();
        });
        tween.PlayForward();
        world.Seconds(0.5f);
        Assert.Equal(["there", "back"], told);
        Assert.Equal(tween.From, tween.Transform.LocalPosition);
    }

    [Fact]
    public void ItWaitsForItsDelay_TurnsRoundAtTheEnd_AndMayIgnoreTheTimeScale()
    {
        using var world = new HeadlessWorld();
        var tween = Make(1);
        (tween.Delay, tween.Style) = (0.5f, TweenStyle.PingPong);
        tween.PlayForward();
        world.Seconds(0.5f);
        Assert.Equal(0, tween.Factor, 0.02f);
        world.Seconds(1.25f);
        // After the delay, 1.25 s have passed: one second up to 1 and a quarter back.
        Assert.Equal(0.75f, tween.Factor, 0.02f);
        Assert.False(tween.IsForward);

        Clock.Scale = 0;
        world.Seconds(0.25f);
        // With the scale at zero the tween stands still, until it is told to ignore the scale and
        // falls by another 0.25.
        Assert.Equal(0.75f, tween.Factor, 0.02f);
        tween.IgnoresTimeScale = true;
        world.Seconds(0.25f);
        Assert.Equal(0.5f, tween.Factor, 0.02f);
    }

    [Fact]
    public void ASpringRestsOnItsTarget_AndCanBeSentThereAtOnce()
    {
        using var world = new HeadlessWorld();
        var target = new Vector3(100, 0.1f, 0);
        var spring = SpringPosition.Begin(new SceneObject("sprung"), target, 10);
        var ends = 0;
        spring.Finished.Add(() => ends++);
        world.Until(() => !spring.Enabled);
        Assert.Equal((target, 1), (spring.Transform.LocalPosition, ends));

        // Started anew on the same object, the spring keeps its handler, so Finish jumps to the
        // target and brings the count to 2.
        SpringPosition.Begin(spring.SceneObject, Vector3.Zero, 10);
        spring.Finish();
        Assert.Equal((Vector3.Zero, 2), (spring.Transform.LocalPosition, ends));
    }

    /// <summary>
    /// Pairs are time and value: at 0.25, halfway to the point "0.5 2", the curve gives 1. Past the
    /// last point, as at 9, the last value holds. "step" stays at 0 until time reaches 1.
    /// </summary>
    [Theory]
    [InlineData("out", 0.5f, 0.75f)]
    [InlineData("0 0, 0.5 2, 1 1", 0.25f, 1)]
    [InlineData("0 0, 0.5 2, 1 1", 9, 1)]
    [InlineData("step", 0.99f, 0)]
    [InlineData("step", 1, 1)]
    public void CurvesAreWrittenAsTextToo(string text, float time, float value) => Assert.Equal(value, Curve.Parse(text).At(time), 0.001f);
}
