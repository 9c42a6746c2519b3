/*
 * Lets a developer choose a story book and the API and asset servers to play it against, and keeps
 * those choices in the preferences. Init loads the fields when the page is created and again after
 * a cache clear, while Destroyed stores the book name. On each GUI pass OnDebugGUI draws the
 * current choices, then the sub-page held in guiSelect, or OnDrawTop when that is null. The top
 * page looks for the books until a list is there, and from then on offers it with a text filter.
 */
using ONYR.Libraries.AssetPathListAutoCreator;

namespace ONYR.AppDebug.Menu;

/// <summary>Picks the book of a story, and the servers to play it against.</summary>
public sealed class NovelTestPlaybackDebugMenu : SubPagedDebugMenu
{
    public const string FILE_PREV_NAME = "onyr_scenario_", AB_FOLDER_END = "_AB", ASSET_EXTENSION = ".yaml";
    public const string DEFAULT_SERVER_NAME = "Plovak開発", LAST_PLAY_SCENARIO_KEY = "LastPlayScenarioKey";
    public const string ASSETBUNDLE_DIRECT_ACCESS_KEY = "AssetBundleDirectAccess";
    /// <summary>
    /// These are the boot menu's own keys, so a server chosen here is stored under the same key as
    /// one chosen there.
    /// </summary>
    public const string API_SERVER_URL_KEY = BootStrapDebugMenu.ApiKey, ASSET_SERVER_URL_KEY = BootStrapDebugMenu.AssetKey;

    private const int SCROLL_SPACE = 5;

    private static readonly Vector2 TEXT_TITLE_LABEL_SIZE = new(400, 30), CONSOLE_SCROLL_BAR_SIZE = new(25, 500);
    private static readonly Vector2 SCROLL_BUTTON_SIZE = new(376, 60), RE_SEARCH_BUTTON_SIZE = new(90, 36);
    private static readonly Rect CONSOLE_RECT = new(5, 650, 400, 450);

    private OrderedDictionary<string, string> apiServerURLDict = [], assetServerURLDict = [];
    /// <summary>
    /// OnDrawServer puts the picked entry's value or the typed text into the two server fields, not
    /// the entry's key.
    /// </summary>
    private string apiServerUrlName = "", assetServerUrlName = "", searchScenarioName = "";
    /// <summary>
    /// Null in scenarioNames means the books have still to be found. displayScenarioNames is the
    /// part of them that passes the last filter.
    /// </summary>
    private string[]? scenarioNames, displayScenarioNames;
    private bool isAssetBundleDirectAccess;
    private Vector2 scrollPosition;

    public string BookName { get; set; } = "";

    /// <summary>The game has still to be set up before a story can play.</summary>
    public bool IsExecuteAppInitializeAsync { get; set; }

    protected override void Created()
    {
        base.Created();
        Init();
    }

    protected override void Destroyed()
    {
        CustomPlayerPrefs.SetString(LAST_PLAY_SCENARIO_KEY, BookName);
        // Writes back the value that the last Init read; no control on this page changes it.
        AssetBundleSetting.IsAssetBundleDirectAccess = isAssetBundleDirectAccess;
        CustomPlayerPrefs.Save();
    }

    /// <summary>
    /// Can run again at any time: it returns to the top page and rereads the preferences. The
    /// server lists must be loaded before Chosen looks up a default in them.
    /// </summary>
    public void Init()
    {
        guiSelect = null;
        (apiServerURLDict, assetServerURLDict) =
            (BootStrapDebugMenu.LoadList(API_SERVER_URL_KEY), BootStrapDebugMenu.LoadList(ASSET_SERVER_URL_KEY));
        // With no book stored, the name starts as the bare prefix, ready for the rest to be typed.
        BookName = CustomPlayerPrefs.GetString(LAST_PLAY_SCENARIO_KEY, FILE_PREV_NAME);
        isAssetBundleDirectAccess = BootStrapDebugMenu.IsAssetBundleDirectAccess();
        (apiServerUrlName, assetServerUrlName) =
            (Chosen(API_SERVER_URL_KEY, apiServerURLDict), Chosen(ASSET_SERVER_URL_KEY, assetServerURLDict));
        // Makes the next draw of the top page search for the books again.
        scenarioNames = null;

        // The stored address wins; without one the list's default server is used, or an empty text
        // if the list lacks that entry.
        static string Chosen(string key, OrderedDictionary<string, string> list) =>
            BootStrapDebugMenu.CreateURL(CustomPlayerPrefs.GetString(key, list.GetValueOrDefault(DEFAULT_SERVER_NAME, "")));
    }

    /// <summary>The list is read from a file, and may come after the page.</summary>
    private void FindBooks()
    {
        // Leaves scenarioNames null while there is no manager, so the next pass tries again. A
        // null name list has the same effect.
        if (AssetPathListAutoCreatorManager.Instance is not AssetPathListAutoCreatorManager manager) return;
        // For example, onyr_scenario_12.yaml becomes onyr_scenario_12, while
        // onyr_scenario_12_AB.yaml is left out. Both fields get the same array, so the list starts
        // unfiltered.
        displayScenarioNames = scenarioNames = manager.GetAssetNameList(FILE_PREV_NAME)?
            .Where(name => name.Contains(FILE_PREV_NAME) && !name.Contains(AB_FOLDER_END)).Select(name => name.Replace(ASSET_EXTENSION, ""))
            .Order(StringComparer.Ordinal).ToArray();
    }

    public override void OnDebugGUI()
    {
        GUIHelper.Label("再生シナリオ名 : " + BookName, LABEL_SIZE);
        GUI.Space(VERTICAL_SPACE);
        GUIHelper.Label("APIサーバーURL : " + BootStrapDebugMenu.Resolve(apiServerUrlName), LABEL_SIZE);
        GUIHelper.Label("アセットサーバーURL : " + BootStrapDebugMenu.Resolve(assetServerUrlName), LABEL_SIZE);
        GUI.Space(VERTICAL_SPACE);
        DrawSubPage();
    }

    protected override void OnDrawTop()
    {
        using (GUI.Horizontal())
        {
            // The lambda runs on later passes and reads the fields then, so it edits this page's
            // own address and sees lists that Init has replaced.
            PageButton("APIサーバーの選択", () => OnDrawServer("APIサーバーURL一覧", apiServerURLDict, API_SERVER_URL_KEY, ref apiServerUrlName));
            PageButton("アセットサーバーの選択 ",
                () => OnDrawServer("アセットサーバーURL一覧", assetServerURLDict, ASSET_SERVER_URL_KEY, ref assetServerUrlName));
        }
        GUI.Space(2 * VERTICAL_SPACE);
        using (GUI.Horizontal())
        {
            PageButton("キャッシュクリア", () => OnDrawConfirm("キャッシュのクリアを行います。", ClearCache));
            PageButton("再生シナリオを直接入力 ", OnDrawBookName);
        }
        GUI.Space(VERTICAL_SPACE);
        // The pass that finds the books doesn't draw them; the list appears on the next one.
        if (scenarioNames is null) FindBooks();
        else OnDrawBookList(scenarioNames);
    }

    private void OnDrawBookList(string[] all)
    {
        GUI.Space(VERTICAL_SPACE);
        GUIHelper.Label("絞り込みたい内容を入力してください", TEXT_TITLE_LABEL_SIZE);
        using (GUI.Horizontal())
        {
            searchScenarioName = GUIHelper.TextField(searchScenarioName, TEXT_FIELD_MAX_LENGTH, TEXT_FIELD_SIZE);
            // Filters the full list and not the last result, so a shorter text brings names back.
            // FindAll makes a new array and leaves the full one untouched. Upper and lower case
            // differ.
            if (GUIHelper.Button("再検索 ", RE_SEARCH_BUTTON_SIZE))
                displayScenarioNames = Array.FindAll(all, name => name.Contains(searchScenarioName));
        }
        GUIHelper.Box("", CONSOLE_RECT);
        using (GUI.Area(GUIHelper.CalcRect(CONSOLE_RECT)))
            scrollPosition = GUIHelper.ScrollView(scrollPosition, CONSOLE_RECT.Size, CONSOLE_SCROLL_BAR_SIZE, null, null, () =>
            {
                // Not null here, since FindBooks sets both arrays together and this method is
                // drawn only once scenarioNames is set.
                foreach (var name in displayScenarioNames!)
                {
                    if (GUIHelper.Button(name, SCROLL_BUTTON_SIZE)) BookName = name;
                    GUIHelper.Space(SCROLL_SPACE);
                }
            });
    }

    private void OnDrawBookName()
    {
        GUIHelper.Label("読み込みたいbook名を入力してください", TEXT_TITLE_LABEL_SIZE);
        // Any text is accepted, whether or not the list has such a book.
        BookName = GUIHelper.TextField(BookName, TEXT_FIELD_MAX_LENGTH, TEXT_FIELD_SIZE);
        OnDrawReturn();
    }

    /// <summary>
    /// A false from ClearPackages doesn't stop the later steps. Init comes last so that it reads
    /// what is left after the clearing, and it also closes the confirmation page.
    /// </summary>
    private void ClearCache()
    {
        DebugCaches.ClearPackages();
        DebugCaches.ClearTables();
        DebugCaches.ClearSounds(keepsStartup: true);
        DebugCaches.ClearStoreButAccount();
        IsExecuteAppInitializeAsync = true;
        Init();
    }
}
