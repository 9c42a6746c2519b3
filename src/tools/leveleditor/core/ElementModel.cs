namespace ONYR.Tool.LevelEditor;

/// <summary>An element's model with its type of record. It takes no other.</summary>
public abstract class ElementModel<TRecord> : BattleFieldElementModelBase where TRecord : BattleFieldElementDataBase, new()
{
    public TRecord data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (TRecord)value; }

    /// <summary>What the object is called after each load and save.</summary>
    protected virtual string ObjectName => Name;

    public override void UpdateData()
    {
        base.UpdateData();
        Name = ObjectName;
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        Name = ObjectName;
    }
}
