using System.Globalization;
using System.Text;

namespace ONYR.Engine;

/// <summary>What a content server tells about all of its packages: which others each one needs, and a hash of its content.</summary>
public sealed class PackageManifest : Asset
{
    private readonly Dictionary<string, (UInt128 Hash, string[] Needs)> packages = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>One line a package: its name, its hash, and the names of those it needs.</summary>
    public PackageManifest(string text)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.Split(' ') is [var name, var hash, .. var needs])
            {
                UInt128.TryParse(hash, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var read);
                packages[name] = (read, needs);
            }
    }

    /// <summary>The hash of a package's content; 0 for an unknown package.</summary>
    public UInt128 HashOf(string package) => packages.GetValueOrDefault(package).Hash;

    public IReadOnlyList<string> DirectNeedsOf(string package) => packages.GetValueOrDefault(package).Needs ?? [];

    /// <summary>All direct and indirect dependencies, each once and before its dependants.</summary>
    public IReadOnlyList<string> AllNeedsOf(string package)
    {
        var all = new List<string>();
        Add(package, [package]);
        return all;

        void Add(string name, HashSet<string> seen)
        {
            foreach (var need in DirectNeedsOf(name))
            {
                if (!seen.Add(need)) continue;
                Add(need, seen);
                all.Add(need);
            }
        }
    }
}

internal sealed class ManifestAssets : AssetReader
{
    public override string Kind => "manifest";
    public override Type Type => typeof(PackageManifest);

    protected internal override object Decode(byte[] file) => Encoding.UTF8.GetString(file);
    protected internal override EngineObject Make(object data, PackedAsset asset) => new PackageManifest((string)data);
}
