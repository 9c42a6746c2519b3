using System.Collections.Concurrent;
using System.IO;
using System.IO.Hashing;
using System.Text;
using ONYR.Engine;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace ONYR.Content.Build;

/// <summary>
/// Lays packages out as clients ask a content server for them: one file for each version of a package, a list of all with their
/// checksums, and a manifest of what needs what. Versions come from the content, so that clients load again what changed, and nothing else.
/// </summary>
internal sealed class PackageServer(string folder)
{
    private const string Platform = "StandAlone";

    private readonly ConcurrentBag<(PackagePlan Package, uint Crc, UInt128 Hash, int Size)> written = [];

    /// <summary>The folder of a platform's packages.</summary>
    public string Folder { get; } = Path.Combine(folder, ASSET_BUNDLE_DIRECTORY_NAME, Platform);

    /// <summary>Writes one package, and says where.</summary>
    public string Add(PackagePlan package, byte[] file)
    {
        var crc = Crc32.HashToUInt32(file);
        written.Add((package, crc, XxHash128.HashToUInt128(file), file.Length));
        var path = Path.Combine(Folder, DEFAULT_VARIANT_NAME, $"{package.Name}_{Version(crc)}");
        MadeFiles.Write(path, file);
        return path;
    }

    /// <summary>Writes the list and the manifest, once all packages are there.</summary>
    public string[] WriteLists(string version)
    {
        var all = written.OrderBy(entry => entry.Package.Name, StringComparer.Ordinal).ToList();
        // Where "-" stands, clients read nothing that they need.
        var list = Encoding.UTF8.GetBytes(string.Concat(all.Select(entry =>
            $"{entry.Package.Name},{Version(entry.Crc)},-,{entry.Crc},{entry.Package.DownloadPoint},-,{entry.Size}\n")));
        var manifest = string.Concat(all.Select(entry =>
            string.Join(' ', [entry.Package.Name, entry.Hash.ToString("x32"), .. entry.Package.Needs]) + '\n'));
        return
        [
            Write($"{DOWNLOAD_LIST_NAME_PREFIX}{Platform.ToLowerInvariant()}_{version}", list),
            Write($"{MANIFEST_NAME_PREFIX}{Platform.ToLowerInvariant()}_{version}",
                PackageFile.Write("manifest", [], [new("manifest", MANIFEST_ASSET_NAME, Encoding.UTF8.GetBytes(manifest))])),
            // Which list is the newest one; the game server tells it to clients.
            Write("version", Encoding.ASCII.GetBytes(version)),
        ];
    }

    /// <summary>Clients read versions as whole numbers of 32 bits.</summary>
    private static int Version(uint crc) => (int)(crc & int.MaxValue);

    private string Write(string name, byte[] content)
    {
        var path = Path.Combine(Folder, name);
        MadeFiles.Write(path, content);
        return path;
    }
}
