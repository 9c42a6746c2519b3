/*
 * Opens the gate that a record names as its receiver, then reports the field behind it and the id
 * that the event manager gives for the linked move event.
 */
namespace ONYR.Battle.Events;

/// <summary>Opens a gate and tells which field lies behind it.</summary>
public sealed class OpenGateEventProcessor : EventProcessor<OpenGateEventData>
{
    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var record = RecordOf(battleEventData);
        var gate = StageObjects.Find<GateGimmickController>(record.uniqueIdOfReceiver);
        // Without its gate the event is neither marked nor reported here.
        if (!gate.Exists()) return;
        gate.Open();
        battleEventData.isOccured = true;
        OnEventOccured(battleEventData, new()
        {
            [OpenGateEventKey.GATE_BATTLE_FIELD_INDEX] = record.battleFieldIndex,
            [OpenGateEventKey.MOVE_BATTLE_FIELD_INDEX] = eventManager.GetOpenBattleFieldId(record.uniqueIdOfMoveBattleFieldEvent),
        });
    }

    protected override int? CallerOf(OpenGateEventData record) => record.uniqueIdOfCaller;
}
