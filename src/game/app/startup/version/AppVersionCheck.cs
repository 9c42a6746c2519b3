namespace ONYR.Common;

/// <summary>Knows the installed version of the application, by its name.</summary>
public static partial class AppVersionCheck
{
    public static string GetAppVersion()
    {
        var version = DeviceInfo.BundleVersion;
        Debug.Log("VersionName : " + version);
        return version;
    }
}
