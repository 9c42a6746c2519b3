using System.IO;
using System.Runtime.ExceptionServices;
using System.Text;
using Plovak.Brova.Client.AssetBundle;
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Libraries.CustomSound;

/// <summary>Keeps the archives on this device what the content server lists. All moments of the game run the same steps.</summary>
internal sealed class ArchiveDownloads(OnyrSoundArchive archive)
{
    private readonly DownloadLists[] lists =
        [.. ArchiveTiming.All.Where(timing => timing.Time is not null).Select(timing => new DownloadLists(timing, archive.Binder))];

    public ArchiveTransfer Transfer { get; } = new();

    /// <summary>What the server said last. It names the folder of the lists.</summary>
    public string ListVersion { get; private set; } = "";

    public DownloadLists? Of(DownloadTime time) => Array.Find(lists, list => list.Timing.Time == time);

    public IEnumerator GetCpkVersion()
    {
        yield return RequestCpkDownloadListVersion(version => ListVersion = version);
        if (ListVersion.Length > 0) ListVersionMarker.Tell(ListVersion);
    }

    public static IEnumerator RequestCpkDownloadListVersion(Action<string>? onSuccess) =>
        CpkVersionApiClient.Version(new() { AppVersion = DeviceInfo.BundleVersion }, response =>
            onSuccess?.Invoke(response.ListVersion ?? ""));

    /// <summary>A whole moment: version, list, archives, and acceptance of the list when all is here. A new try begins anew.</summary>
    /// <param name="time">Whose archives.</param>
    /// <param name="onProgress">Hears how many archives have been fetched, and how many the list has.</param>
    public IEnumerator Run(DownloadTime time, Action<int, int>? onProgress = null) => Retry(() => RunOnce(time, onProgress));

    /// <summary>
    /// Tries until <see cref="OnTaskError"/> ends it. A failed transfer stays on record for the caller's check; any other failure is
    /// passed on.
    /// </summary>
    private IEnumerator Retry(Func<IEnumerator> work)
    {
        Exception? last = null;
        var tries = Task.CreatePromptRetryTask(() => new Task(work()).OnError<Exception>(error => last = error), OnTaskError);
        yield return tries;
        if (!tries.IsCompleted && !Transfer.HasFailed && last is not null) ExceptionDispatchInfo.Throw(last);
    }

    public IEnumerator RunOnce(DownloadTime time, Action<int, int>? onProgress = null)
    {
        var list = Of(time)!;
        yield return GetCpkVersion();
        // It is still bound only if its reading was cut short.
        if (time == DownloadTime.STARTUP) yield return archive.UnbindAsync(ArchiveTiming.Of(SoundCpkType.SYSTEM).ListArchive);
        yield return Refresh(list);
        yield return AllDownloadCPK(time, count => onProgress?.Invoke(count, list.Now!.Count));
        Transfer.ThrowIfFailed();
        Accept(list.Timing.ListArchive);
    }

    /// <summary>The lists of a tutorial moment, for a device that is prepared for the list version.</summary>
    public IEnumerator DownloadTutorialCPKList(DownloadTime time)
    {
        if (Of(time) is not { Timing.IsTutorial: true } list) yield break;
        yield return CpkDownloadListVersionFileDownload();
        yield return Retry(() => Refresh(list));
        // No download follows that would accept it.
        if (list.Now is { Count: 0 }) Accept(list.Timing.ListArchive);
    }

    /// <summary>
    /// Makes sure of the marker. The version of the start-up holds for the whole run: the answer to the call is not used, but a closed
    /// server says so there.
    /// </summary>
    public IEnumerator CpkDownloadListVersionFileDownload()
    {
        yield return RequestCpkDownloadListVersion(null);
        ListVersionMarker.Tell(ListVersion);
        if (ListVersionMarker.GetLastCpkDownloadListVersion() != ListVersion)
            yield return ListVersionMarker.DownloadCpkDownloadListVersionFile(ListVersion);
    }

    /// <summary>Fetches a moment's list, compares it with the last one, and reads the sounds that it brings.</summary>
    private IEnumerator Refresh(DownloadLists list)
    {
        var timing = list.Timing;
        yield return archive.UnbindAsync(timing.ListArchive);
        list.LastTime = [];
        if (HasCachedCpkFile(timing.ListArchive))
        {
            if (timing.Time == DownloadTime.STARTUP) Debug.Log<LogFormat.System.Sound>("IsBeforeStartUpCPKListExist");
            yield return UpdateTargetLastTimeCpkDownloadList(list);
        }
        yield return DownloadCPKList(list);
        Transfer.ThrowIfFailed();
        var newest = CPK_LIST_TEMPORARY_FILE_PREFIX + timing.ListArchive;
        yield return archive.BindCPK(newest, isSystem: false);
        if (!archive.IsBindCPK(newest)) throw list.Unreadable("The list archive is damaged.");
        yield return UpdateNowCpkDownloadList(list);
        if (timing.Type is { } type) yield return archive.UpdateCpkPropertyDicts(type);
    }

    public IEnumerator UpdateTargetLastTimeCpkDownloadList(DownloadLists list)
    {
        yield return archive.BindCPK(list.Timing.ListArchive, isSystem: false);
        // A damaged one counts as none: nothing is taken for granted then.
        if (!archive.IsBindCPK(list.Timing.ListArchive)) yield break;
        try { list.LastTime = list.Read(); }
        catch (Exception e) { Debug.LogWarning($"{list.Timing.ListArchive} can't be read and counts as none: {e.Message}"); }
        yield return archive.UnbindAsync(list.Timing.ListArchive);
    }

    public IEnumerator UpdateNowCpkDownloadList(DownloadLists list)
    {
        list.Now = list.Read();
        list.Names = [.. list.Now.Keys];
        // What the new version no longer has would stay for good. Another moment may fetch it now.
        foreach (var name in list.LastTime.Keys)
            if (!Array.Exists(lists, other => other.Names.Contains(name))) CacheFileHelper.DeleteCache(InstallPath, name);
        yield return list.DownloadListVersionDiffAndMergeAsync();
    }

    public static void Accept(string listArchive) =>
        SafeFile.Write(Path.Combine(InstallPath, listArchive),
            File.ReadAllBytes(Path.Combine(InstallPath, CPK_LIST_TEMPORARY_FILE_PREFIX + listArchive)));

    /// <summary>Fetches a list archive, as often as the player wants to try: these tries count towards no limit.</summary>
    public IEnumerator DownloadCPKList(DownloadLists list)
    {
        var fileName = list.Timing.ListArchive;
        return Task.CreatePromptRetryTask(() => new Task(Attempt()).OnComplete(End), (error, _) => OnTaskError?.Invoke(error, false));

        IEnumerator Attempt()
        {
            yield return Fetch(fileName, ListVersion, isTemporary: true, digest: null);
            Transfer.ThrowIfFailed();
        }

        void End(Task task)
        {
            Debug.Log<LogFormat.System.Sound>("OnComplete");
            if (!task.IsCompleted) return;
            Debug.Log<LogFormat.System.Sound>("t.IsCompleted");
            // The list before this one may have named the list archive itself.
            if (list.Now?.TryGetValue(fileName, out var row) == true) Remember(row);
        }
    }

    /// <summary>
    /// Fetches the archives that are gone or of another version. They count one after the other, and it stops at the first that fails.
    /// </summary>
    public IEnumerator AllDownloadCPK(DownloadTime time, Action<int>? onFetched)
    {
        var count = 0;
        var log = new StringBuilder("【 Download Start CPK File 】\n");
        try
        {
            foreach (var row in Rows(time).Where(row => !IsNewest(row)))
                Transfer.SendAhead(ArchiveTransfer.UrlOf(row.Version, row.CpkName), InstallPath, row.CpkName);
            foreach (var row in Rows(time))
            {
                Debug.Log<LogFormat.System.Sound>("CpkName=" + row.CpkName);
                if (IsHere(row)) continue;
                yield return Fetch(row.CpkName, row.Version, isTemporary: false, row.MD5HashHexString);
                if (Transfer.HasFailed)
                {
                    Debug.Log<LogFormat.System.Sound>("サウンドダウンロードエラー");
                    break;
                }
                onFetched?.Invoke(++count);
                Debug.Log<LogFormat.System.Sound>("cpk download success!! cpk name: " + row.CpkName);
                Remember(row);
                // It was read when it was bound, in its old version.
                if (archive.IsBindCPK(row.CpkName)) yield return archive.BindCPK(row.CpkName, isSystem: false);
                log.AppendLine(row.CpkName);
            }
        }
        finally { Transfer.DropAhead(InstallPath); }
        Debug.Log<LogFormat.System.Sound>(log);
    }

    private static bool IsNewest(CPKVersionData row) =>
        HasCachedCpkFile(row.CpkName) && CPKVersionManager.GetVersion(row.CpkName) == row.Version;

    private CPKVersionData[] Rows(DownloadTime time) => [.. Of(time)?.Now?.Values ?? Enumerable.Empty<CPKVersionData>()];

    private IEnumerator Fetch(string fileName, string version, bool isTemporary, string? digest)
    {
        Debug.Log<LogFormat.System.Sound>("CPKfile Version =" + version);
        Debug.Log<LogFormat.System.Sound>("versionCombinePath =" + ArchiveTransfer.UrlOf(version));
        return Transfer.Download(ArchiveTransfer.UrlOf(version, fileName), InstallPath,
            (isTemporary ? CPK_LIST_TEMPORARY_FILE_PREFIX : "") + fileName, digest);
    }

    /// <summary>True for an archive of the recorded version; a file of another version is deleted.</summary>
    private static bool IsHere(CPKVersionData row)
    {
        var isThere = HasCachedCpkFile(row.CpkName);
        if (CPKVersionManager.GetVersion(row.CpkName) == row.Version)
        {
            Debug.Log<LogFormat.System.Sound>(isThere ? "CPKファイルが存在する" : "CPKファイルが存在しない");
            return isThere;
        }
        if (isThere && CacheFileHelper.DeleteCache(InstallPath, row.CpkName))
            Debug.Log<LogFormat.System.Sound>("CPKファイル削除完了　バージョンチェンジ fileName=" + row.CpkName);
        return false;
    }

    private static void Remember(CPKVersionData row)
    {
        CPKVersionManager.SetVersion(row.CpkName, row.Version);
        CPKVersionManager.Save();
    }

    /// <summary>Counts the archives that need no fetching. Those of another version are deleted.</summary>
    public IEnumerator GetAlreadyDownloadCPKCount(DownloadTime time, Action<int> onCounted)
    {
        var count = 0;
        foreach (var row in Rows(time))
        {
            if (!HasCachedCpkFile(row.CpkName)) continue;
            if (CPKVersionManager.GetVersion(row.CpkName) == row.Version) count++;
            else if (CacheFileHelper.DeleteCache(InstallPath, row.CpkName))
                Debug.Log<LogFormat.System.Sound>("CPKファイル削除完了　fileName=" + row.CpkName);
        }
        onCounted(count);
        yield break;
    }
}
