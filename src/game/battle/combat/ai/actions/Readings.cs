/*
 * Copies facts about the fight into shared variables, where other tasks of the tree can use them.
 * Reading picks the owner or the target and checks its type, the abstract readings turn the fact
 * into whole numbers, and their small sealed heirs only fix whose fact it is. The other tasks ask
 * the owner or its controller directly.
 */
namespace ONYR.UI.Utility.Battle.AI.Actions;

/// <summary>Writes something about the owner or its target into variables; fails when there is nobody to read.</summary>
public abstract class Reading<TSubject>(bool ofTarget) : CharacterTask where TSubject : ObjectController
{
    protected sealed override TreeStatus Act()
    {
        // A missing target is null and matches no type, so it fails here and the variable keeps
        // its former value. A target that is no character fails for HP and angle, but its position
        // can be read.
        if ((ofTarget ? Target : Owner) is not TSubject subject) return Failure;
        Read(subject);
        return Success;
    }

    protected abstract void Read(TSubject subject);
}

public abstract class HpReading(bool ofTarget) : Reading<BattleCharacterController>(ofTarget)
{
    [Authored] public SharedInt memoryHp { get; set; } = new();

    /// <summary>In percent.</summary>
    [Authored] public bool isRate { get; set; }

    /// <summary>
    /// The long 100L keeps the product from overflowing an int, which would happen above 21,474,836
    /// HP. The fraction is cut off: 999 of 1000 HP gives 99, and 1 of 300 gives 0.
    /// </summary>
    protected override void Read(BattleCharacterController subject) =>
        memoryHp.Value = isRate ? (int)(subject.Parameter.Hp * 100L / subject.Parameter.MaxHp) : subject.Parameter.Hp;
}

public abstract class AngleReading(bool ofTarget) : Reading<BattleCharacterController>(ofTarget)
{
    [Authored] public SharedInt memoryAngle { get; set; } = new();
    [Authored] public bool enableCameraAngle { get; set; }

    /// <summary>
    /// Adds the azimuth that Move subtracts, so the two must use the flag alike. A sum of 395 is
    /// stored as 35, while a negative one stays negative, because % keeps the sign.
    /// </summary>
    protected override void Read(BattleCharacterController subject) =>
        memoryAngle.Value = (int)((MathHelper.GetRotateFromAngle(subject.CurrAngle) + Azimuth(enableCameraAngle)) % 360);
}

public abstract class PositionReading(bool ofTarget) : Reading<ObjectController>(ofTarget)
{
    [Authored] public SharedInt memoryX { get; set; } = new();
    [Authored] public SharedInt memoryZ { get; set; } = new();

    /// <summary>
    /// The casts cut toward zero: 3.9 becomes 3, and -3.9 becomes -3.
    /// </summary>
    protected override void Read(ObjectController subject) =>
        (memoryX.Value, memoryZ.Value) = ((int)subject.Transform.Position.X, (int)subject.Transform.Position.Z);
}

public sealed class GetSelfHp() : HpReading(ofTarget: false);
public sealed class GetTargetHp() : HpReading(ofTarget: true);
public sealed class GetSelfAngle() : AngleReading(ofTarget: false);
public sealed class GetTargetAngle() : AngleReading(ofTarget: true);
public sealed class GetSelfPosition() : PositionReading(ofTarget: false);
public sealed class GetTargetPosition() : PositionReading(ofTarget: true);

public sealed class GetSelfAngerPoint : CharacterTask<BattleEnemyController>
{
    [Authored] public SharedInt memoryAngerPoint { get; set; } = new();

    protected override void Act(BattleEnemyController owner) => memoryAngerPoint.Value = owner.EnemyParameter.AngerPoint;
}

public sealed class GetNearCharacterNum : CharacterTask<BattleCharacterController>
{
    [Authored] public SharedInt memoryCharacterNum { get; set; } = new();
    [Authored] public TeamType teamType { get; set; }
    [Authored] public float searchRange { get; set; }

    protected override void Act(BattleCharacterController owner) =>
        memoryCharacterNum.Value = Controller.GetNearCharacterNum(teamType, searchRange);
}

/// <summary>Counts the gimmicks of a stage event that are in a state; fails when the field has no such event.</summary>
public sealed class GetInstructedGimmickNum : CharacterTask
{
    [Authored] public int eventId { get; set; }
    [Authored] public InstructedGimmickState state { get; set; }
    [Authored] public SharedInt memoryValue { get; set; } = new();

    /// <summary>
    /// The number is stored before it is tested, so a missing event leaves -1 in the variable. A
    /// count of 0 is a success.
    /// </summary>
    protected override TreeStatus Act() => StatusOf((memoryValue.Value = Controller.GetActiveInstructedGimmickNum(eventId, state)) != -1);
}
