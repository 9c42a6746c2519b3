namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponChangeSelectScreenParameter : ChangeSelectScreenParameter<UserWeaponData>;

public sealed class WeaponChangeSelectScreen : ChangeSelectScreen<UserWeaponData, WeaponIconExtension>
{
    public const string WEAPON_CHANGE_SCREEN_TITLE = "武器変更";

    protected override string MainTitle => WEAPON_CHANGE_SCREEN_TITLE;

    protected override bool FitsMainSlot(Traits candidate) => candidate.WeaponType == MainUnit.WeaponType;

    protected override IEnumerator Decide()
    {
        var (deck, id) = (Slot.userDeck, ChosenId);
        var call = DeckApiClient.SetDeckWeapon(new()
        {
            deck_number = deck.deck_number,
            user_weapon_id = id,
            slot_number =
            Slot.slotNumber,
            main_flag = IsMain
        });
        return Send(call, () =>
        {
            if (IsMain) deck.main_user_weapon_id = id;
            else deck.EquipSubWeapon(id, Slot.slotNumber, Slot.ownerPlayer.Status!.rank);
        });
    }
}
