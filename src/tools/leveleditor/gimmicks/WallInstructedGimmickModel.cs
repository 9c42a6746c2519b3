namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a breakable wall that events raise.</summary>
public sealed class WallInstructedGimmickModel : InstructedGimmickModel<WallInstructedGimmickData>
{
    /// <summary>Nobody reads it at present.</summary>
    public WallInstructedGimmickController? WallInstructedGimmickController => InstructedController as WallInstructedGimmickController;
}
