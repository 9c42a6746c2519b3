namespace ONYR.Common;

/// <summary>The store pages from which players get the newest version.</summary>
public static partial class ForceUpdateConst
{
    public static string ANDROID_APP_UPDATE_PAGE_URL => OnyrSetting.STORE_URL_ANDROID;
    public static string IOS_APP_UPDATE_PAGE_URL => OnyrSetting.STORE_URL_IOS;

    /// <summary>The page for this device.</summary>
    public static string APP_UPDATE_PAGE_URL => DeviceInfo.PlatformTypePath switch
    {
        nameof(PlatformType.Android) => ANDROID_APP_UPDATE_PAGE_URL,
        nameof(PlatformType.iOS) => IOS_APP_UPDATE_PAGE_URL,
        _ => OnyrSetting.STORE_URL_EDITOR,
    };
}
