/*
 * Answers questions about the device through an IDeviceInformation held per world. The static
 * members forward to it and store no answer, so each read of the free space measures the data
 * folder again.
 */
namespace Engine.Extensions;

public interface IDeviceInformation
{
    /// <summary>Free bytes where the game keeps its data.</summary>
    long GetAvailableStorageSize();
    string GetOSVersion();
}

internal sealed class DeviceInformationForDesktop : IDeviceInformation
{
    public long GetAvailableStorageSize() => Machine.Current.FreeSpaceAt(Folders.Current.Data);
    public string GetOSVersion() => DeviceInfo.OsInfo;
}

/// <summary>Facts for the developers' system monitor.</summary>
public static partial class DeviceInformation
{
    [PerWorld] private static partial IDeviceInformation? Held { get; set; }

    /// <summary>
    /// Builds the desktop implementation at the first question and reuses it until Held is cleared.
    /// </summary>
    private static IDeviceInformation Device => Held ??= new DeviceInformationForDesktop();

    public static long AvailableStorageSize => Device.GetAvailableStorageSize();
}
