namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an event.</summary>
public abstract class EventModelBase : BattleFieldElementModelBase
{
    public virtual EventDataBase? GetEventData() => ObjectDataBase as EventDataBase;

    protected override void OnEnabled() => HideComponentsInInspector();

    protected static IEnumerable<BattleFieldElementDataBase> RecordsIn(int[] groupIds) =>
        groupIds.SelectMany(LevelEditor.Instance.GetGroupElementDataList);

    /// <summary>A label for each value. One that is no label's number leaves the label that is there.</summary>
    protected static TLabel[] Labels<TLabel>(int[] values, TLabel[]? labels) where TLabel : struct, Enum =>
    [
        .. values.Select((value, i) =>
            Enum.IsDefined(typeof(TLabel), value) ? (TLabel)(object)value : (labels ?? []).ElementAtOrDefault(i)),
    ];
}
