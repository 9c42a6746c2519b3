namespace ONYR.Battle.Events;

/// <summary>Runs the stage events of one kind: finds those that a trigger means, does what they say, and reports them.</summary>
public abstract class EventProcessorBase
{
    public event Action<int, StageEventType, EventTable?>? EventOccured;

    /// <summary>Collects the events of the kind and starts to watch for what sets them off.</summary>
    public abstract void Init(EventManagerBase eventManager);

    /// <summary>An object of the stage, such as a collider or a removed enemy, sets events off.</summary>
    public abstract void Process(int uniqueId, int battleFieldIndex, EventTable? table);

    /// <summary>Somebody asks for this very event.</summary>
    public abstract void ProcessDirectly(BattleEventData battleEventData, EventTable? table);

    /// <param name="table">What the caller tells the event. Few kinds hand it on to those who listen.</param>
    public virtual void ExecuteEvent(BattleEventData battleEventData, EventTable? table) => OnEventOccured(battleEventData, null);

    public virtual IReadOnlyList<BattleEventData> GetBattleEventData() => [];

    /// <summary>
    /// Who leads a raid on from an older snapshot also goes by what it has seen since: those who set an event off may have fallen.
    /// </summary>
    public virtual void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData) =>
        battleEventData.isOccured = syncData.isOccured
            || battleEventData.isOccured && StageManager.IsMulti && StageManager.IsAIManageOwner;

    protected void OnEventOccured(BattleEventData battleEventData, EventTable? table) =>
        EventOccured?.Invoke(battleEventData.originalData.uniqueId, battleEventData.originalData.stageEventType, table);
}
