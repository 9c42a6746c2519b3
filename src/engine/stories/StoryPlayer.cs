namespace ONYR.Engine;

/// <summary>
/// Plays the rows of a story's sheet one after the other on its stage. Commands come from a table, to which the game adds its own.
/// A story that can't be played has ended, so that whoever waits for it goes on.
/// </summary>
public sealed class StoryPlayer : Component
{
    private readonly Dictionary<string, string> parameters = [];
    private readonly Dictionary<StorySheet, StoryCommand?[]> commands = [];
    private StoryData? data;
    private Routine? running;

    [Authored] public StoryStage Stage { get; set; } = null!;
    [Authored] public StoryWindow Window { get; set; } = null!;

    /// <summary>The game's own commands, by name. They count before the built-in ones.</summary>
    public Dictionary<string, Func<StoryRow, StoryCommand>> CustomCommands { get; } = [];

    /// <summary>Gives the file behind a settings row. Set it before <see cref="Boot"/>.</summary>
    public Func<string, string[], StoryFile?> FindFile { get; set; } = static (_, _) => null;

    /// <summary>Raised with the row when a new text begins.</summary>
    public Signal<StoryRow> TextChanged { get; } = new();

    /// <summary>Raised with the row when the player has read a text and goes on.</summary>
    public Signal<StoryRow> PageEnded { get; } = new();

    public List<StoryFile> Files { get; } = [];
    public bool IsBootLoading { get; private set; }
    public bool IsEnded { get; private set; }

    /// <summary>Texts go on by themselves, and waits are short.</summary>
    public bool IsSkipping { get; set; }

    /// <summary>Reads the settings and makes every command from its row. The chapters must be there.</summary>
    public void Boot(StoryData story)
    {
        data = story;
        IsBootLoading = true;
        StartRoutine(BootSteps(story));
    }

    private IEnumerator BootSteps(StoryData story)
    {
        try
        {
            yield return null;
            foreach (var row in story.Textures.Concat(story.Characters))
                if (row.Length > 2 && FindFile(row[2], row) is { } file) Files.Add(file);
            foreach (var sheet in story.Sheets)
                commands[sheet] = [.. Enumerable.Range(0, sheet.Rows.Length).Select(i => i < sheet.DataTop ? null : Make(new StoryRow(sheet, i)))];
        }
        finally { IsBootLoading = false; }
    }

    /// <summary>Fills "{name}" in texts. False when the story's settings don't know the name.</summary>
    public bool SetParameter(string name, string value)
    {
        if (data is null || !data.Parameters.Contains(name)) return false;
        parameters[name] = value;
        return true;
    }

    /// <summary>Plays from the top of the sheet of that name.</summary>
    public void Jump(string label)
    {
        running?.Stop();
        IsEnded = data?.Sheets.FirstOrDefault(sheet => sheet.Name == label) is not { } found || !commands.ContainsKey(found);
        if (IsEnded) Log.Warning($"There is no story at \"{label}\".");
        else running = StartRoutine(Play(commands[data!.Sheets.First(sheet => sheet.Name == label)]));
    }

    public void EndScenario()
    {
        running?.Stop();
        IsEnded = true;
    }

    private IEnumerator Play(StoryCommand?[] steps)
    {
        try
        {
            foreach (var step in steps)
            {
                if (step is null) continue;
                step.Do(this);
                yield return null;
                while (step.Waits(this)) yield return null;
            }
        }
        finally { IsEnded = true; }
    }

    private StoryCommand? Make(StoryRow row)
    {
        if (row.Command.StartsWith("//", StringComparison.Ordinal)) return null;
        if (row.Command.Length == 0) return new SpeakCommand(row);
        if (CustomCommands.TryGetValue(row.Command, out var custom)) return custom(row);
        if (StoryCommands.Find(row) is { } command) return command;
        Log.Warning($"{row.Sheet.Name}, row {row.Index + 1}: there is no story command \"{row.Command}\".");
        return null;
    }

    /// <summary>The text with its parameters filled in.</summary>
    public string Fill(string text)
    {
        foreach (var (name, value) in parameters) text = text.Replace($"{{{name}}}", value);
        return text;
    }

    /// <summary>How a character is called on the screen; names that are nobody's stand for themselves.</summary>
    public string NameOf(string character) => Fill(data?.Characters.FirstOrDefault(row => row[0] == character) is { Length: > 1 } row ? row[1] : character);

    /// <summary>The picture with that label and type.</summary>
    internal Texture? Picture(string label, string type) => Files.Find(file => file.RowData[0] == label && file.RowData.Contains(type))?.Texture;

    /// <summary>What a character or a decoration is made from.</summary>
    internal SceneObject? Template(string label) => Files.Find(file => file.RowData[0] == label && file.Template.Exists())?.Template;
}
