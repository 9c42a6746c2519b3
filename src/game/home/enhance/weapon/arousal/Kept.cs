/*
 * Adds small read-only members to the awakening parameter and screen.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class WeaponArousalParameter
{
    /// <summary>
    /// Arriving from the buildup rules it out, whatever isBaseSelect says.
    /// </summary>
    public bool IsBaseSelect => ClientData.isBaseSelect && buildupScreenParameter is null;
}

public partial class WeaponArousalScreen
{
    public const int WINDOW_MAX = 3;

    public WeaponArousalScreenParameter ArousalScreenParameter => ScreenParam;
}
