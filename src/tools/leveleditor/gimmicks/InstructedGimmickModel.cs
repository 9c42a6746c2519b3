namespace ONYR.Tool.LevelEditor;

/// <summary>An instructed gimmick's model with its type of record. It takes no other.</summary>
public abstract class InstructedGimmickModel<TRecord> : InstructedGimmickModelBase where TRecord : InstructedGimmickDataBase, new()
{
    public TRecord data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (TRecord)value; }
}
