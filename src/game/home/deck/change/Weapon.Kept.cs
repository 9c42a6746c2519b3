/*
 * Runs OnChangePage, which renews the used marks, when an empty task ends.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class WeaponChangeSelectScreenController
{
    public Task SetEquipIcon() => Task.Empty().OnEnd(OnChangePage);
}
