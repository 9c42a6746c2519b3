using System.IO;

namespace ONYR.Libraries.CustomSound;

public partial class MoviePlayerBindCtrl
{
    public void Setup(string movieFileName) => (_movieFileName, _movieFileNameArray) = (movieFileName, null);

    public void Unbind()
    {
        if (_movieFileName is { } name) OnyrSound.SoundArchive.Unbind(ArchiveOf(name));
    }

    public void UnbindArray()
    {
        foreach (var name in _movieFileNameArray ?? []) OnyrSound.SoundArchive.Unbind(ArchiveOf(name));
    }
}

public partial class OnyrSound
{
    public IEnumerator UnbindUnUsedBGM() => bgm.ClearFinished();
    public bool IsPlayingJingle() => jingle.Sources.IsPlayingSound();
    public string GetPlayingJingleName() => jingle.Sources.GetPlayingSoundName();
    public void StopUserCharacterVoice() => StartRoutine(StopUserCharacterVoiceAsync());
    public IEnumerator StopBattleVoiceBase(OnyrCueSource? targetSource) => battleVoice.Stop(targetSource, StopRule.BattleVoice);

    public IEnumerator PlayBGMAsync(string bgmName, float fadeTime = 0, bool isRestartSameBGM = false, float? volume = null) =>
        bgm.Play(bgmName, volume, fadeTime, isRestartSameBGM);

    public IEnumerator PlayJingleAsync(string soundName, float fadeInTime = 0, bool isRestartSameJingle = false, float? volume = null) =>
        jingle.Play(soundName, volume, fadeInTime, isRestartSameJingle);

    public IEnumerator PlayBattleVoiceBase(string voiceName, OnyrCueSource? selectSource)
    {
        if (!selectSource.Exists()) yield break;
        var onlyThere = new SoundChannel(SoundKind.BattleVoice, soundArchive) { Volume = VoiceVolume, Sources = { selectSource } };
        yield return PlayForBattle(onlyThere, voiceName);
    }
}

public partial class OnyrSoundArchive
{
    public void Unbind(string cpkFileName) => bindings.Unbind(cpkFileName);

    /// <summary>The list version that the server reported last.</summary>
    public string CpkVersion => downloads.ListVersion;

    public IEnumerator AddCpkSoundDicFromCpkDlList(string dlListText, OrderedDictionary<string, CPKProperty> tergetProtertyDict)
    {
        tables.AddCues(dlListText, tergetProtertyDict);
        yield break;
    }

    /// <summary>For developers: reads the property list of a tutorial timing again, from where the type says.</summary>
    public IEnumerator CreateDownloadCpkCueData(DownloadTime downloadTime, ResourceLoadPathType loadPathType)
    {
        resourceLoadPathType = loadPathType;
        if (ArchiveTiming.Of(downloadTime) is not { IsTutorial: true } timing) yield break;
        var folder = loadPathType == ResourceLoadPathType.LOCAL_DIRECTORY ? CPKAssetsPath : InstallPath;
        if (File.Exists(Path.Combine(folder, timing.ListArchive))) yield return ReadListArchive(timing, isSystem: false);
    }

    /// <summary>Only ever deletes in the archives' own folder.</summary>
    public static IEnumerator DeleteCPK(string cpkFileName)
    {
        var path = Path.Combine(InstallPath, Path.GetFileName(cpkFileName));
        if (!File.Exists(path)) yield break;
        File.Delete(path);
        Debug.Log<LogFormat.System.Sound>("Delete cpk file. " + path);
    }
}

public partial class OnyrSoundArchive
{
    /// <summary>Asks the server for <see cref="CpkVersion"/>.</summary>
    public IEnumerator GetCpkVersion() => downloads.GetCpkVersion();

    /// <summary>Makes sure that the device has the marker of the list version.</summary>
    public IEnumerator CpkDownloadListVersionFileDownload() => downloads.CpkDownloadListVersionFileDownload();

    // One try of a whole moment each; a failure is the task's.
    public Task StartupDownloadTask() => new(downloads.RunOnce(DownloadTime.STARTUP));

    public Task MovieDownloadTask() => new(downloads.RunOnce(DownloadTime.MOVIE_DOWNLOAD));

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
}

public partial class UIPlaySoundCue
{
    public SystemSEKind SeKindSetter { set => SeKind = value; }
}
