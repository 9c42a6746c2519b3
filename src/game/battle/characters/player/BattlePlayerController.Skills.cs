namespace ONYR.UI.Utility.Battle;

// The standard attack, the skills and the special move: when each may begin, and which may break off which.
public sealed partial class BattlePlayerController
{
    /// <summary>It holds a skill's weapon, or none yet.</summary>
    private bool isNeedResetWeaponParts;

    /// <summary>The standard attack is one of them.</summary>
    public List<BattleSkillData> SkillDataList { get; private set; } = [];
    public BattleSkillData? StandardAttackData { get; set; }

    /// <summary>The one that it began last; it stays when that is over.</summary>
    public BattleSkillData? CurrSkillData { get; set; }

    public override IAttackData? CurrAttackData
    {
        get => CurrSkillData;
        set => CurrSkillData = value as BattleSkillData;
    }

    public bool IsStandardAttack => CurrSkillData is { IsStandardAttack: true } && IsAttack;

    /// <summary>The current attack has come to where its next step, or a run, may follow.</summary>
    public bool EnableCombo =>
        CurrSkillData?.SkillController is BattleSkillController { EnableCombo: true };

    public override IAttackData? GetAttackData(int attackId) => FindSkill(attackId);
    public bool CanUseSkill(int actionSkillId) => FindSkill(actionSkillId) is { CanUse: true };
    public void SetSkillCanUse(int actionSkillId, bool canUse) => FindSkill(actionSkillId)?.CanUse = canUse;

    /// <summary>The user's tap. Nobody attacks out of a safe place.</summary>
    public void StandardAttack()
    {
        if (StageManager.Validation() && StageManager.Instance.UserPlayerChara is BattleCharacterController user
            && user.CharacterState.IsSafety) return;
        Attack(STANDARD_ATTACK_ID);
    }

    /// <summary>Begins a skill, or the standard attack or its next step. False when it can't just now.</summary>
    /// <param name="attackID">The slot: 0 for the standard attack.</param>
    public override bool Attack(int attackID)
    {
        if (!base.Attack(attackID) || FindSkill(attackID) is not { SkillController: BattleSkillController controller } skill) return false;
        if (!controller.SceneObject.ActiveInHierarchy || isUser && !MakeWayFor(skill)) return false;

        if (CurrSkillData is not { IsStandardAttack: true }) StopActionEffectAll();
        if (Announces) Room.SendUnitActionData(attackID, MemberOf(TargetFriend));
        if (skill.IsSkillAttack) BeginSkill(skill, controller);
        if (!skill.HitHateFlag) CalcHate(skill.Hate);
        SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, true);
        (CurrSkillData, currAttackID) = (skill, attackID);
        if (!activeAttackControllerList.Contains(controller)) activeAttackControllerList.Add(controller);
        controller.SetAnimatorTrigger(ActionTrigger.ATTACK);
        return true;
    }

    public void CancelSkill(int actionSkillId)
    {
        if (FindSkill(actionSkillId)?.SkillController is not BattleSkillController controller) return;
        ResetAnimationSpeed();
        SkeletalController.ChangeCharacterActive(true);
        StopActionEffectAll();
        ResetFieldColliderLayer();
        controller.InactiveHitObject();
        // Hiding it takes its animator back to the beginning.
        controller.IsActive = false;
        StandbyAttack(controller);
        controller.IsActive = true;
    }

    /// <summary>Whether what it is doing may be broken off for a dodge or the special move.</summary>
    public bool CheckCancelAction()
    {
        if (IsAttack) return CurrSkillData?.SkillController is not BattleSkillController attack || attack.CanAttackCancel;
        if (IsDodge) return SkeletalController.CanDodgeCancel;
        return !IsMysteryAttack || !MysteryData.Exists() || MysteryData.CanMysteryCancel;
    }

    /// <summary>Answers a hit that has landed in its counter window.</summary>
    public void ActionCounter(BattleCharacterController attacker)
    {
        if (CurrSkillData?.SkillController is BattleSkillController controller) controller.SetAnimatorTrigger(ActionTrigger.ATTACK);
        IsCounter = IsPerfectCounter = false;
        TargetChara = attacker;
        if (!attacker.Exists()) return;
        ChangeAnimationAngle(AngleTo(attacker.Transform));
        if (Announces && attacker.objectBaseData is { } placed) Room.SendCounterAttack(placed.uniqueId);
    }

    public override bool MysteryAttack(int amount = -1, bool isSynchro = false)
    {
        if (!isSynchro && !CheckCancelAction() || !base.MysteryAttack(amount, isSynchro)) return false;
        Speak(VoiceCategory.SecondCategory.MYSTERY);
        if (Announces) Room.SendMysteryData();
        if (MysteryData!.AttackData is { HitHateFlag: false } attack) CalcHate(attack.Hate);
        BreakOffSkills();
        SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, false);
        CurrInvincible = InvincibleKind.EscapeHit;
        return true;
    }

    public override void MysteryAttackEnd()
    {
        base.MysteryAttackEnd();
        CurrInvincible = InvincibleKind.None;
    }

    public override void UpdateMysteryGauge(int amount)
    {
        if (Decides) base.UpdateMysteryGauge(amount);
    }

    /// <summary>Draws the hate of all enemies of the field. In a room each client does so for its own user alone.</summary>
    public void CalcHate(int hate)
    {
        if (hate == 0 || !StageManager.Validation() || StageManager.IsMulti && !isUser) return;
        var field = StageManager.Instance.currentBattleFieldIndex;
        foreach (var living in StageManager.Instance.LivingEnemyList)
            if (living.CurrentForm is BattleEnemyController enemy && enemy.enemyData?.battleFieldIndex == field)
                enemy.EnemyParameter.SetHate(this, Math.Min(enemy.EnemyParameter.GetHate(this) + hate, BattleParameterCalculate.MAX_HATE));
    }

    public void PlaySkillVoice(BattleSkillData skill)
    {
        if (skill.SkillActionType < 1) return;
        BattleUserCharacterVoice.Play(PlayerParameter.UnitID, skill.SkillActionType switch
        {
            91 => VoiceCategory.SecondCategory.ATTACK_SKILL,
            92 => VoiceCategory.SecondCategory.SUPPORT_SKILL,
            _ => "",
        });
    }

    /// <summary>A skill that is switched off can't be begun.</summary>
    public void ChangeSkillActive(bool active, bool resetHitObject)
    {
        foreach (var skill in SkillDataList)
        {
            if (skill.SkillController is not BattleSkillController controller) continue;
            if (resetHitObject) controller.InactiveHitObject();
            controller.IsActive = active;
        }
    }

    public void ChangePartsToStandardAttack()
    {
        if (!isNeedResetWeaponParts || StandardAttackData?.partData is not SkeletonFigure weapon) return;
        SkeletalController.ChangeParts(weapon);
        isNeedResetWeaponParts = false;
    }

    private void SetupSkills(List<BattleSkillData> skills)
    {
        isNeedResetWeaponParts = true;
        SkillDataList = [.. skills];
        foreach (var skill in SkillDataList)
        {
            if (skill.partData.Exists()) skill.partData.Transform.ResetFrame(WeaponPartObjRoot);
            if (skill.SkillController is BattleSkillController controller)
            {
                controller.Setup(this, skill);
                controller.Transform.ResetFrame(WeaponControllerRoot);
                CanTargetFriend |= controller.IsTargetFriend;
            }
            if (skill.IsStandardAttack) StandardAttackData = skill;
        }
        (currAttackID, CurrSkillData) = (STANDARD_ATTACK_ID, null);
    }

    private BattleSkillData? FindSkill(int actionSkillId)
    {
        foreach (var skill in SkillDataList)
            if (skill.ActionSkillID == actionSkillId) return skill;
        return null;
    }

    /// <summary>A skill cuts the combo short, and another skill once that allows it. The combo never cuts a skill short.</summary>
    private bool MakeWayFor(BattleSkillData next)
    {
        if (next.IsSkillAttack && !next.CanUse) return false;
        if (!IsAttack || CurrSkillData is not { } current) return true;
        if (next.IsStandardAttack) return current.IsStandardAttack;
        if (current.IsSkillAttack && !CheckCancelAction()) return false;
        CancelSkill(current.ActionSkillID);
        return true;
    }

    private void BeginSkill(BattleSkillData skill, BattleSkillController controller)
    {
        if (isUser)
        {
            PlayerParameter.BlowInvalidValue = LevelDefine.SKILL_ATTACK_BLOW_INVALID_VALUE;
            PlaySkillVoice(skill);
        }
        ShowEffect(controller.GetCommonEffectName());
        if (!skill.partData.Exists()) return;
        if (!isNeedResetWeaponParts || skill != CurrSkillData) SkeletalController.ChangeParts(skill.partData);
        isNeedResetWeaponParts = true;
    }

    /// <summary>None of them will come to its end, so none is waited for any more.</summary>
    private void BreakOffSkills()
    {
        ChangeSkillActive(false, resetHitObject: true);
        activeAttackControllerList.Clear();
    }

    private void ReadySkills()
    {
        ChangePartsToStandardAttack();
        ChangeSkillActive(true, resetHitObject: false);
    }
}
