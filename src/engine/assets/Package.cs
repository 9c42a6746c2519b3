using System.IO;
using System.Runtime.CompilerServices;
using Parallel = System.Threading.Tasks.Parallel;

namespace ONYR.Engine;

/// <summary>
/// An open package. Assets are found by name without regard to case; a missing one is none. Each load gives new handles that
/// belong to the caller, over data that all share; what content refers to by name is one handle for all, for as long as it is used.
/// </summary>
public sealed class Package
{
    private sealed class OpenPackages : IDisposable
    {
        public readonly List<Package> List = [];

        /// <summary>Also the closed ones, whose scenes may still be made.</summary>
        public readonly ConditionalWeakTable<Package, PackageFile> Files = [];

        public void Dispose()
        {
            foreach (var (_, file) in Files) file.Dispose();
        }
    }

    private readonly PackageFile file;
    private readonly Dictionary<string, List<PackedAsset>> assets = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<WeakReference<EngineObject>> loaded = [];
    private readonly Dictionary<(Type, string), WeakReference<EngineObject>> referred = [];
    private readonly DecodedAssets decoded = World.State<DecodedAssets>();
    private readonly SourceFolder? source;

    private Package(PackageFile file)
    {
        this.file = file;
        source = World.State<Authoring>().SourceOf(file.Name);
        foreach (var (kind, name, entry) in file.Assets)
        {
            if (!assets.TryGetValue(name, out var same)) assets[name] = same = [];
            same.Add(new PackedAsset(this, kind, name, entry));
        }
        var open = World.State<OpenPackages>();
        open.List.Add(this);
        open.Files.Add(this, file);
    }

    public string Name => file.Name;

    /// <summary>The packages whose assets this one's content refers to. They must be open when it is loaded.</summary>
    public IReadOnlyList<string> Needs => file.Needs;
    public IEnumerable<string> AssetNames => assets.Keys;
    public bool IsOpen { get; private set; } = true;

    /// <summary>All packages that this world holds open.</summary>
    public static IReadOnlyList<Package> AllOpen => World.State<OpenPackages>().List;

    /// <summary>Reads a package now. Null when the file is missing, damaged or not the one that the checksum announces.</summary>
    public static Package? Open(string path, uint? crc = null) => Of(PackageFile.Open(path, crc));

    internal static Package? Of(PackageFile? file) => file is null ? null : new Package(file);

    /// <summary>Like <see cref="Open"/>, but reads the file on another thread.</summary>
    public static AssetLoad<Package> OpenAsync(string path, uint? crc = null) =>
        AssetLoad<Package>.Start(() => PackageFile.Open(path, crc), static file => file is null ? [] : [new Package(file)]);

    /// <summary>Loads an asset inside this call: for small ones, and where nothing may wait.</summary>
    public T? Load<T>(string name) where T : class => Find(typeof(T), name) is { } asset ? Make(asset, Decode(asset)) as T : null;

    public AssetLoad<T> LoadAsync<T>(string name) where T : class => LoadAll<T>(Find(typeof(T), name) is { } asset ? [asset] : [], Make);

    /// <summary>Loads an asset and its sub-assets, whose names are "name/…".</summary>
    public AssetLoad<T> LoadWithSubAssetsAsync<T>(string name) where T : class => LoadAll<T>(Find(typeof(T), name) is not { } asset ? []
        : [asset, .. All(typeof(T)).Where(below => below.Name.StartsWith(name + "/", StringComparison.OrdinalIgnoreCase))], Make);

    public AssetLoad<T> LoadAllAsync<T>() where T : class => LoadAll<T>(All(typeof(T)), Make);

    /// <summary>Builds every authored asset once, so that problems appear in the log. Returns the number of files.</summary>
    public int TryAll()
    {
        var written = assets.Values.SelectMany(same => same).Where(asset => asset.Kind is "template" or "record" or "scene").ToList();
        foreach (var asset in written)
        {
            var made = Make(asset, Decode(asset));
            if (made is SceneAsset scene) foreach (var root in scene.Make()) root.DestroyNow();
            made.DestroyNow();
        }
        return written.Count;
    }

    /// <summary>Closes the package. Assets loaded from it stay usable, unless they are to be destroyed too.</summary>
    public void Close(bool destroyLoaded = false)
    {
        if (!IsOpen) return;
        IsOpen = false;
        World.State<OpenPackages>().List.Remove(this);
        if (!destroyLoaded) return;
        foreach (var handle in loaded.Concat(referred.Values))
            if (handle.TryGetTarget(out var thing)) thing.DestroyNow();
    }

    /// <summary>
    /// What content of this package means by a name: its own asset, one of a package that it needs, or a built-in one.
    /// All who refer to it share the handle.
    /// </summary>
    internal EngineObject? Refer(Type type, string name)
    {
        foreach (var package in Near())
            if (package.Find(type, name) is { } asset) return package.Share(asset, null);
        return null;
    }

    internal AssetLoad<T> ReferAsync<T>(string name) where T : class =>
        LoadAll<T>(Find(typeof(T), name) is { } asset ? [asset] : [], Share);

    private Package[] Near() => [this, .. AllOpen.Where(open => open != this && Needs.Contains(open.Name)),
        .. BuiltIn.Package is { } builtIn && builtIn != this ? [builtIn] : Array.Empty<Package>()];

    private IEnumerable<PackedAsset> All(Type type) => assets.Values.SelectMany(same => same)
        .Where(asset => AssetReader.For(type).Any(reader => reader.Kind == asset.Kind)).Select(asset => asset with { Type = type });

    private PackedAsset? Find(Type type, string name)
    {
        if (source?.Find(name) is { } written && AssetReader.For(type).Any(reader => reader.Kind == written.Kind))
            return new(this, written.Kind, name, "") { Type = type, Written = written.Tree };
        if (!assets.TryGetValue(name, out var same)) return null;
        foreach (var reader in AssetReader.For(type))
            if (same.Find(asset => asset.Kind == reader.Kind) is { } found) return found with { Type = type };
        return null;
    }

    /// <summary>On any thread.</summary>
    private object? Decode(PackedAsset asset, bool unpacks = false) =>
        asset.Written ?? decoded.Get(file, asset.Kind, asset.Entry, unpacks);

    private EngineObject? Make(PackedAsset asset, object? data)
    {
        if (data is null || AssetReader.Of(asset.Kind)!.Make(data, asset) is not { } made) return null;
        if (made is Asset) made.Name = asset.Name;
        loaded.Add(new(made is Component part ? part.SceneObject : made));
        return made;
    }

    private EngineObject? Share(PackedAsset asset, object? data)
    {
        if (referred.TryGetValue((asset.Type, asset.Name), out var reference) && reference.TryGetTarget(out var known) && known.Exists())
            return known;
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack())
            throw new InvalidDataException($"\"{asset.Name}\" refers to itself, or to others without end.");
        if (Make(asset, data ?? Decode(asset)) is not { } made) return null;
        referred[(asset.Type, asset.Name)] = new(made);
        return made;
    }

    private AssetLoad<T> LoadAll<T>(IEnumerable<PackedAsset> wanted, Func<PackedAsset, object?, EngineObject?> make) where T : class
    {
        var (all, near) = (wanted.ToList(), Near());
        return AssetLoad<T>.Start(
            () =>
            {
                var data = all.ConvertAll(asset => Decode(asset, unpacks: true));
                var slow = new HashSet<PackedAsset>();
                foreach (var tree in data.OfType<Node>()) FindSlow(tree, near, slow);
                var (ahead, held) = (slow.ToArray(), new object?[slow.Count]);
                Parallel.For(0, ahead.Length, i => held[i] = ahead[i].Package.Decode(ahead[i], unpacks: true));
                return (data, held);
            },
            read =>
            {
                var made = all.Zip(read.data ?? [], make).OfType<T>().ToArray();
                // What was decoded is only known for as long as somebody holds it.
                GC.KeepAlive(read.held);
                return made;
            });
    }

    /// <summary>Begins to unpack the pictures that a scene names, while its other parts are made.</summary>
    internal PicturesAhead UnpackAhead(Node tree)
    {
        var slow = new HashSet<PackedAsset>();
        FindSlow(tree, Near(), slow);
        return PicturesAhead.Of([.. slow.Select(asset => (Func<object?>)(() => asset.Package.Decode(asset)))]);
    }

    /// <summary>
    /// The pictures that a template names. They are decoded side by side while the game goes on, so that making it finds them ready.
    /// </summary>
    private static void FindSlow(Node node, Package[] near, HashSet<PackedAsset> slow)
    {
        if (node.Text is { } name)
        {
            foreach (var package in near)
                if (package.assets.TryGetValue(name, out var same))
                    slow.UnionWith(same.Where(asset => AssetReader.Of(asset.Kind)!.IsSlow));
        }
        foreach (var item in node.Items ?? []) FindSlow(item, near, slow);
        foreach (var (_, value) in node.Entries ?? []) FindSlow(value, near, slow);
    }
}
