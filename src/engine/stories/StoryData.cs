namespace ONYR.Engine;

/// <summary>A story: sheets of rows, each a command with its arguments or something that is said.</summary>
public sealed class StoryBook : Asset
{
    [Authored] public StorySheet[] Sheets { get; set; } = [];

    public StorySheet? Find(string name) => Array.Find(Sheets, sheet => sheet.Name == name);
}

/// <summary>Rows of cells under named columns. The first column is the command, the next two its first arguments.</summary>
public sealed class StorySheet
{
    [Authored] public string Name { get; set; } = "";
    [Authored] public string[] Columns { get; set; } = [];

    /// <summary>Rows before it are headings.</summary>
    [Authored] public int DataTop { get; set; }
    [Authored] public string[][] Rows { get; set; } = [];
}

/// <summary>A row of a sheet with typed access to its cells. What is missing or doesn't fit gives the fallback.</summary>
public sealed class StoryRow(StorySheet sheet, int index)
{
    public StorySheet Sheet => sheet;
    public int Index => index;
    public string[] Cells => sheet.Rows[index];
    public string Command => this[0];
    public string this[int column] => column >= 0 && column < Cells.Length ? Cells[column] ?? "" : "";
    public string this[string column] => this[Array.IndexOf(sheet.Columns, column)];

    public float Number(string column, float fallback) =>
        float.TryParse(this[column], System.Globalization.CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public Colour Colour(string column, Colour fallback) => Palette.TryRead(this[column], out var colour) ? colour : fallback;
}

/// <summary>Books that belong together.</summary>
public sealed record StoryChapter(string Name)
{
    public List<StoryBook> Books { get; } = [];
}

/// <summary>What all stories share: which pictures and people there are and which texts may be filled in. Chapters are added to play them.</summary>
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
