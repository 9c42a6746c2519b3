namespace ONYR.Battle.Events;

/// <summary>Plays the entrance of a field's boss, as often as it is asked for.</summary>
public sealed class BossAppearEventProcessor : EventProcessor<BossAppearEventData>
{
    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        BossAppearManager.Instance.PlayProduction(RecordOf(battleEventData));
        OnEventOccured(battleEventData, null);
    }
}
