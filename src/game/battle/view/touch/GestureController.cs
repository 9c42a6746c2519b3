namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Tells what the finger does on the field: it taps, holds, pans or flicks; two fingers or the wheel pinch. It knows nothing of characters.
/// A pan drags a point behind the finger as on a leash, and goes the way from that point to the finger.
/// </summary>
public sealed partial class GestureController : ComponentBase
{
    private const float GroundRayLength = 1000, WheelPinch = 1.1f;

    private readonly List<SceneObject> ignoreTouchObjectList = [];
    private readonly List<RaycastHit> hits = [];
    private List<string> serchTagNameList = [];
    private Camera? battleCamera, uiCamera;
    private GestureType gestureType = GestureType.None;
    private bool isSetup, isRecognize, isTouchMoving;
    private double pressTime;
    private float currPanThreshold, fingerDistance;

    /// <summary>The points of the ground below where the finger came down and where it is. Nobody reads them at present.</summary>
    public Vector3 startPos, currentPos;
    public Vector2 startScreenPos, currentScreenPos;

    /// <summary>The point that a pan drags behind it; zero without a pan.</summary>
    public Vector2 prevPanScreenPos;

    /// <summary>The direction of the last flick.</summary>
    public FlickDirection direction;

    /// <summary>The length of the last pinch: below 0 the fingers have spread.</summary>
    public float pinchLength;

    public event Action<GestureController>? Pressed, Released, Tapped, Pinch;

    /// <summary>Only tests listen at present.</summary>
    public event Action<GestureController>? FlickAll, FlickDown, FlickUp, FlickLeft, FlickRight;

    /// <summary>Raised in every frame of the gesture.</summary>
    public event Action<GestureController>? Panned, LongPressed;
    public event Action<GestureController>? PanCompleted, LongPressCompleted;

    /// <summary>The finger has come down on an object with one of the tags that are looked for. Nobody looks for any at present.</summary>
    public event Action<GestureController, SceneObject>? PressAny;

    // Seconds
    [Authored] public float TapLimitTime { get; set; } = 1;
    [Authored] public float FlickTime { get; set; } = 0.3f;
    [Authored] public float LongPressTime { get; set; } = 0.5f;

    /// <summary>How far a finger goes before it pans, as a share of the screen's width and height.</summary>
    [Authored] public float PanThreshold { get; set; } = 0.05f;

    /// <summary>The length of the leash in layout units.</summary>
    [Authored] public float PanMemoryOffset { get; set; } = 50;

    /// <summary>The pixels that a flick must exceed.</summary>
    [Authored] public float FlickMovement { get; set; } = 30;

    /// <summary>A flick within so many degrees of the horizontal goes left or right.</summary>
    [Authored] public float SideFlickAngle { get; set; } = 30;

    /// <summary>Frozen, it goes on following the finger but tells nobody.</summary>
    public bool FreezeFlag { get; set; }
    public bool ErrorFreezeFlag { get; set; }
    public bool IsFreeze => FreezeFlag || ErrorFreezeFlag;

    /// <summary>Where the first finger is, or was last.</summary>
    public Vector2 TouchScreenPosition { get; private set; }

    private float Leash => PanMemoryOffset * GameScreen.Width / GameScreen.LayoutWidth;
    private double Held => Clock.Time - pressTime;

    /// <param name="uiCamera">With one, a touch that begins on a widget is no gesture.</param>
    public void Setup(Camera? camera, Camera? uiCamera, IEnumerable<string>? serchTagNames = null)
    {
        (battleCamera, this.uiCamera) = (camera, uiCamera);
        (FreezeFlag, isSetup) = (false, true);
        if (serchTagNames is not null) serchTagNameList = [.. serchTagNames];
    }

    /// <summary>Gestures may begin on this widget, but not on another that lies behind it.</summary>
    public void AddIgnoreTouchObject(SceneObject ignoreObject) => ignoreTouchObjectList.Add(ignoreObject);

    public void SetCustomPanThreshold(float value) => currPanThreshold = value;
    public void ResetPanThreshold() => currPanThreshold = PanThreshold;

    /// <summary>The ground below a point of the screen; zero where there is none.</summary>
    public Vector3 GetWorldPosition(Vector2 screenPos) =>
        battleCamera.Exists()
            && Physics.Raycast(battleCamera.ScreenToRay(screenPos), out var hit, GroundRayLength, 1 << LayerValue.Background)
            ? hit.Point
            : Vector3.Zero;

    public void OnPressed() => Raise(Pressed);
    public void OnReleased() => RaiseEnd(Released);
    public void OnTapped() => Raise(Tapped);
    public void OnLongPressed() => Raise(LongPressed);
    public void OnLongPressCompleted() => RaiseEnd(LongPressCompleted);
    public void OnPanCompleted() => RaiseEnd(PanCompleted);

    public void OnPanned()
    {
        if (!Maths.Same(currentScreenPos, prevPanScreenPos)) Raise(Panned);
    }

    public void OnFlick()
    {
        Raise(FlickAll);
        Raise(direction switch
        {
            FlickDirection.Down => FlickDown,
            FlickDirection.Up => FlickUp,
            FlickDirection.Left => FlickLeft,
            _ => FlickRight
        });
    }

    public void OnPressAny(SceneObject pressed)
    {
        if (!IsFreeze) PressAny?.Invoke(this, pressed);
    }

    protected override void Created() => ResetPanThreshold();

    protected override void Frame()
    {
        if (!isSetup) return;
        ErrorFreezeFlag = ErrorWindow.Instance is ErrorWindow { State: not WindowState.Inactive };
        ReadFingers(Input.Touches);
        if (Input.Wheel != 0 && !IsOnWidget(Input.Pointer)) PinchBy(MathF.Pow(WheelPinch, Input.Wheel));
        if (IsFreeze || !isRecognize) return;

        if (isTouchMoving) Follow();
        if (gestureType == GestureType.None && Held > LongPressTime) gestureType = GestureType.LongPress;
        if (gestureType == GestureType.Pan) OnPanned();
        else if (gestureType == GestureType.LongPress) OnLongPressed();
    }

    private void ReadFingers(IReadOnlyList<Touch> touches)
    {
        if (touches.Count == 0) return;
        var (first, down) = (touches[0], 0);
        for (var i = touches.Count - 1; i >= 0; i--)
            if (!touches[i].IsOver) (first, down) = (touches[i], down + 1);
        TouchScreenPosition = first.Position;

        if (down == 0) End(isCancelled: first.Phase == TouchPhase.Canceled);
        else if (down < touches.Count) Restart();
        else if (down == 1 && first.Phase == TouchPhase.Began) Begin();
        else if (down == 1 && first.Phase == TouchPhase.Moved) isTouchMoving = isRecognize;

        var distance = down > 1 && down == touches.Count ? Vector2.Distance(touches[0].Position, touches[1].Position) : 0;
        if (distance > 0 && fingerDistance > 0 && distance != fingerDistance) PinchBy(distance / fingerDistance);
        fingerDistance = distance;
    }

    private void Begin()
    {
        Restart();
        pressTime = Clock.Time;
        isRecognize = !IsOnWidget(startScreenPos);
        if (isRecognize) OnPressed();
        if (!battleCamera.Exists() || serchTagNameList.Count == 0) return;
        Physics.RaycastAll(battleCamera.ScreenToRay(startScreenPos), hits);
        foreach (var hit in hits)
            if (serchTagNameList.Contains(hit.SceneObject.Tag)) OnPressAny(hit.SceneObject);
    }

    /// <summary>Goes on from where the finger is, as when one of two has been lifted.</summary>
    private void Restart()
    {
        gestureType = GestureType.None;
        startScreenPos = currentScreenPos = TouchScreenPosition;
        startPos = currentPos = GetWorldPosition(startScreenPos);
    }

    private void Follow()
    {
        currentScreenPos = TouchScreenPosition;
        currentPos = GetWorldPosition(currentScreenPos);
        if (((currentScreenPos - startScreenPos) / GameScreen.Size).Length() >= currPanThreshold) gestureType = GestureType.Pan;
        if (gestureType != GestureType.Pan) return;
        var back = (Maths.Same(prevPanScreenPos, Vector2.Zero) ? startScreenPos : prevPanScreenPos) - currentScreenPos;
        prevPanScreenPos = currentScreenPos + Maths.Normalized(back) * Math.Min(back.Length(), Leash);
    }

    /// <summary>
    /// A touch that is taken away, as when the window loses the focus, ends its gesture too, but is neither tap nor flick.
    /// </summary>
    private void End(bool isCancelled)
    {
        if (!isRecognize) return;
        currentScreenPos = TouchScreenPosition;
        currentPos = GetWorldPosition(currentScreenPos);
        OnReleased();
        if (gestureType == GestureType.Pan) OnPanCompleted();
        else if (gestureType == GestureType.LongPress) OnLongPressCompleted();
        if (!isCancelled) FlickOrTap();
        (prevPanScreenPos, isRecognize, isTouchMoving) = (Vector2.Zero, false, false);
    }

    private void FlickOrTap()
    {
        var way = currentScreenPos - startScreenPos;
        if (Held < FlickTime && way.Length() > FlickMovement)
        {
            gestureType = GestureType.Flick;
            var angle = MathF.Abs(Maths.Degrees(MathF.Atan2(way.Y, way.X)));
            direction = angle <= SideFlickAngle ? FlickDirection.Right
                : angle >= 180 - SideFlickAngle ? FlickDirection.Left
                : way.Y > 0 ? FlickDirection.Up : FlickDirection.Down;
            OnFlick();
        }
        else if (gestureType == GestureType.None && Held < TapLimitTime)
        {
            gestureType = GestureType.Tap;
            OnTapped();
        }
    }

    private void PinchBy(float scale)
    {
        pinchLength = 1 - scale;
        Pinch?.Invoke(this);
    }

    private bool IsOnWidget(Vector2 point) => uiCamera.Exists() && TouchTest.At(point, ignoreTouchObjectList) is not null;

    private void Raise(Action<GestureController>? notification)
    {
        if (!IsFreeze) notification?.Invoke(this);
    }

    /// <summary>Whoever freezes it stops what the finger had begun. An error window doesn't, so the ends of gestures pass it.</summary>
    private void RaiseEnd(Action<GestureController>? notification)
    {
        if (!FreezeFlag) notification?.Invoke(this);
    }
}
