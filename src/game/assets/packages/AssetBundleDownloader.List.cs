/*
 * Brings the package list into memory in a fixed order: drop the saved copy, ask the API for the
 * version, get the text, save it, parse it, then publish the table. The table is shared by all
 * downloaders of the running game, while the counts and sizes belong to the one that made the
 * request. A failure before parsing ends the routine without onSuccess and leaves the earlier
 * table in use.
 */
using System.IO;
using Plovak.Brova.Client.Util.Helper;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace Plovak.Brova.Client.AssetBundle;

// The list of all packages: it is fetched when the server has a new one, and read on another thread.
public sealed partial class AssetBundleDownloader
{
    /// <summary>Fetches the current list. The callback is told whether it came from the server, and its version.</summary>
    public IEnumerator RequestDownloadList(Action<bool, string>? onSuccess, Action<AssetBundleErrorCode, string>? onError)
    {
        // Each request fetches the whole list anew. What is saved only serves when it couldn't be deleted.
        if (DeleteSavedList()) Debug.Log("DLリスト削除完了");
        var call = AssetApiClient.Version(new() { PlatformType = DeviceInfo.PlatformType, AppVersion = DeviceInfo.BundleVersion },
            null, _ => false);
        yield return call;
        if (!call.Succeeded)
        {
            onError?.Invoke(AssetBundleErrorCode.DOWNLOAD_LIST_VERSION_API_ERROR, call.Error?.Message ?? "");
            yield break;
        }
        var version = call.Response?.ListVersion;
        // The version becomes part of the list's address, so one with a slash or ".." is refused
        // like an empty one.
        if (string.IsNullOrEmpty(version) || !IsFileName(version))
        {
            onError?.Invoke(AssetBundleErrorCode.DOWNLOAD_LIST_VERSION_API_ERROR, $"\"{version}\" is no list version.");
            yield break;
        }
        // The saved list counts only if the saved version equals the server's; a null from either
        // read leads to a download.
        var saved = ReadSaved(DOWNLOAD_VERSION_FILE_PATH, onError) == version ? ReadSaved(DOWNLOAD_LIST_FILE_PATH, onError) : null;
        var text = saved;
        if (text is null)
        {
            var url = Url(listUrl, $"{DOWNLOAD_LIST_NAME_PREFIX}{LowerPlatform}_{version}");
            Debug.Log($"downloadlist url: {url}");
            using var request = new HttpRequest("GET", url) { TimeoutSeconds = (float)TimeoutKind.MEDIUM }.Send();
            yield return request;
            if (!request.HasSucceeded())
            {
                var (code, message) = AssetBundleErrorCodeUtility.Of(request);
                onError?.Invoke(code, message);
                yield break;
            }
            text = request.Text;
            // A failed write is reported through onError, yet the text in memory is still parsed,
            // so onSuccess can follow an error.
            Save(text, version, onError);
        }
        yield return Parse(text);
        onSuccess?.Invoke(saved is null, version);
    }

    private IEnumerator Parse(string text)
    {
        var parser = new DownloadListParser(Url(packageUrl, DEFAULT_VARIANT_NAME), ASSET_BUNDLE_DIRECTORY_PATH);
        PackageTable? table = null;
        using var thread = new ThreadHelper();
        yield return thread.StartAsync(() => table = parser.Parse(text.Split(DOWNLOAD_LIST_NEW_LINE)));
        // Problems are logged after the thread has ended, back in the routine.
        foreach (var (isError, problem) in parser.Problems)
            if (isError) Debug.LogError(problem);
            else Debug.LogWarning(problem);
        if (table is null) throw thread.ProcessException ?? new InvalidOperationException("The download list was not read.");
        // Replaced only once parsing has given a whole table, so readers never see a half-filled
        // one.
        Now.Table = table;
        table.Counts.CopyTo(counts, 0);
        // Each stage is rounded down by itself, so the stages may add up to less than the total:
        // two of 1.5 MiB show 1 and 1, but the total is 3.
        for (var point = 0; point < sizes.Length; point++) sizes[point] = table.Bytes[point] / Mebibyte;
        TotalDownloadCount = table.Counts.Sum();
        TotalDownloadSize = table.Bytes.Sum() / Mebibyte;
    }

    private static void Save(string text, string version, Action<AssetBundleErrorCode, string>? onError)
    {
        var files = new CacheFileHelper(DOWNLOAD_INFO_DIRECTORY_PATH);
        void Fail(string message) => onError?.Invoke(AssetBundleErrorCode.FILE_IO_FAILED, message);
        files.WriteText(DOWNLOAD_LIST_VERSION_FILE_NAME, version, null, Fail);
        files.WriteText(DOWNLOAD_LIST_FILE_NAME, text, null, Fail);
    }

    /// <summary>
    /// The single &amp; makes both deletions run even when the first returns false; &amp;&amp;
    /// would then leave the list file behind.
    /// </summary>
    private static bool DeleteSavedList() =>
        CacheFileHelper.DeleteCache(DOWNLOAD_INFO_DIRECTORY_PATH, DOWNLOAD_LIST_VERSION_FILE_NAME)
        & CacheFileHelper.DeleteCache(DOWNLOAD_INFO_DIRECTORY_PATH, DOWNLOAD_LIST_FILE_NAME);

    /// <summary>
    /// A missing file gives null silently; an I/O or access failure is reported first and then
    /// gives null too.
    /// </summary>
    private static string? ReadSaved(string path, Action<AssetBundleErrorCode, string>? onError)
    {
        try { return File.Exists(path) ? File.ReadAllText(path) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            onError?.Invoke(AssetBundleErrorCode.FILE_IO_FAILED, e.Message);
            return null;
        }
    }
}
