/*
 * Holds the window counts of the list and sale screens, and the list window's index.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class WeaponListScreen
{
    public const int LIST_WINDOW = 0, WINDOW_MAX = 1;
}

public partial class WeaponSaleScreen
{
    public const int WINDOW_MAX = 2;
}
