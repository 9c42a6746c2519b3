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

    /// <summary>A room goes by its host's clock: the others' may show the second before it stands, and the host's only after.</summary>
    public void OnElapsedTimeFromFieldAccessUpdate(int elapsedTime)
    {
        if (elapsedTime < seconds || !StageManager.IsAIManageOwner) return;
        BattleTimeManager.Instance.OnElapsedTime -= OnElapsedTimeFromFieldAccessUpdate;
        Fire();
    }
}

public sealed class AppearEventElapsedTimeObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : ElapsedTimeTrigger(entry, ((AppearEventData)entry.originalData).elapsedTime, callback);

public sealed class RetreatEventElapsedTimeObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : ElapsedTimeTrigger(entry, ((RetreatEventData)entry.originalData).elapsedTime, callback);
