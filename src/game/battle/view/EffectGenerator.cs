using System.Text.RegularExpressions;

namespace ONYR.UI.Utility.Battle;

/// <summary>Makes the effects of a fight by name, and keeps copies of them ready.</summary>
public sealed partial class EffectGenerator : SingletonComponentBase<EffectGenerator>
{
    private readonly List<string> cacheRequestList = [];

    /// <summary>The package of an effect is called like the first words of its name.</summary>
    [GeneratedRegex("ef_[a-z|0-9]*")]
    private static partial Regex PackageName();

    /// <summary>Calls back with none when there is no such effect.</summary>
    public IEnumerator GetEffectAsync(string resourceName, Vector3 position, Quaternion rotation, Action<BattleEffectController?>? callBack)
    {
        BattleEffectController? effect = null;
        yield return GetEffectBase(resourceName, position, rotation, made => effect = made);
        if (effect.Exists()) effect.Setup();
        else Debug.LogError($"エフェクト: {resourceName} の取得に失敗しました");
        callBack?.Invoke(effect);
    }

    /// <summary>Makes a copy that waits for its first use.</summary>
    public void SetEffectInstanceCache(string resourceName)
    {
        if (string.IsNullOrEmpty(resourceName) || ObjectPool.Instance.HasPooledAsset(resourceName) || cacheRequestList.Contains(resourceName)) return;
        StartRoutine(SetEffectInstanceCacheAsync(resourceName));
    }

    /// <summary>Ends when none of the names is on its way any more.</summary>
    public IEnumerator WaitCacheAsync(List<string> resourceNameList)
    {
        while (resourceNameList.Exists(cacheRequestList.Contains)) yield return null;
    }

    private IEnumerator SetEffectInstanceCacheAsync(string resourceName)
    {
        cacheRequestList.Add(resourceName);
        try { yield return GetEffectBase(resourceName, Vector3.Zero, Quaternion.Identity, effect => effect.SceneObject.SetActive(false)); }
        finally { cacheRequestList.Remove(resourceName); }
    }

    private IEnumerator GetEffectBase(string resourceName, Vector3 position, Quaternion rotation, Action<BattleEffectController> callBack)
    {
        if (string.IsNullOrEmpty(resourceName)) yield break;
        var template = ObjectPool.Instance.GetPoolingAsset(resourceName) as BattleEffectController;
        if (!template.Exists())
        {
            var package = PackageName().Match(resourceName) is { Success: true } match ? match.Value : resourceName;
            yield return AssetLoader.Instance.LoadAsync<BattleEffectController>(package, resourceName, loaded => template = loaded, isAutoUnload: false, isAutoUnloadDependent: false);
            if (!template.Exists()) yield break;
            ObjectPool.Instance.RegisterAsset(resourceName, template);
        }
        var effect = ObjectPool.Instance.GetComponentFromPool(template, position, rotation)!;
        effect.SceneObject.SetParent(SceneObject);
        callBack(effect);
    }
}
