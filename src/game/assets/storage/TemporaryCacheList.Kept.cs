/*
 * Records temporary files as serialisable data: a list of entries with path, times and an optional
 * lifetime, from which the unused time is worked out on each read.
 */
using Plovak.Brova.Client.Util.IO;

namespace Plovak.Brova.Client.IO;

/// <summary>What is known of the temporary files.</summary>
public sealed class TemporaryCacheList : ISerializableData
{
    public List<TemporaryFileInfo> TemporaryFileInfoList { get; set; } = [];
}

public sealed class TemporaryFileInfo
{
    public string FilePath { get; set; } = "";
    public DateTime CreationTime { get; set; }
    public DateTime LastAccessTime { get; set; }

    /// <summary>A lifetime of its own; else that of the settings counts.</summary>
    public int? ExpirationDelayDay { get; set; }
    public DateTime? DeleteScheduledTime { get; set; }

    /// <summary>
    /// Cuts to whole days, so 47 hours give 1. LastAccessTime must be on the server clock too, or
    /// the difference is skewed.
    /// </summary>
    internal int UnusedDays => (int)(ServerDateTime.Now - LastAccessTime).TotalDays;

    public void DebugLog()
    {
        Log.Info("File path : " + FilePath);
        Log.Info("Creation time : " + CreationTime);
        Log.Info("Last access time : " + LastAccessTime);
        Log.Info("Expiration delay day : " + ExpirationDelayDay);
        Log.Info("Delete scheduled time : " + DeleteScheduledTime);
    }
}
