namespace ONYR.Common;

/// <summary>The store pages from which players get the newest version.</summary>
public static class ForceUpdateConst
{
    public static string ANDROID_APP_UPDATE_PAGE_URL => OnyrSetting.STORE_URL_ANDROID;
    public static string IOS_APP_UPDATE_PAGE_URL => OnyrSetting.STORE_URL_IOS;

    /// <summary>The stores' own front pages, for versions that no store has yet.</summary>
    public static string DEBUG_ANDROID_APP_UPDATE_PAGE_URL => Setting.Address("ONYR_STORE_FRONT_URL_ANDROID", OnyrSetting.STORE_URL_EDITOR);
    public static string DEBUG_IOS_APP_UPDATE_PAGE_URL => Setting.Address("ONYR_STORE_FRONT_URL_IOS", OnyrSetting.STORE_URL_EDITOR);

    /// <summary>The page for this device.</summary>
    public static string APP_UPDATE_PAGE_URL => DeviceInfo.PlatformTypePath switch
    {
        nameof(PlatformType.Android) => ANDROID_APP_UPDATE_PAGE_URL,
        nameof(PlatformType.iOS) => IOS_APP_UPDATE_PAGE_URL,
        _ => OnyrSetting.STORE_URL_EDITOR,
    };
}
