/*
 * Shows the outcome of the choices in windowParameter and sends the request once the player
 * agrees. ShowDetails reads the material and the chosen slot without a null check, so both must be
 * set before the window opens. The lines are filled from the weapon's state after the change, and
 * the slot that changes is marked in red.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Shows the weapon's slots as they will be, and asks before the material is used up.</summary>
public sealed class WeaponInheritanceConfirmationPopupWindow
    : WeaponConfirmationWindow<WeaponInheritanceScreen, WeaponInheritanceParameter>
{
    public const string MATERIAL_FORMAT = "※{0}はなくなります";

    [Authored("frame")] private PopupFrame PopupFrame { get; set; } = null!;
    [Authored] private int WarningAddHeight { get; set; }
    [Authored] private int SlotHeight { get; set; }
    [Authored] private Label MaterialWeaponNameLabel { get; set; } = null!;
    [Authored] private WeaponStatusDisplay BaseWeaponStatusDisplay { get; set; } = null!;
    [Authored] private WeaponInheritanceSlot[] AbilitySlotArray { get; set; } = [];
    [Authored] private MaterialWeaponSlot MaterialSlot { get; set; } = null!;

    [Callable] public void OnClickInheritanceStart() => Send();

    protected override void ShowDetails()
    {
        var choices = windowParameter.ClientData;
        var (material, changed) = (choices.MaterialWeaponData!, choices.BaseAbilityData!);
        MaterialWeaponNameLabel.Text = string.Format(MATERIAL_FORMAT, MasterData.Weapon[material.weapon_id].name);
        BaseWeaponStatusDisplay.Setup(choices.BaseUserWeaponData, Player);
        WeaponInheritanceSlot.Setup(AbilitySlotArray, new(choices.After), (line, _) =>
        {
            line.SetCheckBoxEnabled(false);
            // Class and number are both needed, since main slot 1 and sub slot 1 share a number.
            // The colour lasts because Setup paints the line black before this callback and
            // doesn't touch the colour after it.
            if (line.IsMain == changed.main_flag && line.SlotNumber == changed.slot_number)
                line.SetLabelColor(WeaponInheritanceSlot.Marked);
        });
        MaterialSlot.Show(material);
        // Has to follow Setup, which decides the active lines. With a SlotHeight of 40, three
        // active lines pass a height of 120.
        PopupFrame.ShowWarning(WeaponCommonLogic.IsWorthKeeping(material), WarningAddHeight,
            AbilitySlotArray.Count(line => line.IsActive) * SlotHeight);
    }
}
