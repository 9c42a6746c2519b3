using System.IO;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>For developers: the packages of the last content build, read where the content server takes them from.</summary>
public sealed class DirectPackages
{
    private readonly Dictionary<string, string> files;

    public DirectPackages()
    {
        var folder = Path.Combine(Folders.Current.Shipped, "..", "served", AssetBundleConst.ASSET_BUNDLE_DIRECTORY_NAME, "StandAlone", AssetBundleConst.DEFAULT_VARIANT_NAME);
        // A file is called like its package and its version.
        files = Directory.Exists(folder) ? Directory.GetFiles(folder).ToDictionary(file => Path.GetFileName(file)[..Path.GetFileName(file).LastIndexOf('_')]) : [];
    }

    private static DirectPackages Now => World.State<DirectPackages>();

    public static IEnumerable<string> Names => Now.files.Keys;

    public static string? FileOf(string package) => Now.files.GetValueOrDefault(package);

    /// <summary>Each once and before whatever needs it.</summary>
    public static IReadOnlyList<string> NeedsOf(string package) =>
        [.. (FileOf(package) is { } file ? PackageFile.Open(file)?.Needs ?? [] : []).SelectMany(need => NeedsOf(need).Append(need)).Distinct()];
}
