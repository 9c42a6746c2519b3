namespace ONYR.Engine;

/// <summary>Data behind asset handles that may have been freed with the last of them.</summary>
public interface IShared
{
    bool IsFreed { get; }

    /// <summary>The textures that belong to it.</summary>
    IEnumerable<TextureData> Pictures { get; }
}

/// <summary>
/// Makes one kind of asset from its file in a package, in two steps: data on any thread, then a handle on it on the game's thread.
/// Derive once for each kind; the readers are found by themselves.
/// </summary>
public abstract class AssetReader
{
    /// <summary>The name of this kind of asset in a package's index.</summary>
    public abstract string Kind { get; }

    /// <summary>The type of the assets that it makes.</summary>
    public abstract Type Type { get; }

    /// <summary>Decoding takes long enough to be seen: it is done ahead, on another thread, wherever that is possible.</summary>
    protected internal virtual bool IsSlow => false;

    /// <summary>Runs on any thread. Null when the file is of another kind.</summary>
    protected internal abstract object? Decode(byte[] file);

    /// <summary>A new handle on data that others may share.</summary>
    protected internal abstract EngineObject? Make(object data, PackedAsset asset);

    private static readonly Lazy<AssetReader[]> all =
        new(() => [.. TypeNames.DerivedFrom(typeof(AssetReader)).Select(type => (AssetReader)Activator.CreateInstance(type)!)]);

    internal static void Prepare() => _ = all.Value;

    internal static AssetReader? Of(string kind) => Array.Find(all.Value, reader => reader.Kind == kind);

    /// <summary>The kinds that may hold an asset of a type: a button is found on a template, a clip is a record.</summary>
    internal static IEnumerable<AssetReader> For(Type type) =>
        all.Value.Where(reader => reader.Holds(type)).OrderBy(reader => reader.Type == type ? 0 : 1);

    protected virtual bool Holds(Type type) => type.IsAssignableFrom(Type);
}

/// <summary>An asset's place in an open package.</summary>
public sealed record PackedAsset(Package Package, string Kind, string Name, string Entry)
{
    /// <summary>The requested class, for kinds of asset that hold several.</summary>
    public Type Type { get; init; } = typeof(EngineObject);

    /// <summary>What is read in place of the packed file while someone authors.</summary>
    internal Node? Written { get; init; }
}
