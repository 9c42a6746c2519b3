namespace ONYR.Battle.Events;

/// <summary>Hands its event to a callback once, when the battle has lasted a number of seconds.</summary>
public abstract class ElapsedTimeTrigger : EventObserver
{
    private readonly int seconds;

    protected ElapsedTimeTrigger(BattleEventData entry, int seconds, Action<BattleEventData, EventTable?> callback) : base(entry, callback)
    {
        this.seconds = seconds;
        if (BattleTimeManager.Validation()) BattleTimeManager.Instance.OnElapsedTime += OnElapsedTimeFromFieldAccessUpdate;
    }

    public void OnElapsedTimeFromFieldAccessUpdate(int elapsedTime)
    {
        if (elapsedTime < seconds) return;
        BattleTimeManager.Instance.OnElapsedTime -= OnElapsedTimeFromFieldAccessUpdate;
        Fire();
    }
}

public sealed class AppearEventElapsedTimeObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : ElapsedTimeTrigger(entry, ((AppearEventData)entry.originalData).elapsedTime, callback);

public sealed class RetreatEventElapsedTimeObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : ElapsedTimeTrigger(entry, ((RetreatEventData)entry.originalData).elapsedTime, callback);
