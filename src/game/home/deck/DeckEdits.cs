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

    /// <summary>
    /// The best deck around a weapon of one type, of these attributes if there is one. None when the player has nothing to carry.
    /// </summary>
    public static UserDeckData? Recommend(Player owner, int deckNumber, SortWeaponTypeFlag type, SortAttributeFlag attributes)
    {
        if (Best<UserUnitData>(new(type, attributes, SortKind.RECOMMENDED_FORMATION, default), orAny: true)
            .FirstOrDefault() is not { } unit) return null;
        var traits = Belongings<UserUnitData>.Kind.TraitsOf(unit);
        var carried = new SortChoice(FlagOf(traits.WeaponType), attributes, SortKind.RECOMMENDED_FORMATION, default);
        var weapon = Best<UserWeaponData>(carried)
            .FirstOrDefault() ?? Best<UserWeaponData>(carried with { Attributes = (SortAttributeFlag)~0 }).FirstOrDefault();
        return weapon is null ? null
            : Draft(deckNumber, unit.user_unit_id, weapon.user_weapon_id, owner.Status!.rank, Subs(unit), Subs(weapon));

        int[] Subs<T>(T main) where T : class =>
        [
            .. Best<T>(new(SortWeaponTypeFlag.ALL, (SortAttributeFlag)~0, SortKind.TOTAL_POWER, default))
                .Where(other => other != main && Belongings<T>.Kind.TraitsOf(other).BattleType == traits.BattleType)
                    .Select(Belongings<T>.Kind.IdOf),
        ];

        List<T> Best<T>(SortChoice choice, bool orAny = false) where T : class
        {
            List<T> all = [.. Belongings<T>.Kind.Of(owner)];
            var passing = RosterOrder<T>.Sort(owner, all, choice with { Arrangement = ArrangementKind.DESCENDING_ORDER });
            return orAny ? all : all[..passing];
        }
    }

    public static SortWeaponTypeFlag FlagOf(int weaponTypeId) =>
        weaponTypeId is >= 1 and <= 3 ? (SortWeaponTypeFlag)(1 << weaponTypeId - 1) : 0;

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
        owner.GetClientDeckData(deck.deck_number).CalculateParameter(false);
        done();
    }
}
