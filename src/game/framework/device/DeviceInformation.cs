using Plovak.Brova.Client.Runtime;

namespace Engine.Extensions;

public interface IDeviceInformation
{
    /// <summary>Free bytes where the game keeps its data.</summary>
    long GetAvailableStorageSize();
    string GetOSVersion();
}

/// <summary>Facts for the developers' system monitor.</summary>
public static class DeviceInformation
{
    private sealed class Computer : IDeviceInformation
    {
        public long GetAvailableStorageSize() => Machine.Current.FreeSpaceAt(Folders.Current.Data);
        public string GetOSVersion() => DeviceInfo.OsInfo;
    }

    private static readonly IDeviceInformation device = new Computer();

    public static long AvailableStorageSize => device.GetAvailableStorageSize();
    public static string OSVersion => device.GetOSVersion();
}
