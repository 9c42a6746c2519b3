/*
 * Stands for one slot whose class and number are authored, and takes on the ability that a weapon
 * has there. The static Setup matches a whole set of lines to a weapon's slots, resetting each
 * line and letting the caller adjust it through a callback. The box and the grey cover are
 * optional, and a tap is passed on through OnClickCheckBox.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The line of one fixed slot, with a box to tick.</summary>
public sealed partial class WeaponInheritanceSlot : ComponentBase
{
    /// <summary>The colour of the ability that moves.</summary>
    public static readonly Colour Marked = new(1, 0, 0);

    [Authored] public bool IsMain { get; private set; } = true;
    [Authored] public int SlotNumber { get; private set; }
    [Authored] private Label AbilityLabel { get; set; } = null!;
    [Authored] private SceneObject? GrayOutObject { get; set; }
    [Authored] private UICheckBox? CheckBox { get; set; }

    /// <summary>Shown while the slot is empty.</summary>
    [Authored] private SceneObject? InheritanceObj { get; set; }

    public int AbilityId { get; private set; }

    /// <summary>Hears whether the box is ticked now, and the slot's class and number.</summary>
    public Action<bool, bool, int>? OnClickCheckBox { get; set; }

    /// <summary>
    /// A line without a box reads as not ticked and ignores being set. Setting it from code asks
    /// for no notification, so that it isn't taken for a tap.
    /// </summary>
    public bool IsSelect
    {
        get => CheckBox.Exists() && CheckBox.CheckStatus;
        set { if (CheckBox.Exists()) CheckBox.SetCheckStatus(value, isNotify: false); }
    }

    /// <summary>Shows the lines whose slots the weapon has, and closes the gaps of the others.</summary>
    public static void Setup(WeaponInheritanceSlot[] slots, ClientWeaponAbilityData table,
        Action<WeaponInheritanceSlot, UserWeaponAbilityData?>? callback)
    {
        foreach (var slot in slots)
        {
            // Finds nothing when the weapon lacks this slot, and the line is then hidden. An empty
            // slot that has a record still gets its line.
            var entry = Array.Find(table.AbilityArray, own => own.main_flag == slot.IsMain && own.slot_number == slot.SlotNumber);
            // Comes before the callback, because it enables the box and paints the label black,
            // which would undo what the callback sets.
            slot.Initialize();
            slot.IsActive = entry is not null;
            // Called for hidden lines too, with a null entry. AbilityId is still 0 at this point,
            // so a callback has to read the ability from the entry.
            callback?.Invoke(slot, entry);
            if (entry is not null) slot.SetAbility(entry.ability_id);
        }
        // Only the first line's parent is laid out, so the lines of one array are expected to
        // share it.
        if (slots.Length > 0 && slots[0].SceneObject.Parent!.GetComponent<Grid>() is Grid grid) grid.LayOut();
    }

    public void Initialize()
    {
        (AbilityId, AbilityLabel.Text, AbilityLabel.Colour, IsSelect) = (0, "", MyroomConst.Label.COLOR_BLACK, false);
        SetCheckBoxEnabled(true);
        SetGrayOutEnabled(false);
    }

    public void SetAbility(int abilityId)
    {
        (AbilityId, AbilityLabel.Text) = (abilityId, MyRoomWeaponConst.GetAbilityName(abilityId));
        InheritanceObj.SetShown(abilityId < 1);
    }

    public void SetCheckBoxEnabled(bool isEnabled)
    {
        if (CheckBox.Exists()) CheckBox.IsActive = isEnabled;
    }

    public void SetGrayOutEnabled(bool isEnabled) => GrayOutObject.SetShown(isEnabled);

    public void SetLabelColor(Colour color) => AbilityLabel.Colour = color;

    /// <summary>
    /// Makes a new record from what the line shows. For an empty slot its ability_id is 0.
    /// </summary>
    public UserWeaponAbilityData RecordFor(UserWeaponData weapon) =>
        new() { user_weapon_id = weapon.user_weapon_id, ability_id = AbilityId, main_flag = IsMain, slot_number = SlotNumber };

    [Callable] public void OnClickCheckButton() => OnClickCheckBox?.Invoke(IsSelect, IsMain, SlotNumber);
}
