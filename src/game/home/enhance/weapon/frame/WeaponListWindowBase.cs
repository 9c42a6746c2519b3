namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A workshop window with a list of the player's weapons, and a rule that says which of them can be chosen.</summary>
public abstract class WeaponListWindowBase<TScreen, TParameter> : WeaponWindowBase<TScreen, TParameter>
    where TScreen : WeaponScreenBase where TParameter : WeaponWindowParameterBase
{
    private Dictionary<int, bool>? canSelectUserWeaponDic;

    protected int selectWeaponId;

    [Authored] protected WeaponListPagerController WeaponListPagerController { get; private set; } = null!;

    /// <summary>Shown while there is no weapon to list, and while there is one, whatever the filter lets through.</summary>
    [Authored] private SceneObject? NotExistWeaponLabel { get; set; }
    [Authored] private SceneObject[] DisplaySwitchObjects { get; set; } = [];

    protected bool HasWeapons { get; private set; }

    /// <summary>Whether any of the listed weapons can be chosen.</summary>
    protected bool HasChoice { get; private set; }
    protected virtual int StartSelectUserWeaponId => windowParameter?.BaseUserWeaponId ?? 0;

    protected override IEnumerable<InfomationSwitchAnimationController?> Animations =>
        base.Animations.Append(WeaponListPagerController.AnimationCtrl);

    /// <summary>Whether the workshop takes the weapon at all, for an arousal or anything else.</summary>
    public static bool CanArousalWeapon(UserWeaponData userWeapon) => EnhancementRules.IsWorkable(userWeapon);

    /// <summary>False for all while the window is closed.</summary>
    public bool CanSelectUserWeapon(int userWeaponId)
    {
        if (userWeaponId == 0 || canSelectUserWeaponDic is null) return false;
        if (!canSelectUserWeaponDic.ContainsKey(userWeaponId)) UpdateCanSelectFlag(userWeaponId);
        return canSelectUserWeaponDic[userWeaponId];
    }

    public void UpdateCanSelectFlag(int userWeaponId)
    {
        if (userWeaponId != 0) canSelectUserWeaponDic?[userWeaponId] = CanSelectUserWeaponRequirement(userWeaponId);
    }

    protected abstract Task? OnWeaponListWindowActive();

    protected abstract Task? OnWeaponListWindowInactive();

    protected virtual void OnClickWeaponIcon(WeaponIconExtension icon) { }

    protected virtual void OnChangePage() { }

    protected virtual void OnCompleteLoadIcon(WeaponIconExtension icon) { }

    protected virtual void OnSetupIconState(WeaponIconExtension icon, int userWeaponId) { }

    protected virtual void OnUpdateFavorite(WeaponIconExtension icon) { }

    protected virtual UserWeaponData[] CreateWeaponList() => [.. Player.WeaponDataList!.Except(RemoveWeaponList())];

    protected virtual UserWeaponData[] RemoveWeaponList() => [];

    protected virtual bool CanSelectUserWeaponRequirement(int userWeaponId) => true;

    /// <summary>An icon gets its state before its picture has come, so that it never takes a tap that it should refuse.</summary>
    protected override Task? OnWeaponWindowActive()
    {
        var (pager, weapons) = (WeaponListPagerController, CreateWeaponList());
        (canSelectUserWeaponDic, HasWeapons) = ([], weapons.Length > 0);
        HasChoice = weapons.Any(weapon => CanSelectUserWeapon(weapon.user_weapon_id));
        (pager.OnClickIcon, pager.OnCompleteLoadIcon) = (OnClickWeaponIcon, OnCompleteLoadIcon);
        pager.OnFillIcon = icon => OnSetupIconState(icon, icon.UserWeaponId);
        pager.OnUpdateFavorite = icon =>
        {
            UpdateCanSelectFlag(icon.UserWeaponId);
            OnUpdateFavorite(icon);
        };
        pager.OnChangePage = OnChangePage;
        NotExistWeaponLabel.SetShown(!HasWeapons);
        foreach (var part in DisplaySwitchObjects) part.SetActive(HasWeapons);
        selectWeaponId = CanSelectUserWeapon(StartSelectUserWeaponId) ? StartSelectUserWeaponId : 0;
        pager.Setup(weapons, Player, selectWeaponId, displayPageNum: 1);
        return OnWeaponListWindowActive();
    }

    protected override Task? OnWeaponWindowInactive() => Lifecycle.Chain(OnWeaponListWindowInactive()).OnEnd(() =>
    {
        WeaponListPagerController.Release();
        (canSelectUserWeaponDic, selectWeaponId) = (null, 0);
    });
}
