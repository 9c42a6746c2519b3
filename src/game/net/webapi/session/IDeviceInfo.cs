namespace Plovak.Brova.Client.Runtime.Device;

/// <summary>The facts of one kind of device.</summary>
public interface IDeviceInfo
{
    PlatformType PlatformType { get; }
    StoreType StoreType { get; }

    /// <summary>In bytes.</summary>
    long AvailableStorageSize { get; }
    string DeviceModel { get; }

    /// <summary>The system's name, "OS" and its version.</summary>
    string OsInfo { get; }
    string BundleVersion { get; }
    bool IsSupportASTCFormat { get; }
    bool IsGreaterThanVersion(int version);
}
