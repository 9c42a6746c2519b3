namespace Plovak.Brova.Client.IO;

public partial class TemporaryCacheConfig
{
    /// <summary>Where people write it.</summary>
    public static string ConfigPath => $"content/builtin/{Place}.yaml";
}

public partial class TemporaryFileInfo
{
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
