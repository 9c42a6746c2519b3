namespace ONYR.Battle.Events;

/// <summary>Fires once, when the battle has lasted a number of seconds.</summary>
public sealed class ElapsedTimeTrigger(int seconds, Action fire)
{
    public void Watch()
    {
        if (BattleTimeManager.Validation()) BattleTimeManager.Instance.OnElapsedTime += OnElapsedTime;
    }

    private void OnElapsedTime(int elapsedTime)
    {
        if (elapsedTime < seconds) return;
        BattleTimeManager.Instance.OnElapsedTime -= OnElapsedTime;
        fire();
    }
}
