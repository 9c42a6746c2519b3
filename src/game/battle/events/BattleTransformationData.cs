namespace ONYR.Battle.Events;

/// <summary>Ties one form of an enemy that transforms to the other.</summary>
public sealed class BattleTransformationData
{
    /// <summary>The other form.</summary>
    public BattleCharacterController character = null!;

    /// <summary>The <see cref="TransformObjectType"/> of the other form.</summary>
    public int characterType;
    public BattleEventData battleEventData = null!;
    public bool isDeadOnce;
    public bool isTransformedOnce;
}
