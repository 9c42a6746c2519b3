namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>Lets the player look through the decks. The one that is shown last becomes the main deck.</summary>
public sealed class DeckSelectController : ComponentBase
{
    private List<UserDeckData> decks = [];
    private Player ownerPlayer = null!;
    private UserDeckData? displayDeckData;
    private int beforeMainDeckNumber;

    [Authored] private UnitStatusDisplay UnitStatus { get; set; } = null!;
    [Authored] private WeaponStatusDisplay WeaponStatusDisplay { get; set; } = null!;
    [Authored] private Label DeckNumberLabel { get; set; } = null!;
    [Authored] private Label TotalLabel { get; set; } = null!;
    [Authored] private Label UnitLevelLabel { get; set; } = null!;
    [Authored] private Label WeaponLevelLabel { get; set; } = null!;

    /// <summary>0 while no deck is shown.</summary>
    public int SelectDeckNumber => displayDeckData?.deck_number ?? 0;

    public Task Setup(List<UserDeckData> userDeckList, Player ownerPlayer, ScreenParameterBase? screenParam, int selectDeckNumber)
    {
        (decks, this.ownerPlayer, beforeMainDeckNumber) = (userDeckList, ownerPlayer, selectDeckNumber);
        Show(decks.Find(deck => deck.deck_number == selectDeckNumber) ?? decks[0]);
        return Task.Empty();
    }

    /// <summary>Sends nothing while the main deck is shown.</summary>
    public Task CallUpdateMainDeckNumberApiTask()
    {
        var number = SelectDeckNumber;
        return number == 0 || number == beforeMainDeckNumber ? Task.Empty() : new Task(Send());

        IEnumerator Send()
        {
            var call = DeckApiClient.SetMainDeckNumber(new() { deck_number = number });
            yield return call;
            if (call.Succeeded) ownerPlayer.Status!.current_deck_number = beforeMainDeckNumber = number;
        }
    }

    public void Release()
    {
        UnitStatus.Release();
        WeaponStatusDisplay.Release();
        displayDeckData = null;
    }

    [Callable] public void Turn(int by) => Show(decks[(decks.IndexOf(displayDeckData!) + by + decks.Count) % decks.Count]);

    private void Show(UserDeckData deck)
    {
        displayDeckData = deck;
        var (unit, weapon) = (ownerPlayer.GetUnitData(deck.main_user_unit_id)!, ownerPlayer.GetWeaponData(deck.main_user_weapon_id)!);
        var view = ownerPlayer.GetClientDeckData(deck.deck_number)!;
        view.CalculateParameter(true);
        UnitStatus.Setup(MasterData.Unit[unit.unit_id]);
        WeaponStatusDisplay.Setup(MasterData.Weapon[weapon.weapon_id]);
        (DeckNumberLabel.Text, TotalLabel.Text) = ($"編成 {deck.deck_number}/{decks.Count}", $"{view.DeckStatusWithoutAbility.Total}");
        (UnitLevelLabel.Text, WeaponLevelLabel.Text) = ($"Lv.{unit.level}", $"Lv.{weapon.level}");
    }
}
