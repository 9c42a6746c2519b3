namespace ONYR.Server.Players;

/// <summary>Gives goods of every kind to a player, and tells what the player has.</summary>
internal sealed class Possessions(Store store, long player)
{
    /// <summary>A material of which the player has some.</summary>
    public sealed class OwnedStock { public int Amount { get; set; } }

    public List<UserUnitData> Units => store.All<UserUnitData>(player);
    public List<UserWeaponData> Weapons => store.All<UserWeaponData>(player);

    public UserUnitData? Unit(int id) => store.Find<UserUnitData>(player, id);
    public UserWeaponData? Weapon(int id) => store.Find<UserWeaponData>(player, id);

    /// <summary>Adds to the status, which the caller saves, or makes new units, weapons and materials.</summary>
    public void Give(UserPlayerStatus status, int goodsTypeId, int goodsId, int amount)
    {
        switch (MasterData.GetGoodsTypeDefine(goodsTypeId)?.Kind)
        {
            case GoodsTypeKind.MONEY: status.money += amount; break;
            case GoodsTypeKind.SOUL: status.soul += amount; break;
            case GoodsTypeKind.COIN:
                var coins = status.coin_data ??= new();
                coins.free += amount;
                coins.total = coins.Amount;
                break;
            case GoodsTypeKind.UNIT:
                for (var i = 0; i < amount; i++) AddUnit(goodsId);
                break;
            case GoodsTypeKind.WEAPON:
                for (var i = 0; i < amount; i++) AddWeapon(goodsId);
                break;
            case GoodsTypeKind.MATERIAL_ITEM: AddMaterial(goodsId, amount); break;
            case GoodsTypeKind.GACHA_TICKET: store.Save(new OwnedStock { Amount = Tickets(goodsId) + amount }, player, $"ticket {goodsId}"); break;
        }
    }

    public int Tickets(int id) => store.Find<OwnedStock>(player, $"ticket {id}")?.Amount ?? 0;
    public int Material(int id) => store.Find<OwnedStock>(player, $"material {id}")?.Amount ?? 0;
    public void AddMaterial(int id, int amount) => store.Save(new OwnedStock { Amount = Material(id) + amount }, player, $"material {id}");

    public UserMaterialItemListData Materials()
    {
        var owned = (MasterData.MaterialItem?.Values ?? Enumerable.Empty<MasterMaterialItemData>())
            .Select(row => (row.drenn_type_id, Item: new UserMaterialItemListData.ItemData { material_item_id = row.material_item_id, amount = Material(row.material_item_id) }))
            .Where(entry => entry.Item.amount > 0).ToLookup(entry => entry.drenn_type_id > 0, entry => entry.Item);
        return new() { drenn_item_list = [.. owned[true]], other_item_list = [.. owned[false]] };
    }

    public UserUnitData AddUnit(int unitId)
    {
        var id = Units.Select(unit => unit.user_unit_id).DefaultIfEmpty(0).Max() + 1;
        var unit = UserUnitData.Create(id, unitId, level: 1, limitBreakLevel: 1);
        store.Save(unit, player, id);
        return unit;
    }

    public UserWeaponData AddWeapon(int weaponId)
    {
        var id = Weapons.Select(weapon => weapon.user_weapon_id).DefaultIfEmpty(0).Max() + 1;
        var weapon = UserWeaponData.Create(id, weaponId, level: 1, forgingLevel: 1, limitBreakLevel: 0, abilities: null);
        store.Save(weapon, player, id);
        return weapon;
    }
}
