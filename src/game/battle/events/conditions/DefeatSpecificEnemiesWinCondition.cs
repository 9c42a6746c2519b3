namespace ONYR.Battle.Events;

/// <summary>Won when the enemies that the stage names are dead.</summary>
public sealed class DefeatSpecificEnemiesWinCondition : BattleEndConditionBase
{
    public DefeatSpecificEnemiesWinCondition(WinOrLoseConditionData data) : base(data)
    {
        TargetEnemyArray = Array.ConvertAll(data.targetEnemyUniqueIds, StageObjects.Find<BattleEnemyController>);
        StageManager.Instance.EnemyRemoved += _ => CheckEndCondition();
        StageManager.Instance.EnemyDeadStarted += _ =>
        {
            if (AreAllDead) AllTargetDeadEvent?.Invoke();
        };
    }

    /// <summary>Raised as the last target starts to die; the win follows when it has left the stage.</summary>
    public event Action? AllTargetDeadEvent;

    /// <summary>An id that names no enemy leaves its place empty.</summary>
    public BattleEnemyController?[] TargetEnemyArray { get; }

    private bool AreAllDead => Array.TrueForAll(TargetEnemyArray, enemy => !enemy.Exists() || enemy.IsDead);

    public override void CheckEndCondition()
    {
        if (AreAllDead) HaveWon();
    }
}
