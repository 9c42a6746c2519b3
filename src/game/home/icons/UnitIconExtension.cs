/*
 * Shows a unit with its status and limit-break level around a UnitIcon. For an owned unit the base
 * class's Setup prepares frame, picture and marks and then calls ShowOwned here; the Setup for a
 * master record goes through PrepareUnowned instead. Both then start the picture, whose completion
 * comes back through Loaded. The picture gets the default size whatever size was asked for,
 * because the base class scales the whole icon.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed partial class UnitIconExtension : RosterIcon<UserUnitData, UnitIconExtension>
{
    [Authored] private UnitStatusDisplay UnitStatusDisplay { get; set; } = null!;

    public UnitIcon? Icon { get; private set; }
    public int UnitId => Icon.Exists() ? Icon.UnitId : 0;
    public bool IsLimitbreakLevel
    {
        get;
        set
        {
            // The label follows at once from the record on show; without a record the level counts
            // as 0, which hides it.
            field = value;
            SetupLimitBreakLabel(Record?.limit_break_level ?? 0);
        }
    }

    public UnitDetailWindowOption? DetailWindowOption { get; set; }

    /// <summary>Called on a hold in place of the detail window.</summary>
    public Action<UserUnitData>? OnExternalDetailWindow { get; set; }

    public bool IsEquipIcon
    {
        get => MarksEquipment;
        // Marks or unmarks the icon at once, without asking the decks. While it is true, the next
        // Setup of an owned unit decides anew by IsEquipped; while it is false, Setup leaves the
        // mark alone.
        set => SwitchEquipIconState(MarksEquipment = value);
    }

    protected override ThumbnailIcon? Thumbnail => Icon;

    public override void Apply(IconSettingData setting)
    {
        IsLimitbreakLevel = setting.isLimitBreakLevel;
        base.Apply(setting);
    }

    /// <summary>For a unit that nobody owns. The two levels only go into the record that stands in for its own.</summary>
    public void Setup(MasterUnitData masterUnit, int iconSize, int depth, int unitLevel, int unitLimitBreakLevel)
    {
        // Has to come first, since it creates the Icon used below if there is none.
        PrepareUnowned(UserUnitData.CreateTemporary(masterUnit.unit_id, unitLevel, unitLimitBreakLevel), masterUnit.rarity_id,
            iconSize, depth);
        UnitStatusDisplay.ShowKind(masterUnit);
        // Set before Icon.Setup, because a picture that is already pooled calls back inside that
        // call.
        Icon!.OnLoadComplete = _ => Loaded(masterUnit.unit_id);
        Icon.Setup(masterUnit, DEFAULT_ICON_SIZE, depth);
    }

    /// <summary>
    /// A level of 3 shows as +3 only while both IsLimitbreakLevel and IsStatus are on.
    /// </summary>
    public void SetupLimitBreakLabel(int limitBreakLevel) => ShowPlus(IsLimitbreakLevel ? limitBreakLevel : 0);

    public override void Release(bool isIconDestroy)
    {
        // The base class reaches the picture through Thumbnail, which reads Icon, so Icon may be
        // cleared only afterwards.
        base.Release(isIconDestroy);
        (Icon, OnExternalDetailWindow) = (null, null);
    }

    protected override void MakeThumbnail() => Icon = ObjectFactory.Icon.CreateUnitIcon(IconAnchor)!;

    protected override bool IsEquipped(Player owner) => owner.IsEquipUnit(UserId);

    protected override void ShowOwned(UserUnitData record, Player? owner, int depth)
    {
        UnitStatusDisplay.Setup(record, owner, isSelect: true);
        SetupLimitBreakLabel(record.limit_break_level);
        Icon!.OnLoadComplete = _ => Loaded(record.user_unit_id);
        Icon.Setup(record, owner, DEFAULT_ICON_SIZE, depth);
    }

    protected override void ShowDetail()
    {
        // Only a hold comes this way; a tap that opens the detail goes straight to TryOpenDetail
        // and passes the external action by.
        if (OnExternalDetailWindow is { } external) external(Record!);
        else base.ShowDetail();
    }

    protected override void OpenDetail() => NavigationHelper.GoToWindow<UnitDetailWindow>(new UnitDetailWindowParameter
    {
        userUnit = Record,
        ownerPlayer = OwnerPlayer,
        option = DetailWindowOption ?? UnitDetailWindowOption.CreatePlayerUnitPreset(UpdateFavorite, OnCloseDetailWindow),
    });
}
