using ONYR.Server.Players;

namespace ONYR.Server.Controllers;

/// <summary>The player's decks. Units and weapons that the player doesn't own, and slots that the rank hasn't opened, are refused.</summary>
public sealed class DeckController : Controller
{
    public GetDeckListResponseData GetDeckList() => new() { deck_list = [.. Store.All<UserDeckData>(Player.Id)] };

    public SetMainDeckNumberResponseData SetMainDeckNumber(SetMainDeckNumberRequestData request)
    {
        Status.current_deck_number = Find(request.deck_number).deck_number;
        SaveStatus();
        return new();
    }

    public SetDeckUnitResponseData SetDeckUnit(SetDeckUnitRequestData request)
    {
        var deck = Find(request.deck_number);
        if (request.main_flag) deck.main_user_unit_id = request.user_unit_id;
        else deck.EquipSubUnit(request.user_unit_id, request.slot_number, Status.rank);
        Save(deck);
        return new();
    }

    public SetDeckWeaponResponseData SetDeckWeapon(SetDeckWeaponRequestData request)
    {
        var deck = Find(request.deck_number);
        if (request.main_flag) deck.main_user_weapon_id = request.user_weapon_id;
        else deck.EquipSubWeapon(request.user_weapon_id, request.slot_number, Status.rank);
        Save(deck);
        return new();
    }

    public SetDeckResponseData SetDeck(SetDeckRequestData request)
    {
        var deck = Find(request.deck_number);
        (deck.main_user_unit_id, deck.main_user_weapon_id) = (request.main_user_unit_id, request.main_user_weapon_id);
        (deck.sub_unit_list, deck.sub_weapon_list) = (null, null);
        foreach (var entry in request.sub_unit_list ?? []) deck.EquipSubUnit(entry.user_unit_id, entry.slot_number, Status.rank);
        foreach (var entry in request.sub_weapon_list ?? []) deck.EquipSubWeapon(entry.user_weapon_id, entry.slot_number, Status.rank);
        Save(deck);
        return new();
    }

    public GetOtherUserMainDeckResponseData GetOtherUserMainDeck(GetOtherUserMainDeckRequestData request)
    {
        var status = Store.Find<UserPlayerStatus>(request.user_id) ?? throw new Refusal(Refusal.Unknown, "There is no such player.");
        var deck = Store.Find<UserDeckData>(request.user_id, status.current_deck_number);
        var goods = new Possessions(Store, request.user_id);
        return new()
        {
            deck_data = deck,
            user_unit_list = [.. goods.Units.Where(unit => deck?.IsEquipUnit(unit.user_unit_id) ?? false)],
            user_weapon_list = [.. goods.Weapons.Where(weapon => deck?.IsEquipWeapon(weapon.user_weapon_id) ?? false)],
        };
    }

    private UserDeckData Find(int number) => Store.Find<UserDeckData>(Player.Id, number) ?? throw new Refusal(Refusal.Unknown, "There is no such deck.");

    private void Save(UserDeckData deck)
    {
        var goods = new Possessions(Store, Player.Id);
        var units = (deck.sub_unit_list ?? []).Select(entry => entry.user_unit_id).Where(id => id != 0).Append(deck.main_user_unit_id).ToList();
        var weapons = (deck.sub_weapon_list ?? []).Select(entry => entry.user_weapon_id).Where(id => id != 0).Append(deck.main_user_weapon_id).ToList();
        if (units.Exists(id => goods.Unit(id) is null) || weapons.Exists(id => goods.Weapon(id) is null)
            || units.Distinct().Count() < units.Count || weapons.Distinct().Count() < weapons.Count)
            throw new Refusal(Refusal.BadRequest, "The deck doesn't hold together.");
        Store.Save(deck, Player.Id, deck.deck_number);
    }
}
