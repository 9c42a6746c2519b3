namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

public sealed class WeaponInheritanceProductionScreenParameter()
    : WeaponProductionScreenParameterBase(WeaponProductionType.INHERITANCE, new WeaponInheritanceProductionInfo())
{
    /// <summary>The kind of weapon that was used up.</summary>
    public int materialWeaponid;
    public bool isMainAbility = true;

    /// <summary>What the slot held, 0 for nothing, and what it holds now.</summary>
    public int baseAbilityId, inheritanceAbilityId;
}

/// <summary>The material melts into the weapon as in a limit break; the result shows the slot.</summary>
public sealed class WeaponInheritanceProductionInfo : WeaponProductionInfoBase
{
    public const string MAIN_INHERITANCE_AB_NAME = WeaponLimitBreakProductionInfo.MAIN_INHERITANCE_AB_NAME;
    public const int MATERIAL_WEAPON_REPLACE_IDX = WeaponLimitBreakProductionInfo.MATERIAL_WEAPON_REPLACE_IDX;

    protected override string MainName => MAIN_INHERITANCE_AB_NAME;

    public override Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
        WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr)
    {
        var own = (WeaponInheritanceProductionScreenParameter)screenParameter;
        statusDisplay.InheritanceSetup(own.userWeaponId, own.isMainAbility, own.baseAbilityId, own.inheritanceAbilityId);
        return loaderCtr.LoadWeapon(own.materialWeaponid, IntoMain(productionCtrl, MATERIAL_WEAPON_REPLACE_IDX));
    }
}
