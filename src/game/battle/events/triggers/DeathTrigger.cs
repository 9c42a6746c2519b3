/*
 * Subscribes to the start of death of the enemies that the stage finds when the trigger is made,
 * and fires for each of them. The derived classes only choose the ids from their record and fit
 * the callback.
 */
namespace ONYR.Battle.Events;

/// <summary>Hands its event to a callback each time one of some enemies starts to die.</summary>
public abstract class DeathTrigger : EventObserver
{
    protected DeathTrigger(BattleEventData entry, IEnumerable<int> enemyUniqueIds, Action<BattleEventData, EventTable?> callback)
        : base(entry, callback)
    {
        foreach (var enemy in StageObjects.FindEnemies(enemyUniqueIds)) enemy.DeadStartEvent += DeadOfTarget;
    }

    public void DeadOfTarget(BattleCharacterController character)
    {
        // Only the dying enemy is let go. With three enemies watched, the callback can come three
        // times, once for each death.
        character.DeadStartEvent -= DeadOfTarget;
        Fire();
    }
}

public sealed class OneWayEventObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : DeathTrigger(entry, ((OneWayEventData)entry.originalData).enemyUniqueIdArray, callback);

public sealed class BattleFieldSuppressionEventObserver(BattleEventData entry, Action<BattleEventData> callback)
    : DeathTrigger(entry, EnemiesOf((BattleFieldSuppressionEventData)entry.originalData), (watched, _) => callback(watched))
{
    /// <summary>
    /// The officer is added to the weak enemies, so its death fires too.
    /// </summary>
    private static int[] EnemiesOf(BattleFieldSuppressionEventData record) =>
        [.. record.weakEnemyUniqueIdArray, record.commandingOfficerUniqueId];
}
