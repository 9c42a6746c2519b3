/*
 * Checks which object receives a pointer event when several lie over each other. A button sits
 * inside a list, with a basket beside them, and each handles its own set of events. Presses,
 * moves, hovering and the wheel are simulated on a headless screen; the targets write what they
 * are told into one shared list, which Expect compares and empties after each gesture.
 */
using System.Collections.Generic;
using ONYR.Engine;
using ONYR.Testing;
using Plovak.Brova.Client.Input;
using Xunit;

namespace ONYR.Tests;

public sealed class PointerTests
{
    /// <summary>
    /// Has no drag or scroll events, so those pass from the button to the list that contains it.
    /// </summary>
    private const PointerEvents OfButton =
        PointerEvents.Enter | PointerEvents.Exit | PointerEvents.Down | PointerEvents.Up | PointerEvents.Click;
    private const PointerEvents OfList =
        PointerEvents.BeginDrag | PointerEvents.Drag | PointerEvents.EndDrag | PointerEvents.Drop | PointerEvents.Scroll;

    private sealed class Target : Component, IPointerTarget
    {
        public List<string> Told = [];
        public PointerEvents Handled { get; set; }

        /// <summary>
        /// The count is added for clicks alone, so a double click ends in "Click2".
        /// </summary>
        public void OnPointer(PointerEvents happened, PointerRecord pointer) =>
            Told.Add($"{Name} {happened}{(happened == PointerEvents.Click ? pointer.ClickCount : "")}");
    }

    /// <summary>A button in a list, with a basket beside it.</summary>
    [Fact]
    public void AnEventGoesToTheNearestObjectThatHandlesIt()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        world.Make<StandaloneInputModuleMobile>();
        var told = new List<string>();
        var list = Add("list", 0, 200, OfList, null);
        Add("button", 0, 60, OfButton, list);
        Add("basket", 250, 60, PointerEvents.Drop, null);

        screen.Press(0, 0);
        Assert.True(StandaloneInputModuleMobile.IsPointerOverSceneObject(0));
        screen.Release(0, 0);
        screen.Press(0, 0);
        screen.Release(0, 0);
        // The pointer stays over the button, so Enter comes once, while the second quick click is
        // counted as 2.
        Expect("button Enter", "button Down", "button Up", "button Click1", "button Down", "button Up", "button Click2");
        // After a rest clicks count from one again.
        world.Seconds(0.4f);

        screen.Press(0, 0);
        screen.Move(5, 0);
        screen.Move(250, 0);
        screen.Release(250, 0);
        // Once the list begins the drag the button gets its Up without a Click. The drop goes to
        // the basket under the pointer, the end of the drag to the list where it began.
        Expect("button Down", "button Exit", "list BeginDrag", "button Up", "list Drag", "basket Drop", "list EndDrag");

        // Moves the pointer back without pressing, so the button is entered and the wheel turns
        // over it; the list gets the scroll.
        World.State<InputState>().Hover(HeadlessScreen.ToPixels(0, 0));
        World.State<InputState>().TurnWheel(1);
        world.Frames();
        Expect("button Enter", "list Scroll");

        foreach (var button in new[] { Input.RightButton, Input.MiddleButton })
        {
            button.IsHeld = true;
            world.Frames();
            button.IsHeld = false;
            world.Frames();
            // Each button counts its own clicks, so the middle one starts at 1 although the right
            // one has just clicked.
            Expect("button Down", "button Up", "button Click1");
        }

        // A touch that the system takes away is no click.
        screen.Press(0, 0);
        World.State<InputState>().Cancel();
        world.Frames();
        Expect("button Down", "button Up", "button Exit");

        SceneObject Add(string name, float x, int size, PointerEvents handled, SceneObject? parent)
        {
            // Made at the given place with the parent in the scene tree, which is the way an
            // unhandled event travels up.
            var made = screen.Add(name, x, 0, size, size, parent).SceneObject;
            var target = made.AddComponent<Target>();
            (target.Told, target.Handled) = (told, handled);
            return made;
        }

        void Expect(params string[] events)
        {
            Assert.Equal(events, told);
            // Emptied so that the next check sees only what happened after this one.
            told.Clear();
        }
    }
}
