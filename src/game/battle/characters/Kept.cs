namespace ONYR.UI.Utility.Battle;

public partial class BattleCharacterController
{
    public void SetCounterAttack(bool isCounter) => IsCounter = isCounter;
    public void SetPerfectCounterAttack(bool isPerfectCounter) => IsPerfectCounter = isPerfectCounter;
}

public partial class BattleCharacterController
{
    public void MoveFrontStep(float speed, float friction) => Slide(CurrAngle, speed, friction);
    public void MoveLeftStep(float speed, float friction) => MoveAnyAngleStepLocal(90, speed, friction);
    public void MoveRightStep(float speed, float friction) => MoveAnyAngleStepLocal(-90, speed, friction);
    public BattlePlayerController? SearchNearPlayer() => SearchNear<BattlePlayerController>();
    public BattleEnemyController? SearchNearEnemy() => SearchNear<BattleEnemyController>();
}

public partial class BattleCharacterController
{
    public bool IsStun => CharacterState.IsStun;
}
