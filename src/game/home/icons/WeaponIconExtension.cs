/*
 * Shows a weapon around a WeaponIcon, either an owned one through the base class's Setup and
 * ShowOwned, or one known only by its master record through the Setup here. Record tells the two
 * apart afterwards: it is null for the second kind, whose master record is kept for the detail
 * window. OpenDetail chooses its data and options by that.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed partial class WeaponIconExtension : RosterIcon<UserWeaponData, WeaponIconExtension>
{
    /// <summary>
    /// An owned Setup leaves it as it was, so it counts only while Record is null.
    /// </summary>
    private MasterWeaponData? masterWeaponData;

    [Authored] private WeaponStatusDisplay WeaponStatusDisplay { get; set; } = null!;

    public WeaponIcon? Icon { get; private set; }
    /// <summary>
    /// Goes by the picture object and not by the record: with a picture of a weapon that nobody
    /// owns it gives 0, not the dummy.
    /// </summary>
    public int UserWeaponId => Icon.Exists() ? UserId : DummyUserWeaponId;

    /// <summary>Stands for the id while the icon shows nothing. Nobody sets it at present.</summary>
    public int DummyUserWeaponId { get; set; }
    /// <summary>
    /// Read only while an owned weapon is set up, so a change shows at the next Setup.
    /// </summary>
    public bool IsShowForgingLevel { get; set; }
    public bool IsShowFavoriteButtonInDetail { get; set; } = true;

    /// <summary>What the detail window shows of a weapon that nobody owns. Nobody sets it at present.</summary>
    public WeaponDetailWindowOption? DetailWindowOption { get; set; }

    protected override ThumbnailIcon? Thumbnail => Icon;

    public WeaponIconExtension() => IsHoldPress = true;

    public void Setup(MasterWeaponData masterWeapon, int iconSize, int depth)
    {
        masterWeaponData = masterWeapon;
        PrepareUnowned(null, masterWeapon.rarity_id, iconSize, depth);
        WeaponStatusDisplay.ShowKind(masterWeapon);
        // With no id, Loaded calls OnCompleteLoad but leaves OnSetupIconState out.
        Icon!.OnCompleteLoad = () => Loaded(null);
        Icon.Setup(masterWeapon, DEFAULT_ICON_SIZE, depth);
    }

    public override void Release(bool isIconDestroy)
    {
        // Runs before Icon is cleared, since it destroys the picture through Thumbnail.
        base.Release(isIconDestroy);
        (Icon, masterWeaponData) = (null, null);
    }

    protected override void MakeThumbnail() => Icon = ObjectFactory.Icon.CreateWeaponIcon(IconAnchor)!;

    protected override bool IsEquipped(Player owner) => owner.IsEquipWeapon(UserId);

    protected override void ShowOwned(UserWeaponData record, Player? owner, int depth)
    {
        WeaponStatusDisplay.Setup(record, owner);
        ShowPlus(IsShowForgingLevel ? record.forging_level : 0);
        Icon!.OnCompleteLoad = () => Loaded(record.user_weapon_id);
        Icon.Setup(record, owner, DEFAULT_ICON_SIZE, depth);
    }

    protected override void OpenDetail()
    {
        // Before the first Setup and after Release there is no weapon to tell about.
        if (Record is null && masterWeaponData is null) return;
        var option = Record is null
            ? DetailWindowOption ?? WeaponDetailWindowOption.CreateTrainingWeaponPreset(null)
            : WeaponDetailWindowOption.CreatePlayerWeaponPreset(UpdateFavorite, OnCloseDetailWindow);
        option.isShowFavoriteButton = IsShowFavoriteButtonInDetail;
        // Buildup is only ever switched off here; on other screens the option keeps the value it
        // came with.
        if (NavigationHelper.GetCurrentScreen() is WeaponScreenBase { IsShowBuildupButtonInDetailWindow: false })
            option.isEnableWeaponBuildup = false;
        NavigationHelper.GoToWindow<WeaponDetailWindow>(new WeaponDetailWindowParameter
        {
            userWeapon = Record,
            ownerPlayer = OwnerPlayer,
            masterWeapon = Record is null ? masterWeaponData : null,
            option = option,
        });
    }
}
