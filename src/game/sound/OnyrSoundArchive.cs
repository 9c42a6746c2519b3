using System.IO;
using System.Text;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.CustomSound;

/// <summary>The archives of sounds and films: what they hold, which are bound, and fetching them from the content server.</summary>
public sealed partial class OnyrSoundArchive : Component
{
    public enum DownloadTime { STARTUP, MOVIE_DOWNLOAD, BEFORE_TUTORIAL_CONTENT_DOWNLOAD, AFTER_TUTORIAL_CONTENT_DOWNLOAD }
    public enum SoundCpkType { SYSTEM, START_UP, BEFORE_TUTORIAL, AFTER_TUTORIAL }
    public enum ResourceLoadPathType { DOWNLOAD_DIRECTORY, LOCAL_DIRECTORY, NUM }

    public const string CPK_LIST_TEMPORARY_FILE_PREFIX = "temporary";

    private const string CpkFolder = "Cpk";

    private readonly ArchiveBindings bindings = new();
    private readonly SoundTables tables = new();
    private readonly ArchiveDownloads downloads;
    private ResourceLoadPathType resourceLoadPathType;

    public OnyrSoundArchive() => downloads = new(this);

    /// <summary>Asks the player whether a failed download is to be tried again; without it there is one try.</summary>
    [PerWorld] public static partial Func<Exception, bool, Task<bool>?>? OnTaskError { get; set; }

    [PerWorld("")] private static partial string ServerUrl { get; set; }
    [PerWorld("")] private static partial string DownloadListServerUrl { get; set; }

    public Dictionary<string, CPKProperty> CpkPropertyDict => tables.Properties;
    public Dictionary<string, CPKProperty> CpkSoundDataDict => tables.Cues;
    internal ArchiveBinder Binder => bindings.Binder;

    /// <summary>The folder of downloaded archives.</summary>
    public static string InstallPath => Folders.Current.Data;
    public static string CPKStreamingAssetsPath => Path.Combine(Folders.Current.Shipped, CpkFolder);
    public static string CPKAssetsPath => Path.Combine(AppContext.BaseDirectory, CpkFolder);

    public string CurrentResourcePath => resourceLoadPathType switch
    {
        ResourceLoadPathType.DOWNLOAD_DIRECTORY => InstallPath,
        ResourceLoadPathType.LOCAL_DIRECTORY => CPKAssetsPath,
        _ => "",
    };

    protected override void OnDisabled() => bindings.UnbindAll();

    public IEnumerator BindCPK(string fileName, bool isSystem)
    {
        bindings.Bind(fileName, Path.Combine(isSystem ? CPKStreamingAssetsPath : CurrentResourcePath, fileName));
        yield break;
    }

    public IEnumerator UnbindAsync(string cpkFileName)
    {
        bindings.Unbind(cpkFileName);
        yield break;
    }

    public bool IsBindCPK(string cpkFileName) => bindings.IsBound(cpkFileName);

    public IEnumerator CheckBindCPK(string cpkFileName, bool isSystem)
    {
        if (!IsBindCPK(cpkFileName)) yield return BindCPK(cpkFileName, isSystem);
    }

    public IEnumerator CheckBindCPKFromDataName(string dataName)
    {
        if (CpkSoundDataDict.TryGetValue(dataName, out var property)) yield return CheckBindCPK(property.CpkName, property.IsSystem);
        else LogNotIncluded(dataName);
    }

    public IEnumerator UnbindFromDataNameAsync(string dataName)
    {
        if (CpkPropertyDict.TryGetValue(dataName, out var property)) yield return UnbindAsync(property.CpkName);
        else LogNotIncluded(dataName);
    }

    private static void LogNotIncluded(string name) =>
        Debug.LogError<LogFormat.System.Sound>($"The name is not included in list. Please update cpk property list. ( name = {name} )");

    /// <summary>Reads the list of the sounds that came with the program.</summary>
    public IEnumerator BindSystemCPK() => ReadListArchive(ArchiveTiming.Of(SoundCpkType.SYSTEM), isSystem: true);

    private IEnumerator ReadListArchive(ArchiveTiming timing, bool isSystem)
    {
        yield return BindCPK(timing.ListArchive, isSystem);
        yield return UpdateCpkPropertyDicts(timing.Type!.Value);
        yield return UnbindAsync(timing.ListArchive);
    }

    /// <summary>Reads the property list of the type from the archive bound last that has it.</summary>
    public IEnumerator UpdateCpkPropertyDicts(SoundCpkType cpkType)
    {
        var fileName = ArchiveTiming.Of(cpkType).PropertyList;
        if (Binder.Load(fileName) is { } list) tables.Add(cpkType, Encoding.UTF8.GetString(list));
        else Debug.LogError<LogFormat.System.Sound>("[OnyrSoundArchive]CPKからCPKダウンロード一覧ファイルを読み込めませんでした fileName: " + fileName);
        yield break;
    }

    /// <summary>Registers the sound's cue sheet when that is still to do, and says whether the sound is in it.</summary>
    public IEnumerator CheckRegisteredCue(string soundName, OnyrSound.SoundType soundType, Action<bool> finishedAction)
    {
        var problem = FindCue(soundName, soundType);
        if (problem is not null)
        {
            Debug.LogError<LogFormat.System.Sound>($"[{soundType}]{problem}");
            yield return UnbindFromDataNameAsync(soundName);
        }
        finishedAction(problem is null);
    }

    private string? FindCue(string soundName, OnyrSound.SoundType soundType)
    {
        if (!CpkSoundDataDict.TryGetValue(soundName, out var property))
            return "指定されたサウンドがサウンドデータ一覧から見つかりませんでした soundName: " + soundName;
        var (name, file) = (property.CueSheetName, property.SheetFileName);
        var sounds = World.State<Sounds>();
        var sheet = sounds.FindSheet(name);
        if (sheet is null)
        {
            sheet = sounds.AddSheet(name, Binder, file + ".cue", file + ".wave");
            if (sheet is null) return $"cueSheetの登録に失敗しました soundName: {soundName} cueSheetName{name}";
            Debug.Log<LogFormat.System.Sound>($"[{soundType}]cueSheetを登録しました soundName: {soundName} cueSheetName: {name}");
        }
        return sheet.Find(soundName) is null
            ? $"cueが登録されていません（cueSheet内に対象のcueが存在していないです） soundName: {soundName} cueSheetName: {sheet.Name}"
            : null;
    }

    // Fetching. The archives take their turn one after the other; the next ones may be on their way by then.

    public static void SetServerUrl(string url) => ServerUrl = url;
    public static void SetDownloadListServerUrl(string url) => DownloadListServerUrl = url;

    public static string DownloadResourcePath => Join(ServerUrl);
    public static string DownloadListPath => Join(DownloadListServerUrl);

    private static string Join(string url) =>
        (url.Length > 0 ? url.TrimEnd('/', '\\') : Folders.Current.Shipped).Replace('\\', '/') + "/" + CpkFolder;

    public bool IsDownloadError { get => downloads.Transfer.HasFailed; set => downloads.Transfer.HasFailed = value; }
    public StatusCode DownLoadErrorCode => downloads.Transfer.Code;
    public string DownLoadErrorMessage => downloads.Transfer.Message;

    /// <summary>What <see cref="ThrowIfFailed"/> fails with.</summary>
    internal SoundArchiveException DownloadFailure => downloads.Transfer.Failure;

    /// <summary>Fails when the last transfer did.</summary>
    public void ThrowIfFailed() => downloads.Transfer.ThrowIfFailed();

    /// <summary>The same as a step of its own, which takes a frame.</summary>
    public IEnumerator ThrowDownloadError()
    {
        ThrowIfFailed();
        yield return null;
    }

    public IEnumerator DownloadStartupCPKAll() => downloads.Run(DownloadTime.STARTUP);
    public IEnumerator DownloadMovieCPKAll(Action<int, int>? onProgress = null) => downloads.Run(DownloadTime.MOVIE_DOWNLOAD, onProgress);

    /// <summary>Only fetches the list: the contents downloader fetches the archives and accepts the list when all is here.</summary>
    public IEnumerator DownloadTutorialCPKList(DownloadTime downloadTime) => downloads.DownloadTutorialCPKList(downloadTime);
    public IEnumerator DownloadBeforeTutorialCPKList() => DownloadTutorialCPKList(DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD);
    public IEnumerator DownloadAfterTutorialCPKList() => DownloadTutorialCPKList(DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD);

    /// <summary>Fetches what is missing and tells after each archive how many it were.</summary>
    public IEnumerator AllDownloadCPK(Action<int>? downloadCount, DownloadTime downloadTime) =>
        downloads.AllDownloadCPK(downloadTime, downloadCount);

    /// <summary>Counts the archives of the list that need no fetching.</summary>
    public IEnumerator GetAlreadyDownloadCPKCount(Action<int> alreadyCount, DownloadTime downdloadTime) =>
        downloads.GetAlreadyDownloadCPKCount(downdloadTime, alreadyCount);

    /// <summary>The newest list becomes the one that the next is compared with.</summary>
    public static Task CpkDownloadListRename(string fileName)
    {
        ArchiveDownloads.Accept(fileName);
        return Task.Empty();
    }

    public OrderedDictionary<string, CPKVersionData>? GetDownloadCpkListDictionary(DownloadTime downloadTime) =>
        downloads.Of(downloadTime)?.Now;

    public int NeedBeforeTutorialDownloadCount => GetDownloadCpkListDictionary(DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD)?.Count ?? 0;
    public int NeedAfterTutorialDownloadCount => GetDownloadCpkListDictionary(DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD)?.Count ?? 0;

    public int NeedBeforeTutorialDirectDownloadCount =>
        CountMissing(DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD, nameof(NeedBeforeTutorialDirectDownloadCount));

    public int NeedAfterTutorialDirectDownloadCount =>
        CountMissing(DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD, nameof(NeedAfterTutorialDirectDownloadCount));

    private int CountMissing(DownloadTime time, string name)
    {
        var count = NeedTutorialDirectDownloadCount(GetDownloadCpkListDictionary(time));
        Debug.Log<LogFormat.System.Sound>($"{name}={count}");
        return count;
    }

    public static bool HasCachedCpkFile(string cpkFileName) => CacheFileHelper.HasCachedFile(InstallPath, cpkFileName);

    /// <summary>Deletes all archives and what is known of them, on request without those of the start-up and the films.</summary>
    public static void DeleteAllCPK(bool isIgnoreStartup)
    {
        var log = new StringBuilder("【 Delete Complete CPK File 】\n");
        CPKVersionManager.DeleteFile();
        foreach (var path in Directory.GetFiles(InstallPath, "*.cpk"))
        {
            var name = Path.GetFileName(path);
            if (isIgnoreStartup && (name.Contains(ArchiveBindings.STARTUP_CPK_INCLUDED_NAME) || name.Contains("movie"))) continue;
            File.Delete(path);
            log.AppendLine(path);
        }
        Debug.Log<LogFormat.System.Sound>(log);
    }

    /// <summary>Forgets for which list version this device was prepared.</summary>
    public static void CpkFolderCacheClear()
    {
        if (Directory.Exists(ListVersionMarker.Folder)) Directory.Delete(ListVersionMarker.Folder, recursive: true);
    }
}
