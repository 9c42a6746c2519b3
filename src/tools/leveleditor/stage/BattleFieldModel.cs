/*
 * Keeps a field's record and the objects in the editor in step, in both directions. SetData
 * carries ranges and name from the record to the objects; UpdateData reads the ranges back and
 * rebuilds the record's lists from the element models. The containers below the field are reached
 * through root, which CheckRoot sets up on first need. The mission's event is held as a model
 * while editing, and FindObject and UpdateDependentData translate it from and to its id.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a battle field. It gathers the records of its elements and ranges.</summary>
public sealed class BattleFieldModel : ObjectModelBase, IDependent
{
    public BattleFieldData data = new();

    /// <summary>Runs when the field's mission is complete.</summary>
    [Inspected(nameof(MissionData.completeEventId))] public EventModelBase? completeEvent;
    public readonly ObjectModelRoot root = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (BattleFieldData)value; }

    /// <summary>Nobody calls it at present.</summary>
    public BattleFieldData GetData() => data;

    public override void SetData(ObjectDataBase record)
    {
        // The base call comes first, because the two steps after it read from data.
        base.SetData(record);
        SetRangeData();
        SetBattleFieldName();
    }

    public void SetRangeData()
    {
        // A range object whose name matches no kind is passed over, here and in UpdateRangeData.
        foreach (var range in GetComponentsInChildren<RangeModel>())
            if (range.Kind is { } kind) range.SetData(RangeOf(kind));
    }

    public void SetBattleFieldName() => Name = data.battleFieldName;

    public override void UpdateData()
    {
        base.UpdateData();
        UpdateRangeData();
        SetBattleFieldName();
        UpdateBattleFieldData();
    }

    public void UpdateRangeData()
    {
        foreach (var range in GetComponentsInChildren<RangeModel>())
        {
            // The range must first take its size from its grid, or the field would store the old
            // one.
            range.UpdateData();
            if (range.Kind is { } kind) RangeOf(kind) = range.data;
        }
    }

    /// <summary>
    /// Returns a reference to the field itself, so one method serves for reading and for assigning.
    /// Any kind other than BATTLE and CAMERA means fieldRange.
    /// </summary>
    private ref RangeData RangeOf(RangeKind kind) =>
        ref kind == RangeKind.BATTLE ? ref data.battleRange : ref kind == RangeKind.CAMERA ? ref data.cameraRange : ref data.fieldRange;

    public void UpdateBattleFieldData()
    {
        CheckRoot();
        IList[] lists =
        [
            data.enemyDataList, data.battleFieldObjectDataList, data.colliderDataList, data.playerSetPositionDataList,
            data.occurSetPositionDataList, data.terrainDataList, data.resourceNameList,
        ];
        // The lists are emptied and filled in place, so updating twice does not double the
        // records. A record whose model is gone drops out here.
        foreach (var list in lists) list.Clear();
        StageDataUtility.ClearEventDataGroup(data.eventDataGroup);
        StageDataUtility.ClearGimmickDataGroup(data.gimmickDataGroup);
        // Only models under the current root type are gathered; those in another branch stay out
        // of this record.
        foreach (var model in root.CollectComponents<BattleFieldElementModelBase>(root.CurrentType)) AddObjectDataToList(model);
    }

    /// <summary>A record goes to the list of its own kind, wherever its model lies.</summary>
    public void AddObjectDataToList(BattleFieldElementModelBase model)
    {
        if (Enum.IsDefined(model.ElementData.type)) Spelling.Add(model.ElementData, data);
        else PassLog.Info("not defined!!!!!!", model);
    }

    public void CheckRoot()
    {
        // The terrain container stands for all of them: once it exists, the call does nothing, so
        // it can be repeated freely.
        if (!root.Terrain.Exists()) root.InitWithCurrentType(Transform);
    }

    public SceneObject? GetRoot(StageObjectType kind)
    {
        CheckRoot();
        if (Enum.IsDefined(kind)) return root.GetRoot(kind, root.CurrentType);
        PassLog.Info("ステージは対象のルートを所持していません：" + kind, this);
        return null;
    }

    public List<BattleFieldElementDataBase> GetAllBattleFieldObjectData() => data.Elements();

    public List<ObjectModelBase> CollectObjectModels(ObjectModelRoot.RootType rootType)
    {
        CheckRoot();
        return [this, .. root.CollectComponents<ObjectModelBase>(rootType), .. GetComponentsInChildren<RangeModel>()];
    }

    public void AddBaseBattleFieldModel(BattleFieldModel baseBattleField)
    {
        // The base needs its containers before anything can be moved out of them, and this field
        // needs its branches before they can receive it.
        baseBattleField.CheckRoot();
        root.InitWithOverrideSystem(Transform);
        foreach (var kind in Enum.GetValues<StageObjectType>())
            root.TransferObjectWithOverride<ObjectModelBase>(kind, baseBattleField.root);
    }

    public void FindObject(ObjectModelBase[]? objects)
    {
        // Without objects to search, the present event is kept.
        if (objects is not null) completeEvent = objects.Named<EventModelBase>(data.missionData.completeEventId);
    }

    public void UpdateDependentData() =>
        data.missionData.completeEventId = GetUniqueIdOfModel(completeEvent, "ミッション成功時イベントが正しくセットされていません.");
}
