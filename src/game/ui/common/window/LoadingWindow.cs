namespace ONYR.UI.Common.Window;

/// <summary>Covers the game while something loads, with tips, progress and the number of downloads. There is one, kept for the whole run.</summary>
public sealed class LoadingWindow : UnmanagedWindowBase
{
    [Authored] public SceneObject ProgressRoot { get; set; } = null!;
    [Authored] public Label ProgressLabel { get; set; } = null!;
    [Authored] public Engine.ProgressBar ProgressBar { get; set; } = null!;
    [Authored] public SceneObject DownloadCountRoot { get; set; } = null!;
    [Authored] public Label CurrentDownloadCountLabel { get; set; } = null!;
    [Authored] public Label TotalDownloadCountLabel { get; set; } = null!;

    /// <summary>Shown from frame-in to frame-out.</summary>
    [Authored] public SceneObject? MiscRoot { get; set; }

    /// <summary>None while there is no common UI to make it in.</summary>
    public static LoadingWindow? Instance => ObjectFactory.Window.Single<LoadingWindow>();

    public override bool IsClosedByReset => true;

    /// <summary>From 0 to 1.</summary>
    public float LoadingProgress
    {
        set
        {
            ProgressLabel.Text = $"{(int)Math.Clamp(value * 100, 0, 100)}%";
            ProgressBar.Value = value;
        }
    }

    public bool SafeActiveProgress { set => ProgressRoot.SetActive(value); }
    public bool SafeActiveDownloadCount { set => DownloadCountRoot.SetActive(value); }

    /// <summary>Shows the progress and which download out of how many is under way.</summary>
    public void SetDownloadCount(int current, int total)
    {
        SafeActiveProgress = SafeActiveDownloadCount = true;
        (CurrentDownloadCountLabel.Text, TotalDownloadCountLabel.Text) = ($"{current}", $"{total}");
    }

    public void Open() => Open(null);
    public void Close() => Close(null);

    public override Task OpenAsync(WindowParameter? param = null) => OpenAsync(param, null);
    public override Task CloseAsync(WindowParameter? param = null) => CloseAsync(param, null);

    /// <summary>Opens after another task.</summary>
    public Task OpenAsync(WindowParameter? param, Task? connectTask) => (connectTask ?? Task.Empty()).ContinueWithTask(() => base.OpenAsync(param));

    /// <summary>Closes after another task.</summary>
    public Task CloseAsync(WindowParameter? param, Task? connectTask) => (connectTask ?? Task.Empty()).ContinueWithTask(() => base.CloseAsync(param));

    protected override void OnEnabled() => SafeActiveProgress = SafeActiveDownloadCount = false;

    protected override Task? OnWindowActive(WindowParameter? param) => null;
    protected override Task? OnWindowInactive(WindowParameter? param) => null;

    protected override Task? OnWindowFrameIn(WindowParameter? param) => ShowMisc(true);
    protected override Task? OnWindowFrameOut(WindowParameter? param) => ShowMisc(false);

    private Task? ShowMisc(bool isShown)
    {
        if (MiscRoot.Exists()) MiscRoot.SetActive(isShown);
        return null;
    }
}
