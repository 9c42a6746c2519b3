using System.Collections.Concurrent;

namespace ONYR.Engine;

/// <summary>
/// Data that was read from packages and is still in use somewhere in this world: another load of the same file's entry gets
/// a new handle on it instead of decoding it again, also after its package was closed.
/// </summary>
internal sealed class DecodedAssets
{
    private readonly ConcurrentDictionary<(uint Crc, string Entry), WeakReference<object>> known = new();

    public object? Get(PackageFile file, string kind, string entry)
    {
        if (known.TryGetValue((file.Crc, entry), out var reference) && reference.TryGetTarget(out var data) && data is not IShared { IsFreed: true }) return data;
        if (AssetReader.Of(kind) is not { } reader || file.Read(entry) is not { } bytes || reader.Decode(bytes) is not { } decoded) return null;
        known[(file.Crc, entry)] = new(decoded);
        return decoded;
    }
}
