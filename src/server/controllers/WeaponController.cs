namespace ONYR.Server.Controllers;

/// <summary>The player's weapons.</summary>
public sealed class WeaponController : Controller
{
    public GetUserWeaponListResponseData GetUserWeaponList() => new() { user_weapon_list = [.. Owned.Weapons] };

    public SetUserWeaponFavoriteStateResponseData SetUserWeaponFavoriteState(SetUserWeaponFavoriteStateRequestData request)
    {
        foreach (var entry in request.user_weapon_list)
        {
            if (Owned.Weapon(entry.user_weapon_id) is not { } weapon) continue;
            weapon.favorite_flag = entry.favorite_flag;
            Owned.Save(weapon);
        }
        return new();
    }

    /// <summary>Money for every level on the way.</summary>
    public ExecuteWeaponBuildupResponseData ExecuteWeaponBuildup(ExecuteWeaponBuildupRequestData request)
    {
        var (weapon, row) = Find(request.base_user_weapon_id);
        if (request.buildup_level <= weapon.level || request.buildup_level > MasterData.Rarity!.Get(row.rarity_id)!.weapon_max_level) throw new Refusal(Refusal.BadRequest, "The weapon can't reach this level.");
        Pay(MasterData.WeaponBuildUpMoney!.Values.Where(step => step.rarity_id == row.rarity_id && step.level > weapon.level && step.level <= request.buildup_level).Sum(step => step.money));
        Challenges.Count(Deed.BuildUpWeapon);
        weapon.level = request.buildup_level;
        Owned.Save(weapon);
        return new() { money = Status.money };
    }

    /// <summary>Another weapon of the same kind is melted into it.</summary>
    public ExecuteWeaponLimitBreakResponseData ExecuteWeaponLimitBreak(ExecuteWeaponLimitBreakRequestData request)
    {
        var (weapon, row) = Find(request.base_user_weapon_id);
        var (material, materialRow) = FindMaterial(request.material_user_weapon_id, weapon);
        var next = weapon.limit_break_level + 1;
        if (materialRow.base_weapon_id != row.base_weapon_id || MasterData.GetWeaponLimitBreakMoneyData(row.rarity_id, next) is not { } price) throw new Refusal(Refusal.BadRequest, "This weapon is no material for it.");
        var hasOwnPrices = MasterData.IsWeaponLimitBreakSpecialMoneyData(weapon.weapon_id);
        Pay(hasOwnPrices ? MasterData.GetWeaponLimitBreakSpecialMoneyData(weapon.weapon_id, next)?.money ?? 0 : price.money);
        Owned.Take(material);
        weapon.limit_break_level = next;
        Owned.Save(weapon);
        return new() { money = Status.money };
    }

    /// <summary>An ability of the material takes the place of one of the weapon's.</summary>
    public ExecuteWeaponInheritanceResponseData ExecuteWeaponInheritance(ExecuteWeaponInheritanceRequestData request)
    {
        var (weapon, row) = Find(request.base_user_weapon_id);
        var (material, _) = FindMaterial(request.material_user_weapon_id, weapon);
        if (request is not { base_ability: { } old, material_ability: { } given } || old.main_flag != given.main_flag
            || !(material.ability_list ?? []).Any(ability => ability.ability_id == given.ability_id && ability.slot_number == given.slot_number && ability.main_flag == given.main_flag))
            throw new Refusal(Refusal.BadRequest, "The material can't pass this on.");
        Pay(MasterData.GetWeaponInheritanceMoneyDataFormRarityId(row.rarity_id)?.money ?? 0);
        Owned.Take(material);
        weapon.ability_list =
        [
            .. (weapon.ability_list ?? []).Where(ability => ability.slot_number != old.slot_number || ability.main_flag != old.main_flag),
            new() { ability_id = given.ability_id, slot_number = old.slot_number, main_flag = old.main_flag },
        ];
        Owned.Save(weapon);
        return new() { money = Status.money };
    }

    public ExecuteWeaponArousalResponseData ExecuteWeaponArousal(ExecuteWeaponArousalRequestData request)
    {
        var (weapon, _) = Find(request.base_user_weapon_id);
        var arousal = MasterData.WeaponArousal!.Values.FirstOrDefault(step => step.before_weapon_id == weapon.weapon_id) ?? throw new Refusal(Refusal.BadRequest, "The weapon can't awaken.");
        var items = MasterData.WeaponArousalItem!.Values.Where(item => item.weapon_arousal_item_group_id == arousal.weapon_arousal_item_group_id);
        var cost = new Cost(arousal.money).With(items.Select(item => (item.material_item_id, item.amount)));
        Owned.Take(cost);
        weapon.weapon_id = arousal.after_weapon_id;
        Owned.Save(weapon);
        return new()
        {
            money = Status.money,
            material_item_list = [.. cost.Materials.Keys.Select(id =>
                new ExecuteWeaponArousalResponseData.ArousalMaterialData { material_item_id = id, amount = Owned.Material(id) })],
        };
    }

    public ExecuteWeaponForgingResponseData ExecuteWeaponForging(ExecuteWeaponForgingRequestData request)
    {
        var (weapon, _) = Find(request.base_user_weapon_id);
        var steps = MasterData.WeaponForgingMaterial!.Values.Where(step => step.forging_level > weapon.forging_level && step.forging_level <= request.forging_level).ToList();
        if (steps.Count == 0 || steps.Max(step => step.forging_level) != request.forging_level) throw new Refusal(Refusal.BadRequest, "The weapon can't be forged so far.");
        var cost = new Cost(steps.Sum(step => step.money)).With(steps.Select(step => (step.material_item_id, step.amount)));
        Owned.Take(cost);
        Challenges.Count(Deed.ForgeWeapon);
        weapon.forging_level = request.forging_level;
        Owned.Save(weapon);
        return new()
        {
            money = Status.money,
            material_item_list = [.. cost.Materials.Keys.Select(id =>
                new ExecuteWeaponForgingResponseData.ForgingMaterialData { material_item_id = id, amount = Owned.Material(id) })],
        };
    }

    public ExecuteWeaponSaleResponseData ExecuteWeaponSale(ExecuteWeaponSaleRequestData request)
    {
        foreach (var id in request.sale_user_weapon_id_list.Distinct())
        {
            var (weapon, row) = Find(id);
            Owned.Earn(MasterData.GetWeaponSaleSpecialMoney(weapon.weapon_id, weapon.level)?.money
                ?? MasterData.GetWeaponSaleMoney(row.rarity_id, weapon.level)?.money ?? 0);
            Owned.Take(weapon);
        }
        return new() { money = Status.money };
    }

    private (UserWeaponData Weapon, MasterWeaponData Row) Find(int id) =>
        Owned.Weapon(id) is { } weapon ? (weapon, MasterData.Weapon!.Get(weapon.weapon_id)!) : throw new Refusal(Refusal.Unknown, "The player has no such weapon.");

    private (UserWeaponData Weapon, MasterWeaponData Row) FindMaterial(int id, UserWeaponData weapon) =>
        id != weapon.user_weapon_id ? Find(id) : throw new Refusal(Refusal.BadRequest, "A weapon is no material for itself.");

    private void Pay(int money) => Owned.Take(new Cost(money));
}
