using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// An open package. Assets are found by name without regard to case; a missing one is none. Each load gives new handles that
/// belong to the caller, over data that all share; what templates refer to is shared by handle and lives as long as it is used.
/// </summary>
public sealed class Package
{
    private sealed class OpenPackages { public readonly List<Package> List = []; }

    private readonly PackageFile file;
    private readonly Dictionary<string, List<PackedAsset>> assets = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<WeakReference<EngineObject>> loaded = [];
    private readonly Dictionary<(Type, string), WeakReference<EngineObject>> referred = [];
    private readonly World world = World.Current;
    private readonly DecodedAssets decoded = World.State<DecodedAssets>();

    private Package(PackageFile file)
    {
        this.file = file;
        foreach (var (kind, name, entry) in file.Assets)
        {
            if (!assets.TryGetValue(name, out var same)) assets[name] = same = [];
            same.Add(new PackedAsset(this, kind, name, entry));
        }
        World.State<OpenPackages>().List.Add(this);
    }

    public string Name => file.Name;
    public IReadOnlyList<string> Needs => file.Needs;
    public IEnumerable<string> AssetNames => assets.Keys;
    public bool IsOpen { get; private set; } = true;

    /// <summary>All packages that this world holds open.</summary>
    public static IReadOnlyList<Package> AllOpen => World.State<OpenPackages>().List;

    /// <summary>Reads a package now. None when the file is missing, damaged or not the one that the checksum announces.</summary>
    public static Package? Open(string path, uint? crc = null) => PackageFile.Open(path, crc) is { } file ? new Package(file) : null;

    /// <summary>The same without holding up the game.</summary>
    public static AssetLoad<Package> OpenAsync(string path, uint? crc = null) =>
        Load(World.Current, () => PackageFile.Open(path, crc), static file => file is null ? Enumerable.Empty<Package>() : [new Package(file)]);

    /// <summary>Loads an asset inside this call: for small ones, and where nothing may wait.</summary>
    public T? Load<T>(string name) where T : class => Find(typeof(T), name) is { } asset ? Make(asset, decoded.Get(file, asset.Kind, asset.Entry)) as T : null;

    public AssetLoad<T> LoadAsync<T>(string name) where T : class => LoadAll<T>(Find(typeof(T), name) is { } asset ? [asset] : []);

    /// <summary>The asset, and those whose names go on from its own behind a slash.</summary>
    public AssetLoad<T> LoadWithSubAssetsAsync<T>(string name) where T : class => LoadAll<T>(Find(typeof(T), name) is not { } asset ? []
        : [asset, .. All(typeof(EngineObject)).Where(below => below.Name.StartsWith(name + "/", StringComparison.OrdinalIgnoreCase))]);

    public AssetLoad<T> LoadAllAsync<T>() where T : class => LoadAll<T>(All(typeof(T)));

    /// <summary>Forgets the package. What was taken from it stays usable, or is destroyed too.</summary>
    public void Close(bool destroyLoaded = false)
    {
        if (!IsOpen) return;
        IsOpen = false;
        World.State<OpenPackages>().List.Remove(this);
        if (!destroyLoaded) return;
        foreach (var handle in loaded.Concat(referred.Values))
            if (handle.TryGetTarget(out var thing)) thing.DestroyNow();
    }

    private IEnumerable<PackedAsset> All(Type type) => assets.Values.SelectMany(same => same)
        .Where(asset => AssetReader.For(type).Any(reader => reader.Kind == asset.Kind)).Select(asset => asset with { Type = type });

    private PackedAsset? Find(Type type, string name) => !assets.TryGetValue(name, out var same) ? null
        : AssetReader.For(type).Select(reader => same.Find(asset => asset.Kind == reader.Kind)).FirstOrDefault(asset => asset is not null) is { } found ? found with { Type = type } : null;

    private AssetLoad<T> LoadAll<T>(IEnumerable<PackedAsset> wanted) where T : class
    {
        var all = wanted.ToList();
        return Load(world, () => all.ConvertAll(asset => decoded.Get(file, asset.Kind, asset.Entry)),
            data => all.Zip(data ?? [], Make).OfType<T>());
    }

    private EngineObject? Make(PackedAsset asset, object? data)
    {
        if (data is null || AssetReader.Of(asset.Kind)!.Make(data, asset) is not { } made) return null;
        if (made is Asset) made.Name = asset.Name;
        loaded.Add(new(made));
        return made;
    }

    /// <summary>Work on another thread whose result is finished on the game's.</summary>
    private static AssetLoad<T> Load<T, TData>(World world, Func<TData?> read, Func<TData?, IEnumerable<T>> finish) where T : class
    {
        var load = new AssetLoad<T>();
        Job.Run(() =>
        {
            TData? data = default;
            try { data = read(); }
            catch (Exception e) { Log.Exception(e); }
            world.Post(() =>
            {
                try { load.End(finish(data)); }
                finally { if (!load.IsOver) load.End([]); }
            });
        });
        return load;
    }

    /// <summary>
    /// What content of this package means by a name: its own asset, one of a package that it needs, or a built-in one.
    /// All who refer to it share the handle.
    /// </summary>
    internal EngineObject? Refer(Type type, string name)
    {
        if (Find(type, name) is not { } asset)
        {
            foreach (var need in Needs)
                if (AllOpen.FirstOrDefault(open => open.Name == need)?.Refer(type, name) is { } found) return found;
            return BuiltIn.Package is { } builtIn && builtIn != this ? builtIn.Refer(type, name) : null;
        }
        if (referred.TryGetValue((type, asset.Name), out var reference) && reference.TryGetTarget(out var known) && known.Exists()) return known;
        if (Make(asset, decoded.Get(file, asset.Kind, asset.Entry)) is not { } made) return null;
        referred[(type, asset.Name)] = new(made);
        return made;
    }
}
