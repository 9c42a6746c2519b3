/*
 * Fills the window that describes one skill. The caller passes the skill's master data in a
 * BattleSkillDetailWindowParameter; on activation the window hands it to Setup, which looks up the
 * recharge time separately by skill id and writes three labels.
 */
using ONYR.Common.UI.Utillity.Window;

namespace ONYR.UI.Utility.Battle;

public sealed class BattleSkillDetailWindowParameter : WindowParameterBase
{
    public required MasterSkillData masterSkillData { get; init; }
}

/// <summary>A skill's name, kind, recharge time and effect.</summary>
public sealed class BattleSkillDetailWindow : BattleWindowBase
{
    public const string SKILL_TYPE_TEXT_ATTACK = "物理", SKILL_TYPE_TEXT_MAGIC = "術技";
    public const string SKILL_RECUST_TIME_TEXT = "再使用時間：", SKILL_SECONDS_TEXT = "秒";
    public const float SECONDS_CORRECTION = 1000;

    /// <summary>The plate has room for no more.</summary>
    public const int SKILL_DETAIL_TEXT_LENGTH = 20;

    [Authored] private SceneObject UiObject { get; set; } = null!;
    [Authored] private Label UiSkillNameLabel { get; set; } = null!;
    [Authored] private Label UiSkillDetailFirstLabel { get; set; } = null!;
    [Authored] private Label UiSkillDetailSecondLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        Setup(parameter);
        return null;
    }

    public void Setup(WindowParameter? parameter)
    {
        // A missing parameter, or one of another type, hides the content and leaves the labels as
        // they were.
        UiObject.SetActive(parameter is BattleSkillDetailWindowParameter);
        if (parameter is not BattleSkillDetailWindowParameter { masterSkillData: var skill }) return;
        var kind = skill.magic_flag ? SKILL_TYPE_TEXT_MAGIC : SKILL_TYPE_TEXT_ATTACK;
        // The divisor is a float, so fractions survive: 12500 gives 12.5. A skill without a
        // parameter row shows 0.
        var seconds = (MasterData.GetSkillParameterFromSkillId(skill.skill_id)?.recovery_time ?? 0) / SECONDS_CORRECTION;
        UiSkillNameLabel.Text = skill.name;
        UiSkillDetailFirstLabel.Text = $"{kind}　{SKILL_RECUST_TIME_TEXT}{seconds}{SKILL_SECONDS_TEXT}";
        // The smaller length keeps the range inside the text, as a range past the end would throw.
        UiSkillDetailSecondLabel.Text = skill.explanation2[..Math.Min(skill.explanation2.Length, SKILL_DETAIL_TEXT_LENGTH)];
    }
}
