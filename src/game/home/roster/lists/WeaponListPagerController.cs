/*
 * Pages weapons with the inherited code, adding a red weapon cursor and the choice whether icons
 * show the forging level.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class WeaponListPagerController : ListPagerController<UserWeaponData, WeaponIconExtension>
{
    [Authored] private bool IsShowForgingLevel { get; set; }

    protected override MyroomIconSelectCursor? CreateCursor() => ObjectFactory.Myroom.CreateWeaponIconRedCursor(SceneObject);

    protected override WeaponIconExtension CreateIcon()
    {
        var icon = base.CreateIcon();
        // Set while the icon is new, before Setup fills it.
        icon.IsShowForgingLevel = IsShowForgingLevel;
        return icon;
    }
}
