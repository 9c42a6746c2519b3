/*
 * Fetches controllers, models, parts and animation texts by name, from the shared object pool when
 * they are there and from the packages when not. Each load is a coroutine that hands its result to
 * a callback or adds it to a list that the caller passes in. Single assets go through Load.
 * Animation texts are loaded in routines of their own, and PlayerAnimationResourceLoad waits until
 * their request lists are empty.
 */
namespace ONYR.UI.Utility.Skeletal;

// Fetches what characters are built of, from the pool or from its packages.
public sealed partial class SkeletalCharacterGenerator
{
    /// <summary>Fills the pool with what a unit needs.</summary>
    public IEnumerator PlayerResourceLoad(int unitId, bool isCache, List<string>? effectRequestList)
    {
        SkeletalCharacterController? template = null;
        yield return PlayerControllerResourceLoad(isCache, loaded => template = loaded, effectRequestList);
        yield return PlayerModelResourceLoad(unitId, isCache, null);
        // The mix tags to load are found through the template's AnimNameList, so without a
        // template there is nothing to look up.
        if (template.Exists())
            yield return PlayerAnimationResourceLoad(template, MasterData.Unit[unitId].motion_type_id, isCache, null, null, null);
    }

    public IEnumerator PlayerControllerResourceLoad(bool isCache, Action<SkeletalCharacterController?>? onComplete,
        List<string>? effectRequestList) =>
        Load(ResourceSetting.Skeletal.PlayerControllerName(), isCache, onComplete, effectRequestList);

    public IEnumerator PlayerModelResourceLoad(int unitId, bool isCache, Action<SkeletonData?>? onComplete) =>
        Load(ResourceSetting.Skeletal.PlayerModelDataName(unitId), isCache, onComplete);

    public IEnumerator EnemyResourceLoad(int enemyID, bool isCache, Action<SkeletalCharacterController?>? onComplete,
        List<string>? effectRequestList) =>
        Load(ResourceSetting.Skeletal.EnemyControllerName(enemyID), isCache, onComplete, effectRequestList, isAutoUnloadDependent: false);

    public IEnumerator PartsResourceLoad(string assetBundleName, bool isCache, Action<SkeletonData?>? onComplete) =>
        Load(assetBundleName, isCache, onComplete);

    /// <summary>
    /// The animations of a character's list and of a further one, and what sways along with them. The texts come in the order of their
    /// arrival.
    /// </summary>
    public IEnumerator PlayerAnimationResourceLoad(SkeletalCharacterController playerSkeletal, int motionTypeId, bool isCache,
        List<string>? playAnimList,
        List<TextAsset>? baseAnimDataList, List<TextAsset>? fluidAnimDataList)
    {
        // The settings are read after this wait. Either may still be absent: without the mixes no
        // tag is found and nothing is loaded, without the fluids only the base texts are.
        yield return BattlePlayerSettingManager.Instance.InitAsync();
        var (mixes, fluids) = (BattlePlayerSettingManager.Instance.MixSetting, BattlePlayerSettingManager.Instance.PlayerFluidSetting);
        // Names without a mix entry or tag drop out, and animations that share a tag load its file
        // once: three names with the tags A, A and none leave just A.
        var mixTags = playerSkeletal.AnimNameList.Concat(playAnimList ?? [])
            .Select(name => mixes.Exists() ? mixes.animationMix.Find(mix => mix.animationName == name)?.mixTag : null).OfType<string>()
            .Distinct().ToList();
        // Keys of the loads that still run. GetAnimData adds and removes them, and the loop at the
        // end polls both lists.
        var (baseRequests, fluidRequests) = (new List<string>(), new List<string>());
        foreach (var mixTag in mixTags)
            if (Pooled<TextAsset>(mixTag) is TextAsset pooled) baseAnimDataList?.Add(pooled);
            else StartRoutine(GetBaseAnimDataABAsync(baseAnimDataList, baseRequests, mixTag, isCache));
        var swaying = fluids.Exists()
            ? fluids.fluidAnimationDataList.Find(data => data.motionTypeId == motionTypeId)?.fluidNameDataList ?? [] : [];
        foreach (var mixTag in mixTags)
            foreach (var fluidName in swaying.Find(data => data.mixTag == mixTag)?.fluidNameList ?? [])
            {
                var asset = ResourceSetting.Skeletal.PlayerFluidAnimationDataName(mixTag, fluidName);
                // Fluid texts are pooled under their asset name, base texts under their mix tag.
                // The key looked up here must be the one that GetAnimData registers, or the pool
                // is missed each time.
                if (Pooled<TextAsset>(asset) is TextAsset pooled) fluidAnimDataList?.Add(pooled);
                else StartRoutine(GetFluidAnimDataABAsync(fluidAnimDataList, fluidRequests,
                    ResourceSetting.Skeletal.PlayerFluidAnimationDataABName(mixTag, fluidName), asset, isCache: false));
            }
        while (baseRequests.Count + fluidRequests.Count > 0) yield return null;
    }

    public static IEnumerator GetBaseAnimDataABAsync(List<TextAsset>? animDataList, List<string> requestList, string mixTag,
        bool isCache) =>
        GetAnimData(animDataList, requestList, ResourceSetting.Skeletal.PlayerBaseAnimationDataABName(mixTag),
            ResourceSetting.Skeletal.PlayerBaseAnimationDataName(mixTag),
            mixTag, isCache, "素体用アニメーションデータの取得に失敗: ");

    /// <summary>What sways is always kept in the pool, whatever the caller wants.</summary>
    public static IEnumerator GetFluidAnimDataABAsync(List<TextAsset>? animDataList, List<string> requestList, string animDataABName,
        string animDataName, bool isCache) =>
        GetAnimData(animDataList, requestList, animDataABName, animDataName, animDataName,
            isCache || !ObjectPool.Instance.HasPooledAsset(animDataName), "流体用アニメーションデータの取得に失敗: ");

    /// <summary>
    /// A text that can't be loaded is logged and left out, so the caller's list may end up shorter
    /// than the number of requests.
    /// </summary>
    private static IEnumerator GetAnimData(List<TextAsset>? texts, List<string> requests, string package, string asset, string key,
        bool isCache, string failure)
    {
        // Added before the first yield, since the caller counts this list to know what is still
        // loading. The finally takes the key out on failure, too; otherwise the caller would wait
        // forever.
        requests.Add(key);
        try
        {
            TextAsset? text = null;
            yield return AssetLoader.Instance.LoadAsync<TextAsset>(package, asset, loaded => text = loaded);
            if (!text.Exists())
            {
                Debug.LogError(failure + asset);
                yield break;
            }
            if (isCache) ObjectPool.Instance.RegisterAsset(key, text);
            texts?.Add(text);
        }
        finally { requests.Remove(key); }
    }

    /// <summary>From the pool, else from its package; a template that is loaded tells the effects that it needs.</summary>
    private static IEnumerator Load<T>(string name, bool isCache, Action<T?>? onComplete, List<string>? effectRequestList = null,
        bool isAutoUnloadDependent = true) where T : EngineObject
    {
        var found = Pooled<T>(name);
        if (!found.Exists())
        {
            yield return AssetLoader.Instance.LoadAsync<T>(name, loaded => found = loaded, isAutoUnloadDependent: isAutoUnloadDependent);
            // A failed load isn't registered, so the next call tries the package again.
            if (isCache && found.Exists()) ObjectPool.Instance.RegisterAsset(name, found);
            // Reached only after a load: a template from the pool leaves the list as it was. Names
            // already listed are skipped and repeated ones added once, so [a] and a template with
            // a, b, b give [a, b].
            if (found is SkeletalCharacterController template && effectRequestList is not null)
                effectRequestList.AddRange(template.EffectNameList.Except(effectRequestList).ToList());
        }
        // Called after a failure as well, so receivers must check what they get.
        onComplete?.Invoke(found);
    }

    /// <summary>
    /// An asset of another type under the key counts as missing, as does a pool that doesn't exist.
    /// </summary>
    private static T? Pooled<T>(string key) where T : EngineObject =>
        ObjectPool.Validation() ? ObjectPool.Instance.GetPoolingAsset(key) as T : null;

    /// <summary>
    /// Ends at once without names or without an effect generator, so characters can be built where
    /// no effects are shown.
    /// </summary>
    private static IEnumerator WaitEffects(List<string> names)
    {
        if (names.Count == 0 || !EffectGenerator.Validation()) yield break;
        foreach (var name in names) EffectGenerator.Instance.SetEffectInstanceCache(name);
        yield return EffectGenerator.Instance.StartRoutine(EffectGenerator.Instance.WaitCacheAsync(names));
    }
}
