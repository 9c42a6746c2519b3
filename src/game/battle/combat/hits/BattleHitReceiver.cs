namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Makes the shape beside it a character's body for hits. A hit counts once, when it begins to touch; a pull as long as it does.
/// </summary>
public partial class BattleHitReceiver : ComponentBase, IHitReceiver
{
    public BattleCharacterController? CharaController { get; set; }
    public virtual ObjectController? ObjectController => CharaController;

    public Action<BattleHitSender>? HitEnterEvent { get; set; }
    public Action<BattleHitSender>? HitStayEvent { get; set; }

    /// <summary>In a raid only while it is being fought: not between its fields, nor after its end.</summary>
    [MemberNotNullWhen(true, nameof(CharaController))]
    private bool TakesHits => CharaController.Exists()
        && (!BigBattleManager.Validation() || BigBattleManager.Instance.bigBattleStatus == BigBattleManager.BigBattleStatus.BATTLE);

    protected override void ContactBegin(Contact contact)
    {
        if (contact.Other.GetComponent<BattleHitSender>() is not BattleHitSender sender || !TakesHits) return;
        sender.OnHitReceiver(this);
        if (sender.CheckHitFromTarget(this)) HitEnterEvent?.Invoke(sender);
    }

    protected override void ContactStay(Contact contact)
    {
        if (contact.Other.GetComponent<BattleHitSender>() is not BattleHitSender { attackParameter.hitType: HitType.GRAVITY } sender)
            return;
        if (TakesHits && !CharaController.Parameter.DisableGravity && sender.CheckHitFromTarget(this)) HitStayEvent?.Invoke(sender);
    }
}
