namespace ONYR.UI.Common.Base;

/// <summary>
/// The base of the windows that the navigator stacks up. A window writes its hooks; what they return runs after the loaders
/// or beside the animations. On request a curtain dims what lies behind it.
/// </summary>
public abstract partial class WindowBase : NavigationWindow
{
    private readonly BackKeyInterrupt backKey;

    protected WindowBase() => backKey = new(this, OnBackKey, () => BackKeyCollisionTargetObj);

    /// <summary>Waits for all running loaders before the window's own set-up.</summary>
    [Authored] public bool IsEnableWaitLoading { get; set; } = true;

    /// <summary>Dims what lies behind. The window then needs a depth setting.</summary>
    [Authored] public bool IsEnableBackgroundWindow { get; set; }
    [Authored] public bool IsAutoUnloadAssetBundles { get; set; }

    /// <summary>If set, the back key works only while a touch would reach this object.</summary>
    [Authored] public SceneObject? BackKeyCollisionTargetObj { get; set; }

    /// <summary>It belongs to the screen behind it, which keeps its say in what the back key does.</summary>
    public virtual bool IsPartOfScreen => false;
    public OnyrPanelDepthSetting? PanelDepthSetting => GetComponent<OnyrPanelDepthSetting>();

    /// <summary>The dimming curtain; it exists from frame-in to frame-out.</summary>
    public BackgroundWindow? BackgroundWindow { get; private set; }

    protected abstract Task? OnWindowActive(WindowParameter? parameter);
    protected abstract Task? OnWindowInactive(WindowParameter? parameter);

    /// <summary>Called when the animation starts; the returned task runs in parallel with it.</summary>
    protected virtual Task? OnWindowFrameIn(WindowParameter? parameter) => null;
    protected virtual Task? OnWindowFrameOut(WindowParameter? parameter) => null;
    protected virtual Task? OnEndOfFrameInWindow(WindowParameter? parameter) => null;
    protected virtual Task? OnEndOfFrameOutWindow(WindowParameter? parameter) => null;

    /// <summary>False keeps the back key from closing the window.</summary>
    protected virtual bool OnBackKey() => true;

    public override Task LoadWindowAsync(WindowParameter? parameter)
    {
        backKey.Add();
        return Lifecycle.Chain(IsEnableWaitLoading ? Lifecycle.WaitForLoaders() : null, OnWindowActive(parameter));
    }

    public override Task UnloadWindowAsync(WindowParameter? parameter)
    {
        backKey.Remove();
        return Lifecycle.Chain(OnWindowInactive(parameter)).OnEnd(() =>
        {
            if (IsAutoUnloadAssetBundles) AssetBundleManager.UnloadAllAssetBundles();
        });
    }

    public override Task FrameInWindowAsync(WindowParameter? parameter)
    {
        var work = OnWindowFrameIn(parameter);
        DropBackground();
        if (IsEnableBackgroundWindow) BackgroundWindow = BackgroundWindow.Create(SceneObject, PanelDepthSetting);
        return Animate("Active", work, BackgroundWindow.Exists() ? BackgroundWindow.ActiveAsync() : null);
    }

    public override Task FrameOutWindowAsync(WindowParameter? parameter)
    {
        var work = OnWindowFrameOut(parameter);
        if (SceneObject.ActiveInHierarchy) return Animate("Inactive", work, BackgroundWindow.Exists()
            ? BackgroundWindow.InActiveAsync().OnEnd(DropBackground) : null);
        // A change of scenes or of the screen that it stands on has hidden it before it was closed.
        DropBackground();
        return Task.Empty();
    }

    public override Task EndOfFrameInWindow(WindowParameter? parameter) => OnEndOfFrameInWindow(parameter) ?? Task.Empty();
    public override Task EndOfFrameOutWindow(WindowParameter? parameter) => OnEndOfFrameOutWindow(parameter) ?? Task.Empty();

    private Task Animate(string state, params Task?[] beside) =>
        WhenAllTask([new Task(PlayAnimatorStateAsync(state)), .. beside.OfType<Task>()]);

    private void DropBackground()
    {
        if (BackgroundWindow.Exists()) BackgroundWindow.SceneObject.Destroy();
        BackgroundWindow = null;
    }
}
