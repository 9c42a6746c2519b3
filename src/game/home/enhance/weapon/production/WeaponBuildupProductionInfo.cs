/*
 * Prepares the level display of a build-up and decides during setup whether a popup should follow.
 * The popup's parameter is kept in a field until the result loop starts, which opens the popup and
 * clears the field.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

public sealed class WeaponBuildUpProductionScreenParameter()
    : WeaponProductionScreenParameterBase(WeaponProductionType.BUILDUP, new WeaponBuildupProductionInfo())
{
    public int baseLevel, buildupLevel;
    public bool isLevelMax;
}

/// <summary>A weapon that has reached its highest level is offered its arousal afterwards.</summary>
public sealed class WeaponBuildupProductionInfo : WeaponProductionInfoBase
{
    /// <summary>
    /// Null means that no popup is to open.
    /// </summary>
    private WeaponBuildUpLevelMaxPopupWindowPalameter? popupParameter;

    public override Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
        WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr)
    {
        var own = (WeaponBuildUpProductionScreenParameter)screenParameter;
        statusDisplay.BuildupSetup(own.userWeaponId, own.baseLevel, own.buildupLevel);
        // Both are needed: the highest level reached, and an arousal that exists for this weapon.
        // The weapon must still be among the player's.
        if (own.isLevelMax && EnhancementRules.ArousalOf(UserData.Player.GetWeaponData(own.userWeaponId)!) is not null)
            popupParameter = new() { screenParameter = (WeaponScreenParameter)own.BackScreenParamer(), disableBackKey = false };
        return Task.Empty();
    }

    public override IEnumerator OnResultLoopStart()
    {
        if (popupParameter is null) yield break;
        NavigationHelper.GoToWindow<WeaponBuildUpLevelMaxPopupWindow>(popupParameter);
        // Cleared after use, so that another loop start doesn't open the popup again.
        popupParameter = null;
    }
}
