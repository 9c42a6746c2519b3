/*
 * Opens on one kind of received goods and hands its parameter to the controller, which fills the
 * label and the picture. Closing tells the callback, if there is one, and then releases the
 * picture.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

public sealed class PresentGetWindowParameter : WindowParameterBase
{
    public int goodsTypeId { get; set; }
    public int goodsId { get; set; }
    public int receiveNum { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? onCloseWindow { get; set; }
}

/// <summary>Shows what a present has brought.</summary>
public sealed class PresentGetWindow : WindowBase
{
    private Action? onCloseWindow;

    [Authored] private PresentGetWindowController PresentGetController { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Kept from here because closing gets a parameter of its own.
        onCloseWindow = (parameter as PresentGetWindowParameter)?.onCloseWindow;
        PresentGetController.Setup(parameter as PresentGetWindowParameter);
        return Task.Empty();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        onCloseWindow?.Invoke();
        // Dropped after the call, so one opening tells it once.
        onCloseWindow = null;
        PresentGetController.Release();
        return Task.Empty();
    }
}
