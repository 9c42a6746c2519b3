namespace ONYR.Battle.Stage;

/// <summary>How a stage ends.</summary>
public sealed class WinOrLoseConditionData : ILevelDataBase
{
    /// <summary>The game watches only for the defeat of certain enemies, and so needs no other targets.</summary>
    public WinConditionType winCondition;

    /// <summary>Empty means that only the time can run out.</summary>
    public LoseConditionType[] loseConditions = [];
    public int[] targetEnemyUniqueIds = [];
    public int[] targetObjectUniqueIds = [];
    public int[] targetAreaUniqueIds = [];
}
