using System.IO;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace Plovak.Brova.Client.AssetBundle;

/// <summary>The packages of a list, by name and by download point, and how much of them is still to come.</summary>
internal sealed class PackageTable
{
    public Dictionary<string, AssetBundleDownloadFileInfo> ByName { get; } = [];
    public List<AssetBundleDownloadFileInfo>[] ByPoint { get; } = [[], [], [], []];
    public int[] Counts { get; } = new int[4];
    public long[] Bytes { get; } = new long[4];
}

/// <summary>Reads the text of a download list. It touches nothing of the running game and may run on any thread.</summary>
internal sealed class DownloadListParser(string serverUrl, string cacheFolder)
{
    /// <summary>What did not fit, to be logged afterwards; true marks an error, false a warning.</summary>
    public List<(bool IsError, string Text)> Problems { get; } = [];

    public PackageTable Parse(IEnumerable<string> lines)
    {
        var table = new PackageTable();
        foreach (var line in lines)
        {
            if (string.IsNullOrEmpty(line)) continue;
            var fields = line.Split(DOWNLOAD_LIST_SEPARATOR);
            if (fields.Length != DOWNLOAD_LIST_LINE_ELEMENT_COUNT) Error("行のエレメント数が想定されるエレメント数と異なっています。");
            else Add(table, fields);
        }
        return table;
    }

    /// <summary>The fields are name, version, date, checksum, download point, one that nobody reads, and size in bytes.</summary>
    private void Add(PackageTable table, string[] fields)
    {
        var name = fields[0];
        var version = Read<int>(fields[1], "download list version parse error.");
        var crc = Read<uint>(fields[3], "download list crc parse error.");
        var point = (ContentsDownloadPoint)Read<int>(fields[4], "download list contents download point parse error.");
        if (!Enum.IsDefined(point)) point = ContentsDownloadPoint.NONE;
        var fileName = $"{name}_{version}";
        if (!IsFileName(name))
        {
            Error($"add file path to download list failed. \"{name}\" is no file name.");
            return;
        }
        if (table.ByName.ContainsKey(name))
        {
            Error($"add file path to download list failed. \"{name}\" stands in the list twice.");
            return;
        }
        var isCached = File.Exists(Path.Combine(cacheFolder, fileName));
        var size = isCached ? 0 : Read<long>(fields[6], "File Size Get Error", isError: false);
        var info = new AssetBundleDownloadFileInfo
        {
            AssetBundleName = name,
            FileName = fileName,
            DownloadUrl = $"{serverUrl}/{fileName}",
            CreatedDate = fields[2],
            Crc = crc,
            ContentsDownloadPoint = point,
            FileSize = size,
        };
        table.ByName.Add(name, info);
        table.ByPoint[(int)point].Add(info);
        if (isCached) return;
        table.Counts[(int)point]++;
        table.Bytes[(int)point] += size;
    }

    private T Read<T>(string text, string problem, bool isError = true) where T : struct, IParsable<T>
    {
        if (T.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var value)) return value;
        Problems.Add((isError, problem));
        return default;
    }

    private void Error(string text) => Problems.Add((true, text));
}
