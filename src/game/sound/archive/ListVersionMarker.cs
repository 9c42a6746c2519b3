/*
 * Stores the list version in a small text file under the data folder. ArchiveDownloads compares
 * that text with its ListVersion and, when they differ, has the server's marker fetched and saved
 * over the old one. What is saved is the body of the answer, not the version asked for, so the
 * next comparison passes only if the two agree.
 */
using System.IO;

namespace ONYR.Libraries.CustomSound;

/// <summary>The file that says for which list version this device was last prepared. The server offers one for each version.</summary>
internal static class ListVersionMarker
{
    private const string CPK_DOWNLOAD_INFO_DIRECTORY_NAME = "CpkDownloadInfo";
    private const string CPK_DOWNLOAD_LIST_VERSION_FILE_NAME = "cpk_download_list_version";

    public static string Folder => Path.Combine(Folders.Current.Data, CPK_DOWNLOAD_INFO_DIRECTORY_NAME);
    public static string FilePath => Path.Combine(Folder, CPK_DOWNLOAD_LIST_VERSION_FILE_NAME);

    public static string NameOf(string version) => $"{CPK_DOWNLOAD_LIST_VERSION_FILE_NAME}_{version}";

    public static void Tell(string version) => Debug.Log<LogFormat.System.Sound>($"cpk_download_list_version={Folder}/{NameOf(version)}");

    public static string GetLastCpkDownloadListVersion()
    {
        // Before the first save there is no file; the exception for that is an IOException, so the
        // caller gets an empty text instead of a failure.
        try { return File.ReadAllText(FilePath); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return ""; }
    }

    /// <summary>A marker that can't be written is fetched again next time.</summary>
    public static void SaveCpkDownloadListVersionFile(string text)
    {
        try
        {
            Directory.CreateDirectory(Folder);
            // The comparison is exact: a stored "12\n" would never equal "12", and the marker
            // would be fetched each time.
            SafeFile.Write(FilePath, text.Replace("\r", "").Replace("\n", ""));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    public static IEnumerator DownloadCpkDownloadListVersionFile(string version)
    {
        // For version 12 the address ends in "cpk_download_list_version_12".
        var url = $"{OnyrSoundArchive.DownloadListPath}/{NameOf(version)}";
        using var request = new HttpRequest("GET", url) { TimeoutSeconds = ArchiveTransfer.TimeoutSeconds };
        yield return request.Send();
        if (request is { TransportError: null, StatusCode: 200 })
        {
            SaveCpkDownloadListVersionFile(request.Text);
            yield break;
        }
        Debug.LogError<LogFormat.System.Sound>(
            $"responseCode: {request.StatusCode} ErrorMessage: {request.TransportError} url: {request.Url}");
        // The old marker is still untouched here, so a later call finds the same difference and
        // tries again.
        throw new SoundArchiveException(StatusCode.SOUND_ARCHIVE_DOWNLOAD_VERSION_FAILED, "SoundArchive例外発生");
    }
}
