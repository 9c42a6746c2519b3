namespace ONYR.Tools;

/// <summary>Loads assets whose names a developer has typed: one that is missing is an answer, not a failure to show the player.</summary>
public static class ToolAssets
{
    /// <summary>From the package of the asset's own name. It always calls back.</summary>
    public static IEnumerator Load<T>(string name, Action<T?> onComplete) where T : EngineObject
    {
        name = name.ToLowerInvariant();
        T? asset = null;
        if (!AssetBundleManager.IsMissing(name))
            yield return AssetBundleManager.Instance.LoadAssetAsync<T>(name, name, loaded => asset = loaded, onError: (_, _) => false);
        onComplete(asset);
    }
}
