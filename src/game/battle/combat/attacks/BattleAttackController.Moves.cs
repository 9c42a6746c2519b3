/*
 * Moves the attack's character and chooses where it aims. Step moves are handed to the character
 * once, auto and moment moves go to its TargetPosition, and a constant move is only recorded by
 * its event and then carried out by Step until StopConstantMove. Aim is kept in two places,
 * TargetPosition on the character and customAttackAngle here, so an aiming event must come before
 * the move, hit or shot that uses it. Flat directions are Vector2 values whose Y is the world's Z.
 */
namespace ONYR.UI.Utility.Battle;

// The events that move and turn the character, and those that choose where it aims.
public partial class BattleAttackController
{
    /// <summary>A move at an even speed: the way the character faces, or after its target.</summary>
    public enum ConstantMoveState { NONE, NORMAL, TARGET }

    /// <summary>
    /// NONE makes Step return at once. Release sets it through StopConstantMove, so the move ends
    /// with the attack.
    /// </summary>
    public ConstantMoveState ConstantMoveEventState { get; set; }
    /// <summary>
    /// Step multiplies this by Clock.Delta: a speed of 5 at a delta of 0.02 moves 0.1 in one step.
    /// </summary>
    public float ConstantMoveSpeed { get; set; }

    /// <summary>The way of the constant move in one physics step.</summary>
    public Vector3 MoveVec { get; set; }

    /// <summary>
    /// Lays a flat direction on the ground. Callers pass the Y of a Vector2 as z.
    /// </summary>
    public static Vector3 GetMoveAngle(float x, float z) => new(x, 0, z);

    public static bool GetStepMoveAnyAngleStatus(string text, out float rotate, out float speed) =>
        EventText.TryReadPair(text, out rotate, out speed, "ステップ移動イベントのステータスが正しくありません。 書式: 【角度】,【移動速度】 ⇒ 例: 90,10.5");

    public static bool GetPositionStatus(string text, out float x, out float z) =>
        EventText.TryReadPair(text, out x, out z, "ポジションのステータスが正しくありません。 書式: 【横位置】,【縦位置】 ⇒ 例: 1,1");

    /// <summary>Without a target the point that was aimed at is forgotten too.</summary>
    [MemberNotNullWhen(true, nameof(CharaController))]
    public bool ExistsTargetChara()
    {
        // Comes first because the point to forget is stored on the character itself.
        if (!HasCharacter) return false;
        if (CharaController.TargetChara.Exists()) return true;
        // This query has a side effect. Zero is what HasTargetPosition reads as no point, so a
        // later SetAutoMove or MomentMove only warns.
        CharaController.TargetPosition = Vector3.Zero;
        return false;
    }

    /// <summary>
    /// Passes no friction, unlike StepMove. A negative speed goes backwards, which StepMoveBackward
    /// relies on.
    /// </summary>
    [Callable]
    public void StepMoveForward(float speed)
    {
        if (HasCharacter) CharaController.Move(CharaController.CurrAngle, speed);
    }

    [Callable] public void StepMoveBackward(float speed) => StepMoveForward(-speed);
    /// <summary>
    /// Local angles count against the clock from the character's facing, so left is 90 and right is
    /// -90.
    /// </summary>
    [Callable] public void StepMoveLeft(float speed) => StepMove(isWorldAngle: false, 90, speed);
    [Callable] public void StepMoveRight(float speed) => StepMove(isWorldAngle: false, -90, speed);

    /// <summary>
    /// "90,10.5" does the same as StepMoveLeft(10.5). A text that cannot be read makes no step.
    /// </summary>
    [Callable]
    public void StepMoveAnyAngleLocal(string status)
    {
        if (GetStepMoveAnyAngleStatus(status, out var rotate, out var speed)) StepMove(isWorldAngle: false, rotate, speed);
    }

    [Callable]
    public void StepMoveAnyAngleWorld(string status)
    {
        if (GetStepMoveAnyAngleStatus(status, out var rotate, out var speed)) StepMove(isWorldAngle: true, rotate, speed);
    }

    /// <summary>The step that the enemy's mind has chosen for this attack.</summary>
    [Callable]
    public void StepMoveCustom() =>
        StepMove(StepMoveSetting.isWorldAngle, StepMoveSetting.angle, StepMoveSetting.speed, StepMoveSetting.friction);

    /// <summary>Walks to the point that was aimed at; on arrival the attack goes on with its next step.</summary>
    [Callable]
    public void SetAutoMove(float speed)
    {
        if (!HasCharacter) return;
        // An aiming event such as SetTargetPosition must have run before, or this only warns.
        if (HasTargetPosition(CharaController)) CharaController.SetAutoMove(CharaController.TargetPosition, speed);
        else Debug.LogWarning("オート移動を試みましたが、移動先のポジションが設定されていません。");
    }

    /// <summary>Stands at once at the point that was aimed at.</summary>
    [Callable]
    public void MomentMove()
    {
        if (!HasCharacter) return;
        if (!HasTargetPosition(CharaController))
        {
            Debug.LogWarning("瞬間移動を試みましたが、移動先のポジションが設定されていません。");
            return;
        }
        var place = CharaController.Transform.Position = CharaController.TargetPosition;
        // Only the user's own player reports the jump to the room. The height is left out of the
        // message.
        if (StageManager.IsMulti && CharaController is BattlePlayerController { isUser: true } && BattlePlayerSynchroManager.Validation())
            BattlePlayerSynchroManager.Instance.SendDirectPositionData(new Vector2(place.X, place.Z), CharaController.CurrAngle);
    }

    /// <summary>
    /// Only records the move; Step carries it out. A further call replaces mode and speed, so two
    /// constant moves never add up.
    /// </summary>
    [Callable] public void ConstantMove(float speed) => (ConstantMoveEventState, ConstantMoveSpeed) = (ConstantMoveState.NORMAL, speed);

    [Callable]
    public void ConstantMoveToTarget(float speed) => (ConstantMoveEventState, ConstantMoveSpeed) = (ConstantMoveState.TARGET, speed);

    /// <summary>
    /// MoveVec must be cleared too: a chase without a target keeps a MoveVec that is not zero, so a
    /// leftover would steer the next ConstantMoveToTarget.
    /// </summary>
    [Callable]
    public void StopConstantMove() => (ConstantMoveEventState, ConstantMoveSpeed, MoveVec) = (ConstantMoveState.NONE, 0, Vector3.Zero);

    [Callable] public void ResetMoveMagnitude() => OnCharacter(static character => character.ResetMoveMagnitude());
    /// <summary>
    /// Later step moves read this value, except StepMoveCustom, which brings its own friction.
    /// </summary>
    [Callable] public void ChangeFriction(float amount) => OnCharacter(amount, static (character, to) => character.FrictionAmount = to);
    [Callable] public void LookAtTargetObject() => OnCharacter(static character => character.LookAtTargetObject());

    /// <summary>
    /// Notes where the target stands at this moment. If it walks on, the point stays behind.
    /// </summary>
    [Callable]
    public void SetTargetPosition()
    {
        if (ExistsTargetChara()) CharaController.TargetPosition = TargetPlace(CharaController);
    }

    /// <summary>
    /// "1,2" is read as x 1 and z 2 from the target's place. Local or world only decides which axes
    /// the character's position methods are asked to use.
    /// </summary>
    [Callable] public void SetTargetPositionOffsetLocal(string status) => AimBesideTarget(status, isRandom: false, isLocal: true);
    [Callable] public void SetTargetPositionOffsetWorld(string status) => AimBesideTarget(status, isRandom: false, isLocal: false);
    [Callable] public void SetTargetPositionRandomLocal(string status) => AimBesideTarget(status, isRandom: true, isLocal: true);
    [Callable] public void SetTargetPositionRandomWorld(string status) => AimBesideTarget(status, isRandom: true, isLocal: false);
    [Callable] public void SetTargetAngle() => SetTargetAngleOffset(0);

    /// <summary>Aims past the target by degrees with the clock.</summary>
    [Callable]
    public void SetTargetAngleOffset(float degrees)
    {
        // Without a target the former customAttackAngle stays in force.
        if (!ExistsTargetChara()) return;
        // With a target straight along the world's Z and 90 degrees, (0, 1) becomes (1, 0). The
        // turn is with the clock here but against it in ScreenDirection, so the same number means
        // opposite turns in the two.
        var way = Maths.Normalized(TargetPlace(CharaController) - CharaController.Transform.Position);
        var turned = Vector3.Transform(way, Maths.Euler(0, degrees, 0));
        customAttackAngle = new(turned.X, turned.Z);
    }

    /// <summary>
    /// Turns the character itself, while SetCustomAttackAngle only overrides the direction of its
    /// hits, warnings and shots.
    /// </summary>
    [Callable]
    public void SetCharaCurrAngle(float degrees) =>
        OnCharacter(ScreenDirection(degrees), static (character, to) => character.CurrAngle = to);

    [Callable] public void SetCustomAttackAngle(float degrees) => customAttackAngle = ScreenDirection(degrees);
    /// <summary>
    /// Null hands the direction back to the other sources, such as the character's facing.
    /// </summary>
    [Callable] public void ResetCustomAttackAngle() => customAttackAngle = null;

    protected override void Step()
    {
        if (ConstantMoveEventState == ConstantMoveState.NONE || !HasCharacter) return;
        var (place, length) = (CharaController.Transform.Position, Clock.Delta * ConstantMoveSpeed);
        // A chase aims anew in each step and ignores height. Once the target is gone the last
        // MoveVec is kept, so the character runs on the same way. Only a MoveVec of zero makes a
        // chase follow the facing.
        var chases = ConstantMoveEventState == ConstantMoveState.TARGET;
        if (chases && CharaController.TargetChara.Exists())
            MoveVec = Maths.Normalized((TargetPlace(CharaController) - place) with { Y = 0 }) * length;
        else if (!chases || Maths.Same(MoveVec, Vector3.Zero))
            MoveVec = GetMoveAngle(CharaController.CurrAngle.X, CharaController.CurrAngle.Y) * length;
        // Goes through the rigidbody, whereas MomentMove writes the transform's position directly.
        CharaController.CharaRigidbody.MovePosition(place + MoveVec);
    }

    /// <summary>
    /// Only a null friction falls back to the character's current one; a friction of 0 is passed on
    /// as 0.
    /// </summary>
    private void StepMove(bool isWorldAngle, float rotate, float speed, float? friction = null)
    {
        if (!HasCharacter) return;
        if (isWorldAngle) CharaController.MoveAnyAngleStepWorld(rotate, speed, friction ?? CharaController.FrictionAmount);
        else CharaController.MoveAnyAngleStepLocal(rotate, speed, friction ?? CharaController.FrictionAmount);
    }

    private void AimBesideTarget(string status, bool isRandom, bool isLocal)
    {
        // The target is tested first, so a missing one never causes a format error. A text that
        // cannot be read leaves the former point in place.
        if (!ExistsTargetChara() || !GetPositionStatus(status, out var x, out var z)) return;
        var place = TargetPlace(CharaController);
        CharaController.TargetPosition = isRandom
            ? CharaController.GetRandomPosition(place, x, z, isLocal)
            : CharaController.GetOffsetPosition(place, x, z, isLocal);
    }

    /// <summary>
    /// Callers must have made sure that TargetChara exists; the exclamation mark only silences the
    /// compiler.
    /// </summary>
    private static Vector3 TargetPlace(BattleCharacterController character) => character.TargetChara!.Transform.Position;

    /// <summary>
    /// Zero stands for no point, so code that drops the aim must write zero.
    /// </summary>
    private static bool HasTargetPosition(BattleCharacterController character) => !Maths.Same(character.TargetPosition, Vector3.Zero);

    /// <summary>Degrees against the clock from the screen's right, as a direction in the world.</summary>
    private static Vector2 ScreenDirection(float degrees) => MathHelper.GetAngleFromRotate(degrees - SkeletalCharacterController.Azimuth);
}
