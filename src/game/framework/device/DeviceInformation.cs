using Plovak.Brova.Client.Runtime;

namespace Engine.Extensions;

/// <summary>Facts for the developers' system monitor.</summary>
public static class DeviceInformation
{
    /// <summary>Free bytes where the game keeps its data.</summary>
    public static long AvailableStorageSize => Machine.Current.FreeSpaceAt(Folders.Current.Data);
    public static string OSVersion => DeviceInfo.OsInfo;
}
