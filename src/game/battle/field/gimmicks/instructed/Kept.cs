/*
 * Gives a fan's floor attack setting as a transform, or null without one, and reads and writes a
 * gimmick's CurrentState under a second name.
 */
namespace ONYR.Battle.Field;

public partial class FanGimmickController
{
    public Transform? GetFloorAttackSetting() => FloorAttackSetting.Exists() ? FloorAttackSetting.Transform : null;
}

public partial class InstructedGimmickControllerBase
{
    [Authored] public bool IsInstructedGimmick { get; set; }
    [Authored] public SceneObject? RootObject { get; set; }
    public InstructedAnimGimmickState CurrentInstructedAnimState { get => CurrentState; set => CurrentState = value; }
}
