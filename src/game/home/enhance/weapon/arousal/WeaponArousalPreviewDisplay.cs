/*
 * Draws the awakening preview, with the present weapon on one side and the name, stars, levels and
 * values of its next form on the other. Setup looks up the awakening step and works out the new
 * values on a copy that carries the next form's id. A weapon with no step goes through
 * SetBaseWeapon instead, which with a null row also gives the empty view that Release leaves
 * behind.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon beside its next form, whose picture stays hidden until the player has owned one.</summary>
public sealed class WeaponArousalPreviewDisplay : WeaponPreviewDisplay
{
    /// <summary>
    /// The first place takes the weapon's level, the second the highest level of its next form.
    /// </summary>
    public const string LEVEL_FORMAT = "{0}[fff559]/{1}";
    public const int ICON_SIZE = 128, ICON_DEPTH = 2;

    [Authored] private WeaponIcon WeaponIcon { get; set; } = null!;
    [Authored] private Label WeaponNameLabel { get; set; } = null!;
    [Authored] private RarityIconData BeforeStars { get; set; } = new();
    [Authored] private RarityIconData AfterStars { get; set; } = new();
    [Authored] private LimitBreakLevelDisplay LimitBreakDisplay { get; set; } = null!;
    [Authored] private SceneObject EmptyIcon { get; set; } = null!;
    [Authored] private SceneObject QuestionIcon { get; set; } = null!;

    /// <summary>A value that changes blinks.</summary>
    public static void SetParamater(Label? label, int baseParam, int arousalParam)
    {
        WeaponCommonLogic.SetLabelColor(label, baseParam, arousalParam);
        // A label without a TweenAlpha gets its colour and nothing more.
        if (!label.Exists() || label.GetComponent<TweenAlpha>() is not TweenAlpha blink) return;
        // Rewound before it is switched, so that a tween stopped midway doesn't leave the label
        // half faded.
        blink.Rewind();
        blink.Enabled = baseParam != arousalParam;
    }

    public void Setup(UserWeaponData weapon)
    {
        var before = MasterData.Weapon[weapon.weapon_id];
        var step = EnhancementRules.ArousalOf(weapon);
        // The stars gained: a step from rarity 3 to rarity 4 gives 1, and no step gives 0.
        var gained = step is null ? 0 : MasterData.Weapon[step.after_weapon_id].rarity_id - before.rarity_id;
        ShowBefore(weapon, "");
        BeforeStars.Show(before.rarity_id, gained, RarityIconType.GRAY);
        // Red marks only a weapon that has a next form but can't awaken yet. One with no further
        // form stays white.
        WeaponStatusDisplay!.SetLevelLabelTextColor(
            step is null || EnhancementRules.CanArouse(weapon) ? MyRoomWeaponConst.COLOR_WHITE : MyRoomWeaponConst.COLOR_RED);
        if (step is null)
        {
            SetBaseWeapon(before);
            return;
        }
        // Only the id differs in the copy, so the highest level and the values below are those of
        // the next form at the present level and limit break.
        var (copy, after) = (weapon.Changed(changed => changed.weapon_id = step.after_weapon_id), MasterData.Weapon[step.after_weapon_id]);
        var isKnown = UserData.IsVestedWeapon(after.base_weapon_id, after.weapon_id);
        WeaponNameLabel.Text = after.name;
        AfterStars.Show(before.rarity_id, gained, RarityIconType.ORANGE);
        AfterStepLabel.Write(string.Format(LEVEL_FORMAT, copy.level, EnhancementRules.MaxLevelOf(copy)));
        LimitBreakDisplay.Setup(copy.limit_break_level);
        // An unknown form is passed as null, which turns on the empty icon and the question mark
        // together.
        ShowPicture(isKnown ? after : null, isSecret: !isKnown);
        AfterLabels.ShowChange(weapon, copy, SetParamater);
    }

    /// <summary>Shows a weapon that has no further form, or the empty view for none.</summary>
    public void SetBaseWeapon(MasterWeaponData? row)
    {
        WeaponNameLabel.Write(row?.name);
        AfterStars.Show(0, row?.rarity_id ?? 0, RarityIconType.GRAY);
        LimitBreakDisplay.Setup(0);
        ShowPicture(null, isSecret: false);
        // Emptied because they may still hold the values of a weapon shown before.
        foreach (var label in (Label?[])[AfterStepLabel, AfterLabels[0], AfterLabels[1], AfterLabels[2], AfterLabels[3]]) label.Write("");
    }

    public void ResetDisplay() => SetBaseWeapon(null);

    public override void Release()
    {
        base.Release();
        ResetDisplay();
    }

    private void ShowPicture(MasterWeaponData? row, bool isSecret)
    {
        WeaponIcon.Setup(row, ICON_SIZE, ICON_DEPTH);
        EmptyIcon.SetActive(row is null);
        QuestionIcon.SetActive(isSecret);
    }
}
