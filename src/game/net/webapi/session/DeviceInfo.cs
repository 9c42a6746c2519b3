using Plovak.Brova.Client.Runtime.Device;

namespace Plovak.Brova.Client.Runtime;

public enum PlatformType { Android = 1, iOS = 2, StandAlone = 99 }

public enum StoreType { GooglePlay = 1, AppStore = 2, Other = 99 }

/// <summary>What the server is told about the device.</summary>
public static partial class DeviceInfo
{
    private static readonly IDeviceInfo device = new DeviceInfoForDesktop();

    /// <summary>The platform's number as text.</summary>
    public static string PlatformType => device.PlatformType.ToString("D");

    /// <summary>The platform's name, a folder of the content server.</summary>
    public static string PlatformTypePath => device.PlatformType.ToString();
    public static int StoreType => (int)device.StoreType;

    /// <summary>Free megabytes where caches are kept.</summary>
    public static long AvailableStorageSize => device.AvailableStorageSize / (1024 * 1024);
    public static string DeviceModel => device.DeviceModel;
    public static string OsInfo => VersionOf(device.OsInfo);
    public static string BundleVersion => device.BundleVersion;
    public static bool IsSupportASTCFormat => device.IsSupportASTCFormat;

    /// <summary>The version in a system's own description, which names the system, "OS" and the version.</summary>
    internal static string VersionOf(string osText)
    {
        var words = osText.Split(' ');
        if (words.Length == 2) Debug.LogWarning("サポートしていないOS情報フォーマットが確認されました。");
        return words.Length >= 3 ? words[2] : words[0];
    }
}
