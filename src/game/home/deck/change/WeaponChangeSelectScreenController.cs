/*
 * Lets the player put another weapon into a deck slot. A tapped icon passes its record to Choose,
 * and Decide sends the chosen id, then copies it into the local deck in the callback given to
 * Send.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed partial class WeaponChangeSelectScreenController : ChangeSelectController<UserWeaponData, WeaponIconExtension>
{
    [Authored] private List<ExecuteWeaponSortData> ExecuteWeaponSortList { get; set; } = [];

    protected override IEnumerable<ExecuteSortData<UserWeaponData>> Sorts => ExecuteWeaponSortList;

    public void OnClickWeaponIcon(WeaponIconExtension icon) => Choose(icon.Record);

    protected override void Tapped(WeaponIconExtension icon) => OnClickWeaponIcon(icon);

    protected override bool FitsMainSlot(Traits candidate) => candidate.WeaponType == MainUnit.WeaponType;

    protected override void Decide()
    {
        // Deck and id are captured here, so the callback writes the same ones that were sent.
        var (deck, id) = (Slot.userDeck, ChosenId);
        var call = DeckApiClient.SetDeckWeapon(new()
        {
            deck_number = deck.deck_number,
            user_weapon_id = id,
            slot_number = Slot.slotNumber,
            main_flag = IsMain
        });
        StartRoutine(Send(call, () =>
        {
            // The main weapon has a field of its own, while a sub weapon goes by slot number and
            // the owner's rank.
            if (IsMain) deck.main_user_weapon_id = id;
            else deck.EquipSubWeapon(id, Slot.slotNumber, Slot.ownerPlayer.Status!.rank);
        }));
    }
}
