using ONYR.UI.Utility.Load;

namespace ONYR.UI.Common.Window;

/// <summary>
/// Covers the game while something loads, with tips, progress and the number of downloads. There is one, kept for the whole run.
/// </summary>
public sealed partial class LoadingWindow : UnmanagedWindowBase
{
    /// <summary>Seconds of darkness that are less of a nuisance than a picture that flashes up.</summary>
    private const float ShortDarkness = 1;

    /// <summary>Seconds that the window stays for the next loading, when there would be nothing to see between the two.</summary>
    private const float LongestGap = 1;

    private readonly BackKeyInterrupt backKey;
    private float shownFor, gapLeft;
    private bool isGapDark;

    /// <summary>Which tips are wanted; null while there are none.</summary>
    private LoadingWindowParameter? tips;

    // The back key does nothing here. What lies above decides for itself.
    public LoadingWindow() => backKey = new(this, () => false, () => SceneObject);

    [Authored] public SceneObject ProgressRoot { get; set; } = null!;
    [Authored] public Label ProgressLabel { get; set; } = null!;
    [Authored] public Engine.ProgressBar ProgressBar { get; set; } = null!;
    [Authored] public SceneObject DownloadCountRoot { get; set; } = null!;
    [Authored] public Label CurrentDownloadCountLabel { get; set; } = null!;
    [Authored] public Label TotalDownloadCountLabel { get; set; } = null!;

    /// <summary>Shown from frame-in to frame-out.</summary>
    [Authored] public SceneObject? MiscRoot { get; set; }
    [Authored] private LoadingController LoadingController { get; set; } = null!;
    [Authored] private TipsController TipsController { get; set; } = null!;

    /// <summary>The picture behind the tips.</summary>
    [Authored] private TipsBackgroundController BackgroundController { get; set; } = null!;

    /// <summary>None while there is no common UI to make it in.</summary>
    public static LoadingWindow? Instance => ObjectFactory.Window.Single<LoadingWindow>();

    public override bool IsClosedByReset => true;

    /// <summary>Closed for its callers, but still in sight, since another loading may follow at once.</summary>
    public bool IsLingering => gapLeft > 0;

    /// <summary>The picture behind the tips is there.</summary>
    public bool IsCovering => BackgroundController.IsShown;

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

    public override Task OpenAsync(WindowParameter? param = null) => OpenAsync(param, null);
    public override Task CloseAsync(WindowParameter? param = null) => CloseAsync(param, null);

    /// <summary>Opens after another task. An open window keeps its tip, unless the parameter asks for special ones.</summary>
    public Task OpenAsync(WindowParameter? param, Task? connectTask)
    {
        var isTips = param is not LoadingWindowParameter { isEnableTips: false };
        // Tips have a picture behind them.
        if (isTips) IsEnableBackgroundWindow = false;
        return (connectTask ?? Task.Empty()).Then(() =>
        {
            gapLeft = 0;
            return base.OpenAsync(param);
        }).OnComplete(_ =>
        {
            if (State != WindowState.Active) return;
            ShowBackground(param);
            var wanted = param as LoadingWindowParameter ?? new();
            if (!isTips || tips is not null && AreGeneral(tips) && AreGeneral(wanted)) return;
            tips = wanted;
            TipsController.Release();
            if (BackgroundController.IsShown) TipsController.Setup(tips);
        });
    }

    /// <summary>Closes after another task. Over a dark screen the window lingers until the screen is uncovered.</summary>
    public Task CloseAsync(WindowParameter? param, Task? connectTask) =>
        (connectTask ?? Task.Empty()).Then(() => CommonUI.IsDark ? CloseUnlessReopenedAsync(param) : CloseNow(param));

    /// <summary>
    /// For a loading that another one usually follows: ends at once, and the window closes a moment later unless it is opened again.
    /// </summary>
    public Task CloseUnlessReopenedAsync(WindowParameter? param = null)
    {
        var mayLinger = tips is null ? BackgroundController.IsShown : AreGeneral(tips);
        if (State != WindowState.Active || !IsWanted || !mayLinger) return CloseNow(param);
        (gapLeft, isGapDark) = (LongestGap, CommonUI.IsDark);
        return Task.Empty();
    }

    private Task CloseNow(WindowParameter? param)
    {
        gapLeft = 0;
        return base.CloseAsync(param);
    }

    private static bool AreGeneral(LoadingWindowParameter tips) =>
        tips is { fixedTipsId: < 0, tipsDisplayCategory: TipsDisplayCategory.NORMAL or TipsDisplayCategory.TITLE_TO_HOME };

    protected override void OnEnabled() => SafeActiveProgress = SafeActiveDownloadCount = false;

    protected override Task? OnWindowActive(WindowParameter? param)
    {
        backKey.Add();
        (shownFor, gapLeft, tips) = (0, 0, null);
        BackgroundController.Setup();
        ShowBackground(param);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? param)
    {
        backKey.Remove();
        LoadingController.Release();
        BackgroundController.SetBackgroundActive(false);
        return null;
    }

    protected override Task? OnWindowFrameIn(WindowParameter? param) => ShowMisc(true);
    protected override Task? OnWindowFrameOut(WindowParameter? param) => ShowMisc(false);

    private Task? ShowMisc(bool isShown)
    {
        MiscRoot.SetShown(isShown);
        return null;
    }

    /// <summary>
    /// For tips, and for what is known to take a while. Behind a short loading the scene shows through, and a short darkness stays dark.
    /// </summary>
    private void ShowBackground(WindowParameter? param)
    {
        var loading = param as LoadingWindowParameter ?? new();
        var isLong = loading.tipsDisplayCategory == TipsDisplayCategory.TITLE_TO_HOME;
        if (isLong || !CommonUI.IsDark && (loading.isEnableTips || loading.isEnableProgress)) Cover();
    }

    /// <summary>Tips come with the picture behind them.</summary>
    private void Cover()
    {
        if (BackgroundController.IsShown) return;
        BackgroundController.SetBackgroundActive(true);
        if (tips is not null) TipsController.Setup(tips);
    }

    protected override void Frame()
    {
        if (IsLingering && ((gapLeft -= Clock.UnscaledDelta) <= 0 || isGapDark && !CommonUI.IsDark))
            CommonUI.Instance.StartRoutine(CloseNow(null));
        if (BackgroundController.IsShown || IsLingering) return;
        // Where there is no scene to see, the picture takes its place.
        shownFor += Clock.UnscaledDelta;
        if (CommonUI.IsDark ? shownFor > ShortDarkness : !NavigationHelper.GetCurrentScreen().Exists()) Cover();
    }
}
