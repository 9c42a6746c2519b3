using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>One entry of the dictionary: its picture, which leads to its details, or a question mark until the player has met it.</summary>
public abstract class DictionaryCell<TEntry>(TabState tab) : ComponentBase where TEntry : class
{
    protected const int IconSize = ThumbnailIcon.TEMPLATE_SIZE;

    private TEntry? met;

    [Authored] private SceneObject QuestionMarkIcon { get; set; } = null!;
    [Authored] private SceneObject Picture { get; set; } = null!;
    [Authored("frame")] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;

    public void Setup(TEntry? entry)
    {
        (IsActive, met) = (entry is not null, entry is not null && IsMet(entry) ? entry : null);
        QuestionMarkIcon.SetActive(met is null);
        Picture.SetActive(met is not null);
        (HoldButton.OnNormalPress, HoldButton.OnHoldPress) = (OnPressIcon, OnHoldPressIcon);
        if (met is not null) RarityFrame.Show(Show(met), IconSize, UNIT_ICON_DEPTH);
    }

    public abstract void Release();

    public void OnPressIcon()
    {
        if (met is not null) OnyrSound.Instance.PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.ICON_SELECT));
        OpenUnitDetailWindow();
    }

    public void OnHoldPressIcon() => OpenUnitDetailWindow();

    public void OpenUnitDetailWindow()
    {
        if (met is null || NavigationHelper.IsTransition()) return;
        UserData.StoryTransitionParameter = new() { TabState = tab };
        Open(met);
    }

    protected abstract bool IsMet(TEntry entry);

    /// <returns>Its rarity; 0 for none.</returns>
    protected abstract int Show(TEntry entry);

    protected abstract void Open(TEntry entry);
}

public sealed class DictionaryUnitIcon() : DictionaryCell<BaseUnitListData>(TabState.ALLY_UNIT)
{
    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private SceneObject BadgeIcon { get; set; } = null!;

    public override void Release() => UnitIcon.Release();
    protected override bool IsMet(BaseUnitListData entry) => entry.display_flag;

    protected override int Show(BaseUnitListData entry)
    {
        BadgeIcon.SetActive(entry.HasUnreadStory());
        UnitIcon.Setup(MasterData.Unit[entry.base_unit_id], IconSize, UNIT_ICON_DEPTH);
        return MasterData.Unit[entry.base_unit_id].rarity_id;
    }

    protected override void Open(BaseUnitListData entry) => NavigationHelper.GoToScreen<DictionaryDetailScreen>(
        new DictionaryDetailScreenParameter { detailType = DictionaryDetailType.UNIT, detailTargetId = entry.base_unit_id });
}

public sealed class DictionaryWeaponIcon() : DictionaryCell<BaseWeaponListData>(TabState.WEAPON)
{
    [Authored] private WeaponIcon WeaponIcon { get; set; } = null!;

    public override void Release() => WeaponIcon.Release();
    protected override bool IsMet(BaseWeaponListData entry) => entry.display_flag;

    protected override int Show(BaseWeaponListData entry)
    {
        WeaponIcon.Setup(MasterData.Weapon[entry.base_weapon_id], IconSize, UNIT_ICON_DEPTH);
        return MasterData.Weapon[entry.base_weapon_id].rarity_id;
    }

    protected override void Open(BaseWeaponListData entry) => NavigationHelper.GoToScreen<DictionaryDetailScreen>(
        new DictionaryDetailScreenParameter { detailType = DictionaryDetailType.WEAPON, detailTargetId = entry.base_weapon_id, isEnableLoading = false });
}

public sealed class DictionaryEnemyIcon() : DictionaryCell<EnemyListData>(TabState.ENEMY_UNIT)
{
    [Authored] private EnemyIcon EnemyIcon { get; set; } = null!;

    public override void Release() => EnemyIcon.Release();
    protected override bool IsMet(EnemyListData entry) => entry.display_flag;

    protected override int Show(EnemyListData entry)
    {
        EnemyIcon.Setup(MasterData.Enemy[entry.enemy_id], IconSize, UNIT_ICON_DEPTH);
        return 0;
    }

    protected override void Open(EnemyListData entry) => NavigationHelper.GoToScreen<DictionaryEnemyDetailScreen>(
        new DictionaryEnemyDetailScreenParameter { masterEnemyData = MasterData.Enemy[entry.enemy_id], isEnableFade = true, isEnableTips = false });
}
