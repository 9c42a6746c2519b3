namespace ONYR.Battle.Events;

/// <summary>Runs the fights in which a field's commander shows itself once its weak enemies are beaten.</summary>
public sealed class BattleFieldSuppressionEventProcessor : EventProcessor<BattleFieldSuppressionEventData>
{
    private readonly Dictionary<int, BattleFieldSuppressionEventSubProcessor> fields = [];

    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        foreach (var index in eventManager.StageInformation.battleFieldDictionary.Keys)
        {
            fields[index] = new(battleEventDataArray, index);
            fields[index].OnEventOccuredEvent += OnEventOccured;
        }
        eventManager.BattleManager.SetupEndEvent += EnterField;
        Stage.ChangeBattleField += EnterField;
        WatchAppearances(appear => fields.GetValueOrDefault(appear.battleFieldIndex)?.AppearEvent());
    }

    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table)
    {
        if (!battleEventData.isOccured)
            fields.GetValueOrDefault(battleEventData.originalData.battleFieldIndex)?.AccessExecuteEvent(battleEventData,
                newEventFlag: true);
    }

    private void EnterField() => fields.GetValueOrDefault(Stage.currentBattleFieldIndex)?.ChangeFieldEvent();
}
