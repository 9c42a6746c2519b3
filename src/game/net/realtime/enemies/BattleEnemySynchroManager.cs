namespace ONYR.Network.Realtime;

/// <summary>
/// Keeps the enemies alike on all clients of a room. The host sends what they decide, every client what its own unit does to them,
/// and the host alone says when one dies. This file has the table and the senders, the other one the receivers.
/// </summary>
public sealed partial class BattleEnemySynchroManager : SingletonComponentBase<BattleEnemySynchroManager>, IRealtimeListener
{
    private readonly List<BattleEnemyPositionSynchroData> positionSynchroDataSendList = [];
    private readonly Dictionary<int, BattleEnemyPositionSynchroData> positionSynchroDataDictionary = [];

    /// <summary>The fight is in a room, and its scene still stands.</summary>
    public static bool InRoom => StageManager.IsMulti && Validation();

    public OrderedDictionary<int, BattleEnemySynchroData> SynchroEnemyDictionary { get; } = [];

    /// <summary>In a room of one, what goes to the others in every frame need not even be written down.</summary>
    private static bool HasListeners => RealtimeNetwork.Room is { PlayerCount: > 1 };

    public void AddSynchroEnemy(BattleCharacterController enemy)
    {
        if (enemy is BattleEnemyController placed) SynchroEnemyDictionary.TryAdd(placed.TypeUniqueId, new(placed));
    }

    public BattleEnemySynchroData? GetEnemySynchroData(int uniqueId) => SynchroEnemyDictionary.GetValueOrDefault(uniqueId);

    /// <summary>The form that stands for the enemy now.</summary>
    public BattleEnemyController? GetSynchroEnemy(int uniqueId) =>
        GetEnemySynchroData(uniqueId)?.enemyController is not BattleEnemyController placed || !placed.Exists() ? null
        : placed.IsActiveAndEnabled ? placed : placed.CurrentForm;

    /// <summary>
    /// Puts a snapshot into the enemies of a client that comes back. Who has fallen here stays down, and falls for a host who has missed
    /// it.
    /// </summary>
    public void Restore(BattleData? battleData)
    {
        if (battleData?.enemyData is not { } records) return;
        foreach (var record in records)
        {
            if (GetEnemySynchroData(record.uniqueId) is not { enemyController: var enemy } known || !enemy.Exists()) continue;
            // Word of a stagger may have been lost with the link, and that of others has not come here.
            known.lastHold = (null, RealtimeNetwork.ServerTimestamp);
            // A second form that nobody else has seen comes once more, for all.
            var hasChangedUnheard = !record.isDead && enemy.TransformationData is { isTransformedOnce: true };
            if (hasChangedUnheard) enemy.TransformationData!.isTransformedOnce = false;
            if (enemy.HasFallen || hasChangedUnheard)
            {
                if (!record.isDead && !StageManager.IsAIManageOwner) SendEnemyDamageData(enemy, new() { value = record.hp }, 0);
                continue;
            }
            (known.hp, known.isDead) = (record.hp, record.isDead);
            enemy.TakeOwnForm();
            enemy.ResetAction();
            enemy.SetHp(record.hp);
            if (record.isDead) enemy.SceneObject.SetActive(false);
            enemy.HasFallen = record.isDead;
            enemy.CharacterState.ReflectSyncData(record.statusData);
            if (!record.isDead) enemy.ReflectTransformation(record.transformationEnemyID);
            foreach (var (form, effects) in enemy.EnemyParameter.GetTransformationControllerList().Zip(record.formStatusData ?? []))
                form.CharacterState.ReflectSyncData(effects);
        }
        if (ObjectInfoBoardManager.Validation()) ObjectInfoBoardManager.Instance.ResetPlayerTargetIcon();
    }

    /// <summary>
    /// The old host may have left before it answered a last blow; that enemy would stand for ever without hit points. One that was called
    /// off the field meanwhile still counts as beaten, and drops what it has.
    /// </summary>
    public void OnMasterClientSwitched(RealtimePlayer newMasterClient)
    {
        if (!newMasterClient.IsLocal || !StageManager.Validation()) return;
        var waiting =
            from entry in SynchroEnemyDictionary
            let enemy = OnStage(entry.Key)
            where enemy is { IsDead: true }
                && (!entry.Value.isDead || enemy.TransformationData is { isDeadOnce: true, battleEventData.isOccured: false })
            select enemy;
        // All are found first: the fall of one may call others off the field.
        foreach (var enemy in waiting.ToArray()) SendEnemyDeadData(enemy, newMasterClient.ID);
    }

    protected override void Frame()
    {
        if (!StageManager.IsMulti || !StageManager.IsAIManageOwner || !HasListeners || !StageManager.Validation()) return;
        positionSynchroDataSendList.Clear();
        foreach (var living in StageManager.Instance.LivingEnemyList)
        {
            if (OnThisField(living.TypeUniqueId) is not BattleEnemyController enemy) continue;
            var (id, at) = (enemy.TypeUniqueId, enemy.Transform.Position);
            if (!positionSynchroDataDictionary.TryGetValue(id, out var record) || record.posX != at.X || record.posZ != at.Z)
                positionSynchroDataDictionary[id] = record = new(id, at.X, at.Z);
            positionSynchroDataSendList.Add(record);
        }
        SendEnemyPositionData([.. positionSynchroDataSendList]);
    }

    // What the host decides

    public void SendEnemyPositionData(BattleEnemyPositionSynchroData[] synchroData) =>
        RpcManager.Send(new GetEnemyPositionData(synchroData));

    public void SendEnemyAngleData(int uniqueId, Vector2 angle)
    {
        if (HasListeners) Send(uniqueId, new GetEnemyAngleData(uniqueId, angle));
    }

    public void SendEnemyWaitData(int uniqueId) => Send(uniqueId, new GetEnemyWaitData(uniqueId));

    public void SendEnemyActionData(int uniqueId, int attackId, Vector2 angle, int targetUniqueId,
        BattleCharacterController.CharacterControllerType targetType) =>
        Send(uniqueId, new GetEnemyActionData(uniqueId, attackId, angle, targetUniqueId, (byte)targetType,
            GetEnemySynchroData(uniqueId)?.lastHold.At));

    public void SendEnemyFormData(int uniqueId, int enemyId, string? playStatus) =>
        Send(uniqueId, new GetEnemyFormData(uniqueId, enemyId, playStatus));

    public void SendEnemyChangeTargetData(int uniqueId, ITargetable? target) => Send(uniqueId, target is BattlePlayerController unit
        ? new GetEnemyChangeTargetData(uniqueId, unit.TypeUniqueId, (int)unit.ControllerType)
        : new GetEnemyChangeTargetData(uniqueId, null, null));

    public void SendEnemyAIData(int uniqueId, string variableName, int value) =>
        Send(uniqueId, new GetEnemyAIData(uniqueId, variableName, value));

    public void SendEnemyRandomTargetAttack(int uniqueId, int targetRealtimeUserId, int attackId, int attackIndex) =>
        Send(uniqueId, new GetEnemyRandomTargetAttack(uniqueId, targetRealtimeUserId, attackId, attackIndex));

    public void SendEnemyCustomAttackSettingData(int uniqueId, int attackId, OccurObjectAdditionSetting? occurObjectAdditionSetting) =>
        Send(uniqueId, new GetEnemyCustomAttackSettingData(uniqueId, attackId, occurObjectAdditionSetting));

    public void SendEnemyDizzyData(int uniqueId, float dizzyTime) => Send(uniqueId, new GetEnemyDizzyData(uniqueId, dizzyTime));
    public void SendEnemyRecoveryData(int uniqueId, int recovery, int hp) =>
        Send(uniqueId, new GetEnemyRecoveryData(uniqueId, recovery, hp));

    public void SendEnemySlipDamageData(BattleEnemyController enemy, int damage, ColorType colorType)
    {
        if (StageManager.IsMulti) Send(enemy.TypeUniqueId, new GetEnemySlipDamageData(enemy.TypeUniqueId, damage, colorType));
    }

    public void SendEnemyDeadData(BattleEnemyController enemy, int killRealtimeUserId)
    {
        if (!StageManager.IsMulti || !RealtimeNetwork.IsMasterClient || GetEnemySynchroData(enemy.TypeUniqueId) is not { } record) return;
        (record.hp, record.isDead) = (0, true);
        RpcManager.Send(new GetEnemyDeadData(killRealtimeUserId, record.uniqueId));
    }

    // What a unit's hits do

    /// <param name="hp">What the enemy has left on this client.</param>
    public void SendEnemyDamageData(BattleEnemyController enemy, DamageData damageData, int hp)
    {
        if (!StageManager.IsMulti || GetEnemySynchroData(enemy.TypeUniqueId) is not { } record) return;
        record.hp -= damageData.value;
        if (Totals.Exists()) Totals.AddTotalDamagePoint(damageData.value, RealtimeNetwork.LocalPlayer.UserId);
        RpcManager.Send(new GetEnemyDamageData(record.uniqueId, damageData.value, hp, damageData.isCritical,
            damageData.attributeCompatibility));
    }

    public void SendEnemyDamageBlowDurableData(int uniqueId, int stagger) =>
        Send(uniqueId, new GetEnemyDamageBlowDurableData(uniqueId, stagger));
    public void SendEnemyBlowData(int uniqueId, Vector2 angle) => SendHold(uniqueId, new GetEnemyBlowData(uniqueId, angle));
    public void SendEnemyDownData(int uniqueId, Vector2 angle) => SendHold(uniqueId, new GetEnemyDownData(uniqueId, angle));

    public void SendEnemyKnockBackData(int uniqueId, BattleCharacterController.KnockBackData knockBackData) =>
        Send(uniqueId, new GetEnemyKnockBackData(uniqueId, knockBackData.knockBackAngle, knockBackData.knockBackSpeed,
            knockBackData.currKnockBackTime));

    public void SendEnemyRigidDamageData(int uniqueId, string hitEffectName) =>
        Send(uniqueId, new GetEnemyRigidDamageData(uniqueId, hitEffectName));

    public void SendEnemyStateAddData(BattleEnemyController enemy, StateObject stateObject)
    {
        if (!StageManager.IsMulti || stateObject.StateType == StateConsts.CharacterState.NONE) return;
        var message = new GetEnemyStateAddData(
            enemy.TypeUniqueId, stateObject.StateType, stateObject.TotalStateTime, stateObject.PotencyValue, stateObject.PotencyPercentage,
            stateObject.ReduceEnduranceValue, stateObject.AdditionalProbability, enemy.EnemyParameter.EnemyId);
        if (message.Holds) SendHold(enemy.TypeUniqueId, message);
        else RpcManager.Send(message);
    }

    public void SendEnemyStateInactiveData(BattleEnemyController enemy, bool isAllInactive,
        List<StateConsts.CharacterState>? characterStateList)
    {
        if (StageManager.IsMulti)
            RpcManager.Send(new GetEnemyStateInactiveData(enemy.TypeUniqueId, isAllInactive,
                characterStateList?.Select(state => (int)state).ToArray(), enemy.EnemyParameter.EnemyId));
    }

    public void SendEnemyAngerAccumulation(int uniqueId, int angerAccumulation) =>
        Send(uniqueId, new GetEnemyAngerAccumulation(uniqueId, angerAccumulation));
    public void SendEnemyCounterAttack(int uniqueId) => Send(uniqueId, new GetEnemyCounterAttack(uniqueId));

    public void SendHateData(int uniqueId, int realtimeUserId, int hate)
    {
        if (!SynchroEnemyDictionary.ContainsKey(uniqueId)) return;
        if (Totals.Exists()) Totals.AddTotalHatePoint(hate, RealtimeNetwork.LocalPlayer.UserId);
        RpcManager.Send(new GetHateData(uniqueId, realtimeUserId, hate));
    }

    /// <summary>The room hears of it later than now, and after all that this client has heard.</summary>
    private void SendHold(int uniqueId, RpcMessage message)
    {
        NoteHold(uniqueId, new(RealtimeNetwork.LocalPlayer,
            Math.Max(RealtimeNetwork.ServerTimestamp, RpcManager.Instance.LastTimestamp + 1)));
        Send(uniqueId, message);
    }

    /// <summary>The host always knows its own. Another guest's may arrive here after this client's, and still be the earlier one.</summary>
    private void NoteHold(int uniqueId, RpcMessageInfo info)
    {
        if (!info.Sender.IsMasterClient && GetEnemySynchroData(uniqueId) is { } record && info.Timestamp > record.lastHold.At)
            record.lastHold = (info.Sender, info.Timestamp);
    }

    private void Send(int uniqueId, RpcMessage message)
    {
        if (SynchroEnemyDictionary.ContainsKey(uniqueId)) RpcManager.Send(message);
    }
}
