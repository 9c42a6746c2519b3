namespace ONYR.UI.Common.Window;

/// <summary>Dims what lies behind a window, as long as at least one owner holds it.</summary>
public sealed partial class BackgroundWindow : SuspendHelder
{
    private bool controlLock;
    private bool isBehindWindow;
    private SceneObject? window;

    /// <summary>None stands for the one on the object.</summary>
    [Authored] public OnyrPanelDepthSetting? DepthSetting { get; set; }

    /// <summary>Makes one right behind a window, beside it.</summary>
    public static BackgroundWindow? Create(SceneObject window, OnyrPanelDepthSetting? depth)
    {
        if (ObjectFactory.Window.CreateBackgroundWindow(window.Parent.Exists() ? window.Parent : window) is not BackgroundWindow made)
            return null;
        (made.window, made.isBehindWindow) = (window, true);
        made.Transform.SetLayer(window.Layer);
        if (depth.Exists()) made.SetPanelDepth((int)depth.BaseDepth, depth.OffsetDepth - 1, isImmediate: true);
        return made;
    }

    public void SetPanelDepth(int depth, int offset, bool isImmediate)
    {
        if (!DepthSetting.Exists()) DepthSetting = GetComponent<OnyrPanelDepthSetting>();
        if (DepthSetting.Exists()) DepthSetting.Setup((OnyrPanelDepth)depth, offset, isImmediate);
    }

    /// <summary>Takes a hold now. The task shows the curtain when it was the first.</summary>
    public Task ActiveAsync()
    {
        var isShown = controlLock;
        IsActive = true;
        Suspend();
        return isShown ? Task.Empty() : new Task(PlayAnimatorStateAsync("Active"));
    }

    /// <summary>Gives a hold back now. The task hides the curtain when it was the last.</summary>
    public Task InActiveAsync()
    {
        Resume();
        return controlLock ? Task.Empty() : new Task(PlayAnimatorStateAsync("Inactive")).OnComplete(_ =>
        {
            // Somebody may have taken a hold meanwhile.
            if (this.Exists() && !controlLock) IsActive = false;
        });
    }

    public Task ForceClose()
    {
        ForceResume();
        return InActiveAsync();
    }

    /// <summary>Drops all holds and is gone at once.</summary>
    public void Hide()
    {
        ForceResume();
        IsActive = false;
    }

    /// <summary>However its window goes, nothing stays dimmed.</summary>
    protected override void Frame()
    {
        if (!isBehindWindow || window.Exists() && window.ActiveSelf) return;
        Hide();
        if (!window.Exists()) SceneObject.Destroy();
    }

    protected override void ExecuteSuspend() => controlLock = true;
    protected override void ExecuteResume() => controlLock = false;
}
