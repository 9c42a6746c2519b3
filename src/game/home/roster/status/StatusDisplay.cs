/*
 * Shows the level, limit break, values and icon of one record, as the common part of panels for
 * different record types. ShowOwned does this for an owned record: it takes the icon, sets it up,
 * gets the record's view from Belongings and writes the figures through ShowValues. A derived
 * class can also call TakeIcon and ShowValues apart, for something that nobody owns. One icon is
 * kept from one Setup to the next until Release, which also runs on destruction. Callbacks and
 * icon settings must be in place before the icon is taken.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A panel about one unit or weapon. Every part is optional: it fills what its template has.</summary>
public abstract class StatusDisplay<TRecord, TIcon> : ComponentBase where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    [Authored] protected LevelDisplayData LevelDisplayData { get; private set; } = new();
    [Authored] private LevelDisplayData LimitBreakLevelDisplayData { get; set; } = new();
    [Authored] private LimitBreakLevelDisplay? LimitBreakDisplay { get; set; }

    /// <summary>The values as main equipment, and in a sub slot.</summary>
    [Authored] protected StatusLabel StatusLabel { get; private set; } = new();
    [Authored] private StatusLabel SubStatusLabel { get; set; } = new();
    [Authored] protected Sprite? RarityIcon { get; private set; }
    [Authored] protected List<AbilityDisplayData> MainAbilityDisplayList { get; private set; } = [];
    [Authored] protected AbilityDisplayData SubAbilityDisplay { get; private set; } = new();

    /// <summary>Where its icon is made, unless the template brings one.</summary>
    [Authored] private SceneObject? IconAnchor { get; set; }
    [Authored] private TIcon? PreservedIcon { get; set; }
    [Authored] protected IconSettingData IconSettingData { get; private set; } = new();
    [Authored] private UnitIconClickActionType IconActionType { get; set; } = UnitIconClickActionType.CALL_BACK;

    /// <summary>What nobody owns is shown at its highest level, not its first.</summary>
    [Authored] public bool IsLevelMaxStatus { get; set; }
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    public TIcon? Icon { get; private set; }
    public Action<TIcon>? OnClickIcon { get; set; }
    public Action<TIcon>? OnUpdateFavoriteState { get; set; }

    /// <summary>Values need the server's constants. A tip has no labels for them, and may be shown before those have come.</summary>
    protected bool ShowsValues =>
        StatusLabel.HpLabel.Exists() || LevelDisplayData.LevelLabel.Exists() || LevelDisplayData.LevelAndMaxLevelLabel.Exists();

    public abstract void Setup(TRecord? record, Player? ownerPlayer);

    public void DisplayEmptyStatus()
    {
        StatusLabel.SetStatus(0, 0, 0, 0);
        SubStatusLabel.SetStatus(0, 0, 0, 0);
        foreach (var line in MainAbilityDisplayList) line.SetDisplayData("", true);
        SubAbilityDisplay.DisplayEmptyAbilityObject();
    }

    public virtual void Release()
    {
        // Only an icon made here is destroyed. One that came with the template stays, and the next
        // TakeIcon finds it again through PreservedIcon.
        if (Icon.Exists() && Icon != PreservedIcon) Icon.SceneObject.Destroy();
        Icon = null;
    }

    protected override void Destroyed() => Release();

    /// <summary>
    /// The view is returned so that a derived class can show more of it without having it made a
    /// second time.
    /// </summary>
    protected ClientEquipmentData<TRecord> ShowOwned(TRecord record, Player? owner)
    {
        if (TakeIcon() is TIcon icon)
        {
            icon.Setup(record, owner, IconSettingData.iconSize, IconSettingData.iconDepth);
            icon.SwitchStatus(IconSettingData.statusKind);
        }
        var view = Belongings<TRecord>.Kind.ViewOf(record, owner);
        ShowValues(view);
        return view;
    }

    protected void ShowValues(ClientEquipmentData<TRecord> view)
    {
        LevelDisplayData.SetLevel(view.Level, view.MaxLevel);
        LimitBreakLevelDisplayData.SetLevel(view.LimitBreakLevel, 0);
        if (LimitBreakDisplay.Exists()) LimitBreakDisplay.Setup(view.LimitBreakLevel);
        StatusLabel.SetStatus(view.Status);
        SubStatusLabel.SetStatus(view.SubEquipStatus);
    }

    protected TIcon? TakeIcon()
    {
        // An icon at hand is kept. Otherwise the template's own comes first, then a new one at the
        // anchor; with neither, the caller gets null and has to go on without an icon.
        if (!Icon.Exists()) Icon = PreservedIcon.Exists() ? PreservedIcon
            : IconAnchor.Exists() ? ObjectFactory.Icon.Create<TIcon>(IconAnchor) : null;
        if (!Icon.Exists()) return null;
        // Applied at each call, also to a kept icon, because the icon holds its own references to
        // the callbacks: one that is replaced on the panel reaches the icon only when it is taken
        // again.
        Icon.Apply(IconSettingData);
        Icon.SetClickAction((int)IconActionType);
        Icon.OnClickSEType = IconConst.OnClickSEType.DECISION;
        (Icon.OnClickIcon, Icon.OnUpdateFavorite) = (OnClickIcon, OnUpdateFavoriteState);
        return Icon;
    }

    protected void RestartAnimation()
    {
        if (AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
    }
}
