/*
 * Recognises gestures of fingers that are off the widgets, using limits and listeners that both
 * live in world state and so do not depend on the component. Each frame, Begin, Move and End
 * advance one shared state, and Tell then raises the continuing gestures from it. Code subscribes
 * through On and tunes through Settings.
 */
namespace Plovak.Brova.Client.Input;

/// <summary>When a touch is a tap, a press, a flick or a swipe. Times in seconds, distances in pixels.</summary>
public sealed class TouchSettings
{
    /// <summary>Also touches on widgets count.</summary>
    public bool IgnoreHitUi { get; set; }
    /// <summary>
    /// Matters only when larger than PressNeedSeconds, since a resting finger becomes a press after
    /// the longer of the two.
    /// </summary>
    public float TapLimitSeconds { get; set; } = 0.2f;
    /// <summary>
    /// Also the delay of each single tap, so a larger value makes taps feel slower.
    /// </summary>
    public float DoubleTapLimitSeconds { get; set; } = 0.1f;
    /// <summary>
    /// Has to be reached after FlickLimitSeconds and before PressNeedSeconds, by default between
    /// 0.3 and 0.5 seconds after landing.
    /// </summary>
    public float SwipeNeedDistance { get; set; } = 10;
    public float PressNeedSeconds { get; set; } = 0.5f;
    public float FlickLimitSeconds { get; set; } = 0.3f;
    public float FlickNeedDistance { get; set; } = 20;
}

/// <summary>Tells code anywhere what the player's fingers do outside of widgets, while it is in the scene and enabled.</summary>
public sealed class TouchManager : SingletonComponentBase<TouchManager>
{
    /// <summary>
    /// A landing leads from None to Tached, or to DoubleTap while a single tap is waiting. Tached
    /// may become Press, Swipe or Pinch, and ResetState leads back to None.
    /// </summary>
    private enum TapState { None, Tached, DoubleTap, Pinch, Press, Swipe }

    /// <summary>The listeners; they stay when the component goes.</summary>
    public sealed class Events
    {
        /// <summary>
        /// These are plain delegate fields: use += and -=, as an assignment would drop the other
        /// listeners.
        /// </summary>
        public Action? Touched, Released, PressFinished, SwipeFinished;
        public Action<TapEventArgs>? Tap, DoubleTap, Press;
        public Action<MoveEventArgs>? Flick, Swipe;
        public Action<PinchEventArgs>? Pinch;
    }

    private TapState state;
    private Touch first;
    private double began;
    private TouchEventBaseArgs? waiting;
    private Routine? singleTap;

    public static Events On => World.State<Events>();
    public static TouchSettings Settings => World.State<TouchSettings>();

    private double Elapsed => Clock.Time - began;

    protected override void OnEnabled() => ResetState();
    protected override void OnDisabled() => ResetState();

    /// <summary>
    /// Must not stop singleTap: End calls this straight after EndTap has started it.
    /// </summary>
    private void ResetState() => (state, waiting, began) = (TapState.None, null, 0);

    protected override void Frame()
    {
        var active = ONYR.Engine.Input.Touches.Where(touch => !touch.IsOver).ToList();
        foreach (var touch in ONYR.Engine.Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) Begin(touch, active);
            else if (touch.Phase == TouchPhase.Moved) Move(touch, active);
            else if (touch.IsOver) End(touch, active);
        }
        Tell();
    }

    private static bool IsFree(Touch touch) => Settings.IgnoreHitUi || !StandaloneInputModuleMobile.IsPointerOverSceneObject(touch.Id);

    private void Begin(Touch touch, List<Touch> active)
    {
        // With a second finger down the count is 2, so first and began keep describing the finger
        // that landed first.
        if (active.Count != 1 || !IsFree(touch)) return;
        (first, began, waiting) = (touch, Clock.Time, new TapEventArgs(touch.Id, touch.Position));
        if (singleTap is { IsRunning: true })
        {
            // A landing within 0.1 seconds of the first tap's end, by default, cancels that tap
            // before it is told.
            singleTap.Stop();
            state = TapState.DoubleTap;
            return;
        }
        state = TapState.Tached;
        On.Touched?.Invoke();
    }

    private void Move(Touch touch, List<Touch> active)
    {
        if (state is TapState.None or TapState.DoubleTap) return;
        if (active.Count == 2) (state, waiting) = (TapState.Pinch, new PinchEventArgs(active[0], active[1]));
        else if (active.Count == 1 && Elapsed > Settings.FlickLimitSeconds && IsFree(touch))
        {
            // With the defaults, 12 pixels from the landing point after 0.4 seconds is a swipe;
            // the same first seen after 0.6 seconds is a press, and after 0.2 seconds nothing yet.
            var isFar = Vector2.Distance(touch.Position, first.Position) >= Settings.SwipeNeedDistance;
            if (state == TapState.Swipe || Elapsed < Settings.PressNeedSeconds && isFar)
                (state, waiting) = (TapState.Swipe, new MoveEventArgs(touch.Id, touch.Position - touch.Movement, touch.Position));
            else if (state == TapState.Press || Elapsed >= Settings.PressNeedSeconds)
                (state, waiting) = (TapState.Press, new TapEventArgs(touch.Id, touch.Position));
        }
    }

    private void End(Touch touch, List<Touch> active)
    {
        if (!IsFree(touch)) return;
        if (active.Count == 0)
        {
            if (state == TapState.Tached) EndTap(touch);
            else if (state == TapState.DoubleTap) On.DoubleTap?.Invoke(new(touch.Id, touch.Position));
            else if (state == TapState.Press) On.PressFinished?.Invoke();
            else if (state == TapState.Swipe) On.SwipeFinished?.Invoke();
            On.Released?.Invoke();
        }
        // Done even while another finger is down, so what is left of a pinch raises no further
        // events.
        ResetState();
    }

    private void EndTap(Touch touch)
    {
        var flick = new MoveEventArgs(first.Id, first.Position, touch.Position);
        // With the defaults, 25 pixels in 0.2 seconds is a flick. A touch of 0.4 seconds that
        // moved 5 pixels is still Tached and becomes a tap.
        if (Elapsed <= Settings.FlickLimitSeconds && flick.MovedDistance.Length() >= Settings.FlickNeedDistance) On.Flick?.Invoke(flick);
        else singleTap = StartRoutine(WaitForSecondTap(new(touch.Id, touch.Position)));
    }

    private static IEnumerator WaitForSecondTap(TapEventArgs tap)
    {
        yield return Wait.Seconds(Settings.DoubleTapLimitSeconds);
        On.Tap?.Invoke(tap);
    }

    /// <summary>A press is told in every frame, a swipe and a pinch once for each movement.</summary>
    private void Tell()
    {
        // Turns a motionless finger into a press, after 0.5 seconds by default; Begin has already
        // left its position in waiting.
        if (state == TapState.Tached && Elapsed > Math.Max(Settings.TapLimitSeconds, Settings.PressNeedSeconds)) state = TapState.Press;
        if (state == TapState.Press && waiting is TapEventArgs press) On.Press?.Invoke(press);
        if (state == TapState.Swipe && waiting is MoveEventArgs { Direction: not MoveDirection.None } swipe) On.Swipe?.Invoke(swipe);
        if (state == TapState.Pinch && waiting is PinchEventArgs { Direction: not PinchDirection.None } pinch) On.Pinch?.Invoke(pinch);
        // Clears the movement just told, so that a resting finger does not repeat it.
        if (state is TapState.Swipe or TapState.Pinch) waiting = null;
    }
}
