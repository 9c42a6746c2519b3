using System.Security.Cryptography;

namespace ONYR.Server;

/// <summary>What a new account begins with: the rewards of the first tutorial, which clients show before they ask the server.</summary>
internal static class NewPlayer
{
    public static Account Create(Store store)
    {
        int id;
        do id = RandomNumberGenerator.GetInt32(100_000_000, 1_000_000_000);
        while (store.Find<Account>(id) is not null);
        var account = new Account { Id = id };
        store.Save(account, id);
        Furnish(store, account);
        return account;
    }

    /// <summary>Gives an empty account its first belongings.</summary>
    public static void Furnish(Store store, Account account)
    {
        var id = (int)account.Id;
        var tutorial = MasterData.Tutorial?.Values.FirstOrDefault(row => row.type_id == 1);
        var rewards = (MasterData.TutorialClearReward?.Values ?? Enumerable.Empty<MasterTutorialClearRewardData>())
            .Where(row => row.group_id == tutorial?.tutorial_clear_reward_group_id)
            .ToLookup(row => MasterData.GetGoodsTypeDefine(row.goods_type_id)?.Kind);
        store.Save(new UserPlayerStatus
        {
            user_id = id,
            rank = MasterData.UserGrow?.Values.FirstOrDefault()?.rank ?? 1,
            current_deck_number = 1,
            money = rewards[GoodsTypeKind.MONEY].Sum(row => row.amount),
            soul = rewards[GoodsTypeKind.SOUL].Sum(row => row.amount),
            coin_data = new(),
        }, id);

        var number = 0;
        foreach (var reward in rewards[GoodsTypeKind.UNIT])
        {
            number++;
            store.Save(UserUnitData.Create(number, reward.goods_id, level: 1, limitBreakLevel: 1), id, number);
            store.Save(new UserDeckData { deck_number = number, main_user_unit_id = number, main_user_weapon_id = number }, id, number);
        }
        number = 0;
        foreach (var reward in rewards[GoodsTypeKind.WEAPON])
        {
            number++;
            store.Save(UserWeaponData.Create(number, reward.goods_id, level: 1, forgingLevel: 1, limitBreakLevel: 0, abilities: null), id, number);
        }
    }
}
