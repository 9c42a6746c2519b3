/*
 * Turns the open battle fields into the groups of an ObjectPlacer, one group for each field.
 * SetData gathers them anew, GroupOf splits a field into elements and containers, and IsOffered
 * filters the elements by the ticks. The groups are a snapshot, so SetData must run again once the
 * stage or a tick has changed.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>Fills the placing tool from the open stage: for each field its containers, and its elements of the ticked kinds.</summary>
public sealed class OnyrObjectPlacerHelper : ComponentBase
{
    [Authored] public ObjectPlacer? objectPlacer { get; set; }
    [Authored] public bool setBattleFieldObject { get; set; }
    [Authored] public bool setTerrain { get; set; }
    [Authored] public bool setGimmick { get; set; }
    [Authored] public bool setCollider { get; set; }
    [Authored] public bool setEnemy { get; set; }
    [Authored] public bool setPlayerSetPosition { get; set; }
    [Authored] public bool setOccurSetPosition { get; set; }
    [Authored] public bool setEvent { get; set; }

    public void SetData()
    {
        if (!objectPlacer.Exists()) objectPlacer = GetComponent<ObjectPlacer>()!;
        objectPlacer.Groups = [.. FindObjects<BattleFieldModel>().OrderBy(field => field.data.index).Select(GroupOf)];
    }

    private ObjectPlacer.Group GroupOf(BattleFieldModel field)
    {
        var elements = field.GetComponentsInChildren<BattleFieldElementModelBase>().Where(IsOffered).Select(model => model.SceneObject);
        var parents = Enum.GetValues<StageObjectType>().Select(field.GetRoot);
        return new(field.data.battleFieldName, Entries(elements), Entries(parents));

        // GetRoot may give null for a kind, so what does not exist is dropped before an entry is
        // made of it.
        static List<ObjectPlacer.Entry> Entries(IEnumerable<SceneObject?> all) =>
            [.. all.Where(one => one.Exists()).Select(one => new ObjectPlacer.Entry(one!))];
    }

    /// <summary>
    /// The last case takes whatever matched none above, so a new kind of element follows setEvent
    /// until it has a case of its own.
    /// </summary>
    private bool IsOffered(BattleFieldElementModelBase model) => model switch
    {
        BattleFieldObjectModel => setBattleFieldObject,
        TerrainModel => setTerrain,
        GimmickModelBase => setGimmick,
        ColliderModel => setCollider,
        EnemyModel => setEnemy,
        PlayerSetPositionModel => setPlayerSetPosition,
        OccurSetPositionModel => setOccurSetPosition,
        _ => setEvent,
    };
}
