using ONYR.UI.Common.AppDataUpdate;

namespace ONYR.UI.Common.Window;

/// <summary>
/// Covers the screen while contents are downloaded, with the progress and something to look at. There is one, kept for the whole run.
/// </summary>
public sealed class AppDataUpdateWindow : BlockingWindow
{
    /// <summary>What is shown for a kind of download.</summary>
    public sealed class WindowObjectSetting
    {
        [Authored] public ContentsDownloadWindowType WindowType { get; set; } = ContentsDownloadWindowType.UNIT_INTRODUCTION;
        [Authored] public bool IsUseProgressbar { get; set; }
        [Authored] public AppDataUpdateWindowUIBase Controller { get; set; } = null!;
    }

    private AppDataUpdateWindowUIBase? currentController;
    private AppDataUpdateWindowParameter windowParam = new();
    private int movies;

    [Authored] public WindowObjectSetting[] ActivateSetting { get; set; } = [];
    [Authored] public ProgressBar? ProgressBar { get; set; }

    /// <summary>None while there is no common UI to make it in.</summary>
    public static AppDataUpdateWindow? Instance => ObjectFactory.Window.Single<AppDataUpdateWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (windowParam, movies) = ((AppDataUpdateWindowParameter)parameter!, 0);
        return null;
    }

    /// <summary>The window is only open when what it shows is there.</summary>
    protected override Task? OnWindowFrameIn(WindowParameter? parameter)
    {
        ProgressBar!.InitializeProgressBar(windowParam.totalDownLoadContentsNum);
        ApplyObjectSettings();
        return currentController!.CreateSetupTask(windowParam);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (currentController.Exists()) currentController.Release();
        foreach (var setting in ActivateSetting) setting.Controller.IsActive = false;
        return null;
    }

    private void ApplyObjectSettings()
    {
        if (Array.Find(ActivateSetting, setting => setting.WindowType == windowParam.windowUIType) is not { } setting) return;
        currentController = setting.Controller;
        currentController.IsActive = true;
        SetProgressBarState(setting.IsUseProgressbar);
    }

    public void SetProgressBarState(bool isShow) => ProgressBar.SetShown(isShow);

    /// <summary>How many files have come.</summary>
    public void OnUpdateProgress(int progress)
    {
        if (ProgressBar.Exists()) ProgressBar.UpdateProgress(movies + progress);
    }

    /// <summary>Films come before the files that the window was opened for, and take their share of the bar.</summary>
    public void OnUpdateMovieProgress(int progress, int total)
    {
        if (!ProgressBar.Exists()) return;
        movies = total;
        ProgressBar.InitializeProgressBar(movies + windowParam.totalDownLoadContentsNum);
        ProgressBar.UpdateProgress(progress);
    }

    // These reach what was shown last, also while the window is closed.

    public void Play() => Tell(controller => controller.StartProcess());
    public void Pause() => Tell(controller => controller.PauseProcess());
    public void OnEndProcess() => Tell(controller => controller.OnEndProcess());

    /// <summary>Some presentations want an answer of the player before the window may close.</summary>
    public IEnumerator WaitForExtra() => currentController.Exists() ? currentController.WaitForUIUniqueProcess() : Wait.For(null);

    private void Tell(Action<AppDataUpdateWindowUIBase> what)
    {
        if (currentController.Exists()) what(currentController);
    }
}
