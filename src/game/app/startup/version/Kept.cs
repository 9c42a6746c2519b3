namespace ONYR.Common;

public static partial class AppVersionCheck
{
    public static string GetAppVersionName_iOS() => DeviceInfo.BundleVersion;
}

public static partial class ForceUpdateConst
{
    /// <summary>The stores' own front pages, for versions that no store has yet.</summary>
    public static string DEBUG_ANDROID_APP_UPDATE_PAGE_URL => Setting.Address("ONYR_STORE_FRONT_URL_ANDROID", OnyrSetting.STORE_URL_EDITOR);

    public static string DEBUG_IOS_APP_UPDATE_PAGE_URL => Setting.Address("ONYR_STORE_FRONT_URL_IOS", OnyrSetting.STORE_URL_EDITOR);
}
