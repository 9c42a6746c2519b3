/*
 * States how many windows the limit break screen sets up.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class WeaponLimitBreakScreen
{
    public const int WINDOW_MAX = 4;
}
