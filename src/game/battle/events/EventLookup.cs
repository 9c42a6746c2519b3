namespace ONYR.Battle.Events;

/// <summary>Finds and runs events by their ids, the same way alone and in a room.</summary>
internal static class EventLookup
{
    public const string NotSetUp = "セットアップされていません．";

    /// <summary>All events of the stage, field by field.</summary>
    public static IEnumerable<BattleEventData> AllEvents(this IEventManager manager) =>
        manager.BattleEventDataDic?.Values.SelectMany(events => events) ?? [];

    public static BattleEventData? FindEvent(this IEventManager manager, int uniqueEventId) =>
        manager.AllEvents().FirstOrDefault(entry => entry.originalData.uniqueId == uniqueEventId);

    /// <summary>Whether the manager is ready; the log tells when it is not.</summary>
    public static bool CheckReady(this IEventManager manager)
    {
        if (!manager.IsReady) Debug.Log(NotSetUp);
        return manager.IsReady;
    }

    public static bool RunByUniqueId(this IEventManager manager, int uniqueEventId, EventTable? table) =>
        manager.CheckReady() && manager.Run(manager.FindEvent(uniqueEventId), uniqueEventId, table);

    public static bool RunByEventId(this IEventManager manager, int eventId, int fieldIndex, EventTable? table)
    {
        if (!manager.CheckReady()) return false;
        var found = manager.AllEvents().FirstOrDefault(entry =>
            entry.originalData.eventId == eventId && (fieldIndex == -1 || entry.originalData.battleFieldIndex == fieldIndex));
        return manager.Run(found, eventId, table);
    }

    private static bool Run(this IEventManager manager, BattleEventData? found, int id, EventTable? table)
    {
        if (found is null) Debug.Log($"指定のID={id}のイベントは存在しません．");
        else manager.ProcessEventDirectly(found, table);
        return found is not null;
    }
}
