using System.Text;
using Plovak.Brova.Client.AssetBundle;
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Libraries.CustomSound;

/// <summary>
/// The archives that one moment of the game needs: as the server lists them now, less what is here and whole; and as accepted last time.
/// </summary>
internal sealed class DownloadLists(ArchiveTiming timing, ArchiveBinder binder)
{
    /// <summary>None until the moment came for the first time.</summary>
    public OrderedDictionary<string, CPKVersionData>? Now { get; set; }
    public OrderedDictionary<string, CPKVersionData> LastTime { get; set; } = [];

    /// <summary>All that the server lists now, here or not.</summary>
    public HashSet<string> Names { get; set; } = [];

    public ArchiveTiming Timing => timing;

    /// <summary>Reads the list from the archive bound last.</summary>
    public OrderedDictionary<string, CPKVersionData> Read() => binder.Load(timing.DownloadList) is { } list
        ? CPKVersionData.GetDictionaryFromText(Encoding.UTF8.GetString(list))
        : throw Unreadable("The file is in no bound archive.");

    public SoundArchiveException Unreadable(string why) =>
        new(StatusCode.SOUND_ARCHIVE_LOAD_FAILED, $"SoundArchive - ロードエラー: ファイル名 [ {timing.DownloadList} ].\n {why}");

    /// <summary>Drops what is here already. A file that is not what the list says is deleted, so that it is fetched again.</summary>
    public IEnumerator DownloadListVersionDiffAndMergeAsync()
    {
        if (Now is not { } now) yield break;
        var files = new CacheFileHelper(InstallPath);
        var here = new List<(string, string)>();
        foreach (var (name, listed) in now)
        {
            if (listed.MD5HashHexString is not { } digest || !HasCachedCpkFile(name)) continue;
            Debug.Log<LogFormat.System.Sound>("ローカルキャッシュにCPKがある=" + name);
            here.Add((name, digest));
        }
        yield return files.CheckMD5HashesAsync(here, (name, isWhole) =>
        {
            if (isWhole) now.Remove(name);
            else files.DeleteCache(name);
        });
    }
}
