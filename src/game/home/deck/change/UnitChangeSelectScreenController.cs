/*
 * Changes the unit in a main or sub slot. A tap chooses, and Decide normally sends that single
 * change. If a new main unit has another weapon type than the present one, the player is asked
 * first, and a whole new draft with the owner's initial weapon of that type is sent instead.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed partial class UnitChangeSelectScreenController : ChangeSelectController<UserUnitData, UnitIconExtension>
{
    [Authored] private List<ExecuteUnitSortData> ExecuteUnitSortList { get; set; } = [];

    protected override IEnumerable<ExecuteSortData<UserUnitData>> Sorts => ExecuteUnitSortList;
    /// <summary>
    /// Needs a choice. Decide reads it only for a main slot, where removal isn't offered and the
    /// choice is therefore a record.
    /// </summary>
    private int ChosenWeaponType => MasterData.Unit[Chosen!.unit_id].weapon_type_id;

    public void OnClickUnitIcon(UnitIconExtension icon) => Choose(icon.Record);

    /// <summary>Also for a sub slot, where the weapon type doesn't matter, and for emptying that with 0.</summary>
    public void SetSameWeaponTypeUnit(int selectUserUnitId) => StartRoutine(CallUpdateEquipUnitApiTask(Slot.userDeck, selectUserUnitId));

    public Task CallUpdateEquipUnitApiTask(UserDeckData deck, int userUnitId) => new(Send(
        DeckApiClient.SetDeckUnit(
            new() { deck_number = deck.deck_number, user_unit_id = userUnitId, slot_number = Slot.slotNumber, main_flag = IsMain }),
        () =>
        {
            // Brings the local deck in line with the call: a main unit is just an id, a sub unit
            // goes in by slot number and rank.
            if (IsMain) deck.main_user_unit_id = userUnitId;
            else deck.EquipSubUnit(userUnitId, Slot.slotNumber, Slot.ownerPlayer.Status!.rank);
        }));

    /// <summary>A unit of another weapon type can use nothing that the deck holds.</summary>
    public void UnitChangeConfirm() =>
        StartRoutine(Dialogs.AskAsync(UnitConst.WRONG_WEAPON_TYPE_CONFIRM_TEXT, CommonWindowButtonSetting.Kind.CHANGE,
            OnClickConfirmPopupChangeButton));

    public void OnClickConfirmPopupChangeButton()
    {
        var (deck, owner) = (Slot.userDeck, Slot.ownerPlayer);
        // Without an initial weapon of that type nothing is sent and the screen stays open.
        if (owner.GetInitialWeaponData(ChosenWeaponType) is not { } weapon) return;
        // Only the main pair is passed, so the old sub units and sub weapons aren't carried over.
        var draft = DeckEdits.Draft(deck.deck_number, ChosenId, weapon.user_weapon_id, owner.Status!.rank);
        StartRoutine(DeckEdits.SetAsync(owner, deck, draft, GoBackScreen));
    }

    protected override void Tapped(UnitIconExtension icon) => OnClickUnitIcon(icon);

    protected override bool FitsMainSlot(Traits candidate) => true;

    protected override void Decide()
    {
        // MainUnit is still the old one here, since the deck hasn't been changed yet.
        if (IsMain && ChosenWeaponType != MainUnit.WeaponType) UnitChangeConfirm();
        else SetSameWeaponTypeUnit(ChosenId);
    }
}
