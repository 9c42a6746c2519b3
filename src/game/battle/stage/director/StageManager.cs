namespace ONYR.Battle.Stage;

/// <summary>Directs the stage of a raid: sets it up, changes its fields, and knows who stands on them.</summary>
public sealed partial class StageManager : SingletonComponentBase<StageManager>
{
    /// <summary>In place of a field's index: look among the events of all fields.</summary>
    public const int EVENT_FULL_SEARCH = -9999;

    private const string StageLoadingPath = "Prefabs/Battle/Stage/Loading/Stage Loading";

    /// <summary>Empty until the stage is loaded: what the room tells meanwhile then names nothing.</summary>
    public StageInformation stageInformation = new();

    private StageLoadingUI? stageLoadingUI;

    /// <summary>The camera of the HUD.</summary>
    [Authored] public Camera? UICamera { get; set; }
    [Authored] public EnvironmentController EnvironmentController { get; set; } = null!;
    [Authored] public LightController LightController { get; set; } = null!;

    public IBattleManager? BattleManager { get; private set; }

    /// <summary>Missing before <see cref="Init"/>.</summary>
    public StageLoading StageLoading => stageLoadingUI.Exists() ? stageLoadingUI.StageLoading : null!;

    /// <summary>The raid was not started from a menu.</summary>
    public bool IsDirectStartBattle { get; set; } = true;

    /// <summary>The running stage is the training or the tutorial.</summary>
    public static bool IsTraining =>
        AreaTypeOf(Instance.stageInformation.stageData.id) is BigBattleMenuConst.AreaType.TRAINING or BigBattleMenuConst.AreaType.TUTORIAL;

    /// <summary>The kind of area that the chosen stage belongs to; known before the stage is loaded.</summary>
    public static BigBattleMenuConst.AreaType AreaType => AreaTypeOf(UserData.SelectBigBattleStageId);

    public static BigBattleMenuConst.AreaType AreaTypeOf(int stageId) =>
        MasterData.BigBattleStage.GetSpecifiedMaster(stageId) is { } stage
            ? (BigBattleMenuConst.AreaType)MasterData.BigBattleArea[stage.big_battle_area_id].type
            : BigBattleMenuConst.AreaType.NORMAL;

    public IEnumerator Init(IBattleManager manager)
    {
        ToggleCorrectionWithCameraAngle(true);
        BattleManager = manager;
        InitStageLoader();
        yield return ClearPlayerListAsync();
        yield return ClearEnemyListAsync();
    }

    /// <summary>Starts anew with an empty <see cref="stageInformation"/>.</summary>
    public void InitStageLoader()
    {
        if (stageLoadingUI.Exists()) stageLoadingUI.SceneObject.DestroyNow();
        stageLoadingUI = Instantiate<StageLoadingUI>(BuiltIn.Load<SceneObject>(StageLoadingPath)!, SceneObject);
        stageLoadingUI.InitAsync();
    }

    /// <param name="stageData">Taken in place of the package's.</param>
    public IEnumerator LoadStageData(string? assetBundleName, StageData? stageData = null) =>
        StageLoading.LoadStageData(assetBundleName, stageData);

    public void SetupStageInformation() => StageLoading.SetupStageInformation();
    public void SetAllStageColliders() => StageLoading.SetAllStageColliders();
    public void SetPrioritizedBattleFieldIndexList() => StageLoading.SetPrioritizedBattleFieldIndexList();
    public void SetIgnoreStageObjectTypeArray(StageObjectType[]? types) => StageLoading.SetIgnoreStageObjectTypeArray(types);
    public void LoadSynchronizedResourceAsync() => StartRoutine(StageLoading.LoadSynchronizedResourceAsync());
    public void LoadResourceInBackgroundAsync() => StartRoutine(StageLoading.LoadResourceInBackgroundAsync());

    public IEnumerator WaitForLoadSynchronizedResource()
    {
        var fields = stageInformation.battleFieldDictionary.Values.ToList();
        while (!fields.TrueForAll(field => field.HasLoadedAllSynchronizedResource())) yield return Wait.EndOfFrame;
    }

    /// <summary>Builds every field, hidden, without the kinds given to <see cref="SetIgnoreStageObjectTypeArray"/>.</summary>
    /// <param name="ignored">Has no effect.</param>
    public IEnumerator BuildAllBattleField(StageObjectType[]? ignored = null) =>
        StageLoading.ConstructAllBattleField(stageInformation.stageData);

    public IEnumerator LoadEnvironmentalEffect()
    {
        yield return EnvironmentController.LoadAllEnvironmentalEffect(stageInformation);
    }

    /// <summary>Builds a whole stage from assets that a developer's tool holds.</summary>
    public Task DebugLoadAllStage(ScriptableStageData baseStage, ScriptableStageData? overrideStage, StageObjectType[]? ignored)
    {
        return new Task(Load());

        IEnumerator Load()
        {
            InitStageLoader();
            var stage = new StageData((overrideStage.Exists() ? overrideStage : baseStage).Copy());
            if (overrideStage.Exists()) stage.CombineBaseData(new StageData(baseStage.Copy()));
            yield return LoadStageData(null, stage);
            SetupStageInformation();
            SetIgnoreStageObjectTypeArray(ignored);
            yield return BuildAllBattleField();
        }
    }

    public void DebugShowBattleField(int index)
    {
        nextBattleFieldIndex = index;
        ShowNextBattleField();
    }

    /// <summary>The group must exist.</summary>
    public List<ObjectInformation> GetGroupObjectList(int groupId) => stageInformation.objectInformationGroupDictionary[groupId];

    /// <param name="ignoreAppearanceObject">Touches only the elements that no event shows.</param>
    public void SetActiveGroupGO(int groupId, bool isActive, bool ignoreAppearanceObject)
    {
        if (!stageInformation.objectInformationGroupDictionary.TryGetValue(groupId, out var group))
        {
            Debug.LogWarning("objInfoGroup is not found. groupId: " + groupId);
            return;
        }
        foreach (var member in group)
        {
            if (ignoreAppearanceObject && member.objectDataBase is not BattleFieldElementDataBase { isAppearanceObject: false }) continue;
            member.sceneObject.SetShown(isActive);
        }
    }

    protected override void Destroyed()
    {
        ToggleCorrectionWithCameraAngle(false);
        ForgetCharacters();
        (ColliderTriggerEntered, GimmickDestroyed) = (null, null);
        ItemDroppedObjectUniqueIdList.Clear();
        if (AssetBundleSetting.IsAssetBundleDirectAccess) return;
        foreach (var entry in stageInformation.resourceHistory.Values)
        {
            if (!entry.resource.Exists()) continue;
            Debug.Log(entry.resource.GetType().Name);
            SearchAndDestroy(entry.resource);
            entry.resource.DestroyNow();
        }
    }

    /// <summary>Destroys the materials written in a template, down to its first child without one. Named ones have other users.</summary>
    private static void SearchAndDestroy(EngineObject resource)
    {
        if (resource is not SceneObject template) return;
        foreach (var child in template.Children)
        {
            if (child.GetComponent<MeshRenderer>() is not MeshRenderer { Material: Material material }) return;
            if (material.Name.Length == 0) material.DestroyNow();
            SearchAndDestroy(child);
        }
    }
}
