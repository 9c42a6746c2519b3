/*
 * Clears the downloaded files and stored settings step by step, spread over frames so that the
 * game keeps drawing. Steps first releases the database and then deletes bundles, sound archives,
 * chat data, sort settings and the saved version. The database cache goes last, once the steps are
 * complete. An optional gauge runs beside the work and shares only the progress field with it.
 */
using System.IO;
using ONYR.Data.Ini;
using Plovak.Brova.Client.AssetBundle;
using File = System.IO.File;
using Path = System.IO.Path;

namespace ONYR.UI.Title;

/// <summary>Deletes what was downloaded, and what the game remembers of it. Sounds of the start are always in use, and stay.</summary>
public sealed class CacheClearProcessor : OnyrProcessorBase
{
    private const float PROGRESS_MAX = 1, END_WAIT_SECONDS = 1, ProgressPerSecond = 1;

    /// <summary>
    /// Raised by the gauge's routine and set to full on completion, which also ends that routine.
    /// </summary>
    private float progress;

    /// <summary>Fills within a second, however long the work takes. No template has one at present.</summary>
    [Authored] public Picture? ProgressGauge { get; set; }

    protected override Task CreateProcessTask() => new Task(Steps()).OnComplete(_ =>
    {
        ServerContext.DeleteDatabaseCache();
        progress = PROGRESS_MAX;
    });

    private IEnumerator Steps()
    {
        if (ProgressGauge.Exists())
        {
            // Starts from zero, so that a second run fills the gauge anew.
            progress = 0;
            StartRoutine(ProgressGaugeDisplayAsync(ProgressGauge));
        }
        ContentsDownloader.ComesBack = true;
        // Released before its cache is deleted on completion, so that it is no longer in use by
        // then.
        ServerContext.Instance.ReleaseDatabase();
        IniDataLoader.ClearCache();
        yield return AssetBundleCacheFileDelete();
        OnyrSoundArchive.CpkFolderCacheClear();
        yield return CpkCacheFileDelete();
        DeleteChatFiles();
        SortSettingController.DeleteAllSettingData();
        VersionDataSetting.DeleteSaveVersionFromPrefs();
        // Else the dialog that tells of the work would be gone before anybody has read it.
        yield return Wait.Seconds(END_WAIT_SECONDS);
    }

    public static void DeleteChatFiles()
    {
        ChatLocalMessageManager.DeleteAll();
        StampLocalHistoryManager.DeleteAll();
    }

    private IEnumerator ProgressGaugeDisplayAsync(Picture gauge)
    {
        while (progress < PROGRESS_MAX)
        {
            gauge.FillAmount = progress += Clock.Delta * ProgressPerSecond;
            yield return Wait.EndOfFrame;
        }
        // Completion may have set progress to full while the loop was waiting; this brings the
        // gauge up to it.
        gauge.FillAmount = progress;
    }

    private static IEnumerator AssetBundleCacheFileDelete()
    {
        // Bundles are unloaded first, since files still open could resist deletion.
        AssetBundleManager.UnloadAllAssetBundles();
        AssetBundleManager.DeleteAllCachedDownloadInfo();
        var folder = new DirectoryInfo(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH);
        Debug.Log("path=" + folder.FullName);
        // Without any download there is no folder, and deleting it would throw.
        if (folder.Exists)
        {
            RemoveReadonlyAttribute(folder);
            folder.Delete(recursive: true);
        }
        yield return null;
    }

    private static IEnumerator CpkCacheFileDelete()
    {
        // GetFiles returns a finished list, so deleting during the loop doesn't disturb it.
        // Subfolders are not searched.
        foreach (var file in Directory.GetFiles(Folders.Current.Data, "*.cpk"))
        {
            // One frame for each file keeps a long list from freezing the picture.
            yield return null;
            Debug.Log("filename=" + file);
            var name = Path.GetFileName(file);
            if (name.Contains(ArchiveBindings.STARTUP_CPK_INCLUDED_NAME)) continue;
            Debug.Log("Delete=" + file);
            // The archive must let go of the file before it can be deleted.
            yield return OnyrSound.SoundArchive.UnbindAsync(name);
            File.Delete(file);
        }
    }

    /// <summary>Read-only files would stay, and their folders with them.</summary>
    private static void RemoveReadonlyAttribute(DirectoryInfo folder)
    {
        // The search yields only what lies inside, so the folder itself is put in front.
        foreach (var entry in folder.EnumerateFileSystemInfos("*", SearchOption.AllDirectories).Prepend(folder))
            if (entry.Attributes.HasFlag(FileAttributes.ReadOnly)) entry.Attributes = FileAttributes.Normal;
    }
}
