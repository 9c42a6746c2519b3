namespace ONYR.Engine;

/// <summary>
/// Plays the rows of a story's sheet one after the other on its stage. A <see cref="StoryCommandManager"/> adds the game's own commands.
/// A story that can't be played has ended, so that whoever waits for it goes on.
/// </summary>
public sealed class StoryPlayer : Component
{
    /// <summary>What has been read since the game began, over all stories.</summary>
    private sealed class ReadTexts : HashSet<string>;

    public delegate void FileFinder(string path, StoryFileType type, string[] rowData, out StoryFile asset);

    /// <summary>How much shorter waits are while the story is skipped.</summary>
    public const float SkipSpeed = 10;

    private readonly Dictionary<string, string> parameters = [];
    private readonly Dictionary<StorySheet, StoryCommand?[]> commands = [];
    private StoryData? data;
    private Routine? running;
    private bool isPageRead;

    [Authored] public StoryStage Stage { get; set; } = null!;
    [Authored] public NovelMessageWindowManager Window { get; set; } = null!;

    /// <summary>They make the game's own commands, which count before the built-in ones.</summary>
    public List<StoryCommandManager.Factory> CommandFactories { get; } = [];

    /// <summary>Gives the file behind a settings row. Set it before <see cref="Boot"/>.</summary>
    public FileFinder? FindFile { get; set; }

    /// <summary>Raised with the row when a new text begins.</summary>
    public Signal<StoryRow> TextChanged { get; } = new();

    /// <summary>Raised with the row when the player has read a text and goes on.</summary>
    public Signal<StoryRow> PageEnded { get; } = new();

    public List<StoryFile> Files { get; } = [];
    public bool IsBootLoading { get; private set; }
    public bool IsEnded { get; private set; }

    /// <summary>Texts that were read before go on by themselves, and waits are short.</summary>
    public bool IsSkipping { get; set; }

    /// <summary>Skipping also passes what nobody has read yet.</summary>
    public bool SkipsUnread { get; set; }

    /// <summary>Whether the present page is passed over.</summary>
    public bool IsSkippingPage => IsSkipping && (SkipsUnread || isPageRead);

    /// <summary>Reads the settings and makes every command from its row. The chapters must be there.</summary>
    public void Boot(StoryData story)
    {
        Clear();
        foreach (var manager in SceneObject.GetComponents<StoryCommandManager>()) manager.OnBootInit();
        data = story;
        IsBootLoading = true;
        StartRoutine(BootSteps(story));
    }

    /// <summary>Forgets the commands, and who makes them.</summary>
    public void Clear()
    {
        commands.Clear();
        foreach (var manager in SceneObject.GetComponents<StoryCommandManager>()) manager.OnClear();
    }

    private IEnumerator BootSteps(StoryData story)
    {
        try
        {
            // In a frame of its own: a book has hundreds of rows.
            yield return null;
            var known = Files.Select(file => file.RowData).ToHashSet();
            foreach (var row in story.Textures.Concat(story.Characters))
            {
                if (row.Length < 3 || FindFile is null || !known.Add(row)) continue;
                FindFile(row[2], StoryFile.TypeOf(row[2]), row, out var file);
                Files.Add(file);
            }
            foreach (var sheet in story.Sheets)
                commands[sheet] = [.. sheet.Rows.Select((_, i) => i < sheet.DataTop ? null : Make(new StoryRow(sheet, i), story))];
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

    /// <summary>Plays from the top of the sheet of that name. All books may call theirs the same: the one added last counts.</summary>
    public void Jump(string label)
    {
        running?.Stop();
        var steps = data?.Sheets.LastOrDefault(sheet => sheet.Name == label) is { } found ? commands.GetValueOrDefault(found) : null;
        IsEnded = steps is null;
        if (steps is null) Log.Warning($"There is no story at \"{label}\".");
        else running = StartRoutine(Play(steps));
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
                while (step.Waits(this))
                {
                    Window.HideUnlessWanted();
                    yield return null;
                }
                Window.Release();
            }
        }
        finally { IsEnded = true; }
    }

    internal void BeginPage(StoryRow row)
    {
        isPageRead = World.State<ReadTexts>().Contains(row["Text"]);
        TextChanged.Raise(row);
    }

    internal void EndPage(StoryRow row)
    {
        World.State<ReadTexts>().Add(row["Text"]);
        PageEnded.Raise(row);
    }

    private StoryCommand? Make(StoryRow row, StoryData story)
    {
        if (row.IsComment) return null;
        if (row.Command.Length == 0) return new SpeakCommand(row);
        foreach (var factory in CommandFactories)
        {
            factory(row.Command, row, story, out var custom);
            if (custom is not null) return custom;
        }
        if (StoryCommands.Find(row) is { } command) return command;
        Log.Error(row.ErrorText($"there is no story command \"{row.Command}\"."));
        return null;
    }

    /// <summary>The text with its parameters filled in.</summary>
    public string Fill(string text)
    {
        foreach (var (name, value) in parameters) text = text.Replace($"{{{name}}}", value);
        return text;
    }

    /// <summary>How a character is called on the screen; names that are nobody's stand for themselves.</summary>
    public string NameOf(string character) =>
        Fill(data?.Characters.FirstOrDefault(row => row[0] == character) is { Length: > 1 } row ? row[1] : character);

    /// <summary>The picture with that label and type.</summary>
    public StorySprite? Picture(string label, string type, float pixelsToUnits = StoryStage.PixelsToUnits) =>
        Files.Find(file => file.RowData[0] == label && file.RowData[1] == type)?.GetSprite(null, pixelsToUnits);

    /// <summary>What a character or a decoration is made from.</summary>
    internal SceneObject? Template(string label) =>
        Files.Find(file => file.RowData[0] == label && file.EngineObject.Exists())?.EngineObject;
}
