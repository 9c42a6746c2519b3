namespace ONYR.UI.Scenes.Myroom;

/// <summary>A unit or weapon in a list or panel: its picture in a frame, with marks for in use and locked, and one of its values.</summary>
public abstract partial class RosterIcon<TRecord, TSelf> : TouchableIcon where TRecord : class where TSelf : RosterIcon<TRecord, TSelf>
{
    public const int DEFAULT_ICON_SIZE = ThumbnailIcon.TEMPLATE_SIZE;
    private const int MarksDepth = 3;
    private (UIWidget Widget, int Depth)[]? marks;
    private int plusLevel;

    [Authored] protected SceneObject IconAnchor { get; private set; } = null!;
    [Authored("frame")] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private SceneObject MarksRoot { get; set; } = null!;
    [Authored] private SceneObject EquipIconObj { get; set; } = null!;
    [Authored] private SceneObject LockIconObject { get; set; } = null!;
    [Authored] private IconStatusController IconStatusCtrl { get; set; } = null!;

    /// <summary>How often a unit's limit was broken, or a weapon forged.</summary>
    [Authored] private Label PlusLabel { get; set; } = null!;
    [Authored] private List<UIWidget> GrayOutList { get; set; } = [];
    [Authored] private ButtonInteractAnimation InteractAnimation { get; set; } = null!;

    public TRecord? Record { get; private set; }
    public Player? OwnerPlayer { get; private set; }
    public int UserId => Record is null ? 0 : Kind.IdOf(Record);
    public int IconSize { get; set; } = 120;
    public bool IsFavoriteIcon { get; set; }
    public bool IsMainEquipStatus { get; set; } = true;
    public bool IsDisplayLoadingIcon { get; set; } = true;
    public Colour EquipmentStateColor { get; set; } = new(0.5f, 0.5f, 0.5f);
    public IconConst.OnClickSEType OnClickSEType { get; set; }
    public bool IsEnableInteractAnim { get => InteractAnimation.IsEnableInteract; set => InteractAnimation.IsEnableInteract = value; }

    public bool IsStatus
    {
        get;
        set
        {
            field = value;
            IconStatusCtrl.IsActiveStatusDisplay(value);
            ShowPlus(plusLevel);
        }
    }

    public IconAvailableLevel AvailableLevel
    {
        get;
        set => (field, IsEnableInteractAnim) = (value, value != IconAvailableLevel.INVALID);
    }

    public Action<TSelf>? OnClickIcon { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action<TSelf>? OnHoldPressIcon { get; set; }

    public Action<TSelf>? OnCompleteLoad { get; set; }

    /// <summary>Called when the picture has come, with the owner's id of the thing, or the master id of a unit that nobody owns.</summary>
    public Action<TSelf, int>? OnSetupIconState { get; set; }
    public Action<TSelf>? OnUpdateFavorite { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? OnCloseDetailWindow { get; set; }

    protected static Belongings<TRecord> Kind => Belongings<TRecord>.Kind;

    /// <summary>Whether it is marked while one of its owner's decks holds it.</summary>
    protected bool MarksEquipment { get; set; }

    protected abstract ThumbnailIcon? Thumbnail { get; }

    /// <summary>Takes over what a list or panel wants of its icons.</summary>
    public virtual void Apply(IconSettingData setting)
    {
        (IsEnableClick, IsHoldPress, IsFavoriteIcon, MarksEquipment) =
            (setting.isClick, setting.isHoldPress, setting.isFavoriteIcon, setting.isEquipIcon);
        (IsMainEquipStatus, IsDisplayLoadingIcon, EquipmentStateColor) =
            (setting.isMainEquipStatus, setting.isDisplayLoadingIcon, setting.equipmentStateColor);
        IsStatus = setting.isStatus;
    }

    /// <summary>A size of 0 keeps the size that it has.</summary>
    public void Setup(TRecord? record, Player? ownerPlayer, int iconSize, int depth)
    {
        if (record is null) return;
        (Record, OwnerPlayer) = (record, ownerPlayer);
        Prepare(Kind.TraitsOf(record).Rarity, iconSize, depth);
        SwitchFavoriteIconState(Kind.Favorite(record));
        if (MarksEquipment) SwitchEquipIconState(ownerPlayer is not null && IsEquipped(ownerPlayer));
        ShowOwned(record, ownerPlayer, depth);
    }

    public virtual void Release(bool isIconDestroy)
    {
        if (isIconDestroy && Thumbnail.Exists()) Thumbnail.SceneObject.Destroy();
        (Record, OwnerPlayer) = (null, null);
    }

    public void SwitchStatus(StatusKind statusKind)
    {
        IconStatusCtrl.IsActiveStatusDisplay(IsStatus);
        if (IsStatus) IconStatusCtrl.SwitchStatus(statusKind, IsMainEquipStatus);
    }

    public void SwitchFavoriteIconState(bool isFavorite) => LockIconObject.SetActive(IsFavoriteIcon && isFavorite);

    public void SwitchEquipIconState(bool isEquip)
    {
        EquipIconObj.SetActive(isEquip);
        // Whether it can be chosen also decides whether it shrinks under a finger, which is to stay as it was.
        var isAnimated = IsEnableInteractAnim;
        (AvailableLevel, IsEnableInteractAnim) = (isEquip ? IconAvailableLevel.UNAVAILABLE : IconAvailableLevel.AVAILABLE, isAnimated);
        SetIconColor(isEquip ? EquipmentStateColor : Colour.White);
    }

    public void SetIconColor(Colour color)
    {
        if (Thumbnail.Exists()) Thumbnail.SetColor(color);
        foreach (var widget in GrayOutList) widget.Colour = color;
    }

    protected abstract bool IsEquipped(Player owner);
    protected abstract void ShowOwned(TRecord record, Player? owner, int depth);
    protected abstract void MakeThumbnail();

    /// <summary>Sets the icon up for what nobody owns: it has a stand-in record at most, and no marks.</summary>
    protected void PrepareUnowned(TRecord? standIn, int rarityId, int iconSize, int depth)
    {
        (Record, OwnerPlayer) = (standIn, null);
        Prepare(rarityId, iconSize, depth);
        SwitchFavoriteIconState(false);
        ShowPlus(0);
    }

    protected void ShowPlus(int level)
    {
        (plusLevel, PlusLabel.Text) = (level, $"+{level}");
        PlusLabel.SceneObject.SetActive(level > 0 && IsStatus);
    }

    protected void Loaded(int? id)
    {
        OnCompleteLoad?.Invoke((TSelf)this);
        if (id is { } known) OnSetupIconState?.Invoke((TSelf)this, known);
    }

    protected void UpdateFavorite(bool isFavorite)
    {
        if (!this.Exists()) return;
        SwitchFavoriteIconState(isFavorite);
        OnUpdateFavorite?.Invoke((TSelf)this);
    }

    protected override void CallBack()
    {
        if (OnClickIcon is null) return;
        if (OnClickSEType != IconConst.OnClickSEType.NONE)
            OnyrSound.Instance.PlaySE(OnClickSEType == IconConst.OnClickSEType.SELECT ? OutGameSEKind.ICON_SELECT : OutGameSEKind.DECISION);
        OnClickIcon((TSelf)this);
    }

    protected override void Held()
    {
        ShowDetail();
        OnHoldPressIcon?.Invoke((TSelf)this);
    }

    protected virtual void ShowDetail() => TryOpenDetail();

    private void Prepare(int rarityId, int iconSize, int depth)
    {
        if (iconSize != 0) IconSize = iconSize;
        Transform.LocalScale = new((float)IconSize / DEFAULT_ICON_SIZE);
        InteractAnimation.ComputeTweenScale();
        IsEnableInteractAnim = IsEnableClick;
        if (!Thumbnail.Exists()) MakeThumbnail();
        Thumbnail!.IsDisplayLoadingIcon = IsDisplayLoadingIcon;
        RarityFrame.Show(rarityId, DEFAULT_ICON_SIZE, depth);
        // An icon on a hidden tab is set up before it has ever been active.
        marks ??= [.. MarksRoot.GetComponentsInChildren<UIWidget>(includeInactive: true).Select(widget => (widget, widget.Depth))];
        foreach (var (widget, own) in marks) widget.Depth = depth + MarksDepth + own;
    }
}
