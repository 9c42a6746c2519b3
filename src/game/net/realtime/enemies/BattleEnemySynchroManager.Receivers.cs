/*
 * Applies to the local enemies what the room's messages tell of the host's decisions and of the
 * hits of members' units. A receiver finds the record by uniqueId, or the form that the news
 * concerns through GetSynchroEnemy, OnStage, OnThisField or Bearer, and then calls that form.
 * Messages also come back to their sender, so it matters what was done on sending: damage has left
 * the record's hp by then, while recovery and slip damage change it only here. The receivers of
 * staggers and holding effects write lastHold, and SetEnemyActionData reads it to decide whether
 * an attack is still followed.
 */
using CharacterKind = ONYR.UI.Utility.Battle.BattleCharacterController.CharacterControllerType;
using KnockBackData = ONYR.UI.Utility.Battle.BattleCharacterController.KnockBackData;

namespace ONYR.Network.Realtime;

// Receivers only apply, but the host's also answer a last blow with the enemy's death. A message about an enemy that this client doesn't
// have is ignored.
public sealed partial class BattleEnemySynchroManager
{
    public void SetEnemyPositionData(GetEnemyPositionData message)
    {
        foreach (var position in message.Positions)
        {
            if (GetEnemySynchroData(position.uniqueId)?.enemyController is not BattleEnemyController placed || !placed.Exists()) continue;
            // Only X and Z travel, so the height stays the local one.
            placed.synchroPosition = new(position.posX, placed.Transform.Position.Y, position.posZ);
            // The other forms get the same position, so that one which takes over later doesn't
            // start from an old place.
            foreach (var form in placed.EnemyParameter.GetTransformationControllerList()) form.synchroPosition = placed.synchroPosition;
        }
    }

    public void SetEnemyAngleData(GetEnemyAngleData message)
    {
        if (OnThisField(message.UniqueId) is not BattleEnemyController enemy) return;
        enemy.CurrAngle = message.Angle;
        enemy.MoveForward(0, 0);
    }

    public void SetEnemyWaitData(GetEnemyWaitData message)
    {
        if (OnThisField(message.UniqueId) is BattleEnemyController enemy) enemy.MoveStop();
    }

    public void SetEnemyActionData(GetEnemyActionData message)
    {
        // The shown form doesn't know this attack, so the enemy first takes the form that does.
        // The lookup below is repeated because another form may stand for the enemy afterwards.
        if (OnThisField(message.UniqueId) is BattleEnemyController shown && shown.GetAttackData(message.AttackId) is null)
            GetEnemySynchroData(message.UniqueId)!.enemyController.TakeFormWith(message.AttackId);
        if (OnThisField(message.UniqueId) is not BattleEnemyController enemy) return;
        // The host breaks it off as soon as it hears of what holds the enemy here. That happens to one attack only.
        var record = GetEnemySynchroData(message.UniqueId)!;
        // LastHold is the latest hold that the host knew of when it sent the attack. With a
        // guest's hold at 5000 here and 4200 in the message, the attack is dropped. A LastHold of
        // null compares as false, and the attack is followed.
        if (record.lastHold is { By.IsMasterClient: false } hold && message.LastHold < hold.At)
        {
            // Clearing By lets the next attack through even if it still says 4200. At stays, so
            // that an older hold arriving late can't be noted again.
            record.lastHold.By = null;
            return;
        }
        var key = BattleCharacterController.ToCharacterUniqueId((CharacterKind)message.TargetType, message.TargetUniqueId);
        // A target that isn't in the dictionary is passed on as null, and the attack still runs.
        enemy.FollowAttack(message.AttackId, message.Angle, StageManager.Instance.CharacterDictionary.GetValueOrDefault(key));
    }

    public void SetEnemyFormData(GetEnemyFormData message)
    {
        // Followed on all fields, unlike an attack, because later hits and effects depend on the
        // form.
        if (GetSynchroEnemy(message.UniqueId) is BattleEnemyController enemy) enemy.TakeForm(message.EnemyId, message.PlayStatus);
    }

    public void SetEnemyChangeTargetData(GetEnemyChangeTargetData message)
    {
        if (GetSynchroEnemy(message.UniqueId) is not { IsDead: false } enemy) return;
        // Anything but a player with an id clears the target, as does a member whose unit isn't
        // here.
        enemy.TargetChara = message is { TargetType: (int)CharacterKind.PLAYER, TargetUniqueId: { } member } ? UnitOf(member) : null;
    }

    public void SetEnemyAIData(GetEnemyAIData message)
    {
        if (GetSynchroEnemy(message.UniqueId) is { AIController: { } mind }) mind.SetCustomSharedInt(message.VariableName, message.Value);
    }

    public void SetEnemyRandomTargetAttack(GetEnemyRandomTargetAttack message)
    {
        if (GetSynchroEnemy(message.UniqueId) is not BattleEnemyController enemy) return;
        // An unknown attack, or an index below 0 or past the end, is logged instead of thrown. A
        // setting without an OccurObjectOption shoots nothing and logs nothing.
        if (enemy.GetAttackData(message.AttackId)?.AttackController is not BattleAttackController attack)
            Debug.LogError($"ランダムターゲット攻撃同期受信で、存在しないattackIdを取得 uniqueId: {message.UniqueId} attackId: {message.AttackId}");
        else if (attack.AttackSettingList.ElementAtOrDefault(message.AttackIndex) is not AttackSetting setting)
            Debug.LogError($"ランダムターゲット攻撃同期受信で、要素数を超えたattackIndexを取得 uniqueId: {message.UniqueId} attackIndex: {message.AttackIndex}");
        else if (setting.OccurObjectOption is OccurObjectOption option)
            attack.ShotToTarget(UnitOf(message.RealtimeUserId), setting, option);
    }

    public void SetEnemyCustomAttackSettingData(GetEnemyCustomAttackSettingData message)
    {
        if (GetSynchroEnemy(message.UniqueId) is BattleEnemyController enemy)
            enemy.SetCustomAttackSetting(message.AttackId, message.Setting, isSynchro: true);
    }

    public void SetEnemyDizzyData(GetEnemyDizzyData message, RpcMessageInfo info)
    {
        // A time of 0 would stand for the usual one.
        if (GetSynchroEnemy(message.UniqueId) is BattleEnemyController enemy)
            enemy.SetDizzy(Math.Max(message.DizzyTime - info.Age, float.Epsilon), isSynchro: true);
    }

    /// <summary>
    /// The sender has healed it already. The others add what it has gained: the sender's number doesn't know of the hits that are still
    /// on their way.
    /// </summary>
    public void SetEnemyRecoveryData(GetEnemyRecoveryData message, RpcMessageInfo info)
    {
        if (GetEnemySynchroData(message.UniqueId) is not { isDead: false } record
            || GetSynchroEnemy(message.UniqueId) is not BattleEnemyController enemy) return;
        // Adding the gain gives the same sum in any order. From 100, a hit of 150 and then a heal
        // of 200 go through -50 to 150, just as the heal first goes through 300.
        record.hp += message.Recovery;
        if (info.Sender.IsLocal) return;
        if (OnThisField(message.UniqueId).Exists()) enemy.RecoveryHp(message.Recovery, isSynchro: true);
        // Comes last, so that the record's number stands whatever RecoveryHp has made of it, and
        // also on a field where that was not called.
        enemy.SetHp(record.hp);
    }

    public void SetEnemySlipDamageData(GetEnemySlipDamageData message, RpcMessageInfo info)
    {
        if (GetEnemySynchroData(message.UniqueId) is not { } record
            || GetSynchroEnemy(message.UniqueId) is not BattleEnemyController enemy) return;
        enemy.SlipDamage(message.Damage, message.ColorType, isSynchro: true);
        // Taken off for the sender too, since SendEnemySlipDamageData leaves the record alone.
        record.hp -= message.Damage;
        if (enemy.IsDead && !record.isDead) SendEnemyDeadData(enemy, info.Sender.ID);
    }

    public void SetEnemyDamageData(GetEnemyDamageData message, RpcMessageInfo info)
    {
        if (GetEnemySynchroData(message.UniqueId) is not { } record || OnStage(message.UniqueId) is not BattleEnemyController enemy) return;
        // The sender's own hit was entered in the record and the totals by SendEnemyDamageData,
        // and would count twice here.
        if (!info.Sender.IsLocal)
        {
            record.hp -= message.Damage;
            var damage = new DamageData
            {
                value = message.Damage,
                isCritical = message.IsCritical,
                attributeCompatibility = message.AttributeCompatibility,
            };
            enemy.Damage(damage, UnitOf(info.Sender.ID));
            if (Totals.Exists()) Totals.AddTotalDamagePoint(message.Damage, info.Sender.UserId);
        }
        // Two hits that cross on their way may each say that some hit points are left, and together leave none.
        if ((message.Hp < 1 || enemy.IsDead) && !record.isDead) SendEnemyDeadData(enemy, info.Sender.ID);
        enemy.CharacterState.OnDamage();
    }

    public void SetEnemyDeadData(GetEnemyDeadData message)
    {
        // A record that is dead already must not end this: the host marks it when it sends the
        // message, and its enemy falls only here.
        if (GetEnemySynchroData(message.UniqueId) is not { } record || OnStage(message.UniqueId) is not BattleEnemyController enemy) return;
        (record.hp, record.isDead) = (0, true);
        StageManager.Instance.CheckOpenGate(message.UniqueId);
        // The unit of a member who has just left is gone, but what its blow has won is still everybody's.
        var killer = UnitOf(message.KillRealtimeUserId);
        enemy.Dead(isSynchro: true, killer.Exists() ? killer : StageManager.Instance.UserPlayerChara);
    }

    public void SetEnemyDamageBlowDurableData(GetEnemyDamageBlowDurableData message)
    {
        if (GetSynchroEnemy(message.UniqueId) is not BattleEnemyController enemy) return;
        // The message doesn't say which of the two is worn down, so this client's own IsUnguard
        // decides.
        if (enemy.IsUnguard) enemy.DamageDizzyDurable(message.Stagger);
        else enemy.DamageToughness(message.Stagger);
    }

    public void SetEnemyBlowData(GetEnemyBlowData message, RpcMessageInfo info)
    {
        // Noted before the checks below, because the hold must count against the host's attacks
        // even if the enemy doesn't stagger here.
        NoteHold(message.UniqueId, info);
        if (TurnedToStagger(message.UniqueId, message.Angle) is not BattleEnemyController enemy) return;
        // The stagger's own length doesn't travel.
        enemy.Blow(LevelDefine.DEFAULT_STAGGER_TIME, null);
    }

    public void SetEnemyDownData(GetEnemyDownData message, RpcMessageInfo info)
    {
        NoteHold(message.UniqueId, info);
        if (TurnedToStagger(message.UniqueId, message.Angle) is not BattleEnemyController enemy) return;
        enemy.Down(null);
    }

    public void SetEnemyKnockBackData(GetEnemyKnockBackData message)
    {
        // Not noted as a hold, so a knock-back never makes this client drop an attack.
        if (OnThisField(message.UniqueId) is BattleEnemyController enemy)
            enemy.SetKnocBbackData(MessageLimits.Hold(new KnockBackData(message.Angle, message.Speed, message.Time)));
    }

    public void SetEnemyRigidDamageData(GetEnemyRigidDamageData message)
    {
        // An enemy that is rigid already is left alone, so the hits of several members don't start
        // it anew.
        if (OnThisField(message.UniqueId) is { IsRigidFromDamage: false } enemy)
            enemy.RigidDamage(EffectGenerator.Known(message.HitEffectName), null);
    }

    /// <summary>Only the host, whose client runs the enemies, strengthens them.</summary>
    public void SetEnemyStateAddData(GetEnemyStateAddData message, RpcMessageInfo info)
    {
        if (!info.Sender.IsMasterClient && !message.StateType.IsHarmful()) return;
        // Comes before the bearer is looked up, so that the hold is noted even if the effect isn't
        // taken on.
        if (message.Holds) NoteHold(message.UniqueId, info);
        if (Bearer(message.UniqueId, message.EnemyId) is not BattleEnemyController enemy || enemy.HasShed(message.StateType)) return;
        // The time is shortened by the message's age, so 10 heard 0.5 late runs for 9.5.
        enemy.CharacterState.Follow(MessageLimits.Hold(new StateObject
        {
            StateType = message.StateType,
            TotalStateTime = message.TotalStateTime - info.Age,
            PotencyValue = message.PotencyValue,
            PotencyPercentage = message.PotencyPercentage,
            ReduceEnduranceValue = message.ReduceEnduranceValue,
            AdditionalProbability = message.AdditionalProbability,
        }));
    }

    public void SetEnemyStateInactiveData(GetEnemyStateInactiveData message)
    {
        if (Bearer(message.UniqueId, message.EnemyId) is not BattleEnemyController enemy) return;
        // With IsAllInactive the list isn't read. Without it, a null list ends nothing.
        if (message.IsAllInactive) enemy.CharacterState.InactiveAllState();
        else
            foreach (var state in message.CharacterStates ?? []) enemy.CharacterState.InactiveState((StateConsts.CharacterState)state);
    }

    public void SetEnemyAngerAccumulation(GetEnemyAngerAccumulation message)
    {
        // Amounts travel instead of totals, so those of several members add up in any order.
        if (GetSynchroEnemy(message.UniqueId) is { IsDizzy: false } enemy) enemy.EnemyParameter.AngerPoint += message.Amount;
    }

    public void SetEnemyCounterAttack(GetEnemyCounterAttack message, RpcMessageInfo info)
    {
        // The message names no target; the counter goes to the unit of whoever sent it.
        if (GetSynchroEnemy(message.UniqueId) is BattleEnemyController enemy) enemy.ActionCounter(UnitOf(info.Sender.ID));
    }

    /// <summary>A member speaks for its own unit only.</summary>
    public void SetHateData(GetHateData message, RpcMessageInfo info)
    {
        if (message.RealtimeUserId != info.Sender.ID || UnitOf(info.Sender.ID) is not BattleCharacterController unit) return;
        if (GetSynchroEnemy(message.UniqueId) is not BattleEnemyController enemy) return;
        enemy.EnemyParameter.SetHate(unit, message.Hate);
        if (Totals.Exists()) Totals.AddTotalHatePoint(message.Hate, info.Sender.UserId);
    }

    private static BigBattleDataSynchroManager Totals => BigBattleDataSynchroManager.Instance;

    /// <summary>
    /// Null when the player manager is gone or has no unit for this member. SetHateData then drops
    /// the message, and SetEnemyDeadData credits the user's own unit.
    /// </summary>
    private static BattleCharacterController? UnitOf(int realtimeUserId) =>
        BattlePlayerSynchroManager.Validation() ? BattlePlayerSynchroManager.Instance.GetSynchroPlayer(realtimeUserId) : null;

    /// <summary>The form that the enemy had last, also when that is hidden by now: hits and falls still count there.</summary>
    private static BattleEnemyController? OnStage(int uniqueId) => StageObjects.Find<BattleEnemyController>(uniqueId);

    /// <summary>
    /// Each form has its own effects. The enemy may have changed while the word was on its way, and then bears them when it changes back.
    /// </summary>
    private BattleEnemyController? Bearer(int uniqueId, int? enemyId) =>
        enemyId is { } id && GetEnemySynchroData(uniqueId)?.enemyController.GetForm(id) is BattleEnemyController form
            ? form
            : OnStage(uniqueId);

    /// <summary>For what only matters where the user can see it.</summary>
    private BattleEnemyController? OnThisField(int uniqueId) =>
        GetSynchroEnemy(uniqueId) is BattleEnemyController enemy
            && enemy.enemyData.battleFieldIndex == StageManager.Instance.currentBattleFieldIndex ? enemy : null;

    /// <summary>A dizzy enemy doesn't stagger. Who tells of it had not heard of the chance time.</summary>
    private BattleEnemyController? TurnedToStagger(int uniqueId, Vector2 angle)
    {
        // All four flags must be clear, so a second stagger during the first neither restarts it
        // nor turns the enemy.
        if (OnThisField(uniqueId) is not { IsDead: false, IsDamage: false, IsDown: false, IsDizzy: false } enemy) return null;
        enemy.CurrAngle = angle;
        return enemy;
    }
}
