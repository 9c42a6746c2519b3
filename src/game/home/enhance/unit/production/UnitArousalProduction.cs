/*
 * Loads three pictures for an arousal: the old form, the scroll and the new form. The scroll is
 * looked up by the old form's weapon type and rarity, and reaches the material loader through
 * LoadItem. Loaders adds the third loader, so that the base class hides and releases it too.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The production of an arousal: the old form takes in a scroll, and the new one stands there.</summary>
public sealed class UnitArousalProduction : UnitBuildupProductionBase
{
    [Authored] private TextureLoader AfterArousalUnitTextureLoader { get; set; } = null!;

    protected override TextureLoader[] Loaders => [.. base.Loaders, AfterArousalUnitTextureLoader];

    /// <summary>
    /// With the limits at 0 and 1, slot 0 takes the old form, slot 1 the scroll and slot 2 the new
    /// form.
    /// </summary>
    public override TextureLoader GetReplaceTextureLoader(int index) => index <= UnitTextureMaxIndex ? UnitTextureLoader
        : index <= MaterialTextureMaxIndex ? MaterialItemTextureLoader : AfterArousalUnitTextureLoader;

    protected override Task ExecuteSetup(UserUnitData beforeUnitData, UserUnitData afterUnitData,
        UnitBuildupProductionScreenType screenType)
    {
        var before = MasterData.Unit[beforeUnitData.unit_id];
        var scroll = Enhancement.FindScrollAsync(ResourceSetting.SettingData.GetUnitArousalScrollDataSettingName(), before.weapon_type_id,
            before.rarity_id, LoadItem);
        return WhenAllTask(LoadUnit(UnitTextureLoader, beforeUnitData), LoadUnit(AfterArousalUnitTextureLoader, afterUnitData),
            new Task(scroll));
    }
}
