namespace ONYR.UI.Utility.Battle.AI.Conditionals;

public enum OperationType { LESS_THAN, LESS_THAN_OR_EQUAL_TO, EQUAL_TO, NOT_EQUAL_TO, GREATER_THAN_OR_EQUAL_TO, GREATER_THAN }

/// <summary>Compares a distance with a written one.</summary>
public abstract class DistanceCondition : CharacterCondition
{
    [Authored] public OperationType operationType { get; set; }
    [Authored] public float compareDistance { get; set; }

    /// <summary>None when there is nothing to measure.</summary>
    protected abstract float? Distance { get; }

    protected sealed override bool Holds => Distance is { } distance && operationType switch
    {
        OperationType.LESS_THAN => distance < compareDistance,
        OperationType.LESS_THAN_OR_EQUAL_TO => distance <= compareDistance,
        OperationType.EQUAL_TO => distance == compareDistance,
        OperationType.NOT_EQUAL_TO => distance != compareDistance,
        OperationType.GREATER_THAN_OR_EQUAL_TO => distance >= compareDistance,
        OperationType.GREATER_THAN => distance > compareDistance,
        _ => false,
    };
}

public sealed class CompareTargetDistance : DistanceCondition
{
    /// <summary>To the edge of the target's body, not to its middle.</summary>
    [Authored] public bool isConsiderBodySize { get; set; }

    protected override float? Distance => Target is ObjectController target
        ? Math.Max(BattleTargetingUtility.Distance(Owner, target.SceneObject) - (isConsiderBodySize ? target.AppearanceSize : 0), 0)
        : null;
}

/// <summary>How far the next wall or obstacle is in a direction, which counts from the owner's facing or from +x.</summary>
public sealed class CompareHindranceAreaDistance : DistanceCondition
{
    [Authored] public float angle { get; set; }
    [Authored] public bool isWorldAngle { get; set; }

    protected override float? Distance => Controller.GetRaycastDistance(
        angle + (isWorldAngle ? 0 : MathHelper.GetRotateFromAngle(Owner.CurrAngle)), BattleAIController.HINDRANCE_AREA_MASK,
            BattleAIController.RAY_DISTANCE_MAX);
}

public sealed class ExistsStageObstacleBetweenTarget : CharacterCondition
{
    protected override bool Holds =>
        Target.Exists() && BattleTargetingUtility.ExistsInterception(Owner, Target.SceneObject, 1 << (int)LayerName.StageObstacle);
}
