/*
 * Sends the events that happen here to the room and runs those that the room reports. Outgoing,
 * OnEventOccur hears the stage's event manager, which Setup must have hooked up, and picks a Send
 * method: battlefield moves go out from any client, other events just from the one that runs the
 * enemies. Incoming, each Set method finds the event by id and checks its kind before acting. Host
 * events then go through RunFromHost, while moves must first pass MayLead and may wait in
 * FollowAfterOwnMove.
 */
namespace ONYR.Battle.Events;

// What the clients tell each other about events.
public sealed partial class EventSynchroManager
{
    /// <summary>
    /// Find gives null when the table lacks the id, and the message is sent all the same.
    /// </summary>
    public void SendBattleFieldMoveStartData(EventTable table) =>
        Send(new GetBattleFieldMoveStartData(table.Find<int>(MoveBattleFieldKey.EVENT_ID)), "クライアント：バトルフィールド遷移開始");

    public void SendBattleFieldMoveEndData(EventTable table) =>
        Send(new GetBattleFieldMoveEndData(table.Find<Vector2>(MoveBattleFieldKey.POSITION)), "クライアント：バトルフィールド遷移終了");

    public void SendOpenGateData(int uniqueEventId) => Send(new GetOpenGateData(uniqueEventId), "マスター：開門");
    public void SendAppearData(int uniqueEventId) => Send(new GetAppearData(uniqueEventId), "マスター：出現");
    public void SendRetreatData(int uniqueEventId) => Send(new GetRetreatData(uniqueEventId), "マスター：退却");
    /// <summary>
    /// Goes straight to RpcManager, so it logs nothing, unlike the sends above; the gimmick and
    /// shelling sends do the same.
    /// </summary>
    public void SendBigCannonData(int uniqueEventId) => RpcManager.Send(new GetBigCannonData(uniqueEventId));
    public void SendActionGimmickData(int uniqueEventId) => RpcManager.Send(new GetActionGimmickData(uniqueEventId));

    public void SendTransformGuardianData(int uniqueEventId, int objectTypeId) =>
        Send(new GetTransformGuardianData(uniqueEventId, objectTypeId), "マスター：DRENN解放");

    /// <summary>
    /// SendFromHost doesn't call this; whoever picks the landing point has to.
    /// </summary>
    public void SendShellingData(int uniqueEventId, Vector3 shellingPos) =>
        RpcManager.Send(new GetShellingData(uniqueEventId, shellingPos));

    /// <summary>One player who walks into an exit takes the whole room along.</summary>
    public void SetBattleFieldMoveStartData(int? uniqueEventId, RpcMessageInfo info)
    {
        if (!this.CheckReady()) return;
        // Comes before the id is checked, so the leaver's action is reset even if this client
        // doesn't follow.
        var sender = CharacterOf(info);
        if (sender.Exists()) sender.ResetAction();
        if (uniqueEventId is not { } id)
        {
            Debug.Log("他クライアント：バトルフィールド遷移開始情報の同期　キーが存在しません。");
            return;
        }
        // A client still entering is placed by the snapshot, so following here as well would move
        // it twice. An id that names no battlefield move ends here too.
        if (IsOnItsWayIn || this.FindEvent(id) is not { originalData: MoveBattleFieldEventData move } entry) return;
        var stage = StageManager.Instance;
        // Three cases: without a stage it just logs, during its own transition it queues the move,
        // and otherwise it follows if the target is another field and MayLead agrees.
        if (!stage.Exists()) Debug.Log("他クライアント：バトルフィールド遷移開始イベントを受信しました　StageManagerがNullです。");
        else if (Hud.Status == BigBattleManager.BigBattleStatus.BATTLEFIELD_TRANSITION)
            StartRoutine(FollowAfterOwnMove(entry, move, info.Sender));
        else if (stage.stageInformation.GetBattleFieldIndex(move.groupIndexOfTarget) != stage.currentBattleFieldIndex
            && MayLead(info.Sender, WaveBehind(move)))
            ProcessEventDirectly(entry);
        // Reached even when the move was refused, so this line doesn't prove that the party moved.
        Debug.Log("他クライアント：バトルフィールド遷移開始イベントを受信しました．");
    }

    /// <summary>A slow member may still be on its way to the field that the others are leaving.</summary>
    private IEnumerator FollowAfterOwnMove(BattleEventData entry, MoveBattleFieldEventData move, RealtimePlayer leader)
    {
        while (Hud.Status == BigBattleManager.BigBattleStatus.BATTLEFIELD_TRANSITION) yield return null;
        // Worked out after the wait, as the own move may have raised the current wave. If that is
        // now 3, a move to wave 3 is dropped, while one to wave 4 runs if the host leads or the
        // mission of wave 3 is done. A status other than BATTLE drops it too.
        var wave = WaveBehind(move);
        if (Hud.Status == BigBattleManager.BigBattleStatus.BATTLE && wave > StageManager.Instance.CurrWaveNumber && MayLead(leader, wave))
            ProcessEventDirectly(entry);
    }

    /// <summary>
    /// Goes from the move's target group to its battlefield index, and from there to the wave
    /// number.
    /// </summary>
    private static int WaveBehind(MoveBattleFieldEventData move) =>
        StageManager.Instance.GetWaveNumber(StageManager.Instance.stageInformation.GetBattleFieldIndex(move.groupIndexOfTarget));

    /// <summary>The host decides when a mission is done. Until then a changed game can't take the party past it.</summary>
    private static bool MayLead(RealtimePlayer leader, int wave) =>
        leader.IsMasterClient || wave <= StageManager.Instance.CurrWaveNumber || MissionManager.Instance.IsCurrWaveDone;

    public void SetBattleFieldMoveEndData(Vector2? position, RpcMessageInfo info)
    {
        if (!this.CheckReady()) return;
        if (position is not { } at)
        {
            Debug.Log("他クライアント：バトルフィールド遷移終了イベントを受信しました　キーが存在しません。");
            return;
        }
        // Places the sender's character alone, so a message can't shift anybody else's. A position
        // of (12, 5) becomes (12, 0, 5), and a character without a synchronizer is skipped.
        if (!BattlePlayerSynchroManager.Validation())
            Debug.Log("他クライアント：バトルフィールド遷移終了イベントを受信しました　BattlePlayerSynchroManagerがNullです。");
        else if (CharacterOf(info) is { Synchronizer: { } synchronizer }) synchronizer.SetPositionDirectly(new Vector3(at.X, 0, at.Y));
        Debug.Log("他クライアント：バトルフィールド遷移終了イベントを受信しました．");
    }

    /// <summary>
    /// An id of another kind makes Named return null, and RunFromHost then does nothing.
    /// </summary>
    public void SetOpenGateData(int uniqueEventId) => RunFromHost(Named<OpenGateEventData>(uniqueEventId), "開門");
    public void SetRetreatData(int uniqueEventId) => RunFromHost(Named<RetreatEventData>(uniqueEventId), "退却");
    public void SetBigCannonData(int uniqueEventId) => RunFromHost(Urgent<BigCannonEventData>(uniqueEventId));
    public void SetActionGimmickData(int uniqueEventId) => RunFromHost(Urgent<ActionGimmickEventData>(uniqueEventId));

    /// <summary>
    /// Both kinds share one message, so the id is tried as an appearance and then as gimmick
    /// instructions.
    /// </summary>
    public void SetAppearData(int uniqueEventId) =>
        RunFromHost(Named<AppearEventData>(uniqueEventId) ?? Named<GimmickInstructionsEventData>(uniqueEventId), "出現");

    /// <summary>
    /// Rebuilds the table under the same key that SendFromHost reads on the host.
    /// </summary>
    public void SetTransformGuardianData(int uniqueEventId, int objectType) =>
        RunFromHost(Named<TransformDrennEventData>(uniqueEventId), "DRENN解放", new() { [TransformEnemyEventKey.OBJECT_TYPE] = objectType });

    public void SetShellingData(int uniqueEventId, Vector3 position)
    {
        // Raises ShellingEvent without running the cannon's event again, since running it would
        // toggle the cannon.
        if (Urgent<BigCannonEventData>(uniqueEventId) is { } entry) ShellingEvent?.Invoke(position, entry);
    }

    private void OnEventOccur(int uniqueEventId, StageEventType eventType, EventTable? table)
    {
        // Local subscribers are told first, and in single play too, where nothing is sent.
        EventOccured?.Invoke(uniqueEventId, eventType, table);
        if (!StageManager.IsMulti) return;
        // Stays null without a table, so both branches that use table! have one. Moves are tested
        // before the host check because guests send them too.
        var timing = table?.Find<MoveBattleFieldTiming>(MoveBattleFieldKey.TIMING);
        if (timing == MoveBattleFieldTiming.START) SendBattleFieldMoveStartData(table!);
        else if (timing == MoveBattleFieldTiming.END) SendBattleFieldMoveEndData(table!);
        else if (StageManager.IsAIManageOwner) SendFromHost(uniqueEventId, eventType, table);
    }

    /// <summary>
    /// Kinds without a case are not sent. A transformation whose table lacks the form is left out
    /// as well, since receivers couldn't tell what to turn into.
    /// </summary>
    private void SendFromHost(int id, StageEventType kind, EventTable? table)
    {
        switch (kind)
        {
            case StageEventType.OPEN_GATE: SendOpenGateData(id); break;
            case StageEventType.APPEAR or StageEventType.GIMMICK_INSTRUCTIONS: SendAppearData(id); break;
            case StageEventType.RETREAT: SendRetreatData(id); break;
            case StageEventType.BIG_CANNON: SendBigCannonData(id); break;
            case StageEventType.ACTION_GIMMICK: SendActionGimmickData(id); break;
            case StageEventType.TRANSFORM_DRENN when table?.Find<int>(TransformEnemyEventKey.OBJECT_TYPE) is { } form:
                SendTransformGuardianData(id, form);
                break;
        }
    }

    /// <summary>Who returns to a raid is taken to the party's field by a snapshot.</summary>
    private static bool IsOnItsWayIn => BigBattleManager.Validation() && BigBattleManager.Instance.bigBattleStatus
        is BigBattleManager.BigBattleStatus.SETUP or BigBattleManager.BigBattleStatus.RETRY_BATTLE;

    private static void Send(RpcMessage message, string subject)
    {
        RpcManager.Send(message);
        Debug.Log($"{subject}イベントを送信しました．");
    }

    /// <summary>
    /// Calls the inner eventManager directly, because this class's own ProcessEventDirectly would
    /// refuse these kinds on a guest. A null entry ends it before anything runs.
    /// </summary>
    private void RunFromHost(BattleEventData? entry, string? subject = null, EventTable? table = null)
    {
        if (entry is null) return;
        eventManager!.ProcessEventDirectly(entry, table);
        if (subject is not null) Debug.Log($"マスター以外：{subject}イベントを受信しました．");
    }

    /// <summary>The event that a message names, when it is of the kind that the message is for.</summary>
    private BattleEventData? Named<TRecord>(int uniqueEventId) where TRecord : EventDataBase =>
        GetBattleEventData(uniqueEventId) is { originalData: TRecord } entry ? entry : null;

    /// <summary>
    /// As <see cref="Named"/>, for the events of cannons and traps: only for who returns, a snapshot makes up for one that came too early.
    /// </summary>
    private BattleEventData? Urgent<TRecord>(int uniqueEventId) where TRecord : EventDataBase
    {
        // A client that is neither set up nor away logs an error and loses the event, as no
        // snapshot will bring it later.
        if (IsReady || BigBattleDataSynchroManager.IsAway) return Named<TRecord>(uniqueEventId);
        Debug.LogError(EventLookup.NotSetUp);
        return null;
    }

    /// <summary>
    /// Null when there is no player manager, so callers must check before using the result.
    /// </summary>
    private static BattleCharacterController? CharacterOf(RpcMessageInfo info) =>
        BattlePlayerSynchroManager.Validation() ? BattlePlayerSynchroManager.Instance.GetSynchroPlayer(info.Sender.ID) : null;
}
