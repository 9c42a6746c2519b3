/*
 * Shows a weapon's values before and after an operation in two columns. Most setups go through
 * Show, which writes the old and the new value into two copies of the player's weapon, and Setup
 * then fills the columns and marks the changes; inheritance compares abilities instead. The order
 * is DisplayReset, which hides everything, then one setup, then Play, which makes the filled
 * widget visible.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

/// <summary>A weapon before and after an operation. It works on copies, since the cached weapon has changed already.</summary>
public sealed class WeaponProductionStatusDisplay : ComponentBase
{
    /// <summary>One column.</summary>
    public sealed class StatusLabel
    {
        [Authored] public Label? LevelLabel { get; set; }
        [Authored] public Label? LevelMaxLabel { get; set; }
        [Authored] public Label? ForgingLabel { get; set; }
        [Authored] public Myroom.StatusLabel Values { get; set; } = new();
        [Authored] public Sprite? AbilityIcon { get; set; }
        [Authored] public Label? AbilityLabel { get; set; }

        /// <summary>The mark of an empty slot.</summary>
        [Authored] public SceneObject? InheritanceObj { get; set; }
    }

    /// <summary>
    /// The fade started last, perhaps over by now. Play needs it to stop a fade that would go on
    /// writing the alpha.
    /// </summary>
    private Routine? fadeCoroutine;

    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Sprite RaritySprite { get; set; } = null!;
    [Authored] private StatusLabel BeforeStatusLabel { get; set; } = new();
    [Authored] private StatusLabel AfterStatusLabel { get; set; } = new();
    [Authored] private SceneObject StatusDisplay { get; set; } = null!;
    [Authored] private SceneObject LevelDisplay { get; set; } = null!;
    [Authored] private SceneObject LevelMaxDisplay { get; set; } = null!;
    [Authored] private SceneObject ForgingDisplay { get; set; } = null!;
    [Authored] private LimitBreakLevelDisplay LimitBreakLevelDisplay { get; set; } = null!;
    [Authored] private SceneObject InheritanceDisplay { get; set; } = null!;
    [Authored] private TweenValue TweenAlphaValue { get; set; } = null!;
    [Authored] private UIWidget StatusWidget { get; set; } = null!;

    public static UserWeaponData GetCloneUserWeaponData(int userWeaponId) => UserData.Player.GetWeaponData(userWeaponId)!.Clone();

    /// <summary>Fills a column. Nobody needs the returned status at present.</summary>
    public static ClientDeckData.BasicStatus SetStatus(UserWeaponData userWeaponData, StatusLabel statusLabel)
    {
        var view = WeaponCommonLogic.ViewOf(userWeaponData);
        statusLabel.LevelLabel.Write($"{view.Level}");
        statusLabel.LevelMaxLabel.Write($"{view.MaxLevel}");
        statusLabel.ForgingLabel.Write(MyRoomWeaponConst.ForgingText(userWeaponData.forging_level));
        statusLabel.Values.SetStatus(view.Status);
        return view.Status;
    }

    public void DisplayReset()
    {
        // A setup switches on only what it needs and hides nothing, so without this the line of an
        // earlier operation would stay beside the new one.
        foreach (var part in (SceneObject[])[StatusDisplay, LevelDisplay, LevelMaxDisplay, ForgingDisplay, InheritanceDisplay])
            part.SetActive(false);
        (LimitBreakLevelDisplay.IsActive, StatusWidget.Alpha, TweenAlphaValue.Enabled) = (false, 0, false);
    }

    public void Setup(UserWeaponData before, UserWeaponData after)
    {
        // Name and rarity are those of the weapon afterwards, which matters in ArousalSetup, where
        // the two copies differ in weapon_id.
        var row = MasterData.Weapon[after.weapon_id];
        NameLabel.Text = row.name;
        RaritySprite.ShowRarity(row.rarity_id);
        SetStatus(before, BeforeStatusLabel);
        SetStatus(after, AfterStatusLabel);
        // Only the right column is marked, by comparing both copies; the left one stays plain.
        AfterStatusLabel.Values.ShowChange(before, after, WeaponCommonLogic.SetLabelColor);
    }

    /// <summary>
    /// Both copies share everything but the level, so a difference between the columns comes from
    /// the level alone.
    /// </summary>
    public void BuildupSetup(int userWeaponId, int baseLevel, int buildUpLevel) =>
        Show(LevelDisplay, userWeaponId, baseLevel, buildUpLevel, (copy, level) => copy.level = level);

    public void LimitBreakSetup(int userWeaponId, int beforeLimitBreakLevel, int afterLimitBreakLevel)
    {
        Show(LimitBreakLevelDisplay.SceneObject, userWeaponId, beforeLimitBreakLevel, afterLimitBreakLevel,
            (copy, level) => copy.limit_break_level = level);
        LimitBreakLevelDisplay.Setup(beforeLimitBreakLevel, afterLimitBreakLevel);
    }

    /// <summary>
    /// beforeId and afterId go into weapon_id and name kinds of weapon, whereas userWeaponId names
    /// the one the player owns.
    /// </summary>
    public void ArousalSetup(int userWeaponId, int beforeId, int afterId) =>
        Show(LevelMaxDisplay, userWeaponId, beforeId, afterId, (copy, id) => copy.weapon_id = id);

    public void ForgingSetup(int userWeaponId, int before, int after) =>
        Show(ForgingDisplay, userWeaponId, before, after, (copy, level) => copy.forging_level = level);

    public void InheritanceSetup(int userWeaponId, bool isMainAbility, int baseAbilityId, int materialAbilityId)
    {
        var weapon = GetCloneUserWeaponData(userWeaponId);
        // The same copy fills both columns, so no value differs; only the abilities below do.
        Setup(weapon, weapon);
        // StatusDisplay isn't switched on as it is in Show, so after DisplayReset it stays hidden
        // and the ability line takes its place.
        InheritanceDisplay.SetActive(true);
        foreach (var (column, abilityId) in new[] { (BeforeStatusLabel, baseAbilityId), (AfterStatusLabel, materialAbilityId) })
        {
            column.AbilityIcon.Show(isMainAbility ? MyRoomWeaponConst.MAIN_ABILITY_ICON_NAME : MyRoomWeaponConst.SUB_ABILITY_ICON_NAME);
            column.AbilityLabel.Write(MyRoomWeaponConst.GetAbilityName(abilityId));
            // An id below 1 is an empty slot: with baseAbilityId 0 the left column shows the mark,
            // and the right one doesn't if its id is 1 or more.
            column.InheritanceObj.SetShown(abilityId < 1);
        }
    }

    /// <summary>Fades in after a wait, or is there at once.</summary>
    public void Play(float wait, bool isAtOnce)
    {
        // RESULT may end before its fade does. PlayResultLoop then calls this with isAtOnce, and a
        // fade left running would overwrite the full alpha.
        fadeCoroutine?.Stop();
        TweenAlphaValue.Enabled = false;
        if (isAtOnce) StatusWidget.Alpha = MyRoomWeaponConst.ALPHA_MAX;
        else fadeCoroutine = StartRoutine(FadeIn(wait));
    }

    private IEnumerator FadeIn(float wait)
    {
        yield return Wait.Seconds(wait);
        TweenAlphaValue.PlayAnew();
        while (TweenAlphaValue.IsActiveAndEnabled)
        {
            // Waits before reading, so that when the tween goes inactive during this frame, its
            // last value is still written before the loop ends.
            yield return null;
            StatusWidget.Alpha = TweenAlphaValue.Now;
        }
    }

    private void Show(SceneObject line, int userWeaponId, int before, int after, Action<UserWeaponData, int> write)
    {
        var weapon = UserData.Player.GetWeaponData(userWeaponId)!;
        line.SetActive(true);
        StatusDisplay.SetActive(true);
        // Both copies start from the weapon as it is now, and write sets one field in each.
        // ForgingSetup(id, 2, 3) gives columns with forging levels 2 and 3, even though the cached
        // weapon already has the new level.
        Setup(weapon.Changed(copy => write(copy, before)), weapon.Changed(copy => write(copy, after)));
    }
}
