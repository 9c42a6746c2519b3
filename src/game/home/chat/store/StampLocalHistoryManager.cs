using File = Plovak.Brova.Client.Util.IO.File;

namespace ONYR.Data.DataCache;

/// <summary>Remembers on the device which stamps the player sent last.</summary>
public static class StampLocalHistoryManager
{
    public const int HISTORY_STAMP_NUM_MAX = 9;

    /// <summary>The latest first. None without a history, or when it was damaged and is deleted now.</summary>
    public static int[]? GetLatestHistory(StampType stampType)
    {
        if (File.ReadSerialize<SerializableStampHistoryData>(PathOf(stampType)) is { } history) return history.stampIds ?? [];
        DeleteHistory(stampType);
        return null;
    }

    /// <summary>A damaged history is only deleted; the next stamp begins a new one.</summary>
    public static void UpdateHistory(int stampId, StampType stampType)
    {
        if ((File.IsExists(PathOf(stampType)) ? GetLatestHistory(stampType) : []) is not { } before) return;
        int[] ids = [.. before.Where(id => id != stampId).Prepend(stampId).Take(HISTORY_STAMP_NUM_MAX)];
        File.WriteSerialize(PathOf(stampType), new SerializableStampHistoryData { stampIds = ids });
    }

    public static void DeleteHistory(StampType stampType)
    {
        if (File.IsExists(PathOf(stampType))) System.IO.File.Delete(PathOf(stampType));
    }

    public static void DeleteAll()
    {
        foreach (var type in Enum.GetValues<StampType>()) DeleteHistory(type);
    }

    private static string PathOf(StampType stampType) => $"{Folders.Current.Data}/stamp_history_{(int)stampType}.bytes";
}
