namespace ONYR.Battle.Events;

/// <summary>
/// Stands before the stage's event manager in a room, so that events happen once and alike for everybody:
/// the host runs those that must not happen twice and tells the others, who run them when they hear of it.
/// </summary>
public sealed partial class EventSynchroManager : SingletonComponentBase<EventSynchroManager>, IEventManager
{
    private IEventManager? eventManager;

    /// <summary>It is made when the scene has none.</summary>
    public static new EventSynchroManager Instance => Validation() ? SingletonComponentBase<EventSynchroManager>.Instance
        : new SceneObject(nameof(EventSynchroManager)).AddComponent<EventSynchroManager>();

    public event Action<int, StageEventType, EventTable?>? EventOccured;

    /// <summary>The host has chosen where a shell of a cannon's event lands.</summary>
    public event Action<Vector3, BattleEventData>? ShellingEvent;

    public bool IsReady => eventManager is { IsReady: true };
    public IReadOnlyDictionary<int, BattleEventData[]>? BattleEventDataDic => eventManager?.BattleEventDataDic;

    public void Setup(IEventManager eventManager, StageInformation stageInformation)
    {
        this.eventManager = eventManager;
        Setup(stageInformation);
    }

    public void Setup(StageInformation stageInformation)
    {
        eventManager!.Setup(stageInformation);
        Release();
        eventManager.EventOccured += OnEventOccur;
        Debug.Log("イベント同期マネージャーをセットアップしました． ");
    }

    public void Release()
    {
        if (eventManager is not null) eventManager.EventOccured -= OnEventOccur;
    }

    public bool ProcessEvent(
        int uniqueId, StageEventType eventType, int battleFieldIndex = StageManager.EVENT_FULL_SEARCH, EventTable? table = null) =>
        this.CheckReady() && RunsHere(eventType) && eventManager!.ProcessEvent(uniqueId, eventType, battleFieldIndex, table);

    public bool ProcessEventDirectly(int uniqueEventId, EventTable? table = null) => this.RunByUniqueId(uniqueEventId, table);

    public void ProcessEventDirectly(BattleEventData battleEventData, EventTable? table = null)
    {
        if (RunsHere(battleEventData.originalData.stageEventType)) eventManager?.ProcessEventDirectly(battleEventData, table);
    }

    public bool ProcessEventDirectCall(int eventId, int fieldIndex, EventTable? table = null) =>
        this.RunByEventId(eventId, fieldIndex, table);

    public int[]? GetOpenBattleFieldIdArray() => this.CheckReady() ? eventManager!.GetOpenBattleFieldIdArray() : null;

    public int GetOpenBattleFieldId(int uniqueIdOfMoveBattleFieldEvent) => IsReady
        ? eventManager!.GetOpenBattleFieldId(uniqueIdOfMoveBattleFieldEvent)
        : throw new InvalidOperationException("セットアップされていません.");

    /// <summary>An exit counts on the client whose player entered it; the rest counts on the host, whoever entered.</summary>
    public void OnColliderTriggerEnter(TriggerEnterObjectType enterObjectType, int enterObjectId, int colliderId)
    {
        if (!StageManager.IsMulti) eventManager?.OnColliderTriggerEnter(enterObjectType, enterObjectId, colliderId);
        else if (enterObjectType == TriggerEnterObjectType.PLAYER)
        {
            foreach (var kind in EventCallers.Area)
                if (kind != StageEventType.MOVE_BATTLE_FIELD || enterObjectId == RealtimeNetwork.LocalPlayer.ID)
                    ProcessEvent(colliderId, kind);
        }
    }

    public void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData) =>
        eventManager?.RestoreEvent(battleEventData, syncData);

    public BattleEventData? GetBattleEventData(int uniqueEventId) => this.CheckReady() ? this.FindEvent(uniqueEventId) : null;

    /// <summary>Retreats come last, since who has retreated may have appeared before.</summary>
    public SyncEventData[] GetSyncData() =>
        [.. this.AllEvents()
            .Where(entry => entry.originalData is AppearEventData or TransformDrennEventData or BigCannonEventData or RetreatEventData)
            .OrderBy(entry => entry.originalData is RetreatEventData).Select(entry => entry.GetSyncData())];

    public void Restore(BattleData? battleData)
    {
        foreach (var saved in battleData?.eventData ?? [])
            if (this.FindEvent(saved.eventId) is { } entry) RestoreEvent(entry, saved);
    }

    /// <summary>
    /// Cannons and traps belong to the host too: they toggle, so a guest that ran them and then heard of them would undo them.
    /// </summary>
    private static bool RunsHere(StageEventType kind) => StageManager.IsAIManageOwner || kind is not
        (StageEventType.OPEN_GATE or StageEventType.APPEAR or StageEventType.TRANSFORM_DRENN or StageEventType.RETREAT
        or StageEventType.GIMMICK_INSTRUCTIONS or StageEventType.BIG_CANNON or StageEventType.ACTION_GIMMICK);
}
