/*
 * Checks how GestureController turns raw touches into presses, taps, flicks, pans, holds and
 * pinches. A case is a small script of steps, which Do feeds to the world's InputState, with a
 * frame after each step so that the controller can see it. The handlers set up in the constructor
 * write the gestures into one list in the order in which they arrive, and the tests compare that
 * list or the point that a pan drags along.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

public sealed class BattleGestureTests : IDisposable
{
    /// <summary>
    /// The rate is fixed, so that the waits in the scripts come to the same number of frames on any
    /// machine.
    /// </summary>
    private readonly HeadlessWorld world = new() { FrameSeconds = 1.0 / 30 };
    private readonly GestureController gesture;
    private readonly List<string> told = [];

    public BattleGestureTests()
    {
        // Widgets are placed from the middle of a screen 640 units wide, which is 1080 pixels, so
        // a unit is 1.6875 pixels. The badge at -400 is thus 675 pixels below the middle at 960,
        // which gives 285.
        var screen = new HeadlessScreen(world);
        // At 540 285 in pixels. No gesture begins there, but elsewhere on the cover.
        screen.Add("Badge", 0, -400, 200, 200);
        var cover = screen.Add("Cover", 0, 0, 640, 1200);
        cover.Depth = 1;
        gesture = world.Make<GestureController>();
        gesture.Setup(null, Camera.All[0]);
        gesture.AddIgnoreTouchObject(cover.SceneObject);
        gesture.Pressed += Tell("press");
        gesture.Released += Tell("release");
        gesture.Tapped += Tell("tap");
        gesture.Panned += Tell("pan");
        gesture.PanCompleted += Tell("pan end");
        gesture.LongPressed += Tell("hold");
        gesture.LongPressCompleted += Tell("hold end");
        gesture.FlickAll += _ => told.Add($"flick {gesture.direction}");
        // The sign of the length tells the direction, and a negative one is noted as a spread.
        gesture.Pinch += _ => Tell(gesture.pinchLength < 0 ? "spread" : "pinch")(gesture);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Times and distances decide the cases. A lift after 0.2 seconds on the spot is a tap, 0.6
    /// seconds make a hold, and a quick move of 40 pixels is a flick even without a pan. Resting
    /// for 0.4 seconds before the lift takes the flick away. A hold that turns into a pan ends as a
    /// pan, and a cancelled touch ends like a lifted one but without tap or flick. While frozen the
    /// controller tells nothing, but it goes on counting, so the hold comes after the thaw.
    /// </summary>
    [Theory]
    [InlineData("down 500 900; wait 0.2; up 500 900", "press, release, tap")]
    [InlineData("down 500 900; up 540 900", "press, release, flick Right")]
    [InlineData("down 500 900; move 500 1100; up 500 1100", "press, pan, release, pan end, flick Up")]
    [InlineData("down 500 900; move 400 890; up 400 890", "press, pan, release, pan end, flick Left")]
    [InlineData("down 500 900; move 500 700; wait 0.4; up 500 700", "press, pan, release, pan end")]
    [InlineData("down 500 900; wait 0.6; up 500 900", "press, hold, release, hold end")]
    [InlineData("down 500 900; wait 0.6; move 600 900; up 600 900", "press, hold, pan, release, pan end")]
    [InlineData("down 500 900; move 700 900; cancel", "press, pan, release, pan end")]
    [InlineData("down 500 900; wait 0.6; cancel", "press, hold, release, hold end")]
    [InlineData("down 500 900; cancel", "press, release")]
    [InlineData("down 540 285; move 540 900; up 540 900", "")]
    [InlineData("down 500 900; move 540 285; wait 0.4; up 540 285", "press, pan, release, pan end")]
    [InlineData("freeze; down 500 900; wait 0.2; thaw; wait 0.4; up 500 900", "hold, release, hold end")]
    [InlineData("down 500 900; down 600 900 1; move 700 900 1; wait 0.1; up 500 900; wait 0.4; up 700 900 1",
        "press, spread, hold, release, hold end")]
    [InlineData("freeze; move 500 900; wheel -1", "pinch")]
    public void TouchesBecomeGestures(string touches, string gestures)
    {
        Do(touches);
        Assert.Equal(gestures, string.Join(", ", told));
    }

    [Fact]
    public void APanDragsItsPointOnALeash_AndACancelledOneLeavesNoneBehind()
    {
        // The leash is 50 units, or 84.375 pixels. With the finger at 900 the dragged point lies
        // at 815.625.
        const float leash = 50f * 1080 / 640;
        Do("down 500 900; move 900 900");
        Assert.Equal(900 - leash, gesture.prevPanScreenPos.X, 0.01f);
        // The finger is now 44.375 pixels from the point, less than the leash, so the point has to
        // stay where it is.
        Do("move 860 900");
        Assert.Equal(900 - leash, gesture.prevPanScreenPos.X, 0.01f);
        // The new pan begins elsewhere and goes straight up. A point left over from the cancelled
        // one would pull the result away from x = 300.
        Do("cancel; down 300 300; move 300 500");
        Assert.True(Maths.Same(new Vector2(300, 500 - leash), gesture.prevPanScreenPos));
    }

    /// <summary>
    /// A pan or a hold may be told in many frames on end. A repeat of the last word is dropped, so
    /// the list shows the order of gestures and not their length.
    /// </summary>
    private Action<GestureController> Tell(string what) => _ =>
    {
        if (told.LastOrDefault() != what) told.Add(what);
    };

    private void Do(string touches)
    {
        var input = world.World.Get<InputState>();
        foreach (var words in touches.Split("; ").Select(step => step.Split(' ')))
        {
            var numbers = words.Skip(1).Select(word => float.Parse(word)).ToArray();
            // Numbers that are left out count as zero, so a step without a third one belongs to
            // finger 0. "down 600 900 1" puts down a second finger.
            var (place, finger) = (numbers.Length > 1 ? new Vector2(numbers[0], numbers[1]) : default, (int)numbers.ElementAtOrDefault(2));
            switch (words[0])
            {
                case "down": input.Press(place, finger); break;
                case "move": input.Move(place, finger); break;
                case "up": input.Release(place, finger); break;
                case "cancel": input.Cancel(); break;
                case "wheel": input.TurnWheel(numbers[0]); break;
                case "wait": world.Seconds(numbers[0]); break;
                // Freeze sets the flag, and thaw, like any other word that isn't listed above,
                // takes it off.
                default: gesture.FreezeFlag = words[0] == "freeze"; break;
            }
            // Without this frame a press and a release could fall together. It also makes a wait
            // one frame longer than its number says.
            world.Frames();
        }
    }
}
