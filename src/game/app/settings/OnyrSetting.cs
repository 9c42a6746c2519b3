using System.Text;

namespace ONYR.Config;

/// <summary>The application's fixed settings. What differs from one installation to another comes from the environment.</summary>
public static partial class OnyrSetting
{
    /// <summary>Names the setting with the game server's address.</summary>
    public const string GameServerSetting = "ONYR_GAME_SERVER_URL";

    /// <summary>Names the setting with the folder of the files that tell the service's state.</summary>
    public const string StatusSetting = "ONYR_STATUS_FILE_URL";

    /// <summary>Name the settings with the addresses of content, the last for a version under review.</summary>
    public static readonly IReadOnlyList<string> ContentSettings = ["ONYR_STATIC_SERVER_URL", "ONYR_REVIEW_STATIC_SERVER_URL"];

    public const int CONNECT_TIMEOUT_SECONDS = 20;
    public const int AUTO_RETRY_COUNT = 3;

    /// <summary>How often the player may try again before only the title is left.</summary>
    public const int RETRY_LIMIT_COUNT = 3;

    public const int INIT_FPS = 60;
    public const float DEFAULT_SOUND_VOLUME = 0.6f;
    public const int MAX_OBJECT_POOL_SIZE = 1000;

    /// <summary>Links that begin so open the game, for invitations to raids.</summary>
    public const string URL_SCHEME = "plovakonyrapp";

    /// <summary>This version is under review by the store, and so talks to the review servers.</summary>
    [PerWorld] public static partial bool isPetition { get; set; }

    /// <summary>The only content that a guest's game gets, since it came with it. None where newer content can be fetched.</summary>
    [PerWorld] public static partial string? OnlyContentVersion { get; set; }

    public static string PRODUCT_GAME_SERVER_URL => Setting.Address(GameServerSetting, "http://127.0.0.1:5400");
    public static string CERTIFICATION_GAME_SERVER_URL => Setting.Address("ONYR_REVIEW_GAME_SERVER_URL", PRODUCT_GAME_SERVER_URL);

    public static string PRODUCT_STATIC_SERVER_URL => Setting.Address(ContentSettings[0], PRODUCT_GAME_SERVER_URL + "/static/");
    public static string CERTIFICATION_STATIC_SERVER_URL =>
        Setting.Address(ContentSettings[1], CERTIFICATION_GAME_SERVER_URL + "/static/");

    /// <summary>The folder whose files tell the state of the service, apart from its servers.</summary>
    public static string STATUS_FILE_URL => Setting.Address(StatusSetting, PRODUCT_STATIC_SERVER_URL + "status/");

    /// <summary>Where each start of the game is reported.</summary>
    public static string LOG_SERVICE_URL => Setting.Address("ONYR_LOG_SERVICE_URL", PRODUCT_GAME_SERVER_URL + "/log/api/");

    /// <summary>Signs what the web API tells in headers: 4 lower-case letters.</summary>
    public static string JSON_WEB_TOKEN_ENCODE_KEY => Setting.Get("ONYR_WEB_TOKEN_KEY", "onyr");

    /// <summary>Encrypts what is said before the player has a key: 32 ASCII characters.</summary>
    public static byte[] COMMON_CRYPTO_KEY =>
        Encoding.UTF8.GetBytes(Setting.Get("ONYR_COMMON_CRYPTO_KEY", "a-key-for-the-local-server-only!"));

    /// <summary>Names purchases in the ad measurement.</summary>
    public static int PURCHASE_POINT_ID => int.Parse(Setting.Get("ONYR_PURCHASE_POINT_ID", "1"));

    /// <summary>The public half of the store's key: Base64 of an RSA key. None with the local server, which sells by itself.</summary>
    public static string STORE_PUBLIC_KEY => Setting.Get("ONYR_STORE_PUBLIC_KEY", "");

    // Pages for the player's own browser
    private static string SiteUrl => Setting.Address("ONYR_SITE_URL", PRODUCT_STATIC_SERVER_URL + "site/");
    public static string OFFICIAL_SITE_URL => Setting.Address("ONYR_OFFICIAL_SITE_URL", SiteUrl + "official.html");
    public static string OFFICIAL_TWITTER_URL => Setting.Address("ONYR_OFFICIAL_SOCIAL_URL", SiteUrl + "social.html");
    public static string STORE_URL_EDITOR => Setting.Address("ONYR_STORE_URL", SiteUrl + "store.html");
    public static string STORE_URL_ANDROID => Setting.Address("ONYR_STORE_URL_ANDROID", STORE_URL_EDITOR);
    public static string STORE_URL_IOS => Setting.Address("ONYR_STORE_URL_IOS", STORE_URL_EDITOR);

    public static string GetGameServerURL() => isPetition ? CERTIFICATION_GAME_SERVER_URL : PRODUCT_GAME_SERVER_URL;
    public static string GetStaticServerURL() => isPetition ? CERTIFICATION_STATIC_SERVER_URL : PRODUCT_STATIC_SERVER_URL;

    /// <summary>Which application of the room service the client belongs to.</summary>
    public static string GetRealtimeAppId() => isPetition
        ? Setting.Get("ONYR_REVIEW_REALTIME_APP_ID", "6f1c0f0e-3d0a-4a86-9d3e-6f0b5a6c1d02")
        : Setting.Get("ONYR_REALTIME_APP_ID", "6f1c0f0e-3d0a-4a86-9d3e-6f0b5a6c1d01");

    // Pages that the web view shows, by their paths on the game server

    public enum WebViewDisplayTarget { SERVER_DEBUG_MENU, NOTIFICATION, CONTACT, HELP, MAINTENANCE }

    /// <summary>Single pages of the help.</summary>
    public enum HelpDetailId { TERMS_OF_USE = 640 }

    public const string WEB_VIEW_SERVER_DEBUG_MENU_URL = "/debug/top";
    public const string WEB_VIEW_NOTIFICATION_URL = "/announce/get_announce_list";
    public const string WEB_VIEW_CONTACT_URL = "/contact/top";
    public const string WEB_VIEW_HELP_URL = "/menu/get_help_category_list";
    public const string WEB_VIEW_MAINTENANCE_URL = "/maintenance/get_maintenance_info";

    public static readonly IReadOnlyDictionary<WebViewDisplayTarget, string> displayTargetUrlDict =
        new Dictionary<WebViewDisplayTarget, string>
        {
            [WebViewDisplayTarget.SERVER_DEBUG_MENU] = WEB_VIEW_SERVER_DEBUG_MENU_URL,
            [WebViewDisplayTarget.NOTIFICATION] = WEB_VIEW_NOTIFICATION_URL,
            [WebViewDisplayTarget.CONTACT] = WEB_VIEW_CONTACT_URL,
            [WebViewDisplayTarget.HELP] = WEB_VIEW_HELP_URL,
            [WebViewDisplayTarget.MAINTENANCE] = WEB_VIEW_MAINTENANCE_URL,
        };

    /// <summary>A message of a page that asks for a link to be opened outside of the game.</summary>
    public const string EXTERNAL_BROWSER_OPEN_PARAMETER = "browser";

    /// <summary>A message of a page that tells how it fared.</summary>
    public const string WEBVIEW_MESSAGE_TARGET_PATH = "message";
    public const string WEBVIEW_MESSAGE_STATUS_CODE_KEY = "status_code";
    public const string WEBVIEW_PARAMETER_NAME_HELP_ID = "help_id";

    // Menus

    /// <summary>From one call for the home screen's news to the next.</summary>
    public static readonly TimeSpan HOME_API_CALL_TIME_SPAN = TimeSpan.FromMinutes(1);

    public static readonly Colour TEXT_COLOR_BLACK = new(0.15f, 0.1f, 0.03f);

    /// <summary>Of a price that is too high.</summary>
    public static readonly Colour TEXT_COLOR_RED = new(0.8f, 0.1f, 0.1f);
    public static readonly Colour ICON_INVALID_COLOR = new(0.27f, 0.31f, 0.39f);
    public static readonly Colour ICON_UNAVAILABLE_COLOR = new(0.5f, 0.5f, 0.5f);
}
