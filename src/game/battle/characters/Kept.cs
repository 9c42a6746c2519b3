/*
 * Gives a character its view of the others nearby, along with simple steps and counter flags. The
 * nearest player or enemy comes from SearchNear, which filters by type what SearchCharacter
 * collects from the physics shapes. Nothing is kept between searches, so each call queries the
 * physics anew.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleCharacterController
{
    private const float SearchRadius = 30;

    public void SetCounterAttack(bool isCounter) => IsCounter = isCounter;
    public void SetPerfectCounterAttack(bool isPerfectCounter) => IsPerfectCounter = isPerfectCounter;

    /// <summary>
    /// Squared distances give the same order without a square root; with nobody of that type in
    /// range the result is null.
    /// </summary>
    private T? SearchNear<T>() where T : BattleCharacterController =>
        SearchCharacter().OfType<T>().MinBy(other => Vector3.DistanceSquared(other.Transform.Position, Transform.Position));

    /// <summary>The other characters around it.</summary>
    public List<BattleCharacterController> SearchCharacter()
    {
        var shapes = new List<Collider>();
        Physics.OverlapSphere(Transform.Position, SearchRadius, shapes);
        // OfType drops the nulls: shapes without a receiver, then receivers without a character.
        return [.. shapes.Select(shape => shape.GetComponent<BattleHitReceiver>()).OfType<BattleHitReceiver>()
            .Select(receiver => receiver.CharaController).OfType<BattleCharacterController>().Where(other => other != this)];
    }
}

public partial class BattleCharacterController
{
    public void MoveFrontStep(float speed, float friction) => Slide(CurrAngle, speed, friction);
    /// <summary>
    /// Angles grow against the clock, so left is +90 and right is -90.
    /// </summary>
    public void MoveLeftStep(float speed, float friction) => MoveAnyAngleStepLocal(90, speed, friction);
    public void MoveRightStep(float speed, float friction) => MoveAnyAngleStepLocal(-90, speed, friction);
    public BattlePlayerController? SearchNearPlayer() => SearchNear<BattlePlayerController>();
    public BattleEnemyController? SearchNearEnemy() => SearchNear<BattleEnemyController>();
}

public partial class BattleCharacterController
{
    public bool IsStun => CharacterState.IsStun;
}
