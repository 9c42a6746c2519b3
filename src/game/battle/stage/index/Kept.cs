/*
 * Answers questions about background loads and entered areas from state that other members fill.
 */
namespace ONYR.Battle.Stage;

public partial class BattleFieldInformation
{
    public bool HasLoadedAllBackgroundResource() => Array.TrueForAll(backgroundResourceLoadInfoArray, load => load.IsComplete());
}

public partial class PlayerReachingSpotInformation
{
    public bool Contains(int colliderId) => history.ContainsKey(colliderId);
    /// <summary>
    /// Throws for an area that nobody has entered; Contains tells beforehand.
    /// </summary>
    public IReadOnlyList<PlayerReachingTimeInformation> GetReachingTimeInformation(int colliderId) => history[colliderId];
}
