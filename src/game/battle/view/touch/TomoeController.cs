namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Shows the marks that answer the finger in a fight. A tap bursts, a held finger wears the large mark, and a pan shows its leash:
/// the small mark where that ends, and a circle below the finger once it is taut.
/// </summary>
public sealed class TomoeController : SingletonComponentBase<TomoeController>
{
    /// <summary>The pixels of leash from which the circle shows.</summary>
    private const float ACTIVE_DISTANCE = 40;

    // Sizes and alphas
    private const float LargeSize = 1.25f, RingSize = 1.5f, CircleSize = 1.1f, SmallSize = 1.5f;
    private const float LargeAlpha = 0.7f, SmallAlpha = 0.5f, FinishAlpha = 0.5f;

    // What changes in a second; a spin ends up at so many degrees a frame.
    private const float FadeRate = 3, GrowRate = 1.8f, ShrinkRate = 2.5f, SpinRate = 1.8f, SpinDegrees = 30;

    // Seconds
    private const float LoopTime = 1, TapTime = 0.5f, FlashTime = 0.4f, RingTime = 0.5f, CircleTime = 0.7f, PanCompleteTime = 0.4f;

    // The names of the routines: a new gesture stops those of the last one.
    private const string TapStart = "tap", Finish = "finish", PanFinish = "pan finish";

    /// <summary>Without one, the camera that shows its layer.</summary>
    [Authored] public Camera? UiCamera { get; set; }

    /// <summary>Moved to where a mark belongs.</summary>
    [Authored] public SceneObject TargetAnimObj { get; set; } = null!;
    [Authored("smallTomoeEffectObject")] public TomoeEffectData Small { get; set; } = null!;
    [Authored("largeTomoeEffectObject")] public TomoeEffectData Large { get; set; } = null!;
    [Authored("flashTomoeEffectObject")] public TomoeEffectData Flash { get; set; } = null!;
    [Authored("ringTomoeEffectObject")] public TomoeEffectData Ring { get; set; } = null!;
    [Authored("circleTomoeEffectObject")] public TomoeEffectData Circle { get; set; } = null!;

    /// <summary>May be called again: nothing is then heard twice.</summary>
    public void Setup(GestureController gesture)
    {
        gesture.Panned -= OnPanned;
        gesture.Panned += OnPanned;
        gesture.PanCompleted -= OnPanCompleted;
        gesture.PanCompleted += OnPanCompleted;
        gesture.Tapped -= OnTapped;
        gesture.Tapped += OnTapped;
        gesture.LongPressed -= OnLongPressed;
        gesture.LongPressed += OnLongPressed;
        gesture.LongPressCompleted -= OnLongPressCompleted;
        gesture.LongPressCompleted += OnLongPressCompleted;
    }

    /// <summary>No mark answers while the user's input is blocked.</summary>
    public bool CheckGestureStatus([NotNullWhen(true)] GestureController? gesture) => gesture.Exists() && SceneObject.ActiveInHierarchy
        && !(StageManager.Validation() && StageManager.Instance.UserGestureInput is BattleUserGestureInput { Blocked: true });

    public void OnTapped(GestureController? gesture)
    {
        if (!CheckGestureStatus(gesture)) return;
        Place(Large, gesture.currentScreenPos);
        Place(Flash, gesture.currentScreenPos);
        ShowLarge(TapTime, isLoop: false);
        Flash.PlayEffect(FlashTime, isLoop: false);
        StartRoutine(CountDown(1, FadeRate, Large.SetTextureAlpha), TapStart);
        StartRoutine(CountDown(1, GrowRate, left => Scale(Large, 2 - left)), TapStart);
        StartRoutine(Spin(Flash), TapStart);
    }

    public void OnLongPressed(GestureController? gesture)
    {
        if (!CheckGestureStatus(gesture)) return;
        Place(Large, gesture.currentScreenPos);
        if (Large.IsPlaying) return;
        Circle.SwitchDisplayTomoeTexture(false);
        ShowLarge(LoopTime, isLoop: true);
        Ring.StopEffect();
        Small.StopEffect();
    }

    /// <summary>The ends of gestures always count, also from whoever has just blocked the input: no mark may stay behind.</summary>
    public void OnLongPressCompleted(GestureController? gesture)
    {
        if (Large.IsPlaying && SceneObject.ActiveInHierarchy) Vanish(Large);
    }

    public void OnPanned(GestureController? gesture)
    {
        if (!CheckGestureStatus(gesture)) return;
        Large.StopEffect();
        Place(Circle, gesture.currentScreenPos);
        Place(Ring, gesture.currentScreenPos);
        Place(Small, gesture.prevPanScreenPos);
        if (!Small.IsPlaying)
        {
            StopRoutine(PanFinish);
            StopRoutine(Finish);
            Show(Small, SmallSize, SmallAlpha, LoopTime, isLoop: true);
        }
        var panDistance = Vector2.Distance(gesture.currentScreenPos, gesture.prevPanScreenPos);
        if (panDistance > ACTIVE_DISTANCE && !Ring.IsPlaying)
        {
            Show(Circle, CircleSize, 1, CircleTime, isLoop: true);
            Show(Ring, RingSize, 1, RingTime, isLoop: true);
        }
        else if (panDistance < ACTIVE_DISTANCE)
        {
            Circle.StopEffect();
            Ring.StopEffect();
        }
    }

    public void OnPanCompleted(GestureController? gesture)
    {
        if (!Small.IsPlaying || !SceneObject.ActiveInHierarchy) return;
        StartRoutine(CountDown(PanCompleteTime, 1,
            left => Small.Root.Position = Maths.Lerp(Small.Root.Position, Circle.Root.Position, left)), PanFinish);
        Vanish(Small);
        Circle.IsPlaying = false;
        StartRoutine(FadeAway(Circle, PanCompleteTime, 1), PanFinish);
        Ring.StopEffect();
    }

    private static void Scale(TomoeEffectData mark, float size) => mark.SetTomoeEffectScale(new(size, size, 1));

    private static void Show(TomoeEffectData mark, float size, float alpha, float time, bool isLoop)
    {
        Scale(mark, size);
        mark.SetTextureAlpha(alpha);
        mark.PlayEffect(time, isLoop);
    }

    private static IEnumerator Spin(TomoeEffectData mark) =>
        CountDown(1, SpinRate, left => mark.Root.LocalRotation *= Maths.Euler(0, 0, SpinDegrees * (1 - left)));

    /// <summary>The mark is hidden afterwards, also when another gesture cuts this short.</summary>
    private static IEnumerator FadeAway(TomoeEffectData mark, float alpha, float rate)
    {
        try { yield return CountDown(alpha, rate, mark.SetTextureAlpha); }
        finally
        {
            if (mark.Exists() && !mark.IsPlaying) mark.StopEffect();
        }
    }

    /// <summary>Takes a value down to 0 and shows it in each frame.</summary>
    private static IEnumerator CountDown(float left, float rate, Action<float> show)
    {
        while (left > 0)
        {
            show(left = Math.Max(left - rate * Clock.UnscaledDelta, 0));
            yield return null;
        }
    }

    private void ShowLarge(float time, bool isLoop)
    {
        StopRoutine(TapStart);
        StopRoutine(Finish);
        Show(Large, LargeSize, LargeAlpha, time, isLoop);
    }

    /// <summary>Lets a mark shrink, spin and fade.</summary>
    private void Vanish(TomoeEffectData mark)
    {
        mark.IsPlaying = false;
        mark.PauseEffect();
        StartRoutine(FadeAway(mark, FinishAlpha, FadeRate), Finish);
        StartRoutine(CountDown(1, ShrinkRate, left => Scale(mark, left)), Finish);
        StartRoutine(Spin(mark), Finish);
    }

    private void Place(TomoeEffectData mark, Vector2 screenPoint)
    {
        if (!UiCamera.Exists()) UiCamera = CameraOf(SceneObject.Layer);
        if (UiCamera.Exists())
            TargetAnimObj.Transform.Position = UiCamera.ScreenToWorld(new(screenPoint, 0)) with { Z = Transform.Position.Z };
        mark.SetTargetPositionData(TargetAnimObj.Transform);
    }

    private static Camera? CameraOf(int layer) => ONYR.Engine.Camera.All.LastOrDefault(camera => camera.Shows(layer));
}
