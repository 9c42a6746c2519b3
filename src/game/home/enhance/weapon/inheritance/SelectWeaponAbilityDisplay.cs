/*
 * Shows one weapon with a line for each of its slots, or a separate root when there is none.
 * SetWeapon first puts everything back to the default state and then fills in only what the weapon
 * has, so nothing of the weapon shown before remains. WeaponAbilitySlotData adds the empty slots
 * and tells which widget belongs to which slot. AbilitySlot must therefore be authored in the
 * order that PositionOf expects.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon's name, rarity and level, with all its ability slots.</summary>
public sealed partial class SelectWeaponAbilityDisplay : ComponentBase
{
    public const string DEFAULT_NAME = SelectWeaponStatusDisplay.NONE_SELECT_TEXT;

    private const int EdgeSize = 126, EdgeDepth = 3;

    private readonly WeaponAbilitySlotData abilitySlotData = new();

    [Authored] private Sprite RarityIcon { get; set; } = null!;
    [Authored] private Label LevelLabel { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private WeaponInheritanceAbilitySlot[] AbilitySlot { get; set; } = [];
    [Authored] private TextureLoader? Picture { get; set; }
    [Authored] private RarityFrame Edge { get; set; } = null!;
    [Authored] private Grid Lines { get; set; } = null!;
    [Authored] private SceneObject? SelectedDisplayRoot { get; set; }
    [Authored] public SceneObject? NotSelectedDisplayRoot { get; private set; }
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    public void SetWeapon(UserWeaponData? weapon)
    {
        SetWeaponDisplayRootActive(weapon is not null);
        // Comes before the null check, so that no weapon leaves the default name, level "0" and
        // hidden lines.
        Reset();
        if (weapon is null) return;
        var row = MasterData.Weapon[weapon.weapon_id];
        (RarityIcon.Enabled, LevelLabel.Text, NameLabel.Text) = (true, $"{weapon.level}", row.name);
        RarityIcon.ShowRarity(row.rarity_id);
        Edge.Show(row.rarity_id, EdgeSize, EdgeDepth);
        Picture.Show(ImageResourceSetting.Weapon.GetWeaponDetailTextureName(row.weapon_id));
        abilitySlotData.SetAbilityData(weapon);
        // Slot numbers count from 1 and places from 0. Main slot 3 has place 2, which PositionOf
        // turns into widget 3, because widget 2 belongs to sub slot 1. A slot with no widget at
        // its position is passed over.
        foreach (var entry in abilitySlotData.main.Concat(abilitySlotData.sub))
            if (AbilitySlot.ElementAtOrDefault(WeaponAbilitySlotData.PositionOf(entry.main_flag, entry.slot_number - 1))
                is WeaponInheritanceAbilitySlot line)
            {
                line.IsActive = true;
                line.SetAbility(entry);
            }
        // The layout waits until it is settled which lines are active.
        Lines.LayOut();
        if (AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
    }

    public void Reset()
    {
        (RarityIcon.Enabled, LevelLabel.Text, NameLabel.Text) = (false, "0", DEFAULT_NAME);
        // Select buttons are hidden as well, since SetWeapon gives the lines no action and never
        // shows the buttons again.
        foreach (var line in AbilitySlot)
        {
            line.IsActive = false;
            line.SetAbility(null);
            line.SetSelectButtonActive(false);
        }
    }

    public void SetWeaponDisplayRootActive(bool isExistWeapon)
    {
        SelectedDisplayRoot.SetShown(isExistWeapon);
        NotSelectedDisplayRoot.SetShown(!isExistWeapon);
    }
}
