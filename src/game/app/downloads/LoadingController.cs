namespace ONYR.UI.Utility.Load;

/// <summary>
/// Drives the loading window's progress, step by step where it has to catch up. Nobody reports any at present.
/// </summary>
public sealed partial class LoadingController : SingletonComponentBase<LoadingController>
{
    private const float MIN_PROGRESS_VALUE = 0, MAX_PROGRESS_VALUE = 1;

    private float lastSettingProgress, currentProgress;
    private bool isEnableProgress;

    /// <summary>How much a frame may add.</summary>
    [Authored] public float FramePerProgress { get; set; } = 0.01f;

    /// <summary>False jumps to the progress at once.</summary>
    [Authored] public bool IsProgressInterporate { get; set; }

    private LoadingWindow Window => GetComponent<LoadingWindow>()!;

    public void Release() => isEnableProgress = false;

    public void Reset() => Show(lastSettingProgress = currentProgress = MIN_PROGRESS_VALUE);

    protected override void OnEnabled() => Reset();

    protected override void Frame()
    {
        if (!isEnableProgress) return;
        if (!IsProgressInterporate) lastSettingProgress = currentProgress;
        else if (lastSettingProgress < currentProgress)
            lastSettingProgress = Math.Clamp(lastSettingProgress + FramePerProgress, MIN_PROGRESS_VALUE, MAX_PROGRESS_VALUE);
        // After a full bar the next one begins anew.
        else if (lastSettingProgress == MAX_PROGRESS_VALUE) lastSettingProgress = currentProgress;
        Show(lastSettingProgress);
    }

    private void Show(float progress) => Window.LoadingProgress = progress;
}
