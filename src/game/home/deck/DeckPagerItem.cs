namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>A page of the selector: a deck's main unit.</summary>
public sealed partial class DeckPagerItem : ComponentBase
{
    [Authored] private UnitTextureMask UnitTextureMask { get; set; } = null!;
    [Authored] private ScreenType ScreenType { get; set; } = ScreenType.DECK_FORMATION_TOP;

    public int DeckNumber { get; private set; }

    /// <summary>Starts at once; the task ends when the portrait has come, has failed, or is not on show.</summary>
    public Task Setup(int unitId, int deckNumber)
    {
        DeckNumber = deckNumber;
        UnitTextureMask.Setup(ScreenType, unitId);
        return new(WaitForPortrait());
    }

    private IEnumerator WaitForPortrait()
    {
        while (UnitTextureMask.IsSetupBusy()) yield return null;
    }
}
