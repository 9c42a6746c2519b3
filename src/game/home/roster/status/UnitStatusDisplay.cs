/*
 * Fills a panel about one unit, either owned by a player or known only from its master record. The
 * Setup overloads differ in where icon and values come from, and then meet in SetupCommonData,
 * which writes what depends on the master record alone: texts, signs, pictures, abilities and
 * skills. If something on the panel switches, it is restarted at the end, at once or through a
 * routine that waits for the pictures. Setup can be repeated without a Release between, since
 * icons are reused. Release gives back pictures and icons and resets UnitId.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class UnitStatusDisplay : StatusDisplay<UserUnitData, UnitIconExtension>
{
    public const int MIN_UNIT_LEVEL = 1;
    public const string TYPE_SUFFIX_TEXT = "タイプ", CHARA_VOICE_PREFIX_TEXT = "CV.";

    /// <summary>
    /// Grows to the largest number of skills shown so far; icons beyond the present unit's skills
    /// are hidden, not destroyed, until Release.
    /// </summary>
    private readonly List<SkillIconExtension> skillIconList = [];

    [Authored] private Label? UnitNameLabel { get; set; }
    [Authored] private Label? TypeLabel { get; set; }
    [Authored] private string TypeSuffixText { get; set; } = TYPE_SUFFIX_TEXT;
    [Authored] private Label? MoveSpeedLabel { get; set; }
    [Authored] private Label? VoiceActorNameLabel { get; set; }
    [Authored] private Label? UnitExplanationLabel { get; set; }
    [Authored] private Sprite? WeaponTypeIconSprite { get; set; }
    [Authored] private Sprite? WeaponTypeSmallIconSprite { get; set; }
    [Authored] private Sprite? BattleTypeIconSprite { get; set; }
    [Authored] private TextureLoader? UnitLargeTexture { get; set; }
    [Authored] private TextureLoader? UnitSmallTexture { get; set; }
    [Authored] private TextureLoader? UnitFormationSmallTexture { get; set; }
    [Authored] private UnitTextureMask? UnitTextureMask { get; set; }
    [Authored] private ScreenType ScreenType { get; set; } = ScreenType.DECK_FORMATION_TOP;
    [Authored] private Grid? SkillIconListGrid { get; set; }
    [Authored] private IconSettingData SkillIconSettingData { get; set; } = new();
    [Authored] private List<SkillStatusDisplay> SkillDisplayList { get; set; } = [];

    /// <summary>
    /// It is 0 before the first successful Setup and after Release.
    /// </summary>
    public int UnitId { get; private set; }

    /// <summary>What switches on the panel starts over when its pictures have come, not at once.</summary>
    public bool IsWaitSetupCommonLoadingTexture { private get; set; } = true;

    public override void Setup(UserUnitData? record, Player? ownerPlayer) => Setup(record, ownerPlayer, isSelect: true);

    /// <summary>With <paramref name="isSelect"/> what switches on the panel starts over, as for any newly chosen unit.</summary>
    public void Setup(int userUnitId, Player? ownerPlayer, bool isSelect)
    {
        if (ownerPlayer is null) Debug.LogError("武将所持プレイヤーを指定してください。");
        else Setup(ownerPlayer.GetUnitData(userUnitId), ownerPlayer, isSelect);
    }

    /// <summary>
    /// When the record or its master row is missing, this returns before anything is written, so
    /// the panel goes on showing the previous unit.
    /// </summary>
    public void Setup(UserUnitData? userUnit, Player? ownerPlayer, bool isSelect)
    {
        if (userUnit is null)
        {
            Debug.LogWarning("ユーザー武将データを指定してください。");
            return;
        }
        // Has to come before the indexed lookup further down, which counts on the row being there.
        // The error window's routine is started on CommonUI, so it does not hang on this panel,
        // which may be hidden or released meanwhile.
        if (MasterData.Unit.GetSpecifiedMaster(userUnit.unit_id) is null)
        {
            CommonUI.Instance.StartRoutine(CommonErrorManager.DisplayMasterErrorWindow());
            return;
        }
        ShowOwned(userUnit, ownerPlayer);
        SetupCommonData(MasterData.Unit[userUnit.unit_id], isSelect);
    }

    public void Setup(MasterUnitData? masterUnit)
    {
        if (masterUnit is null)
        {
            Debug.LogWarning("マスター武将データを指定してください。");
            return;
        }
        if (TakeIcon() is UnitIconExtension icon) icon.Setup(masterUnit, IconSettingData.iconSize, IconSettingData.iconDepth, 0, 0);
        // The highest level depends on the unit's rarity, so it is read from the rarity's row;
        // otherwise the unit is shown at level 1.
        var level = IsLevelMaxStatus ? MasterData.Rarity[masterUnit.rarity_id].unit_max_level : MIN_UNIT_LEVEL;
        // The values are worked out from a user's record, which an unowned unit lacks, so a
        // temporary one is made for the view, with no owner.
        if (ShowsValues) ShowValues(Belongings<UserUnitData>.Kind.ViewOf(UserUnitData.CreateTemporary(masterUnit.unit_id, level, 1), null));
        SetupCommonData(masterUnit, isSelect: true);
    }

    /// <summary>Only the signs for its weapon type and battle type.</summary>
    public void ShowKind(MasterUnitData unit)
    {
        WeaponTypeIconSprite.Show(ImageResourceSetting.Unit.GetUnitWeaponTypeIconSpriteName(unit.weapon_type_id));
        WeaponTypeSmallIconSprite.Show(ImageResourceSetting.Unit.GetUnitWeaponTypeSmallIconSpriteName(unit.weapon_type_id));
        BattleTypeIconSprite.Show(ImageResourceSetting.Unit.GetUnitBattleTypeIconSpriteName(unit.battle_type_id));
    }

    public override void Release()
    {
        base.Release();
        // The pictures were asked for through WantedPicture, so they are given back through it
        // too, not on the loader directly.
        foreach (var loader in (TextureLoader?[])[UnitLargeTexture, UnitSmallTexture, UnitFormationSmallTexture])
            WantedPicture.Release(loader);
        if (UnitTextureMask.Exists()) UnitTextureMask.Release();
        // The lines themselves belong to the template and stay; they let go only of the icons they
        // made.
        foreach (var skill in SkillDisplayList) skill.Release();
        // An icon may be gone already, for instance when Release is called because the panel is
        // being destroyed, hence the check for each.
        foreach (var icon in skillIconList) if (icon.Exists()) icon.SceneObject.Destroy();
        skillIconList.Clear();
        UnitId = 0;
    }

    private IEnumerator RestartWithPictures()
    {
        yield return WaitForPictures();
        RestartAnimation();
    }

    private IEnumerator WaitForPictures()
    {
        // The loaders are looked up again at each round, so one that begins during the wait counts
        // as well. A panel that is hidden or destroyed ends the wait, which keeps callers from
        // hanging on pictures nobody sees.
        while (this.Exists() && SceneObject.ActiveInHierarchy && GetComponentsInChildren<TextureLoader>().Any(loader => loader.IsLoading))
            yield return null;
    }

    private void SetupCommonData(MasterUnitData unit, bool isSelect)
    {
        // Set before the rest, because SetUpUnitSkillIconList reads UnitId and takes no unit of
        // its own.
        UnitId = unit.unit_id;
        UnitNameLabel.Write(ResourceSetting.Text.GetUnitFullNameText(UnitId));
        TypeLabel.Write(MasterData.WeaponType.Get(unit.weapon_type_id).display_name + TypeSuffixText);
        MoveSpeedLabel.Write(ResourceSetting.Text.GetMoveSpeedText(unit.move_speed));
        VoiceActorNameLabel.Write(CHARA_VOICE_PREFIX_TEXT + unit.character_voice);
        UnitExplanationLabel.Write(unit.explanation);
        ShowKind(unit);
        RarityIcon.ShowRarity(unit.rarity_id);
        UnitLargeTexture.Show(ImageResourceSetting.Unit.GetUnitLargeTextureName(UnitId, (int)FacialExpressionType.NORMAL));
        UnitSmallTexture.Show(ImageResourceSetting.Unit.GetUnitSmallTextureName(UnitId));
        UnitFormationSmallTexture.Show(ImageResourceSetting.Unit.GetUnitThumbTextureName(UnitId));
        if (UnitTextureMask.Exists()) UnitTextureMask.Setup(ScreenType, UnitId);
        SetupUnitAbility(unit);
        SetUpUnitSkillIconList();
        SkillDisplayList.Show(UnitId);
        // Without isSelect the panel is refreshed while its animation runs on from where it is.
        if (!isSelect || !AnimationCtrl.Exists()) return;
        // Only an active panel waits. On a hidden one the wait would end at once anyway, so the
        // animation is restarted directly.
        if (IsWaitSetupCommonLoadingTexture && SceneObject.ActiveInHierarchy) StartRoutine(RestartWithPictures());
        else RestartAnimation();
    }

    private void SetupUnitAbility(MasterUnitData unit)
    {
        // With no line to fill, the master lookups are spared.
        if (MainAbilityDisplayList.Count == 0 && !SubAbilityDisplay.ExplanationLabel.Exists()) return;
        // The rows are found by base_unit_id, not by unit_id, and split by main_flag. A lookup
        // gives an empty sequence for a key it lacks, so a unit without main or sub abilities
        // needs no case of its own.
        var abilities = MasterData.CreateUnitAbilityListFromUnitId(unit.base_unit_id)
            .ToLookup(row => row.main_flag, row => MasterData.Ability[row.ability_id]);
        AbilityDisplayData.Fill(MainAbilityDisplayList, abilities[true]);
        // A unit has one sub ability; a later row would replace it.
        AbilityDisplayData.Fill([SubAbilityDisplay], abilities[false].TakeLast(1));
    }

    private void SetUpUnitSkillIconList()
    {
        if (!SkillIconListGrid.Exists()) return;
        var skills = MasterData.CreateSkillListFromUnitId(UnitId);
        // After a unit with three skills, one with two reuses two icons and hides the third; a
        // unit with four then adds just one.
        while (skillIconList.Count < skills.Count)
            skillIconList.Add(ObjectFactory.Icon.CreateSkillIconExtension(SkillIconListGrid.SceneObject)!);
        foreach (var (index, icon) in skillIconList.Index())
        {
            icon.IsActive = index < skills.Count;
            if (icon.IsActive) icon.Setup(skills[index], SkillIconSettingData.iconSize, SkillIconSettingData.iconDepth);
        }
        // Comes last, when the new icons are in the grid and it is settled which of them are
        // active.
        SkillIconListGrid.LayOut();
    }
}
