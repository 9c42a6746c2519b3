/*
 * Turns a hit on an enemy into its consequences and settles which client carries them out.
 * HitEnter sorts the hit by type and passes it to the state, damage, recovery and anger methods,
 * while CheckEnableHit and Decides hold back what another client has to count. HitDamageAction
 * takes the hit points, then wears down toughness, which leads to stagger and knock-back. In
 * chance time, opened by SetUnguard, stagger eats up DizzyDurableValue instead, until SetDizzy
 * stops the enemy and UpdateDizzy counts towards FinishDizzy. Results are announced through Room.
 */
namespace ONYR.UI.Utility.Battle;

// What hits do to an enemy: damage, stagger, hate, anger, and the chance time in which it is dizzy.
public sealed partial class BattleEnemyController
{
    /// <summary>What it loses when it gets dizzy or changes its form.</summary>
    private static ReadOnlySpan<StateConsts.CharacterState> FleetingStates =>
    [
        StateConsts.CharacterState.BUFF_ALL, StateConsts.CharacterState.PARALYSIS, StateConsts.CharacterState.FREEZE,
        StateConsts.CharacterState.ANGER, StateConsts.CharacterState.BARRIER_DIVISION_ENEMY,
    ];

    /// <summary>
    /// Both in seconds: how long the present dizziness lasts, and how much of that has passed.
    /// </summary>
    private float dizzyTime, dizzyTimeCount;

    /// <summary>
    /// While false, SetDizzy does nothing, and FinishDizzy does no more than clear the flag and the
    /// count.
    /// </summary>
    public bool CanDizzy { get; set; }
    /// <summary>
    /// While true, DamageToughness and AngerAccumulate refuse their work. SetDizzy sets it as its
    /// last step, after the running action has been cancelled.
    /// </summary>
    public bool IsDizzy { get; set; }

    /// <summary>It is catching its breath after a big attack, and enough stagger now makes it dizzy.</summary>
    public bool IsUnguard { get; set; }

    /// <summary>A member's hits count on that member's client only, and those of an ally without a player on the deciding one.</summary>
    public bool CheckEnableHit(BattleHitSender hitSender) =>
        hitSender.CharaController is not BattlePlayerController { isUser: false } other || other.IsNpc && StageManager.IsAIManageOwner;

    public override void HitEnter(BattleHitSender hitSender)
    {
        if (!hitSender.CharaController.Exists()) return;
        var attacker = hitSender.CharaController;
        base.HitEnter(hitSender);
        // A counter uses the hit up: no hate, state, damage or anger comes of it, though the base
        // class has already seen it.
        if (CheckCounterAttack(hitSender))
        {
            ActionCounter(attacker);
            return;
        }
        var type = hitSender.attackParameter.hitType;
        // An invincible enemy isn't hurt, but the hit can still bring hate and states. A hit that
        // hurts without counting here gets as far as OnDamage, and its damage is left to the
        // client where it counts.
        var (hurts, counts, isUnit) =
            (type == HitType.DAMAGE && !IsInvincible, CheckEnableHit(hitSender), attacker is BattlePlayerController);
        if (hurts) CharacterState.OnDamage();
        if (counts && isUnit && hitSender.AttackData is { HitHateFlag: true } attack)
        {
            // Added up as long, so that the sum can't overflow before it is capped. ShareOf rounds
            // up: an attack worth 10 at a share of 0.25 brings 3, so four such hits bring 12.
            var hate = (long)EnemyParameter.GetHate(attacker) + ShareOf(attack.Hate, hitSender);
            EnemyParameter.SetHate(attacker, (int)Math.Min(hate, BattleParameterCalculate.MAX_HATE));
        }
        if (isUnit) HitStateFromPlayer(hitSender);
        else HitStateFromEnemy(hitSender);

        if (hurts && counts) HitDamageAction(hitSender);
        else if (type == HitType.RECOVERY) HitRecoveryAction(hitSender);
        else if (type == HitType.STATE_RECOVERY && isUnit) HitInactiveStateFromPlayer(hitSender);
        else if (type == HitType.STATE_RECOVERY) HitInactiveStateFromEnemy(hitSender);
        if (counts) AngerAccumulate(hitSender);
    }

    /// <summary>
    /// For units the client on which the hit counts decides about states; for other attackers, in
    /// the method below, it is the deciding client.
    /// </summary>
    public void HitStateFromPlayer(BattleHitSender hitSender) => GiveState(hitSender, CheckEnableHit(hitSender));
    public void HitStateFromEnemy(BattleHitSender hitSender) => GiveState(hitSender, Decides);
    public void HitInactiveStateFromPlayer(BattleHitSender hitSender) => CureState(hitSender, CheckEnableHit(hitSender));
    public void HitInactiveStateFromEnemy(BattleHitSender hitSender) => CureState(hitSender, Decides);

    public void HitDamageAction(BattleHitSender hitSender)
    {
        var (attacker, hit) = (hitSender.CharaController!, hitSender.attackParameter);
        // Asked before any damage is dealt, because the answer chooses the way: a rigid hit
        // doesn't lose its hit points here but hands damage and gain to RigidDamage further down.
        var isRigid = CheckRigidDamage(hitSender);
        var damage = BattleParameterCalculate.GetDamage(hitSender, attacker, this, isGuard: false);
        damage.value = EnemyParameter.Suffer(damage.value);
        var gain = BattleParameterCalculate.GetMysteryUpPointWithDamage(hitSender, attacker, this);
        if (!isRigid) DamageAction(damage, gain, attacker);
        // The damage just dealt may have killed it. One that is dead, down or already rigid takes
        // no stagger, push or shake.
        if (IsDead || IsDown || IsRigidFromDamage) return;

        var isStaggered = hit.stagger >= 1 && WearDown(hit.stagger);
        // During the motion of a status effect the stagger isn't played, but isStaggered still
        // lets the knock-back through.
        if (isStaggered && !CharacterState.IsPlayStateAnim) Stagger(hitSender);
        // Without knockbackForce a push needs broken toughness: a hit with distance 2 and stagger
        // 0 moves nothing.
        if (hit.knockbackDistance > 0 && (hit.knockbackForce || isStaggered))
        {
            var knockBack = KnockBack(hit.knockbackDistance, GetKnockBackAngle(hitSender));
            // The deciding client's positions reach the others anyway.
            if (InRoom && !Decides) Room.SendEnemyKnockBackData(TypeUniqueId, knockBack);
        }
        if (isRigid) RigidDamage(hitSender.HitEffectNameList is [var effect, ..] ? effect : "", new(damage, gain, attacker));
        StartObjectShake(hitSender.Transform);
    }

    public override bool DamageAction(DamageData damageData, int mysteryChangePoint, BattleCharacterController? attacker)
    {
        if (!base.DamageAction(damageData, mysteryChangePoint, attacker)) return false;
        Damage(damageData, attacker);
        // A caller without an attacker must pass 0 points, as the attacker is used unchecked here.
        if (mysteryChangePoint != 0) attacker!.UpdateMysteryGauge(mysteryChangePoint);
        // Sent after Damage, so that the message carries the hit points that are left.
        if (InRoom) Room.SendEnemyDamageData(this, damageData, Parameter.Hp);
        return true;
    }

    public override void Damage(DamageData damageData, BattleCharacterController? attacker)
    {
        if (IsDead) return;
        // The first damage wakes an enemy that hasn't noticed anybody: the attacker gets
        // INITIAL_HATE as the whole amount, not on top of the old one, and becomes what it has
        // discovered.
        if (EnemyTargeting is { IsDiscovery: false } && attacker.Exists())
        {
            EnemyParameter.SetHate(attacker, BattleParameterCalculate.INITIAL_HATE);
            EnemyTargeting.SetDiscovery(attacker as ITargetable);
        }
        base.Damage(damageData, attacker);
    }

    /// <summary>In a room it lands on all clients alike, when the deciding client's message arrives.</summary>
    public override void SlipDamage(int damage, ColorType colorType, bool isSynchro = false)
    {
        if (IsDead) return;
        // In a room an unsynchronised call takes no hit points here; at most it sends the message.
        if (isSynchro || !StageManager.IsMulti) base.SlipDamage(damage, colorType, isSynchro);
        else if (Announces) Room.SendEnemySlipDamageData(this, damage, colorType);
    }

    /// <summary>In a room the deciding client heals it, and the others as they hear of that.</summary>
    public override void RecoveryHp(int recovery, bool isSynchro = false, BattleCharacterController? attacker = null)
    {
        // In a room the deciding client accepts the unsynchronised call and a copy the
        // synchronised one. The other two cases stop here, or one recovery would be applied twice.
        if (IsDead || StageManager.IsMulti && Decides == isSynchro) return;
        var before = Parameter.Hp;
        base.RecoveryHp(recovery, isSynchro);
        // Sends what was really gained: from 950 to 1000 that is 50, however much was asked for.
        if (Announces && Parameter.Hp > before) Room.SendEnemyRecoveryData(TypeUniqueId, Parameter.Hp - before, Parameter.Hp);
    }

    public override void RigidDamage(string hitEffectName, RigidFromDamageData? damageData)
    {
        base.RigidDamage(hitEffectName, damageData);
        // A call without damage data stays local and isn't passed on.
        if (InRoom && damageData is not null) Room.SendEnemyRigidDamageData(TypeUniqueId, hitEffectName);
    }

    /// <summary>Goes on with a knock-back that another client has started.</summary>
    public void SetKnocBbackData(KnockBackData knockBackData)
    {
        // Overwrites a knock-back that is still running, and sends nothing, so the push doesn't
        // echo between clients.
        if (IsDead) return;
        (knockBackAngle, knockBackSpeed, currKnockBackTime) = knockBackData;
        IsKnockBack = true;
    }

    public override bool DamageToughness(int stagger) => !IsDizzy && base.DamageToughness(stagger);

    public override void CancelActionFromDamage()
    {
        base.CancelActionFromDamage();
        // Drops an attack that FollowAttack has put on hold. FollowOn keeps its own copy before it
        // calls this, so the attack that it is about to start survives.
        told = null;
        ReleaseTargetIcon();
        ChangeAttackActive(false, resetHitObject: true);
    }

    public void AngerAccumulate(BattleHitSender hitSender)
    {
        var isDamage = hitSender.attackParameter.hitType == HitType.DAMAGE;
        // Invincibility keeps out the anger of damage hits, not that of other types.
        if (!EnemyParameter.AngerFlag || IsDizzy || isDamage && IsInvincible || hitSender.AttackData is not { } attack) return;
        // Hits that deal no damage bring the full value instead of a share.
        var amount = isDamage ? ShareOf(attack.AngerAccumulationValue, hitSender) : attack.AngerAccumulationValue;
        var before = EnemyParameter.AngerPoint;
        EnemyParameter.AngerPoint += amount;
        if (InRoom && EnemyParameter.AngerPoint != before) Room.SendEnemyAngerAccumulation(TypeUniqueId, amount);
    }

    // Chance time

    public void SetUnguard()
    {
        // Without a current attack of this type nothing changes, and chance time doesn't open.
        if (CurrAttackData is not BattleAttackData attack) return;
        var isAlone = BigBattleManager.Validation() && BigBattleManager.Instance.IsSoloBattle;
        // In a solo battle the value is divided: 300 with a correction of 2 would leave 150 to
        // wear down.
        EnemyParameter.DizzyDurableValue = attack.DizzyDurableValue / (isAlone ? LevelDefine.SOLO_DIZZY_CORRECTION : 1);
        Debug.Log($"チャンスタイム削り値セット：{attack.DizzyDurableValue} 補正後：{EnemyParameter.DizzyDurableValue}");
        IsUnguard = true;
    }

    public void ResetUnguard() => IsUnguard = false;

    public void DamageDizzyDurable(int amount)
    {
        if (!IsUnguard) return;
        EnemyParameter.DizzyDurableValue -= amount;
        // The length comes from the attack still running, in milliseconds: 5000 gives 5 seconds.
        // Once that attack is gone, an empty value no longer makes it dizzy.
        if (EnemyParameter.DizzyDurableValue <= 0 && CurrAttackData is BattleAttackData attack)
            SetDizzy(attack.DizzyTime * 0.001f, isSynchro: false);
    }

    public void SetDizzy(float time, bool isSynchro)
    {
        if (!CanDizzy || IsDead) return;
        // Set before the check of who decides, so a copy that still waits for the message holds
        // back its objects too.
        IsCancelOccurObject = true;
        if (!Decides && !isSynchro) return;
        (dizzyTime, dizzyTimeCount) = (time > 0 ? time : LevelDefine.DEFAULT_DIZZY_ACTION_TIME, 0);
        // Sends the time after the default has been filled in, so the others get the same length.
        if (Announces) Room.SendEnemyDizzyData(TypeUniqueId, dizzyTime);
        CancelActionFromDamage();
        CalmDown();
        // An end trigger still pending from before could cut the new motion short.
        SkeletalController.ResetAnimationTrigger(ActionTrigger.DIZZY_END);
        SkeletalController.SetAnimatorTrigger(ActionTrigger.DIZZY_START);
        if (BattleChanceTimeManager.Validation()) BattleChanceTimeManager.Instance.StartChanceTimeUI();
        IsDizzy = true;
    }

    public void UpdateDizzy()
    {
        if (!IsDizzy) return;
        // Compares before it adds, so the end comes one call after the time is reached: with 1
        // second and steps of 0.4 the count goes to 0.4, 0.8 and 1.2, and the fourth call
        // finishes.
        if (dizzyTimeCount >= dizzyTime) FinishDizzy();
        else dizzyTimeCount += Clock.Delta;
    }

    public void FinishDizzy()
    {
        (dizzyTimeCount, IsDizzy) = (0, false);
        // Flag and count are cleared even for a dead enemy, but its action and motion are left
        // alone.
        if (!CanDizzy || IsDead) return;
        IsCancelOccurObject = false;
        ResetAction();
        ReleaseTargetIcon();
        SkeletalController.SetAnimatorTrigger(ActionTrigger.DIZZY_END);
    }

    /// <summary>A hit of a combo or a volley brings its share of what the whole attack is worth.</summary>
    private static int ShareOf(int amount, BattleHitSender hitSender) =>
        (int)MathF.Ceiling(amount * (hitSender.attackParameter.damageCoefficient * BattleParameterCalculate.CORRECTION_COEFFICIENT));

    /// <summary>True when the stagger has broken its toughness.</summary>
    private bool WearDown(int stagger)
    {
        // Outside chance time an enemy that endures the hit loses no toughness and nothing is
        // sent. In chance time endurance isn't asked and toughness stays whole, so the result is
        // false: of 50 durability, a stagger of 30 leaves 20, and a second one makes it dizzy.
        if (!IsUnguard && CheckEndure(stagger)) return false;
        var isBroken = !IsUnguard && DamageToughness(stagger);
        // Before chance time is announced, so that the others take it off the same thing.
        if (InRoom) Room.SendEnemyDamageBlowDurableData(TypeUniqueId, stagger);
        DamageDizzyDurable(stagger);
        return isBroken;
    }

    private void Stagger(BattleHitSender hitSender)
    {
        // Falls down only if the hit can do that, the enemy allows it and it has a time for lying
        // down; otherwise it is a plain blow.
        if (hitSender.attackParameter.downFlag && !Parameter.DisableDown && downBlowTime > 0)
        {
            Down(SourceOf(hitSender));
            if (InRoom) Room.SendEnemyDownData(TypeUniqueId, CurrAngle);
        }
        else
        {
            Blow(hitSender.attackParameter.staggerTime, SourceOf(hitSender));
            if (InRoom) Room.SendEnemyBlowData(TypeUniqueId, CurrAngle);
        }
    }

    private void GiveState(BattleHitSender hitSender, bool isDecidedHere)
    {
        // The state object of a STATE_RECOVERY hit names what to cure, so it must not be added.
        if (isDecidedHere && hitSender.attackParameter.hitType != HitType.STATE_RECOVERY)
            CharacterState.AddState(hitSender.stateObject, isSyncData: true);
    }

    private void CureState(BattleHitSender hitSender, bool isDecidedHere)
    {
        var state = hitSender.stateObject.StateType;
        if (!isDecidedHere || state == StateConsts.CharacterState.NONE) return;
        CharacterState.InactiveState(state);
        if (InRoom) Room.SendEnemyStateInactiveData(this, isAllInactive: false, [state]);
    }

    private void CalmDown()
    {
        // Also runs when the form changes, before the next form takes over endurance and hit
        // points.
        foreach (var state in FleetingStates) CharacterState.InactiveState(state);
        EnemyParameter.AngerPoint = 0;
    }

    /// <summary>An attack may have hidden whom it is after; an attack that is broken off never takes that back.</summary>
    private void ReleaseTargetIcon()
    {
        if (StageManager.Validation()) StageManager.Instance.ExecuteRemoveDisplayEnemyTargetIcon(this);
    }
}
