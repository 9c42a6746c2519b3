/*
 * Holds the choice of a base weapon and a material for a limit break, and derives the cost, the
 * permission and the resulting level from it. Nothing derived is stored, so each read follows the
 * present choice. The base has to be set before the material, and setting a new base drops the
 * material. CreateRequest sends both ids and commits the answer.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

public sealed class WeaponLimitBreakParameter : WeaponWindowParameter<ClientWeaponLimitBreakData>;

/// <summary>A weapon, and the one that is to be melted into it.</summary>
public sealed partial class ClientWeaponLimitBreakData : WeaponEnhancement
{
    public UserWeaponData? MaterialWeaponData { get; private set; }
    /// <summary>
    /// Without a material this is 0, and so is the added level below.
    /// </summary>
    public int MaterialUserWeaponId => MaterialWeaponData?.user_weapon_id ?? 0;
    public int AddLimitBreakLevel => MaterialWeaponData?.limit_break_level ?? 0;

    /// <summary>
    /// Empty until a material is chosen, because the price depends on the level reached, and that
    /// on the material's own level.
    /// </summary>
    public override Cost Cost =>
        MaterialWeaponData is null ? new() : Prices.WeaponLimitBreak(Weapon.weapon_id, Weapon.limit_break_level, AfterLevel);

    public override bool IsAllowed => MaterialWeaponData is { } material
        && EnhancementRules.CanLimitBreak(Weapon, material) && EnhancementRules.IsSpare(material, Player.DeckDataList!);

    private int AfterLevel => EnhancementRules.LimitBreakLevelWith(Weapon, AddLimitBreakLevel);

    public static IEnumerable<UserWeaponData> PartnersOf(UserWeaponData weapon) =>
        Player.WeaponDataList!.Where(other => EnhancementRules.IsPartner(weapon, other));

    public static bool IsAtMost(UserWeaponData weapon) => weapon.limit_break_level >= WeaponConst.LimitBreak.LIMIT_BREAK_MAX;

    public override bool SetBaseWeapon(int userWeaponId)
    {
        // The material was picked to match the former base, so it goes when the base changes; a
        // refused base leaves it alone.
        if (!base.SetBaseWeapon(userWeaponId)) return false;
        ClearMaterialWeapon();
        return true;
    }

    public bool SetMaterialWeapon(int userWeaponId)
    {
        // Refuses when no base is chosen, when the id is the base itself or when the player has no
        // such weapon; the earlier material then stays.
        if (BaseUserWeaponData is null || userWeaponId == BaseUserWeaponId || Player.GetWeaponData(userWeaponId) is not { } material)
            return false;
        MaterialWeaponData = material;
        return true;
    }

    public void ClearMaterialWeapon() => MaterialWeaponData = null;

    public void ClearBaseWeapon() => BaseUserWeaponData = MaterialWeaponData = null;

    public override ApiCall CreateRequest() => WeaponApiClient.ExecuteWeaponLimitBreak(
        new() { base_user_weapon_id = BaseUserWeaponId, material_user_weapon_id = MaterialUserWeaponId }, answer =>
        {
            // The material is cleared only after the commit: before it, Commit would be given null
            // and AfterLevel would count an added level of 0.
            Commit(answer.money, MaterialWeaponData);
            ClearMaterialWeapon();
        });

    /// <summary>
    /// Needs a chosen material and has to be built before the level is raised, since it reads the
    /// weapon's present level as the one before.
    /// </summary>
    public override WeaponProductionScreenParameterBase CreateProduction() => Returning(new WeaponLimitBreakProductionScreenParameter
    {
        materialWeaponId = MaterialWeaponData!.weapon_id,
        beforeLimitBreakLevel = Weapon.limit_break_level,
        AfterLimitBreakLevel = AfterLevel,
    }, new(), WeaponLimitBreakScreen.OVERVIEW);

    protected override void Apply(UserWeaponData weapon) => weapon.limit_break_level = AfterLevel;
}
