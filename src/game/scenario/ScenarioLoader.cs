namespace ONYR.UI.Scenes.Novel;

/// <summary>The settings that all stories share. A story's own book is a chapter for as long as it plays.</summary>
public sealed class NovelImportScenarios : StoryData
{
    [Authored] public int ImportVersion { get; set; }

    public string ChapterName { get; private set; } = "";

    public bool CheckVersion() => ImportVersion == 1;

    /// <summary>Adds a chapter, or puts other books into the one of that name.</summary>
    public void AddImportDataOnyr(string addChapterName, List<StoryBook> books)
    {
        (ImportVersion, ChapterName) = (1, addChapterName);
        var chapter = Chapters.Find(chapter => chapter.Name == addChapterName);
        if (chapter is null) Chapters.Add(chapter = new(addChapterName));
        chapter.Books.Clear();
        chapter.Books.AddRange(books);
    }

    public void RemoveImportDataOnyr(string chapterName)
    {
        var index = Chapters.FindIndex(chapter => chapter.Name == chapterName);
        if (index >= 0) Chapters.RemoveAt(index);
    }

    /// <summary>The rows of the story that plays.</summary>
    public List<StoryRow>? GetScenario() =>
        Chapters.Find(chapter => chapter.Name == ChapterName)?.Books.Select(book => book.Find(NovelOnyrAssetFileLoader.SHEET_NAME)).FirstOrDefault(sheet => sheet is not null) is { } found
            ? [.. found.Rows.Select((_, i) => new StoryRow(found, i))] : null;
}

/// <summary>Loads the shared settings and the book of one story.</summary>
public sealed class ScenarioLoader : ComponentBase
{
    private NovelImportScenarios? scenarios;
    private string saveBookName = "";

    [Authored] public StoryPlayer Starter { get; set; } = null!;
    [Authored] public NovelOnyrAssetFileLoader AssetFileLoader { get; set; } = null!;

    public Task LoadAsync(string scenarioName) => new(Load(scenarioName));
    public Task LoadBookAsync(string bookName) => new(LoadBook(bookName));

    /// <summary>Without settings there is nothing to boot.</summary>
    public void LoadEngine()
    {
        if (scenarios.Exists()) Starter.Boot(scenarios);
    }

    private IEnumerator Load(string scenarioName)
    {
        yield return AssetLoader.Instance.LoadAsync<NovelImportScenarios>(scenarioName, loaded => scenarios = loaded);
        if (!scenarios.Exists()) Debug.LogWarning("シナリオの読み込みに失敗しました。");
    }

    private IEnumerator LoadBook(string bookName)
    {
        StoryBook? book = null;
        yield return AssetLoader.Instance.LoadAsync<StoryBook>(bookName, loaded => book = loaded);
        if (!book.Exists() || !scenarios.Exists())
        {
            Debug.LogWarning("ブックの読み込みに失敗しました。");
            yield break;
        }
        scenarios.AddImportDataOnyr(bookName, [book]);
        saveBookName = bookName;
        AssetFileLoader.SetAssetName(book);
    }

    protected override void Destroyed()
    {
        if (scenarios.Exists()) scenarios.RemoveImportDataOnyr(saveBookName);
    }
}
