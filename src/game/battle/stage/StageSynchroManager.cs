namespace ONYR.Battle.Stage;

/// <summary>Keeps the stage of a raid alike for all players of the room.</summary>
public sealed class StageSynchroManager : SingletonComponentBase<StageSynchroManager>
{
    private readonly Dictionary<int, int> realtimeIDBattleFieldDictionary = [];

    /// <summary>The field on which a player stands; somebody who plays alone stands on the one that is shown.</summary>
    public int GetPlayerBattleField(int playerId) =>
        realtimeIDBattleFieldDictionary.TryGetValue(playerId, out var field) ? field : StageManager.Validation() ? StageManager.Instance.currentBattleFieldIndex : -1;
}
