namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The production of a limit break: the unit takes in the first of its materials.</summary>
public sealed class UnitLimitBreakProduction : UnitBuildupProductionBase
{
    public override TextureLoader GetReplaceTextureLoader(int index) =>
        index <= UnitTextureMaxIndex ? UnitTextureLoader : MaterialItemTextureLoader;

    protected override Task ExecuteSetup(UserUnitData beforeUnitData, UserUnitData afterUnitData,
        UnitBuildupProductionScreenType screenType) =>
        WhenAllTask(new UnitLimitBreak(beforeUnitData).Items.Take(1).Select(item => LoadItem(item.material_item_id))
            .Append(LoadUnit(UnitTextureLoader, beforeUnitData)));
}
