namespace ONYR.Battle.Events;

/// <summary>The suppression fights of one field, taken in order: weak enemies first, then their commanding officer.</summary>
public sealed partial class BattleFieldSuppressionEventSubProcessor
{
    private sealed class Fight(BattleEventData entry, List<BattleEnemyController> weakEnemies, BattleEnemyController? officer)
    {
        public BattleEventData Entry => entry;
        public BattleEnemyController? Officer => officer;

        /// <summary>Those that are not counted as dead yet.</summary>
        public List<BattleEnemyController> WeakEnemies => weakEnemies;
        public BattleFieldSuppressionSubEvent Stage { get; set; }

        /// <summary>The officer stands on the field, or none is waited for: the next pass completes the fight.</summary>
        public bool IsOfficerOut { get; set; }

        public void CountDead() => weakEnemies.RemoveAll(enemy => enemy.IsDead);

        public void Begin()
        {
            IsOfficerOut = weakEnemies.Count == 0;
            Stage = IsOfficerOut ? BattleFieldSuppressionSubEvent.COMMANDING_OFFICER : BattleFieldSuppressionSubEvent.WEAK_ENEMY;
        }
    }

    /// <summary>The fights that are not complete.</summary>
    private readonly List<Fight> fights = [];

    /// <summary>Nobody reads it at present: what an observer watches keeps it alive.</summary>
    private readonly List<BattleFieldSuppressionEventObserver> eventObserverList = [];
    private Fight? current;
    private bool isSuppression;

    public BattleFieldSuppressionEventSubProcessor(IEnumerable<BattleEventData> battleEventDataArray, int fieldId)
    {
        foreach (var entry in battleEventDataArray.Where(entry => entry.originalData.battleFieldIndex == fieldId))
        {
            var record = (BattleFieldSuppressionEventData)entry.originalData;
            var fight = new Fight(entry, StageObjects.FindEnemies(record.weakEnemyUniqueIdArray),
                StageObjects.FindEnemy(record.commandingOfficerUniqueId));
            fight.Begin();
            fights.Add(fight);
            eventObserverList.Add(new(entry, _ => OnDeath(fight)));
        }
        current = fights.FirstOrDefault();
    }

    public event Action<BattleEventData, EventTable?>? OnEventOccuredEvent;

    /// <summary>The raid begins on this field.</summary>
    public void SetupEvent() => ChangeFieldEvent();

    /// <summary>The party has come. A player who returns may find the weak enemies beaten, and then meets the officer.</summary>
    public void ChangeFieldEvent()
    {
        isSuppression = fights.Count == 0;
        if (current is null) return;
        if (current.WeakEnemies.TrueForAll(enemy => enemy.IsDead)) OnDeath(current);
        else current.CountDead();
    }

    /// <summary>New enemies in a field that was taken start its next fight.</summary>
    public void AppearEvent()
    {
        if (current is not null && isSuppression) AccessExecuteEvent(current.Entry, newEventFlag: true);
    }

    /// <param name="newEventFlag">Else it goes on with the fight under way, which nobody asks for at present.</param>
    public void AccessExecuteEvent(BattleEventData entry, bool newEventFlag)
    {
        if (!newEventFlag) ExecuteEvent(entry);
        else ExecuteNewBattleFieldSuppressionEvent(entry);
    }

    /// <summary>Starts a fight anew; one without living weak enemies is complete at once.</summary>
    public void ExecuteNewBattleFieldSuppressionEvent(BattleEventData entry)
    {
        if (Take(entry) is not { } fight) return;
        fight.CountDead();
        fight.Begin();
        isSuppression = false;
        Report(fight, []);
    }

    /// <summary>Counts the dead and takes the fight's next step.</summary>
    public void ExecuteEvent(BattleEventData entry)
    {
        if (Take(entry) is not { } fight) return;
        var table = new EventTable();
        if (fight.Stage == BattleFieldSuppressionSubEvent.WEAK_ENEMY)
        {
            fight.CountDead();
            isSuppression = false;
            if (fight.WeakEnemies.Count == 0)
            {
                fight.Stage = BattleFieldSuppressionSubEvent.COMMANDING_OFFICER;
                StageManager.Instance.StartRoutine(BringOfficer(fight));
                if (fight.Officer.Exists()) table[BattleFieldSuppressionSubEventKey.ENEMY_DATA] = fight.Officer.enemyData!;
            }
            table[BattleFieldSuppressionSubEventKey.EVENT_TYPE] = fight.Stage;
        }
        Report(fight, table);
    }

    /// <summary>One blow may fell several: the first to die counts them all, and the others have nothing left to tell.</summary>
    private void OnDeath(Fight fight)
    {
        if (fight.Stage == BattleFieldSuppressionSubEvent.WEAK_ENEMY || fight.Officer is { IsDead: true }) ExecuteEvent(fight.Entry);
    }

    private Fight? Take(BattleEventData entry) => fights.Find(fight => fight.Entry == entry) is { } found ? current = found : null;

    private void Report(Fight fight, EventTable table)
    {
        fight.Entry.isOccured = true;
        if (fight.IsOfficerOut)
        {
            fight.Stage = BattleFieldSuppressionSubEvent.COMPLETE;
            fights.Remove(fight);
            current = fights.FirstOrDefault();
            isSuppression = true;
            table[BattleFieldSuppressionSubEventKey.EVENT_TYPE] = fight.Stage;
        }
        OnEventOccuredEvent?.Invoke(fight.Entry, table);
    }

    private IEnumerator BringOfficer(Fight fight)
    {
        yield return fight.Officer.Exists() ? StageObjects.Appear(fight.Officer, AppearEffectType.BOSS_EFFECT) : null;
        fight.IsOfficerOut = true;
        if (!fight.Officer.Exists() || fight.Officer.IsDead) ExecuteEvent(fight.Entry);
    }
}
