namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Answers what must be open before a package. Without a manifest nothing needs anything.</summary>
public sealed class AssetBundleDependencies(PackageManifest? manifest)
{
    public IReadOnlyList<string> GetDirectDependencies(string assetBundleName) =>
        manifest.Exists() ? manifest.DirectNeedsOf(assetBundleName) : [];

    /// <summary>Those that others need come first.</summary>
    public IReadOnlyList<string> GetAllDependencies(string assetBundleName) =>
        manifest.Exists() ? manifest.AllNeedsOf(assetBundleName) : [];

    /// <summary>128 bits; all zero when the package is not in the manifest.</summary>
    public UInt128 GetAssetBundleHash(string assetBundleName) => manifest.Exists() ? manifest.HashOf(assetBundleName) : default;
}
