/*
 * Ties the history list to the window's life: opening fetches the first page, closing releases the
 * list.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

public sealed class PresentHistoryWindowParameter : WindowParameterBase;

/// <summary>The presents that the player has taken.</summary>
public sealed class PresentHistoryWindow : WindowBase
{
    [Authored] private PresentHistoryWindowController Controller { get; set; } = null!;

    [Callable] public void OnClickCloseButton() => NavigationHelper.GoBackWindow();

    /// <summary>
    /// The task wraps the controller's routine, so it covers the fetch and the filling of the rows.
    /// </summary>
    protected override Task? OnWindowActive(WindowParameter? parameter) => new(Controller.SetupAsync());

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return Task.Empty();
    }
}
