/*
 * Lets the player tick one slot of the base weapon and one ability of the material, and turns the
 * two ticks into the choices that the confirmation shows. Opening the window forgets earlier ticks
 * and fills both sets of lines. Every tap then goes through Tick, which keeps at most one line per
 * side and both of one class, and ends in UpdateDisplay. The decision button works only with both
 * ticks, and going back clears both abilities.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Pairs one slot of the weapon with one ability of the material. Both are always of one class.</summary>
public sealed class WeaponInheritanceSlotAbilityWindow : WeaponWindowBase<WeaponInheritanceScreen, WeaponInheritanceParameter>
{
    [Flags] public enum SelectType { NONE = 0, BASE = 1, MATERIAL = 2, ALL = 3 }

    private WeaponInheritanceSlot? baseSelectSlot, materialSelectSlot;

    [Authored] private WeaponStatusDisplay BaseWeaponStatusDisplay { get; set; } = null!;
    [Authored] private Label MaterialNameLabel { get; set; } = null!;
    [Authored] private WeaponInheritanceSlot[] BaseSlotArray { get; set; } = [];
    [Authored] private WeaponInheritanceSlot[] MaterialSlotArray { get; set; } = [];
    [Authored] private MoneyDisplay CostDisplay { get; set; } = null!;

    private ClientWeaponInheritanceData Choices => windowParameter.ClientData;

    /// <summary>
    /// A tick on each side gives 1 | 2 = 3, which is ALL.
    /// </summary>
    public SelectType GetSelectType() =>
        (baseSelectSlot.Exists() ? SelectType.BASE : 0) | (materialSelectSlot.Exists() ? SelectType.MATERIAL : 0);

    /// <summary>
    /// Taking a tick away passes null, so Tick clears this side and leaves the other alone.
    /// </summary>
    public void OnClickBaseCheckBox(bool isSelect, bool isMain, int slotNumber) =>
        Tick(ref baseSelectSlot, ref materialSelectSlot, isSelect ? Find(BaseSlotArray, isMain, slotNumber) : null);

    public void OnClickMaterialCheckBox(bool isSelect, bool isMain, int slotNumber) =>
        Tick(ref materialSelectSlot, ref baseSelectSlot, isSelect ? Find(MaterialSlotArray, isMain, slotNumber) : null);

    /// <summary>Greys what doesn't go with the ticks. The weapon's slot is meant to be ticked first.</summary>
    public void UpdateDisplay()
    {
        // Once a slot is ticked, the others are grey. With only a main ability of the material
        // ticked, the sub slots are grey and the main ones stay clear.
        foreach (var line in BaseSlotArray)
            line.SetGrayOutEnabled(baseSelectSlot.Exists() ? line != baseSelectSlot
                : materialSelectSlot.Exists() && line.IsMain != materialSelectSlot.IsMain);
        // Empty lines stay grey whatever is ticked. With no tick on either side all are grey, and
        // a tick on a main slot of the base clears those main lines that hold an ability.
        foreach (var line in MaterialSlotArray)
            line.SetGrayOutEnabled(line.AbilityId == 0 || (materialSelectSlot.Exists() ? line != materialSelectSlot
                : !baseSelectSlot.Exists() || line.IsMain != baseSelectSlot.IsMain));
        if (materialSelectSlot.Exists()) materialSelectSlot.SetLabelColor(WeaponInheritanceSlot.Marked);
        weaponBottomButton!.SetDecisionButtonState(GetSelectType() == SelectType.ALL);
    }

    public override void OnClickDecisionButton()
    {
        // Guards the lines below, which take both ticked lines as not null.
        if (GetSelectType() != SelectType.ALL) return;
        Choices.BaseAbilityData = baseSelectSlot!.RecordFor(Choices.BaseUserWeaponData!);
        Choices.MaterialAbilityData = materialSelectSlot!.RecordFor(Choices.MaterialWeaponData!);
        PopUp(WeaponInheritanceScreen.CONFIRMATION_POPUP);
    }

    public override void OnClickBackButton()
    {
        Choices.BaseAbilityData = Choices.MaterialAbilityData = null;
        GoBackTo(WeaponInheritanceScreen.TOP);
    }

    protected override Task? OnWeaponWindowActive()
    {
        // Forgotten before Setup clears the boxes, so the fields and the visible ticks agree when
        // the window opens again.
        baseSelectSlot = materialSelectSlot = null;
        BaseWeaponStatusDisplay.Setup(Choices.BaseUserWeaponData, Player);
        MaterialNameLabel.Text = MasterData.Weapon[Choices.MaterialWeaponData!.weapon_id].name;
        WeaponInheritanceSlot.Setup(BaseSlotArray, new(Choices.BaseUserWeaponData!),
            (line, _) => line.OnClickCheckBox = OnClickBaseCheckBox);
        WeaponInheritanceSlot.Setup(MaterialSlotArray, new(Choices.MaterialWeaponData), (line, entry) =>
        {
            line.OnClickCheckBox = OnClickMaterialCheckBox;
            // A missing entry compares as false, so missing and empty slots can't be ticked here.
            // On the base side the boxes stay enabled, as an empty slot may receive the ability.
            line.SetCheckBoxEnabled(entry?.ability_id > 0);
        });
        CostDisplay.Show(Choices.Cost);
        // Must come after both Setup calls, since the greying reads the AbilityId they fill in.
        UpdateDisplay();
        return null;
    }

    protected override Task? OnWeaponWindowInactive() => null;

    private static WeaponInheritanceSlot? Find(WeaponInheritanceSlot[] lines, bool isMain, int slotNumber) =>
        Array.Find(lines, line => line.IsMain == isMain && line.SlotNumber == slotNumber);

    /// <summary>
    /// Clears the box, the red label and, through the ref, the field itself. It does nothing when
    /// no line is ticked.
    /// </summary>
    private static void Untick(ref WeaponInheritanceSlot? line)
    {
        if (!line.Exists()) return;
        line.IsSelect = false;
        line.SetLabelColor(MyroomConst.Label.COLOR_BLACK);
        line = null;
    }

    /// <summary>
    /// The side that was tapped wins. If main slot 1 of the base is ticked and then a sub ability
    /// of the material, the base tick is removed, while a main ability would have left it. The old
    /// line of the tapped side is cleared first, so a side never keeps two ticks.
    /// </summary>
    private void Tick(ref WeaponInheritanceSlot? side, ref WeaponInheritanceSlot? otherSide, WeaponInheritanceSlot? line)
    {
        Untick(ref side);
        side = line;
        if (line.Exists() && otherSide.Exists() && otherSide.IsMain != line.IsMain) Untick(ref otherSide);
        UpdateDisplay();
    }
}
