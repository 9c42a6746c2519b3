/*
 * Fetches a story's settings and one book at a time, adds the book to the settings and boots the
 * player with them. LoadAsync has to finish before LoadBookAsync, because a book is attached only
 * to settings that exist. StartChapter chains the whole change of book, from removing the old one
 * to jumping to the label.
 */
namespace ONYR.UI.Scenes.Novel;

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

    /// <summary>Plays another book from a label, in place of the present one. The settings must have been loaded.</summary>
    public void StartChapter(string bookName, string label) => StartRoutine(Start(bookName, label));

    private IEnumerator Start(string bookName, string label)
    {
        // Must run before LoadBook, which overwrites saveBookName with the new name.
        if (scenarios.Exists()) scenarios.RemoveImportDataOnyr(saveBookName);
        yield return LoadBook(bookName);
        LoadEngine();
        while (Starter.IsBootLoading) yield return null;
        // The files are those of the book that LoadBook handed to AssetFileLoader; the jump waits
        // for both them and the boot.
        yield return AssetFileLoader.LoadAsync();
        Starter.Jump(label);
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
        // Remembered only after a successful load, so that Start and Destroyed can take this book
        // out again.
        saveBookName = bookName;
        AssetFileLoader.SetAssetName(book);
    }

    protected override void Destroyed()
    {
        if (scenarios.Exists()) scenarios.RemoveImportDataOnyr(saveBookName);
    }
}
