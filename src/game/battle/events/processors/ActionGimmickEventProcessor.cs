namespace ONYR.Battle.Events;

/// <summary>Switches a trap on, off or over.</summary>
public sealed class ActionGimmickEventProcessor : EventProcessor<ActionGimmickEventData>
{
    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table) => ExecuteEvent(battleEventData, null);

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var record = RecordOf(battleEventData);
        var trap = StageObjects.Find<ActionGimmickController>(record.actionGimmickUniqueId);
        if (!trap.Exists() || trap.NowActionGimmickState == GimmickState.Breakdown) return;
        // The host's trap tells its new state itself; a guest that switched too would flip it back.
        if (StageManager.IsAIManageOwner) Switch(trap, record.changeState);
        battleEventData.isOccured = true;
        OnEventOccured(battleEventData, []);
    }

    protected override int? CallerOf(ActionGimmickEventData record) => record.uniqueId;

    private static void Switch(ActionGimmickController trap, GimmickChangeState change)
    {
        if (change == GimmickChangeState.HALT) trap.Halt();
        else if (change == GimmickChangeState.ACTIVATION) trap.Activation();
        else trap.ReplacementState();
    }
}
