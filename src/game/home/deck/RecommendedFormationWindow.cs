/*
 * Opens the recommended formation as a window: the parameter carries the deck, its owner and an
 * optional callback, and the window hands all three to its controller whenever it becomes active.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class RecommendedFormationWindowParameter : WindowParameterBase
{
    public required UserDeckData userDeck { get; init; }
    public required Player ownerPlayer { get; init; }
    public Action<UserDeckData>? onUpdateDeckData { get; init; }
}

public sealed class RecommendedFormationWindow : WindowBase
{
    [Authored] private RecommendedFormationWindowController RecommendedFormationWindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // A null parameter or one of another type skips Setup, and the controller keeps what it
        // had.
        if (parameter is RecommendedFormationWindowParameter asked)
            RecommendedFormationWindowCtrl.Setup(asked.userDeck, asked.ownerPlayer, asked.onUpdateDeckData);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
