namespace ONYR.Tool.LevelEditor;

/// <summary>An instructed gimmick's model with its type of record. It takes no other.</summary>
public abstract class InstructedGimmickModel<TRecord> : InstructedGimmickModelBase where TRecord : InstructedGimmickDataBase, new()
{
    public TRecord data = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (TRecord)value; }
}

/// <summary>The model of a floor that events light.</summary>
public sealed class FloorInstructedGimmickModel : InstructedGimmickModel<FloorInstructedGimmickData>
{
    public FloorInstructedGimmickController? FloorInstructedGimmickController => InstructedController as FloorInstructedGimmickController;
}

/// <summary>The model of a breakable wall that events raise.</summary>
public sealed class WallInstructedGimmickModel : InstructedGimmickModel<WallInstructedGimmickData>
{
    public WallInstructedGimmickController? WallInstructedGimmickController => InstructedController as WallInstructedGimmickController;
}
