namespace ONYR.Battle.Events;

/// <summary>
/// A kind of event that acts when a wave begins: the first one of the field that is shown. Each client runs it for itself.
/// </summary>
public abstract class WaveStartEventProcessor<TRecord> : EventProcessor<TRecord> where TRecord : EventDataBase
{
    protected BattleEventData? CurrentEvent => Array.Find(battleEventDataArray, entry =>
        entry.originalData.battleFieldIndex == Stage.currentBattleFieldIndex && IsAtWaveStart(RecordOf(entry)));

    public void CallChangeField()
    {
        Undo();
        if (CurrentEvent is { } entry) ExecuteEvent(entry, null);
    }

    protected abstract bool IsAtWaveStart(TRecord record);

    /// <summary>Takes back what the event of an earlier wave did.</summary>
    protected virtual void Undo() { }

    /// <summary>Acts in the first field too, as soon as it stands.</summary>
    protected void WatchEveryField()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.BattleFieldGenerateEndEvent += CallChangeField;
        Stage.ChangeBattleField += CallChangeField;
    }
}
