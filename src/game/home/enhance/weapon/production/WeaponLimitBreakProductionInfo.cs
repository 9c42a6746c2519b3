/*
 * Shows a limit break on the production screen: the levels go to the status display, and the
 * picture of the used-up weapon goes into slot 1 of the MAIN production.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

public sealed class WeaponLimitBreakProductionScreenParameter()
    : WeaponProductionScreenParameterBase(WeaponProductionType.LIMIT_BREAK, new WeaponLimitBreakProductionInfo())
{
    /// <summary>The kind of weapon that was used up.</summary>
    public int materialWeaponId;
    public int beforeLimitBreakLevel;

    /// <summary>
    /// Capped when assigned, so a value above LIMIT_BREAK_MAX is stored as that maximum; lower
    /// values pass unchanged.
    /// </summary>
    public int AfterLimitBreakLevel { get; set => field = Math.Min(value, WeaponConst.LimitBreak.LIMIT_BREAK_MAX); }
}

/// <summary>The material melts into the weapon.</summary>
public sealed class WeaponLimitBreakProductionInfo : WeaponProductionInfoBase
{
    /// <summary>
    /// Has no {0}, so string.Format in LoadAssetBandleNameArray leaves it as it stands, and
    /// inheritance can share it despite its other type number.
    /// </summary>
    public const string MAIN_INHERITANCE_AB_NAME = "buildup_weapon_2_3";
    public const int MATERIAL_WEAPON_REPLACE_IDX = 1;

    protected override string MainName => MAIN_INHERITANCE_AB_NAME;

    public override Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
        WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr)
    {
        var own = (WeaponLimitBreakProductionScreenParameter)screenParameter;
        statusDisplay.LimitBreakSetup(own.userWeaponId, own.beforeLimitBreakLevel, own.AfterLimitBreakLevel);
        return loaderCtr.LoadWeapon(own.materialWeaponId, IntoMain(productionCtrl, MATERIAL_WEAPON_REPLACE_IDX));
    }
}
