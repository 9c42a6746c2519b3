namespace ONYR.Battle.Stage;

/// <summary>An enemy as a stage places it.</summary>
public sealed class EnemyData : ILevelDataBase
{
    public int battleFieldIndex;
}
