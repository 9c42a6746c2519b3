/*
 * Draws the developer's settings as sub-pages: OnDebugGUI shows the present choices, then
 * DrawSubPage the current page, and setting guiSelect to null leads back to the top one. Choices
 * go to CustomPlayerPrefs as they are made, while Init loads the lists and copies the saved
 * choices into fields. The chosen API and asset addresses are handed to ServerContext and the
 * sound archive in Destroyed. The clearing buttons work on the caches directly, and a user reset
 * runs as a routine that isResetting guards.
 */
using ONYR.Data.Ini;

namespace ONYR.AppDebug.Menu;

/// <summary>
/// A developer's settings: start scene, servers, modes of the web API and substitute ids, and the ways to reset a player.
/// </summary>
public sealed partial class BootStrapDebugMenu : SubPagedDebugMenu
{
    private const string SoundRoom = "オーディオルーム";

    /// <summary>
    /// Each list leads from the name shown to the value used: a scene, an address or an app ID.
    /// </summary>
    private OrderedDictionary<string, string> startSceneDict = [], apiServerUrlList = [], assetServerUrlList = [],
        realtimeCloudAppIDList = [];

    /// <summary>The chosen scene's key in its list, but the chosen servers' addresses themselves.</summary>
    private string startSceneName = "", apiServerUrlName = "", assetServerUrlName = "";
    /// <summary>
    /// A copy for the label, so it has to be renewed when the account changes. It is 0 without an
    /// installed user.
    /// </summary>
    private long userId;
    private DebugLogLevel debugLogLevel;
    private GUIStyle? sliderStyle, thumbStyle;
    /// <summary>
    /// True while a reset is under way, so that a second press doesn't start another beside it.
    /// </summary>
    private bool isResetting;

    /// <summary>Blank space above the page.</summary>
    [Authored] public float DrawOffsetHeight { get; set; }

    protected override void Created()
    {
        base.Created();
        // The slider starts from the level in force, so opening the log page changes nothing by
        // itself.
        debugLogLevel = Debug.LogLevel;
        Init();
    }

    protected override void Destroyed()
    {
        // The fields may still hold the mark for the own server, so they are resolved here, at the
        // moment of use. Save comes last and keeps the choices that the sub-pages set without
        // saving.
        ServerContext.ApiServerUrl = Resolve(CreateURL(apiServerUrlName));
        OnyrSoundArchive.SetServerUrl(Resolve(CreateURL(assetServerUrlName)));
        OnyrSoundArchive.SetDownloadListServerUrl(Resolve(CreateURL(assetServerUrlName)));
        CustomPlayerPrefs.Save();
    }

    /// <summary>
    /// Runs at creation and again after the caches or the preferences are cleared, so that the
    /// fields match what is stored then. Tool scenes that the list lacks are added under their own
    /// names, except the boot scene, and TryAdd leaves an entry alone whose key is already taken.
    /// </summary>
    public void Init()
    {
        (startSceneDict, apiServerUrlList) = (LoadList(StartSceneKey), LoadList(ApiKey));
        (assetServerUrlList, realtimeCloudAppIDList) = (LoadList(AssetKey), LoadList(RealtimeList));
        // Scenes that the list doesn't know yet go by their own names.
        foreach (var scene in DeveloperRun.ToolScenes(World.State<Authoring>().Folder!).Except(startSceneDict.Values).ToList())
            if (scene != NavigationHelper.ToSceneName(SceneType.BOOT_STRAP_SCENE)) startSceneDict.TryAdd(scene, scene);
        startSceneName = CustomPlayerPrefs.GetString(StartSceneKey, "Title");
        (apiServerUrlName, assetServerUrlName) = (CreateURL(Chosen(ApiKey, ApiKey)), CreateURL(Chosen(AssetKey, AssetKey)));
        userId = GetUserId();
    }

    /// <summary>The scene that the developer has chosen.</summary>
    public string StartScene => startSceneDict.GetValueOrDefault(startSceneName) ?? GetStartSceneName();

    public override void OnDebugGUI()
    {
        GUIHelper.Space(DrawOffsetHeight);
        GUIHelper.Label("開始シーン : " + StartScene, SCENE_LABEL_SIZE);
        // The field keeps the address as chosen, so it is resolved for display only.
        GUIHelper.Label("APIサーバーURL : " + Resolve(apiServerUrlName), LABEL_SIZE);
        GUIHelper.Label("アセットサーバーURL : " + Resolve(assetServerUrlName), LABEL_SIZE);
        GUIHelper.Label("ユーザーID: " + userId, LABEL_SIZE);
        GUIHelper.Label("偽装ユーザーID: " + GetDummyUserId(), LABEL_SIZE);
        GUIHelper.Label("※0の場合通常認証,0以外の場合ユーザ擬装して認証・アクセストークン確認処理をスキップします", LABEL_SIZE, isNewLine: true);
        GUIHelper.Label("偽装ルームID: " + GetDummyRoomId(), LABEL_SIZE);
        GUIHelper.Space(VERTICAL_SPACE);
        DrawSubPage();
    }

    protected override void OnDrawTop()
    {
        PageButton("開始シーンの選択", OnDrawStartScene);
        using (GUI.Horizontal())
        {
            // The lambda is needed to pass the field by ref. A choice made on that page can then
            // show in the label above at once, and Destroyed hands it on.
            PageButton("APIサーバーの選択", () => OnDrawServer("APIサーバーURL一覧", apiServerUrlList, ApiKey, ref apiServerUrlName));
            PageButton("アセットサーバーの選択", () => OnDrawServer("アセットサーバーURL一覧", assetServerUrlList, AssetKey, ref assetServerUrlName));
        }
        using (SpacedRow())
        {
            PageButton("詳細設定", OnDrawAdvanced);
            PageButton("ユーザー偽装", OnDrawDummyUser);
        }
        using (SpacedRow()) PageButton("ルーム偽装", OnDrawDummyRoom);
        using (SpacedRow())
        {
            PageButton("ユーザーリセット", () => OnDrawConfirm("ユーザーリセットを行います。", ExecuteUserReset));
            PageButton("キャッシュクリア", () => OnDrawConfirm("キャッシュのクリアを行います。", () =>
            {
                // Init must follow the clearing, so that it reads what is left rather than what
                // was there before.
                ClearCache();
                guiSelect = null;
                Init();
            }));
        }
        using (SpacedRow())
        {
            PageButton("Realtimeサーバーの選択", OnDrawRealtime);
            // A type without a label gives null, which leaves the end of the caption blank instead
            // of throwing.
            var source = SoundDebugMenu.SOUND_LOAD_PATH_LABELS.ElementAtOrDefault((int)SoundDebugMenu.GetResourceLoadPathType());
            if (Category($"{SoundRoom}\n(サウンドデバッグ)\n現在の設定:{source}")) OpenSoundRoom();
        }
        using (SpacedRow())
        {
            Switch("お知らせ強制表示 : ", DeveloperSettings.ForceNoticeDisplayKey, IsForceNoticeDisplay());
            Switch("マスターリモート直接参照 : ", RemoteMasterKey, IsMasterRemoteDirectAccess());
        }
        // The running game ends, not the program: it begins anew with its first loading.
        if (IsBootTop() || !Category("アプリケーションの終了")) return;
        // Reached only by a press outside the boot scene. Within it, the left side of || returns
        // first and the button isn't even drawn.
        NavigationHelper.GoToScene(SceneType.APP_FIRST_LOADING_SCENE, SceneParameterBase.DefaultParam);
        if (ServerContext.Validation()) ServerContext.Instance.ReleaseDatabase();
        DebugMenu.Instance.Close();
    }

    private void OnDrawStartScene()
    {
        // The key is saved, not the scene, and StartScene looks it up in the list. Null means that
        // nothing was picked in this pass.
        if (OnDrawSelect("開始シーン一覧:", startSceneDict) is { } key) CustomPlayerPrefs.SetString(StartSceneKey, startSceneName = key);
        OnDrawReturn();
    }

    private void OnDrawRealtime()
    {
        if (OnDrawSelect("Realtime接続先一覧:", realtimeCloudAppIDList) is { } name)
        {
            // Here the value is saved, not its name, since GetRealtimeServerAppID reads the ID
            // directly. The running session gets it in the same step.
            CustomPlayerPrefs.SetString(RealtimeKey, RealtimeNetwork.Session.AppId = realtimeCloudAppIDList[name]);
            Debug.Log("■REALTIME SERVER=" + name);
        }
        OnDrawReturn();
    }

    private void OnDrawAdvanced()
    {
        using (GUI.Horizontal())
        {
            Switch("APIJsonモード : ", DeveloperSettings.ApiJsonModeKey, IsApiJsonMode());
            // Takes the raw switch, not IsApiCryptMode(), which is false whenever a substitute id
            // is set. Switch stores the opposite of what it gets, so with that method each press
            // would then store true and the switch could never be turned off.
            Switch("API暗号化 : ", DeveloperSettings.ApiCryptModeKey, DeveloperSettings.IsApiCryptMode);
        }
        using (GUI.Horizontal())
        {
            if (Category("アセットバンドルのクリア")) ClearAssetBundleCache();
            if (Category("CPKファイルのクリア")) DebugCaches.ClearSounds(keepsStartup: false);
        }
        using (GUI.Horizontal())
        {
            if (Category("データベースのリセット"))
            {
                // In the boot scene, or without a ServerContext, the static way deletes the
                // database's cache. Otherwise the running instance resets its own database.
                if (IsBootTop() || !ServerContext.Validation()) ServerContext.DeleteDatabaseCache();
                else ServerContext.Instance.ResetDatabase();
            }
            if (Category("iniデータのクリア")) IniDataLoader.ClearCache();
        }
        using (GUI.Horizontal())
        {
            if (Category("PlayerPrefsのクリア"))
            {
                // Both stores are emptied, the general one and CustomPlayerPrefs, and the account
                // is forgotten with them. Init runs last, so the fields fall back to the defaults
                // instead of showing deleted choices.
                PreferenceStore.Current.DeleteAll();
                DebugCaches.ForgetAccount();
                CustomPlayerPrefs.DeleteAll();
                CustomPlayerPrefs.Save();
                Init();
            }
            PageButton("ユーザー情報削除", () => OnDrawConfirm("ユーザー情報削除を行います。", ExecuteUserCacheReset));
        }
        PageButton("ログの設定", OnDrawLog);
        OnDrawReturn();
    }

    private void OnDrawLog()
    {
        GUIHelper.Label("全体ログ表示設定", TITLE_LABEL_SIZE);
        GUIHelper.Label("ログレベル：" + debugLogLevel, TITLE_LABEL_SIZE);
        // The slider gives a fraction and rounding finds the nearest level: 2.4 gives 2 and 2.6
        // gives 3. A plain cast would cut 2.6 down to 2.
        debugLogLevel = (DebugLogLevel)MathF.Round(GUIHelper.HorizontalSlider((int)debugLogLevel, 0, (int)DebugLogLevel.All,
            HORIZONTAL_SLIDER_SIZE, HORIZONTAL_SLIDER_THUMBNAIL_SIZE, ref sliderStyle, ref thumbStyle));
        // Stores and applies the level only in a pass with a change, not in every pass that draws
        // the page.
        if (GUI.Changed)
        {
            SetLogSettingSaveData();
            CustomPlayerPrefs.Save();
            Debug.LogLevel = debugLogLevel;
        }
        // This page is opened from the advanced settings, so it returns there and not to the top.
        OnDrawReturn(OnDrawAdvanced);
    }

    private void OnDrawDummyUser()
    {
        GUIHelper.Label("偽装ユーザーID: ", LABEL_SIZE);
        // The field shows the stored id in each pass, so an edit is filled up with zeros at once:
        // "12" is stored and shown as 120000000. An emptied field becomes 0, which is the normal
        // login. Text that isn't a number leaves the id as it was.
        var text = GUIHelper.TextField($"{GetDummyUserId()}", DUMMY_USER_ID_LENGTH, TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE);
        // Ids always have that many digits.
        if (GUI.Changed && long.TryParse(text.PadRight(DUMMY_USER_ID_LENGTH, '0'), out var id)) DeveloperSettings.DummyUserId = id;
        OnDrawReturn();
    }

    private void OnDrawDummyRoom()
    {
        GUIHelper.Label("偽装ルームID: ", LABEL_SIZE);
        // No zeros are added here: "123" is stored as 123. An emptied field can't be parsed, so
        // the old id stays and shows again in the next pass.
        var text = GUIHelper.TextField($"{GetDummyRoomId()}", DUMMY_ROOM_ID_MAX_LENGTH, TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE);
        if (GUI.Changed && int.TryParse(text, out var id)) CustomPlayerPrefs.SetInt(RoomKey, id);
        GUIHelper.Label("BigBattleMatchingAPIがモックモードの場合のみ有効となります。", LABEL_SIZE);
        OnDrawReturn();
    }

    /// <summary>
    /// Takes the level from the slider's field, not from Debug.LogLevel, and leaves the saving to
    /// the caller.
    /// </summary>
    public void SetLogSettingSaveData() => CustomPlayerPrefs.SetInt(Debug.DEBUG_LOG_LEVEL_KEY, (int)debugLogLevel);

    public static void ClearAssetBundleCache()
    {
        AssetBundleManager.DeleteAllCachedDownloadInfo();
        // The log line depends on the result, so its absence means that the packages weren't
        // reported as cleared.
        if (DebugCaches.ClearPackages()) Debug.Log("clear asset bundle cache success!!");
    }

    /// <summary>The account and the preference file stay.</summary>
    public static void ClearCache()
    {
        ClearAssetBundleCache();
        DebugCaches.ClearTables();
        DebugCaches.ClearSounds(keepsStartup: false);
        SortSettingController.DeleteAllSettingData();
        DebugCaches.ClearStoreButAccount();
        DebugCaches.ClearChats();
    }

    /// <summary>Points the web API at the chosen server, without the game's handling of failures.</summary>
    public static void SetupApiSettings()
    {
        // The assignment within the argument gives ServerContext the same address as the web API,
        // so the two can't differ. With a substitute id, IsApiCryptMode() is false and encryption
        // is off for these requests.
        WebApiSettings.Setup(ServerContext.ApiServerUrl = GetApiServerUrl(), OnyrSetting.COMMON_CRYPTO_KEY,
            OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY,
            IsApiJsonMode(), IsApiCryptMode(), GetDummyUserId(), OnyrSetting.AUTO_RETRY_COUNT, OnyrSetting.CONNECT_TIMEOUT_SECONDS);
        // Comes after Setup, so that the instance is initialized with the new settings already in
        // place.
        if (ServerContext.Validation()) ServerContext.Instance.Initialize();
    }

    public void ExecuteUserReset()
    {
        if (!isResetting) StartRoutine(new Task(Reset()));

        IEnumerator Reset()
        {
            var dummyId = CustomPlayerPrefs.GetLong(DeveloperSettings.DummyUserIdKey, DEFAULT_DUMMY_USER_ID);
            // Without a substitute id the user's own one is reset, so it must have been created.
            // The check stands before the first change, so leaving here needs no clean-up.
            if (dummyId == DEFAULT_DUMMY_USER_ID && !UserContext.IsUserIdCreated)
            {
                Debug.LogError("ユーザーIDが作成されていません");
                yield break;
            }
            isResetting = true;
            try
            {
                SetupApiSettings();
                // Only the user's own account gets a new key. With a substitute id encryption is
                // off, so the step is left out.
                if (dummyId == DEFAULT_DUMMY_USER_ID) yield return UserContext.UpdateCryptoKeyAsync();
                var id = dummyId == DEFAULT_DUMMY_USER_ID ? UserContext.UserId : dummyId;
                yield return UserResetProcessor.Instance.StartProcess(id, isOnlyOnce: true).OrFail();
                // Not reached when a step above throws, so the confirmation page then stays open.
                // The finally block still frees the way for another try.
                guiSelect = null;
            }
            finally
            {
                // Cleared on every way out of the try block. Otherwise one failed reset would
                // block all later ones of this page.
                isResetting = false;
                // A running game needs its own settings back.
                if (SystemInitializer.isInitialized && ServerContext.Validation()) SystemInitializer.SetupServerContext();
            }
        }
    }

    /// <summary>
    /// Init isn't called here, so the shown id is set to 0 by hand. The choices of servers and
    /// scene stay.
    /// </summary>
    public void ExecuteUserCacheReset()
    {
        DebugCaches.ForgetAccount();
        (userId, guiSelect) = (0, null);
    }

    private void OpenSoundRoom()
    {
        DebugMenu.Instance.OpenChildMenu(SoundRoom);
        // The page can also be drawn outside the menu. The menu is then opened as well, so that
        // the child page has a place to show.
        if (!IsInMenu) DebugMenu.Instance.Open();
    }

    private static bool Category(string text) => GUIHelper.Button(text, CATEGORY_BUTTON_SIZE);

    /// <summary>
    /// The caption ends in True or False. A press stores the opposite of isOn, so isOn has to be
    /// the value kept under the key, not one worked out from several settings.
    /// </summary>
    private static void Switch(string caption, string key, bool isOn)
    {
        if (Category(caption + isOn)) CustomPlayerPrefs.SetBool(key, !isOn);
    }

    /// <summary>
    /// The space has to come before the group opens, or it would fall within the row. The caller
    /// disposes the returned group with using, which ends the row.
    /// </summary>
    private static GUIGroup SpacedRow()
    {
        GUIHelper.Space(VERTICAL_SPACE);
        return GUI.Horizontal();
    }
}
