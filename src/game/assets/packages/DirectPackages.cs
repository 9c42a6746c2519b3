using System.IO;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>For developers: the packages of the last content build, read where the content server takes them from.</summary>
public sealed class DirectPackages
{
    private readonly Dictionary<string, string> files;
    private readonly HashSet<string> unbuilt = [];

    public DirectPackages()
    {
        var folder = Path.Combine(Folders.Current.Shipped, "..", "served",
            AssetBundleConst.ASSET_BUNDLE_DIRECTORY_NAME, "StandAlone", AssetBundleConst.DEFAULT_VARIANT_NAME);
        // A file is called like its package and its version.
        files = !Directory.Exists(folder) ? []
            : Directory.GetFiles(folder).ToDictionary(file => Path.GetFileName(file)[..Path.GetFileName(file).LastIndexOf('_')]);
    }

    private static DirectPackages Now => World.State<DirectPackages>();

    public static IEnumerable<string> Names => Now.files.Keys;

    public static string? FileOf(string package) => Now.files.GetValueOrDefault(package);

    public static bool IsUnbuilt(string package) => Now.unbuilt.Contains(package);

    /// <summary>Stands an empty package in for one that isn't built yet, so that its templates are read as they are written.</summary>
    public static void AddUnbuilt(string package, params string[] needs)
    {
        if (Now.files.ContainsKey(package)) return;
        var file = Path.Combine(Folders.Current.Cache, package + ".unbuilt");
        File.WriteAllBytes(file, PackageFile.Write(package, needs, []));
        Now.files[package] = file;
        Now.unbuilt.Add(package);
    }

    /// <summary>Each once and before whatever needs it.</summary>
    public static IReadOnlyList<string> NeedsOf(string package) =>
        [.. (FileOf(package) is { } file ? PackageFile.Open(file)?.Needs ?? [] : [])
            .SelectMany(need => NeedsOf(need).Append(need)).Distinct()];
}
