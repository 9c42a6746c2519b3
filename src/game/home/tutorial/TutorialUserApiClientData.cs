/*
 * Builds answers of the server's types from master data, so that code expecting user data, units,
 * weapons or decks can work without a call. All lists come from the clear rewards of the initial
 * tutorial, filtered by Rewards. Ids are positions counted from 1, and the decks rely on the units
 * and weapons being numbered in that way.
 */
namespace ONYR.Data.WebAPI;

/// <summary>What a new player owns until the initial tutorial is over: the rewards that wait at its end.</summary>
public static class TutorialUserApiClientData
{
    /// <summary>
    /// Throws when the master data holds no initial tutorial.
    /// </summary>
    public static int GetTutorialRewardGroupId() =>
        MasterData.Tutorial.Values.First(row =>
            row.type_id == (int)TutorialConst.TutorialType.INITIAL_TUTORIAL).tutorial_clear_reward_group_id;

    /// <summary>
    /// A status that is already loaded is handed out as it is. Otherwise money and soul take the
    /// amount of the first matching reward only, or 0 without one.
    /// </summary>
    public static GetUserDataResponseData GetUserDataResponseData() => new()
    {
        user_data = UserData.Player.Status ?? new UserPlayerStatus
        {
            user_id = 1,
            name = "",
            rank = MasterData.UserGrow.Values.First().rank,
            current_deck_number = 1,
            money = Rewards(GoodsTypeKind.MONEY).FirstOrDefault()?.amount ?? 0,
            soul = Rewards(GoodsTypeKind.SOUL).FirstOrDefault()?.amount ?? 0,
            coin_data = new(),
        },
    };

    public static GetUserUnitListResponseData GetUserUnitListResponseData() => new()
    {
        user_unit_list = [.. Rewards(GoodsTypeKind.UNIT)
            .Select((row, i) => UserUnitData.Create(i + 1, row.goods_id, level: 1, limitBreakLevel: 1))],
    };

    /// <summary>As the server will give them: forged once, but at limit break 0, where all others start at 1.</summary>
    public static GetUserWeaponListResponseData GetUserWeaponListResponseData() => new()
    {
        user_weapon_list = [.. Rewards(GoodsTypeKind.WEAPON).Select((row, i) =>
            UserWeaponData.Create(i + 1, row.goods_id, level: 1, forgingLevel: 1, limitBreakLevel: 0, abilities: null))],
    };

    /// <summary>
    /// One deck for each unit: the second holds unit 2 and weapon 2. This needs at least as many
    /// weapon rewards as unit rewards, in matching order.
    /// </summary>
    public static GetDeckListResponseData GetDeckListResponseData() => new()
    {
        deck_list = [.. Rewards(GoodsTypeKind.UNIT)
            .Select((_, i) => new UserDeckData { deck_number = i + 1, main_user_unit_id = i + 1, main_user_weapon_id = i + 1 })],
    };

    /// <summary>
    /// A reward whose goods type has no definition matches no kind and is left out, since null
    /// never equals a kind.
    /// </summary>
    private static IEnumerable<MasterTutorialClearRewardData> Rewards(GoodsTypeKind kind)
    {
        var group = GetTutorialRewardGroupId();
        return MasterData.TutorialClearReward.Values.Where(row =>
            row.group_id == group && MasterData.GetGoodsTypeDefine(row.goods_type_id)?.Kind == kind);
    }
}
