/*
 * Shows a deck in a window, with the owner's name above pages that DeckDetailWindowController
 * fills. Opening runs InitializeWindowAsync, the end-of-frame hook makes all pages visible, and
 * closing runs ReleaseWindowAsync. The window keeps no state of its own besides its authored
 * parts.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class DeckDetailWindowParameter : WindowParameter
{
    public required UserDeckData userDeck { get; init; }
    public required Player ownerPlayer { get; init; }

    /// <summary>Nobody asks for a later one at present.</summary>
    public int startPage { get; init; } = 1;
}

/// <summary>Anybody's deck, page by page. Locks that its owner sets here are sent when it closes.</summary>
public class DeckDetailWindow : WindowBase
{
    [Authored] private DeckDetailWindowController WindowCtrl { get; set; } = null!;
    [Authored] private Label? OwnerLabel { get; set; }

    public Task InitializeWindowAsync(DeckDetailWindowParameter? parameter)
    {
        // A parameter of another type also arrives here as null, through the cast in
        // OnWindowActive. Nothing is set up then, so the controller's owner flag stays false and
        // closing sends no favourites.
        if (parameter is null) return Task.Empty();
        OwnerLabel.Write(parameter.ownerPlayer.Status!.name);
        return WindowCtrl.SetupAsync(parameter.userDeck, parameter.ownerPlayer, parameter.startPage);
    }

    /// <summary>
    /// The favourites go first, since Release resets the flag that allows sending them.
    /// </summary>
    public Task ReleaseWindowAsync() => WindowCtrl.UpdateFavoriteState().OnEnd(WindowCtrl.Release);

    public void OnFinishTransitionAnimationProcess() => WindowCtrl.OnFinishFadeProcess();

    [Callable] public void OnClickCloseButton() => WindowCtrl.OnClickCloseButton();

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        OnFinishTransitionAnimationProcess();
        return null;
    }

    protected override Task? OnWindowActive(WindowParameter? parameter) => InitializeWindowAsync(parameter as DeckDetailWindowParameter);
    protected override Task? OnWindowInactive(WindowParameter? parameter) => ReleaseWindowAsync();
}
