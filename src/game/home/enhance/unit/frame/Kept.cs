namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitBuildupMaterialItem
{
    public void Release() => Icon.Setup(null, MaterialItemIconSize, MaterialItemIconDepth);
}
