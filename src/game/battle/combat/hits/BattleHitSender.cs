/*
 * Decides for whom a hit counts and tells its listeners what it has met. The Setup methods first
 * attach the attacker or gimmick, the attack's numbers and, for a shot, its object. When a body is
 * touched, BattleHitReceiver calls OnHitReceiver, which informs this side's listeners, and then
 * asks CheckHitFromTarget itself before informing its own. Walls are the exception: the sender
 * notices them through its own contact.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Makes the trigger shape beside it a hit: of a character's attack, of a shot or of a gimmick.</summary>
public sealed partial class BattleHitSender : ComponentBase
{
    /// <summary>Shown on whoever is hit.</summary>
    [Authored] public List<string> HitEffectNameList { get; set; } = [];
    [Authored] public AttackParameter attackParameter { get; set; } = new();
    [Authored] public StateObject stateObject { get; set; } = new();

    /// <summary>The attacker; none for a gimmick's hit.</summary>
    public BattleCharacterController? CharaController { get; set; }
    public GimmickControllerBase? GimmickController { get; set; }
    public BattleOccurObjectController? OccurObject { get; set; }
    public IAttackData? AttackData { get; set; }

    /// <summary>
    /// Raised only after CheckHitFromTarget has accepted the receiver; bodies and gimmicks have
    /// separate events.
    /// </summary>
    public Action<BattleHitReceiver>? HitEnterEvent { get; set; }
    public Action<GimmickHitReceiver>? HitEnterToGimmickEvent { get; set; }
    public Action? HitEnterToWallEvent { get; set; }

    public void SetupCharaController(BattleCharacterController? charaController) => CharaController = charaController;
    public void SetupGimmickController(GimmickControllerBase? gimmickController) => GimmickController = gimmickController;
    public void SetupAttackData(IAttackData? attackData) => AttackData = attackData;
    public void SetupOccurObject(BattleOccurObjectController? occurObject) => OccurObject = occurObject;
    /// <summary>
    /// Copies the list, so that later changes to the caller's list don't reach this hit.
    /// </summary>
    public void SetHitEffectNameList(List<string> names) => HitEffectNameList = [.. names];

    /// <summary>Whether this hit is meant for the receiver.</summary>
    public bool CheckHitFromTarget(IHitReceiver? receiver)
    {
        var (hit, attacker) = (receiver?.ObjectController, CharaController);
        if (!hit.Exists()) return false;
        // A gimmick goes first: its hit counts for any player and for nobody else, whatever
        // hitTarget says.
        if (GimmickController.Exists()) return hit is BattlePlayerController;
        if (!attacker.Exists() || attacker is not (BattlePlayerController or BattleEnemyController)) return false;
        // Friends are of the attacker's own kind, which includes the attacker itself;
        // FRIEND_EXCLUSION_OWN therefore has to rule it out.
        var isFriend = attacker is BattlePlayerController ? hit is BattlePlayerController : hit is BattleEnemyController;
        // OPPONENT holds when exactly one side is a player, so an enemy's hit passes over other
        // enemies. FRIEND narrows to the one chosen friend if the attack aims at a friend.
        // TARGET_OPPONENT prefers the shot's own target and falls back on the attacker's current
        // one.
        return attackParameter.hitTarget switch
        {
            HitTarget.OPPONENT => attacker is BattlePlayerController != hit is BattlePlayerController,
            HitTarget.OWN => hit == attacker,
            HitTarget.FRIEND_EXCLUSION_OWN => isFriend && hit != attacker,
            HitTarget.FRIEND =>
                AttackData?.AttackController is BattleAttackController { IsTargetFriend: true } ? hit == attacker.TargetFriend : isFriend,
            HitTarget.TARGET_OPPONENT =>
                hit == (OccurObject.Exists() && OccurObject.TargetChara.Exists() ? OccurObject.TargetChara : attacker.TargetChara),
            _ => false,
        };
    }

    /// <summary>Tells this hit's listeners that it has met a receiver.</summary>
    public void OnHitReceiver(IHitReceiver? receiver)
    {
        // Callers may pass any receiver, even null, as those the hit is not meant for are dropped
        // here.
        if (!CheckHitFromTarget(receiver)) return;
        if (receiver is BattleHitReceiver body) HitEnterEvent?.Invoke(body);
        else if (receiver is GimmickHitReceiver gimmick) HitEnterToGimmickEvent?.Invoke(gimmick);
    }

    protected override void ContactBegin(Contact contact)
    {
        // Only shots react to walls, and only those whose flag doesn't let them pass through.
        if (OccurObject.Exists() && !attackParameter.penetrateWallFlag && contact.Other.Layer == LayerValue.Wall)
            HitEnterToWallEvent?.Invoke();
    }
}
