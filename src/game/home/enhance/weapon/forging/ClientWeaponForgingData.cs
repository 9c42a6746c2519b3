/*
 * Holds the weapon to be forged and the level chosen for it, and derives the material rows and the
 * cost from the two. Changes of the level go through SetAfterForgingLevel, which limits it and
 * calculates again, so that the rows and the cost match it.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon, and the forging level that it is to reach.</summary>
public sealed partial class ClientWeaponForgingData : WeaponEnhancement
{
    private Cost cost = new();

    public int AfterForgingLevel { get; private set; }

    /// <summary>One row for each level on the way.</summary>
    public List<MasterWeaponForgingMaterialData> ForgingMaterialList { get; private set; } = [];
    public int BaseForgingLevel => BaseUserWeaponData?.forging_level ?? 0;
    public bool CanForging => BaseUserWeaponData is { } weapon && EnhancementRules.CanForge(weapon, weapon.forging_level + 1);

    public override Cost Cost => cost;
    public override bool IsAllowed => BaseUserWeaponData is { } weapon && EnhancementRules.CanForge(weapon, AfterForgingLevel);

    public override bool SetBaseWeapon(int userWeaponId)
    {
        if (!base.SetBaseWeapon(userWeaponId)) return false;
        // The level left from a former weapon is fitted to the new one and priced again: a chosen
        // 2 on a weapon already at 3 becomes 3.
        SetAfterForgingLevel(AfterForgingLevel);
        return true;
    }

    public void SetAfterForgingLevel(int level)
    {
        // The base level is applied last and so wins. With a base of 1 and a table limit of 5, 7
        // gives 5 and 0 gives 1.
        AfterForgingLevel = Math.Max(BaseForgingLevel, Math.Min(level, MasterData.MaxWeaponForgingLevel));
        CalculateForging();
    }

    /// <summary>
    /// Both results depend on the base level too, so they are out of date after a change of weapon
    /// until this has run.
    /// </summary>
    public void CalculateForging() => (ForgingMaterialList, cost) =
        (Prices.ForgingSteps(BaseForgingLevel, AfterForgingLevel), Prices.WeaponForging(BaseForgingLevel, AfterForgingLevel));

    public void ResetAfterForgingLevel() => SetAfterForgingLevel(BaseForgingLevel);

    public override ApiCall CreateRequest() => WeaponApiClient.ExecuteWeaponForging(
        new() { base_user_weapon_id = BaseUserWeaponId, forging_level = AfterForgingLevel }, answer =>
        {
            Enhancement.KeepMaterials(answer.material_item_list?.Select(item => (item.material_item_id, item.amount)));
            Commit(answer.money);
        });

    /// <summary>
    /// The production gets the material of the first step, or 0 when there are no steps.
    /// </summary>
    public override WeaponProductionScreenParameterBase CreateProduction() => Returning(new WeaponForgingProductionScreenParameter
    {
        before = BaseForgingLevel,
        after = AfterForgingLevel,
        materialId = ForgingMaterialList.FirstOrDefault()?.material_item_id ?? 0,
    }, new(), WeaponForgingScreen.MATERIAL_CONFIRMATION);

    protected override void Apply(UserWeaponData weapon) => weapon.forging_level = AfterForgingLevel;
}
