namespace ONYR.Tool.LevelEditor;

/// <summary>A gimmick's model with its type of record. It takes no other.</summary>
public abstract class GimmickModel<TRecord> : GimmickModelBase where TRecord : GimmickDataBase, new()
{
    public TRecord data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (TRecord)value; }
}
