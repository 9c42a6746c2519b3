using System.IO;
using System.Text;

namespace ONYR.Libraries.CustomSound;

/// <summary>The archives of sounds and films: what they hold, which are bound, and fetching them from the content server.</summary>
public sealed class OnyrSoundArchive : Component
{
    public enum DownloadTime { STARTUP, MOVIE_DOWNLOAD, BEFORE_TUTORIAL_CONTENT_DOWNLOAD, AFTER_TUTORIAL_CONTENT_DOWNLOAD }
    public enum SoundCpkType { SYSTEM, START_UP, BEFORE_TUTORIAL, AFTER_TUTORIAL }
    public enum ResourceLoadPathType { DOWNLOAD_DIRECTORY, LOCAL_DIRECTORY, NUM }

    private const string CpkFolder = "Cpk";

    private readonly ArchiveBindings bindings = new();
    private readonly SoundTables tables = new();
    private ResourceLoadPathType resourceLoadPathType;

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

    public void Unbind(string cpkFileName) => bindings.Unbind(cpkFileName);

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
        if (Binder.Load(fileName) is { } list) tables.Add(Encoding.UTF8.GetString(list));
        else Debug.LogError<LogFormat.System.Sound>("[OnyrSoundArchive]CPKからCPKダウンロード一覧ファイルを読み込めませんでした fileName: " + fileName);
        yield break;
    }

    public IEnumerator AddCpkSoundDicFromCpkDlList(string dlListText, OrderedDictionary<string, CPKProperty> tergetProtertyDict)
    {
        tables.AddCues(dlListText, tergetProtertyDict);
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

    /// <summary>For developers: reads the property list of a tutorial timing again, from where the type says.</summary>
    public IEnumerator CreateDownloadCpkCueData(DownloadTime downloadTime, ResourceLoadPathType loadPathType)
    {
        resourceLoadPathType = loadPathType;
        if (downloadTime is not (DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD or DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD)) yield break;
        var timing = ArchiveTiming.Of(downloadTime)!;
        var folder = loadPathType == ResourceLoadPathType.LOCAL_DIRECTORY ? CPKAssetsPath : InstallPath;
        if (File.Exists(Path.Combine(folder, timing.ListArchive))) yield return ReadListArchive(timing, isSystem: false);
    }
}
