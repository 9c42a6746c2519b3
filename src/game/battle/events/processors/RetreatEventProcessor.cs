namespace ONYR.Battle.Events;

/// <summary>Takes groups of enemies out of the fight.</summary>
public sealed class RetreatEventProcessor : EventProcessor<RetreatEventData>
{
    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        battleEventData.isOccured = true;
        foreach (var enemy in StageObjects.InGroups<BattleEnemyController>(RecordOf(battleEventData).enemyGroupIds))
        {
            // One that has fallen, or whose field the party has left, goes without smoke.
            if (EffectGenerator.Validation() && enemy.SceneObject.ActiveInHierarchy)
            {
                var effect = ResourceSetting.Animation.Ingame.GetRetreatEffectName(enemy.enemyData!.enemyClass);
                EffectGenerator.Instance.GetEffectToCharacter(effect, enemy, true, BattleObjectAngleType.None);
            }
            Stage.RemoveEnemy(enemy);
            enemy.SceneObject.SetActive(false);
        }
        OnEventOccured(battleEventData, null);
    }

    protected override void Prepare(BattleEventData entry, RetreatEventData record)
    {
        void Fire() => ProcessDirectly(entry, null);
        if (record.retreatEventType == RetreatEventType.ELAPSED_TIME) new ElapsedTimeTrigger(record.elapsedTime, Fire).Watch();
        if (record.retreatEventType == RetreatEventType.WHOLE_GROUP_HP_PERCENTAGE)
            new HpPercentageTrigger(record.callerGroupIds, record.hpPercentage, Fire).Watch();
    }

    protected override int? CallerOf(RetreatEventData record) => record.uniqueIdOfCaller;
}
