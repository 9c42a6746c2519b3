namespace ONYR.UI.Utility.Battle;

// Playing back what a member tells of its unit. While that isn't there, only what changes hit points and effects is kept for it.
public sealed partial class BattlePlayerSynchroManager
{
    /// <summary>Seconds for which a skill waits. After that it would be too late to be understood.</summary>
    private const float LongestLag = 0.5f;

    public void SetDamageData(GetDamageData message, RpcMessageInfo info) => PlayAndNote(info, unit =>
    {
        unit.Damage(new()
        {
            value = message.Damage,
            isCritical = message.IsCritical,
            isGuard = message.IsGuard,
            attributeCompatibility = message.Compatibility
        }, null);
        unit.SetHp(message.Hp);
        unit.CharacterState.OnDamage();
        CountDamage(message.Damage, info.Sender);
    });

    public void SetPlayerSlipDamageData(GetPlayerSlipDamageData message, RpcMessageInfo info) =>
        PlayAndNote(info, unit => unit.SlipDamage(message.Damage, message.ColorType, isSynchro: true));

    /// <summary>Who returns tells its hit points, perhaps before its unit is here again.</summary>
    public void SetRecoveryData(GetRecoveryData message, RpcMessageInfo info)
    {
        if (GetPlayerSynchroData(info.Sender.UserId) is { } member) member.userData.hp = message.Hp;
        PlayAndNote(info, unit =>
        {
            if (message.Recovery > 0) unit.RecoveryHp(message.Recovery, isSynchro: true);
            SetHp(unit, message.Hp);
            CountHealing(message.Recovery, message.Healer);
        });
    }

    public void SetDirectPositionData(GetDirectPositionData message, RpcMessageInfo info) => Play(info, unit =>
    {
        var place = unit.Transform.Position with { X = message.Position.X, Z = message.Position.Y };
        if (unit.Synchronizer is OnyrRealtimeObjectSynchronizer synchronizer) synchronizer.SetPositionDirectly(place);
        unit.ChangeAnimationAngle(message.Angle);
    });

    public void SetStateAddData(GetStateAddData message, RpcMessageInfo info) => PlayAndNote(info, unit =>
        unit.CharacterState.Follow(MessageLimits.Hold(new StateObject
        {
            StateType = message.State,
            TotalStateTime = message.Time - info.Age,
            PotencyValue = message.Potency,
            PotencyPercentage = message.PotencyPercentage,
            ReduceEnduranceValue = message.ReduceEndurance,
            AdditionalProbability = message.Probability,
        })));

    public void SetStateInactiveData(GetStateInactiveData message, RpcMessageInfo info) => PlayAndNote(info, unit =>
    {
        if (message.IsAll) unit.CharacterState.InactiveAllState();
        else foreach (var state in message.States ?? []) unit.CharacterState.InactiveState((StateConsts.CharacterState)state);
    });

    /// <summary>It only runs on the spot: the way that it makes comes with the stream of its positions.</summary>
    public void SetAngleData(GetAngleData message, RpcMessageInfo info) => Play(info, unit =>
    {
        if (unit.IsStandardAttack) unit.ResetActionFromMove();
        unit.CurrAngle = message.Angle;
        unit.MoveForward(0, 0);
    });

    public void SetBlowData(GetBlowData message, RpcMessageInfo info) => Play(info, unit =>
    {
        unit.CurrAngle = message.Angle;
        unit.Blow(LevelDefine.DEFAULT_STAGGER_TIME, null);
    });

    public void SetDownData(GetDownData message, RpcMessageInfo info) => Play(info, unit =>
    {
        unit.CurrAngle = message.Angle;
        unit.Down(null);
    });

    public void SetUnitActionData(GetUnitActionData message, RpcMessageInfo info) => Play(info, unit =>
    {
        if (message.TargetFriend != BattlePlayerController.NoMember) unit.TargetFriend = GetSynchroPlayer(message.TargetFriend);
        if (message.AttackId == BattlePlayerController.STANDARD_ATTACK_ID) unit.Attack(message.AttackId);
        else StartRoutine(UseSkill(unit, message.AttackId));
    });

    /// <summary>
    /// What the unit did or suffered before may have begun here later than for its owner, all at once after a stall, and still run. A skill
    /// waits for the end of that: its healing counts where it is received.
    /// </summary>
    private static IEnumerator UseSkill(BattlePlayerController unit, int skill)
    {
        var waited = 0f;
        while (unit.Exists() && !unit.Attack(skill) && waited < LongestLag)
        {
            waited = unit.IsBusy && !unit.IsDead ? 0 : waited + Clock.Delta;
            yield return null;
        }
    }

    public void SetDeadData(RpcMessageInfo info) => PlayAndNote(info, unit =>
    {
        if (!unit.IsPlayingDeadAnim) unit.Dead(isSynchro: true, null, info.Sender);
    });

    public void SetContinueData(GetContinueData message, RpcMessageInfo info) => PlayAndNote(info, unit =>
    {
        unit.RescueContinueCount = message.Count;
        unit.Revival(isSynchro: true, info.Sender, RevivalType.RESCUE);
    });

    public void SetCounterAttack(GetCounterAttack message, RpcMessageInfo info) => Play(info, unit =>
    {
        if (StageManager.Instance.EnemyDictionary.TryGetValue(message.AttackerUniqueId, out var enemy))
            unit.ActionCounter(enemy.CurrentForm);
    });

    public void SetDodgeData(GetDodgeData message, RpcMessageInfo info) => Play(info, unit => unit.Dodge(message.Angle, 0, 0));
    public void SetGuardData(GetGuardData message, RpcMessageInfo info) => Play(info, unit => unit.Guard(message.Angle));
    public void SetWaitData(RpcMessageInfo info) => Play(info, unit => unit.MoveStop());
    public void SetMysteryData(RpcMessageInfo info) => Play(info, unit => unit.MysteryAttack(0, isSynchro: true));
    public void SetRigidDamageData(GetRigidDamageData message, RpcMessageInfo info) =>
        Play(info, unit => unit.RigidDamage(EffectGenerator.Known(message.HitEffectName), null));
    public void SetRescueRevival(GetRescueRevival message, RpcMessageInfo info) =>
        Play(info, unit => unit.RescueZone.SetRevivalTimeCount(message.Seconds));

    public void SetPlayerConnectionStatus(GetPlayerConnectionStatus message, RpcMessageInfo info)
    {
        if (BattleInsertUIManager.Validation())
            BattleInsertUIManager.Instance.AddPlayerConnectionStatusInsertData(info.Sender.NickName, message.Status);
    }

    /// <summary>
    /// For what changes hit points and effects: a member whose link drops before the next snapshot comes back with these.
    /// </summary>
    private void PlayAndNote(RpcMessageInfo info, Action<BattlePlayerController> act)
    {
        if (GetSynchroPlayer(info.Sender.ID) is BattlePlayerController present) Note(present);
        // Who catches up goes through the last messages twice.
        else if (early.Count < MostEarly && !early.Exists(told => told.By == info)) early.Add((info, Note));

        void Note(BattlePlayerController unit)
        {
            act(unit);
            GetPlayerSynchroData(info.Sender.UserId)?.UpdateUserData(unit);
        }
    }

    private void Play(RpcMessageInfo info, Action<BattlePlayerController> act)
    {
        if (GetSynchroPlayer(info.Sender.ID) is BattlePlayerController unit) act(unit);
    }
}
