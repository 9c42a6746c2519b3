/*
 * Gives other code the developer's choices through static methods, from CustomPlayerPrefs and
 * DeveloperSettings, without a page being open. A server that was never chosen falls back to the
 * entry DEFAULT_SERVER_NAME of its list. An address passes through Chosen, CreateURL and Resolve
 * in that order. ApplyServers writes the results into the settings and checks the two addresses.
 */
namespace ONYR.AppDebug.Menu;

// The choices as other code reads them.
public sealed partial class BootStrapDebugMenu
{
    public const int DUMMY_USER_ID_LENGTH = 9, DEFAULT_DUMMY_USER_ID = 0, DUMMY_ROOM_ID_MAX_LENGTH = 5, DEFAULT_DUMMY_ROOM_ID = 12345;
    public const string DEFAULT_SERVER_NAME = "Plovak本番", SETTING_LIST_RELATIVE_PATH = "Settings/Bootstrap/";
    public const string ApiKey = "ApiServerUrl", AssetKey = "AssetServerUrl";

    /// <summary>
    /// Realtime needs two names, as its preference key differs from the name of its list. For the
    /// others one name serves as both.
    /// </summary>
    private const string StartSceneKey = "StartScene", RealtimeKey = "RealtimeCloudAppID", RealtimeList = "RealtimeAppID";
    private const string RoomKey = "DummyRoomId", RemoteMasterKey = "MasterRemoteDirectAccess";

    /// <summary>Stands in an address for the server that the program was started with, whose port differs from run to run.</summary>
    private const string OwnServer = "{local}";

    /// <summary>
    /// The preference holds a key of the list, not the scene. Without a choice the key is "Title",
    /// and a key that the list lacks gives "TitleScene".
    /// </summary>
    public static string GetStartSceneName() =>
        LoadList(StartSceneKey).GetValueOrDefault(CustomPlayerPrefs.GetString(StartSceneKey, "Title"), "TitleScene");

    public static string GetApiServerUrl() => Resolve(CreateURL(Chosen(ApiKey, ApiKey)));
    public static string GetAssetServerUrl() => Resolve(CreateURL(Chosen(AssetKey, AssetKey)));
    public static string GetRealtimeServerAppID() => Chosen(RealtimeKey, RealtimeList);
    public static long GetUserId() => UserContext.IsInstalledUser ? UserContext.UserId : 0;
    public static long GetDummyUserId() => DeveloperSettings.DummyUserId;
    public static int GetDummyRoomId() => CustomPlayerPrefs.GetInt(RoomKey, DEFAULT_DUMMY_ROOM_ID);
    public static bool IsAssetBundleDirectAccess() =>
        CustomPlayerPrefs.GetBool(NovelTestPlaybackDebugMenu.ASSETBUNDLE_DIRECT_ACCESS_KEY);
    public static bool IsMasterRemoteDirectAccess() => CustomPlayerPrefs.GetBool(RemoteMasterKey);
    public static bool IsApiJsonMode() => DeveloperSettings.IsApiJsonMode;
    /// <summary>
    /// A substitute user id turns encryption off, whatever the switch says.
    /// </summary>
    public static bool IsApiCryptMode() => GetDummyUserId() == DEFAULT_DUMMY_USER_ID && DeveloperSettings.IsApiCryptMode;
    public static bool IsForceNoticeDisplay() => DeveloperSettings.IsForceNoticeDisplay;
    public static bool IsBootTop() => NavigationHelper.CompareScene(SceneType.BOOT_STRAP_SCENE);

    /// <summary>
    /// Only the exact word is replaced, by the folder of shipped files with a slash behind it.
    /// Other text passes unchanged.
    /// </summary>
    public static string CreateURL(string text) => text == "StreamingAsset" ? Folders.Current.Shipped + "/" : text;
    /// <summary>
    /// "{local}/static/" becomes the own server's address followed by "/static/". An address
    /// without the mark stays as it is.
    /// </summary>
    public static string Resolve(string address) => address.Replace(OwnServer, DeveloperRun.Current.OwnServerUrl);

    /// <summary>
    /// A list that can't be had becomes an empty one, so callers look up without a null check.
    /// </summary>
    public static OrderedDictionary<string, string> LoadList(string name) =>
        DebugResources.LoadDictionary(SETTING_LIST_RELATIVE_PATH + name, '@') ?? [];

    /// <summary>The next start-up talks to the chosen servers. One that the game would refuse is told of, and the own one taken.</summary>
    public static void ApplyServers()
    {
        Choose(OnyrSetting.GameServerSetting, GetApiServerUrl(), Resolve(OwnServer));
        Choose("ONYR_STATIC_SERVER_URL", GetAssetServerUrl(), Resolve(OwnServer + "/static/"));
        Setting.Set("ONYR_REALTIME_APP_ID", GetRealtimeServerAppID());

        // The address is stored first, because Setting.Address checks the setting by its name. An
        // InvalidOperationException means that it was refused; the error is logged and the own
        // server's address takes its place.
        static void Choose(string setting, string address, string own)
        {
            Setting.Set(setting, address);
            try { Setting.Address(setting, own); }
            catch (InvalidOperationException e)
            {
                Debug.LogError($"{address}: {e.Message}");
                Setting.Set(setting, own);
            }
        }
    }

    /// <summary>
    /// What is saved is the address or app ID itself, not the server's name, so a later change to
    /// the list doesn't reach a choice already made.
    /// </summary>
    private static string Chosen(string key, string list) =>
        CustomPlayerPrefs.GetString(key, LoadList(list).GetValueOrDefault(DEFAULT_SERVER_NAME, ""));
}
