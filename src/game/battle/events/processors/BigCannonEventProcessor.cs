/*
 * Toggles a cannon between active and halted each time its event is executed, and keeps one
 * shelling routine per cannon that lasts while the cannon is active. The client that manages the
 * AI picks the impact points and, in multiplayer, sends them through EventSynchroManager, whose
 * ShellingEvent leads to the same Shelling method as a local shot. Restoring an event that has
 * occurred starts the routine again without toggling the cannon.
 */
namespace ONYR.Battle.Events;

/// <summary>Arms and halts a big cannon, and shells the field while it is armed.</summary>
public sealed class BigCannonEventProcessor : EventProcessor<BigCannonEventData>
{
    /// <summary>The running shelling of each cannon, by the cannon's unique id.</summary>
    private readonly Dictionary<int, Routine> barrages = [];

    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        if (StageManager.IsMulti) EventSynchroManager.Instance.ShellingEvent += Shelling;
    }

    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table) => ExecuteEvent(battleEventData, null);

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var cannon = CannonOf(battleEventData);
        // A missing or broken cannon leaves the event unmarked and unreported.
        if (!cannon.Exists() || cannon.NowBigCannonState == BigCannonState.Breakdown) return;
        if (cannon.NowBigCannonState == BigCannonState.Activation) cannon.Halt();
        else cannon.Activation();
        // This runs after a halt too: the old routine is stopped, and the new one ends at its
        // first check unless the cannon is active.
        Bombard(battleEventData, cannon);
        battleEventData.isOccured = true;
        OnEventOccured(battleEventData, []);
    }

    /// <summary>The cannon has its state by then.</summary>
    public override void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData)
    {
        base.RestoreEvent(battleEventData, syncData);
        var cannon = CannonOf(battleEventData);
        if (battleEventData.isOccured && cannon.Exists()) Bombard(battleEventData, cannon);
    }

    protected override int? CallerOf(BigCannonEventData record) => record.uniqueId;

    private void Bombard(BattleEventData entry, BigCannonGimmickController cannon)
    {
        var id = RecordOf(entry).bigCannonUniqueId;
        // Without this stop, a cannon whose event is restored while it is shelling would have two
        // routines and fire twice per interval.
        barrages.GetValueOrDefault(id)?.Stop();
        barrages[id] = eventManager.StartRoutine(AttackBigCannon(entry, cannon));
    }

    /// <summary>Guests keep the beat too, so that a new host shells on. A cannon falls silent with its field.</summary>
    private static IEnumerator AttackBigCannon(BattleEventData entry, BigCannonGimmickController cannon)
    {
        var record = RecordOf(entry);
        while (cannon.Exists() && cannon.NowBigCannonState == BigCannonState.Activation)
        {
            if (StageManager.IsAIManageOwner && cannon.SceneObject.ActiveInHierarchy && record.targetPointVecArray.Length > 0)
            {
                var point = record.targetPointVecArray[RandomRange.Int(0, record.targetPointVecArray.Length)];
                // The target is a point on the ground plane, so its Y becomes the world's Z: (3,
                // 7) lands at (3, 0, 7).
                var impact = new Vector3(point.X, 0, point.Y);
                if (StageManager.IsMulti) EventSynchroManager.Instance.SendShellingData(record.uniqueId, impact);
                Shelling(impact, entry);
            }
            // The wait stands outside the condition, so a client that doesn't fire, or a hidden
            // cannon, still passes through it; otherwise the loop would spin without yielding.
            yield return Wait.Seconds(record.intervalTime);
        }
    }

    private static void Shelling(Vector3 position, BattleEventData entry)
    {
        var cannon = CannonOf(entry);
        // The cannon is looked up and checked again because a shot may also come from
        // ShellingEvent, which skips the checks of the loop.
        if (!cannon.Exists() || !cannon.SceneObject.ActiveInHierarchy) return;
        var shell = ResourceSetting.Animation.Ingame.GetBigCannonShellingName();
        OccurObjectGenerator.Instance.GetObjectToGimmick(shell, cannon, position, Quaternion.Identity);
    }

    private static BigCannonGimmickController? CannonOf(BattleEventData entry) =>
        StageObjects.Find<BigCannonGimmickController>(RecordOf(entry).bigCannonUniqueId);
}
