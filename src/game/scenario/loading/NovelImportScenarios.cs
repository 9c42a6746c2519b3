namespace ONYR.UI.Scenes.Novel;

/// <summary>The settings that all stories share. A story's own book is a chapter for as long as it plays.</summary>
public sealed partial class NovelImportScenarios : StoryData
{
    [Authored] public int ImportVersion { get; set; }

    public string ChapterName { get; private set; } = "";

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
    public List<StoryRow>? GetScenario()
    {
        var found = Chapters.Find(chapter => chapter.Name == ChapterName)?.Books
            .Select(book => book.Find(NovelOnyrAssetFileLoader.SHEET_NAME)).FirstOrDefault(sheet => sheet is not null);
        return found is null ? null : [.. found.Rows.Select((_, i) => new StoryRow(found, i))];
    }
}
