using System.Security.Cryptography;
using static ONYR.Data.WebAPI.Present.Response.GetPresentListResponseData;

namespace ONYR.Server;

/// <summary>What a new account begins with: the rewards of the first tutorial, which clients show before they ask the server.</summary>
internal static class NewPlayer
{
    /// <summary>They wait in the present box, and pay for a ten-draw.</summary>
    private const int WelcomeCoins = 500;

    private const int FirstId = 100_000_000, EndOfIds = 1_000_000_000;

    public static bool IsFree(Store store, long id) =>
        id is >= FirstId and < EndOfIds && store.Find<Account>(id) is null && !Profiles.IsNeighbour((int)id);

    public static Account Create(Store store)
    {
        int id;
        do id = RandomNumberGenerator.GetInt32(FirstId, EndOfIds);
        while (!IsFree(store, id));
        return Create(store, id);
    }

    public static Account Create(Store store, long id)
    {
        var account = new Account { Id = id };
        store.Save(account, id);
        Furnish(store, account);
        return account;
    }

    /// <summary>Gives an account its first belongings unless it has them. Without the tables that waits for a later sign-in.</summary>
    public static void Furnish(Store store, Account account)
    {
        var id = (int)account.Id;
        if (store.Find<UserPlayerStatus>(id) is null)
            store.Save(new UserPlayerStatus { user_id = id, rank = 1, current_deck_number = 1, coin_data = new() }, id);
        if (store.Find<UserDeckData>(id, 1) is not null
            || MasterData.Tutorial?.Values.FirstOrDefault(
                row => row.type_id == (int)TutorialConst.TutorialType.INITIAL_TUTORIAL) is not { } tutorial) return;

        var owned = new Possessions(store, id);
        var rewards = MasterData.TutorialClearReward.Values.Where(row => row.group_id == tutorial.tutorial_clear_reward_group_id)
            .Select(row => new Goods(row.goods_type_id, row.goods_id, row.amount)).ToList();
        var units = rewards.FindAll(goods => goods.Kind == GoodsTypeKind.UNIT).ConvertAll(goods => owned.AddUnit(goods.Id));
        var weapons = rewards.FindAll(goods => goods.Kind == GoodsTypeKind.WEAPON)
            .ConvertAll(goods => owned.AddWeapon(goods.Id, forgingLevel: 1, limitBreakLevel: 0));
        foreach (var (unit, weapon, number) in units.Zip(weapons, Enumerable.Range(1, units.Count)))
        {
            var deck = new UserDeckData
            {
                deck_number = number,
                main_user_unit_id = unit.user_unit_id,
                main_user_weapon_id = weapon.user_weapon_id,
            };
            store.Save(deck, id, number);
        }
        foreach (var goods in rewards.Where(goods => goods.Kind is not (GoodsTypeKind.UNIT or GoodsTypeKind.WEAPON))) owned.Give(goods);
        Presents.Send(store, id, Goods.Of(GoodsTypeKind.COIN, WelcomeCoins), "ようこそ！　はじめての十連ガチャにどうぞ");
    }

    /// <summary>The rank, money, souls, materials and spare weapons to try every enhancement.</summary>
    public static void MakeWealthy(Store store, Account account)
    {
        Furnish(store, account);
        var owned = new Possessions(store, account.Id);
        RaiseTo(Math.Max(EnhancementRules.ForgingRank, EnhancementRules.InheritanceRank), owned.Status);
        // A weapon with five more to melt into it, and one of another family.
        foreach (var (family, copies) in MasterData.WeaponArousal.Values.Zip([6, 1]))
            owned.Give(Goods.Of(GoodsTypeKind.WEAPON, copies, family.before_weapon_id));
        owned.Give(Goods.Of(GoodsTypeKind.MONEY, 2_000_000));
        owned.Give(Goods.Of(GoodsTypeKind.SOUL, 800_000));
        foreach (var item in MasterData.MaterialItem.Keys) owned.Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 60, item));
    }

    /// <summary>Paid coins and a dozen of each ticket: for trying every kind of draw.</summary>
    public static void MakeGambler(Store store, Account account)
    {
        var owned = new Possessions(store, account.Id);
        owned.AddCoins(paid: 5000, free: 0);
        foreach (var ticket in MasterData.GachaTicket.Keys) owned.Give(Goods.Of(GoodsTypeKind.GACHA_TICKET, 12, ticket));
    }

    /// <summary>The highest rank, every unit and item, and a full box of weapons: for looking at full lists.</summary>
    public static void MakeVeteran(Store store, Account account)
    {
        Furnish(store, account);
        var (owned, highest) = (new Possessions(store, account.Id), MasterData.UserGrow.Values.Last());
        var lastId = Ids.Next(store, account.Id, "weapon");
        RaiseTo(highest.rank, owned.Status);
        foreach (var item in MasterData.MaterialItem.Keys) owned.Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 12, item));
        foreach (var unit in MasterData.Unit.Values.Where(row => row.unit_id == row.base_unit_id))
            owned.Give(Goods.Of(GoodsTypeKind.UNIT, 1, unit.unit_id));
        var kinds = MasterData.Weapon.Values.Where(row => row.enable_delete_flag).Select(row => row.weapon_id).ToList();
        for (var count = owned.Weapons.Count; count < highest.weapon_slot; count++)
        {
            var kind = kinds[count % kinds.Count];
            var weapon = UserWeaponData.Create(++lastId, kind, level: 1 + count % 10, forgingLevel: 0, limitBreakLevel: 1,
                Possessions.AbilitiesOf(kind));
            weapon.get_time = DateTimeHelper.ToStringFull(Clock.Now.AddHours(-count));
            owned.Save(weapon);
        }
        Ids.Reserve(store, account.Id, "weapon", lastId);
    }

    /// <summary>Has nothing to pay with, and nothing in the present box.</summary>
    public static void MakePoor(Store store, Account account)
    {
        Furnish(store, account);
        var status = new Possessions(store, account.Id).Status;
        (status.money, status.soul, status.coin_data) = (0, 0, new());
        store.Save(status, account.Id);
        foreach (var present in Presents.Waiting(store, account.Id)) store.Delete<UserPresentData>(account.Id, present.user_present_id);
    }

    /// <summary>A veteran who can hold no more of anything: whatever comes goes to the present box.</summary>
    public static void MakeFull(Store store, Account account)
    {
        MakeVeteran(store, account);
        var owned = new Possessions(store, account.Id);
        var goods = new[] { GoodsTypeKind.MONEY, GoodsTypeKind.SOUL, GoodsTypeKind.COIN }.Select(kind => Goods.Of(kind, int.MaxValue))
            .Concat(MasterData.MaterialItem.Keys.Select(id => Goods.Of(GoodsTypeKind.MATERIAL_ITEM, int.MaxValue, id)))
            .Concat(MasterData.GachaTicket.Keys.Select(id => Goods.Of(GoodsTypeKind.GACHA_TICKET, int.MaxValue, id)));
        foreach (var most in goods) owned.Give(owned.Fitting(most));
    }

    /// <summary>Gives a rank and its experience, from which the result of a raid goes on.</summary>
    private static void RaiseTo(int rank, UserPlayerStatus status)
    {
        status.rank = Math.Max(status.rank, rank);
        var row = MasterData.UserGrow.Values.First(row => row.rank == status.rank);
        status.experience_value = Math.Max(status.experience_value, row.sum_experience_value);
    }
}
