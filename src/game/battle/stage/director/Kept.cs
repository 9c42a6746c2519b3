/*
 * Offers short ways into the stage manager: they start the routines that clear the character
 * lists, pass an object's unique id to eventManager as a suppression or an appearance, and read
 * its state. Without an eventManager the two checks do nothing.
 */
namespace ONYR.Battle.Stage;

public partial class StageManager
{
    public void ClearPlayerList() => StartRoutine(ClearPlayerListAsync());
    public void ClearEnemyList() => StartRoutine(ClearEnemyListAsync());
}

public partial class StageManager
{
    public void CheckBattleFieldSuppression(int enemyUniqueId) =>
        eventManager?.ProcessEvent(enemyUniqueId, StageEventType.BATTLE_FIELD_SUPPRESSION);

    public void CheckAppear(int uniqueId) => eventManager?.ProcessEvent(uniqueId, StageEventType.APPEAR);
}

public partial class StageManager
{
    public IReadOnlyList<BattleNpcUnitData> NpcUnitDataList => npcUnitDataList;
}

public partial class StageManager
{
    /// <summary>The user was the first to enter the next field.</summary>
    public bool IsSubHost => StageSynchroManager.Validation() && StageSynchroManager.Instance.IsSubHost(nextBattleFieldIndex);
}
