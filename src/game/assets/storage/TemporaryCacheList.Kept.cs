using Plovak.Brova.Client.Util.IO;

namespace Plovak.Brova.Client.IO;

/// <summary>What is known of the temporary files.</summary>
public sealed class TemporaryCacheList : ISerializableData
{
    public List<TemporaryFileInfo> TemporaryFileInfoList { get; set; } = [];
}

public sealed partial class TemporaryFileInfo
{
    public string FilePath { get; set; } = "";
    public DateTime CreationTime { get; set; }
    public DateTime LastAccessTime { get; set; }

    /// <summary>A lifetime of its own; else that of the settings counts.</summary>
    public int? ExpirationDelayDay { get; set; }
    public DateTime? DeleteScheduledTime { get; set; }
}
