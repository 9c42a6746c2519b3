/*
 * Adds three entry points over the package machinery: a single name becomes a list of one for the
 * general download, a sub-asset load gives Load a step to run with the needs and note it supplies,
 * and a deletion goes straight to the cache folder.
 */
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.AssetBundles;

public partial class AssetBundleManager
{
    /// <summary>Fetches a package that is not cached.</summary>
    public IEnumerator DownloadAssetBundle(string assetBundleName, Action? onSuccess = null,
        Func<AssetBundleErrorCode, string, bool>? onError = null) =>
        DownloadAssetBundle([assetBundleName], onSuccess, onError);

    /// <summary>An asset and those below its name.</summary>
    public IEnumerator LoadAssetWithSubAssetsAsync<T>(string assetBundleName, string assetName, Action<T[]>? onSuccess,
        Func<AssetBundleErrorCode, string, bool>? onError = null,
        bool isAutoUnload = true, bool isAutoUnloadDependent = true) where T : class =>
        Load(assetBundleName, onError, (needs, note) =>
            loader!.LoadAssetWithSubAssetsAsync(assetBundleName, assetName, onSuccess, note, isAutoUnload, needs, isAutoUnloadDependent));

    /// <summary>
    /// Wants the versioned file name from the list entry, not the package name. Download counts
    /// stay as they were until UpdateDownloadCountAndSize runs.
    /// </summary>
    public static bool DeleteCachedAssetBundle(string assetBundleFileName) =>
        AssetBundleDownloader.DeleteCachedAssetBundle(assetBundleFileName);
}
