namespace ONYR.Battle.Events;

/// <summary>Runs the events of a stage. In a room the stage holds a layer that keeps them alike for everybody.</summary>
public interface IEventManager
{
    bool IsReady { get; }

    /// <summary>Raised with an event's unique id, its kind and what it has to tell.</summary>
    event Action<int, StageEventType, EventTable?>? EventOccured;

    /// <summary>The events by battle field; those of the whole stage stand under -1.</summary>
    IReadOnlyDictionary<int, BattleEventData[]>? BattleEventDataDic { get; }

    void Setup(StageInformation stageInformation);

    /// <summary>Runs the events of a kind that an object sets off. True does not say that there was one.</summary>
    bool ProcessEvent(
        int uniqueId, StageEventType eventType, int battleFieldIndex = StageManager.EVENT_FULL_SEARCH, EventTable? table = null);

    bool ProcessEventDirectly(int uniqueEventId, EventTable? table = null);
    void ProcessEventDirectly(BattleEventData battleEventData, EventTable? table = null);

    /// <summary>Runs the event with an authored number, as attacks name it; field -1 means any.</summary>
    bool ProcessEventDirectCall(int eventId, int fieldIndex, EventTable? table = null);

    /// <summary>The fields behind opened gates, each written as the stage's id followed by the field's index.</summary>
    int[]? GetOpenBattleFieldIdArray();

    /// <summary>The index of the field that a move event leads to.</summary>
    int GetOpenBattleFieldId(int uniqueIdOfMoveBattleFieldEvent);

    void OnColliderTriggerEnter(TriggerEnterObjectType enterObjectType, int enterObjectId, int colliderId);
    void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData);
}
