namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a floor that events light.</summary>
public sealed class FloorInstructedGimmickModel : InstructedGimmickModel<FloorInstructedGimmickData>
{
    /// <summary>Nobody reads it at present.</summary>
    public FloorInstructedGimmickController? FloorInstructedGimmickController => InstructedController as FloorInstructedGimmickController;
}
