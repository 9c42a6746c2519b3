namespace ONYR.Battle.Stage;

/// <summary>Turns a stage's records into a running stage: decides what is loaded and built, and in which order.</summary>
public sealed partial class StageLoading : ComponentBase
{
    public const int MAX_BACKGROUND_LOADER_COUNT = 10, MAX_SYNCHRONIZED_RESOURCE_LOADER_COUNT = 10;

    private ResourceLoadLine[] backgroundLoadLineArray = [], synchronizedResourceLoadLineArray = [];

    public StageInformation StageInformation => StageManager.Instance.stageInformation;

    /// <summary>The kinds that building leaves out.</summary>
    public StageObjectType[]? IgnoreStageObjectTypeArray { get; private set; }

    public int BackgroundLoaderCount { get; set => field = Math.Clamp(value, 0, MAX_BACKGROUND_LOADER_COUNT); } = 4;
    public int SynchronizedResourceLoaderCount { get; set => field = Math.Clamp(value, 0, MAX_SYNCHRONIZED_RESOURCE_LOADER_COUNT); } = 8;

    /// <summary>Makes the other players' and the allies' characters.</summary>
    public BattlePlayerMultiLoader PlayerMultiLoader { get; private set; } = null!;

    private static StageGenerator Generator => StageGenerator.Instance;

    public void Init()
    {
        StageManager.Instance.stageInformation = new StageInformation();
        backgroundLoadLineArray = Lines(MAX_BACKGROUND_LOADER_COUNT);
        synchronizedResourceLoadLineArray = Lines(MAX_SYNCHRONIZED_RESOURCE_LOADER_COUNT);
        PlayerMultiLoader = AddComponent<BattlePlayerMultiLoader>();

        ResourceLoadLine[] Lines(int count) => [.. Enumerable.Range(0, count).Select(_ => new ResourceLoadLine(this))];
    }

    public void SetIgnoreStageObjectTypeArray(StageObjectType[]? types) => IgnoreStageObjectTypeArray = types;

    /// <summary>Loads a stage with its base. When either is missing, the stage stays without data.</summary>
    /// <param name="stageData">Taken as it is, in place of the package's.</param>
    public IEnumerator LoadStageData(string? assetBundleName, StageData? stageData)
    {
        if (stageData is not null)
        {
            StageInformation.stageData = stageData;
            Debug.Log("デバッグ用ステージデータをロードしました．");
            yield break;
        }
        yield return LoadRecords(assetBundleName ?? "", loaded => stageData = loaded);
        if (stageData is null) yield break;
        if (stageData.baseDataName.Length > 0)
        {
            StageData? baseData = null;
            yield return LoadRecords(stageData.baseDataName, loaded => baseData = loaded);
            if (baseData is null) yield break;
            stageData.CombineBaseData(baseData);
        }
        StageInformation.stageData = stageData;
        Debug.Log($"ステージデータ（{assetBundleName}）をロードしました．");
    }

    /// <summary>A stage's records, as a copy for the caller. Nothing is called when the stage is missing.</summary>
    internal static IEnumerator LoadRecords(string name, Action<StageData> onLoaded) =>
        AssetLoader.Instance.LoadAsync<ScriptableStageData>(name, asset =>
        {
            if (asset.Exists()) onLoaded(new StageData(asset.Copy()));
        });

    public void SetPrioritizedBattleFieldIndexList() => StageInformation.prioritizedBattleFieldIndexList =
        StageManager.Instance.CalcPrioritizedBattleFieldIndexQueue(StageManager.Instance.nextBattleFieldIndex);

    public IEnumerator LoadResourceInBackgroundAsync() =>
        LoadAll(field => field.GetUnprocessedBackgroundLoadInfo(), GetIdlingBackgroundLoadLine);

    public IEnumerator LoadSynchronizedResourceAsync() =>
        LoadAll(field => field.GetUnprocessedSynchronizedLoadInfo(), GetIdlingSynchronizedObjectLoadLine);

    /// <summary>Keeps as many lines busy as there are, and ends when the last has finished.</summary>
    private IEnumerator LoadAll(Func<BattleFieldInformation, ResourceLoadInformation?> next, Func<ResourceLoadLine?> idleLine)
    {
        var loads = new List<Routine>();
        foreach (var index in StageInformation.prioritizedBattleFieldIndexList)
            while (next(StageInformation.battleFieldDictionary[index]) is { } load)
            {
                if (idleLine() is { } line) loads.Add(StartRoutine(line.LoadResourceAsync(load)));
                else yield return Wait.EndOfFrame;
            }
        foreach (var load in loads) yield return load;
    }

    public ResourceLoadLine? GetIdlingBackgroundLoadLine() =>
        backgroundLoadLineArray.Take(BackgroundLoaderCount).FirstOrDefault(line => line.IsIdling);

    public ResourceLoadLine? GetIdlingSynchronizedObjectLoadLine() =>
        synchronizedResourceLoadLineArray.Take(SynchronizedResourceLoaderCount).FirstOrDefault(line => line.IsIdling);

    public IEnumerator ConstructAllBattleField(StageData stageData)
    {
        foreach (var field in stageData.battleFieldDataList)
        {
            yield return ConstructBattleField(field.index, null);
            StageManager.Instance.HideBattleField(field.index);
        }
    }

    /// <summary>Makes what the field still lacks. An element whose resource is missing is left out.</summary>
    /// <param name="callback">Hears how many elements are built, and of how many. Nobody listens at present.</param>
    public IEnumerator ConstructBattleField(int index, Action<int, int>? callback)
    {
        if (!StageInformation.battleFieldDictionary.TryGetValue(index, out var field)) yield break;
        var (built, count) = (0, field.allElementDataList.Count);
        callback?.Invoke(0, count);
        foreach (var element in field.allElementDataList)
        {
            if (IgnoreStageObjectTypeArray?.Contains(element.type) ?? false) continue;
            var isNew = !StageInformation.IsContainsObjectInfo(element.uniqueId);
            var info = Register(element, index);
            yield return Generator.LoadResourceOf(element);
            if (isNew) Generate(info, field.controller.Parents);
            // The snapshot of a raid that somebody comes back to has called it dead before its field was shown.
            else if (info.ObjectController is BattleEnemyController { HasFallen: true } dead)
            {
                dead.IsActive = false;
                StageManager.Instance.RemoveEnemy(dead);
            }
            Generator.SetupGimmick(info);
            callback?.Invoke(++built, count);
        }
    }

    private static void Generate(ObjectInformation info, BattleFieldElementParents parents)
    {
        var element = (BattleFieldElementDataBase)info.objectDataBase;
        switch (element.type)
        {
            case StageObjectType.BATTLE_FIELD_OBJECT: Generator.GenerateBattleFieldObject(info, parents.battleFieldObject); break;
            case StageObjectType.GIMMICK: Generator.GenerateGimmick(info, parents.gimmick); break;
            case StageObjectType.COLLIDER: Generator.GenerateCollider(info, parents.collider); break;
            case StageObjectType.ENEMY: Generator.GenerateEnemy(info, parents.enemy, (_, enemy) => Enlist(enemy)); break;
            case StageObjectType.TERRAIN:
                Generator.GenerateTerrain(info, parents.terrain);
                // No event makes the ground appear: it is always there.
                return;
        }
        if (element.isAppearanceObject && info.sceneObject.Exists()) info.sceneObject.SetActive(false);
    }

    private static void Enlist(BattleEnemyController enemy)
    {
        var stage = StageManager.Instance;
        stage.AddEnemy(enemy);
        if (BattleMainCameraController.Validation()) enemy.DamageStartEvent += BattleMainCameraController.Instance.AttackZoom;
        enemy.DeadStartEvent += stage.OnEnemyDeadStart;
        enemy.DeadEndEvent += stage.RemoveEnemy;
    }
}
