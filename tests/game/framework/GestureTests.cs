/*
 * Checks the way from raw input to gestures, directions and navigation. Tests feed an `InputState`
 * with presses, moves and keys and let frames pass. `TouchManager`, `StandaloneInputModuleMobile`
 * and `InputHelper` then turn that input into events, calls on the selected object, or touches to
 * be queried. Input has to be followed by a frame before its effect is read, and the length of the
 * waits decides which gesture comes out.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using Plovak.Brova.Client.Input;
using Xunit;

namespace ONYR.Tests;

public sealed class GestureTests
{
    /// <summary>Steps of "d" (down), "u" (up), "m" (20 pixels to the right) and digits (tenths of a second).</summary>
    [Theory]
    [InlineData("d1u2", "touched released tap")]
    [InlineData("d1u0d1u2", "touched released double released")]
    [InlineData("dm1u2", "touched flick Right released")]
    [InlineData("d4m0m0u2", "touched swipe Right swiped released")]
    [InlineData("d7u2", "touched press pressed released")]
    public void FingersBecomeGestures(string steps, string heard)
    {
        using var world = new HeadlessWorld();
        world.Make<TouchManager>();
        var log = new List<string>();
        TouchManager.OnTouched += (_, _) => log.Add("touched");
        TouchManager.OnReleased += (_, _) => log.Add("released");
        TouchManager.OnTap += (_, _) => log.Add("tap");
        TouchManager.OnDoubleTap += (_, _) => log.Add("double");
        TouchManager.OnPress += (_, _) => log.Add("press");
        TouchManager.OnPressFinished += (_, _) => log.Add("pressed");
        TouchManager.OnFlick += (_, move) => log.Add($"flick {move.Direction}");
        TouchManager.OnSwipe += (_, move) => log.Add($"swipe {move.Direction}");
        TouchManager.OnSwipeFinished += (_, _) => log.Add("swiped");
        var input = world.World.Get<InputState>();
        var place = new Vector2(100, 100);
        // A frame follows each step, so neighbouring presses and releases are seen one after the
        // other. Holding for 0.7 seconds makes a press, while 0.4 does not and leaves room for a
        // swipe. A second touch 0.1 seconds after the first is heard as a double tap, not as
        // another touch.
        foreach (var step in steps)
        {
            // The move also updates `place`, so a later release happens where the finger has
            // arrived.
            if (step == 'd') input.Press(place);
            else if (step == 'u') input.Release(place);
            else if (step == 'm') input.Move(place += new Vector2(20, 0));
            else world.Seconds((step - '0') * 0.1f);
            world.Frames();
        }
        // Gestures such as a press or swipe can be reported in several frames. Lines equal to the
        // one before are dropped, so the text does not depend on the number of frames.
        Assert.Equal(heard, string.Join(' ', log.Where((line, i) => i == 0 || line != log[i - 1])));
    }

    /// <summary>
    /// Positive y is up. When both sides are equally long, the vertical one wins, as 3, 3 and -3,
    /// -3 show, and no movement has no direction.
    /// </summary>
    [Theory]
    [InlineData(3, 3, MoveDirection.Up)]
    [InlineData(-3, -3, MoveDirection.Down)]
    [InlineData(3, 1, MoveDirection.Right)]
    [InlineData(-3, 1, MoveDirection.Left)]
    [InlineData(0, 0, MoveDirection.None)]
    public void AMoveGoesTheWayOfItsLongerSide(float x, float y, MoveDirection direction) =>
        Assert.Equal(direction, new MoveEventArgs(0, Vector2.Zero, new(x, y)).Direction);

    [Fact]
    public void AHeldDirectionMovesOnce_ThenAfterAPause_ThenQuickly()
    {
        using var world = new HeadlessWorld();
        var cursor = world.Make<Cursor>();
        // Moves and submits go to the selected object, so the cursor must be the first one
        // selected.
        world.Make<StandaloneInputModuleMobile>().FirstSelected = cursor.SceneObject;
        var input = world.World.Get<InputState>();
        input.KeyDown(Key.Right);
        // The first move comes at once and the pause is not over after 0.45 seconds. By 0.8
        // seconds the repeats have brought the count to four.
        world.Seconds(0.45f);
        Assert.Equal([MoveDirection.Right], cursor.Moves);
        world.Seconds(0.35f);
        Assert.Equal(4, cursor.Moves.Count);

        input.KeyUp(Key.Right);
        input.KeyDown(Key.Enter);
        // Enter is held for a whole second and submits once, as it does not repeat. The released
        // arrow adds no moves.
        world.Seconds(1);
        Assert.Equal((4, 1), (cursor.Moves.Count, cursor.Submits));
    }

    private sealed class Cursor : Component, INavigationTarget
    {
        public List<MoveDirection> Moves { get; } = [];
        public int Submits { get; private set; }

        /// <summary>
        /// Counts and answers in one step: after the increment the comparison is true, which
        /// reports the submit as handled.
        /// </summary>
        public bool OnSubmit() => ++Submits > 0;

        public bool OnMove(MoveDirection direction)
        {
            Moves.Add(direction);
            return true;
        }
    }

    [Fact]
    public void TheMouseIsAFinger()
    {
        using var world = new HeadlessWorld();
        // With nothing pressed, asking for a touch gives null and does not throw.
        Assert.Equal((0, null), (InputHelper.TouchCount, InputHelper.GetTouch(0)));
        var input = world.World.Get<InputState>();
        input.Press(new(5, 6));
        input.KeyDown(Key.Escape);
        world.Frames();
        Assert.Equal((TouchPhase.Began, new Vector2(5, 6)),
            (InputHelper.GetTouchAtFinger(0)!.phase, InputHelper.touches.Single().position));
        // A key counts as down only in the frame that sees it pressed; after the next one this is
        // false although the key is still held.
        Assert.True(InputHelper.GetKeyDown(Key.Escape));
        world.Frames();
        // A held mouse counts as moved even when it rests, but it is no finger that swipes.
        Assert.Equal((TouchPhase.Moved, false), (InputHelper.GetTouch(0)!.phase, InputHelper.GetKeyDown(Key.Escape)));
        // The second button acts as a second finger. The frame after it gives that finger a
        // position from which its move can be measured.
        input.Press(new(50, 50), 1);
        world.Frames();
        input.Move(new(9, 6));
        input.Move(new(60, 50), 1);
        world.Frames();
        // The first finger moved 4 pixels, from 5 to 9, which is reported as zero and not counted
        // as a swipe. The second moved 10 pixels and counts.
        Assert.Equal((2, 1), (InputHelper.TouchCount, InputHelper.SwipeCount));
        Assert.Equal([Vector2.Zero, new(10, 0)], InputHelper.touches.Select(touch => touch.deltaPosition));
    }
}
