/*
 * Matches the files that the engine asks for with the pictures that a book names, and loads just
 * those that match. Created installs OnFindAsset, which collects a file object for each texture or
 * object requested. SetAssetName gathers what the book shows, and LoadAsync then compares both
 * lists, starts the loads and waits for them. Both lists must therefore be filled before LoadAsync
 * runs. Destroyed unloads the collected files.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>Loads the pictures that a book's rows name, and no others.</summary>
public sealed class NovelOnyrAssetFileLoader : ComponentBase
{
    public const string SHEET_NAME = "OnyrPlay";
    private const string TEXTURE_BGEVENT_NAME = "BgEvent";
    private const int COMMAND_NAME_INDEX = 0, ASSET_NAME_INDEX = 1, ASSET_PATTERN_INDEX = 2;

    /// <summary>What a book shows: each command with its picture, each character with its look.</summary>
    public sealed class SaveAsset
    {
        private readonly List<(string Command, string Asset, string Pattern)> entries = [];

        public bool IsExists(string command, string asset, string pattern) => entries.Contains((command, asset, pattern));
        public void AddAsset(string command, string asset, string pattern) => entries.Add((command, asset, pattern));
        public int GetAssetCount() => entries.Count;
        public string GetCommandName(int index) => entries[index].Command;
        public string GetAssetName(int index) => entries[index].Asset;
        public string GetPatternName(int index) => entries[index].Pattern;
        /// <summary>
        /// Rows with an empty command cell are the ones that show characters.
        /// </summary>
        public bool IsCharacter(int index) => GetCommandName(index).Length == 0;
        public void Release() => entries.Clear();
    }

    private readonly List<NovelOnyrAssetFile> assetFileList = [];
    /// <summary>
    /// Names of files whose load has been started. They are skipped in later searches, also in a
    /// second LoadAsync, so none is loaded twice.
    /// </summary>
    private readonly HashSet<string> saveLoadTextureNameList = [];
    private SaveAsset saveAsset = new();

    [Authored] public StoryPlayer Engine { get; set; } = null!;

    protected override void Created() => Engine.FindFile = OnFindAsset;

    public void OnFindAsset(string path, StoryFileType type, string[] rowData, out StoryFile asset)
    {
        var file = new NovelOnyrAssetFile(path, type, rowData);
        // Files of other types are handed back as well but not remembered, so this class neither
        // loads nor unloads them.
        if (type is StoryFileType.Texture or StoryFileType.EngineObject) assetFileList.Add(file);
        asset = file;
    }

    public void SetAssetName(StoryBook book)
    {
        // A book without the sheet leaves the earlier list as it was.
        if (book.Find(SHEET_NAME) is not { } sheet) return;
        saveAsset = new();
        for (var index = sheet.DataTop; index < sheet.Rows.Length; index++)
        {
            var row = new StoryRow(sheet, index);
            if (row[ASSET_NAME_INDEX].Length == 0) continue;
            // The character cell and its pattern cell are resolved together, so the entries hold
            // the resolved names and not the raw cells.
            var (asset, pattern) = StoryTags.Character(row[ASSET_NAME_INDEX], row[ASSET_PATTERN_INDEX]);
            // Repeated rows add nothing: a character who speaks ten times with one look gives one
            // entry.
            if (!saveAsset.IsExists(row[COMMAND_NAME_INDEX], asset, pattern)) saveAsset.AddAsset(row[COMMAND_NAME_INDEX], asset, pattern);
        }
    }

    public Task LoadAsync() => new(Load());

    private IEnumerator Load()
    {
        for (var i = 0; i < saveAsset.GetAssetCount(); i++)
        {
            var (asset, command) = (saveAsset.GetAssetName(i), saveAsset.GetCommandName(i));
            // A file's row in the settings tells a character's look, or what kind of picture it is.
            var kind = command == TEXTURE_BGEVENT_NAME ? "Event" : command;
            // A row "BgEvent" with asset "sea" looks for a file whose settings row has the cells
            // "sea" and "Event". A character "A" with pattern "smile" looks for "A" and "smile".
            // Whole cells are compared, not parts of them.
            var lookOrKind = saveAsset.IsCharacter(i) ? saveAsset.GetPatternName(i) : kind;
            var file = assetFileList.Find(file =>
                !saveLoadTextureNameList.Contains(file.FileName) && file.RowData.Contains(asset) && file.RowData.Contains(lookOrKind));
            // Either the settings name no such file or its load has already been started.
            if (file is null) continue;
            saveLoadTextureNameList.Add(file.FileName);
            // Not yielded on, so the loads run side by side; the loop at the end waits for all of
            // them.
            StartRoutine(file.CoLoadAsync());
        }
        while (assetFileList.Exists(file => !file.IsLoadEndOriginal)) yield return null;
    }

    protected override void Destroyed()
    {
        saveAsset.Release();
        foreach (var file in assetFileList) file.Unload();
    }
}
