/*
 * Adds fixed values, the staging addresses and the first filling of the version keys.
 */
using static ONYR.Config.Const.VersionDataConst;

namespace ONYR.Config;

public static partial class OnyrSetting
{
    public const int RETRY_LIMIT_COUNT_FOR_INGAME = RETRY_LIMIT_COUNT;

    /// <summary>Seconds after which a press is a hold.</summary>
    public const float HOLD_PRESS_TIME = 0.5f;
    public const float HALF_MUL = 0.5f;
    public static readonly Colour TEXT_COLOR_WHITE = new(1, 0.99f, 0.96f);

    /// <summary>
    /// Worked out at each use. Without a setting of its own, staging is the production server.
    /// </summary>
    public static string STAGING_GAME_SERVER_URL => Setting.Address("ONYR_STAGING_GAME_SERVER_URL", PRODUCT_GAME_SERVER_URL);

    public static string STAGING_STATIC_SERVER_URL =>
        Setting.Address("ONYR_STAGING_STATIC_SERVER_URL", STAGING_GAME_SERVER_URL + "/static/");
}

public static partial class VersionDataSetting
{
    public static void MakeVersionPrefsKey()
    {
        // Only a missing key gets the empty text, so stored versions survive. Afterwards
        // HasVersionKey is true even if no version is known.
        foreach (var key in new[] { ASSET_BUNDLE_VERSION_KEY, CPK_VERSION_KEY })
            if (!PreferenceStore.Current.Has(key)) PreferenceStore.Current.Set(key, "");
    }
}
