/*
 * Removes the enemies of a record's groups from the stage and hides them. Prepare adds an observer
 * for records that wait for a time or for a group's hit points; others can come by their caller's
 * id. ExecuteEvent marks, removes and reports, while RestoreEvent repeats just the removal for an
 * event that has already occurred.
 */
namespace ONYR.Battle.Events;

/// <summary>Takes groups of enemies out of the fight.</summary>
public sealed class RetreatEventProcessor : EventProcessor<RetreatEventData>
{
    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        battleEventData.isOccured = true;
        TakeOut(RecordOf(battleEventData), withSmoke: EffectGenerator.Validation());
        OnEventOccured(battleEventData, null);
    }

    public override void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData)
    {
        // The base goes first, so that the flag tested below is the one it leaves behind.
        base.RestoreEvent(battleEventData, syncData);
        if (battleEventData.isOccured) TakeOut(RecordOf(battleEventData), withSmoke: false);
    }

    protected override void Prepare(BattleEventData entry, RetreatEventData record)
    {
        if (record.retreatEventType == RetreatEventType.ELAPSED_TIME)
            eventObserverList.Add(new RetreatEventElapsedTimeObserver(entry, ProcessDirectly));
        if (record.retreatEventType == RetreatEventType.WHOLE_GROUP_HP_PERCENTAGE)
            eventObserverList.Add(new RetreatEventHPPercentageObserver(entry, ProcessDirectly));
    }

    protected override int? CallerOf(RetreatEventData record) => record.uniqueIdOfCaller;

    private static void TakeOut(RetreatEventData record, bool withSmoke)
    {
        foreach (var enemy in StageObjects.InGroups<BattleEnemyController>(record.enemyGroupIds))
        {
            // One that has fallen, or whose field the party has left, goes without smoke.
            if (withSmoke && enemy.SceneObject.ActiveInHierarchy)
            {
                // The smoke is made while the enemy is still active, before the lines below take
                // it away.
                var effect = ResourceSetting.Animation.Ingame.GetRetreatEffectName(enemy.enemyData!.enemyClass);
                EffectGenerator.Instance.GetEffectToCharacter(effect, enemy, isCheckLightweight: true, BattleObjectAngleType.None);
            }
            // The stage counts an enemy by its first form, whichever it shows now.
            Stage.RemoveEnemy(Stage.EnemyDictionary.GetValueOrDefault(enemy.TypeUniqueId, enemy));
            // The object that is hidden may differ from the one that was removed: for a boss in a
            // later form, the dictionary gives the first form to remove, and the form found in the
            // group is hidden.
            enemy.SceneObject.SetActive(false);
        }
    }
}
