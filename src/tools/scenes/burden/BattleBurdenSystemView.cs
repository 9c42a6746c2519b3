/*
 * Measures the running scene and steers camera and frame rate, while the windows it opens make the
 * load. Started sets the defaults and the global switches, Frame refreshes the readings, and
 * Destroyed gives the global switches back. The sliders run from 0 to 1 and are converted to and
 * from degrees and frames per second here. Other views of the load test reach the made characters
 * through this singleton's charaView.
 */
namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>The load test's windows, in the order of their list.</summary>
public enum BattleBurdenWindowType { CREATE_CHARA = 0, EFFECT = 1, OCCUR_OBJ = 2, FIELD_OBJ = 3, BACKGROUND = 4 }

/// <summary>The load test: shows frame rate and memory while its windows fill the field with characters, effects and shots.</summary>
public sealed class BattleBurdenSystemView : SingletonComponentBase<BattleBurdenSystemView>
{
    /// <summary>
    /// Frames since prevTime. Both start anew with each reading.
    /// </summary>
    private int frameCount;
    private double prevTime;
    /// <summary>
    /// The highest of the readings taken by ViewMemory, so a peak between two readings is missed.
    /// </summary>
    private long maxUseMemory;

    [Authored] public BattleBurdenCharaView charaView { get; set; } = null!;
    [Authored] public GestureController GestureController { get; set; } = null!;
    /// <summary>
    /// The least time between two readings. A shorter one makes the rate jump more, and asks for
    /// the memory more often.
    /// </summary>
    [Authored] public float fpsUpdateTime { get; set; } = 0.5f;
    [Authored] public float maxFieldOfView { get; set; } = 60;
    [Authored] public float defaultFieldOfView { get; set; } = 45;
    [Authored] public int defaultTargetFrameRate { get; set; } = 30;
    [Authored] public int maxTargetFrameRate { get; set; } = 60;
    [Authored] public int minTargetFrameRate { get; set; } = 15;

    [Authored] private List<SceneObject> windowList { get; set; } = [];
    [Authored] private Label fpsLabel { get; set; } = null!;
    [Authored] private Label useMemoryLabel { get; set; } = null!;
    [Authored] private Label maxUseMemoryLabel { get; set; } = null!;
    [Authored] private Panel loadingPanel { get; set; } = null!;
    [Authored] private Camera mainCamera { get; set; } = null!;
    [Authored] private Camera uiCamera { get; set; } = null!;
    [Authored] private Slider sliderCameraFiedldOfView { get; set; } = null!;
    [Authored] private Label labelCameraFieldOfView { get; set; } = null!;
    [Authored] private Slider sliderTargetFrameRate { get; set; } = null!;
    [Authored] private Label labelTargetFrameRate { get; set; } = null!;

    /// <summary>
    /// The panel itself holds the state, so there is no flag that could differ from it.
    /// </summary>
    public bool IsLoading { get => loadingPanel.SceneObject.ActiveSelf; set => loadingPanel.SceneObject.SetActive(value); }

    protected override void Started()
    {
        GestureController.Setup(mainCamera, uiCamera);
        OnClickInitValueFieldOfView();
        // This only places the slider; the call after it applies the rate and writes the label.
        InitTargetFrameRate();
        OnTargetFrameRateChange();
        StageManager.ToggleCorrectionWithCameraAngle(true);
        prevTime = Clock.SinceStart;
        // What the scene before has left must not count here.
        BuiltIn.UnloadUnused();
        Debug.Log("メモリを解放しました。");
    }

    protected override void Destroyed()
    {
        // The angle correction and the frame rate are global and would otherwise follow the player
        // into the next scene.
        StageManager.ToggleCorrectionWithCameraAngle(false);
        Clock.TargetFrameRate = OnyrSetting.INIT_FPS;
    }

    protected override void Frame()
    {
        ViewFps();
        UpdateValueFieldOfView();
    }

    /// <summary>The memory is read with the frame rate: asking the system in every frame would weigh on what is measured.</summary>
    public void ViewFps()
    {
        frameCount++;
        // The rate is the mean over the interval: 15 frames in 0.5 seconds show as 30.00. The
        // right side of the assignment below is worked out before frameCount is set to 0.
        var elapsed = Clock.SinceStart - prevTime;
        if (elapsed < fpsUpdateTime) return;
        (fpsLabel.Text, frameCount, prevTime) = ($"{frameCount / elapsed:F2}", 0, Clock.SinceStart);
        ViewMemory();
    }

    public void ViewMemory()
    {
        var used = Environment.WorkingSet;
        maxUseMemory = Math.Max(maxUseMemory, used);
        (useMemoryLabel.Text, maxUseMemoryLabel.Text) = (Util.ToMBSizeString(used), Util.ToMBSizeString(maxUseMemory));
    }

    public void UpdateValueFieldOfView()
    {
        // The camera is the source and the slider follows it in each frame, so a change made
        // elsewhere shows too. With a limit of 60, a view of 45 puts the slider at 0.75.
        labelCameraFieldOfView.Text = $"視野: {mainCamera.FieldOfView:F1}";
        sliderCameraFiedldOfView.SetSilently(mainCamera.FieldOfView / maxFieldOfView);
    }

    [Callable] public void OnClickInitValueFieldOfView() => mainCamera.FieldOfView = defaultFieldOfView;

    /// <summary>
    /// The left end stands for the default, because a view of 0 degrees would show nothing.
    /// </summary>
    [Callable]
    public void OnFieldOfViewChange() =>
        mainCamera.FieldOfView = sliderCameraFiedldOfView.Value > 0 ? sliderCameraFiedldOfView.Value * maxFieldOfView : defaultFieldOfView;

    public void InitTargetFrameRate() => sliderTargetFrameRate.SetSilently(GetSliderValueFromFrameRate(defaultTargetFrameRate));

    [Callable]
    public void OnTargetFrameRateChange()
    {
        // The left end goes back to the default rate, not to the minimum.
        if (sliderTargetFrameRate.Value <= 0) InitTargetFrameRate();
        Clock.TargetFrameRate = GetFrameRateFromSliderValue(sliderTargetFrameRate.Value);
        labelTargetFrameRate.Text = "FPS: " + Clock.TargetFrameRate;
        Debug.Log("アプリケーションのFrameRate変更: " + Clock.TargetFrameRate);
    }

    /// <summary>
    /// With 15 and 60 as limits, a third of the way gives 15 + 45 / 3 = 30. Rounding matters: a
    /// bare cast would make 29 of 29.99.
    /// </summary>
    public int GetFrameRateFromSliderValue(float value) => (int)MathF.Round(Maths.Lerp(minTargetFrameRate, maxTargetFrameRate, value));

    /// <summary>
    /// The inverse of GetFrameRateFromSliderValue: 30 gives 15 / 45, about 0.33. The cast comes
    /// before the division, which would otherwise drop the fraction, and rates outside the limits
    /// end at 0 or 1.
    /// </summary>
    public float GetSliderValueFromFrameRate(int frameRate) =>
        Maths.Clamp01((float)(frameRate - minTargetFrameRate) / (maxTargetFrameRate - minTargetFrameRate));

    [Callable] public void OpenCharaWindow() => OpenWindow(BattleBurdenWindowType.CREATE_CHARA);
    [Callable] public void OpenEffectWindow() => OpenWindow(BattleBurdenWindowType.EFFECT);
    [Callable] public void OpenOccurObjWindow() => OpenWindow(BattleBurdenWindowType.OCCUR_OBJ);
    [Callable] public void OpenFieldObjWindow() => OpenWindow(BattleBurdenWindowType.FIELD_OBJ);
    [Callable] public void OpenBackgroundWindow() => OpenWindow(BattleBurdenWindowType.BACKGROUND);
    [Callable] public void CloseWindow() => CloseAllWindow();
    [Callable] public void ResetScene() => World.Current.Scenes.Load(World.Current.Scenes.Active.Name);

    /// <summary>
    /// The type's number is the index in windowList, so the list in the scene must keep the order
    /// of the enum. Closing all first leaves one window open at most.
    /// </summary>
    public void OpenWindow(BattleBurdenWindowType type)
    {
        CloseAllWindow();
        windowList[(int)type].SetActive(true);
    }

    public void CloseAllWindow() => windowList.ForEach(window => window.SetActive(false));
}
