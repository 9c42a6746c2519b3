namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitChangeSelectScreenParameter : ChangeSelectScreenParameter<UserUnitData>;

public sealed class UnitChangeSelectScreen : ChangeSelectScreen<UserUnitData, UnitIconExtension>
{
    public const string UNIT_CHANGE_SCREEN_TITLE = "武将変更";
    private const string ResetText = "メイン武将の装備可能武器が変更になっています\n\nメイン武将以外、全てのスロットが解除されます\n\nよろしいですか？";

    protected override string MainTitle => UNIT_CHANGE_SCREEN_TITLE;

    protected override bool FitsMainSlot(Traits candidate) => true;

    protected override IEnumerator Decide()
    {
        var (deck, owner, id) = (Slot.userDeck, Slot.ownerPlayer, ChosenId);
        if (IsMain && MasterData.Unit[Chosen!.unit_id].weapon_type_id is var type && type != MainUnit.WeaponType) return ResetDeck(type);
        var call = DeckApiClient.SetDeckUnit(new()
        {
            deck_number = deck.deck_number,
            user_unit_id = id,
            slot_number =
            Slot.slotNumber,
            main_flag = IsMain
        });
        return Send(call, () =>
        {
            if (IsMain) deck.main_user_unit_id = id;
            else deck.EquipSubUnit(id, Slot.slotNumber, owner.Status!.rank);
        });
    }

    /// <summary>A unit of another weapon type can use nothing that the deck holds.</summary>
    private IEnumerator ResetDeck(int weaponTypeId)
    {
        var (deck, owner, isAgreed) = (Slot.userDeck, Slot.ownerPlayer, false);
        yield return Dialogs.AskAsync(ResetText, CommonWindowButtonSetting.Kind.CHANGE, () => isAgreed = true);
        if (!isAgreed || owner.GetInitialWeaponData(weaponTypeId) is not { } weapon) yield break;
        yield return DeckEdits.SetAsync(owner, deck, DeckEdits.Draft(deck.deck_number, ChosenId, weapon.user_weapon_id, owner.Status!.rank),
            OnClickReturnButton);
    }
}
