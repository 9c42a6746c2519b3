namespace ONYR.Common;

/// <summary>Finds out whether the store is reviewing this version, which then talks to servers of its own.</summary>
public static class ChangeConnectionManager
{
    public const int TIME_OUT_SECONDS = 10;

    /// <summary>A file that is only there during the review.</summary>
    public static string CHECK_FILE_ACCESS_URL => OnyrSetting.STATUS_FILE_URL + "store_review/" + DeviceInfo.BundleVersion;

    public static IEnumerator CheckEnvironmentAsync() =>
        new WebRequest(TIME_OUT_SECONDS)
            .GetAsync(CHECK_FILE_ACCESS_URL, null, _ => OnyrSetting.isPetition = true, _ => OnyrSetting.isPetition = false);
}
