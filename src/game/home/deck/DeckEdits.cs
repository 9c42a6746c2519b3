namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>Changes to a deck are worked out on a draft. The player's deck takes them only when the server has.</summary>
public static class DeckEdits
{
    public const int SUB_SLOTS = 2;

    /// <summary>A deck of these two, in which the sub slots that the rank has opened hold the given ones, or nothing.</summary>
    public static UserDeckData Draft(int deckNumber, int unitId, int weaponId, int rank, int[]? subUnits = null, int[]? subWeapons = null)
    {
        var draft = new UserDeckData { deck_number = deckNumber, main_user_unit_id = unitId, main_user_weapon_id = weaponId };
        for (var slot = 1; slot <= SUB_SLOTS; slot++)
        {
            draft.EquipSubUnit(subUnits?.ElementAtOrDefault(slot - 1) ?? 0, slot, rank);
            draft.EquipSubWeapon(subWeapons?.ElementAtOrDefault(slot - 1) ?? 0, slot, rank);
        }
        return draft;
    }

    /// <summary>Replaces the whole deck.</summary>
    public static IEnumerator SetAsync(Player owner, UserDeckData deck, UserDeckData draft, Action done) =>
        SendAsync(owner, deck, DeckApiClient.SetDeck(new(draft)), done, () =>
        {
            (deck.main_user_unit_id, deck.main_user_weapon_id) = (draft.main_user_unit_id, draft.main_user_weapon_id);
            (deck.sub_unit_list, deck.sub_weapon_list) = (draft.sub_unit_list, draft.sub_weapon_list);
        });

    public static IEnumerator SendAsync(Player owner, UserDeckData deck, ApiCall call, Action done, Action change)
    {
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;
        change();
        owner.GetClientDeckData(deck.deck_number).CalculateParameter(isSafe: false);
        done();
    }
}
