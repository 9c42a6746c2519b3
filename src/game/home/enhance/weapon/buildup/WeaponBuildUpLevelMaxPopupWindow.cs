namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponBuildUpLevelMaxPopupWindowPalameter : WindowParameter
{
    /// <summary>The parameter with which the player would return to the buildup.</summary>
    public WeaponScreenParameter screenParameter { get; set; } = new();
}

/// <summary>Offers the arousal of a weapon that has just reached its highest level.</summary>
public sealed class WeaponBuildUpLevelMaxPopupWindow : WindowBase
{
    private WeaponScreenParameter buildupScreenParameter = new();

    [Callable] public void OnClickClose() => GoBack();

    [Callable]
    public void OnClickGoToArousal()
    {
        GoBack();
        // It comes in like the screen to which the production would have led back.
        NavigationHelper.GoToScreen<WeaponArousalScreen>(new WeaponArousalScreenParameter
        {
            UserWeaponId = buildupScreenParameter.UserWeaponId,
            buildupScreenParameter = buildupScreenParameter,
            windowType = WeaponArousalScreen.MATERIAL_CONFIRMATION,
            isPushHistory = false,
            isEnableTips = false,
            isEnableFade = false,
            transitionType = ScreenParameterBase.ScreenTransitionType.BACK,
        });
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        buildupScreenParameter = ((WeaponBuildUpLevelMaxPopupWindowPalameter)parameter!).screenParameter;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
