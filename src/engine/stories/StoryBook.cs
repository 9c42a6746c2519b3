namespace ONYR.Engine;

/// <summary>A story: sheets of rows, each a command with its arguments or something that is said.</summary>
public sealed class StoryBook : Asset
{
    [Authored] public StorySheet[] Sheets { get; set; } = [];

    public StorySheet? Find(string name) => Array.Find(Sheets, sheet => sheet.Name == name);
}
