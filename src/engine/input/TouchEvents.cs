namespace ONYR.Engine;

/// <summary>Tells the components of touched objects what fingers, mouse and keys do to them.</summary>
internal sealed class TouchEvents
{
    /// <summary>Pixels of the game's screen after which a press is a drag where something moves with the finger, as in a list.</summary>
    private const float DragDistance = 24;

    /// <summary>The same elsewhere. A hurried hand slips, and still means a click.</summary>
    internal const float SlipDistance = 40;
    private const double HoldSeconds = 0.5;
    private const double TooltipSeconds = 1;

    private readonly InputState input = World.State<InputState>();
    private readonly List<Press> presses = [];
    private readonly FlickFeed flicks = new();
    private readonly WheelSteps swipe = new();
    private SceneObject? selected;
    private SceneObject? hovered;
    private Vector2 hoverPoint;
    private double hoveredSince;
    private bool hasTooltip;
    private (SceneObject? Object, Vector2 Point, double Time, bool WasDouble) lastClick = (null, default, double.NegativeInfinity, false);

    public TouchEvents() => World.Current.On(FramePhase.Input, Advance);

    public Press? Current { get; private set; }

    public SceneObject? Selected
    {
        get => selected.Exists() ? selected : null;
        set
        {
            if (selected == value) return;
            var before = selected;
            selected = value;
            Tell(before, static (component, isSelected) => component.OnSelect(isSelected), false);
            Tell(value, static (component, isSelected) => component.OnSelect(isSelected), true);
        }
    }

    /// <summary>Ends every press on an object without a click. A drag that began there goes on.</summary>
    public void Release(SceneObject target)
    {
        foreach (var press in presses)
        {
            if (press.Pressed != target || !press.MayClick) continue;
            press.MayClick = false;
            Tell(target, static (component, _) => { if (component is not IDragTarget) component.OnPress(false); }, 0, isForAll: true);
        }
    }

    /// <summary>
    /// For what comes to lie in front: of the fingers that are down, the objects behind it only hear of their release.
    /// </summary>
    public void CutOff()
    {
        foreach (var press in presses)
        {
            (press.IsCutOff, press.MayClick) = (true, false);
            ScrollRouter.Release(press);
        }
        flicks.Cancel();
    }

    /// <summary>
    /// Whether a click would be the second one of a double click whose first one went to something else, such as a button that has
    /// opened or closed a window. It was never meant for what has come under the pointer since.
    /// </summary>
    public bool IsEcho(SceneObject target, Vector2 point, double time) =>
        lastClick.Object != target && time - lastClick.Time < TouchTest.DoubleClickSeconds
            && Vector2.Distance(point, lastClick.Point) < SlipDistance;

    private void Advance()
    {
        for (var i = 0; i < input.Touches.Count; i++)
        {
            var touch = input.Touches[i];
            var press = presses.Find(press => press.Id == touch.Id);
            if (press is null) Begin(touch);
            else Continue(press, touch);
        }
        presses.RemoveAll(static press => !press.IsDown);
        flicks.Advance(input.Touches);
        if (presses.Count == 0)
        {
            Forget();
            Hover();
        }
        if (input.Wheel != 0 || input.SideWheel != 0) TurnWheel();
        TellKeys();
    }

    /// <summary>What was touched last must not hold its whole scene when that is gone.</summary>
    private void Forget()
    {
        if (!lastClick.Object.Exists()) lastClick.Object = null;
        if (!selected.Exists()) selected = null;
        if (Current is { Hit: { } hit } && !hit.Object.Exists()) Current = null;
    }

    private void Begin(Touch touch)
    {
        if (touch.IsOver) return;
        var press = Current = new Press(touch, TouchTest.At(touch.Position));
        presses.Add(press);
        Unhover();
        var target = press.Pressed = press.Hit?.Object;
        flicks.Begin(touch, target);
        Selected = target;
        Tell(target, static (component, isDown) => component.OnPress(isDown), true);
        if (ScrollRouter.Press(press) && target is not null) Release(target);
    }

    private void Continue(Press press, Touch touch)
    {
        Current = press;
        press.Take(touch);
        if (press.Pressed is { } target && !(target.Exists() && target.ActiveInHierarchy
            && target.GetComponent<TouchArea>() is { Enabled: true })) End(press);
        if (touch.Movement.LengthSquared() > 0 && !press.IsCutOff) Move(press);
        else if (!press.IsDragging) WaitForHold(press);
        if (press.IsDown) return;
        var under = TouchTest.At(press.Position)?.Object;
        End(press, under, isClick: touch.Phase == TouchPhase.Ended && press.MayClick && IsStillOn(press, under));
        ScrollRouter.Release(press);
    }

    private static void Move(Press press)
    {
        var isStart = !press.IsDragging;
        if (isStart && press.Travel.Length() < SlackOf(press)) return;
        press.IsDragging = true;
        if (press.Pressed is { } target)
        {
            if (isStart) Tell(target, static (component, _) => component.OnDragStart(), 0);
            Tell(target, static (component, movement) => component.OnDrag(movement), press.Movement);
        }
        ScrollRouter.Drag(press);
    }

    private static float SlackOf(Press press) =>
        press.Pressed?.GetComponent<IDragTarget>() is { FollowsAtOnce: true } ? 0
        : ScrollRouter.IsFollowed(press) ? DragDistance : SlipDistance;

    private static void WaitForHold(Press press)
    {
        if (press.WasHeld || !press.MayClick || press.Pressed is not { } target || Clock.UnscaledTime - press.Since < HoldSeconds) return;
        press.WasHeld = true;
        // A slow press is a click too, unless something on the object makes more of it.
        if (!Hears(target, Hook.Hold) || IsOff(target)) return;
        press.MayClick = false;
        Tell(target, static (component, _) => component.OnHold(), 0);
    }

    private static bool Hears(SceneObject target, Hook hook)
    {
        foreach (var component in target.Components) if (component.Has(hook) && component.Enabled) return true;
        return false;
    }

    /// <summary>The object is no longer pressed.</summary>
    /// <param name="under">What the finger leaves from.</param>
    private void End(Press press, SceneObject? under = null, bool isClick = false)
    {
        if (press.Pressed is not { } target) return;
        press.Pressed = null;
        Tell(target, static (component, isDown) => component.OnPress(isDown), false, isForAll: true);
        if (press.IsDragging)
        {
            Tell(target, static (component, _) => component.OnDragEnd(), 0);
            if (under != target) Tell(under, static (component, dragged) => component.OnDrop(dragged), target);
        }
        else if (isClick && !IsOff(target) && !IsEcho(target, press.Start, press.Since)) Click(target, press.Start);
    }

    private void Click(SceneObject target, Vector2 point)
    {
        var since = Clock.UnscaledTime - lastClick.Time;
        // On a curtain nothing was clicked: if it lifts, the second click of a double click counts. But whoever keeps clicking, as at one
        // notice after the other, means nothing behind the curtains between them.
        if (!Hears(target, Hook.Touch) && since > 2 * TouchTest.DoubleClickSeconds) return;
        var isDouble = lastClick is { WasDouble: false } && lastClick.Object == target && since < TouchTest.DoubleClickSeconds;
        lastClick = (target, point, Clock.UnscaledTime, isDouble);
        if (target.GetComponentInParent<IClickGate>() is { LetsClicksThrough: false }) return;
        // Whoever is there as the click comes hears of it, even if the first to hear hides the object: a button's sound must still play.
        var present = target.Components.Where(component => component.IsActiveAndEnabled).ToArray();
        Tell(target, static (component, present) => { if (present.Contains(component)) component.OnClick(); }, present, isForAll: true);
        if (isDouble) Tell(target, static (component, _) => component.OnDoubleClick(), 0);
    }

    /// <summary>
    /// A button may shrink away under the finger, but what came to lie in front of it takes the click away. Whoever moves off it further
    /// than that has thought better of it.
    /// </summary>
    private static bool IsStillOn(Press press, SceneObject? under) =>
        press.Pressed is { } target && (under == target || press.Travel.Length() < DragDistance
            && (under is null || DrawPlace.Of(target).IsInFrontOf(DrawPlace.Of(under))));

    /// <summary>An object with a disabled button can be dragged and scrolled, but not clicked.</summary>
    private static bool IsOff(SceneObject target) => target.GetComponent<Button>() is { Enabled: false };

    private void Hover()
    {
        // Things also come and go under a pointer that rests.
        if (!Maths.Same(hoverPoint, input.Pointer) || Clock.Frame % 8 == 0)
        {
            hoverPoint = input.Pointer;
            var under = TouchTest.At(hoverPoint)?.Object;
            if (under == hovered) return;
            Unhover();
            (hovered, hoveredSince) = (under, Clock.UnscaledTime);
            Tell(under, static (component, isOver) => component.OnHover(isOver), true);
        }
        else if (hovered is not null && !hasTooltip && Clock.UnscaledTime - hoveredSince > TooltipSeconds)
        {
            hasTooltip = true;
            Tell(hovered, static (component, isShown) => component.OnTooltip(isShown), true);
        }
    }

    private void Unhover()
    {
        if (hasTooltip) Tell(hovered, static (component, isShown) => component.OnTooltip(isShown), false);
        Tell(hovered, static (component, isOver) => component.OnHover(isOver), false);
        (hovered, hasTooltip) = (null, false);
    }

    private void TurnWheel()
    {
        if (TouchTest.At(input.Pointer)?.Object is not { } under) return;
        if (MathF.Abs(input.SideWheel) > MathF.Abs(input.Wheel))
        {
            ScrollRouter.TurnSideways(under, input.SideWheel);
            // What a finger turns by a flick, too.
            if (swipe.Take(input.SideWheel) is not 0 and var step) FlickFeed.Swipe(under, -step);
            return;
        }
        Tell(under, static (component, delta) => component.OnScroll(delta), input.Wheel);
        ScrollRouter.Turn(under, input.Wheel);
    }

    /// <summary>
    /// What lies behind something else hears of no keys, although it may have the focus. In a long frame somebody may type a word, go on to
    /// the next field and type there.
    /// </summary>
    private void TellKeys()
    {
        if (input.Pressed.Count == 0 && input.Typed.Length == 0 || !TouchTest.Reaches(selected)) return;
        var told = 0;
        for (var i = 0; i < input.Pressed.Count; i++)
        {
            TellText(input.Contexts[i].TypedBefore);
            input.Context = input.Contexts[i];
            Tell(selected, static (component, key) => component.OnKey(key), input.Pressed[i]);
            input.Context = null;
        }
        TellText(input.Typed.Length);

        void TellText(int end)
        {
            if (end > told) Tell(selected, static (component, text) => component.OnInput(text), input.Typed[told..end]);
            told = end;
        }
    }

    /// <summary>
    /// Calls every component that is switched on, or all of them. One that throws is logged, and the others still get their turn.
    /// </summary>
    private static void Tell<T>(SceneObject? target, Action<Component, T> call, T argument, bool isForAll = false)
    {
        for (var i = 0; target.Exists() && i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (!isForAll && !component.IsActiveAndEnabled) continue;
            try { call(component, argument); }
            catch (Exception e) { Log.Exception(e, component.ToString()); }
        }
    }
}
