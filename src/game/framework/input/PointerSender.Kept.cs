/*
 * Turns the touches or mouse state of a frame into pointer events for scene objects. Process takes
 * the PointerRecord of each touch, or of the mouse and its two extra buttons when there are no
 * touches, and passes it through Press, Move, Drag and Release. The records stay between frames
 * and carry what is pressed, dragged and entered. Most events climb from the object under the
 * pointer to the nearest one that handles them; Up, Click and the drag events go to the objects
 * that Press remembered.
 */
using EngineInput = ONYR.Engine.Input;

namespace Plovak.Brova.Client.Input;

/// <summary>Tells pointer targets what fingers and mouse do to them.</summary>
internal sealed class PointerSender
{
    /// <summary>
    /// Release treats each id up to Mouse as the mouse, so the id of a further button has to be
    /// negative too.
    /// </summary>
    private const int Mouse = 0, RightButton = -2, MiddleButton = -3;
    private const double RepeatSeconds = 0.3;

    /// <summary>
    /// Records are never removed, so a touch id that comes back still finds its last press, which
    /// the click count needs.
    /// </summary>
    private readonly Dictionary<int, PointerRecord> pointers = [];

    public void Process()
    {
        var touches = EngineInput.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            // The system took a cancelled touch away: it ends on nothing, so that it neither clicks nor drops.
            var pointer = Take(touch.Id, touch.Position, touch.Phase == TouchPhase.Canceled ? null : TouchTest.At(touch.Position)?.Object);
            // Replaces the delta from Take, which for a new touch would be measured from where an
            // earlier touch with the same id ended.
            pointer.Delta = touch.Movement;
            if (touch.Phase == TouchPhase.Began) Press(pointer);
            if (touch.IsOver) Release(pointer);
            else Move(pointer);
        }
        if (touches.Count == 0) ProcessMouse();
    }

    private void ProcessMouse()
    {
        var under = TouchTest.At(EngineInput.Pointer)?.Object;
        var mouse = Take(Mouse, EngineInput.Pointer, under);
        // Has to come before the buttons: it brings mouse.Entered up to date, and ProcessButton
        // copies that, so Enter finds no change for a button and sends nothing.
        Move(mouse);
        ProcessButton(EngineInput.RightButton, Take(RightButton, EngineInput.Pointer, under), mouse);
        ProcessButton(EngineInput.MiddleButton, Take(MiddleButton, EngineInput.Pointer, under), mouse);
        mouse.ScrollDelta = EngineInput.Wheel;
        if (mouse.ScrollDelta != 0) SendUp(under, PointerEvents.Scroll, mouse);
    }

    private static void ProcessButton(MouseButton button, PointerRecord pointer, PointerRecord mouse)
    {
        // Where the mouse has come is told once, not for each of its buttons.
        pointer.Entered = mouse.Entered;
        if (button.WasPressed) Press(pointer);
        // When a button goes down and up within one frame, Press has just set MayClick and Release
        // follows at once. An idle button has both flags false and sends nothing.
        if (button.IsHeld) Drag(pointer);
        else if (pointer.MayClick || pointer.IsDragging) Release(pointer);
    }

    private PointerRecord Take(int id, Vector2 position, SceneObject? under)
    {
        // A new record starts at the given position, so its first delta is zero and not a jump
        // from the origin.
        if (!pointers.TryGetValue(id, out var pointer)) pointers[id] = pointer = new(id) { Position = position };
        (pointer.Delta, pointer.Position, pointer.Under) = (position - pointer.Position, position, under);
        return pointer;
    }

    private static void Press(PointerRecord pointer)
    {
        (pointer.MayClick, pointer.IsDragging, pointer.PressPosition) = (true, false, pointer.Position);
        Enter(pointer, pointer.Under);
        var pressed = SendUp(pointer.Under, PointerEvents.Down, pointer);
        // With no Down handler, the object that would take the click counts as pressed. Release
        // compares against it, so a click needs the same handler at both ends.
        if (!pressed.Exists()) pressed = HandlerOf(pointer.Under, PointerEvents.Click);
        // Measured from press to press: the same object pressed at 0, 0.2 and 0.4 seconds counts
        // 1, 2, 3, while a gap of 0.3 starts again at 1.
        var isRepeated = pressed.Exists() && pressed == pointer.LastPressed && Clock.UnscaledTime - pointer.ClickTime < RepeatSeconds;
        pointer.ClickCount = isRepeated ? pointer.ClickCount + 1 : 1;
        (pointer.Pressed, pointer.LastPressed, pointer.ClickTime) = (pressed, pressed, Clock.UnscaledTime);
        pointer.Dragged = HandlerOf(pointer.Under, PointerEvents.Drag);
        Send(pointer.Dragged, PointerEvents.InitializePotentialDrag, pointer);
    }

    private static void Release(PointerRecord pointer)
    {
        Send(pointer.Pressed, PointerEvents.Up, pointer);
        // When the dragged object is also the pressed one, MayClick survives the drag, so letting
        // go over it sends Click and no Drop; EndDrag follows either way.
        if (pointer.MayClick && pointer.Pressed.Exists() && HandlerOf(pointer.Under, PointerEvents.Click) == pointer.Pressed)
            Send(pointer.Pressed, PointerEvents.Click, pointer);
        else if (pointer.IsDragging) SendUp(pointer.Under, PointerEvents.Drop, pointer);
        if (pointer.IsDragging) Send(pointer.Dragged, PointerEvents.EndDrag, pointer);
        (pointer.MayClick, pointer.IsDragging, pointer.Pressed, pointer.Dragged) = (false, false, null, null);
        // The mouse stays where it is, a finger is gone.
        Enter(pointer, pointer.PointerId <= Mouse ? pointer.Under : null);
    }

    private static void Move(PointerRecord pointer)
    {
        Enter(pointer, pointer.Under);
        Drag(pointer);
    }

    private static void Drag(PointerRecord pointer)
    {
        if (pointer.Delta is { X: 0, Y: 0 } || !pointer.Dragged.Exists()) return;
        if (!pointer.IsDragging)
        {
            // Measured from the press and not per frame, so slow movement adds up. The frame that
            // reaches the distance sends BeginDrag and then Drag.
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < Const.DefaultSwipeNeedDistance) return;
            pointer.IsDragging = true;
            Send(pointer.Dragged, PointerEvents.BeginDrag, pointer);
            // A button in a list that is dragged away is no longer pressed.
            if (pointer.Pressed != pointer.Dragged)
            {
                Send(pointer.Pressed, PointerEvents.Up, pointer);
                (pointer.MayClick, pointer.Pressed) = (false, null);
            }
        }
        Send(pointer.Dragged, PointerEvents.Drag, pointer);
    }

    /// <summary>The objects above are left and entered too, unless the pointer stays within them.</summary>
    private static void Enter(PointerRecord pointer, SceneObject? entered)
    {
        var left = pointer.Entered;
        if (left == entered) return;
        pointer.Entered = entered;
        // From A/B/C to A/D, C and B get Exit and D gets Enter. A holds both, so each loop stops
        // there.
        for (var at = left; at.Exists() && !IsWithin(entered, at); at = at.Parent) Send(at, PointerEvents.Exit, pointer);
        for (var at = entered; at.Exists() && !IsWithin(left, at); at = at.Parent) Send(at, PointerEvents.Enter, pointer);
    }

    private static bool IsWithin(SceneObject? inner, SceneObject outer)
    {
        // An object counts as within itself, so moving from a child to its parent sends the parent
        // no second Enter.
        for (var at = inner; at.Exists(); at = at.Parent) if (at == outer) return true;
        return false;
    }

    /// <summary>The nearest object, from this one upwards, that handles the event.</summary>
    private static SceneObject? HandlerOf(SceneObject? from, PointerEvents what)
    {
        for (var at = from; at.Exists(); at = at.Parent)
            foreach (var component in at.Components)
                if (Handles(component, what)) return at;
        return null;
    }

    private static SceneObject? SendUp(SceneObject? from, PointerEvents what, PointerRecord pointer)
    {
        var handler = HandlerOf(from, what);
        Send(handler, what, pointer);
        return handler;
    }

    private static void Send(SceneObject? target, PointerEvents what, PointerRecord pointer)
    {
        // Existence and count are checked again before each component, since a handler may destroy
        // the object or change its components.
        for (var i = 0; target.Exists() && i < target.Components.Count; i++)
            if (Handles(target.Components[i], what)) ((IPointerTarget)target.Components[i]).OnPointer(what, pointer);
    }

    private static bool Handles(Component component, PointerEvents what) =>
        component is IPointerTarget target && component.IsActiveAndEnabled && (target.Handled & what) != 0;
}
