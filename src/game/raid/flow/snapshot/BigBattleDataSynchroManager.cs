using ONYR.Data.BigBattle.Sync;
using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;
using UserData = ONYR.Data.DataCache.UserData;
using UserStatus = ONYR.Network.Realtime.PlayerPropertiesData.UserStatus;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>
/// Keeps the raid's snapshot. The host takes one every few seconds and gives it to the server and the members;
/// a member who returns catches up by it.
/// </summary>
public sealed class BigBattleDataSynchroManager : SingletonComponentBase<BigBattleDataSynchroManager>, IRealtimeListener
{
    public const int SEND_POLLING_INTERVAL = 5;
    public const float RETURN_BATTLE_WAIT_TIME = 5;

    /// <summary>From the loss of the room, or a restart of the game, until a snapshot has made up for what the user has missed.</summary>
    /// <param name="leftAt">The room's second.</param>
    private sealed class Absence(double leftAt)
    {
        /// <summary>
        /// What the members told of hits meanwhile. The host had not heard the last of it when it took its snapshot.
        /// </summary>
        public readonly List<(RpcMessage Message, RpcMessageInfo Info)> Meanwhile = [];

        public double LeftAt => leftAt;

        /// <summary>The room's time from which on a snapshot is asked for.</summary>
        public long? ReturnedAt { get; set; }

        /// <summary>The server, or a host, has told how the fight went on.</summary>
        public bool IsTold { get; set; }
    }

    private int lastTimePosted;
    private bool isUpdateSynchroData;

    /// <summary>None while the user is in the fight.</summary>
    private Absence? absence;

    private BigBattleDisconnectProcessor? disconnectProcessor;
    private SharedAnswer? freshSnapshot;

    /// <summary>None before the set-up.</summary>
    public BigBattleSyncData? BigBattleSyncData { get; private set; }

    /// <summary>Who is out of the fight decides nothing in it, also between the end of the link and the notice of that.</summary>
    public static bool IsAway => Validation() && (Instance.absence is not null || Instance.RoomName is not null && !StageManager.IsMulti);

    public string? RoomName { get; private set; }

    /// <summary>Seconds before a dropped member dials again; a negative value stands for the usual ones.</summary>
    public float ReturnBattleWaitTime { get => field < 0 ? RETURN_BATTLE_WAIT_TIME : field; set; } = -1;

    private static BigBattleManager Director => BigBattleManager.Instance;

    /// <summary>Another member who is in the midst of the fight. Whoever is on the way back knows less.</summary>
    private static RealtimePlayer? Fighter => RealtimeNetwork.PlayerList.FirstOrDefault(member =>
        !member.IsLocal && PlayerPropertiesData.GetUserStatus(member.CustomProperties) == UserStatus.BATTLE);

    private static bool KnowsMost => RaidRoom.IsHost && Fighter is null;

    /// <summary>
    /// The last of the others left the room later than the loss of a link can go unnoticed, and so has given the server a newer snapshot.
    /// </summary>
    private bool HaveOthersFoughtOn =>
        RealtimeNetwork.Room?.EmptySince - absence?.LeftAt > RoomLimits.Usual.SilenceSeconds + SEND_POLLING_INTERVAL;

    protected override void Started()
    {
        if (Director.IsReturnFromTitle) absence ??= new(leftAt: 0);
        RpcManager.Instance.Received += (message, info) =>
        {
            if (message is RpcMessage<BattleEnemySynchroManager> or RpcMessage<BattlePlayerSynchroManager>
                or RpcMessage<StageSynchroManager>) absence?.Meanwhile.Add((message, info));
        };
    }

    public void Setup()
    {
        BigBattleSyncData = new();
        BattleTimeManager.Instance.OnElapsedTime -= OnUpdateTime;
        BattleTimeManager.Instance.OnElapsedTime += OnUpdateTime;
        if (StageManager.IsMulti) RoomName = RealtimeNetwork.Room?.Name;
    }

    public void OnUpdateTime(int elapsedTime)
    {
        if (!RaidRoom.IsHost || Director.bigBattleStatus != Status.BATTLE || elapsedTime - lastTimePosted < SEND_POLLING_INTERVAL) return;
        UpdateBattleData();
        StartRoutine(CreatePollingAPITask());
        // Asked for like that, it holds all that this host has told until now.
        RpcManager.Send(new GetBattleSynchroDataRequest());
        lastTimePosted = elapsedTime;
    }

    public void UpdateBattleData()
    {
        var snapshot = BigBattleSyncData!;
        snapshot.SetUserData();
        snapshot.SetMissionData();
        snapshot.SetGimmickData();
        snapshot.SetEventData();
        snapshot.SetDropUniqueIds();
        snapshot.SetEnemyData();
        snapshot.SetStageData();
    }

    public Task CreatePollingAPITask()
    {
        var post = new Task(HostApi.SetBattleDataApi(Director.BigBattleRoomId, Director.RoomIncrementCount, BigBattleSyncData!.GetJson()));
        return post.OnComplete(_ =>
        {
            if (post.IsFaulted) Debug.LogError("ポーリングAPI通信に失敗．");
            else Debug.Log("ポーリングAPI通信に成功．");
        });
    }

    public void SendBattleSynchroData()
    {
        if (!RaidRoom.IsHost) return;
        RpcManager.Send(new GetBattleSynchroData(BigBattleSyncData!.GetJson(), RpcManager.Instance.LastTimestamp));
        Debug.Log("同期データRPC送信");
    }

    /// <summary>A member asks for a fresh snapshot. Any member can make it long, and ask again and again.</summary>
    public void SetBattleSynchroDataRequest() => (freshSnapshot ??= new(this, SendFreshSnapshot)).Ask();

    /// <summary>A host that is on its way back itself has none yet, and will be asked again.</summary>
    private void SendFreshSnapshot()
    {
        if (BigBattleSyncData is null || !RaidRoom.IsHost || absence is not null) return;
        // The others have heard it before the snapshot, and would forget it again.
        RealtimeNetwork.Client.HearOwn();
        UpdateBattleData();
        SendBattleSynchroData();
    }

    /// <summary>The host's snapshot has arrived. Only the members' own values are taken over at once.</summary>
    public void SetBattleSynchroData(GetBattleSynchroData message, RpcMessageInfo info)
    {
        // A host that doesn't know of the return yet has not heard either what the others told just before it.
        if (BigBattleSyncData is null || message.LastTimestamp < absence?.ReturnedAt || !Deploy(message.Json)) return;
        BigBattleSyncData.ReflectSynchroData();
        BattlePlayerSynchroManager.Instance.ForgetEarly(info.Sender, message.LastTimestamp ?? 0);
        isUpdateSynchroData = true;
        Debug.Log("同期データRPC受信");
        // Not a frame later: the messages behind it are newer, and would be undone.
        if (absence is { ReturnedAt: not null, Meanwhile: var meanwhile })
        {
            CatchUp();
            BattleTimeManager.Instance.ReturnTo(RealtimeNetwork.Time);
            foreach (var (told, by) in meanwhile)
                if (by.Sender != info.Sender && by.Timestamp > message.LastTimestamp) told.Receive(by);
        }
        else if (Director.bigBattleStatus == Status.BATTLE && BigBattleSyncData.GetStageData() is { } hosts) Follow(hosts);
    }

    private void CatchUp()
    {
        absence = null;
        BigBattleSyncData!.ReflectDataToBattle();
    }

    /// <summary>A member that was on its way back while the party moved on has not heard of the move.</summary>
    private void Follow(SyncStageData hosts)
    {
        var (stage, field) = (StageManager.Instance, hosts.currentBattleFieldIndex);
        if (stage.stageInformation.battleFieldDictionary.ContainsKey(field) && stage.GetWaveNumber(field) > stage.CurrWaveNumber)
            StartRoutine(Director.ChangeBattleField(stage.stageInformation.GetPlayerSetPositionGroupIndex(field)));
    }

    private bool Deploy(string? json)
    {
        try
        {
            BigBattleSyncData!.DeployJson(json);
            absence?.IsTold = true;
            return true;
        }
        catch (System.Text.Json.JsonException error)
        {
            Debug.LogWarning("A malformed snapshot was dropped: " + error.Message);
            return false;
        }
    }

    public void AddTotalDamagePoint(int amount, int userId) => TotalsOf(userId)?.totalDamagePoint += amount;
    public void AddTotalReceiveDamagePoint(int amount, int userId) => TotalsOf(userId)?.totalReceiveDamagePoint += amount;
    public void AddTotalRecoveryPoint(int amount, int userId) => TotalsOf(userId)?.totalRecoveryPoint += amount;
    public void AddTotalHatePoint(int amount, int userId) => TotalsOf(userId)?.totalHatePoint += amount;

    /// <summary>Only what happens in the fight itself counts.</summary>
    private static SyncUserData? TotalsOf(int userId) =>
        Director.bigBattleStatus == Status.BATTLE ? BattlePlayerSynchroManager.Instance.GetPlayerSynchroData(userId)?.userData : null;

    /// <summary>
    /// Whoever has been in the room longest leads it, also on the way back. Then one who fights takes over first, or the enemies would
    /// stand still for the others.
    /// </summary>
    public void SendBattleSynchroDataRequest()
    {
        isUpdateSynchroData = false;
        if (RaidRoom.IsHost && Fighter is { } fighter) RealtimeNetwork.Client.SetMasterClient(fighter);
        RpcManager.Send(new GetBattleSynchroDataRequest());
    }

    public void OnMasterClientSwitched(RealtimePlayer newMaster)
    {
        if (absence is not null) SendBattleSynchroDataRequest();
    }

    /// <summary>
    /// Ends when a snapshot has come, or nobody is left to send one. Who was asked may have left, so it is asked again and again.
    /// </summary>
    public IEnumerator WaitUpdateSynchroData()
    {
        var asked = Clock.SinceStart;
        while (!isUpdateSynchroData && StageManager.IsMulti && !KnowsMost)
        {
            if (Clock.SinceStart - asked >= SEND_POLLING_INTERVAL)
            {
                SendBattleSynchroDataRequest();
                asked = Clock.SinceStart;
            }
            yield return null;
        }
    }

    /// <summary>Waits until the room says whether the raid goes on. A member who loses the room meanwhile hears NONE.</summary>
    public IEnumerator WaitCheckReturnBattle(Action<ReturnBattleResultStatus> result)
    {
        var status = ReturnBattleResultStatus.NONE;
        while (status == ReturnBattleResultStatus.NONE && StageManager.IsMulti)
        {
            if (RaidRoom.IsHost) status = ReturnBattleResultStatus.IS_HOST;
            else
            {
                if (RaidRoom.IsDecided) status = ReturnBattleResultStatus.END_BATTLE;
                else if (RaidRoom.Status == Status.BATTLE) status = ReturnBattleResultStatus.SUCCESS;
                yield return null;
            }
        }
        result(status);
    }

    /// <summary>Brings the whole battle of a returning member up to date.</summary>
    public IEnumerator WaitReturnBattle(Action<ReturnBattleResultStatus> result, string? battleDataJson)
    {
        if (battleDataJson is null && HaveOthersFoughtOn)
            yield return BigBattleMenuApiClient.StartBigBattle(
                new() { big_battle_room_id = RaidRoom.Id, room_increment_count = Director.RoomIncrementCount, restart_flag = true },
                answer => battleDataJson = answer.battle_data);
        if (!string.IsNullOrEmpty(battleDataJson)) Deploy(battleDataJson);
        if (!KnowsMost)
        {
            // In the middle of a move, the host's snapshot would name the field that is being left.
            while (RaidRoom.Status == Status.BATTLEFIELD_TRANSITION && !RaidRoom.IsHost) yield return null;
            absence?.ReturnedAt = RealtimeNetwork.ServerTimestamp;
            try
            {
                SendBattleSynchroDataRequest();
                yield return WaitUpdateSynchroData();
            }
            finally { absence?.ReturnedAt = null; }
        }
        if (absence is { IsTold: var isTold } && KnowsMost)
        {
            // Nobody is there who knows more: the fight goes on from the last snapshot, or from what this client was in.
            if (!isTold) UpdateBattleData();
            BigBattleSyncData!.ReflectSynchroData();
            CatchUp();
            // Only now: events that wait for a second would go off before it is known that they have.
            if (isTold)
                BattleTimeManager.Instance.ReturnTo(RealtimeNetwork.Room is { EmptySince: > 0 and var left } ? left : RealtimeNetwork.Time);
            MissionManager.Instance.Pause();
        }
        yield return WaitCheckReturnBattle(result);
    }

    /// <summary>The step of the set-up in which a player who has restarted the game catches up.</summary>
    public IEnumerator WaitReflectBattleData(string? battleDataJson)
    {
        if (string.IsNullOrEmpty(battleDataJson)) yield break;
        var status = ReturnBattleResultStatus.NONE;
        yield return WaitReturnBattle(found => status = found, battleDataJson);
        var me = UserData.Player.Status!;
        if (Director.IsDecided || RaidRoom.IsDecided || status == ReturnBattleResultStatus.END_BATTLE)
        {
            Director.StopSetupBattle();
            ExecuteDisconnectProcess(ErrorCategoryType.OTHER, (int)StatusCode.BATTLE_FINISHED_ERROR);
        }
        else if (status is ReturnBattleResultStatus.SUCCESS or ReturnBattleResultStatus.IS_HOST) yield return Rejoin(me);
        else Director.StopSetupBattle();
    }

    private static IEnumerator Rejoin(UserPlayerStatus me)
    {
        Debug.Log($"タイトルからの復帰 通信復帰をAPI送信します。 UserId：{me.user_id}");
        yield return Director.SendMemberConnectingStatusApi();
        if (BattlePlayerSynchroManager.Validation())
            BattlePlayerSynchroManager.Instance.SendReturn(me.name);
        var stage = StageManager.Instance;
        stage.SetNextPlayerSetPositionInformation(stage.stageInformation.GetPlayerSetPositionGroupIndex(stage.currentBattleFieldIndex));
        stage.SetNextMyPlayerPosition();
        BattleMainCameraController.Instance.ResetPosition();
        yield return stage.BuildNextBattleField();
        EnemyInformationUIManager.Instance.SetEnemyInformation();
    }

    /// <summary>The link to the room service has ended, by whichever side.</summary>
    public void OnDisconnectedFromRealtime()
    {
        if (!BigBattleManager.Validation()) return;
        absence ??= new(RealtimeNetwork.Time);
        Director.OnUIAutoCloseAction?.Invoke();
        Director.OnLinkLost();
        StartRoutine(TellOfDrop());
    }

    /// <summary>The scene may still be coming in. One that is going takes this wait with it.</summary>
    private IEnumerator TellOfDrop()
    {
        while (NavigationHelper.IsSceneTransition()) yield return null;
        if (Director.IsDecided || Director.bigBattleStatus == Status.MAINTENANCE) yield break;
        if (BigBattleContinueManager.Validation()) BigBattleContinueManager.Instance.CloseContinue();
        Debug.Log($"The link to the room has dropped: {Director.BattleRealtimeDisconnectStatusCode}");
        ExecuteDisconnectProcess(ErrorCategoryType.NETWORK_ERROR, Director.BattleRealtimeDisconnectStatusCode);
    }

    public void ExecuteDisconnectProcess(ErrorCategoryType errorCategoryType, int statusCode)
    {
        if (!disconnectProcessor.Exists()) disconnectProcessor = AddComponent<BigBattleDisconnectProcessor>();
        disconnectProcessor.ExecuteDisconnectProcess(errorCategoryType, statusCode);
    }
}
