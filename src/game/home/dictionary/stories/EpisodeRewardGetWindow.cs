/*
 * Shows the reward of a story and tells the opener when the window goes away. Activation stores
 * the callback and returns the controller's loading task; deactivation calls back and releases the
 * picture.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Window.Dictionary;

public sealed class EpisodeRewardGetWindowParameter : WindowParameterBase
{
    public required MasterStoryRewardData storyRewardData { get; init; }
    public Action? onCloseWindow { get; init; }
}

/// <summary>What the first reading of a story has brought.</summary>
public sealed class EpisodeRewardGetWindow : WindowBase
{
    private Action? onCloseWindow;

    [Authored] private EpisodeRewardGetWindowController Controller { get; set; } = null!;

    [Callable] public void OnClickOkButton() => GoBack();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (EpisodeRewardGetWindowParameter)parameter!;
        onCloseWindow = asked.onCloseWindow;
        return Controller.SetupAsync(asked);
    }

    protected override Task? OnWindowFrameIn(WindowParameter? parameter)
    {
        OnyrSound.Instance.PlaySE(OutGameSEKind.NEW_GET_OPEN_POPUP);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        (var told, onCloseWindow) = (onCloseWindow, null);
        // The field was emptied first, so the callback runs once for each activation. It hangs on
        // the window going inactive, not on the OK button, so the episodes follow however the
        // window is closed.
        told?.Invoke();
        Controller.Release();
        return null;
    }
}
