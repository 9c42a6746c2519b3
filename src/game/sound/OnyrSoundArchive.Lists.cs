using System.IO;
using System.Text;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.CustomSound;

// The lists that say which archives each moment of the game needs, and which sounds they hold.
public sealed partial class OnyrSoundArchive
{
    public const string
        CPK_LIST_SYSTEM_FILE_NAME = "cpklist_system.cpk",
        CPK_PROPERTY_SYSTEM_FILE_NAME = "CPKPropertyListSytem.txt",
        CPK_LIST_STARTUP_FILE_NAME = "cpklist_startup.cpk",
        STARTUP_CPK_DOWNLOAD_LIST_NAME = "DownLoadCPKListStartup.txt",
        CPK_PROPERTY_STARTUP_FILE_NAME = "CPKPropertyListStartup.txt",
        CPK_LIST_MOVIE_FILE_NAME = "cpklist_movie.cpk",
        MOVIE_CPK_DOWNLOAD_LIST_NAME = "DownLoadCPKListMovie.txt",
        CPK_LIST_BEFORE_TUTORIAL_FILE_NAME = "cpklist_before_tutorial.cpk",
        BEFORE_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME = "DownLoadCPKListBeforeTutorial.txt",
        CPK_PROPERTY_BEFORE_TUTORIAL_FILE_NAME = "CPKPropertyListBeforeTutorial.txt",
        CPK_LIST_AFTER_TUTORIAL_FILE_NAME = "cpklist_after_tutorial.cpk",
        AFTER_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME = "DownLoadCPKListAfterTutorial.txt",
        CPK_PROPERTY_AFTER_TUTORIAL_FILE_NAME = "CPKPropertyListAfterTutorial.txt";

    /// <summary>Asks the server for <see cref="CpkVersion"/>.</summary>
    public IEnumerator GetCpkVersion() => downloads.GetCpkVersion();

    /// <summary>Makes sure that the device has the marker of the list version.</summary>
    public IEnumerator CpkDownloadListVersionFileDownload() => downloads.CpkDownloadListVersionFileDownload();

    // One try of a whole moment each; a failure is the task's.
    public Task StartupDownloadTask() => new(downloads.RunOnce(DownloadTime.STARTUP));
    public Task MovieDownloadTask() => new(downloads.RunOnce(DownloadTime.MOVIE_DOWNLOAD));

    // The steps of a moment, for those who take them one by one.

    /// <summary>Asks the server without remembering the answer.</summary>
    public static IEnumerator RequestCpkDownloadListVersion(Action<string>? onSuccess) =>
        ArchiveDownloads.RequestCpkDownloadListVersion(onSuccess);

    public IEnumerator DownloadCpkDownloadListVersionFile() => ListVersionMarker.DownloadCpkDownloadListVersionFile(CpkVersion);

    public static void SaveCpkDownloadListVersionFile(string downloadListText) =>
        ListVersionMarker.SaveCpkDownloadListVersionFile(downloadListText);

    /// <summary>The version of the list for which this device was last prepared; empty when it never was.</summary>
    public static string GetLastCpkDownloadListVersion() => ListVersionMarker.GetLastCpkDownloadListVersion();

    /// <summary>Reads the list that was accepted last time.</summary>
    public IEnumerator UpdateTargetLastTimeCpkDownloadList(DownloadTime downloadTime) =>
        downloads.UpdateTargetLastTimeCpkDownloadList(downloads.Of(downloadTime)!);

    /// <summary>Reads the list that was fetched last, and drops what is here already.</summary>
    public IEnumerator UpdateNowCpkDownloadList(DownloadTime downloadTime) =>
        downloads.UpdateNowCpkDownloadList(downloads.Of(downloadTime)!);

    public IEnumerator DownloadListVersionDiffAndMergeAsync(DownloadTime downloadTime) =>
        downloads.Of(downloadTime)!.DownloadListVersionDiffAndMergeAsync();

    /// <summary>Fetches the list archive of a moment, as often as the player wants to try.</summary>
    public IEnumerator DownloadCPKList(DownloadTime downloadTime) => downloads.DownloadCPKList(downloads.Of(downloadTime)!);

    /// <summary>Fetches one file. How that ended is on record until the next one.</summary>
    public IEnumerator Download(string srcPath, string dstPath, string fileName, bool isTemporary, string? MD5Hash) =>
        downloads.Transfer.Download(
            srcPath.Replace('\\', '/'), dstPath, (isTemporary ? CPK_LIST_TEMPORARY_FILE_PREFIX : "") + fileName, MD5Hash);

    public void SetCpkDictionary(DownloadTime downloadTime, OrderedDictionary<string, CPKVersionData>? table)
    {
        if (downloads.Of(downloadTime) is { } lists) lists.Now = table;
    }

    public void SetLastTimeCpkDictionary(DownloadTime downloadTime, OrderedDictionary<string, CPKVersionData> table)
    {
        if (downloads.Of(downloadTime) is { } lists) lists.LastTime = table;
    }

    /// <summary>The list that was accepted last time.</summary>
    public OrderedDictionary<string, CPKVersionData>? GetLastTimeDownloadCpkListDictionary(DownloadTime downloadTime) =>
        downloads.Of(downloadTime)?.LastTime;

    /// <summary>Where the accepted list of a tutorial moment lies; empty for the other moments.</summary>
    public static string DownLoadListInstallPath(DownloadTime downloadType) =>
        ArchiveTiming.Of(downloadType) is { IsTutorial: true } timing ? Path.Combine(InstallPath, timing.ListArchive) : "";

    /// <summary>How many archives of a list are not on the device.</summary>
    public static int NeedTutorialDirectDownloadCount(OrderedDictionary<string, CPKVersionData>? targetTutorialDlListDict) =>
        targetTutorialDlListDict?.Keys.Count(archive => !HasCachedCpkFile(archive)) ?? 0;

    /// <summary>Only ever deletes in the archives' own folder.</summary>
    public static IEnumerator DeleteCPK(string cpkFileName)
    {
        var path = Path.Combine(InstallPath, Path.GetFileName(cpkFileName));
        if (!File.Exists(path)) yield break;
        File.Delete(path);
        Debug.Log<LogFormat.System.Sound>("Delete cpk file. " + path);
    }
}
