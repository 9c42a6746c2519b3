namespace ONYR.Battle.Stage;

/// <summary>Keeps the stage of a raid alike for all players of the room: who stands on which field, and what the gimmicks do.</summary>
public sealed partial class StageSynchroManager : SingletonComponentBase<StageSynchroManager>, IRealtimeListener
{
    /// <summary>The members on each field, in the order in which they came. The host's is the true one.</summary>
    private OrderedDictionary<int, List<int>> battleFieldPlayerDictionary = [];
    private readonly Dictionary<int, int> realtimeIDBattleFieldDictionary = [];

    private static int LocalId => RealtimeNetwork.LocalPlayer.ID;

    private static IEnumerable<GimmickControllerBase> Gimmicks => StageManager.Instance.stageInformation.objectInformationDictionary.Values
        .Select(found => found.ObjectController).OfType<GimmickControllerBase>();

    public void Setup()
    {
        StageManager.Instance.ColliderTriggerEntered -= SendColliderTriggerEnterData;
        StageManager.Instance.ColliderTriggerEntered += SendColliderTriggerEnterData;
    }

    /// <summary>The field on which a player stands; somebody who plays alone stands on the one that is shown.</summary>
    public int GetPlayerBattleField(int playerId) => realtimeIDBattleFieldDictionary.TryGetValue(playerId, out var field) ? field
        : !StageManager.IsMulti && StageManager.Validation() ? StageManager.Instance.currentBattleFieldIndex
        : -1;

    /// <summary>
    /// Moves a player; a negative index takes it off the stage. The enemies of a field that the user leaves last calm down.
    /// </summary>
    public void ChangeBattleField(int playerId, int nextBattleFieldIndex)
    {
        foreach (var players in battleFieldPlayerDictionary.Values) players.Remove(playerId);
        if (realtimeIDBattleFieldDictionary.Remove(playerId, out var left) && playerId == LocalId
            && battleFieldPlayerDictionary.GetValueOrDefault(left) is null or [])
        {
            StageManager.Instance.ResetHateByBattleFieldIndex(left, isSynchro: false);
        }
        if (nextBattleFieldIndex < 0) return;
        Place(battleFieldPlayerDictionary, nextBattleFieldIndex, playerId);
        realtimeIDBattleFieldDictionary[playerId] = nextBattleFieldIndex;
    }

    /// <summary>Two bytes for each player: the field and the member's number.</summary>
    public static byte[] BattleFieldPlayerDictionaryToByteArray(IEnumerable<KeyValuePair<int, List<int>>> fields) =>
        [.. fields.SelectMany(field => field.Value.SelectMany(player => new[] { (byte)field.Key, (byte)player }))];

    public static OrderedDictionary<int, List<int>> ByteArrayToBattleFieldPlayerDictionary(byte[] array)
    {
        var fields = new OrderedDictionary<int, List<int>>();
        for (var i = 0; i + 1 < array.Length; i += 2) Place(fields, array[i], array[i + 1]);
        return fields;
    }

    public void LinkBattleFieldData()
    {
        realtimeIDBattleFieldDictionary.Clear();
        foreach (var (field, players) in battleFieldPlayerDictionary)
            foreach (var player in players) realtimeIDBattleFieldDictionary[player] = field;
    }

    /// <summary>None when the stage has no such object, or it is of another kind.</summary>
    public static T? GetGimmickObject<T>(int uniqueId) where T : GimmickControllerBase => StageObjects.Find<T>(uniqueId);

    public SyncStageData GetStageSyncData() => new(StageManager.Instance.currentBattleFieldIndex, RoomPropertiesData.GetBattleStartTime(),
        BattleTimeManager.Instance.GetLossTime());

    public void RestoreStage(Data.BigBattle.Sync.BattleData? battleData)
    {
        var stage = StageManager.Instance;
        // Who is sent to a field that doesn't exist would wait there for ever.
        if (battleData?.stageData is not { } saved
            || !stage.stageInformation.battleFieldDictionary.ContainsKey(saved.currentBattleFieldIndex)) return;
        // The move that follows hides only what is current by then.
        stage.HideBattleField(stage.currentBattleFieldIndex);
        (stage.prevBattleFieldIndex, stage.currentBattleFieldIndex) = (stage.currentBattleFieldIndex, saved.currentBattleFieldIndex);
        // A room that was kept for its party knows the time better.
        if (!RealtimeNetwork.InRoom || !RealtimeNetwork.IsMasterClient || RoomPropertiesData.ContainsBattleStartTime()) return;
        RoomPropertiesData.SetBattleStartTime(saved.battleStartTime);
        RoomPropertiesData.RestoreLossTime(saved.lossTime);
    }

    public SyncGimmickData[] GetGimmickSyncData() =>
        [.. Gimmicks.Where(gimmick => gimmick.IsSyncData).Select(gimmick => gimmick.GetSyncData())];

    public void RestoreGimmick(Data.BigBattle.Sync.BattleData? battleData)
    {
        foreach (var saved in battleData?.gimmickData ?? [])
            if (GetGimmickObject<GimmickControllerBase>(saved.uniqueId) is var gimmick && gimmick.Exists()) gimmick.Restore(saved);
    }

    /// <summary>The host moves a player and tells everybody where all stand.</summary>
    public void SendBattleFieldChangeData(int playerId, int nextBattleFieldIndex)
    {
        if (!StageManager.IsMulti) return;
        ChangeBattleField(playerId, nextBattleFieldIndex);
        RpcManager.Send(new GetBattleFieldChangeData(BattleFieldPlayerDictionaryToByteArray(battleFieldPlayerDictionary)));
    }

    /// <summary>A guest moves at once, until the host's answer holds.</summary>
    public void SendBattleFieldChangeDataToHost(int playerId, int nextBattleFieldIndex)
    {
        if (!StageManager.IsMulti) return;
        ChangeBattleField(playerId, nextBattleFieldIndex);
        RpcManager.Send(new GetBattleFieldChangeDataToHost(nextBattleFieldIndex));
    }

    public void SetBattleFieldChangeData(GetBattleFieldChangeData data)
    {
        if (RealtimeNetwork.IsMasterClient) return;
        battleFieldPlayerDictionary = ByteArrayToBattleFieldPlayerDictionary(data.Fields);
        LinkBattleFieldData();
    }

    public void SetBattleFieldChangeDataToHost(GetBattleFieldChangeDataToHost data, RpcMessageInfo info)
    {
        if (RealtimeNetwork.IsMasterClient && data.NextBattleFieldIndex <= byte.MaxValue)
            SendBattleFieldChangeData(info.Sender.ID, data.NextBattleFieldIndex);
    }

    public void SendColliderTriggerEnterData(TriggerEnterObjectType enterObjectType, int enterObjectId, int colliderId)
    {
        if (!StageManager.IsMulti || enterObjectType != TriggerEnterObjectType.PLAYER || enterObjectId != LocalId) return;
        RpcManager.Send(new GetColliderTriggerEnterData((byte)enterObjectType, enterObjectId, colliderId));
        Debug.Log("クライアント：トリガーエンター情報を送信しました．");
    }

    // The hub drops messages to the others when there is no room.
    public void SendLinkSwitchData(int switchId, bool flag) => RpcManager.Send(new GetLinkSwitchData(switchId, flag));
    public void SendHateResetData(int battleFieldIndex) => RpcManager.Send(new GetHateResetData(battleFieldIndex));
    public void SendDropItemObjectData(int uniqueId) => RpcManager.Send(new GetDropItemObjectData(uniqueId));
    public void SendGimmickChangeStateData(int uniqueId, int stateId) => RpcManager.Send(new GetGimmickChangeStateData(uniqueId, stateId));
    public void SendChangeFanGimmickStageData(int uniqueId, int stateId) =>
        RpcManager.Send(new GetChangeFanGimmickStageData(uniqueId, stateId));

    public void SendChangeActionGimmickStageData(int uniqueId, int stateId) =>
        RpcManager.Send(new GetChangeActionGimmickStageData(uniqueId, stateId));

    public void SendChangeInstructedGimmickStageData(int uniqueId, int stateId, int typeId) =>
        RpcManager.Send(new GetChangeInstructedGimmickStageData(uniqueId, stateId, typeId));

    public void SendBigCannonDamageData(int uniqueId, DamageData damageData) =>
        RpcManager.Send(new GetBigCannonDamageData(uniqueId, damageData.value));

    public void SendActionGimmickDamageData(int uniqueId, DamageData damageData) =>
        RpcManager.Send(new GetActionGimmickDamageData(uniqueId, damageData.value));

    public void SendInstructedGimmickDamageData(int uniqueId, DamageData damageData, int typeId) =>
        RpcManager.Send(new GetInstructedGimmickDamageData(uniqueId, damageData.value, typeId));

    /// <summary>The old host may have left with this player's last move unanswered.</summary>
    public void OnMasterClientSwitched(RealtimePlayer newMaster)
    {
        if (!StageManager.Validation() || StageManager.Instance.stageInformation.stageData is null) return;
        if (newMaster.IsLocal && !BigBattleDataSynchroManager.IsAway)
            foreach (var gimmick in Gimmicks) gimmick.TellCount();
        var field = StageManager.Instance.nextBattleFieldIndex;
        if (newMaster.IsLocal && GetPlayerBattleField(LocalId) != field) SendBattleFieldChangeData(LocalId, field);
        else if (!newMaster.IsLocal) RpcManager.Send(new GetBattleFieldChangeDataToHost(field));
    }

    public void OnRealtimePlayerDisconnected(RealtimePlayer player)
    {
        if (BattleInsertUIManager.Validation())
            BattleInsertUIManager.Instance.AddPlayerConnectionStatusInsertData(player.NickName, BattleMemberConnectionStatus.DISCONNECTING);
        if (!RealtimeNetwork.IsMasterClient) return;
        SendBattleFieldChangeData(player.ID, -1);
        StageManager.Instance.ChangeAIManageOwner();
        var loading = StageManager.Instance.StageLoading;
        if (loading.Exists()) loading.PlayerMultiLoader.RemoveRealtimeUserId(player.ID);
        if (!BigBattleManager.Validation()) return;
        Debug.Log($"ホストが味方の通信切断をAPI送信します。切断ユーザーID：{player.UserId}");
        BigBattleManager.Instance.SendMemberDisconnectingStatusApi(player.UserId);
    }

    private static void Place(OrderedDictionary<int, List<int>> fields, int field, int playerId)
    {
        if (!fields.TryAdd(field, [playerId])) fields[field].Add(playerId);
    }
}
