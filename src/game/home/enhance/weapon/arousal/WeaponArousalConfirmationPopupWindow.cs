/*
 * Shows the next form and the materials of the chosen weapon, and sends the awakening when the
 * player agrees.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Asks before a weapon awakens.</summary>
public sealed class WeaponArousalConfirmationPopupWindow : WeaponConfirmationWindow<WeaponArousalScreen, WeaponArousalParameter>
{
    [Authored] private WeaponArousalPreviewDisplay Preview { get; set; } = null!;
    [Authored] private MaterialItemGrid Materials { get; set; } = null!;

    /// <summary>Spelt as the template calls it.</summary>
    [Callable] public void OnClickCnancel() => OnClickCancel();

    [Callable] public void OnClickArousalStart() => Send();

    protected override void ShowDetails()
    {
        Preview.Setup(windowParameter.ClientData.BaseUserWeaponData!);
        Materials.SetWeaponArousalMaterial(windowParameter.ClientData.MaterialItemList);
    }

    protected override WeaponProductionScreenParameterBase CreateProduction()
    {
        // ClientWeaponArousalData makes its return parameter without the buildup's one, so it is
        // copied over here. Without this step a player who came from the buildup would lose the
        // way back there after the production.
        var production = base.CreateProduction();
        ((WeaponArousalScreenParameter)production.backScreenParameter!).buildupScreenParameter = windowParameter.buildupScreenParameter;
        return production;
    }
}
