using System.IO;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>
/// Opens cached packages with what they need and hands out their assets. A package is opened once and shared;
/// who asks for one that another request works on waits for it. What a package needs stays open for others:
/// <c>isAutoUnloadDependent</c>, which all loaders pass on, changes nothing.
/// </summary>
public sealed partial class AssetBundleLoader(string rootDirectoryPath, int parallelLoadCount)
{
    private sealed class AssetBundleResource
    {
        /// <summary>It goes on when its request is abandoned, and is then there for the next one.</summary>
        public AssetLoad<Package>? Opening;
        public Package? Package => Opening?.Asset;
        public bool IsLoading { get => field || Opening is { IsOver: false }; set; }
    }

    private sealed class OpenBundles { public readonly Dictionary<string, AssetBundleResource> ByName = []; }

    private readonly int mostAtOnce = parallelLoadCount > 0 ? parallelLoadCount : World.Current.Lanes;
    private int loadingCount;

    private static Dictionary<string, AssetBundleResource> Bundles => World.State<OpenBundles>().ByName;

    public IEnumerator LoadAssetAsync<T>(string assetBundleName, string assetName, Action<T>? onSuccess,
        Action<AssetBundleErrorCode, string>? onError,
        bool isAutoUnload, IReadOnlyList<string>? dependentAssetBundleNames = null, bool isAutoUnloadDependent = true) where T : class =>
        Load<T>(new(assetBundleName, assetName, dependentAssetBundleNames ?? [], isAutoUnload),
            package => package.LoadAsync<T>(assetName), all => onSuccess?.Invoke(all[0]), onError);

    public IEnumerator LoadAllAssetsAsync<T>(string assetBundleName, Action<T[]>? onSuccess, Action<AssetBundleErrorCode, string>? onError,
        bool isAutoUnload, IReadOnlyList<string>? dependentAssetBundleNames = null, bool isAutoUnloadDependent = true) where T : class =>
        Load<T>(new(assetBundleName, null, dependentAssetBundleNames ?? [], isAutoUnload),
            package => package.LoadAllAsync<T>(), onSuccess, onError);

    /// <summary>Reads which packages need which.</summary>
    public IEnumerator LoadAssetBundleManifestAsync(string assetBundleManifestName, Action<PackageManifest>? onSuccess,
        Action<AssetBundleErrorCode, string>? onError)
    {
        var opening = Package.OpenAsync(Path.Combine(rootDirectoryPath, assetBundleManifestName));
        yield return opening;
        if (opening.Asset is not { } package)
        {
            onError?.Invoke(AssetBundleErrorCode.LOAD_FILE_NOT_FOUND, "AssetBundle manifest file is not found.");
            yield break;
        }
        var load = package.LoadAsync<PackageManifest>(AssetBundleConst.MANIFEST_ASSET_NAME);
        yield return load;
        if (load.Asset.Exists()) onSuccess?.Invoke(load.Asset);
        else onError?.Invoke(AssetBundleErrorCode.LOAD_ASSET_NOT_FOUND, "AssetBundle manifest is not found.");
        package.Close();
    }

    private sealed record Request(string Name, string? AssetName, IReadOnlyList<string> Needs, bool IsAutoUnload)
    {
        public IEnumerable<string> All => Needs.Append(Name);
    }

    private IEnumerator Load<T>(Request request, Func<Package, AssetLoad<T>> load, Action<T[]>? onSuccess,
        Action<AssetBundleErrorCode, string>? onError) where T : class
    {
        while (request.All.Any(name => Bundles.GetValueOrDefault(name) is { IsLoading: true })) yield return null;
        foreach (var name in request.All) EntryOf(name).IsLoading = true;
        var assets = new List<T>();
        // The marks go back whatever ends this routine, so that an abandoned load holds up nobody.
        try
        {
            var hasFailed = false;
            void Fail(AssetBundleErrorCode code, string message)
            {
                hasFailed = true;
                onError?.Invoke(code, message);
            }
            // No more than may be opened at once: each one that had to wait its turn would cost all of them a frame.
            foreach (var some in request.Needs.Chunk(mostAtOnce))
                yield return Task.WhenAll([.. some.Select(name => new Task(Open(name, isNeeded: true, Fail)))]);
            if (hasFailed) yield break;
            yield return Open(request.Name, isNeeded: false, Fail);
            if (hasFailed) yield break;
            var bundle = EntryOf(request.Name);
            if (bundle.Package is { } package)
            {
                var loading = load(package);
                yield return loading;
                assets.AddRange(loading.All);
                if (request.IsAutoUnload) Close(request.Name, package, destroyLoaded: false);
            }
        }
        finally
        {
            foreach (var name in request.All)
                if (Bundles.GetValueOrDefault(name) is { } bundle) bundle.IsLoading = false;
        }
        if (assets.Count > 0) onSuccess?.Invoke([.. assets]);
        else onError?.Invoke(AssetBundleErrorCode.LOAD_ASSET_NOT_FOUND,
            $"Asset is not found. assetbundle name: {request.Name}"
            + (request.AssetName is null ? "" : $", asset name: {request.AssetName}"));
    }

    /// <summary>For the package that was asked for itself, a damaged file means that its asset is missing.</summary>
    private IEnumerator Open(string name, bool isNeeded, Action<AssetBundleErrorCode, string> fail)
    {
        while (loadingCount >= mostAtOnce) yield return null;
        if (EntryOf(name).Package is not null) yield break;
        if (AssetBundleSetting.IsAssetBundleDirectAccess)
        {
            yield return EntryOf(name).Opening = Package.OpenAsync(DirectPackages.FileOf(name) ?? "");
            if (EntryOf(name).Package is null) Miss("AssetBundle file is not found.");
            yield break;
        }
        if (AssetBundleDownloader.GetAssetBundleFileInfo(name) is not { } info)
        {
            Miss("AssetBundle file info is not found.");
            yield break;
        }
        while (AssetBundleDownloader.IsDownloadingAssetBundle(name)) yield return null;
        if (!AssetBundleDownloader.HasCachedAssetBundle(rootDirectoryPath, info.FileName))
        {
            Miss("AssetBundle file is not found.");
            yield break;
        }
        loadingCount++;
        // By the time that it is open, all may have been unloaded.
        var entry = EntryOf(name);
        try { yield return entry.Opening = Package.OpenAsync(Path.Combine(rootDirectoryPath, info.FileName), info.Crc); }
        finally { loadingCount--; }
        if (entry.Package is not null) yield break;
        // A damaged file is no content: without it the next download fetches the package again.
        Debug.LogError($"assetBundleName={name}");
        AssetBundleDownloader.DeleteCachedAssetBundle(info.FileName);
        if (isNeeded) Miss("AssetBundle file is damaged.");

        void Miss(string problem)
        {
            Bundles.Remove(name);
            fail(AssetBundleErrorCode.LOAD_FILE_NOT_FOUND, $"{problem} file name: {name}");
        }
    }

    private static AssetBundleResource EntryOf(string name)
    {
        if (!Bundles.TryGetValue(name, out var bundle)) Bundles[name] = bundle = new() { IsLoading = true };
        return bundle;
    }

    private static void Close(string name, Package? package, bool destroyLoaded)
    {
        Bundles.Remove(name);
        package?.Close(destroyLoaded);
    }

    /// <summary>Frees all packages from requests that were abandoned.</summary>
    public static void AllEndLoadingAssetBundles()
    {
        foreach (var bundle in Bundles.Values) bundle.IsLoading = false;
    }

    /// <summary>Closes open packages that no request works on.</summary>
    public static void UnloadAssetBundles(IEnumerable<string?>? assetBundleNames, bool unloadAllLoadedObjects)
    {
        foreach (var name in assetBundleNames?.ToArray() ?? [])
            if (name is not null && Bundles.GetValueOrDefault(name) is { IsLoading: false, Package: { } package })
                Close(name, package, unloadAllLoadedObjects);
    }

    public static void UnloadAllAssetBundles(bool unloadAllLoadedObjects)
    {
        foreach (var (name, bundle) in Bundles.ToArray())
            if (!bundle.IsLoading) Close(name, bundle.Package, unloadAllLoadedObjects);
    }
}
