namespace ONYR.Server.Players;

/// <summary>
/// What a player has. Nothing else writes goods: costs are taken or refused here, and rewards are given within their limits.
/// </summary>
public sealed class Possessions(Store store, long player)
{
    public const int MostMoney = 999_999_999, MostSoul = 999_999_999, MostCoins = 999_999, MostOfAnItem = 9_999;

    private const string OverflowComment = "持ちきれなかった品です";

    /// <summary>A material or ticket of which the player has some.</summary>
    [Stored("OwnedStock")]
    private sealed class Stock { public int Amount { get; set; } }

    /// <summary>Rank, money and coins. Everybody who works on one request gets the same object.</summary>
    public UserPlayerStatus Status =>
        store.Shared<UserPlayerStatus>(player) ?? throw new Refusal(Refusal.Unknown, "There is no such player.");

    public List<UserUnitData> Units => store.All<UserUnitData>(player);
    public List<UserWeaponData> Weapons => store.All<UserWeaponData>(player).ConvertAll(WithKnownAbilities);

    private UserCoinAmountData Coins => Status.coin_data ??= new();
    private Collection Collection => new(store, player);

    public UserUnitData? Unit(int id) => store.Find<UserUnitData>(player, id);
    public UserWeaponData? Weapon(int id) => store.Find<UserWeaponData>(player, id) is { } weapon ? WithKnownAbilities(weapon) : null;
    public int Tickets(int id) => store.Find<Stock>(player, $"ticket {id}")?.Amount ?? 0;
    public int Material(int id) => store.Find<Stock>(player, $"material {id}")?.Amount ?? 0;

    public UserMaterialItemListData Materials()
    {
        var owned = (MasterData.MaterialItem?.Values ?? Enumerable.Empty<MasterMaterialItemData>())
            .Where(row => Material(row.material_item_id) > 0)
            .ToLookup(row => row.drenn_type_id > 0,
                row => new UserMaterialItemListData.ItemData
                {
                    material_item_id = row.material_item_id,
                    amount = Material(row.material_item_id)
                });
        return new() { drenn_item_list = [.. owned[true]], other_item_list = [.. owned[false]] };
    }

    public bool CanPay(Cost cost) =>
        Covers(Status.money, cost.Money) && Covers(Status.soul, cost.Soul) && Covers(Coins.payment, cost.PaidCoins)
        && Covers(Coins.Amount - cost.PaidCoins, cost.Coins)
        && cost.Materials.All(item => Covers(Material(item.Key), item.Value))
        && cost.Tickets.All(item => Covers(Tickets(item.Key), item.Value));

    /// <summary>Takes all of it, free coins before paid ones. When anything is short the request is refused.</summary>
    public void Take(Cost cost)
    {
        Refusal.Unless(CanPay(cost), "The player can't pay this.");
        Status.money -= cost.Money;
        Status.soul -= cost.Soul;
        var free = Math.Min(Coins.free, cost.Coins);
        AddCoins(free - cost.Coins - cost.PaidCoins, -free);
        foreach (var (id, amount) in cost.Materials) AddMaterial(id, -amount);
        foreach (var (id, amount) in cost.Tickets) AddTickets(id, -amount);
    }

    /// <summary>Gives as much as fits, and puts the rest into the present box.</summary>
    public Given Give(Goods goods)
    {
        if (goods.Amount <= 0) return new([], IsNew: false, []);
        if (goods.Kind == GoodsTypeKind.UNIT) return GiveUnits(goods);
        var isNew = goods.Kind == GoodsTypeKind.WEAPON && !Collection.Has(Collected.Weapon, goods.Id);
        var fitting = Fitting(goods);
        var rest = goods with { Amount = goods.Amount - fitting.Amount };
        if (fitting.Amount > 0) Add(fitting);
        if (rest.Amount > 0) Presents.Gather(store, player, rest, OverflowComment);
        return new(fitting.Amount > 0 ? [fitting] : [], isNew, rest.Amount > 0 ? [rest] : []);
    }

    /// <summary>As much of it as the player can hold now.</summary>
    public Goods Fitting(Goods goods) => goods with { Amount = Math.Min(goods.Amount, RoomFor(goods)) };

    /// <summary>The money of a sale. What exceeds the limit is lost, as the sale's window warns.</summary>
    public void Earn(long money) => Add(Goods.Of(GoodsTypeKind.MONEY, (int)Math.Clamp(money, 0, Math.Max(0, MostMoney - Status.money))));

    /// <summary>Gives or takes coins. Those that the store has sold were paid for, so no limit holds them back here.</summary>
    public void AddCoins(int paid, int free)
    {
        Coins.payment += paid;
        Coins.free += free;
        Coins.total = Coins.Amount;
        SaveStatus();
    }

    /// <summary>Keeps a changed unit. An awakened form joins the dictionary.</summary>
    public void Save(UserUnitData unit)
    {
        store.Save(unit, player, unit.user_unit_id);
        if (Collection.Register(Collected.Unit, unit.unit_id)) new Challenges(store, player).Count(Deed.GetUnit, unit.unit_id);
    }

    public void Save(UserWeaponData weapon)
    {
        store.Save(weapon, player, weapon.user_weapon_id);
        Collection.Register(Collected.Weapon, weapon.weapon_id);
    }

    /// <summary>Uses a weapon up. Those that a deck holds, that the player marked, or that everybody starts with are refused.</summary>
    public void Take(UserWeaponData weapon)
    {
        if (weapon.favorite_flag || store.All<UserDeckData>(player).Exists(deck => deck.IsEquipWeapon(weapon.user_weapon_id)))
            throw new Refusal(Refusal.BadRequest, "The weapon is in use.");
        if (MasterData.Weapon.GetSpecifiedMaster(weapon.weapon_id) is { enable_delete_flag: false })
            throw new Refusal(Refusal.BadRequest, "The weapon must be kept.");
        store.Delete<UserWeaponData>(player, weapon.user_weapon_id);
    }

    internal UserUnitData AddUnit(int unitId)
    {
        var id = Ids.Next(store, player, "unit");
        var unit = UserUnitData.Create(id, unitId, level: 1, limitBreakLevel: 1);
        Save(unit);
        return unit;
    }

    internal UserWeaponData AddWeapon(int weaponId, int forgingLevel = 0, int limitBreakLevel = 1)
    {
        var id = Ids.Next(store, player, "weapon");
        var weapon = UserWeaponData.Create(id, weaponId, level: 1, forgingLevel, limitBreakLevel, AbilitiesOf(weaponId));
        Save(weapon);
        return weapon;
    }

    /// <summary>Those that a weapon of this kind comes with.</summary>
    internal static UserWeaponAbilityData[] AbilitiesOf(int weaponId) => [.. MasterData.CreateWeaponAbilityListFromWeaponId(weaponId)
        .Select(row =>
            new UserWeaponAbilityData { ability_id = row.ability_id, main_flag = row.main_flag, slot_number = row.slot_number })];

    /// <summary>An ability that a later version no longer has gives way to what new weapons of the kind have in its place.</summary>
    private static UserWeaponData WithKnownAbilities(UserWeaponData weapon)
    {
        foreach (var ability in weapon.ability_list ?? [])
            if (ability.ability_id != 0 && !MasterData.Ability.ContainsKey(ability.ability_id))
                ability.ability_id = Array.Find(AbilitiesOf(weapon.weapon_id), own =>
                    own.main_flag == ability.main_flag && own.slot_number == ability.slot_number)?.ability_id ?? 0;
        return weapon;
    }

    private static bool Covers(int owned, int price) => price >= 0 && owned >= price;

    /// <summary>What a unit is worth to a player who has its line: the first item that breaks the limit of its rarity.</summary>
    private static Goods? LimitBreakItem(int unitId, int amount) => amount <= 0 ? null : (
        from step in MasterData.UnitLimitBreak.Values
        where step.rarity_id == MasterData.Unit.GetSpecifiedMaster(unitId)?.rarity_id
        from item in MasterData.CreateUnitLimitBreakItems(step.unit_limit_break_id)
        select Goods.Of(GoodsTypeKind.MATERIAL_ITEM, amount, item.material_item_id)).FirstOrDefault();

    private bool OwnsLineOf(int unitId) =>
        Units.Exists(unit => MasterData.Unit.GetSpecifiedMaster(unit.unit_id)?.base_unit_id
            == MasterData.Unit.GetSpecifiedMaster(unitId)?.base_unit_id);

    private Given GiveUnits(Goods units)
    {
        var isNew = !OwnsLineOf(units.Id);
        if (isNew) AddUnit(units.Id);
        var items = LimitBreakItem(units.Id, isNew ? units.Amount - 1 : units.Amount) is { } item ? Give(item) : new([], false, []);
        return items with { Arrived = isNew ? [units with { Amount = 1 }, .. items.Arrived] : items.Arrived, IsNew = isNew };
    }

    private int RoomFor(Goods goods) => Math.Max(0, goods.Kind switch
    {
        GoodsTypeKind.MONEY => MostMoney - Status.money,
        GoodsTypeKind.SOUL => MostSoul - Status.soul,
        GoodsTypeKind.COIN => MostCoins - Coins.Amount,
        GoodsTypeKind.MATERIAL_ITEM => MostOfAnItem - Material(goods.Id),
        GoodsTypeKind.GACHA_TICKET => MostOfAnItem - Tickets(goods.Id),
        GoodsTypeKind.WEAPON => MasterData.UserGrow.Values.Last(row => row.rank <= Status.rank).weapon_slot - Weapons.Count,
        // Further units of a line take the room of the items that they become.
        GoodsTypeKind.UNIT => LimitBreakItem(goods.Id, 1) is { } item ? RoomFor(item) + (OwnsLineOf(goods.Id) ? 0 : 1) : int.MaxValue,
        _ => throw new InvalidOperationException($"There are no goods of type {goods.TypeId}."),
    });

    private void Add(Goods goods)
    {
        switch (goods.Kind)
        {
            case GoodsTypeKind.MONEY: Status.money += goods.Amount; break;
            case GoodsTypeKind.SOUL: Status.soul += goods.Amount; break;
            case GoodsTypeKind.COIN: AddCoins(0, goods.Amount); break;
            case GoodsTypeKind.MATERIAL_ITEM: AddMaterial(goods.Id, goods.Amount); break;
            case GoodsTypeKind.GACHA_TICKET: AddTickets(goods.Id, goods.Amount); break;
            case GoodsTypeKind.WEAPON:
                for (var i = 0; i < goods.Amount; i++) AddWeapon(goods.Id);
                break;
        }
        SaveStatus();
    }

    private void AddMaterial(int id, int amount) => store.Save(new Stock { Amount = Material(id) + amount }, player, $"material {id}");
    private void AddTickets(int id, int amount) => store.Save(new Stock { Amount = Tickets(id) + amount }, player, $"ticket {id}");
    private void SaveStatus() => store.Save(Status, player);
}
