namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitBuildupMaterialItem
{
    public void Release() => Icon.Setup(null, MaterialItemIconSize, MaterialItemIconDepth);
}

public partial class UnitBuildupScreenBase
{
    /// <summary>Opens the screen's guide, if that is due, without an animation.</summary>
    public Task? ExecuteOnScreenFrameInEndBase(ScreenParameter? parameter) => base.OnScreenFrameInEnd(parameter);
}
