/*
 * Lets callers put in a picture made elsewhere instead of having Setup create one, and reads its
 * state with false or 0 while there is none.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class SkillIconExtension
{
    /// <summary>
    /// A null icon is ignored and the present one stays.
    /// </summary>
    public void Setup(SkillIcon? icon)
    {
        if (icon.Exists()) (Icon = icon).Transform.ResetFrame(SceneObject);
    }

    public bool IsEnableIcon { get => Icon.Exists() && Icon.IsEnable; set => Icon!.IsEnable = value; }
}

public partial class UnitIconExtension
{
    public void Setup(UnitIcon icon) => (Icon = icon).Transform.ResetFrame(IconAnchor);

    public int UserUnitId => Icon.Exists() ? Icon.UserUnitId : 0;
    public Action<UnitIconExtension>? OnClickUnitIcon { get => OnClickIcon; set => OnClickIcon = value; }
}
