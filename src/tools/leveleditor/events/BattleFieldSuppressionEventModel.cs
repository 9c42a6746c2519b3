/*
 * Turns the record's enemy ids into model references in FindObject and back into ids in
 * UpdateDependentData, which also marks the commander as one that appears later.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that brings a commander out once the weak enemies have fallen.</summary>
public sealed class BattleFieldSuppressionEventModel : EventModel<BattleFieldSuppressionEventData>, IDependent
{
    [Inspected(nameof(BattleFieldSuppressionEventData.weakEnemyUniqueIdArray))] public EnemyModel?[] weakEnemyArray = [];
    [Inspected(nameof(BattleFieldSuppressionEventData.commandingOfficerUniqueId))] public EnemyModel? commandingOfficer;

    public void FindObject(ObjectModelBase[]? objects)
    {
        if (objects is null) return;
        weakEnemyArray = objects.Named<EnemyModel>(data.weakEnemyUniqueIdArray);
        commandingOfficer = objects.Named<EnemyModel>(data.commandingOfficerUniqueId);
    }

    public void UpdateDependentData()
    {
        data.weakEnemyUniqueIdArray = GetUniqueIdsOfDependentData(weakEnemyArray, "戦場制圧イベントのザコ敵の配列が正しくセットされていません．");
        data.commandingOfficerUniqueId = GetUniqueIdOfModel(commandingOfficer, "戦場制圧イベントの部隊長が正しくセットされていません．");
        // The commander is marked only if the array has at least one slot, and an unfilled slot
        // counts too. The mark goes on the enemy's own record, not the event's.
        if (weakEnemyArray.Length > 0 && commandingOfficer.Exists()) commandingOfficer.data.isAppearanceObject = true;
    }
}
