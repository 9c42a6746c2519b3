namespace ONYR.UI.Scenes.Myroom;

/// <summary>A window that tells about one thing, over whatever it was opened from.</summary>
public abstract class GoodsDetailWindow : WindowBase
{
    private Action? closed;

    [Authored] protected GoodsDetailDisplay Display { get; private set; } = null!;

    /// <summary>Takes its layer, and keeps whom to tell when it closes.</summary>
    protected void Opened(OnyrPanelDepth depth, int depthOffset, Action? closed)
    {
        this.closed = closed;
        PanelDepthSetting!.Setup(depth, depthOffset, isImmediate: true);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        var told = closed;
        closed = null;
        told?.Invoke();
        Display.Release();
        return null;
    }

    [Callable] public void OnClickClose() => GoBack();
}
