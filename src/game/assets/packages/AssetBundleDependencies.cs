namespace Plovak.Brova.Client.AssetBundle;

/// <summary>Answers what must be open before a package. Without a manifest nothing needs anything.</summary>
public sealed partial class AssetBundleDependencies(PackageManifest? manifest)
{
    /// <summary>Those that others need come first.</summary>
    public IReadOnlyList<string> GetAllDependencies(string assetBundleName) =>
        manifest.Exists() ? manifest.AllNeedsOf(assetBundleName) : [];
}
