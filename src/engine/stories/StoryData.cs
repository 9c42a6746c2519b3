namespace ONYR.Engine;

/// <summary>
/// What all stories share: which pictures and people there are and which texts may be filled in. Chapters are added to play them.
/// </summary>
public class StoryData : Asset
{
    /// <summary>For each picture or decoration its label, its type (the command that shows it) and its file.</summary>
    [Authored] public string[][] Textures { get; set; } = [];

    /// <summary>For each character the name in books, how it is called on the screen, its file, and then its looks.</summary>
    [Authored] public string[][] Characters { get; set; } = [];

    /// <summary>Names that texts use as "{name}".</summary>
    [Authored] public string[] Parameters { get; set; } = [];

    public List<StoryChapter> Chapters { get; } = [];

    public IEnumerable<StorySheet> Sheets => Chapters.SelectMany(chapter => chapter.Books).SelectMany(book => book.Sheets);
}
