/*
 * Resolves the record's ids of enemies and barriers to models after loading, and collects the ids
 * from those models again on saving.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of the event that closes barriers while enemies fight.</summary>
public sealed class OneWayEventModel : EventModel<OneWayEventData>, IDependent
{
    [Inspected(nameof(OneWayEventData.enemyUniqueIdArray))] public EnemyModel?[] enemyArray = [];
    /// <summary>
    /// Any kind of model fits here, while the enemies' array takes only EnemyModel.
    /// </summary>
    [Inspected(nameof(OneWayEventData.oneWayUniqueIdArray))] public ObjectModelBase?[] oneWayArray = [];

    public void FindObject(ObjectModelBase[]? objects)
    {
        // Without objects the references stay as they were.
        if (objects is null) return;
        enemyArray = objects.Named<EnemyModel>(data.enemyUniqueIdArray);
        oneWayArray = objects.Named<ObjectModelBase>(data.oneWayUniqueIdArray);
    }

    public void UpdateDependentData()
    {
        // The ids come from the models, so changes to the record's arrays after FindObject are
        // overwritten.
        data.enemyUniqueIdArray = GetUniqueIdsOfDependentData(enemyArray, "一方通行イベントに関連する敵の配列が正しくセットされていません．");
        data.oneWayUniqueIdArray =
            GetUniqueIdsOfDependentData(oneWayArray, "一方通行イベントに関連する一方通行オブジェクトの配列が正しくセットされていません．");
    }
}
