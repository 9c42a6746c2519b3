namespace ONYR.Assets;

/// <summary>
/// Loads assets of which scenes name authored stand-ins, so that an atlas or a font can come from the content server.
/// All loaders share what they load; it goes with the last of them.
/// </summary>
public abstract partial class StandInLoader<T> : LoaderBase where T : Asset
{
    private sealed class Loaded
    {
        public required T Asset;

        /// <summary>The package's file, which is called like its version.</summary>
        public required string? File;
        public readonly HashSet<StandInLoader<T>> Users = [];
    }

    private sealed class AllLoaded { public readonly Dictionary<string, Loaded> ByName = []; }

    private static Dictionary<string, Loaded> All => World.State<AllLoaded>().ByName;

    [Authored] public bool IsAutoStart { get; set; }

    /// <summary>Loads whenever it is shown, and lets go when it is hidden.</summary>
    [Authored] public bool IsAutoOnEnable { get; set; }

    /// <summary>What is loaded when nothing else is asked for, with the stand-ins that it replaces.</summary>
    protected abstract IEnumerable<(string Name, T? StandIn)> Wanted { get; }

    protected abstract void Replace(T standIn, T? loaded);

    protected static T? Find(string name) => All.TryGetValue(name, out var loaded) ? loaded.Asset : null;

    /// <summary>All that is wanted, one after the other. The callback is called for each.</summary>
    public IEnumerator LoadAsync(Action<T?>? onComplete = null, bool isAutoUnload = true) =>
        LoadAll(null, Wanted, onComplete, isAutoUnload);

    private IEnumerator LoadAll(string? abName, IEnumerable<(string Name, T? StandIn)> wanted, Action<T?>? onComplete, bool isAutoUnload)
    {
        foreach (var (name, standIn) in wanted)
        {
            // New content may have come since.
            var file = AssetBundleManager.GetAssetBundleFileName((string.IsNullOrEmpty(abName) ? name : abName).ToLowerInvariant());
            if (!IsHere(name, file)) yield return Load<T>(abName, name, loaded => Keep(name, file, loaded), isAutoUnload);
            if (!All.TryGetValue(name, out var found)) continue;
            found.Users.Add(this);
            if (standIn.Exists()) Replace(standIn, found.Asset);
            onComplete?.Invoke(found.Asset);
        }
    }

    private static bool IsHere(string name, string? file) =>
        All.TryGetValue(name, out var known) && known.Asset.Exists() && known.File == file;

    private static void Keep(string name, string? file, T loaded)
    {
        // Another loader may have been quicker.
        if (IsHere(name, file))
        {
            loaded.DestroyNow();
            return;
        }
        All.Remove(name, out var old);
        var known = All[name] = new() { Asset = loaded, File = file };
        if (old is null) return;
        foreach (var user in old.Users)
        {
            known.Users.Add(user);
            foreach (var (wanted, standIn) in user.Wanted)
                if (wanted == name && standIn.Exists()) user.Replace(standIn, loaded);
        }
        old.Asset.DestroyNow();
    }

    public override void Release()
    {
        base.Release();
        var isKept = AssetBundleSetting.IsAssetBundleDirectAccess;
        foreach (var (name, loaded) in All.ToArray())
        {
            if (!loaded.Users.Remove(this) || loaded.Users.Count > 0 || isKept) continue;
            All.Remove(name);
            loaded.Asset.DestroyNow();
        }
        foreach (var (name, standIn) in Wanted)
            if (standIn.Exists() && (isKept || !All.ContainsKey(name))) Replace(standIn, null);
    }

    protected override void Started()
    {
        if (IsAutoStart) StartRoutine(LoadAsync());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsAutoOnEnable && !IsAutoStart) StartRoutine(LoadAsync());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (IsAutoOnEnable && !IsAutoStart) Release();
    }
}
