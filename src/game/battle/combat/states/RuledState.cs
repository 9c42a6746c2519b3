namespace ONYR.Battle.Combat;

/// <summary>A status effect that takes hold by one rule on players and by another on enemies.</summary>
public abstract class RuledState(StateRule onPlayer, StateRule onEnemy) : CharacterStateBase
{
    /// <summary>
    /// What has begun for the one who decides begins here too, and nothing else does: the effect before it ends a moment earlier or later
    /// on each client.
    /// </summary>
    public override void Follow(StateObject told, Action? action)
    {
        var isEnemy = charaController is BattleEnemyController;
        var begins = told.AdditionalProbability >= StateConsts.STATE_SYNC_ADDITIONAL_PROBABILITY;
        var rule = isEnemy ? onEnemy : onPlayer;
        if (rule == StateRule.Never) return;
        // Two members have hit it at once, neither knowing of the other: the rule chooses, for all alike.
        if (begins && isEnemy && IsStateActive && CountStateTime < TimeLeft)
        {
            AddState(told, action);
            return;
        }
        if (IsStateActive && told.StateType != StateType) OnDeactiveStateAction();
        var hasEndurance = rule == StateRule.Endurance && MaxEndurance > 0;
        if (begins)
        {
            // It only grows by hits that have worn it down, not by the word that an effect begins.
            if (hasEndurance) BreakEndurance(told);
            Begin(told, action);
        }
        // What is left breaks with the next hit, whoever lands it.
        else if (hasEndurance && !IsStateActive) WearEndurance(told, rest: 1);
    }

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
