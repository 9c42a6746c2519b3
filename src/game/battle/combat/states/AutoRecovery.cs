namespace ONYR.Battle.Combat;

/// <summary>Heals again and again: a player by its amount, an enemy by a share of its full HP.</summary>
public sealed class AutoRecovery() : RuledState(StateRule.ValueNotWeaker, StateRule.Always)
{
    public override void OnIntervalAction()
    {
        base.OnIntervalAction();
        var amount = charaController is BattlePlayerController
            ? PotencyValue
            : (int)MathF.Ceiling(charaController.Parameter.MaxHp * LevelDefine.ENEMY_AUTO_RECOVERY_PERCENTAGE);
        charaController.RecoveryHp(Math.Max(amount, LevelDefine.AUTO_RECOVERY_LOWER_LIMIT));
    }
}
