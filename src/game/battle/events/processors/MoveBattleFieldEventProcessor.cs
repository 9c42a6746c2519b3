namespace ONYR.Battle.Events;

/// <summary>Takes the party to another field when the user walks into an exit.</summary>
public sealed class MoveBattleFieldEventProcessor : EventProcessor<MoveBattleFieldEventData>
{
    private const int AtRest = -1;

    /// <summary>The move whose end is not reported yet.</summary>
    private BattleEventData? currentEventData;
    private int currentGroupIndex = AtRest;

    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        Stage.MyPlayerPositionSet += OnMyPlayerPositionSet;
        Stage.ChangeBattleField += OnChangeBattleField;
    }

    public override void Process(int uniqueId, int battleFieldIndex, EventTable? table)
    {
        var searched = battleFieldIndex == StageManager.EVENT_FULL_SEARCH
            ? battleEventDataArray
            : eventManager.BattleEventDataDic.GetValueOrDefault(battleFieldIndex) ?? [];
        var exit = Array.Find(searched, entry => entry.originalData is MoveBattleFieldEventData move && move.uniqueIdOfCaller == uniqueId);
        // Who still runs into an exit while the party is under way goes where the party goes, and who has lost the room goes nowhere.
        if (exit is not null && Hud.Status is null or BigBattleManager.BigBattleStatus.BATTLE) ExecuteEvent(exit, null);
    }

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        var target = RecordOf(battleEventData).groupIndexOfTarget;
        if (currentGroupIndex != AtRest)
        {
            if (currentGroupIndex != target) Debug.LogError("遷移中に遷移先と異なるグループに遷移しようとしています．");
            return;
        }
        (currentEventData, currentGroupIndex) = (battleEventData, target);
        // A change that the raid refuses is over at once. Nobody hears of it, and the exits stay usable.
        if (!eventManager.StartRoutine(Move(target)).IsRunning) return;
        OnEventOccured(battleEventData, new()
        {
            [MoveBattleFieldKey.TIMING] = MoveBattleFieldTiming.START,
            [MoveBattleFieldKey.EVENT_ID] = battleEventData.originalData.uniqueId,
        });
    }

    private IEnumerator Move(int target)
    {
        try { yield return eventManager.BattleManager.ChangeBattleField(target); }
        finally
        {
            if (currentGroupIndex == target) (currentEventData, currentGroupIndex) = (null, AtRest);
        }
    }

    private void OnMyPlayerPositionSet()
    {
        if (currentEventData is not { } move) return;
        currentEventData = null;
        var position = Stage.UserPlayerChara!.Transform.Position;
        OnEventOccured(move, new()
        {
            [MoveBattleFieldKey.TIMING] = MoveBattleFieldTiming.END,
            [MoveBattleFieldKey.POSITION] = new Vector2(position.X, position.Z),
        });
    }

    private void OnChangeBattleField() => currentGroupIndex = AtRest;
}
