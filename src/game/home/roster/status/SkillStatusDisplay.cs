/*
 * Fills one line about a skill from its master record: texts, type sign and, where the template
 * has a root for it, an icon. The icon is made at the first Setup and reused by later ones.
 * Release destroys it, and also runs when the component itself is destroyed.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A line about a skill. It fills what its template has room for.</summary>
public sealed class SkillStatusDisplay : ComponentBase
{
    private const int COVERT_SECOND_NUM = 1000;
    private SkillIconExtension? skillIcon;

    [Authored] private Label? SkillNameLabel { get; set; }
    [Authored] private Sprite? SkillTypeSprite { get; set; }

    /// <summary>Whole seconds.</summary>
    [Authored] private Label? RecoveryTimeLabel { get; set; }
    [Authored] private Label? Explanation { get; set; }
    [Authored] private SceneObject? IconRoot { get; set; }
    [Authored] private int IconSize { get; set; } = 64;
    [Authored] private int IconDepth { get; set; }
    [Authored] private bool IsIconHoldPress { get; set; }
    [Authored] private bool IsIconClick { get; set; }

    public void Setup(MasterSkillData masterSkill)
    {
        SkillNameLabel.Write(masterSkill.name);
        SkillTypeSprite.Show(ImageResourceSetting.Skill.GetSkillTypeSpriteName(masterSkill.magic_flag));
        // Without a parameter row the whole quotient is null, which writes an empty text instead
        // of failing.
        RecoveryTimeLabel.Write($"{MasterData.GetSkillParameterFromSkillId(masterSkill.skill_id)?.recovery_time / COVERT_SECOND_NUM}");
        Explanation.Write(masterSkill.explanation1);
        if (!IconRoot.Exists()) return;
        if (!skillIcon.Exists()) skillIcon = ObjectFactory.Icon.CreateSkillIconExtension(IconRoot)!;
        (skillIcon.IsHoldPress, skillIcon.IsEnableClick) = (IsIconHoldPress, IsIconClick);
        // The sound cue is switched together with the click, so an icon that takes no clicks does
        // not sound like one that does.
        skillIcon.GetComponent<UIPlaySoundCue>()!.Enabled = IsIconClick;
        skillIcon.SetClickAction((int)UnitIconClickActionType.OPEN_DETAIL);
        skillIcon.Setup(masterSkill, IconSize, IconDepth);
    }

    public void Release()
    {
        if (skillIcon.Exists()) skillIcon.SceneObject.Destroy();
        // Forgetting the icon lets a later Setup make a new one, and a second Release find nothing
        // to destroy.
        skillIcon = null;
    }

    protected override void Destroyed() => Release();
}
