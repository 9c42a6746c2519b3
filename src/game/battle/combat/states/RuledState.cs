namespace ONYR.Battle.Combat;

/// <summary>A status effect that takes hold by one rule on players and by another on enemies.</summary>
public abstract class RuledState(StateRule onPlayer, StateRule onEnemy) : CharacterStateBase
{
    /// <summary>An UP ends a running DOWN without starting itself, and the reverse.</summary>
    public override bool DecisionAddState(StateObject stateObject, Action? action)
    {
        if (IsUpDownTypeState && IsStateActive && stateObject.StateType != StateType)
        {
            OnDeactiveStateAction();
            return false;
        }
        return charaController is BattlePlayerController ? CheckPlayerState(stateObject) : CheckEnemyState(stateObject);
    }

    public bool CheckPlayerState(StateObject stateObject) => Passes(onPlayer, stateObject);
    public bool CheckEnemyState(StateObject stateObject) => Passes(onEnemy, stateObject);

    private bool Passes(StateRule rule, StateObject next)
    {
        var isOutranked = rule.HasFlag(StateRule.NotWhileActive)
            || rule.HasFlag(StateRule.PercentageNotWeaker) && PotencyPercentage > next.PotencyPercentage
            || rule.HasFlag(StateRule.ValueNotWeaker) && PotencyValue > next.PotencyValue
            || rule.HasFlag(StateRule.ValueStronger) && PotencyValue >= next.PotencyValue;
        if (rule == StateRule.Never || IsStateActive && isOutranked) return false;
        if (rule == StateRule.Endurance) return !IsStateActive && ReduceEndurance(next);
        return !rule.HasFlag(StateRule.Roll) || JudgementAdditionalProbability((int)next.AdditionalProbability);
    }
}
