/*
 * Turns stage records into scene objects. Most Generate methods read the data of an
 * ObjectInformation, copy a template, write the result back into the record, place it by the data
 * below a parent and then run the callback. Roots and colliders are copied from built-in prefabs,
 * enemies come from BattleCharacterGenerator, and the rest is copied from the resource history, so
 * its load must have ended READY before. Where a resource is not ready or an enemy has no status,
 * the method returns without calling back.
 */
namespace ONYR.Battle.Stage;

/// <summary>
/// Loads each resource of a stage once, and makes the objects that the stage's records describe. A callback hears of what was made.
/// </summary>
public sealed partial class StageGenerator : SingletonComponentBase<StageGenerator>
{
    private const string Templates = "Prefabs/Battle/Stage/Generator/";

    /// <summary>
    /// Loaded on first use and kept; it is loaded again only when the kept template no longer
    /// exists.
    /// </summary>
    private SceneObject ColliderTemplate => field.Exists() ? field : field = BuiltIn.Load<SceneObject>(Templates + "Collider")!;

    public void GenerateStageBase(ObjectInformation info, SceneObject? parent, Action<StageData, StageController>? callback = null)
    {
        var data = (StageData)info.objectDataBase;
        var root = GenerateRoot<StageController>(info, "Stage", parent, ResourceSetting.Text.GetStageName(data.id));
        callback?.Invoke(data, root);
    }

    public void AddBattleFieldBasesToStage(
        ObjectInformation info, SceneObject? parent, Action<BattleFieldData, BattleFieldController>? callback = null)
    {
        var data = (BattleFieldData)info.objectDataBase;
        var root = GenerateRoot<BattleFieldController>(info, "BattleField", parent, data.battleFieldName);
        callback?.Invoke(data, root);
    }

    private static T GenerateRoot<T>(ObjectInformation info, string template, SceneObject? parent, string name) where T : ObjectController
    {
        // A record that already has its controller keeps it, so a second call only places and
        // names the same root again. Assigning the controller also fills info.sceneObject, which
        // the lines below need.
        if (!info.ObjectController.Exists())
            info.ObjectController = Copying.Copy(BuiltIn.Load<SceneObject>(Templates + template)!).GetComponent<T>();
        Place(info, parent);
        info.sceneObject!.Name = name;
        return (T)info.ObjectController!;
    }

    public void GenerateBattleFieldObject(
        ObjectInformation info, SceneObject? parent, Action<BattleFieldObjectData, SceneObject>? callback = null) =>
        GeneratePlain(info, parent, callback);

    public void GenerateTerrain(ObjectInformation info, SceneObject? parent, Action<TerrainObjectData, SceneObject>? callback = null) =>
        GeneratePlain(info, parent, callback);

    private void GeneratePlain<T>(ObjectInformation info, SceneObject? parent, Action<T, SceneObject>? callback)
        where T : BattleFieldElementDataBase
    {
        var data = (T)info.objectDataBase;
        if (CopyOf(ResourceLoadInformation.ResourceNameOf(data)) is not SceneObject made) return;
        // Set by hand because these objects get no controller, whose setter would otherwise do it.
        info.sceneObject = made;
        Place(info, parent);
        callback?.Invoke(data, made);
    }

    /// <summary>The gimmick knows its record before any of its hooks runs.</summary>
    public void GenerateGimmick(
        ObjectInformation info, SceneObject? parent, Action<GimmickDataBase, GimmickControllerBase>? callback = null)
    {
        var data = (GimmickDataBase)info.objectDataBase;
        if (CopyOf(data.resourceName) is not SceneObject made) return;
        var gimmick = made.GetComponent<GimmickControllerBase>()!;
        // The setter hands over the record and fills sceneObject, so it has to come before Init,
        // which may already look at them.
        info.ObjectController = gimmick;
        SetupTransform(made.Transform, data);
        gimmick.Init();
        gimmick.Destroyed += StageManager.Instance.RemoveGimmick;
        made.SetParent(parent);
        if (gimmick.IsShowInfoBoard && ObjectInfoBoardManager.Validation())
            ObjectInfoBoardManager.Instance.GimmickListSetup(gimmick.InstanceId, gimmick);
        callback?.Invoke(data, gimmick);
    }

    public void SetupGimmick(ObjectInformation info)
    {
        // A record whose gimmick could not be made has no controller and is passed over.
        if (info.ObjectController is GimmickControllerBase gimmick) gimmick.Setup();
    }

    public void GenerateEnemy(ObjectInformation info, SceneObject? parent, Action<EnemyData, BattleEnemyController>? callback = null)
    {
        var data = (EnemyData)info.objectDataBase;
        // An enemy's resource name is the number of its status record; a name that is no number,
        // or an unknown one, ends here.
        if (StatusOf(data.resourceName) is not { } status) return;
        BattleCharacterGenerator.Instance.CreateEnemyCharaSync(status.enemy_id, data.enemyClass, null, "", made =>
            info.ObjectController = made,
            status.enemy_status_id, data.customAIId, data.transformationDataList);
        // Relies on the creation callback having run before the call above returned; without a
        // made enemy there is nothing to place.
        if (info.ObjectController is not BattleEnemyController enemy) return;
        SetupTransform(enemy.Transform, data);
        // Has to follow SetupTransform, so that the synchronized position starts where the record
        // puts the enemy.
        if (StageManager.IsMulti) enemy.synchroPosition = enemy.Transform.Position;
        SetEnemyParent(enemy, info, parent);
        callback?.Invoke(data, enemy);
    }

    /// <summary>Puts an enemy and all its forms below a parent.</summary>
    public void SetEnemyParent(BattleCharacterController controller, ObjectInformation? info, SceneObject? parent)
    {
        // With a record, its controller is the one moved; the forms below come with null and are
        // moved themselves. Without a parent nothing moves.
        if (parent.Exists()) (info is null ? controller : info.ObjectController!).SceneObject.SetParent(parent);
        if (controller is not BattleEnemyController enemy) return;
        foreach (var form in enemy.EnemyParameter.GetTransformationControllerList())
            if (form.Exists()) SetEnemyParent(form, null, parent);
    }

    public void GenerateCollider(ObjectInformation info, SceneObject? parent, Action<ColliderData, SceneObject>? callback = null)
    {
        if (info.objectDataBase is not ColliderData data)
        {
            Debug.Log(info.objectDataBase.uniqueId.ToString());
            return;
        }
        var made = Copying.Copy(ColliderTemplate);
        // Fills info.sceneObject through the setter, without which Place would have no object to
        // work on.
        info.ObjectController = made.GetComponent<ColliderController>();
        made.Layer = data.layer;
        // Only a box takes centre, size and trigger flag from the data; another shape keeps those
        // of the template.
        if (made.GetComponent<Collider>() is BoxCollider box)
            (box.Center, box.Size, box.IsTrigger) = (data.center, data.size, data.isTrigger);
        Place(info, parent);
        callback?.Invoke(data, made);
    }

    public void GenerateEnvironmentalEffect(string resourceName, SceneObject? parent, Action<SceneObject>? callback = null)
    {
        if (CopyOf(resourceName) is not SceneObject made) return;
        made.SetParent(parent);
        callback?.Invoke(made);
    }

    public static void SetupTransform(Transform targetTransform, ObjectDataBase data)
    {
        targetTransform.Position = data.position;
        targetTransform.Rotation = data.rotation;
        targetTransform.LocalScale = data.scale;
    }

    /// <summary>
    /// Needs info.sceneObject to be set already. The transform is written first and the parent
    /// given afterwards.
    /// </summary>
    private static void Place(ObjectInformation info, SceneObject? parent)
    {
        SetupTransform(info.sceneObject!.Transform, info.objectDataBase);
        info.sceneObject.SetParent(parent);
    }

    /// <summary>A copy outside of the scene; none of a template that is not ready.</summary>
    private SceneObject? CopyOf(string resourceName)
    {
        // Stays null in two cases: for an unknown name the callback gets null, and for one still
        // loading or failed it is not called at all.
        SceneObject? template = null;
        LoadResourceFromHistory<SceneObject>(resourceName, found => template = found);
        return template.Exists() ? Copying.Copy(template) : null;
    }
}
