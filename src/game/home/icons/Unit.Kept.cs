namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class SkillIconExtension
{
    public bool IsEnableIcon { get => Icon.Exists() && Icon.IsEnable; set => Icon!.IsEnable = value; }
}

public partial class UnitIconExtension
{
    public int UserUnitId => Icon.Exists() ? Icon.UserUnitId : 0;
    public Action<UnitIconExtension>? OnClickUnitIcon { get => OnClickIcon; set => OnClickIcon = value; }
}
