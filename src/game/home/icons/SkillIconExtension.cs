/*
 * Wraps a SkillIcon so that it answers taps and holds. Setup stores the skill and fits the
 * wrapper, then creates the picture only if there is none, so that a list can reuse it. A tap that
 * calls back passes on the picture's skill id, while the detail window is opened with the stored
 * skill.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A skill's picture that can be touched. Held, it tells about the skill.</summary>
public sealed partial class SkillIconExtension : TouchableIcon
{
    private MasterSkillData? masterSkill;
    private Action? onIconHoldPress;

    [Authored] private UIWidget IconWrapWidget { get; set; } = null!;

    public SkillIcon? Icon { get; private set; }

    /// <summary>Gets the skill's id. Nobody sets this and the next at present.</summary>
    public Action<int>? OnClickIcon { get; set; }

    public bool IsEnableEmptyIcon { get; set; }

    public SkillIconExtension() => IsHoldPress = true;

    /// <summary>
    /// Each call replaces the hold action as well: leaving it out drops the one of the previous
    /// skill, and a hold opens the detail window again.
    /// </summary>
    public void Setup(MasterSkillData masterSkill, int iconSize, int depth, bool isDragEnable = false, Action? onIconHoldPress = null)
    {
        (this.masterSkill, this.onIconHoldPress, HoldButton.IsDragEnable) = (masterSkill, onIconHoldPress, isDragEnable);
        (IconWrapWidget.Width, IconWrapWidget.Height, IconWrapWidget.Depth) = (iconSize, iconSize, depth);
        if (!Icon.Exists()) Icon = ObjectFactory.Icon.CreateSkillIcon(SceneObject)!;
        Icon.IsEnableEmptyIcon = IsEnableEmptyIcon;
        Icon.Setup(masterSkill, iconSize, depth);
    }

    public void Release(bool isIconDestroy)
    {
        // Without isIconDestroy the picture object stays in the scene and only the reference goes,
        // so the next Setup creates another.
        if (isIconDestroy && Icon.Exists()) Icon.SceneObject.Destroy();
        Icon = null;
    }

    protected override void CallBack() => OnClickIcon?.Invoke(Icon!.SkillId);

    protected override void Held()
    {
        if (onIconHoldPress is not null) onIconHoldPress();
        else base.Held();
    }

    protected override void OpenDetail() =>
        NavigationHelper.GoToWindow<SkillDetailWindow>(
            new SkillDetailWindowParameter { masterSkill = masterSkill!, disableBackKey = false });
}
