namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Makes all characters of a fight, and holds the tables that their attacks look things up in. A creation always ends:
/// when something that it needs is missing, that is logged and nobody is called back.
/// </summary>
public sealed partial class BattleCharacterGenerator : SingletonComponentBase<BattleCharacterGenerator>
{
    // The names in these tables are for those who edit them.

    /// <summary>One kind of ground warning.</summary>
    public sealed class AttackAreaTypeData
    {
        [Authored] public string typeName { get; set; } = "";
        [Authored] public int typeId { get; set; } = 1;
        [Authored] public SceneObject? resourceTemplate { get; set; }
    }

    public sealed class EnemyTargetingSettingPattern
    {
        [Authored] public string patternName { get; set; } = "";
        [Authored] public EnemyTargetingSetting enemyTargetingSetting { get; set; } = new();
    }

    public sealed class PlayerAttackTargetingSettingPattern
    {
        [Authored] public string patternName { get; set; } = "";
        [Authored] public PlayerAttackTargetingSetting playerAttackTargetingSetting { get; set; } = new();
    }

    public sealed class EnemyAttackTargetingSettingPattern
    {
        [Authored] public string patternName { get; set; } = "";
        [Authored] public EnemyAttackTargetingSetting enemyAttackTargetingSetting { get; set; } = new();
    }

    /// <summary>Stands for a creation that nobody waits for by its id.</summary>
    public const int NoCreateId = -1;

    private readonly List<int> playerCreateIdList = [], enemyCreateIdList = [];
    private bool initFlag;

    [Authored] public List<AttackAreaTypeData> AttackAreaTypeDataList { get; set; } = [];
    [Authored] public List<EnemyTargetingSettingPattern> EnemyTargetingSettingPatternList { get; set; } = [];
    [Authored] public List<PlayerAttackTargetingSettingPattern> PlayerAttackTargetingSettingPatternList { get; set; } = [];
    [Authored] public List<EnemyAttackTargetingSettingPattern> EnemyAttackTargetingSettingPatternList { get; set; } = [];

    public SkillCommonSetting? SkillCommonSetting { get; set; }
    public MysteryCommonSetting? MysteryCommonSetting { get; set; }

    private static SkeletalCharacterGenerator Bodies => SkeletalCharacterGenerator.Instance;

    /// <summary>Loads what all skills and special moves share.</summary>
    public IEnumerator InitAsync()
    {
        if (initFlag) yield break;
        var loader = AssetLoader.Instance;
        yield return loader.LoadAsync<SkillCommonSetting>(ResourceSetting.Battle.SkillCommonSettingName(),
            loaded => SkillCommonSetting = loaded);
        yield return loader.LoadAsync<MysteryCommonSetting>(ResourceSetting.Battle.MysteryCommonSettingName(),
            loaded => MysteryCommonSetting = loaded);
        initFlag = true;
    }

    /// <summary>The smallest id that the list doesn't hold.</summary>
    public static int GetCreateId(List<int> createIdList, bool isAutoAdd) =>
        SkeletalCharacterGenerator.GetCreateId(createIdList, isAutoAdd);

    public IEnumerator WaitCreatePlayerCharaAsync(List<int> createIdList) => WaitCreated(createIdList, playerCreateIdList);
    public IEnumerator WaitCreateEnemyCharaAsync(List<int> createIdList) => WaitCreated(createIdList, enemyCreateIdList);

    /// <summary>A new ground warning of a kind.</summary>
    public SceneObject? GetAttackAreaObject(int typeId, SceneObject root)
    {
        if (AttackAreaTypeDataList.Find(type => type.typeId == typeId) is not { } found)
            Debug.LogError("指定の攻撃範囲タイプは存在しません。 typeID: " + typeId);
        else if (!found.resourceTemplate.Exists()) Debug.LogError("攻撃範囲オブジェクトのリソースの取得に失敗しました。");
        else return found.resourceTemplate.Instantiate(root);
        return null;
    }

    public EnemyTargetingSetting? GetEnemyTargetingSetting(int index) =>
        PatternAt(EnemyTargetingSettingPatternList, index, "敵")?.enemyTargetingSetting;

    public PlayerAttackTargetingSetting? GetPlayerAttackTargetingSetting(int index) =>
        PatternAt(PlayerAttackTargetingSettingPatternList, index, "プレイヤーの攻撃用")?.playerAttackTargetingSetting;

    public EnemyAttackTargetingSetting? GetEnemyAttackTargetingSetting(int index) =>
        PatternAt(EnemyAttackTargetingSettingPatternList, index, "敵の攻撃用")?.enemyAttackTargetingSetting;

    // While templates load, the names of the effects and shots that they need are gathered, so that the first hit finds them ready.

    public static void CreatePlayerControllerLoadRequest(BattlePlayerController? playerController, List<string>? effectRequestList)
    {
        if (playerController.Exists()) Request(effectRequestList, [playerController.RescueZone.EffectName]);
    }

    public static void CreateAttackControllerLoadRequest(BattleAttackController? attackController, List<string>? effectRequestList,
        List<string>? occurObjectRequestList)
    {
        if (!attackController.Exists()) return;
        Request(effectRequestList, attackController.EffectNameList);
        foreach (var setting in attackController.AttackSettingList)
        {
            Request(effectRequestList, setting.HitEffectNameList);
            if (setting.GetOccurObjectOption() is OccurObjectOption option) Request(occurObjectRequestList, [option.objectName]);
        }
    }

    /// <summary>Makes a copy of each, and ends when all are there.</summary>
    public static IEnumerator WaitCacheEffectAndOccurObject(List<string> effectRequestList, List<string> occurObjectRequestList) =>
        WaitCached(effectRequestList, occurObjectRequestList, name => EffectGenerator.Instance.SetEffectInstanceCache(name));

    /// <summary>Loads effects and shots, but makes none of them.</summary>
    public static IEnumerator WaitResourceCacheEffectAndOccurObject(List<string> effectRequestList, List<string> occurObjectRequestList) =>
        WaitCached(effectRequestList, occurObjectRequestList, name => EffectGenerator.Instance.SetEffectResourceCache(name));

    private static IEnumerator WaitCached(List<string> effects, List<string> shots, Action<string> cacheEffect)
    {
        if (EffectGenerator.Validation()) effects.ForEach(cacheEffect);
        if (OccurObjectGenerator.Validation()) shots.ForEach(name => OccurObjectGenerator.Instance.SetObjectInstanceCache(name));
        if (EffectGenerator.Validation()) yield return EffectGenerator.Instance.WaitCacheAsync(effects);
        if (OccurObjectGenerator.Validation()) yield return OccurObjectGenerator.Instance.WaitCacheAsync(shots);
    }

    private static IEnumerator WaitCreated(List<int> wanted, List<int> running)
    {
        while (wanted.Exists(running.Contains)) yield return null;
    }

    private static void Request(List<string>? requests, IEnumerable<string> names) => requests?.AddRange([.. names.Except(requests)]);

    private static T? PatternAt<T>(List<T> patterns, int index, string whose) where T : class
    {
        if (index >= 0 && index < patterns.Count) return patterns[index];
        Debug.LogError($"{whose}ターゲッティング設定のパターン取得に失敗しました。 index: {index}");
        return null;
    }

    private static T? Pooled<T>(string name) where T : EngineObject => ObjectPool.Instance.GetPoolingAsset(name) as T;

    /// <summary>A template from the pool, else from its package.</summary>
    /// <param name="gather">Is shown a template that wasn't in the pool.</param>
    private static IEnumerator Load<T>(string name, bool isCache, Action<T?>? onComplete, Action<T>? gather = null,
        bool isAutoUnloadDependent = true)
        where T : EngineObject
    {
        var template = Pooled<T>(name);
        if (!template.Exists())
        {
            yield return AssetLoader.Instance.LoadAsync<T>(name, loaded => template = loaded, isAutoUnloadDependent: isAutoUnloadDependent);
            if (template.Exists() && isCache) ObjectPool.Instance.RegisterAsset(name, template);
            if (template.Exists()) gather?.Invoke(template);
        }
        onComplete?.Invoke(template);
    }
}
