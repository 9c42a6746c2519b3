namespace ONYR.Battle.Stage;

/// <summary>A wall or an area of the stage. An area reports when the user's own character enters it.</summary>
public sealed class ColliderController : ObjectController
{
    public ColliderData? colliderData;

    public override ObjectDataBase? objectBaseData { get => colliderData; set => colliderData = value as ColliderData; }

    protected override void ContactBegin(Contact contact)
    {
        if (colliderData is not { isTrigger: true } area) return;
        var receiver = contact.Theirs.GetComponent<BattleHitReceiver>();
        if (receiver is BattleHitReceiver { CharaController: BattlePlayerController { isUser: true } })
            StageManager.Instance.ColliderTriggerEnter(TriggerEnterObjectType.PLAYER, StageManager.OwnActorId, area.uniqueId);
    }
}
