/*
 * Turns the instruction types of a record into calls on the instructed gimmicks of its groups.
 * ExecuteEvent makes one task for each object found and reports the event when all of them are
 * complete. A record that waits for a group's hit points gets an observer in Prepare, which calls
 * ExecuteEvent, while a DIRECT one is entered in the stage's dictionary.
 */
namespace ONYR.Battle.Events;

/// <summary>Switches, heals and restores groups of instructed gimmicks, as often as it is set off.</summary>
public sealed class GimmickInstructionsEventProcessor : EventProcessor<GimmickInstructionsEventData>
{
    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table) => ExecuteEvent(battleEventData, null);

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var record = RecordOf(battleEventData);
        // The query is lazy: the tasks are made when the next line spreads it into an array.
        // Objects of other kinds yield an empty task, so they need no filter.
        var tasks = StageObjects.InGroups<ObjectController>(record.gimmickGroupIds).Select(one => ExecuteGimmickInstructions(record, one));
        eventManager.StartRoutine(Task.WhenAllTask([.. tasks]).OnComplete(_ => OnEventOccured(battleEventData, null)));
    }

    /// <summary>Gives one object the instructions in a single step, without waiting for what they start.</summary>
    public static Task ExecuteGimmickInstructions(GimmickInstructionsEventData eventData, ObjectController? objController) =>
        objController is InstructedGimmickControllerBase gimmick ? new Task(Instruct(eventData, gimmick)) : Task.Empty();

    protected override void Prepare(BattleEventData entry, GimmickInstructionsEventData record)
    {
        if (record.gimmickInstructionsEventType == GimmickInstructionsEventType.DIRECT) Stage.AddInstructedGimmickDictionary(record);
        if (record.gimmickInstructionsEventType == GimmickInstructionsEventType.WHOLE_GROUP_HP_PERCENTAGE)
            eventObserverList.Add(new GimmickInstructionsEventHPPercentageObserver(entry, ExecuteEvent));
    }

    protected override int? CallerOf(GimmickInstructionsEventData record) => record.uniqueIdOfCaller;

    /// <summary>Always in this order, however the record lists them.</summary>
    private static IEnumerator Instruct(GimmickInstructionsEventData record, InstructedGimmickControllerBase gimmick)
    {
        // The tests are independent. A record that lists both INACTIVE and ACTIVE calls both, and
        // the gimmick hears INACTIVE last.
        var given = record.gimmickInstructionsTypeArray;
        if (given.Contains(GimmickInstructionsType.ACTIVE)) gimmick.InstructedActive(record.playInstructionEffect);
        if (given.Contains(GimmickInstructionsType.INACTIVE)) gimmick.InstructedInactive(record.playInstructionEffect);
        if (given.Contains(GimmickInstructionsType.ALL_HP_RECOVERY)) gimmick.InstructedAllHpRecovery();
        if (given.Contains(GimmickInstructionsType.RESTORATION)) gimmick.InstructedRestoration();
        // This makes the method an iterator, so no instruction is given until the task is run.
        yield break;
    }
}
