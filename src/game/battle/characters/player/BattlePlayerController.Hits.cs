/*
 * Carries a hit on a player-side unit from contact to consequence. HitEnter sorts hits by type; a
 * damaging one goes to HitDamageAction, which computes the number, has DamageAction apply and send
 * it, and then picks guard, stagger, knockback or rigid damage. Guard, Blow, Down and RigidDamage
 * let the base class act before they send, while Dead and Revival send first. Slip damage takes a
 * detour through the room, and slipDamageUnderWay bridges the gap until it lands. Revival sets up
 * again what Dead cleared, and starts a timer that the class's Frame advances.
 */
namespace ONYR.UI.Utility.Battle;

// Hits, death and revival. Only the client that decides about a unit computes them; the user's unit then announces the outcome.
public sealed partial class BattlePlayerController
{
    /// <summary>
    /// Counts up in seconds from zero; Revival resets it together with IsRevivalInvincible, and the
    /// two must change together.
    /// </summary>
    private float revivalInvincibleTimeCount;

    /// <summary>The others have been told of this slip damage; here it lands a frame later.</summary>
    private int slipDamageUnderWay;

    /// <summary>
    /// With 100 HP and slip damage of 30 sent but not yet applied, this gives 70, which is what the
    /// others arrive at. Sending the plain HP would give them back those 30. It stops at 0 when
    /// more is pending than HP is left.
    /// </summary>
    public int HpForOthers => Math.Max(Parameter.Hp - slipDamageUnderWay, 0);

    /// <summary>
    /// Empty without the status UI, so callers can loop over it without a check.
    /// </summary>
    private static List<BadgeStatusUI> Badges => BattleStatusUIManager.Validation() ? BattleStatusUIManager.Instance.BadgeStatusUIList : [];

    public override void HitEnter(BattleHitSender hitSender)
    {
        // Runs before the check on who decides, so the base handling happens on every client.
        base.HitEnter(hitSender);
        var type = hitSender.attackParameter.hitType;
        if (!Decides || IsDead || type == HitType.NONE) return;
        // A countered hit ends here: it brings no damage, no status effect and no guard.
        if (hitSender.CharaController.Exists() && CheckCounterAttack(hitSender))
        {
            ActionCounter(hitSender.CharaController);
            return;
        }
        // Comes before AddState, so that OnDamage acts on the effects the unit already had and not
        // on the one this hit brings.
        if (Hurts()) CharacterState.OnDamage();
        var guards = CheckAutoGuard(hitSender);
        // For STATE_RECOVERY the state object names what to cure, so adding it would inflict the
        // very effect that HitRecoveryStateAction is to remove.
        if (type != HitType.STATE_RECOVERY) CharacterState.AddState(hitSender.stateObject, isSyncData: true);

        // Hurts is asked again because OnDamage and AddState have run since the first time. An
        // automatic guard doesn't count while a status effect's animation plays.
        if (Hurts()) HitDamageAction(hitSender, guards && !CharacterState.IsPlayStateAnim);
        else if (type == HitType.STATE_RECOVERY) HitRecoveryStateAction(hitSender);
        else if (type == HitType.RECOVERY) HitRecoveryAction(hitSender);
        else if (type == HitType.RECOVERY_FORM_MAX_HP_RATE) HitRecoveryFromMaxHpRateAction(hitSender);
        else if (type == HitType.DAMAGE_FORM_MAX_HP_RATE) HitDamageFromMaxHpRateAction(hitSender);

        // A function and not a stored value, so that each use reads the unit's present state.
        bool Hurts() => type == HitType.DAMAGE && !IsInvincible && !CharacterState.IsSafety;
    }

    public override void HitStay(BattleHitSender hitSender)
    {
        if (!CharacterState.IsSafety) base.HitStay(hitSender);
    }

    /// <summary>Computes the damage of a hit, applies it and reacts to it.</summary>
    public void HitDamageAction(BattleHitSender hitSender, bool isGuard)
    {
        var (attacker, gimmick) = (hitSender.CharaController, hitSender.GimmickController);
        // A hit needs a gimmick or an attacker behind it. The damage formula below relies on this:
        // without a gimmick, the attacker is sure to exist.
        if (!Decides || !gimmick.Exists() && !attacker.Exists()) return;
        var isRigid = !isGuard && CheckRigidDamage(hitSender);
        var damage = gimmick.Exists()
            ? BattleParameterCalculate.GetGimmickDamage(hitSender, (GimmickDataBase)gimmick.objectBaseData!, this, isGuard)
            : BattleParameterCalculate.GetDamage(hitSender, attacker!, this, isGuard);
        var gaugeGain = BattleParameterCalculate.GetMysteryUpPointWithDamageReceive(hitSender, attacker, this);
        if (!isGuard && !IsNpc && damage.value >= 1) Speak(VoiceCategory.SecondCategory.DAMAGE);
        // Rigid damage isn't applied here; it travels with the gauge gain into RigidDamage at the
        // end of this method.
        if (!isRigid) DamageAction(damage, gaugeGain, null);
        // The trap is told only whether the hit did damage: 1 for any amount above 0, else 0.
        if (gimmick is ActionGimmickController { IsDamage: true } trap)
            trap.DamageReplacementTypeEvent(damage.value > 0 ? 1 : 0, trap.objectBaseData!.uniqueId, this);
        // Asked after DamageAction, so a unit that this hit has killed neither guards, staggers
        // nor gets pushed.
        if (IsDead || IsRigidFromDamage) return;

        var hit = hitSender.attackParameter;
        if (isGuard) Guard(SourceOf(hitSender));
        // Stagger does more than answer: it uses up toughness and may start Down or Blow. A
        // guarded hit skips it and so costs no toughness here.
        var isStaggered = !isGuard && Stagger(hit, SourceOf(hitSender));
        // A hit with a knockback distance of 2 moves the unit only if it staggered or the hit
        // forces it; a distance of 0 never does.
        if (hit.knockbackDistance > 0 && (isStaggered || hit.knockbackForce))
            KnockBack(hit.knockbackDistance, GetKnockBackAngle(hitSender));
        if (isRigid) RigidDamage(hitSender.HitEffectNameList.FirstOrDefault() ?? "", new(damage, gaugeGain, attacker));
    }

    /// <summary>Cures the status effect that the hit names.</summary>
    public void HitRecoveryStateAction(BattleHitSender hitSender)
    {
        var state = hitSender.stateObject.StateType;
        if (state == StateConsts.CharacterState.NONE) return;
        CharacterState.InactiveState(state);
        if (Announces) Room.SendStateInactiveData(isAllInactive: false, [state]);
    }

    public override bool DamageAction(DamageData damageData, int mysteryChangePoint, BattleCharacterController? attacker)
    {
        if (!Decides) return false;
        Damage(damageData, attacker);
        UpdateMysteryGauge(mysteryChangePoint);
        // Sent after Damage, so that HpForOthers already includes this hit.
        if (Announces) Room.SendDamageData(damageData, HpForOthers);
        return true;
    }

    /// <summary>Whoever has hit a unit, the number over it shows as one that it receives.</summary>
    public override void Damage(DamageData damageData, BattleCharacterController? attacker)
    {
        if (!IsDead) base.Damage(damageData, null);
    }

    /// <summary>In a room the user's unit takes it when its own message comes back, as the others do.</summary>
    public override void SlipDamage(int damage, ColorType colorType, bool isSynchro = false)
    {
        // Settled before the check for death, or a unit that died in the meantime would keep the
        // amount pending and report too little HP after its revival.
        if (isUser && isSynchro) slipDamageUnderWay -= damage;
        if (IsDead) return;
        if (isSynchro || !IsNetworked) base.SlipDamage(damage, colorType, isSynchro);
        else if (isUser && BattlePlayerSynchroManager.Validation())
        {
            slipDamageUnderWay += damage;
            Room.SendPlayerSlipDamageData(damage, colorType);
        }
    }

    public override void RecoveryHp(int recovery, bool isSynchro = false, BattleCharacterController? attacker = null)
    {
        // A member's unit accepts only recovery that came through the room; a local call on it
        // does nothing.
        if (!Decides && !isSynchro) return;
        base.RecoveryHp(recovery, isSynchro, null);
        if (Announces) Room.SendRecoveryData(recovery, HpForOthers, MemberOf(attacker));
    }

    /// <summary>
    /// Each client picks the item up at its own time. Only that of the unit's member counts, or a hit would come before it for some.
    /// </summary>
    public void RecoveryHpFromDropItem(int recovery) => RecoveryHp(recovery);

    public override void Guard(Vector2? angle)
    {
        base.Guard(angle);
        if (Announces && !IsDead) Room.SendGuardData(angle);
    }

    public override void CancelActionFromDamage()
    {
        base.CancelActionFromDamage();
        SkeletalController.SetAnimatorBool(DodgeFlag, false);
    }

    public override void Blow(float staggerTime, Transform? attacker)
    {
        base.Blow(staggerTime, attacker);
        if (Announces && !IsDead) Room.SendBlowData(CurrAngle);
    }

    /// <summary>Nothing hits it while it lies.</summary>
    public override void Down(Transform? attacker)
    {
        base.Down(attacker);
        CurrInvincible = InvincibleKind.EscapeHit;
        StopAiming();
        if (Announces && !IsDead) Room.SendDownData(CurrAngle);
    }

    public override void RigidDamage(string hitEffectName, RigidFromDamageData? damageData)
    {
        base.RigidDamage(hitEffectName, damageData);
        // Without damage data the reaction only plays and isn't sent on.
        if (Announces && damageData is not null) Room.SendRigidDamageData(hitEffectName);
    }

    public override void Dead(bool isSynchro = false, BattleCharacterController? attacker = null, RealtimePlayer? realtimePlayer = null)
    {
        if (!Decides && !isSynchro) return;
        if (Announces)
        {
            // One that lies there again after an absence has fallen before.
            if (!isSynchro) ReportSurvival(BattleSurvivalStatus.DEAD);
            Room.SendDeadData();
        }
        base.Dead(isSynchro: false, attacker, realtimePlayer);
        ClearEnemyWatcherList();
        Speak(VoiceCategory.SecondCategory.DEAD);
        if (!isUser) return;
        foreach (var badge in Badges) badge.StopSkillGaute();
        // The method takes a change and not a new value, so emptying the gauge means subtracting
        // its maximum.
        UpdateMysteryGauge(-Parameter.MaxMysteryGauge);
        if (BigBattleManager.Validation()) BigBattleManager.Instance.OnUIAutoCloseAction?.Invoke();
    }

    /// <summary>Where a fall isn't the end, others can now help it up, and the user is offered a continue.</summary>
    public override void OnDeadEnd()
    {
        base.OnDeadEnd();
        if (!BigBattleManager.Validation()) return;
        // A single such condition among several is enough to offer neither rescue nor continue.
        if (BigBattleManager.Instance.ConditionData!.loseConditions.Any(lose =>
            lose is LoseConditionType.NONE or LoseConditionType.ANYONE_DESTRUCTION)) return;
        if (!isUser) RescueZone.ChangeActive(true);
        else if (BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.StartContinue();
    }

    public override void Revival(bool isSynchro, RealtimePlayer? realtimePlayer, RevivalType revivalType)
    {
        if (!Decides && !isSynchro) return;
        if (Announces)
        {
            ReportSurvival(BattleSurvivalStatus.LIVE);
            Room.SendContinueData(RescueContinueCount);
            if (revivalType == RevivalType.RESCUE && !isSynchro && BigBattleContinueManager.Validation())
                BigBattleContinueManager.Instance.StartRoutine(BigBattleContinueManager.Instance.ConnectStageRescueApiRoutine());
        }
        base.Revival(isSynchro, realtimePlayer, revivalType);
        // Dead emptied the list, so it is rebuilt from the enemies that aim at the unit now.
        UpdateAllEnemyWatcherList();
        SkeletalController.SetAnimatorTrigger(ActionTrigger.REVIVAL);
        PlayActionEffect(ResourceSetting.Animation.Ingame.ContinueRevivalEffectName());
        // A member's unit gets its HP from the recovery message that this same call sends on the
        // member's own client.
        if (Decides) RecoveryHp(RevivalData.GetRevivalHpGaugeValue(revivalType, Parameter), isSynchro);
        if (isUser)
        {
            UpdateMysteryGauge(RevivalData.GetRevivalMysteryValue(revivalType, Parameter));
            foreach (var badge in Badges) badge.UpdateRevivalSkillGaute(RevivalData.GetRevivalSkillGaugeValue(revivalType));
            if (BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.CloseContinue();
        }
        (IsRevivalInvincible, revivalInvincibleTimeCount) = (true, 0);
        RescueZone.ChangeActive(false);
        Speak(revivalType switch
        {
            RevivalType.CONTINUE => VoiceCategory.SecondCategory.REVIVAL,
            RevivalType.RESCUE or RevivalType.AUTO => VoiceCategory.SecondCategory.REVIVAL_RESCUE,
            _ => "",
        });
    }

    public override bool CheckChangeEffectLightweight() => !isUser && EffectGenerator.IsOtherPlayerLightweight;

    public override string GetSimpleEffectName(string effectName) =>
        EffectGenerator.Validation() && EffectGenerator.Instance.OtherPlayerLightweightDataDictionary.TryGetValue(effectName, out var light)
            ? light.simpleEffectName
            : "";

    /// <summary>The request belongs to the raid, so that hiding the unit doesn't end it.</summary>
    private static void ReportSurvival(BattleSurvivalStatus status)
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.StartRoutine(BigBattleManager.Instance.SendSurvivalStatusApi(status));
    }

    /// <summary>True when the hit uses up its toughness.</summary>
    private bool Stagger(AttackParameter hit, Transform? source)
    {
        // The order matters: a hit that is endured returns before DamageToughness and leaves the
        // toughness untouched.
        if (CheckEndure(hit.stagger) || !DamageToughness(hit.stagger)) return false;
        // Still counts as staggered, so knockback can follow, but neither Down nor Blow interrupts
        // the status effect's animation.
        if (CharacterState.IsPlayStateAnim) return true;
        if (hit.downFlag && !Parameter.DisableDown && downBlowTime > 0) Down(source);
        else Blow(hit.staggerTime, source);
        return true;
    }

    private void UpdateRevivalInvincible()
    {
        // The time doesn't run while the revival itself is still going on.
        if (!IsRevivalInvincible || IsRevival) return;
        // Compared before adding, so the protection never falls short of the limit. With a limit
        // of 1 and frames of 0.4 the count goes 0.4, 0.8, 1.2, and the fourth frame ends it.
        if (revivalInvincibleTimeCount >= LevelDefine.REVIVAL_INVINCIBLE_TIME)
            (revivalInvincibleTimeCount, IsRevivalInvincible) = (0, false);
        else revivalInvincibleTimeCount += Clock.Delta;
    }
}
