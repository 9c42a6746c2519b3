namespace ONYR.Battle.Stage;

/// <summary>Treats the typed lists of an event or gimmick group as one, and finds record classes by name.</summary>
public static partial class StageDataUtility
{
    /// <summary>The record classes that a kind of group has lists for, in the order of the lists.</summary>
    public static IEnumerable<Type> RecordTypesOf<TGroup>() =>
        RecordFields.Of(typeof(TGroup)).Select(list => RecordFields.ItemType(list.Type)!);

    /// <summary>None for a kind that has no record.</summary>
    public static Type? GetEventDataType(StageEventType type) =>
        FindRecord<EventDataGroup>(type.SnakeToPascalCase() + StageDataDefine.EVENT_DATA_NAME_SUFFIX);

    public static EventDataBase GetEventDataInstance(StageEventType type) => Make<EventDataBase>(GetEventDataType(type), type);

    /// <summary>An empty record of the class that the controller drives.</summary>
    public static GimmickDataBase GetGimmickDataInstance(string resourceName, Component controller)
    {
        var name = controller.GetType().Name
            .Replace(StageDataDefine.GIMMICK_CONTROLLER_NAME_SUFFIX, StageDataDefine.GIMMICK_DATA_NAME_SUFFIX);
        var data = Make<GimmickDataBase>(FindRecord<GimmickDataGroup>(name), name);
        data.resourceName = resourceName;
        return data;
    }

    private static Type? FindRecord<TGroup>(string name) => RecordTypesOf<TGroup>().FirstOrDefault(type => type.Name == name);

    private static T Make<T>(Type? type, object asked) =>
        (T)Activator.CreateInstance(type ?? throw new ArgumentException($"There is no stage record for {asked}."))!;

    public static void AddEventDataToGroup(EventDataBase data, EventDataGroup group) =>
        Add(data, GetEventDataType(data.stageEventType), group);

    public static void ClearEventDataGroup(EventDataGroup group) => Lists(group).ForEach(list => list.Clear());

    public static void ClearGimmickDataGroup(GimmickDataGroup group) => Lists(group).ForEach(list => list.Clear());

    /// <summary>Appends each list of the base group to the main group's list of the same kind. The records are shared.</summary>
    public static void AddRangeDataToGroup<TGroup>(TGroup mainGroup, TGroup baseGroup) where TGroup : class
    {
        foreach (var (main, added) in Lists(mainGroup).Zip(Lists(baseGroup)))
            foreach (var record in added.Cast<object>().ToArray()) main.Add(record);
    }

    public static List<EventDataBase> GetAllEventData(EventDataGroup group) => All<EventDataBase>(group);

    public static List<GimmickDataBase> GetAllGimmickData(GimmickDataGroup group) => All<GimmickDataBase>(group);

    public static bool IsContainedInArray<T>(T value, T[] array) => Array.IndexOf(array, value) >= 0;

    private static List<IList> Lists(object group) => [.. RecordFields.Of(group.GetType()).Select(list => (IList)list.Get(group)!)];

    private static List<T> All<T>(object group) => [.. Lists(group).SelectMany(list => list.Cast<T>())];

    private static void Add(object record, Type? type, object group) =>
        Lists(group).Find(list => RecordFields.ItemType(list.GetType()) == type)?.Add(record);
}
