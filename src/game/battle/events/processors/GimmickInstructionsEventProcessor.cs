namespace ONYR.Battle.Events;

/// <summary>Switches, heals and restores groups of instructed gimmicks, as often as it is set off.</summary>
public sealed class GimmickInstructionsEventProcessor : EventProcessor<GimmickInstructionsEventData>
{
    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table) => ExecuteEvent(battleEventData, null);

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var record = RecordOf(battleEventData);
        foreach (var gimmick in StageObjects.InGroups<InstructedGimmickControllerBase>(record.gimmickGroupIds))
            ExecuteGimmickInstructions(record, gimmick);
        OnEventOccured(battleEventData, null);
    }

    protected override void Prepare(BattleEventData entry, GimmickInstructionsEventData record)
    {
        if (record.gimmickInstructionsEventType == GimmickInstructionsEventType.DIRECT) Stage.AddInstructedGimmickDictionary(record);
        if (record.gimmickInstructionsEventType == GimmickInstructionsEventType.WHOLE_GROUP_HP_PERCENTAGE)
            new HpPercentageTrigger(record.callerGroupIds, record.hpPercentage, () => ExecuteEvent(entry, null)).Watch();
    }

    protected override int? CallerOf(GimmickInstructionsEventData record) => record.uniqueIdOfCaller;

    /// <summary>Always in this order, however the record lists them.</summary>
    private static void ExecuteGimmickInstructions(GimmickInstructionsEventData record, InstructedGimmickControllerBase gimmick)
    {
        var given = record.gimmickInstructionsTypeArray;
        if (given.Contains(GimmickInstructionsType.ACTIVE)) gimmick.InstructedActive(record.playInstructionEffect);
        if (given.Contains(GimmickInstructionsType.INACTIVE)) gimmick.InstructedInactive(record.playInstructionEffect);
        if (given.Contains(GimmickInstructionsType.ALL_HP_RECOVERY)) gimmick.InstructedAllHpRecovery();
        if (given.Contains(GimmickInstructionsType.RESTORATION)) gimmick.InstructedRestoration();
    }
}
