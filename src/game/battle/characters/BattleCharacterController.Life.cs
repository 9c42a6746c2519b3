/*
 * Changes a character's hit points and takes it into death and back. Each change goes through
 * SetHp, which tells the listeners of ChangeHpEvent, and death is read from the number itself:
 * below 1 is dead. Damage and SlipDamage end in Dead once that holds. Dead switches off its
 * colliders and shots, and Revival switches them back.
 */
namespace ONYR.UI.Utility.Battle;

// Its hit points, its death and its revival.
public abstract partial class BattleCharacterController
{
    public void SetHp(int hp)
    {
        Parameter.Hp = hp;
        ChangeHpEvent?.Invoke(Parameter);
    }

    /// <summary>
    /// The hit points fall first, so DamageStartEvent and the death check see the new value: 30
    /// less 30 leaves 0, and Dead follows. In testMode only the number and the event come.
    /// </summary>
    public virtual void Damage(DamageData damageData, BattleCharacterController? attacker)
    {
        if (!testMode) SetHp(Parameter.Hp - damageData.value);
        var colour = damageData.isGuard ? ColorType.CustomGray : this is BattlePlayerController ? ColorType.CustomRed : ColorType.White;
        if (HitUIManager.Validation())
            HitUIManager.Instance.ShowDamagePoint(attacker, HeadTransform.Position, BodyTransform.Position, colour, damageData);
        DamageStartEvent?.Invoke(this, damageData.value);
        if (IsDead) Dead(attacker: attacker);
    }

    /// <summary>Damage over time.</summary>
    public virtual void SlipDamage(int damage, ColorType colorType, bool isSynchro = false)
    {
        if (!testMode) SetHp(Parameter.Hp - damage);
        if (HitUIManager.Validation()) HitUIManager.Instance.ShowDamagePoint(HeadTransform.Position, colorType, damage);
        DamageStartEvent?.Invoke(this, damage);
        if (IsDead) Dead();
    }

    public virtual void RecoveryHp(int recovery, bool isSynchro = false, BattleCharacterController? attacker = null)
    {
        if (!testMode) SetHp(Parameter.Hp + recovery);
        RecoveryHpEvent?.Invoke(this, recovery);
        if (HitUIManager.Validation()) HitUIManager.Instance.ShowHealDamagePoint(HeadTransform.Position, ColorType.CustomGreen, recovery);
    }

    /// <summary>Applies damage that this client has computed. False when it isn't this client's to apply.</summary>
    public virtual bool DamageAction(DamageData damageData, int mysteryChangePoint, BattleCharacterController? attacker) =>
        attacker.Exists();

    /// <summary>
    /// Names no attacker. The base DamageAction takes no hit points, so a loss depends on an
    /// override.
    /// </summary>
    public virtual void HitDamageFromMaxHpRateAction(BattleHitSender hitSender) =>
        DamageAction(new() { value = BattleParameterCalculate.GetDamageFromMaxHpRate(hitSender, this) }, 0, null);

    public virtual void HitRecoveryAction(BattleHitSender hitSender)
    {
        // The amount is worked out from the healer too, so without one nothing is healed.
        if (hitSender.CharaController is BattleCharacterController healer && healer.Exists())
            RecoveryHp(BattleParameterCalculate.GetRecovery(hitSender, healer, this), attacker: healer);
    }

    public virtual void HitRecoveryFromMaxHpRateAction(BattleHitSender hitSender) =>
        RecoveryHp(BattleParameterCalculate.GetRecoveryFromMaxHpRate(hitSender, this), attacker: hitSender.CharaController);

    /// <summary>
    /// Can run more than once for one death: OnWait calls it again while the hit points are below
    /// 1, and DeadStartEvent is then raised again.
    /// </summary>
    public virtual void Dead(bool isSynchro = false, BattleCharacterController? attacker = null, RealtimePlayer? realtimePlayer = null)
    {
        if (!IsDead) SetHp(0);
        // Has to come before the colliders are switched off, because ResetAction enables the
        // blocking one again.
        CancelActionFromDamage();
        ResetAnimationSpeed();
        // Ends a freeze without DelayDamage, so damage still held back by a rigid hit is dropped.
        rigidFromDamageType = RigidFromDamageType.NONE;
        DeadStartEvent?.Invoke(this);
        SetFieldColliderLayerToStaticBody();
        MovableObjectController.SceneObject.SetActive(false);
        HitReceiver.SceneObject.SetActive(false);
        IsCancelOccurObjectForDeath = true;
        // A reaction still waiting in the animator could otherwise interrupt the fall.
        ResetTargetAnyStateActionTrigger([ActionTrigger.DAMAGE, ActionTrigger.DOWN, ActionTrigger.GUARD]);
        SkeletalController.SetAnimatorBoolOn(ActionTrigger.DEAD);
        IsPlayingDeadAnim = true;
    }

    /// <summary>Makes it part of the fight again; it gives no hit points.</summary>
    public virtual void Revival(bool isSynchro, RealtimePlayer? realtimePlayer, RevivalType revivalType)
    {
        // The hit points must be above 0 before the body next waits, or OnWait sends it back into
        // Dead.
        SkeletalController.SetAnimatorBoolOff(ActionTrigger.DEAD);
        IsCancelOccurObjectForDeath = IsPlayingDeadAnim = false;
        HitReceiver.SceneObject.SetActive(true);
        ResetFieldColliderLayer();
        MovableObjectController.SceneObject.SetActive(true);
        RevivalStartEvent?.Invoke(this);
    }

    public void ResetTargetAnyStateActionTrigger(List<string> actionTriggerNames) =>
        actionTriggerNames.ForEach(SkeletalController.ResetAnimationTrigger);
}
