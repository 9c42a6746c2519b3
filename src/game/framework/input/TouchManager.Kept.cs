/*
 * Recognises taps, double taps, presses, flicks, swipes and pinches in the engine's touches and
 * raises them as static events. Frame hands each touch to Begin, Move or End, which advance the
 * state and leave the event's data in waiting; Tell then raises press, swipe and pinch from these
 * two. The other events come straight from Begin and End, except the single tap, which a routine
 * holds back in case a second one follows. Listeners live in world state, but the limits live on
 * the component.
 */
using static Plovak.Brova.Client.Input.Const;

namespace Plovak.Brova.Client.Input;

/// <summary>Tells code anywhere what the player's fingers do outside of widgets, while it is in the scene and enabled.</summary>
public sealed class TouchManager : Component
{
    /// <summary>The listeners stay when the component goes.</summary>
    private sealed class Shared
    {
        /// <summary>
        /// Only a cache for the Instance getter, which searches the scene again once this component
        /// no longer exists.
        /// </summary>
        public TouchManager? Instance;
        public EventHandler? Touched, Released, PressFinished, SwipeFinished;
        public EventHandler<TapEventArgs>? Tap, DoubleTap, Press;
        public EventHandler<MoveEventArgs>? Flick, Swipe;
        public EventHandler<PinchEventArgs>? Pinch;
    }

    /// <summary>
    /// These belong to the component, so values set through the static properties are lost with it,
    /// and a new one starts from the defaults.
    /// </summary>
    private bool ignoreHitUi = Const.IgnoreHitUi;
    private float tapLimit = DefaultTapLimitSeconds, doubleTapLimit = DefaultDoubleTapLimitSeconds, flickLimit = DefaultFlickLimitSeconds;
    private float pressNeed = DefaultPressNeedSeconds, swipeNeed = DefaultSwipeNeedDistance, flickNeed = DefaultFlickNeedDistance;
    private TapState state;
    private Touch first;
    private double began;
    /// <summary>
    /// Data for the next press, swipe or pinch event. Its type has to fit the state, or Tell raises
    /// nothing.
    /// </summary>
    private TouchEventBaseArgs? waiting;
    /// <summary>
    /// The tap that is held back. While it runs, the next touch to begin becomes a double tap.
    /// </summary>
    private Routine? singleTap;

    private static Shared All => World.State<Shared>();
    private double Elapsed => Clock.Time - began;

    /// <summary>
    /// Adding and removing reach the shared state without going through Instance, so code can
    /// subscribe before any TouchManager is in the scene.
    /// </summary>
    public static event EventHandler OnTouched { add => All.Touched += value; remove => All.Touched -= value; }
    public static event EventHandler OnReleased { add => All.Released += value; remove => All.Released -= value; }
    public static event EventHandler OnPressFinished { add => All.PressFinished += value; remove => All.PressFinished -= value; }
    public static event EventHandler OnSwipeFinished { add => All.SwipeFinished += value; remove => All.SwipeFinished -= value; }
    public static event EventHandler<TapEventArgs> OnTap { add => All.Tap += value; remove => All.Tap -= value; }
    public static event EventHandler<TapEventArgs> OnDoubleTap { add => All.DoubleTap += value; remove => All.DoubleTap -= value; }
    public static new event EventHandler<TapEventArgs> OnPress { add => All.Press += value; remove => All.Press -= value; }
    public static event EventHandler<MoveEventArgs> OnFlick { add => All.Flick += value; remove => All.Flick -= value; }
    public static event EventHandler<MoveEventArgs> OnSwipe { add => All.Swipe += value; remove => All.Swipe -= value; }
    public static event EventHandler<PinchEventArgs> OnPinch { add => All.Pinch += value; remove => All.Pinch -= value; }

    public static TouchManager Instance
    {
        get
        {
            if (All.Instance.Exists()) return All.Instance;
            var found = ComponentBase.FindObjects<TouchManager>();
            if (found.Count > 1) Log.Warning("TouchManagerが複数存在します");
            // Null when the scene has none, in spite of the declared type. With several, the first
            // one found is used after the warning.
            return (All.Instance = found.FirstOrDefault())!;
        }
    }

    /// <summary>
    /// Check this before using the limits below: they read Instance directly and throw when there
    /// is no component.
    /// </summary>
    public static bool IsAvailable => Instance.Exists() && Instance.IsActiveAndEnabled;

    /// <summary>Also touches on widgets count.</summary>
    public static bool IgnoreHitUi { get => Instance.ignoreHitUi; set => Instance.ignoreHitUi = value; }

    public static float TapLimitSeconds { get => Instance.tapLimit; set => Instance.tapLimit = value; }
    public static float DoubleTapLimitSeconds { get => Instance.doubleTapLimit; set => Instance.doubleTapLimit = value; }
    public static float SwipeNeedDistance { get => Instance.swipeNeed; set => Instance.swipeNeed = value; }
    public static float PressNeedSeconds { get => Instance.pressNeed; set => Instance.pressNeed = value; }
    public static float FlickLimitSeconds { get => Instance.flickLimit; set => Instance.flickLimit = value; }
    public static float FlickNeedDistance { get => Instance.flickNeed; set => Instance.flickNeed = value; }

    protected override void OnEnabled() => ResetState();
    protected override void OnDisabled() => ResetState();

    /// <summary>
    /// Drops the gesture under way; a finger still down is ignored until one lands anew. It leaves
    /// singleTap running, because End calls it right after EndTap has started that routine.
    /// </summary>
    public void ResetState() => (state, waiting, began) = (TapState.None, null, 0);

    protected override void Frame()
    {
        // Fingers lifted in this frame are left out, so End sees a count of 0 when the last one
        // goes.
        var active = ONYR.Engine.Input.Touches.Where(touch => !touch.IsOver).ToList();
        foreach (var touch in ONYR.Engine.Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) Begin(touch, active);
            else if (touch.Phase == TouchPhase.Moved) Move(touch, active);
            else if (touch.IsOver) End(touch, active);
        }
        // Runs once after all touches, so it also serves a resting finger, for which the loop
        // calls nothing.
        Tell();
    }

    /// <summary>Whether the touch counts: those on widgets belong to the widgets.</summary>
    private bool IsValidateHitUi(int touchId) => ignoreHitUi || !StandaloneInputModuleMobile.IsPointerOverSceneObject(touchId);

    private void Begin(Touch touch, List<Touch> active)
    {
        // Only a finger that is alone starts a gesture. A second one leaves the state as it is,
        // and Move turns it into a pinch; two that land in the same frame start nothing.
        if (active.Count != 1 || !IsValidateHitUi(touch.Id)) return;
        (first, began, waiting) = (touch, Clock.Time, new TapEventArgs(touch.Id, touch.Position));
        if (singleTap is { IsRunning: true })
        {
            // Stopped in time, the first tap is never raised as a single one. This second touch
            // raises no Touched event either.
            singleTap.Stop();
            state = TapState.DoubleTap;
            return;
        }
        state = TapState.Tached;
        All.Touched?.Invoke(this, EventArgs.Empty);
    }

    private void Move(Touch touch, List<Touch> active)
    {
        // None covers touches that began on a widget. A second tap ignores movement and length:
        // End reports it as a double tap however long it lasted.
        if (state is TapState.None or TapState.DoubleTap) return;
        // Two fingers take over from a touch, press or swipe at once, without waiting for the
        // flick limit.
        if (active.Count == 2) (state, waiting) = (TapState.Pinch, new PinchEventArgs(active[0], active[1]));
        // Before that it may still become a flick.
        else if (active.Count == 1 && Elapsed > flickLimit && IsValidateHitUi(touch.Id))
        {
            var isFar = Vector2.Distance(touch.Position, first.Position) >= swipeNeed;
            // A swipe, once begun, stays one even past the press time or back near its start.
            // Otherwise the distance must be reached before the press time; after that, movement
            // only updates the place of the press.
            if (state == TapState.Swipe || Elapsed < pressNeed && isFar)
                (state, waiting) = (TapState.Swipe, new MoveEventArgs(touch.Id, touch.Position - touch.Movement, touch.Position));
            else if (state == TapState.Press || Elapsed >= pressNeed)
                (state, waiting) = (TapState.Press, new TapEventArgs(touch.Id, touch.Position));
        }
    }

    private void End(Touch touch, List<Touch> active)
    {
        if (!IsValidateHitUi(touch.Id)) return;
        if (active.Count == 0)
        {
            if (state == TapState.Tached) EndTap(touch);
            else if (state == TapState.DoubleTap) All.DoubleTap?.Invoke(this, new(touch.Id, touch.Position));
            else if (state == TapState.Press) All.PressFinished?.Invoke(this, EventArgs.Empty);
            else if (state == TapState.Swipe) All.SwipeFinished?.Invoke(this, EventArgs.Empty);
            All.Released?.Invoke(this, EventArgs.Empty);
        }
        // Also runs when one of several fingers goes: those left are then in state None and raise
        // nothing more, so a pinch does not end as a swipe.
        ResetState();
    }

    private void EndTap(Touch touch)
    {
        // Measured from the landing point over the whole touch, unlike a swipe, whose event covers
        // only the movement of one frame.
        var flick = new MoveEventArgs(first.Id, first.Position, touch.Position);
        if (Elapsed <= flickLimit && flick.MovedDistance.Length() >= flickNeed) All.Flick?.Invoke(this, flick);
        else singleTap = StartRoutine(WaitForSecondTap(new(touch.Id, touch.Position)));
    }

    private IEnumerator WaitForSecondTap(TapEventArgs tap)
    {
        // Each single tap is therefore raised this much later than the finger left.
        yield return Wait.Seconds(doubleTapLimit);
        All.Tap?.Invoke(this, tap);
    }

    /// <summary>A press is told in every frame, a swipe and a pinch once for each movement.</summary>
    private void Tell()
    {
        // Needed for a finger that never moves, as Move is not called for it. The data in waiting
        // is still that of Begin, so the press is told at the landing point.
        if (state == TapState.Tached && Elapsed > Math.Max(tapLimit, pressNeed)) state = TapState.Press;
        if (state == TapState.Press && waiting is TapEventArgs press) All.Press?.Invoke(this, press);
        if (state == TapState.Swipe && waiting is MoveEventArgs { Direction: not MoveDirection.None } swipe) All.Swipe?.Invoke(this, swipe);
        if (state == TapState.Pinch && waiting is PinchEventArgs { Direction: not PinchDirection.None } pinch)
            All.Pinch?.Invoke(this, pinch);
        // Without this, a finger that rests in the middle of a swipe would raise its last movement
        // again in each frame. A press keeps its data, since it is meant to repeat.
        if (state is TapState.Swipe or TapState.Pinch) waiting = null;
    }
}
