/*
 * Ties a field element to the progress of its load, which goes from NOT_YET to PROCESSING and
 * PROCESSED through OnStartProcess and OnEndProcess. Equality looks only at kind and resource
 * name, so that Distinct leaves one record for many elements made from the same resource.
 */
namespace ONYR.Battle.Stage;

/// <summary>A resource that a field needs. Two are equal when name and kind are.</summary>
public sealed class ResourceLoadInformation(BattleFieldElementDataBase data) : IEquatable<ResourceLoadInformation>
{
    public enum ResourceLoadProgress { NOT_YET, PROCESSING, PROCESSED }

    private ResourceLoadProgress progress;

    public BattleFieldElementDataBase Data => data;
    public StageObjectType Type => data.type;

    /// <summary>Empty for kinds that need no resource.</summary>
    public string ResourceName => ResourceNameOf(data);

    public static string ResourceNameOf(BattleFieldElementDataBase element) => element switch
    {
        BattleFieldObjectData scenery => scenery.resourceName,
        GimmickDataBase gimmick => gimmick.resourceName,
        TerrainObjectData terrain => terrain.resourceName,
        EnemyData enemy => enemy.resourceName,
        _ => "",
    };

    public void OnStartProcess() => progress = ResourceLoadProgress.PROCESSING;
    /// <summary>
    /// Means that the load has ended, not that it succeeded: ResourceLoadLine calls it from a
    /// finally block.
    /// </summary>
    public void OnEndProcess() => progress = ResourceLoadProgress.PROCESSED;
    public bool IsUnprocessed() => progress == ResourceLoadProgress.NOT_YET;
    public bool IsComplete() => progress == ResourceLoadProgress.PROCESSED;

    public bool Equals(ResourceLoadInformation? other) => other is not null && Type == other.Type && ResourceName == other.ResourceName;
    public override bool Equals(object? obj) => Equals(obj as ResourceLoadInformation);
    /// <summary>
    /// Progress stays out of it, so the hash holds while a load advances.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(Type, ResourceName);
}
