namespace ONYR.UI.Utility.Battle.AI.Actions;

/// <summary>Runs on the line through the owner and its target, and never ends by itself while there is one.</summary>
public abstract class MoveByTarget : CharacterTask
{
    protected sealed override TreeStatus Act()
    {
        if (Target.Exists()) return Go(Owner.AngleTo(Target.Transform), Owner.Parameter.MoveSpeed) ? Running : Failure;
        Stop();
        return Failure;
    }

    /// <summary>False to give up.</summary>
    protected abstract bool Go(Vector2 toTarget, float speed);

    /// <summary>A body that is staggered or in the middle of an attack keeps its facing.</summary>
    protected bool Run(Vector2 facing, float speed)
    {
        var before = Owner.CurrAngle;
        if (facing.LengthSquared() > 0) Owner.CurrAngle = facing;
        if (Owner.MoveForward(speed, 0)) return true;
        Owner.CurrAngle = before;
        return false;
    }
}

public sealed class MoveToTarget : MoveByTarget
{
    protected override bool Go(Vector2 toTarget, float speed)
    {
        Run(toTarget, speed);
        return true;
    }
}

/// <summary>Walks backwards, its face to the target.</summary>
public sealed class BackMoveFromTarget : MoveByTarget
{
    protected override bool Go(Vector2 toTarget, float speed)
    {
        Run(toTarget, -speed);
        return true;
    }
}

/// <summary>Turns its back and runs; fails when it can't.</summary>
public sealed class GetawayFromTarget : MoveByTarget
{
    protected override bool Go(Vector2 toTarget, float speed) => Run(-toTarget, speed);
}

/// <summary>Runs in one direction, in degrees against the clock from +x; fails when it can't.</summary>
public sealed class Move : CharacterTask
{
    [Authored] public float moveAngle { get; set; }
    [Authored] public bool enableCameraAngle { get; set; }

    protected override TreeStatus Act()
    {
        Owner.CurrAngle = MathHelper.GetAngleFromRotate(moveAngle - Azimuth(enableCameraAngle));
        return Owner.MoveForward(Owner.Parameter.MoveSpeed, 0) ? Running : Failure;
    }
}

/// <summary>Stops, and waits until the body is at rest.</summary>
public sealed class MoveStop : CharacterTask
{
    protected override TreeStatus Act()
    {
        Stop();
        return Owner.IsWait ? Success : Running;
    }
}

public sealed class TurnToTarget : CharacterTask
{
    protected override TreeStatus Act()
    {
        Owner.LookAtTargetObject();
        return StatusOf(Target.Exists());
    }
}

/// <summary>Walks straight to a point of the world, and stops there.</summary>
public sealed class MoveToPosition : CharacterTask
{
    public enum MoveState { WAIT, MOVING, FAILURE }

    private const float MOVE_END_DISTANCE = 0.1f;

    private Vector3 movePosition;
    private MoveState moveState;

    [Authored] public SharedInt positionX { get; set; } = new();
    [Authored] public SharedInt positionZ { get; set; } = new();

    protected override void Begin()
    {
        if (FindOwner()) (movePosition, moveState) = (new(positionX.Value, Owner.Transform.Position.Y, positionZ.Value), MoveState.MOVING);
    }

    protected override TreeStatus Act() => moveState switch { MoveState.MOVING => Running, MoveState.WAIT => Success, _ => Failure };

    protected override void Step()
    {
        if (moveState == MoveState.MOVING) moveState = FindOwner() ? Walk(Owner.CharaRigidbody) : MoveState.FAILURE;
    }

    protected override void Reset() => moveState = MoveState.WAIT;

    private MoveState Walk(Rigidbody body)
    {
        if (Vector3.Distance(body.Position, movePosition) <= MOVE_END_DISTANCE)
        {
            Stop();
            return MoveState.WAIT;
        }
        Owner.CurrAngle = BattleTargetingUtility.GroundDirection(body.Position, movePosition);
        body.MovePosition(Maths.MoveTowards(body.Position, movePosition, Owner.Parameter.MoveSpeed * Clock.Step));
        return Owner.MoveForward(0, 0) ? MoveState.MOVING : MoveState.FAILURE;
    }
}
