namespace Plovak.Brova.Client.AssetBundle;

/// <summary>What one package needs, and a hash over its content.</summary>
public sealed class PackageManifestEntry
{
    [Authored] public string Name { get; set; } = "";
    [Authored] public string[] Needs { get; set; } = [];
    [Authored] public string Hash { get; set; } = "";
}

/// <summary>Which packages refer to which; the content builder writes it.</summary>
public sealed class PackageManifest : Asset
{
    [Authored] public PackageManifestEntry[] Packages { get; set; } = [];
}

/// <summary>Answers what must be open before a package. Without a manifest nothing needs anything.</summary>
public sealed class AssetBundleDependencies(PackageManifest? manifest)
{
    private readonly Dictionary<string, PackageManifestEntry> entries =
        manifest.Exists() ? manifest.Packages.ToDictionary(entry => entry.Name, StringComparer.OrdinalIgnoreCase) : [];

    public IReadOnlyList<string> GetDirectDependencies(string assetBundleName) => entries.GetValueOrDefault(assetBundleName)?.Needs ?? [];

    /// <summary>Those that others need come first.</summary>
    public IReadOnlyList<string> GetAllDependencies(string assetBundleName)
    {
        var all = new List<string>();
        var seen = new HashSet<string>(StringComparer.OrdinalIgnoreCase) { assetBundleName };
        Collect(assetBundleName);
        return all;

        void Collect(string name)
        {
            foreach (var needed in GetDirectDependencies(name))
            {
                if (!seen.Add(needed)) continue;
                Collect(needed);
                all.Add(needed);
            }
        }
    }

    /// <summary>128 bits; all zero when the package is not in the manifest.</summary>
    public UInt128 GetAssetBundleHash(string assetBundleName) =>
        UInt128.TryParse(entries.GetValueOrDefault(assetBundleName)?.Hash, System.Globalization.NumberStyles.HexNumber, null, out var hash) ? hash : default;
}
