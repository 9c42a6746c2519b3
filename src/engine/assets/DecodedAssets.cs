using System.Collections.Concurrent;

namespace ONYR.Engine;

/// <summary>
/// Data that was read from packages and is still in use somewhere in this world: another load of the same content gets a new
/// handle on it instead of decoding it again, also after its package was closed, and from another package that has it too.
/// </summary>
internal sealed class DecodedAssets
{
    private readonly ConcurrentDictionary<(string Kind, long Length, uint Crc), WeakReference<object>> known = new();
    private readonly ConcurrentDictionary<(string Kind, long Length, uint Crc), Lazy<object?>> underway = new();
    private readonly PicturesAhead.Waiting waiting = World.State<PicturesAhead.Waiting>();

    /// <summary>Returns an asset's decoded data; blocks while another thread is decoding the same asset.</summary>
    /// <param name="unpacks">Also the pixels of its pictures, which else wait until they are needed.</param>
    public object? Get(PackageFile file, string kind, string entry, bool unpacks)
    {
        if (file.Fingerprint(entry) is not { } print) return null;
        var key = (kind, print.Length, print.Crc);
        if (known.TryGetValue(key, out var reference) && reference.TryGetTarget(out var data) && data is not IShared { IsFreed: true })
            return data;
        try { return underway.GetOrAdd(key, _ => new(Decode)).Value; }
        finally { underway.TryRemove(key, out _); }

        object? Decode()
        {
            if (AssetReader.Of(kind) is not { } reader || file.Read(entry) is not { } bytes || reader.Decode(bytes) is not { } decoded)
                return null;
            if (unpacks && decoded is IShared { Pictures: var pictures }) waiting.Fit(pictures);
            known[key] = new(decoded);
            return decoded;
        }
    }
}
