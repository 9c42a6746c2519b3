namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Shows whichever weapon is tapped. There is nothing to decide.</summary>
public sealed class WeaponListWindow : WeaponChoiceWindow<WeaponListScreen, WeaponWindowParameterBase>
{
    protected override bool BottomDecisionButtonActive => false;

    [Callable]
    public void GoToSale() => NavigationHelper.GoToScreen<WeaponSaleScreen>(
        new WeaponSaleScreenParameter { transitionType = ScreenParameterBase.ScreenTransitionType.FORWARD });
}
