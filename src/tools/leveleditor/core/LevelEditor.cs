namespace ONYR.Tool.LevelEditor;

/// <summary>
/// Turns a stage's records into a tree of objects and models that a designer can change, and that tree into records again.
/// </summary>
public sealed class LevelEditor : SingletonComponentBase<LevelEditor>
{
    private const string Unknown = "」は認識されていません．LevelEditorを更新するか，リソースを確かめてください．";

    private readonly Dictionary<int, List<BattleFieldElementDataBase>> groupElementDataDic = [];

    [Authored] public SceneObject stageBaseTemplate { get; set; } = null!;
    [Authored] public SceneObject battleFieldBaseTemplate { get; set; } = null!;
    [Authored] public SceneObject enemyTemplate { get; set; } = null!;
    [Authored] public SceneObject playerSetPositionTemplate { get; set; } = null!;
    [Authored] public SceneObject occurSetPositionTemplate { get; set; } = null!;
    [Authored] public SceneObject colliderTemplate { get; set; } = null!;
    [Authored] public SceneObject eventTemplate { get; set; } = null!;

    /// <summary>A plain ground and its material, which stand in for a terrain whose package is missing.</summary>
    [Authored] public SceneObject terrainTemplate { get; set; } = null!;
    [Authored] public Material terrainMaterial { get; set; } = null!;

    // The art that the open stages need. StageArt fills the lists.
    public List<SceneObject> battleFieldObjectBodyList { get; } = [];
    public List<SceneObject> gimmickBodyList { get; } = [];
    public List<SceneObject> terrainBodyList { get; } = [];
    public List<Texture> terrainTextureList { get; } = [];
    public List<Material> battleFieldObjectMaterialList { get; } = [];
    public List<Material> gimmickMaterialList { get; } = [];
    public List<Texture> kamonTextureList { get; } = [];

    /// <summary>The copies that the window has made last.</summary>
    public List<SceneObject> duplicatingSceneObjectList { get; } = [];

    /// <summary>The ids that the open sheet has given by the order of its lines. The save keeps them, whatever their sign.</summary>
    public HashSet<int> SheetIds { get; } = [];

    /// <summary>Raised at the end of the reference pass, with all models of the stage.</summary>
    public event Action<ObjectModelBase[]>? SetupedUniqueIDReferenceEvent;

    /// <summary>Raised at the end of the dependent pass.</summary>
    public event Action? SetupedUniqueIDDependentEvent;

    public static IEnumerable<T> FindObjectsInParent<T>(SceneObject? parent = null) where T : class =>
        parent.Exists() ? parent.GetComponentsInChildren<T>() : FindObjects<T>();

    /// <summary>Loads a stage, whose models share their records with the asset.</summary>
    /// <param name="baseStageModel">The loaded base of an override stage, whose models move over.</param>
    public StageModel CreateStage(ScriptableStageData asset, StageModel? baseStageModel)
    {
        var stage = stageBaseTemplate.Instantiate().GetComponent<StageModel>()!;
        stage.SetData(new StageData(asset));
        var fields = AddBattleFieldBasesToStage(stage.SceneObject, asset);
        AddEvent(stage, asset);
        foreach (var field in fields)
            foreach (var record in field.GetAllBattleFieldObjectData()) AddObject(field.GetRoot(record.type), record, isInit: false);
        if (baseStageModel.Exists()) stage.AddBaseStageModel(baseStageModel);
        UpdateObjectReference(stage.SceneObject);
        return stage;
    }

    /// <summary>A new stage without fields. Only tests call it: the window makes new stages and fields as sheets.</summary>
    public StageModel CreateStage(StageData record)
    {
        var stage = stageBaseTemplate.Instantiate().GetComponent<StageModel>()!;
        stage.ObjectDataBase = record;
        stage.SetStageName();
        return stage;
    }

    public BattleFieldModel[] AddBattleFieldBasesToStage(SceneObject stageObject, ScriptableStageData asset) =>
        [.. asset.battleFieldDataList.Select(record =>
        {
            var field = battleFieldBaseTemplate.Instantiate().GetComponent<BattleFieldModel>()!;
            field.SetData(record);
            field.SceneObject.SetParent(stageObject);
            return field;
        })];

    /// <summary>A new field without elements, at the stage's own place. Only tests call it.</summary>
    public BattleFieldModel AddBattleFieldBaseToStage(SceneObject stageObject, BattleFieldData record)
    {
        var field = battleFieldBaseTemplate.Instantiate(stageObject).GetComponent<BattleFieldModel>()!;
        field.ObjectDataBase = record;
        field.SetBattleFieldName();
        field.Transform.LocalPosition = Vector3.Zero;
        return field;
    }

    public void AddEvent(StageModel stage, ScriptableStageData asset)
    {
        foreach (var record in StageDataUtility.GetAllEventData(asset.eventDataGroup))
            AddObject(stage.GetRoot(StageObjectType.EVENT), record, isInit: false);
    }

    /// <summary>Nobody calls it at present: the window adds events like all other elements.</summary>
    public SceneObject? AddEvent(StageModel stage, EventDataBase record) =>
        AddObject(stage.GetRoot(StageObjectType.EVENT), record, isInit: true);

    /// <summary>Makes the object and the model of an element; none when its body is missing.</summary>
    /// <param name="isInit">The element is new: it goes to its field's first range, or to the stage's own place.</param>
    public SceneObject? AddObject(SceneObject? targetParent, BattleFieldElementDataBase record, bool isInit)
    {
        if (MakeBody(record) is not SceneObject body) return null;
        if (LevelEditorUtility.GetModelType(record) is not { } type)
        {
            body.DestroyNow();
            throw new InvalidOperationException($"There is no model for {record.GetType().Name}.");
        }
        body.SetParent(targetParent);
        var model = (BattleFieldElementModelBase)body.AddComponent(type);
        if (!isInit) model.SetData(record);
        else
        {
            model.ObjectDataBase = record;
            var field = body.GetComponentInParent<BattleFieldModel>();
            if (field.Exists()) body.Transform.Position = field.GetComponentInChildren<RangeModel>()!.Transform.Position;
            else body.Transform.LocalPosition = Vector3.Zero;
        }
        return body;
    }

    private SceneObject? MakeBody(BattleFieldElementDataBase element)
    {
        return !Enum.IsDefined(element.type) ? null : element switch
        {
            BattleFieldObjectData record => Guarded("バトルフィールドオブジェクト「" + record.resourceName, () => GenerateBattleFieldObject(record)),
            GimmickDataBase record => Guarded("ギミック「" + record.resourceName, () => GenerateGimmick(record)),
            TerrainObjectData record => Guarded("テレイン「" + record.resourceName, () => GenerateTerrain(record)),
            ColliderData record => GenerateCollider(record),
            EnemyData record => GenerateEnemy(record),
            PlayerSetPositionData record => GeneratePlayerSetPosition(record),
            EventDataBase record => GenerateEvent(record),
            OccurSetPositionData record => GenerateOccurSetPosition(record),
            _ => null,
        };

        static SceneObject? Guarded(string what, Func<SceneObject> generate)
        {
            SceneObject? body = null;
            LevelEditorUtility.ExceptionCheck(() => body = generate(), what + Unknown);
            return body;
        }
    }

    public SceneObject GenerateBattleFieldObject(BattleFieldObjectData record) => CopyOf(battleFieldObjectBodyList, record.resourceName);
    public SceneObject GenerateGimmick(GimmickDataBase record) => CopyOf(gimmickBodyList, record.resourceName);
    public SceneObject GenerateTerrain(TerrainObjectData record) => CopyOf(terrainBodyList, record.resourceName);
    public SceneObject GenerateCollider(ColliderData record) => colliderTemplate.Instantiate();
    public SceneObject GenerateEnemy(EnemyData record) => enemyTemplate.Instantiate();
    public SceneObject GeneratePlayerSetPosition(PlayerSetPositionData record) => playerSetPositionTemplate.Instantiate();
    public SceneObject GenerateOccurSetPosition(OccurSetPositionData record) => occurSetPositionTemplate.Instantiate();

    public SceneObject GenerateEvent(EventDataBase record)
    {
        var body = eventTemplate.Instantiate();
        body.Name = LevelEditorDefine.GetEventModelObjectName(record.stageEventType);
        return body;
    }

    private static SceneObject CopyOf(List<SceneObject> bodies, string name) => bodies.First(body => body.Name == name).Instantiate();

    /// <summary>Runs all passes of a save, and gives the asset that is to be written.</summary>
    public ScriptableStageData SaveStage()
    {
        var stage = UpdateStageData();
        SetGroupElementDataDic(stage.SceneObject);
        UpdateDependentData();
        return stage.ConvertToStageAsset();
    }

    /// <summary>The save pass on the scene's stage.</summary>
    public StageModel UpdateStageData()
    {
        var stage = FindObject<StageModel>()!;
        UpdateObjectModelData(stage);
        return stage;
    }

    /// <summary>Writes each object into its record, and gives an id to each that needs one.</summary>
    public void UpdateObjectModelData(StageModel stageModel)
    {
        var models = stageModel.CollectObjectModels();
        foreach (var model in models) model.UpdateData();

        // A base stage counts up from the smallest number and an override down from the largest, so that they never meet.
        var (next, step) = stageModel.data.baseDataName.Length == 0 ? (int.MinValue, 1) : (int.MaxValue, -1);
        var everybody = stageModel.GetComponentsInChildren<ObjectModelBase>();
        var taken = everybody.Select(model => model.UniqueId).ToHashSet();
        // The first who has an id keeps it, and those of the base come first.
        var used = everybody.Except(models).Select(model => model.UniqueId).ToHashSet();
        foreach (var model in models)
        {
            if ((Math.Sign(model.UniqueId) == -step || SheetIds.Contains(model.UniqueId)) && used.Add(model.UniqueId)) continue;
            while (taken.Contains(next)) next += step;
            model.UpdateUniqueId(next);
            next += step;
            if (Math.Sign(next) != -step) PassLog.Error("オブジェクト数が多く，IDが不正に登録されています．オブジェクトを減らしてください", model);
        }
    }

    /// <summary>The reference pass: turns the ids in records into references to models.</summary>
    public void UpdateObjectReference(SceneObject stageObject)
    {
        ObjectModelBase[] models = [.. stageObject.GetComponentsInChildren<ObjectModelBase>()];
        foreach (var dependent in FindObjectsInParent<IDependent>(stageObject)) dependent.FindObject(models);
        SetupedUniqueIDReferenceEvent?.Invoke(models);
    }

    /// <summary>The dependent pass: turns references into ids. It needs the ids of the save pass, and the groups.</summary>
    public void UpdateDependentData()
    {
        foreach (var dependent in FindObjectsInParent<IDependent>()) dependent.UpdateDependentData();
        SetupedUniqueIDDependentEvent?.Invoke();
    }

    public void SetGroupElementDataDic(SceneObject stageObject)
    {
        groupElementDataDic.Clear();
        var records = stageObject.GetComponentsInChildren<BattleFieldElementModelBase>().Select(model => model.ElementData);
        foreach (var group in records.GroupBy(record => record.groupId)) groupElementDataDic[group.Key] = [.. group];
    }

    public List<BattleFieldElementDataBase> GetGroupElementDataList(int groupId) => groupElementDataDic.GetValueOrDefault(groupId) ?? [];
}
