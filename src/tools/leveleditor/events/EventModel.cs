namespace ONYR.Tool.LevelEditor;

/// <summary>An event's model with its type of record. It takes no other.</summary>
public abstract class EventModel<TRecord> : EventModelBase where TRecord : EventDataBase, new()
{
    public TRecord data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (TRecord)value; }
}

/// <summary>The model of a boss's entrance. All its values are entered on the record.</summary>
public sealed class BossAppearEventModel : EventModel<BossAppearEventData>;
