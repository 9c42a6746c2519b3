/*
 * Answers the requests about the player's weapons: the list, the favourite marks, the ways to
 * strengthen a weapon, and the sale. Each way to strengthen one finds the weapon, checks
 * EnhancementRules, pays through Owned, and then changes and saves it. Limit break and inheritance
 * also use up a second weapon, the material. Costs depend on the weapon's state before the change,
 * so the order of price, payment and change matters. Money and material amounts in the answers are
 * read last, after the payment.
 */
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

    public ExecuteWeaponBuildupResponseData ExecuteWeaponBuildup(ExecuteWeaponBuildupRequestData request)
    {
        var weapon = Find(request.base_user_weapon_id);
        Refusal.Unless(EnhancementRules.CanBuildUp(weapon, request.buildup_level), "The weapon can't reach this level.");
        // The weapon is handed over with its old level, so this has to stay above the line that
        // sets the new one.
        Owned.Take(Prices.WeaponBuildup(weapon, request.buildup_level));
        weapon.level = request.buildup_level;
        Owned.Save(weapon);
        Challenges.Count(Deed.BuildUpWeapon);
        return new() { money = Status.money };
    }

    /// <summary>Another weapon of the same family is melted into it.</summary>
    public ExecuteWeaponLimitBreakResponseData ExecuteWeaponLimitBreak(ExecuteWeaponLimitBreakRequestData request)
    {
        // Both are looked up first, so a missing material is refused before anything has been
        // paid.
        var (weapon, material) = (Find(request.base_user_weapon_id), Find(request.material_user_weapon_id));
        Refusal.Unless(EnhancementRules.CanLimitBreak(weapon, material), "This weapon is no material for it.");
        // Worked out once and used for the price as well as the result, so the player pays for
        // just the levels that the weapon gains. The material's own limit break counts towards it.
        var level = EnhancementRules.LimitBreakLevelWith(weapon, material.limit_break_level);
        Owned.Take(Prices.WeaponLimitBreak(weapon.weapon_id, weapon.limit_break_level, level));
        Owned.Take(material);
        weapon.limit_break_level = level;
        Owned.Save(weapon);
        return new() { money = Status.money };
    }

    /// <summary>An ability of the material goes into a slot of the weapon.</summary>
    public ExecuteWeaponInheritanceResponseData ExecuteWeaponInheritance(ExecuteWeaponInheritanceRequestData request)
    {
        var (weapon, material) = (Find(request.base_user_weapon_id), Find(request.material_user_weapon_id));
        // These are copies of what the client has named. Nothing has compared them with the two
        // weapons until CanInherit does so below, so they mustn't be used before that.
        var (slot, given) = (SlotOf(request.base_ability), SlotOf(request.material_ability));
        Refusal.Unless(Status.rank >= EnhancementRules.InheritanceRank, "The player's rank is too low for inheritance.");
        Refusal.Unless(EnhancementRules.CanInherit(weapon, slot, material, given), "The material can't pass this on.");
        Owned.Take(Prices.WeaponInheritance(weapon));
        Owned.Take(material);
        // The ability comes from the request's copy and not from the material, which has been
        // taken by now.
        weapon.ability_list = EnhancementRules.AbilitiesWith(weapon, slot, given);
        Owned.Save(weapon);
        return new() { money = Status.money };
    }

    public ExecuteWeaponArousalResponseData ExecuteWeaponArousal(ExecuteWeaponArousalRequestData request)
    {
        var weapon = Find(request.base_user_weapon_id);
        Refusal.Unless(EnhancementRules.CanArouse(weapon), "The weapon can't awaken yet.");
        var cost = Prices.WeaponArousal(weapon);
        Owned.Take(cost);
        // The check of CanArouse above is what allows the null-forgiving mark here. The weapon
        // keeps its user_weapon_id and its levels; its kind is what changes.
        weapon.weapon_id = EnhancementRules.ArousalOf(weapon)!.after_weapon_id;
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
        var weapon = Find(request.base_user_weapon_id);
        Refusal.Unless(Status.rank >= EnhancementRules.ForgingRank, "The player's rank is too low for forging.");
        Refusal.Unless(EnhancementRules.CanForge(weapon, request.forging_level), "The weapon can't be forged so far.");
        // One request may span several levels, so the price needs both ends: the present level and
        // the one asked for.
        var cost = Prices.WeaponForging(weapon.forging_level, request.forging_level);
        Owned.Take(cost);
        weapon.forging_level = request.forging_level;
        Owned.Save(weapon);
        Challenges.Count(Deed.ForgeWeapon);
        return new()
        {
            money = Status.money,
            material_item_list = [.. cost.Materials.Keys.Select(id =>
                new ExecuteWeaponForgingResponseData.ForgingMaterialData { material_item_id = id, amount = Owned.Material(id) })],
        };
    }

    /// <summary>All of them, or none. One that is named twice is gone by the second time.</summary>
    public ExecuteWeaponSaleResponseData ExecuteWeaponSale(ExecuteWeaponSaleRequestData request)
    {
        Refusal.Unless(request.sale_user_weapon_id_list.Length <= WeaponConst.Sale.SALE_COUNT_MAX, "These are too many for one sale.");
        // Select is lazy, so each Find runs just before its own weapon is taken. With a ToList, a
        // weapon named twice would be found both times before the first Take, and the second
        // mention would no longer be refused.
        foreach (var weapon in request.sale_user_weapon_id_list.Select(Find))
        {
            Owned.Take(weapon);
            Owned.Earn(Prices.WeaponSale(weapon));
        }
        // Reached when no Find has refused, so the length of the list is the number of weapons
        // sold; an empty list adds 0.
        Challenges.Count(Deed.SellWeapon, amount: request.sale_user_weapon_id_list.Length);
        return new() { money = Status.money };
    }

    /// <summary>
    /// An ability that the client leaves out becomes an empty entry instead of null, so the rules
    /// get an object in either case.
    /// </summary>
    private static UserWeaponAbilityData SlotOf(InheritanceAbilityData? named) => named is null ? new()
        : new() { ability_id = named.ability_id, slot_number = named.slot_number, main_flag = named.main_flag };

    private UserWeaponData Find(int id) => Owned.Weapon(id) ?? throw new Refusal(Refusal.Unknown, "The player has no such weapon.");
}
