namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>A page that tells of a deck's main unit. At present only a gallery shows it.</summary>
public sealed partial class DeckUnitPagerItem : ComponentBase
{
    [Authored] private UnitStatusDisplay UnitStatusDisplay { get; set; } = null!;

    /// <summary>Nobody reads it at present.</summary>
    public int DeckNumber { get; private set; }

    public void Setup(UserDeckData deck, Player owner)
    {
        DeckNumber = deck.deck_number;
        UnitStatusDisplay.Setup(deck.main_user_unit_id, owner, isSelect: true);
    }
}
