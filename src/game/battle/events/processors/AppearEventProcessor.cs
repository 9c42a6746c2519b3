namespace ONYR.Battle.Events;

/// <summary>Brings hidden groups into the fight.</summary>
public sealed class AppearEventProcessor : EventProcessor<AppearEventData>
{
    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        battleEventData.isOccured = true;
        eventManager.StartRoutine(AppearAll(battleEventData));
    }

    public override void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData)
    {
        // Whom somebody has seen come may still be to come for a host that went on from an older snapshot.
        var isHere = battleEventData.isOccured;
        base.RestoreEvent(battleEventData, syncData);
        if (!isHere && !battleEventData.isOccured) return;
        foreach (var controller in StageObjects.InGroups<ObjectController>(RecordOf(battleEventData).appearanceGroupIds))
        {
            if (battleEventData.isOccured) StageObjects.Show(controller);
            else controller.SceneObject.SetActive(false);
        }
        // What has set it off here once would not do so again.
        if (!battleEventData.isOccured) Prepare(battleEventData, RecordOf(battleEventData));
    }

    /// <summary>The appearance of one object.</summary>
    public static Task Appear(AppearEventData eventData, ObjectController? objController) =>
        objController.Exists() ? new Task(StageObjects.Appear(objController, eventData.appearEffectType)) : Task.Empty();

    protected override void Prepare(BattleEventData entry, AppearEventData record)
    {
        if (record.appearEventType == AppearEventType.ELAPSED_TIME)
            eventObserverList.Add(new AppearEventElapsedTimeObserver(entry, ProcessDirectly));
        if (record.appearEventType == AppearEventType.WHOLE_GROUP_HP_PERCENTAGE)
            eventObserverList.Add(new AppearEventHPPercentageObserver(entry, ProcessDirectly));
    }

    protected override int? CallerOf(AppearEventData record) => record.uniqueIdOfCaller;

    private IEnumerator AppearAll(BattleEventData entry)
    {
        var record = RecordOf(entry);
        var objects = StageObjects.InGroups<ObjectController>(record.appearanceGroupIds);
        yield return eventManager.WhenAllTask(objects.Select(controller => Appear(record, controller)));
        OnEventOccured(entry, null);
    }
}
