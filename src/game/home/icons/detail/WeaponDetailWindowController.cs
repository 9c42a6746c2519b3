/*
 * Supplies the weapon side of the shared detail controller. The public Setups meet in the private
 * one, which turns the options into Wishes and calls Open; Open then asks the overrides here for
 * the chain of forms, the dictionary and the filling of panels. No state is kept here beyond what
 * the base holds.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponDetailWindowController : RosterDetailController<UserWeaponData, WeaponIconExtension>
{
    /// <summary>
    /// Record and owner are null, so the base shows the master data and offers neither lock nor
    /// training.
    /// </summary>
    public Task Setup(MasterWeaponData masterWeapon, WeaponDetailWindowOption? option) =>
        Setup(masterWeapon.weapon_id, record: null, owner: null, option ?? new());

    public Task Setup(UserWeaponData userWeapon, Player? ownerPlayer, WeaponDetailWindowOption? option) =>
        Setup(userWeapon.weapon_id, userWeapon, ownerPlayer, option ?? new());

    [Callable] public void OnClickArousalButtonOnWeaponDataPage() => SwitchDataPage();

    [Callable]
    public void OnClickWeaponBuildupButton()
    {
        // Goes on only with the player's own weapon, and only after the lock has been sent and the
        // window has gone back.
        if (Own is { } weapon) Close(() => EnhanceDoors.GoToBuildup(weapon));
    }

    /// <summary>
    /// Unlike for units, the option decides whether the lock is shown. Training needs both the
    /// option and the home scene. The page type counts from 0, so 1 is added for the pager.
    /// </summary>
    private Task Setup(int weaponId, UserWeaponData? record, Player? owner, WeaponDetailWindowOption option) =>
        Open(new(option.baseDepth, option.depthOffset, (int)option.firstViewPageType + 1)
        {
            IsMaxLevel = option.isMaxLevelDisplay,
            IsEndless = option.isEnableLoopScroll,
            HasCloseButton = option.isCloseButtonActive,
            HasBackground = option.isBackgroundWindowActive,
            GreysUnknownForm = option.isUseArousalButtonGrayOutPrecess,
            HasFavorite = option.isShowFavoriteButton,
            HasBuildup = option.isEnableWeaponBuildup && NavigationHelper.CompareScene(SceneType.MYROOM_SCENE),
            HasArousalOnTop = option.isEnableArousalOnTopPage,
            HasDataPage = option.isEnableWeaponDataPage,
            HasArousalOnDataPage = option.isEnableArousalOnWeaponDataPage,
            OnFavorite = option.onUpdateFavoriteState,
            OnClose = option.onCloseDetailWindow,
        }, weaponId, record, owner);

    protected override int FirstFormOf(int masterId) => MasterData.Weapon[masterId].base_weapon_id;
    /// <summary>
    /// 0 when nothing follows, which ends the chain of forms.
    /// </summary>
    protected override int FormAfter(int masterId) => MasterData.GetWeaponArousalDataFormBeforeWeaponId(masterId)?.after_weapon_id ?? 0;

    /// <summary>
    /// Null, and so no fetch, when a list is there and the player's weapons aren't marked as
    /// changed.
    /// </summary>
    protected override IEnumerator? RefreshDictionary() =>
        UserData.isUpdateUserWeapon || UserData.DictionaryWeaponList is null ? DictionaryLists.FetchWeapons() : null;

    /// <summary>
    /// Until a list is there, forms count as known.
    /// </summary>
    protected override bool IsInDictionary(int masterId) =>
        UserData.DictionaryWeaponList is null || UserData.IsVestedWeapon(FirstFormOf(masterId), masterId);

    /// <summary>
    /// The highest level is shown through a temporary record with abilities, at the rarity's top
    /// level and the highest limit break but with forging level 0, and without an owner. The other
    /// way shows plain master data and needs the panel to be a WeaponStatusDisplay.
    /// </summary>
    protected override void ShowMaster(StatusDisplay<UserWeaponData, WeaponIconExtension> panel, int masterId, bool isMaxLevel)
    {
        var weapon = MasterData.Weapon[masterId];
        var (level, limitBreak) = (MasterData.Rarity[weapon.rarity_id].weapon_max_level, OnyrConst.Weapon.LimitBreak.MaxLimitBreakLevel);
        if (!isMaxLevel) ((WeaponStatusDisplay)panel).Setup(weapon);
        else panel.Setup(UserWeaponData.CreateTemporaryWithAbility(masterId, level, forgingLevel: 0, limitBreak), null);
    }
}
