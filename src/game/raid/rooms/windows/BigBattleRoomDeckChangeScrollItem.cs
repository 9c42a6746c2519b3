/*
 * Shows one deck and keeps its number, by which BigBattleRoomDeckChangeWindowController tells the
 * deck on the current page; being disabled releases the display.
 */
namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>One deck on a page.</summary>
public sealed class BigBattleRoomDeckChangeScrollItem : ComponentBase
{
    [Authored] private DeckStatusDisplay DeckStatus { get; set; } = null!;

    public int DeckNumber { get; private set; }

    public void Setup(UserDeckData deckData, Player ownerData)
    {
        DeckNumber = deckData.deck_number;
        DeckStatus.Setup(deckData, ownerData);
    }

    protected override void OnDisabled() => DeckStatus.Release();
}
