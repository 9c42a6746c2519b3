/*
 * Keeps the stage's events by battle field and one processor for each event kind that could be set
 * up. Setup has to run before events can be triggered by id. ProcessEvent hands a trigger to the
 * processor of its kind, while the calls by unique id or event id go through EventLookup, which
 * finds the record and comes back to the ProcessEventDirectly overload that takes one. Processors
 * report what happened through OnEventOccur, which passes it on to the subscribers of
 * EventOccured. Subclasses extend the steps through the Additional hooks.
 */
namespace ONYR.Battle.Events;

/// <summary>Holds the events of the running stage and hands each trigger to the processor of its kind.</summary>
public abstract class EventManagerBase : SingletonComponentBase<EventManagerBase>, IEventManager
{
    /// <summary>
    /// Events outside any field are added first, then each field in stage order. EventLookup takes
    /// the first match, so this order decides between events that share an id.
    /// </summary>
    private readonly OrderedDictionary<int, BattleEventData[]> battleEventDataDic = [];
    /// <summary>
    /// A kind is absent when its processor couldn't be created or initialised; the lookups below
    /// treat that as nothing to do.
    /// </summary>
    private readonly Dictionary<StageEventType, EventProcessorBase> processorDictionary = [];

    public event Action<int, StageEventType, EventTable?>? EventOccured;

    public bool IsReady { get; private set; }
    public StageInformation StageInformation { get; private set; } = null!;
    public IReadOnlyDictionary<int, BattleEventData[]> BattleEventDataDic => battleEventDataDic;

    /// <summary>The flow of the battle that the events belong to.</summary>
    public abstract IBattleManager BattleManager { get; }

    /// <summary>Call it when all enemies and gimmicks of the stage exist.</summary>
    public virtual void Setup(StageInformation stageInformation)
    {
        // The stage information and the events are in place before any processor gets this manager
        // in Init.
        StageInformation = stageInformation;
        AddEvents(StageDataDefine.NOT_BELONGS_TO_BATTLE_FIELD_INDEX, stageInformation.stageData.eventDataGroup);
        foreach (var field in stageInformation.stageData.battleFieldDataList) AddEvents(field.index, field.eventDataGroup);
        foreach (var kind in Enum.GetValues<StageEventType>())
        {
            try
            {
                // Registration is the last step, so a processor whose Init throws never gets into
                // the dictionary.
                var processor = CreateProcessor(kind);
                processor.Init(this);
                processor.EventOccured += OnEventOccur;
                processorDictionary[kind] = processor;
            }
            // The other kinds work without it.
            catch (Exception e) { Debug.LogError(e.Message); }
        }
        // Runs before IsReady is set, so a trigger by id from inside this hook is still refused.
        AdditionalSetup(stageInformation);
        IsReady = true;
    }

    /// <summary>
    /// True means only that the manager was ready. A kind without a processor is passed over and
    /// still gives true, and the additional hook runs either way.
    /// </summary>
    public virtual bool ProcessEvent(
        int uniqueId, StageEventType eventType, int battleFieldIndex = StageManager.EVENT_FULL_SEARCH, EventTable? table = null)
    {
        if (!this.CheckReady()) return false;
        ProcessorOf(eventType)?.Process(uniqueId, battleFieldIndex, table);
        AdditionalProcessEvent(uniqueId, eventType, battleFieldIndex, table);
        return true;
    }

    /// <summary>
    /// False when the manager isn't ready or no event has this id; both cases are logged.
    /// </summary>
    public virtual bool ProcessEventDirectly(int uniqueEventId, EventTable? table = null) => this.RunByUniqueId(uniqueEventId, table);

    /// <summary>
    /// The searches by id end here once they have found a record. This overload makes no ready
    /// check of its own, so a direct caller must run it after Setup.
    /// </summary>
    public virtual void ProcessEventDirectly(BattleEventData battleEventData, EventTable? table = null)
    {
        ProcessorOf(battleEventData.originalData.stageEventType)?.ProcessDirectly(battleEventData, table);
        AdditionalProcessEventDirectly(battleEventData, table);
    }

    /// <summary>
    /// Searches by eventId, not uniqueId. A fieldIndex of -1 accepts any field, and only the first
    /// match runs: if fields 0 and 2 both hold event 7, then -1 runs the one in field 0 when that
    /// field was added first.
    /// </summary>
    public virtual bool ProcessEventDirectCall(int eventId, int fieldIndex, EventTable? table = null) =>
        this.RunByEventId(eventId, fieldIndex, table);

    /// <summary>A number that does not fit an int is left out.</summary>
    public virtual int[] GetOpenBattleFieldIdArray() =>
    [
        .. EventsOf(StageEventType.OPEN_GATE).Where(gate => gate.isOccured)
            .Select(gate => GetOpenBattleFieldId(((OpenGateEventData)gate.originalData).uniqueIdOfMoveBattleFieldEvent))
            .Select(field => int.TryParse($"{StageInformation.stageData.id}{field}", out var id) ? id : (int?)null)
            .OfType<int>().Distinct(),
    ];

    /// <summary>-1 when the id names no move event, as behind a gate that leads nowhere.</summary>
    public virtual int GetOpenBattleFieldId(int uniqueIdOfMoveBattleFieldEvent) =>
        Moves.FirstOrDefault(move => move.uniqueId == uniqueIdOfMoveBattleFieldEvent) is { } found
            ? StageInformation.GetBattleFieldIndex(found.groupIndexOfTarget)
            : StageDataDefine.NOT_BELONGS_TO_BATTLE_FIELD_INDEX;

    /// <summary>The colliders of all exits.</summary>
    public List<int> GetMoveBattleFieldEventColliderObjectUniqueIdList() => [.. Moves.Select(move => move.uniqueIdOfCaller)];

    /// <summary>
    /// Anything but a player is ignored. The collider's id is used as the unique id and tried
    /// against each area kind in turn.
    /// </summary>
    public virtual void OnColliderTriggerEnter(TriggerEnterObjectType enterObjectType, int enterObjectId, int colliderId)
    {
        if (enterObjectType != TriggerEnterObjectType.PLAYER) return;
        foreach (var kind in EventCallers.Area) ProcessEvent(colliderId, kind);
    }

    /// <summary>
    /// Leaves the restoring to the processor of the event's kind; without one, the event stays as
    /// it is.
    /// </summary>
    public virtual void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData) =>
        ProcessorOf(battleEventData.originalData.stageEventType)?.RestoreEvent(battleEventData, syncData);

    protected virtual void AdditionalSetup(StageInformation stageInformation) { }
    protected virtual void AdditionalProcessEvent(int uniqueId, StageEventType eventType, int battleFieldIndex, EventTable? table) { }
    protected virtual void AdditionalProcessEventDirectly(BattleEventData battleEventData, EventTable? table) { }

    /// <summary>
    /// Subscribed to each processor in Setup, so an override sees an event before the outside
    /// subscribers do.
    /// </summary>
    protected virtual void OnEventOccur(int uniqueEventId, StageEventType eventType, EventTable? table) =>
        EventOccured?.Invoke(uniqueEventId, eventType, table);

    /// <summary>
    /// The cast needs records of exactly this kind and throws on others. These moves lead from a
    /// gate to its field: stage id 12 and field 3 join to 123 in GetOpenBattleFieldIdArray, while a
    /// gate that leads nowhere gives "12-1", which doesn't parse and is dropped.
    /// </summary>
    private IEnumerable<MoveBattleFieldEventData> Moves =>
        EventsOf(StageEventType.MOVE_BATTLE_FIELD).Select(entry => (MoveBattleFieldEventData)entry.originalData);

    /// <summary>
    /// Without a processor the list is empty, so the queries about gates and exits return nothing
    /// instead of failing.
    /// </summary>
    private IReadOnlyList<BattleEventData> EventsOf(StageEventType kind) => ProcessorOf(kind)?.GetBattleEventData() ?? [];

    private EventProcessorBase? ProcessorOf(StageEventType kind) => processorDictionary.GetValueOrDefault(kind);

    /// <summary>
    /// Wraps every record with isOccured still false. Assigning by index means that a field index
    /// used twice keeps only the later group.
    /// </summary>
    private void AddEvents(int fieldIndex, EventDataGroup group) =>
        battleEventDataDic[fieldIndex] = [.. StageDataUtility.GetAllEventData(group).Select(record => new BattleEventData(record))];

    /// <summary>
    /// A new event kind needs a line here. Until then the last arm throws, and Setup logs the
    /// message and carries on without that kind.
    /// </summary>
    private static EventProcessorBase CreateProcessor(StageEventType kind) => kind switch
    {
        StageEventType.MOVE_BATTLE_FIELD => new MoveBattleFieldEventProcessor(),
        StageEventType.OPEN_GATE => new OpenGateEventProcessor(),
        StageEventType.APPEAR => new AppearEventProcessor(),
        StageEventType.TRANSFORM_DRENN => new TransformDrennEventProcessor(),
        StageEventType.BATTLE_FIELD_SUPPRESSION => new BattleFieldSuppressionEventProcessor(),
        StageEventType.RETREAT => new RetreatEventProcessor(),
        StageEventType.ONE_WAY => new OneWayEventProcessor(),
        StageEventType.BIG_CANNON => new BigCannonEventProcessor(),
        StageEventType.ACTION_GIMMICK => new ActionGimmickEventProcessor(),
        StageEventType.BOSS_APPEAR => new BossAppearEventProcessor(),
        StageEventType.FRIENDS_ALL_RECOVERY => new FriendsAllRecoveryEventProcessor(),
        StageEventType.NO_CHARGE => new NoChargeEventProcessor(),
        StageEventType.NO_DISPLAY_UI => new NoDisplayUiEventProcessor(),
        StageEventType.DISPLAY_GUIDE_POP_UP => new DisplayGuidePopUpEventProcessor(),
        StageEventType.GIMMICK_INSTRUCTIONS => new GimmickInstructionsEventProcessor(),
        _ => throw new NotSupportedException($"Events of the kind {kind} have no processor."),
    };
}

/// <summary>An event manager that is always there: a scene without one gets it when it is asked for.</summary>
public abstract class EventManagerBase<TManager> : EventManagerBase where TManager : EventManagerBase<TManager>, new()
{
    /// <summary>
    /// Hides the base Instance to give the concrete type. If a manager of another type is already
    /// there, the cast throws; a new one is made only when there is none, and it still needs Setup.
    /// </summary>
    public static new TManager Instance =>
        Validation() ? (TManager)EventManagerBase.Instance : new SceneObject(typeof(TManager).Name).AddComponent<TManager>();
}
