namespace ONYR.Battle.Events;

/// <summary>Closes barriers around a group of enemies while it is being fought.</summary>
public sealed partial class OneWayEventProcessor : EventProcessor<OneWayEventData>
{
    private readonly Dictionary<int, OneWayEventType> oneWayEventTypeDictionary = [];

    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        Stage.eventManager!.EventOccured += CalledEvent;
        // A player who returns to the raid, with a new game or a new link, finds enemies out or beaten of which no event has told.
        eventManager.BattleManager.SetupEndEvent += RecountAll;
        Stage.ChangeBattleField += RecountAll;
    }

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var type = Recount(RecordOf(battleEventData));
        battleEventData.isOccured = true;
        OnEventOccured(battleEventData, new()
        {
            [OneWayEventKey.EVENT_TYPE] = type,
            [OneWayEventKey.GIMMICK_STATE] = type == OneWayEventType.ONE_WAY ? OneWayGimmickState.Close : OneWayGimmickState.Open,
        });
    }

    /// <summary>Enemies that appear close the barriers of their fights.</summary>
    public void CalledEvent(int eventUniqueId, StageEventType stageEventType, EventTable? table)
    {
        if (FindAppearance(eventUniqueId, stageEventType) is not { } appear) return;
        var come = StageObjects.InGroups<BattleEnemyController>(appear.appearanceGroupIds).ConvertAll(enemy => enemy.enemyData!.uniqueId);
        foreach (var entry in battleEventDataArray)
            if (RecordOf(entry).enemyUniqueIdArray.Any(come.Contains)) ExecuteEvent(entry, null);
    }

    protected override void Prepare(BattleEventData entry, OneWayEventData record)
    {
        eventObserverList.Add(new OneWayEventObserver(entry, ExecuteEvent));
        Recount(record);
    }

    protected override int? CallerOf(OneWayEventData record) => record.uniqueId;

    private void RecountAll() => Array.ForEach(battleEventDataArray, entry => Recount(RecordOf(entry)));

    /// <summary>Looks how the fight stands and sets the barriers by it.</summary>
    private OneWayEventType Recount(OneWayEventData record)
    {
        var enemies = StageObjects.FindEnemies(record.enemyUniqueIdArray);
        var type = enemies.TrueForAll(enemy => enemy.IsDead) ? OneWayEventType.COMPLETE
            : enemies.Exists(enemy => enemy.IsDead || enemy.CurrentForm.IsActive) ? OneWayEventType.ONE_WAY
            : OneWayEventType.NOT_YET_RUN;
        foreach (var barrier in record.oneWayUniqueIdArray.Select(StageObjects.Find<OneWayGimmickController>)
            .OfType<OneWayGimmickController>())
        {
            if (type == OneWayEventType.ONE_WAY) barrier.Close();
            else barrier.Open();
        }
        return oneWayEventTypeDictionary[record.uniqueId] = type;
    }
}
