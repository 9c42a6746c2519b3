using ONYR.Server.Players;

namespace ONYR.Server.Controllers;

/// <summary>The player's weapons.</summary>
public sealed class WeaponController : Controller
{
    public GetUserWeaponListResponseData GetUserWeaponList() => new() { user_weapon_list = [.. Goods.Weapons] };

    public SetUserWeaponFavoriteStateResponseData SetUserWeaponFavoriteState(SetUserWeaponFavoriteStateRequestData request)
    {
        foreach (var entry in request.user_weapon_list)
        {
            if (Goods.Weapon(entry.user_weapon_id) is not { } weapon) continue;
            weapon.favorite_flag = entry.favorite_flag;
            Store.Save(weapon, Player.Id, weapon.user_weapon_id);
        }
        return new();
    }

    /// <summary>Money for every level on the way.</summary>
    public ExecuteWeaponBuildupResponseData ExecuteWeaponBuildup(ExecuteWeaponBuildupRequestData request)
    {
        var (weapon, row) = Find(request.base_user_weapon_id);
        if (request.buildup_level <= weapon.level || request.buildup_level > MasterData.Rarity!.Get(row.rarity_id)!.weapon_max_level) throw new Refusal(Refusal.BadRequest, "The weapon can't reach this level.");
        Pay(MasterData.WeaponBuildUpMoney!.Values.Where(step => step.rarity_id == row.rarity_id && step.level > weapon.level && step.level <= request.buildup_level).Sum(step => step.money));
        weapon.level = request.buildup_level;
        Save(weapon);
        return new() { money = Status.money };
    }

    /// <summary>Another weapon of the same kind is melted into it.</summary>
    public ExecuteWeaponLimitBreakResponseData ExecuteWeaponLimitBreak(ExecuteWeaponLimitBreakRequestData request)
    {
        var (weapon, row) = Find(request.base_user_weapon_id);
        var (material, materialRow) = Find(request.material_user_weapon_id);
        var next = weapon.limit_break_level + 1;
        if (materialRow.base_weapon_id != row.base_weapon_id || MasterData.GetWeaponLimitBreakMoneyData(row.rarity_id, next) is not { } price) throw new Refusal(Refusal.BadRequest, "This weapon is no material for it.");
        var hasOwnPrices = MasterData.IsWeaponLimitBreakSpecialMoneyData(weapon.weapon_id);
        Pay(hasOwnPrices ? MasterData.GetWeaponLimitBreakSpecialMoneyData(weapon.weapon_id, next)?.money ?? 0 : price.money);
        Consume(material);
        weapon.limit_break_level = next;
        Save(weapon);
        return new() { money = Status.money };
    }

    /// <summary>An ability of the material takes the place of one of the weapon's.</summary>
    public ExecuteWeaponInheritanceResponseData ExecuteWeaponInheritance(ExecuteWeaponInheritanceRequestData request)
    {
        var (weapon, row) = Find(request.base_user_weapon_id);
        var (material, _) = Find(request.material_user_weapon_id);
        if (request is not { base_ability: { } old, material_ability: { } given } || old.main_flag != given.main_flag
            || !(material.ability_list ?? []).Any(ability => ability.ability_id == given.ability_id && ability.slot_number == given.slot_number && ability.main_flag == given.main_flag))
            throw new Refusal(Refusal.BadRequest, "The material can't pass this on.");
        Pay(MasterData.GetWeaponInheritanceMoneyDataFormRarityId(row.rarity_id)?.money ?? 0);
        Consume(material);
        weapon.ability_list =
        [
            .. (weapon.ability_list ?? []).Where(ability => ability.slot_number != old.slot_number || ability.main_flag != old.main_flag),
            new() { ability_id = given.ability_id, slot_number = old.slot_number, main_flag = old.main_flag },
        ];
        Save(weapon);
        return new() { money = Status.money };
    }

    public ExecuteWeaponArousalResponseData ExecuteWeaponArousal(ExecuteWeaponArousalRequestData request)
    {
        var (weapon, _) = Find(request.base_user_weapon_id);
        var arousal = MasterData.WeaponArousal!.Values.FirstOrDefault(step => step.before_weapon_id == weapon.weapon_id) ?? throw new Refusal(Refusal.BadRequest, "The weapon can't awaken.");
        Pay(arousal.money);
        weapon.weapon_id = arousal.after_weapon_id;
        Save(weapon);
        return new()
        {
            money = Status.money,
            material_item_list =
            [
                .. MasterData.WeaponArousalItem!.Values.Where(item => item.weapon_arousal_item_group_id == arousal.weapon_arousal_item_group_id)
                    .Select(item => new ExecuteWeaponArousalResponseData.ArousalMaterialData { material_item_id = item.material_item_id, amount = Goods.Use(item.material_item_id, item.amount) }),
            ],
        };
    }

    public ExecuteWeaponForgingResponseData ExecuteWeaponForging(ExecuteWeaponForgingRequestData request)
    {
        var (weapon, _) = Find(request.base_user_weapon_id);
        var steps = MasterData.WeaponForgingMaterial!.Values.Where(step => step.forging_level > weapon.forging_level && step.forging_level <= request.forging_level).ToList();
        if (steps.Count == 0 || steps.Max(step => step.forging_level) != request.forging_level) throw new Refusal(Refusal.BadRequest, "The weapon can't be forged so far.");
        Pay(steps.Sum(step => step.money));
        weapon.forging_level = request.forging_level;
        Save(weapon);
        return new()
        {
            money = Status.money,
            material_item_list =
            [
                .. steps.GroupBy(step => step.material_item_id).Select(items => new ExecuteWeaponForgingResponseData.ForgingMaterialData
                {
                    material_item_id = items.Key, amount = Goods.Use(items.Key, items.Sum(step => step.amount)),
                }),
            ],
        };
    }

    public ExecuteWeaponSaleResponseData ExecuteWeaponSale(ExecuteWeaponSaleRequestData request)
    {
        foreach (var id in request.sale_user_weapon_id_list.Distinct())
        {
            var (weapon, row) = Find(id);
            Status.money += MasterData.GetWeaponSaleSpecialMoney(weapon.weapon_id, weapon.level)?.money ?? MasterData.GetWeaponSaleMoney(row.rarity_id, weapon.level)?.money ?? 0;
            Consume(weapon);
        }
        SaveStatus();
        return new() { money = Status.money };
    }

    private Possessions Goods => field ??= new(Store, Player.Id);

    private (UserWeaponData Weapon, MasterWeaponData Row) Find(int id) =>
        Goods.Weapon(id) is { } weapon ? (weapon, MasterData.Weapon!.Get(weapon.weapon_id)!) : throw new Refusal(Refusal.Unknown, "The player has no such weapon.");

    private void Save(UserWeaponData weapon) => Store.Save(weapon, Player.Id, weapon.user_weapon_id);

    /// <summary>Weapons that a deck holds, or that the player marked, stay.</summary>
    private void Consume(UserWeaponData weapon)
    {
        if (weapon.favorite_flag || Store.All<UserDeckData>(Player.Id).Exists(deck => deck.IsEquipWeapon(weapon.user_weapon_id))) throw new Refusal(Refusal.BadRequest, "The weapon is in use.");
        Store.Delete<UserWeaponData>(Player.Id, weapon.user_weapon_id);
    }

    private void Pay(int money)
    {
        if (Status.money < money) throw new Refusal(Refusal.BadRequest, "There is too little money.");
        Status.money -= money;
        SaveStatus();
    }
}
