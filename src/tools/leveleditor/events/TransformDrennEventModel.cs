/*
 * Links the record of a transformation to its two enemies and its boss room. FindObject resolves
 * the stored ids into models, and UpdateDependentData writes the ids of the current models back.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a boss's transformation. Its second form is saved as hidden.</summary>
public sealed class TransformDrennEventModel : EventModel<TransformDrennEventData>, IDependent
{
    [Inspected(nameof(TransformDrennEventData.uniqueIdOfEnemy))] public EnemyModel? enemy;
    [Inspected(nameof(TransformDrennEventData.uniqueIdOfDrenn))] public EnemyModel? drenn;
    [Inspected(nameof(TransformDrennEventData.uniqueIdOfBossRoom))] public BossRoomGimmickModel? bossRoom;

    public void FindObject(ObjectModelBase[]? objects)
    {
        if (objects is null) return;
        enemy = objects.Named<EnemyModel>(data.uniqueIdOfEnemy);
        drenn = objects.Named<EnemyModel>(data.uniqueIdOfDrenn);
        bossRoom = objects.Named<BossRoomGimmickModel>(data.uniqueIdOfBossRoom);
    }

    public void UpdateDependentData()
    {
        // The flag goes into the second enemy's own record, not into this event's, so this call
        // also changes another model's data. It is skipped while no such enemy is set.
        if (drenn.Exists()) drenn.data.isAppearanceObject = true;
        data.uniqueIdOfEnemy = GetUniqueIdOfModel(enemy, "DRENN解放イベントの敵が正しくセットされていません．");
        data.uniqueIdOfDrenn = GetUniqueIdOfModel(drenn, "DRENN解放イベントのDRENNが正しくセットされていません．");
        data.uniqueIdOfBossRoom = GetUniqueIdOfModel(bossRoom, "DRENN解放イベントのボス部屋がセットされていません．");
    }
}
