namespace ONYR.Tool.LevelEditor;

/// <summary>An event's model with its type of record. It takes no other.</summary>
public abstract class EventModel<TRecord> : EventModelBase where TRecord : EventDataBase, new()
{
    public TRecord data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (TRecord)value; }
}
