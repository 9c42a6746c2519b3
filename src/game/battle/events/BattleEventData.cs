namespace ONYR.Battle.Events;

/// <summary>An event of the running stage: its record, and whether it has happened.</summary>
public sealed class BattleEventData(EventDataBase originalData)
{
    public readonly EventDataBase originalData = originalData;
    public bool isOccured;

    public SyncEventData GetSyncData() => new(originalData.uniqueId, isOccured);
}
