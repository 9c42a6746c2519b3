/*
 * Shows a forging on the production screen: the levels before and after go to the status display,
 * and the material's picture goes into slot 1 of the MAIN production.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

public sealed class WeaponForgingProductionScreenParameter()
    : WeaponProductionScreenParameterBase(WeaponProductionType.FORGING, new WeaponForgingProductionInfo())
{
    public int before, after, materialId;
}

/// <summary>The first of the materials is hammered into the weapon.</summary>
public sealed class WeaponForgingProductionInfo : WeaponProductionInfoBase
{
    public const int MATERIAL_REPLACE_IDX = 1;

    public override Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
        WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr)
    {
        var own = (WeaponForgingProductionScreenParameter)screenParameter;
        statusDisplay.ForgingSetup(own.userWeaponId, own.before, own.after);
        // Id 0 stands for no material to picture: an empty task is returned and the slot is left
        // alone, while the levels are already filled in.
        return own.materialId == 0 ? Task.Empty() : loaderCtr.LoadItem(own.materialId, IntoMain(productionCtrl, MATERIAL_REPLACE_IDX));
    }
}
