/*
 * Filters the contacts of a gimmick's trigger and passes them to the callbacks that the gimmick
 * sets, player attacks to OnHit and characters standing inside to OnStay.
 */
namespace ONYR.Battle.Field;

/// <summary>Tells its gimmick of the players' attacks that enter its trigger, and of the characters that stand in it.</summary>
public sealed class GimmickHitReceiver : ComponentBase, IHitReceiver
{
    public Action<BattleHitSender>? OnHit { get; set; }
    public Action<BattleCharacterController>? OnStay { get; set; }
    public ObjectController? ObjectController { get; set; }

    public void SetObjectController(ObjectController objectController) => ObjectController = objectController;

    protected override void ContactBegin(Contact contact)
    {
        if (contact.Other.GetComponent<BattleHitSender>() is not { CharaController: BattlePlayerController } sender) return;
        // A hit of another type than DAMAGE ends here, before the sender or the gimmick is told.
        if (!sender.CheckHitFromTarget(this) || sender.attackParameter.hitType != HitType.DAMAGE) return;
        sender.OnHitReceiver(this);
        OnHit?.Invoke(sender);
    }

    protected override void ContactStay(Contact contact)
    {
        // Without a listener the component lookup is skipped.
        if (OnStay is not null && contact.Other.GetComponent<BattleHitReceiver>() is { CharaController: { } character }) OnStay(character);
    }
}
