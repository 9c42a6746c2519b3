namespace ONYR.Battle.Combat;

/// <summary>What can be read of a character's status effect.</summary>
public interface IStateBase
{
    bool IsStateActive { get; }
    bool IsTimerActive { get; }
    StateConsts.CharacterState StateType { get; }
    float TotalStateTime { get; }
    float MaxEndurance { get; }
    int PotencyValue { get; }
    float PotencyPercentage { get; }

    /// <summary>How much of the endurance is worn down.</summary>
    float ReduceEnduranceTotalValue { get; }
    float AdditionalProbability { get; }
}
