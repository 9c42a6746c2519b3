/*
 * Gathers small helpers for the workshop screens, among them window navigation as tasks, the
 * ScreenType of a screen and a guarded way back.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public static partial class WeaponCommonLogic
{
    /// <summary>
    /// Scales each channel from 0 to 255 down to 0 to 1, so 51 becomes 0.2.
    /// </summary>
    public static Colour GetColorFromInteger(int red, int green, int blue, int alpha) =>
        new(red / 255f, green / 255f, blue / 255f, alpha / 255f);
}

public partial class WeaponScreenBase
{
    /// <summary>From the first window it leaves for the workshop's top menu.</summary>
    public Task GoBackWindowAsync(WindowParameter? parameter) => new(Back(parameter));

    public Task GoBackWindowAsync(int windowType, WindowParameter? parameter, bool isAgainActive) =>
        new(BackTo(windowType, parameter, isAgainActive));
}

public partial class WeaponWindowBase<TScreen, TParameter>
{
    /// <summary>
    /// The buildup's type also answers for a screen that isn't listed, so a further workshop screen
    /// needs its own line here.
    /// </summary>
    public ScreenType GetScreenType() => Owner switch
    {
        WeaponArousalScreen => ScreenType.WEAPON_AROUSAL_BASE_SELECT,
        WeaponLimitBreakScreen => ScreenType.WEAPON_LIMIT_BREAK_BASE_SELECT,
        WeaponForgingScreen => ScreenType.WEAPON_FORGING_BASE_SELECT,
        WeaponInheritanceScreen => ScreenType.WEAPON_INHERITANCE_BASE_SELECT,
        _ => ScreenType.WEAPON_BUILD_UP_BASE_SELECT,
    };
}

public partial class WorkshopWindow
{
    /// <summary>
    /// The player's weapon list has to be loaded before this is called.
    /// </summary>
    public static UserWeaponData[] GetSaleOnlyWeapons() => [.. Player.WeaponDataList!.Where(EnhancementRules.IsSaleOnly)];

    public static void GoBackScreen()
    {
        // With no screen to go back to, nothing happens.
        if (NavigationHelper.CanGoBackScreen()) NavigationHelper.GoBackScreen();
    }
}

public static partial class MyRoomWeaponConst
{
    public const int RARITY_ICON_WIDTH = 24;
}
