namespace ONYR.Battle.Combat;

/// <summary>One application of a status effect.</summary>
public interface IStateObject
{
    StateConsts.CharacterState StateType { get; set; }

    /// <summary>Seconds.</summary>
    float TotalStateTime { get; set; }

    /// <summary>The strength as an amount: what is healed each time, what a barrier takes off, the rank of a paralysis.</summary>
    int PotencyValue { get; set; }
    float PotencyPercentage { get; set; }

    /// <summary>How much it wears down an enemy's endurance.</summary>
    float ReduceEnduranceValue { get; set; }

    /// <summary>The chance in percent that it takes hold.</summary>
    float AdditionalProbability { get; set; }
}
