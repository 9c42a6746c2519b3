namespace ONYR.UI.Scenes.Myroom;

public sealed partial class SkillIcon : PictureIcon
{
    public int SkillId { get; private set; }

    /// <summary>Nobody reads it at present.</summary>
    public bool IsEnableEmptyIcon { get; set; } = true;

    protected override void OnEnabled() => IsReturnActive = true;

    public void Setup(MasterSkillData? masterSkill, int iconSize, int depth)
    {
        SkillId = masterSkill?.skill_id ?? 0;
        Show(masterSkill is null ? null
            : ImageResourceSetting.Arms.Skill.GetSkillBattleThumbTextureName(masterSkill.skill_icon_id), iconSize, depth);
    }
}
