/*
 * Feeds raw presses, moves, releases and keys into InputState and checks what game code sees
 * through Input frame by frame. The tests centre on timing: several events may arrive between two
 * frames, yet a touch has to show its beginning and its end in separate frames. They also check
 * that a backlog of taps does not delay later input, and that Cancel ends whatever is held.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class InputTests
{
    [Fact]
    public void QuickTapsBetweenTwoFramesBeginAndEndInFramesOfTheirOwn()
    {
        using var world = new HeadlessWorld();
        var input = World.State<InputState>();
        for (var tap = 0; tap < 2; tap++)
        {
            input.Press(new(10, 20));
            input.Move(new(13, 20));
            input.Release(new(15, 20));
        }

        var seen = new List<(TouchPhase, Vector2)>();
        // Two taps need four frames. The two left over show that nothing more follows.
        for (var frame = 0; frame < 6; frame++)
        {
            world.Frames();
            seen.AddRange(Input.Touches.Select(touch => (touch.Phase, touch.Movement)));
        }

        // The move of 3 and the release 2 further on are reported together as 5, in the frame of
        // the end.
        var tapped = new[] { (TouchPhase.Began, Vector2.Zero), (TouchPhase.Ended, new Vector2(5, 0)) };
        Assert.Equal([.. tapped, .. tapped], seen);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void WhoTapsFasterThanFramesComeIsStillFollowedAtOnce(int tapsAFrame)
    {
        using var world = new HeadlessWorld { FrameSeconds = 0.1 };
        var input = World.State<InputState>();
        var phases = new List<TouchPhase>();
        for (var frame = 0; frame < 60; frame++)
        {
            // A tap takes two frames to show, so even one a frame comes in twice as fast as it can
            // be played back. Played in full, four a frame for 60 frames would need 480.
            for (var tap = 0; tap < tapsAFrame; tap++)
            {
                input.Press(new(10, 20));
                input.Release(new(10, 20));
            }
            world.Frames();
            phases.AddRange(Input.Touches.Select(touch => touch.Phase));
        }
        Assert.Equal(Enumerable.Range(0, 60).Select(i => i % 2 == 0 ? TouchPhase.Began : TouchPhase.Ended), phases);

        input.Press(new(500, 20));
        // At 0.1 seconds a frame this leaves about three frames, so old taps must have been
        // dropped rather than queued.
        world.Until(() => Input.Touches is [{ Position.X: 500 }], "the finger's new place", seconds: 0.3f);
    }

    [Fact]
    public void ALostFocusCancelsTouchesAndLiftsKeys()
    {
        using var world = new HeadlessWorld();
        var input = World.State<InputState>();
        input.Press(new(10, 20));
        input.KeyDown(Key.Escape);
        world.Frames();
        Assert.True(Input.WasPressed(Key.Escape) && Input.IsHeld(Key.Escape));

        input.Cancel();
        world.Frames();

        Assert.Equal(TouchPhase.Canceled, Assert.Single(Input.Touches).Phase);
        Assert.False(Input.IsHeld(Key.Escape));
        // The cancelled touch is shown for one frame and is gone in the next.
        world.Frames();
        Assert.Empty(Input.Touches);
    }
}
