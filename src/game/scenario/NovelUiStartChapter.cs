namespace ONYR.UI.Scenes.Novel;

/// <summary>For a button that begins a chapter of its own on a story's stage. At present only a gallery shows it.</summary>
public sealed class NovelUiStartChapter : ComponentBase
{
    /// <summary>What loads and starts chapters.</summary>
    [Authored] public ScenarioLoader Title { get; set; } = null!;

    /// <summary>The name of the chapter's book.</summary>
    [Authored] public string ChapterUrl { get; set; } = "";
    [Authored] public string StartLabel { get; set; } = NovelOnyrAssetFileLoader.SHEET_NAME;

    [Callable] public void OpenChapter() => Title.StartChapter(ChapterUrl, StartLabel);
}
