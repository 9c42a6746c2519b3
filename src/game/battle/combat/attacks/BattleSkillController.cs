/*
 * Fills a player's attack data from the master tables and keeps the combo window of the running
 * attack. Setup picks the skill's or the weapon's table row by the slot in BattleSkillData, writes
 * the numbers into that same object and then passes it to the base class. The window has no field
 * of its own: it is the animator's "Combo" flag, which standby sets and a newly played motion
 * clears. Callable methods let animations move it in between.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Performs a player's standard attack, step by step, or one of its skills.</summary>
public sealed class BattleSkillController : BattleAttackController
{
    [Authored] public List<AttackAnimData> AnimNameWithMotionTypeList { get; set; } = [];
    [Authored, SkillCommonEffectId] public int skillCommonEffectId { get; set; } = 1;

    public BattlePlayerController? PlayerController { get; set; }

    /// <summary>The next step may follow now, or the player may run off.</summary>
    public bool EnableCombo => Animator.Exists() && Animator.GetBool("Combo");

    /// <summary>Fills the attack's numbers from the master tables.</summary>
    public void Setup(BattlePlayerController player, IAttackData attackData)
    {
        // Kept here because the motion-type methods pass the player on to PlayByMotionType.
        PlayerController = player;
        // Data of another kind goes to the base class as it came, and animationType is left alone.
        if (attackData is BattleSkillData skill)
        {
            // Slot 0 is the standard attack; any other slot, such as 2, counts as a skill.
            animationType = skill.IsSkillAttack ? AnimationType.SKILL : AnimationType.STANDARD_ATTACK;
            if (skill.IsSkillAttack) ReadSkill(skill);
            else ReadStandardAttack(skill, player.PlayerParameter.WeaponId);
        }
        // Comes last, so that the base class receives the data with its numbers already filled in.
        base.Setup(player, attackData);
    }

    public void ChangeComboEnable(bool isEnabled) => SetAnimatorBool("Combo", isEnabled);

    public string GetCommonEffectName()
    {
        var generator = BattleCharacterGenerator.Instance;
        // A missing generator or setting becomes a null list, for which CommonEffect is given the
        // first message; the second is for an id beyond the list.
        var names = generator.Exists() && generator.SkillCommonSetting.Exists() ? generator.SkillCommonSetting.commonEffectNameList : null;
        return CommonEffect(skillCommonEffectId, names,
            "スキルの共通設定を取得できません。BattleCharacterGeneratorの初期化が必要です。",
            "共通エフェクトIDが一覧の個数を超えています。一覧に存在するIDを指定して下さい。");
    }

    public override void StandbyEvent()
    {
        base.StandbyEvent();
        // Has to follow the base reset, so that standby ends with the window open and the next
        // step can start.
        ComboOn();
    }

    public override void PlaySkeletalAnimEvent(string playStatus)
    {
        base.PlaySkeletalAnimEvent(playStatus);
        // A step that has just begun must not be followed at once; the window stays shut until
        // ComboOn.
        ComboOff();
    }

    public override void PlayForceSkeletalAnimEvent(string playStatus)
    {
        base.PlayForceSkeletalAnimEvent(playStatus);
        ComboOff();
    }

    [Callable] public void ComboOn() => ChangeComboEnable(true);
    [Callable] public void ComboOff() => ChangeComboEnable(false);
    [Callable] public void PlaySkeletalAnimWithMotionType(string playStatus) => Play(playStatus, force: false);
    [Callable] public void PlayForceSkeletalAnimWithMotionType(string playStatus) => Play(playStatus, force: true);

    private void Play(string playStatus, bool force)
    {
        // Unlike the two overrides above, this shuts the window only if PlayByMotionType reports
        // true; otherwise the window stays as it was.
        if (PlayByMotionType(PlayerController, AnimNameWithMotionTypeList, playStatus, force)) ComboOff();
    }

    private static void ReadSkill(BattleSkillData data)
    {
        // Returns before anything is written, so that an id of 0 or less, or a missing table,
        // leaves the data wholly as it was.
        if (data.SkillParameterID <= 0 || MasterData.SkillParameter is null || MasterData.Skill is null || MasterData.Unit is null) return;
        // The parameter row holds the numbers and points to the skill, which adds the magic flag
        // and the action type, and to the unit.
        var row = MasterData.SkillParameter[data.SkillParameterID];
        var skill = MasterData.Skill[row.skill_id];
        (data.Power, data.CriticalProbability, data.Hate, data.HitHateFlag) =
            (row.power, row.critical_probability, row.hate, row.hit_hate_flag);
        (data.LimitDamageMin, data.LimitDamageMax) = (row.limit_damage_min, row.limit_damage_max);
        (data.AngerAccumulationValue, data.WaitTime) = (row.anger_accumulation_value, row.recovery_time);
        (data.MagicFlag, data.SkillActionType) = (skill.magic_flag, skill.skill_action_type);
        // Taken from the unit that the skill's row names, not from the weapon the player carries.
        data.WeaponKind = (WeaponKind)MasterData.Unit[row.unit_id].weapon_type_id;
    }

    private static void ReadStandardAttack(BattleSkillData data, int weaponId)
    {
        // As with skills, a missing table leaves the data untouched.
        if (MasterData.Weapon is null || MasterData.WeaponParameter is null || MasterData.DefaultAttack is null) return;
        var weapon = MasterData.Weapon[weaponId];
        // The weapon decides the standard attack. Its row fills no cool-down and no action type,
        // and the attack is set as not magic.
        var row = MasterData.DefaultAttack[weapon.default_attack_id];
        (data.Power, data.CriticalProbability, data.Hate, data.HitHateFlag) =
            (row.power, row.critical_probability, row.hate, row.hit_hate_flag);
        (data.LimitDamageMin, data.LimitDamageMax) = (row.limit_damage_min, row.limit_damage_max);
        (data.AngerAccumulationValue, data.MagicFlag) = (row.anger_accumulation_value, false);
        data.WeaponKind = (WeaponKind)weapon.weapon_type_id;
    }
}
