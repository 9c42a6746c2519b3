namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit in a list: its picture in a frame, and more about it when it is held.</summary>
public sealed class UnitIconExtension : ComponentBase
{
    private UserUnitData? userUnit;
    private UnitIcon? unitIcon;

    /// <summary>Where the picture is made.</summary>
    [Authored] private SceneObject IconAnchor { get; set; } = null!;
    [Authored("frame")] private RarityFrame? RarityFrame { get; set; }
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;
    [Authored] private ButtonInteractAnimation? InteractAnimation { get; set; }

    /// <summary>What the icon's size applies to; none stands for the icon itself.</summary>
    [Authored] private SceneObject? ScalingTarget { get; set; }

    public bool IsHoldPress { get; set; }

    /// <summary>Called in place of the unit's window.</summary>
    public Action<UserUnitData>? OnExternalDetailWindow { get; set; }

    public int UnitId => unitIcon.Exists() ? unitIcon.UnitId : 0;

    /// <summary>A unit as the master data know it, at the given level and limit break.</summary>
    public void Setup(MasterUnitData masterUnit, int iconSize, int depth, int unitLevel, int unitLimitBreakLevel)
    {
        userUnit = UserUnitData.CreateTemporary(masterUnit.unit_id, unitLevel, unitLimitBreakLevel);
        if (!ScalingTarget.Exists()) ScalingTarget = SceneObject;
        ScalingTarget.Transform.LocalScale = new((float)iconSize / ThumbnailIcon.TEMPLATE_SIZE);
        if (InteractAnimation.Exists()) InteractAnimation.ComputeTweenScale();
        if (!unitIcon.Exists()) unitIcon = ObjectFactory.Icon.Create<UnitIcon>(IconAnchor)!;
        HoldButton.OnHoldPress = ShowDetail;
        unitIcon.Setup(masterUnit, ThumbnailIcon.TEMPLATE_SIZE, depth);
        if (RarityFrame.Exists()) RarityFrame.Show(masterUnit.rarity_id, ThumbnailIcon.TEMPLATE_SIZE, depth);
    }

    public void Release(bool isIconDestroy)
    {
        if (isIconDestroy && unitIcon.Exists()) unitIcon.SceneObject.Destroy();
        (unitIcon, OnExternalDetailWindow) = (null, null);
    }

    protected override void Destroyed() => Release(isIconDestroy: true);

    private void ShowDetail()
    {
        if (!IsHoldPress || userUnit is null) return;
        OnyrSound.Instance.PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.ICON_HOLD_PRESS));
        if (OnExternalDetailWindow is { } external) external(userUnit);
        else if (!NavigationHelper.IsExistTransitionObject())
            NavigationHelper.GoToWindow<UnitDetailWindow>(GoodsDetail.Of(MasterData.Unit[userUnit.unit_id]));
    }
}
