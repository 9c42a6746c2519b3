/*
 * Extends the pinch event, the input module and the touch manager with members for other code to
 * call. Static events of TouchManager attach to the shared All, while its static settings read and
 * write the one component that Instance finds. Subscribing therefore works without a manager in
 * the scene, but the settings need one.
 */
namespace Plovak.Brova.Client.Input;

public partial record PinchEventArgs
{
    /// <summary>Pixels by which one moved against the other in this frame.</summary>
    public float Magnitude => (First.Movement - Second.Movement).Length();
}

public partial class StandaloneInputModuleMobile
{
    public enum InputMode { Mouse = 0, Buttons = 1 }

    /// <summary>
    /// Another name for forceModuleActive; both share one value.
    /// </summary>
    public bool allowActivationOnMobileDevice { get => forceModuleActive; set => forceModuleActive = value; }
    /// <summary>
    /// Stays Mouse whatever device is used, so Buttons is never reported.
    /// </summary>
    public InputMode inputMode => InputMode.Mouse;

    /// <summary>Every window has a pointer.</summary>
    public bool IsModuleSupported() => true;
}

public partial class TouchManager
{
    /// <summary>
    /// Handlers sit in All and not in the component, so they outlast a manager that is destroyed
    /// and must be removed by whoever added them.
    /// </summary>
    public static event EventHandler OnTouched { add => All.Touched += value; remove => All.Touched -= value; }
    public static event EventHandler OnReleased { add => All.Released += value; remove => All.Released -= value; }
    public static event EventHandler OnPressFinished { add => All.PressFinished += value; remove => All.PressFinished -= value; }
    public static event EventHandler OnSwipeFinished { add => All.SwipeFinished += value; remove => All.SwipeFinished -= value; }
    public static event EventHandler<TapEventArgs> OnTap { add => All.Tap += value; remove => All.Tap -= value; }
    public static event EventHandler<TapEventArgs> OnDoubleTap { add => All.DoubleTap += value; remove => All.DoubleTap -= value; }
    /// <summary>
    /// Declared new because it hides an inherited member of the same name.
    /// </summary>
    public static new event EventHandler<TapEventArgs> OnPress { add => All.Press += value; remove => All.Press -= value; }
    public static event EventHandler<MoveEventArgs> OnFlick { add => All.Flick += value; remove => All.Flick -= value; }
    public static event EventHandler<MoveEventArgs> OnSwipe { add => All.Swipe += value; remove => All.Swipe -= value; }
    public static event EventHandler<PinchEventArgs> OnPinch { add => All.Pinch += value; remove => All.Pinch -= value; }

    public static TouchManager Instance
    {
        get
        {
            // A destroyed manager fails this test, which leads to a new search.
            if (All.Instance.Exists()) return All.Instance;
            var found = ComponentBase.FindObjects<TouchManager>();
            if (found.Count > 1) Log.Warning("TouchManagerが複数存在します");
            // Of several the first is taken. With none, null is stored and returned, so the next
            // read searches again.
            return (All.Instance = found.FirstOrDefault())!;
        }
    }

    /// <summary>
    /// Is false for a manager that is there but switched off, though its settings could still be
    /// read.
    /// </summary>
    public static bool IsAvailable => Instance.Exists() && Instance.IsActiveAndEnabled;

    /// <summary>Also touches on widgets count.</summary>
    public static bool IgnoreHitUi { get => Instance.ignoreHitUi; set => Instance.ignoreHitUi = value; }

    /// <summary>
    /// These limits live in the found component, so a manager that replaces it brings its own
    /// values. Check IsAvailable first where the scene may have none.
    /// </summary>
    public static float TapLimitSeconds { get => Instance.tapLimit; set => Instance.tapLimit = value; }
    public static float DoubleTapLimitSeconds { get => Instance.doubleTapLimit; set => Instance.doubleTapLimit = value; }
    public static float SwipeNeedDistance { get => Instance.swipeNeed; set => Instance.swipeNeed = value; }
    public static float PressNeedSeconds { get => Instance.pressNeed; set => Instance.pressNeed = value; }
    public static float FlickLimitSeconds { get => Instance.flickLimit; set => Instance.flickLimit = value; }
    public static float FlickNeedDistance { get => Instance.flickNeed; set => Instance.flickNeed = value; }
}
