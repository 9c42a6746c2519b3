/*
 * Hands each suppression event to the sub-processor of the battlefield it belongs to, which runs
 * the fight and reports back through OnEventOccured. Init builds the sub-processors before it
 * subscribes to the raid's setup, the change of field and the appearance of enemies. A field
 * without a sub-processor is passed over silently.
 */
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
        eventManager.BattleManager.SetupEndEvent += CallSetup;
        Stage.ChangeBattleField += CallChangeField;
        Stage.eventManager!.EventOccured += CallAppearance;
    }

    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table)
    {
        // An entry that has already occurred is not started again, since a new start would recount
        // its weak enemies and report it once more.
        if (!battleEventData.isOccured)
            fields.GetValueOrDefault(battleEventData.originalData.battleFieldIndex)?.AccessExecuteEvent(battleEventData,
                newEventFlag: true);
    }

    public void CallSetup() => fields.GetValueOrDefault(Stage.currentBattleFieldIndex)?.SetupEvent();

    public void CallChangeField() => fields.GetValueOrDefault(Stage.currentBattleFieldIndex)?.ChangeFieldEvent();

    public void CallAppearance(int eventUniqueId, StageEventType stageEventType, EventTable? table)
    {
        // The appearing event's own field counts here, not the one the party is in. The
        // sub-processor then starts a fight only if its field is suppressed and a fight is left.
        if (FindAppearance(eventUniqueId, stageEventType) is { } appear) fields.GetValueOrDefault(appear.battleFieldIndex)?.AppearEvent();
    }
}
