/*
 * Stops the user's character from updating its special gauge in fields whose wave-start record
 * lists MYSTERY. CallChangeField runs Undo before it looks for a record, so a field without one
 * lets the gauge charge again.
 */
namespace ONYR.Battle.Events;

/// <summary>Keeps the user's special gauge from charging for a wave.</summary>
public sealed class NoChargeEventProcessor : WaveStartEventProcessor<NoChargeEventData>
{
    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        WatchEveryField();
    }

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        if (RecordOf(battleEventData).noChargeStateValueArray.Contains((int)NoChargeEventDefine.NoChargeStateType.MYSTERY))
            LetCharge(false);
    }

    protected override bool IsAtWaveStart(NoChargeEventData record) =>
        record.noChargeTimingValue == (int)NoChargeEventDefine.NoChargeTimingType.WAVE_START;

    protected override void Undo() => LetCharge(true);

    private static void LetCharge(bool charges)
    {
        // Without a user character the switch is skipped and not kept for later.
        if (Stage.UserPlayerChara.Exists()) Stage.UserPlayerChara.IsMysteryUpdate = charges;
    }
}
