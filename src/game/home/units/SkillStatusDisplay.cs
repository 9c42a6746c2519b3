/*
 * Fills a panel with one skill's name, type, recovery time, explanation and icon. Setup takes the
 * texts from the given row and looks up the recovery time by skill id. Release gives the icon up
 * and runs again from Destroyed.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A line about a skill. It fills what its template has room for.</summary>
public sealed class SkillStatusDisplay : ComponentBase
{
    private const int COVERT_SECOND_NUM = 1000;

    [Authored] private Label? SkillNameLabel { get; set; }
    [Authored] private Sprite? SkillTypeSprite { get; set; }

    /// <summary>Whole seconds.</summary>
    [Authored] private Label? RecoveryTimeLabel { get; set; }
    [Authored] private Label? Explanation { get; set; }
    [Authored] private TextureLoader? Icon { get; set; }

    public void Setup(MasterSkillData masterSkill)
    {
        SkillNameLabel.Show(masterSkill.name);
        SkillTypeSprite.Show(ImageResourceSetting.Skill.GetSkillTypeSpriteName(masterSkill.magic_flag));
        // The stored time is divided by 1000. A skill with no parameter row yields null, which
        // prints as an empty text.
        RecoveryTimeLabel.Show($"{MasterData.GetSkillParameterFromSkillId(masterSkill.skill_id)?.recovery_time / COVERT_SECOND_NUM}");
        Explanation.Show(masterSkill.explanation1);
        Icon.Show(ImageResourceSetting.Arms.Skill.GetSkillBattleThumbTextureName(masterSkill.skill_icon_id));
    }

    public void Release()
    {
        if (Icon.Exists()) Icon.Release();
    }

    protected override void Destroyed() => Release();
}
