/*
 * Loads the pictures and objects that a story book needs. Created hooks into Engine.FindFile, so
 * each file the engine asks for is made here and kept in assetFileList without being loaded.
 * SetAssetName notes what the book's rows name, and LoadAsync then matches those needs with the
 * files and loads the matches. It must therefore run after both the files are known and the book
 * is noted. Destroyed frees them.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>A story's picture, or object, from the package of its own name.</summary>
public sealed class NovelOnyrAssetFile(string filePath, string[] rowData) : StoryFile(filePath, rowData)
{
    /// <summary>
    /// Decides which of Texture and Template gets filled; the comparison is case-sensitive.
    /// </summary>
    private readonly bool isObject = filePath.EndsWith(".object", StringComparison.Ordinal);

    /// <summary>False only while it loads.</summary>
    public bool IsLoadEndOriginal { get; private set; } = true;

    public IEnumerator CoLoadAsync()
    {
        IsLoadEndOriginal = false;
        // The flag is set back in finally, because Load goes on waiting as long as it is false for
        // any file.
        try { yield return isObject ? LoadEngineObjectAsync() : LoadTextureAsync(); }
        finally { IsLoadEndOriginal = true; }
    }

    private IEnumerator LoadTextureAsync()
    {
        yield return AssetLoader.Instance.LoadAsync<Texture>(FileName, loaded => Texture = loaded);
        if (!Texture.Exists()) Debug.LogWarning($"NovelOnyrAssetFile: テクスチャの読み込みに失敗しました。 {FileName}");
    }

    private IEnumerator LoadEngineObjectAsync()
    {
        yield return AssetLoader.Instance.LoadAsync<SceneObject>(FileName, loaded => Template = loaded);
        if (!Template.Exists()) Debug.LogWarning($"NovelOnyrAssetFile: オブジェクトの読み込みに失敗しました。 {FileName}");
    }

    /// <summary>Frees the pictures.</summary>
    public void Unload()
    {
        Texture.DestroyNow();
        // An object's pictures sit in the atlases of its skeleton figures, and inactive figures
        // are searched too.
        if (Template.Exists())
            foreach (var data in Template.GetComponentsInChildren<SkeletonFigure>(includeInactive: true).Select(figure => figure.Data))
                if (data.Exists()) foreach (var atlas in data.Atlases) atlas.DestroyNow();
        (Texture, Template, IsLoadEndOriginal) = (null, null, true);
    }
}

/// <summary>Loads the pictures that a book's rows name, and no others.</summary>
public sealed class NovelOnyrAssetFileLoader : ComponentBase
{
    public const string SHEET_NAME = "OnyrPlay";
    private const string TEXTURE_BGEVENT_NAME = "BgEvent";

    private readonly List<NovelOnyrAssetFile> assetFileList = [];
    private readonly HashSet<string> saveLoadTextureNameList = [];
    private List<(string Command, string Asset, string Pattern)>? needs;

    [Authored] public StoryPlayer Engine { get; set; } = null!;

    protected override void Created() => Engine.FindFile = (path, rowData) =>
    {
        var file = new NovelOnyrAssetFile(path, rowData);
        assetFileList.Add(file);
        return file;
    };

    /// <summary>Notes what the book shows: each command with its picture, each character with its look.</summary>
    public void SetAssetName(StoryBook book)
    {
        // A book without this sheet leaves the needs noted before as they are.
        if (book.Find(SHEET_NAME) is not { } sheet) return;
        saveLoadTextureNameList.Clear();
        // Rows with fewer than two cells or an empty second cell name no picture. Distinct keeps a
        // picture shown in many rows from being looked up each time.
        needs = [.. Enumerable.Range(sheet.DataTop, Math.Max(0, sheet.Rows.Length - sheet.DataTop)).Select(i => new StoryRow(sheet, i))
            .Where(row => row.Cells.Length >= 2 && row[1].Length > 0)
            .Select(row => StoryTags.Character(row[1], row[2]) is var (asset, pattern) ? (row.Command, asset, pattern) : default).Distinct()];
    }

    public Task LoadAsync() => new(Load());

    private IEnumerator Load()
    {
        foreach (var (command, asset, pattern) in needs ?? [])
        {
            // The second word to look for: a row without a command is a character's, so its
            // pattern serves; a BgEvent row looks for "Event", and another row for its command.
            var second = command.Length == 0 ? pattern : command == TEXTURE_BGEVENT_NAME ? "Event" : command;
            // Both words must be cells of the file's own row. Names already taken are passed over,
            // so a file name is loaded once even when several needs match it.
            var file = assetFileList.Find(file => !saveLoadTextureNameList.Contains(file.FileName) && file.RowData.Contains(asset) && file.RowData.Contains(second));
            if (file is null) continue;
            saveLoadTextureNameList.Add(file.FileName);
            // Not waited for here, so the files load side by side; the loop at the end waits for
            // them all.
            StartRoutine(file.CoLoadAsync());
        }
        while (assetFileList.Exists(file => !file.IsLoadEndOriginal)) yield return null;
    }

    protected override void Destroyed()
    {
        needs = null;
        // Goes through every file made for the engine, including those that were not loaded.
        foreach (var file in assetFileList) file.Unload();
    }
}
