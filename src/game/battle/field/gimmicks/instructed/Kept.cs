namespace ONYR.Battle.Field;

public partial class FanGimmickController
{
    public Transform? GetFloorAttackSetting() => FloorAttackSetting.Exists() ? FloorAttackSetting.Transform : null;
}

public partial class InstructedGimmickControllerBase
{
    public InstructedAnimGimmickState CurrentInstructedAnimState { get => CurrentState; set => CurrentState = value; }
}
