/*
 * Has the user's skill badges update their recovery speed when the effect starts and reset it when
 * it ends; for other characters the list is empty and the loops do nothing.
 */
namespace ONYR.Battle.Combat;

/// <summary>Slows the recharge of a player's skills.</summary>
public sealed class Coercion() : RuledState(StateRule.Usual, StateRule.Never)
{
    /// <summary>Only the user's skills are shown.</summary>
    private List<BadgeStatusUI> Badges => charaController is BattlePlayerController { isUser: true } && BattleStatusUIManager.Validation()
        ? BattleStatusUIManager.Instance.BadgeStatusUIList : [];

    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        foreach (var badge in Badges) badge.UpdateBadgeRecoveryVelocty();
    }

    public override void OnDeactiveStateAction()
    {
        // Ends the effect first, so the badges reset when it is no longer active.
        base.OnDeactiveStateAction();
        foreach (var badge in Badges) badge.ResetBadgeRecoveryVelocity();
    }
}
