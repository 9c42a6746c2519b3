/*
 * Shows the outcome and the material of a limit break from the choices in the window parameter,
 * and sends it off when the player confirms.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

/// <summary>Asks before a weapon is melted into another.</summary>
public sealed class WeaponLimitBreakConfirmationPopupWindow : WeaponConfirmationWindow<WeaponLimitBreakScreen, WeaponLimitBreakParameter>
{
    public const int WARNING_OBJECT_HEIGHT = 57;

    [Authored("frame")] private PopupFrame PopupFrame { get; set; } = null!;
    [Authored] private WeaponLimitBreakPreviewDisplay Preview { get; set; } = null!;
    [Authored] private MaterialWeaponSlot MaterialSlot { get; set; } = null!;

    [Callable] public void OnClickLimitBreakStart() => Send();

    protected override void ShowDetails()
    {
        var choices = windowParameter.ClientData;
        Preview.Setup(choices.BaseUserWeaponData, choices.AddLimitBreakLevel);
        MaterialSlot.Show(choices.MaterialWeaponData);
        // A material must have been chosen by now, as it is passed on here as non-null. The
        // warning appears only for one that is worth keeping.
        PopupFrame.ShowWarning(WeaponCommonLogic.IsWorthKeeping(choices.MaterialWeaponData!), WARNING_OBJECT_HEIGHT);
    }
}
