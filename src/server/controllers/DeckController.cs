/*
 * Reads and changes the calling player's decks. A change loads the deck by its number, alters it
 * in memory and passes it to Save, which checks the deck as a whole before it is stored. The rules
 * for a single slot (rank, role, sale-only weapons) are checked earlier, as each unit or weapon is
 * put in. Ids in requests are those of the player's own copies, and UnitRow and WeaponRow lead
 * from them to the master data.
 */
namespace ONYR.Server.Controllers;

/// <summary>The player's decks. What the deck screens wouldn't offer is refused.</summary>
public sealed class DeckController : Controller
{
    public GetDeckListResponseData GetDeckList() => new() { deck_list = [.. Store.All<UserDeckData>(Player.Id)] };

    public SetMainDeckNumberResponseData SetMainDeckNumber(SetMainDeckNumberRequestData request)
    {
        // Going through Find refuses a number the player has no deck for, so the status can't
        // point to a missing deck.
        Status.current_deck_number = Find(request.deck_number).deck_number;
        SaveStatus();
        return new();
    }

    public SetDeckUnitResponseData SetDeckUnit(SetDeckUnitRequestData request)
    {
        var deck = Find(request.deck_number);
        if (request.main_flag) deck.main_user_unit_id = request.user_unit_id;
        else PutSubUnit(deck, request.user_unit_id, request.slot_number);
        Save(deck);
        return new();
    }

    public SetDeckWeaponResponseData SetDeckWeapon(SetDeckWeaponRequestData request)
    {
        var deck = Find(request.deck_number);
        if (request.main_flag) deck.main_user_weapon_id = ToFightWith(request.user_weapon_id);
        else PutSubWeapon(deck, request.user_weapon_id, request.slot_number);
        Save(deck);
        return new();
    }

    /// <summary>
    /// Replaces the deck's whole content. The main unit is set first, because the role checks for
    /// the sub slots compare with it. The old sub lists are dropped, so a slot the request doesn't
    /// name isn't carried over, and a missing list counts as an empty one.
    /// </summary>
    public SetDeckResponseData SetDeck(SetDeckRequestData request)
    {
        var deck = Find(request.deck_number);
        (deck.main_user_unit_id, deck.main_user_weapon_id) = (request.main_user_unit_id, ToFightWith(request.main_user_weapon_id));
        (deck.sub_unit_list, deck.sub_weapon_list) = (null, null);
        foreach (var entry in request.sub_unit_list ?? []) PutSubUnit(deck, entry.user_unit_id, entry.slot_number);
        foreach (var entry in request.sub_weapon_list ?? []) PutSubWeapon(deck, entry.user_weapon_id, entry.slot_number);
        Save(deck);
        return new();
    }

    public GetOtherUserMainDeckResponseData GetOtherUserMainDeck(GetOtherUserMainDeckRequestData request)
    {
        // Neighbours are answered by Profiles and not looked up in the store.
        if (Profiles.IsNeighbour(request.user_id)) return Profiles.NeighboursDeck(request.user_id);
        var other = new Possessions(Store, request.user_id);
        // This may find nothing; the null checks below then leave both lists empty instead of
        // failing.
        var deck = Store.Find<UserDeckData>(request.user_id, other.Status.current_deck_number);
        return new()
        {
            deck_data = deck,
            user_unit_list = [.. other.Units.Where(unit => deck?.IsEquipUnit(unit.user_unit_id) ?? false)],
            user_weapon_list = [.. other.Weapons.Where(weapon => deck?.IsEquipWeapon(weapon.user_weapon_id) ?? false)],
        };
    }

    private UserDeckData Find(int number) =>
        Store.Find<UserDeckData>(Player.Id, number) ?? throw new Refusal(Refusal.Unknown, "There is no such deck.");

    /// <summary>
    /// Also serves as the check of ownership: an id that isn't among the player's units is refused
    /// before the master data is asked.
    /// </summary>
    private MasterUnitData UnitRow(int id) =>
        MasterData.Unit.Get(Owned.Unit(id)?.unit_id ?? throw new Refusal(Refusal.BadRequest, "The player has no such unit."));

    private MasterWeaponData WeaponRow(int id) =>
        MasterData.Weapon.Get(Owned.Weapon(id)?.weapon_id ?? throw new Refusal(Refusal.BadRequest, "The player has no such weapon."));

    /// <summary>An id of 0 empties the slot.</summary>
    private void PutSubUnit(UserDeckData deck, int id, int slot)
    {
        // A slot number missing from the table is refused just like one whose rank the player
        // hasn't reached.
        Refusal.Unless(MasterData.SubUnitSlotReleaseRankDict.TryGetValue(slot, out var rank) && Status.rank >= rank,
            "The slot is not open.");
        // The test for 0 must stand first, since UnitRow would refuse an id that the player
        // doesn't own.
        Refusal.Unless(id == 0 || UnitRow(id).battle_type_id == UnitRow(deck.main_user_unit_id).battle_type_id,
            "The unit has another role.");
        deck.EquipSubUnit(id, slot, Status.rank);
    }

    private void PutSubWeapon(UserDeckData deck, int id, int slot)
    {
        Refusal.Unless(MasterData.SubWeaponSlotReleaseRankDict.TryGetValue(slot, out var rank) && Status.rank >= rank,
            "The slot is not open.");
        Refusal.Unless(id == 0 || WeaponRow(id).battle_type_id == UnitRow(deck.main_user_unit_id).battle_type_id,
            "The weapon is for another role.");
        deck.EquipSubWeapon(ToFightWith(id), slot, Status.rank);
    }

    /// <summary>A deck may still hold one that is only to be sold from the time when it was offered.</summary>
    private int ToFightWith(int id)
    {
        // 0 passes here so that a sub slot can be emptied. A main weapon of 0 gets no such leave,
        // because Save looks its row up.
        Refusal.Unless(id == 0 || !EnhancementRules.IsSaleOnly(WeaponRow(id).weapon_id), "The weapon is only to be sold.");
        return id;
    }

    private void Save(UserDeckData deck)
    {
        // Checked here and not on entry, because either the unit or the weapon may have just
        // changed.
        Refusal.Unless(UnitRow(deck.main_user_unit_id).weapon_type_id == WeaponRow(deck.main_user_weapon_id).weapon_type_id,
            "The unit can't wield this weapon.");
        // Empty slots are left out, or two of them would count as a repetition. The main unit
        // joins the list, so it can't stand in a sub slot too.
        var units = (deck.sub_unit_list ?? []).Select(entry => entry.user_unit_id).Where(id => id != 0)
            .Append(deck.main_user_unit_id).ToList();
        var weapons = (deck.sub_weapon_list ?? []).Select(entry => entry.user_weapon_id).Where(id => id != 0)
            .Append(deck.main_user_weapon_id).ToList();
        // The ids compared are those of owned copies: 5, 8 and 5 are three entries but two
        // distinct ids, and are refused, while two copies of the same weapon have different ids
        // and may stand together.
        Refusal.Unless(units.Distinct().Count() == units.Count && weapons.Distinct().Count() == weapons.Count,
            "Something stands in the deck twice.");
        Store.Save(deck, Player.Id, deck.deck_number);
    }
}
