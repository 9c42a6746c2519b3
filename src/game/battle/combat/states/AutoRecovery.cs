namespace ONYR.Battle.Combat;

/// <summary>Heals again and again: a player by its amount, an enemy by a share of its full HP.</summary>
public sealed class AutoRecovery() : RuledState(StateRule.ValueNotWeaker, StateRule.Always)
{
    private const float EnemyShare = 0.03f;

    public override void OnIntervalAction()
    {
        base.OnIntervalAction();
        var amount = charaController is BattlePlayerController
            ? PotencyValue
            : (int)MathF.Ceiling(charaController.Parameter.MaxHp * EnemyShare);
        charaController.RecoveryHp(Math.Max(amount, 1), false, null);
    }
}
