namespace ONYR.Battle.Stage;

/// <summary>When a player last entered an area.</summary>
public sealed class PlayerReachingTimeInformation
{
    public int PlayerIndex { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    public int SecondsFromBattleStart { get; set; }
}

/// <summary>Remembers which players have entered which areas of the stage.</summary>
public sealed partial class PlayerReachingSpotInformation
{
    private readonly Dictionary<int, List<PlayerReachingTimeInformation>> history = [];

    public void Register(int colliderId, int playerId)
    {
        if (!history.TryGetValue(colliderId, out var visits)) history[colliderId] = visits = [];
        var visit = visits.Find(known => known.PlayerIndex == playerId);
        if (visit is null) visits.Add(visit = new() { PlayerIndex = playerId });
        visit.SecondsFromBattleStart = BattleTimeManager.Validation() ? BattleTimeManager.Instance.ElapsedTime : 0;
    }
}
