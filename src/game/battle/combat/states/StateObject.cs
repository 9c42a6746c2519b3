/*
 * Carries one application of a status effect: its type, duration and potency, and the numbers used
 * in deciding whether it takes hold.
 */
namespace ONYR.Battle.Combat;

/// <inheritdoc cref="IStateObject"/>
public sealed class StateObject : IStateObject
{
    public StateObject() { }

    /// <summary>A copy; of nothing, an empty record.</summary>
    public StateObject(StateObject? other)
    {
        // The properties then keep their defaults, so StateType stays NONE.
        if (other is null) return;
        (StateType, TotalStateTime, PotencyValue, PotencyPercentage) =
            (other.StateType, other.TotalStateTime, other.PotencyValue, other.PotencyPercentage);
        (ReduceEnduranceValue, AdditionalProbability) = (other.ReduceEnduranceValue, other.AdditionalProbability);
    }

    [Authored] public StateConsts.CharacterState StateType { get; set; }
    [Authored] public float TotalStateTime { get; set; }
    [Authored] public int PotencyValue { get; set; }
    [Authored] public float PotencyPercentage { get; set; }
    [Authored] public float ReduceEnduranceValue { get; set; }
    /// <summary>
    /// RuledState.Follow takes 100 or more as the sign that the effect has begun.
    /// </summary>
    [Authored] public float AdditionalProbability { get; set; }
}
