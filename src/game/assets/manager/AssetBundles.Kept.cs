using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.AssetBundles;

public partial class AssetBundleManager
{
    /// <summary>An asset and those below its name.</summary>
    public IEnumerator LoadAssetWithSubAssetsAsync<T>(string assetBundleName, string assetName, Action<T[]>? onSuccess,
        Func<AssetBundleErrorCode, string, bool>? onError = null,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true) where T : class =>
        Load(assetBundleName, onError, (needs, note) =>
            loader!.LoadAssetWithSubAssetsAsync(assetBundleName, assetName, onSuccess, note, isAutoUnload, needs, isAutoUnloadDependent));

    public static bool DeleteCachedAssetBundle(string assetBundleFileName) =>
        AssetBundleDownloader.DeleteCachedAssetBundle(assetBundleFileName);
}
