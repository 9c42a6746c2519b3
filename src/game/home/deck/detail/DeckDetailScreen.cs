/*
 * Shows one deck on a screen of its own by passing the screen's life cycle on to
 * DeckDetailWindowController. Activation sets the pages up, the end of the frame-in shows them
 * all, and deactivation sends the favourites and then releases the controller.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class DeckDetailScreenParameter : OneDeckScreenParameter
{
    /// <summary>Nobody asks for a later one at present.</summary>
    public int startPage { get; set; } = 1;
}

/// <summary>One of the player's decks, page by page.</summary>
public sealed class DeckDetailScreen : DeckFormationScreenBase
{
    [Authored] private DeckDetailWindowController WindowCtrl { get; set; } = null!;

    [Callable] public void OnClickGoBackButton() => OnClickReturnButton();

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // This must yield a DeckDetailScreenParameter: another type fails in the cast, and null
        // fails when its deck is read.
        var own = (DeckDetailScreenParameter)UserData.GetUseScreenParameter(parameter, isUpdateCache: true)!;
        return WhenAllTask(base.OnScreenActive(own)!, WindowCtrl.SetupAsync(own.userDeck, own.ownerPlayer, own.startPage));
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        WindowCtrl.OnFinishFadeProcess();
        return base.OnScreenFrameInEnd(parameter);
    }

    /// <summary>
    /// Release comes last because it clears the owner flag, without which UpdateFavoriteState sends
    /// nothing.
    /// </summary>
    protected override Task? OnScreenInactive(ScreenParameter? parameter) =>
        base.OnScreenInactive(parameter)!.ContinueWithTask(WindowCtrl.UpdateFavoriteState).OnEnd(WindowCtrl.Release);
}
