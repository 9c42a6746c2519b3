/*
 * Shows a raid area's episodes in a window and tells its opener when it has come in. Activation
 * keeps the callback and has the controller build the rows; deactivation releases them.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Window.Dictionary;

public sealed class BigBattleEpisodePopupWindowParameter : WindowParameterBase
{
    public BigBattleStoryAreaListData? bigBattleStoryAreaListData { get; set; }
    public Action? OnEndOfFramIn { get; set; }
}

/// <summary>The episodes of a raid area.</summary>
public sealed class BigBattleEpisodePopupWindow : WindowBase
{
    private Action? onEndOfFrameIn;

    [Authored] private BigBattleEpisodePopupWindowController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (BigBattleEpisodePopupWindowParameter)parameter!;
        onEndOfFrameIn = asked.OnEndOfFramIn;
        return Controller.SetupAsync(asked);
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        // The banner list passes a callback here that forgets the area to replay and accepts taps
        // again.
        onEndOfFrameIn?.Invoke();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return null;
    }
}
