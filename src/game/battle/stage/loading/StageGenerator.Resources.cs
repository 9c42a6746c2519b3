namespace ONYR.Battle.Stage;

public sealed partial class StageGenerator
{
    private static OrderedDictionary<string, ResourceInformation> History => StageManager.Instance.stageInformation.resourceHistory;

    public void UpdateResourceLoadProgress(string resourceName, LoadProgress loadProgress) =>
        History[resourceName].loadProgress = loadProgress;

    /// <summary>
    /// Runs a load for the first who asks for a name, and lets the others wait for it. It runs on the generator, so that it outlives
    /// whoever asked, and it ends ready or failed.
    /// </summary>
    private IEnumerator LoadOnce(string name, Func<ResourceInformation, IEnumerator> load)
    {
        if (!History.TryGetValue(name, out var entry))
        {
            History[name] = entry = new ResourceInformation();
            if (!StartRoutine(Run(entry)).IsRunning) Settle(entry);
        }
        while (entry.loadProgress is LoadProgress.LOADING or LoadProgress.LOADED) yield return Wait.EndOfFrame;

        IEnumerator Run(ResourceInformation entry)
        {
            try
            {
                yield return load(entry);
                if (entry.loadProgress != LoadProgress.READY) Debug.LogError(name + "が正しくロードされていません");
            }
            finally { Settle(entry); }
        }

        static void Settle(ResourceInformation entry)
        {
            if (entry.loadProgress != LoadProgress.READY) entry.loadProgress = LoadProgress.FAILED;
        }
    }

    /// <param name="prepare">What has to be done to the asset before it may be used.</param>
    private IEnumerator LoadAsset<T>(string name, Func<T, IEnumerator>? prepare = null) where T : EngineObject
    {
        return LoadOnce(name, Load);

        IEnumerator Load(ResourceInformation entry)
        {
            yield return StagePackages.Load<T>(name, asset => entry.resource = asset, isAutoUnloadDependent: false);
            if (entry.resource is not T loaded) yield break;
            entry.loadProgress = LoadProgress.LOADED;
            yield return Wait.For(prepare?.Invoke(loaded));
            entry.loadProgress = LoadProgress.READY;
        }
    }

    /// <summary>Hands out an asset that is loaded once for the whole stage; none when it is missing.</summary>
    public IEnumerator LoadResourceFromAB<T>(string assetBundleName, Action<T?>? callback) where T : EngineObject
    {
        yield return LoadAsset<T>(assetBundleName);
        callback?.Invoke(History[assetBundleName].resource as T);
    }

    /// <summary>Hands out what is ready. Nothing is called for what is on its way or has failed.</summary>
    public void LoadResourceFromHistory<T>(string assetBundleName, Action<T?> callback) where T : EngineObject
    {
        if (!History.TryGetValue(assetBundleName, out var entry))
        {
            Debug.Log($"ヒストリーにリソースが登録されていません．resourceName：{assetBundleName}");
            callback(null);
        }
        else if (entry.loadProgress == LoadProgress.READY) callback(entry.resource as T);
        else Debug.Log($"ヒストリーにリソースが登録されていますが，準備完了じゃありません．resourceName：{assetBundleName}");
    }

    /// <summary>Loads what an element is made from, if it needs anything.</summary>
    public IEnumerator LoadResourceOf(BattleFieldElementDataBase element) => element switch
    {
        BattleFieldObjectData scenery => LoadResourceBattleFieldObject(scenery.resourceName),
        GimmickDataBase gimmick => LoadResourceGimmick(gimmick.resourceName),
        TerrainObjectData terrain => LoadResourceTerrain(terrain.resourceName),
        EnemyData enemy => LoadResourceEnemy(enemy.resourceName, enemy.customAIId, enemy.transformationDataList),
        _ => Wait.For(null),
    };

    public IEnumerator LoadResourceBattleFieldObject(string resourceName) => LoadAsset<SceneObject>(resourceName, _ =>
    {
        StageManager.Instance.RestSceneries();
        return Wait.For(null);
    });

    public IEnumerator LoadResourceEnvironmentalEffect(string resourceName) => LoadAsset<SceneObject>(resourceName);

    public IEnumerator LoadResourceGimmick(string resourceName) => LoadAsset<SceneObject>(resourceName, template =>
        template.GetComponent<GimmickControllerBase>() is GimmickControllerBase gimmick
            ? gimmick.LoadResource(resourceName)
            : throw new InvalidOperationException($"{resourceName} is no gimmick."));

    /// <summary>Ground without a shape gets one, so that touches find it.</summary>
    public IEnumerator LoadResourceTerrain(string resourceName) => LoadAsset<SceneObject>(resourceName, template =>
    {
        if (template.GetComponent<Terrain>() is Terrain terrain && !template.GetComponent<Collider>().Exists())
        {
            var box = template.AddComponent<BoxCollider>();
            (box.Size, box.Center) = (new(terrain.Size.X, 1, terrain.Size.Y), new(0, -0.5f, 0));
            template.Layer = LayerValue.Background;
        }
        StageManager.Instance.RestSceneries();
        return Wait.For(null);
    });

    /// <summary>Makes an enemy and throws it away: the character generator then holds all that it takes to make one at once.</summary>
    public IEnumerator LoadResourceEnemy(string resourceName, int customAIId, List<TransformationData> transformationDataList)
    {
        // Another tree or other forms are more to load.
        var extras = transformationDataList.Select(form => $"/{form.enemyId}:{form.statusId}:{form.customAIId}");
        return LoadOnce(resourceName + (customAIId == 0 ? "" : $":{customAIId}") + string.Concat(extras), Load);

        IEnumerator Load(ResourceInformation entry)
        {
            if (StatusOf(resourceName) is not { } status) yield break;
            var isMade = false;
            yield return BattleCharacterGenerator.Instance.CreateEnemyCharaAsync(status.enemy_id, null, "", enemy =>
            {
                isMade = true;
                enemy.SceneObject.DestroyNow();
            }, status.enemy_status_id, customAIId, transformationDataList);
            if (isMade) entry.loadProgress = LoadProgress.READY;
        }
    }

    private static MasterEnemyStatusData? StatusOf(string resourceName) =>
        int.TryParse(resourceName, out var id) ? MasterData.EnemyStatus?.GetSpecifiedMaster(id) : null;
}
