namespace ONYR.Engine;

/// <summary>Rows of cells under named columns. The first column is the command, the next two its first arguments.</summary>
public sealed class StorySheet
{
    [Authored] public string Name { get; set; } = "";
    [Authored] public string[] Columns { get; set; } = [];

    /// <summary>Rows before it are headings.</summary>
    [Authored] public int DataTop { get; set; }
    [Authored] public string[][] Rows { get; set; } = [];
}
