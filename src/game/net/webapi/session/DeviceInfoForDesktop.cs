using System.Runtime.InteropServices;

namespace Plovak.Brova.Client.Runtime.Device;

/// <summary>A personal computer. It tells nothing that would identify its owner.</summary>
internal sealed class DeviceInfoForDesktop : IDeviceInfo
{
    public PlatformType PlatformType => PlatformType.StandAlone;
    public StoreType StoreType => StoreType.Other;
    public long AvailableStorageSize => Machine.Current.FreeSpaceAt(Folders.Current.Cache);
    public string DeviceModel { get; } = $"PC {RuntimeInformation.OSArchitecture}";
    public string OsInfo { get; } = $"{Environment.OSVersion.Platform} OS {Environment.OSVersion.Version}";
    public string BundleVersion { get; } = typeof(DeviceInfoForDesktop).Assembly.GetName().Version!.ToString(3);
    public bool IsSupportASTCFormat => false;

    /// <summary>Asks for a level of the phone's system, which a computer has none of.</summary>
    public bool IsGreaterThanVersion(int version) => false;
}
