using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Battle.Stage;

/// <summary>Loads the parts of a stage that a raid can do without.</summary>
internal static class StagePackages
{
    /// <summary>Nothing is called for a package that the server doesn't have: the player is not asked to try that again.</summary>
    public static IEnumerator Load<T>(string name, Action<T?> onLoaded, bool isAutoUnloadDependent = true) where T : class
    {
        if (AssetBundleSetting.IsAssetBundleDirectAccess || AssetBundleDownloader.GetAssetBundleFileInfo(name) is not null)
            return AssetLoader.Instance.LoadAsync(name, onLoaded, isAutoUnloadDependent: isAutoUnloadDependent);
        Debug.LogError($"There is no package \"{name}\".");
        return Wait.For(null);
    }
}
