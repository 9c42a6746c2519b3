/*
 * Tracks cached files in a list that is itself a file in the cache folder, with the time of last
 * use for each. Every operation reads that list, changes it in memory and writes it back whole, so
 * a change that isn't followed by Write is lost. Cleaning goes by age first and then by the room
 * that the remaining files take, both measured against the settings. The limits and the settings
 * live in one state object of the current world.
 */
using Plovak.Brova.Client.Util.IO;

namespace Plovak.Brova.Client.IO;

/// <summary>Files that may go when they were not used for long, or when they take too much room.</summary>
public static class TemporaryCache
{
    /// <summary>
    /// 150 days in seconds, 150 * 86400.
    /// </summary>
    public const int DefaultExpirationDelay = 12960000;
    public const long DefaultMaximumAvailableDiskSpace = 1L << 30;
    /// <summary>
    /// The L matters: in 32 bits, 1 &lt;&lt; 32 would be 1.
    /// </summary>
    public const long LimitMaximumAvailableDiskSpace = 1L << 32;

    private const int SecondsOfADay = 86400;

    private sealed class Limits
    {
        /// <summary>
        /// Without settings no limits can be made, so whatever needs them throws.
        /// </summary>
        public readonly TemporaryCacheConfig Config = TemporaryCacheConfig.Create() is TemporaryCacheConfig config ? config
            : throw new InvalidOperationException("The temporary cache has no settings.");
        public int ExpirationDelay = DefaultExpirationDelay;
        public long MaximumAvailableDiskSpace = DefaultMaximumAvailableDiskSpace;

        public Limits()
        {
            // The setting is in days and can only shorten the default: 30 days give 2592000
            // seconds, while 150 or more leave the default in place.
            if (Config.ExpirationDelay * SecondsOfADay < DefaultExpirationDelay) ExpirationDelay = Config.ExpirationDelay * SecondsOfADay;
            // Unlike the delay, this may go above its default: 2 GiB is taken, but 5 GiB is
            // ignored and leaves 1 GiB.
            if (Config.Bytes < LimitMaximumAvailableDiskSpace) MaximumAvailableDiskSpace = Config.Bytes;
            Log.Info($"有効期間 : {ExpirationDelay / SecondsOfADay}日({ExpirationDelay} 秒)");
            // The shift rounds down, so 1.5 GiB is logged as 1 GB.
            Log.Info($"割当可能なディスク容量 : {MaximumAvailableDiskSpace >> 30} GB({MaximumAvailableDiskSpace} byte)");
        }
    }

    private static Limits Now => World.State<Limits>();

    /// <summary>Seconds. Values from the default on are ignored.</summary>
    public static int ExpirationDelay
    {
        get => Now.ExpirationDelay;
        set { if (value < DefaultExpirationDelay) Now.ExpirationDelay = value; }
    }

    /// <summary>Bytes. Values from 4 GiB on are ignored.</summary>
    public static long MaximumAvailableDiskSpace
    {
        get => Now.MaximumAvailableDiskSpace;
        set { if (value < LimitMaximumAvailableDiskSpace) Now.MaximumAvailableDiskSpace = value; }
    }

    public static string TemporaryCacheListPath => Path.Combine(Folders.Current.Cache, "filelist");

    /// <summary>Bytes that the listed files take.</summary>
    public static long GetSpaceOccupied() =>
        Read() is { } list ? list.TemporaryFileInfoList.Select(file => file.FilePath).Distinct().Sum(File.Size) : 0;

    public static void CreateCacheFile(string path, byte[] bytes, int? expirationDelayDay = null, DateTime? deleteTime = null)
    {
        // Read gives null for a missing or damaged list, and a new one is begun.
        var list = Read() ?? new();
        var file = Find(list, path);
        // A path has one entry. Writing it again keeps its creation time.
        if (file is null) list.TemporaryFileInfoList.Add(file = new() { FilePath = path, CreationTime = ServerDateTime.Now });
        file.LastAccessTime = ServerDateTime.Now;
        // An argument left out keeps the value from an earlier call.
        file.ExpirationDelayDay = expirationDelayDay ?? file.ExpirationDelayDay;
        file.DeleteScheduledTime = deleteTime ?? file.DeleteScheduledTime;
        // The file comes before the list, so a write that throws leaves no new entry behind.
        File.WriteByte(path, bytes);
        Write(list);
    }

    /// <summary>Opens a file that is an asset package.</summary>
    public static AssetLoad<Package> LoadAssetBundleFromFileAsync(string path)
    {
        // A file that isn't listed is opened all the same, but its use is not recorded.
        if (Read() is { } list && Find(list, path) is { } file)
        {
            file.LastAccessTime = ServerDateTime.Now;
            Write(list);
        }
        return Package.OpenAsync(path);
    }

    public static void DeleteCacheFile(params string[] filePaths)
    {
        // Without a list nothing is deleted, not even the files named by the caller.
        if (Read() is not { } list) return;
        foreach (var path in filePaths) Delete(list, path);
        Write(list);
    }

    /// <summary>Deletes what was not used for too long, and more if the rest takes too much room; on request everything.</summary>
    public static void DeleteCacheAllFile(bool forceDelete)
    {
        if (Read() is not { } list) return;
        // Walks through a copy, because Delete removes entries from the list itself.
        foreach (var file in list.TemporaryFileInfoList.ToArray())
        {
            Log.Info("=== 削除フェーズ開始 ===");
            if (!forceDelete) Log.Info($"Time span from current date : {file.UnusedDays} days");
            // A file's own delay goes before the one in the settings. With a delay of 7, a file
            // unused for 7 days goes and one unused for 6 stays.
            if (forceDelete || file.UnusedDays >= (file.ExpirationDelayDay ?? Now.Config.ExpirationDelay)) Delete(list, file.FilePath);
            Log.Info("=== 削除フェーズ終了 ===");
        }
        // GetSpaceOccupied reads the stored list, which still names the files deleted above. They
        // count as 0 because they are gone from the disk.
        if (!forceDelete) Trim(list, GetSpaceOccupied() - Now.Config.Bytes);
        Write(list);
    }

    /// <summary>The files used last go first.</summary>
    private static void Trim(TemporaryCacheList list, long excess)
    {
        list.TemporaryFileInfoList.RemoveAll(file => file.UnusedDays >= Now.Config.ExpirationDelay);
        Log.Info($"削除必要容量 : {excess} bytes");
        if (excess <= 0) return;
        list.TemporaryFileInfoList = [.. list.TemporaryFileInfoList.OrderBy(file => file.LastAccessTime)];
        // The excess may end below 0: 50 bytes too many and files of 30 each cost two files, 50,
        // 20, -10.
        while (excess > 0 && list.TemporaryFileInfoList.Count > 0)
        {
            var last = list.TemporaryFileInfoList[^1].FilePath;
            // The size must be taken before the deletion; afterwards it would be 0 and the loop
            // would empty the whole list.
            excess -= File.Size(last);
            Delete(list, last);
        }
    }

    private static TemporaryFileInfo? Find(TemporaryCacheList list, string path) =>
        list.TemporaryFileInfoList.Find(file => file.FilePath == path);

    /// <summary>
    /// Changes the list in memory only; the callers write it once, after their last deletion.
    /// </summary>
    private static void Delete(TemporaryCacheList list, string path)
    {
        // A file that is already gone is no error, so its entry can still be removed.
        System.IO.File.Delete(path);
        list.TemporaryFileInfoList.RemoveAll(file => file.FilePath == path);
    }

    private static TemporaryCacheList? Read() => File.ReadSerialize<TemporaryCacheList>(TemporaryCacheListPath);
    private static void Write(TemporaryCacheList list) => File.WriteSerialize(TemporaryCacheListPath, list);
}
