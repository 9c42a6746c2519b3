namespace ONYR.Battle.Events;

public partial class BattleFieldSuppressionEventSubProcessor
{
    /// <summary>How many weak enemies of the current fight stand on the field.</summary>
    public int GetActiveTargetWeakEnemy() => current?.WeakEnemies.Count(enemy => enemy.SceneObject.ActiveSelf) ?? 0;
}

public partial class OneWayEventProcessor
{
    public OneWayEventType GetOneWayEventType(int uniqueId) =>
        oneWayEventTypeDictionary.GetValueOrDefault(uniqueId, OneWayEventType.COMPLETE);
}
