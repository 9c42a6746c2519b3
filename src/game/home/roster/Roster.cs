namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Fetches what the player owns anew, after a gain or a loss. Until the initial tutorial is over the answers are made on this side, and
/// there is no call to wait for.
/// </summary>
public static class Roster
{
    private static Player Player => UserData.Player;

    public static IEnumerator Refresh(params IEnumerable<GoodsTypeKind> kinds)
    {
        foreach (var kind in kinds.Distinct()) yield return Wait.For(Fetch(kind));
    }

    /// <summary>None for goods that are not kept in a list.</summary>
    public static ApiCall? Fetch(GoodsTypeKind kind, Action<ApiResponseDataBase>? taken = null) => kind switch
    {
        GoodsTypeKind.UNIT => UnitApiClient.GetUserUnitList(answer =>
        {
            Player.UnitDataList = [.. answer.user_unit_list ?? []];
            Player.CacheClientUnitData(isSafe: true);
            UserData.isUpdateUserUnit = true;
            taken?.Invoke(answer);
        }),
        GoodsTypeKind.WEAPON => WeaponApiClient.GetUserWeaponList(answer =>
        {
            Player.WeaponDataList = [.. answer.user_weapon_list ?? []];
            Player.CacheClientWeaponData(isSafe: true);
            UserData.isUpdateUserWeapon = true;
            var initial = MasterData.InitialWeaponDataList.Select(row => row.weapon_id).ToHashSet();
            Player.InitialWeaponDataList = Player.WeaponDataList.FindAll(weapon => initial.Contains(weapon.weapon_id));
            taken?.Invoke(answer);
        }),
        GoodsTypeKind.MATERIAL_ITEM => ItemApiClient.GetMaterialItemList(answer =>
        {
            Player.MaterialItemData = answer.material_item_list;
            taken?.Invoke(answer);
        }),
        _ => null,
    };

    public static ApiCall? FetchDecks(Action<ApiResponseDataBase>? taken = null) => DeckApiClient.GetDeckList(answer =>
    {
        Player.DeckDataList = [.. answer.deck_list ?? []];
        Player.CacheClientDeckData(isSafe: true);
        taken?.Invoke(answer);
    });
}
