/*
 * Shows the present and the chosen forging level with the materials for the steps between them,
 * and sends the request when the player agrees. The figures come from the forging data as the
 * material window last set them.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Asks before a weapon is forged.</summary>
public sealed class WeaponForgingConfirmationPopupWindow : WeaponConfirmationWindow<WeaponForgingScreen, WeaponForgingParameter>
{
    [Authored] private Label BaseForgingLabel { get; set; } = null!;
    [Authored] private Label AfterForgingLabel { get; set; } = null!;
    [Authored] private MaterialItemGrid Materials { get; set; } = null!;

    [Callable] public void OnClickForgingStart() => Send();

    protected override void ShowDetails()
    {
        var forging = windowParameter.ClientData;
        BaseForgingLabel.Text = MyRoomWeaponConst.ForgingText(forging.BaseForgingLevel);
        AfterForgingLabel.Text = MyRoomWeaponConst.ForgingText(forging.AfterForgingLevel);
        Materials.SetWeaponForgingMaterial(forging.ForgingMaterialList);
    }
}
