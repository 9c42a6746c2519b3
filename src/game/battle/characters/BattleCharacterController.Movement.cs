namespace ONYR.UI.Utility.Battle;

// Running, steps and dodges, and what the physics step does with them. Directions on the ground are x and z of the world.
public abstract partial class BattleCharacterController
{
    public const float DEFAULT_FRICTION_AMOUNT = 100;
    protected const string DodgeFlag = "Dodge";
    private const float StandstillSpeed = 0.2f;

    /// <summary>The pull of each hit volume that has touched it since the last physics step.</summary>
    private readonly Dictionary<BattleHitSender, Vector3> gravityAttackVelocityDic = [];
    private float forwardSpeed, autoMoveTime, autoMoveSpeed;
    private Vector3 autoMoveTarget;

    /// <summary>The speed that it loses in a second of sliding.</summary>
    public float FrictionAmount { get; set; }
    public bool IsDodgeMotion { get; set; }

    /// <summary>An attack carries it to a point, and goes on there.</summary>
    public bool IsAutoMove { get; set; }

    /// <summary>Sets its velocity, and leaves where it looks.</summary>
    public void Move(Vector2 angle, float speed)
    {
        if (!IsHelpless) CharaRigidbody.Velocity = OnGround(angle) * speed;
    }

    public void MoveBackStep(float speed, float friction) => Slide(-CurrAngle, speed, friction);
    public void MoveAnyAngleStepLocal(float rotate, float speed, float friction) =>
        Slide(MathHelper.RotateAngle(CurrAngle, rotate), speed, friction);
    public void MoveAnyAngleStepWorld(float rotate, float speed, float friction) =>
        Slide(MathHelper.GetAngleFromRotate(rotate - SkeletalCharacterController.Azimuth), speed, friction);

    /// <summary>Runs where it looks. False when it can't just now.</summary>
    /// <param name="accelerate">The change of speed in a second; 0 takes the speed at once.</param>
    public virtual bool MoveForward(float speed, float accelerate)
    {
        if (IsHelpless || IsMysteryAttack || IsAttack || IsDodge) return false;
        if (accelerate != 0)
        {
            var reached = forwardSpeed + Clock.Delta * accelerate;
            speed = forwardSpeed = accelerate > 0 ? Math.Min(reached, speed) : Math.Max(reached, speed);
        }
        ChangeAnimationAngle();
        SkeletalController.SetAnimatorBool(ActionTrigger.Move, true);
        CharaRigidbody.Velocity = IsMoving ? OnGround(CurrAngle) * speed : Vector3.Zero;
        return true;
    }

    public virtual void MoveStop()
    {
        SkeletalController.SetAnimatorBool(ActionTrigger.Move, false);
        CharaRigidbody.Velocity = Vector3.Zero;
        forwardSpeed = 0;
    }

    /// <summary>
    /// Leaps aside; hits pass through it meanwhile. A leap that has ended is shown for one more frame, and can't begin anew.
    /// </summary>
    /// <returns>False when it can't just now.</returns>
    public virtual bool Dodge(Vector2 angle, float speed, float friction)
    {
        if (IsHelpless || IsMysteryAttack || IsDodge || IsIn("dodge")) return false;
        ResetAnimationSpeed();
        SkeletalController.ChangeCharacterActive(true);
        Parameter.ResetBlowInvalidValue();
        StopActionEffectAll();
        ResetFieldColliderLayer();
        SkeletalController.SetAnimatorBool(DodgeFlag, true);
        SkeletalController.SetAnimatorBool(ActionTrigger.Move, false);
        SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, false);
        ChangeAnimationAngle(angle);
        (IsDodgeMotion, IsAutoMove) = (true, false);
        CurrInvincible = InvincibleKind.EscapeHit;
        Slide(CurrAngle, speed, friction);
        return true;
    }

    /// <summary>Carries it to a point, where its current attack gets the trigger to go on. Without speed it counts as there.</summary>
    public void SetAutoMove(Vector3 movePoint, float moveSpeed)
    {
        var way = movePoint - Transform.Position;
        autoMoveTime = moveSpeed > 0 ? way.Length() / moveSpeed : 0;
        (autoMoveTarget, autoMoveSpeed) = (movePoint, moveSpeed);
        if (!Maths.Same(way, Vector3.Zero)) CurrAngle = FromGround(Maths.Normalized(way));
        IsAutoMove = true;
    }

    /// <summary>Slows it to a speed of 1.</summary>
    public void ResetMoveMagnitude() => CharaRigidbody.Velocity = Maths.Normalized(CharaRigidbody.Velocity);

    /// <summary>Turns it, and shows the side of its body that fits. Without an angle it only does the latter.</summary>
    public void ChangeAnimationAngle(Vector2? angle = null)
    {
        if (CharacterState.IsPlayStateAnim) return;
        if (angle is { } given && !Maths.Same(given, Vector2.Zero)) CurrAngle = given;
        SkeletalController.CurrAngleType = SkeletalCharacterController.GetAngleFromRotate(CurrAngle);
    }

    public void LookAtTargetObject()
    {
        if (TargetChara is ObjectController target && target.Exists()) ChangeAnimationAngle(AngleTo(target.Transform));
    }

    /// <summary>0 freezes it.</summary>
    public void ChangeAnimationSpeed(float animationSpeed) =>
        SkeletalController.SkeletonAnimation.TimeScale = BodyAnimator.Speed = animationSpeed;
    public void ResetAnimationSpeed() => ChangeAnimationSpeed(1);

    /// <summary>Called in each physics step in which a pulling hit volume touches it.</summary>
    public virtual void HitStay(BattleHitSender hitSender)
    {
        var hit = hitSender.attackParameter;
        if (IsDead || hit.hitType != HitType.GRAVITY) return;
        gravityAttackVelocityDic[hitSender] = hit.gravityPower * hit.gravityAngleType switch
        {
            GravityAngleType.FIXED_WORLD => OnGround(MathHelper.GetAngleFromRotate(hit.gravityAngle - SkeletalCharacterController.Azimuth)),
            GravityAngleType.DEFAULT => Maths.Normalized(hitSender.Transform.Position - Transform.Position),
            _ => Vector3.Zero,
        };
    }

    /// <param name="isLocal">x counts to its right and z ahead of it.</param>
    public Vector3 GetOffsetPosition(Vector3 basePos, float offsetX, float offsetZ, bool isLocal)
    {
        var ahead = isLocal ? OnGround(CurrAngle) : Vector3.UnitZ;
        return basePos + new Vector3(ahead.Z, 0, -ahead.X) * offsetX + ahead * offsetZ;
    }

    public Vector3 GetRandomPosition(Vector3 basePos, float randomX, float randomZ, bool isLocal) =>
        GetOffsetPosition(basePos, RandomRange.Float(-randomX, randomX), RandomRange.Float(-randomZ, randomZ), isLocal);

    /// <summary>The direction on the ground in which something lies; zero for its own place.</summary>
    public Vector2 AngleTo(Transform other) => Maths.Normalized(FromGround(other.Position - Transform.Position));

    private static Vector3 OnGround(Vector2 angle) => new(angle.X, 0, angle.Y);
    private static Vector2 FromGround(Vector3 way) => new(way.X, way.Z);

    private void Slide(Vector2 angle, float speed, float friction)
    {
        FrictionAmount = friction;
        Move(angle, speed);
    }

    /// <summary>Brakes a slide until it stands; runs, dodges and auto moves keep their speed.</summary>
    private void Friction()
    {
        var velocity = CharaRigidbody.Velocity;
        var speed = velocity.Length();
        if (speed <= 0) return;
        if (speed <= StandstillSpeed) CharaRigidbody.Velocity = Vector3.Zero;
        else if (!IsDodgeMotion && !IsAutoMove && !IsMoving)
            CharaRigidbody.Velocity = velocity * (Math.Max(speed - FrictionAmount * Clock.Step, 0) / speed);
    }

    private void UpdateAutoMove()
    {
        if (!IsAutoMove) return;
        if (autoMoveTime <= 0)
        {
            (autoMoveTime, IsAutoMove) = (0, false);
            if (CurrAttackData?.AttackController is BattleAttackController attack) attack.SetAnimatorTrigger(ActionTrigger.ATTACK);
        }
        else if (Vector3.Distance(Transform.Position, autoMoveTarget) <= LevelDefine.AUTO_MOVE_END_DISTANCE) autoMoveTime = 0;
        else
        {
            ChangeAnimationAngle();
            Move(CurrAngle, autoMoveSpeed);
            autoMoveTime -= Clock.Step;
        }
    }

    /// <summary>The velocity with which it is pulled in this step.</summary>
    private Vector3 UpdateGravityMove()
    {
        if (gravityAttackVelocityDic.Count == 0) return Vector3.Zero;
        var pull = Vector3.Zero;
        foreach (var one in gravityAttackVelocityDic.Values) pull += one;
        gravityAttackVelocityDic.Clear();
        return MovableObjectController.Exists() ? MovableObjectController.AdjustVelocity(pull) : pull;
    }
}
