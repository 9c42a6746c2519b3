namespace ONYR.Battle.Events;

/// <summary>
/// A processor of the events with one type of record. Unless a kind says otherwise an event runs when its caller reports
/// or when it is asked for, and no longer once it is marked as occurred.
/// </summary>
public abstract class EventProcessor<TRecord> : EventProcessorBase where TRecord : EventDataBase
{
    protected EventManagerBase eventManager = null!;
    protected BattleEventData[] battleEventDataArray = [];

    /// <summary>Nobody reads it at present: what an observer watches keeps it alive.</summary>
    protected readonly List<EventObserver> eventObserverList = [];

    protected static StageManager Stage => StageManager.Instance;

    public override void Init(EventManagerBase eventManager)
    {
        this.eventManager = eventManager;
        battleEventDataArray = [.. eventManager.AllEvents().Where(entry => entry.originalData is TRecord)];
        foreach (var entry in battleEventDataArray) Prepare(entry, RecordOf(entry));
    }

    public override IReadOnlyList<BattleEventData> GetBattleEventData() => battleEventDataArray;

    public override void Process(int uniqueId, int battleFieldIndex, EventTable? table)
    {
        foreach (var entry in battleEventDataArray)
            if (!entry.isOccured && CallerOf(RecordOf(entry)) == uniqueId) ExecuteEvent(entry, null);
    }

    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table)
    {
        if (!battleEventData.isOccured) ExecuteEvent(battleEventData, table);
    }

    /// <summary>Runs once for each event while the stage is set up.</summary>
    protected virtual void Prepare(BattleEventData entry, TRecord record) { }

    /// <summary>
    /// The unique id that sets the event off: that of an object, or the event's own where the record names none. Null for a kind that only
    /// runs when it is asked for.
    /// </summary>
    protected virtual int? CallerOf(TRecord record) => null;

    protected static TRecord RecordOf(BattleEventData entry) => (TRecord)entry.originalData;

    /// <summary>The record of an event that has occurred, when that is one which shows objects.</summary>
    protected AppearEventData? FindAppearance(int eventUniqueId, StageEventType kind) =>
        kind == StageEventType.APPEAR ? eventManager.FindEvent(eventUniqueId)?.originalData as AppearEventData : null;
}
