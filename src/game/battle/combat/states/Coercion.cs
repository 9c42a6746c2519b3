namespace ONYR.Battle.Combat;

/// <summary>Slows the recharge of a player's skills.</summary>
public sealed class Coercion() : RuledState(StateRule.Usual, StateRule.Never)
{
    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        if (!BattleStatusUIManager.Validation()) return;
        foreach (var badge in BattleStatusUIManager.Instance.BadgeStatusUIList) badge.UpdateBadgeRecoveryVelocty();
    }

    public override void OnDeactiveStateAction()
    {
        base.OnDeactiveStateAction();
        if (charaController is not BattlePlayerController { isUser: true } || !BattleStatusUIManager.Validation()) return;
        foreach (var badge in BattleStatusUIManager.Instance.BadgeStatusUIList) badge.ResetBadgeRecoveryVelocity();
    }
}
