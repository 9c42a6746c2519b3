namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Tells the room what happens to the user's unit, plays back what the other members tell of theirs, and keeps each member's record for
/// snapshots.
/// The owner of a unit decides about it. Where units stand travels with their networked objects.
/// </summary>
public sealed partial class BattlePlayerSynchroManager : SingletonComponentBase<BattlePlayerSynchroManager>
{
    /// <summary>A unit is made within a second or two. Who never shows one can't fill the memory.</summary>
    private const int MostEarly = 200;

    /// <summary>What members have told of units that are still being made here.</summary>
    private readonly List<(RpcMessageInfo By, Action<BattlePlayerController> Act)> early = [];

    /// <summary>The units that are there, by their members' numbers in the room.</summary>
    public Dictionary<int, BattlePlayerController> SynchroPlayerDictionary { get; } = [];

    /// <summary>Everybody who has taken part, by user id.</summary>
    public Dictionary<int, BattlePlayerSynchroData> SynchroPlayerDataDictionary { get; } = [];

    /// <summary>
    /// A member who was here before gets back the hit points and effects of that time. Making the unit has taken a while, and what the
    /// member has told meanwhile is made up for.
    /// </summary>
    public void AddSynchroPlayer(int realtimeUserId, BattlePlayerController player)
    {
        SynchroPlayerDictionary[realtimeUserId] = player;
        if (player.RealtimeView is not RealtimeView { Owner.UserId: > 0 and var userId }) return;
        if (GetPlayerSynchroData(userId) is { } known)
        {
            known.realtimeUserId = realtimeUserId;
            // The own unit gets all else from the snapshot that is asked for next.
            if (player.IsUser) player.SetHp(known.userData.hp);
            else Restore(player, known.userData);
        }
        else SynchroPlayerDataDictionary[userId] =
            new() { realtimeUserId = realtimeUserId, userData = { userId = userId, hp = player.Parameter.Hp } };
        var missed = early.FindAll(told => told.By.Sender.ID == realtimeUserId);
        early.RemoveAll(missed.Contains);
        foreach (var (_, act) in missed) act(player);
    }

    public void RemoveSynchroPlayer(int realtimeUserId) => SynchroPlayerDictionary.Remove(realtimeUserId);

    public BattlePlayerController? GetSynchroPlayer(int realtimeUserId) =>
        SynchroPlayerDictionary.TryGetValue(realtimeUserId, out var player) && player.Exists() ? player : null;

    public BattlePlayerSynchroData? GetPlayerSynchroData(int userId) => SynchroPlayerDataDictionary.GetValueOrDefault(userId);

    public BattlePlayerSynchroData? GetPlayerSynchroDataFromRealtimeUserId(int realtimeUserId) =>
        SynchroPlayerDataDictionary.Values.FirstOrDefault(member => member.realtimeUserId == realtimeUserId);

    /// <summary>Takes a snapshot into the records, and leaves the units alone.</summary>
    public void ReflectSynchroData(BattleData? battleData)
    {
        foreach (var told in battleData?.userData ?? [])
        {
            // Somebody may be known only from the snapshot, and come back later.
            if (!SynchroPlayerDataDictionary.TryGetValue(told.userId, out var member))
                SynchroPlayerDataDictionary[told.userId] = member = new() { userData = { userId = told.userId } };
            if (member is not { IsCertain: false, userData: var kept }) continue;
            (kept.hp, kept.rescueContinueCount) = (told.hp, told.rescueContinueCount);
            if (told.statusData is { Length: > 0 } || !GetSynchroPlayer(member.realtimeUserId).Exists())
                kept.statusData = [.. told.statusData ?? []];
        }
    }

    /// <summary>The host's snapshot holds all that it has told itself, and what it has heard of the others until then.</summary>
    public void ForgetEarly(RealtimePlayer host, long lastTimestamp) =>
        early.RemoveAll(told => told.By.Sender == host || told.By.Timestamp <= lastTimestamp);

    /// <summary>
    /// Puts a snapshot into the units of a client that comes back. It takes the totals too, which it must know if it becomes the host.
    /// </summary>
    public void Restore(BattleData? battleData)
    {
        foreach (var told in battleData?.userData ?? [])
        {
            if (GetPlayerSynchroData(told.userId) is not { userData: var kept } member) continue;
            (kept.totalDamagePoint, kept.totalReceiveDamagePoint) = (told.totalDamagePoint, told.totalReceiveDamagePoint);
            (kept.totalRecoveryPoint, kept.totalHatePoint) = (told.totalRecoveryPoint, told.totalHatePoint);
            if (GetSynchroPlayer(member.realtimeUserId) is BattlePlayerController player) Restore(player, member.IsCertain ? kept : told);
        }
    }

    private static void Restore(BattlePlayerController player, SyncUserData last)
    {
        SetHp(player, last.hp);
        player.RescueContinueCount = last.rescueContinueCount;
        player.CharacterState.ReflectSyncData(last.statusData ?? []);
        if (player.IsDead) player.Dead(isSynchro: true);
    }

    /// <summary>
    /// Who was away, or whose unit was made anew from an old record, has not heard of that unit getting up. It would lie here while its
    /// owner fights.
    /// </summary>
    private static void SetHp(BattlePlayerController player, int hp)
    {
        player.SetHp(hp);
        if (!player.IsUser && !player.IsDead && player.IsCancelOccurObjectForDeath)
            player.Revival(isSynchro: true, null, RevivalType.RESCUE);
    }

    // What the user's unit announces

    public void SendDamageData(DamageData damageData, int hp)
    {
        NoteOwn();
        CountDamage(damageData.value, RealtimeNetwork.LocalPlayer);
        RpcManager.Send(new GetDamageData(damageData.value, hp, damageData.isCritical, damageData.isGuard,
            damageData.attributeCompatibility));
    }

    public void SendPlayerSlipDamageData(int damage, ColorType colorType)
    {
        if (StageManager.IsMulti) RpcManager.Send(new GetPlayerSlipDamageData(damage, colorType));
    }

    /// <param name="attackerRealtimeUserId">The healer's number, or -1.</param>
    public void SendRecoveryData(int recovery, int hp, int attackerRealtimeUserId)
    {
        NoteOwn();
        CountHealing(recovery, attackerRealtimeUserId);
        RpcManager.Send(new GetRecoveryData(recovery, hp, attackerRealtimeUserId));
    }

    /// <summary>Its chance says how the roll went here: 100 or 0.</summary>
    public void SendStateAddData(StateObject state)
    {
        if (state.StateType == StateConsts.CharacterState.NONE) return;
        RpcManager.Send(new GetStateAddData(
            state.StateType, state.TotalStateTime, state.PotencyValue, state.PotencyPercentage, state.ReduceEnduranceValue,
                state.AdditionalProbability));
    }

    public void SendStateInactiveData(bool isAllInactive, List<StateConsts.CharacterState>? characterStateList = null) =>
        RpcManager.Send(new GetStateInactiveData(isAllInactive, characterStateList?.Select(state => (int)state).ToArray()));

    /// <param name="targetFriendRealtimeUserId">The number of the member at whom it is aimed, or -1.</param>
    public void SendUnitActionData(int actionId, int targetFriendRealtimeUserId) =>
        RpcManager.Send(new GetUnitActionData(actionId, targetFriendRealtimeUserId));
    public void SendDirectPositionData(Vector2 position, Vector2 angle) => RpcManager.Send(new GetDirectPositionData(position, angle));
    public void SendAngleData(Vector2 angle) => RpcManager.Send(new GetAngleData(angle));
    public void SendDodgeData(Vector2 angle) => RpcManager.Send(new GetDodgeData(angle));
    public void SendBlowData(Vector2 angle) => RpcManager.Send(new GetBlowData(angle));
    public void SendDownData(Vector2 angle) => RpcManager.Send(new GetDownData(angle));
    public void SendGuardData(Vector2? angle) => RpcManager.Send(new GetGuardData(angle));
    public void SendWaitData() => RpcManager.Send(new GetWaitData());
    public void SendMysteryData() => RpcManager.Send(new GetMysteryData());
    public void SendDeadData() => RpcManager.Send(new GetDeadData());
    public void SendContinueData(int rescueContinueCount) => RpcManager.Send(new GetContinueData(rescueContinueCount));
    public void SendRigidDamageData(string hitEffectName) => RpcManager.Send(new GetRigidDamageData(hitEffectName));
    public void SendRescueRevival(float revivalTimeCount) => RpcManager.Send(new GetRescueRevival(revivalTimeCount));
    public void SendCounterAttack(int attackerUniqueId) => RpcManager.Send(new GetCounterAttack(attackerUniqueId));

    public void SendPlayerConnectionStatus(
        string playerName, BattleMemberConnectionStatus connectionStatus, RpcTarget sendTarget = RpcTarget.OTHERS) =>
        RpcManager.Send(new GetPlayerConnectionStatus(playerName, connectionStatus), sendTarget);

    /// <summary>Its last word may get lost with its link.</summary>
    private void NoteOwn() => GetPlayerSynchroData(RealtimeNetwork.LocalPlayer.UserId)?.UpdateUserData();

    /// <summary>Tells how the own unit stands, without a change.</summary>
    public void SendHp()
    {
        if (StageManager.Instance.UserPlayerChara is BattlePlayerController own)
            RpcManager.Send(new GetRecoveryData(0, own.HpForOthers, BattlePlayerController.NoMember));
    }

    /// <summary>
    /// The others have made the unit of one who returns anew, and the last blows before the absence may never have reached them.
    /// </summary>
    public void SendReturn(string playerName)
    {
        SendPlayerConnectionStatus(playerName, BattleMemberConnectionStatus.CONNECTING);
        if (StageManager.Instance.UserPlayerChara is not BattlePlayerController own) return;
        // Those who come after it may ask it for a snapshot before it fights.
        GetPlayerSynchroData(RealtimeNetwork.LocalPlayer.UserId)?.Take(own);
        SendHp();
        SendStateInactiveData(isAllInactive: true);
        foreach (var state in own.CharacterState.StateObjectDict.Values.Distinct().Where(state => state.IsStateActive))
            SendStateAddData(new()
            {
                StateType = state.StateType,
                TotalStateTime = state.TimeLeft,
                PotencyValue = state.PotencyValue,
                PotencyPercentage = state.PotencyPercentage,
                AdditionalProbability = StateConsts.STATE_SYNC_ADDITIONAL_PROBABILITY,
            });
    }

    private static void CountDamage(int damage, RealtimePlayer victim)
    {
        if (BigBattleDataSynchroManager.Validation())
            BigBattleDataSynchroManager.Instance.AddTotalReceiveDamagePoint(damage, victim.UserId);
    }

    private void CountHealing(int recovery, int healer)
    {
        if (BigBattleDataSynchroManager.Validation() && GetPlayerSynchroDataFromRealtimeUserId(healer) is { } member)
            BigBattleDataSynchroManager.Instance.AddTotalRecoveryPoint(recovery, member.userData.userId);
    }
}
