/*
 * Lists the partners of the chosen base weapon and stores the selected one as material in the
 * shared choices, then returns to the overview.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

/// <summary>Chooses the material among the other weapons of the family.</summary>
public sealed class WeaponLimitBreakMaterialSelectWindow : WeaponChoiceWindow<WeaponLimitBreakScreen, WeaponLimitBreakParameter>
{
    protected override int StartSelectUserWeaponId => windowParameter.ClientData.MaterialUserWeaponId;

    public override void OnClickBackButton() => GoBackTo(WeaponLimitBreakScreen.OVERVIEW);

    public override void OnClickDecisionButton()
    {
        // A material already at the highest level is taken only from the popup's callback; any
        // other is taken at once.
        if (ClientWeaponLimitBreakData.IsAtMost(Player.GetWeaponData(selectWeaponId)!)) GetScreen().OpenMaterialWarningPopup(Take);
        else Take();
    }

    protected override UserWeaponData[] CreateWeaponList() =>
        [.. ClientWeaponLimitBreakData.PartnersOf(windowParameter.ClientData.BaseUserWeaponData!)];

    /// <summary>
    /// Partners that aren't spare are still listed, but can't be selected.
    /// </summary>
    protected override bool CanSelect(UserWeaponData weapon) => EnhancementRules.IsSpare(weapon, Player.DeckDataList!);

    private void Take()
    {
        // The window is left only if the material was accepted.
        if (windowParameter.ClientData.SetMaterialWeapon(selectWeaponId)) OnClickBackButton();
    }
}
