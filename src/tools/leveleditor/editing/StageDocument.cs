namespace ONYR.Tool.LevelEditor;

/// <summary>
/// The stage that is being edited, as records with their history. It outlives the editor's scene while the stage is played.
/// </summary>
public sealed class StageDocument(StageFile file, StageSheet sheet, StageSheet? baseSheet)
{
    private readonly Stack<StageSheet> undone = [], before = [];
    private string? lastEdit;

    public StageFile File => file;
    public StageSheet? Base => baseSheet;
    public StageSheet Sheet { get; private set; } = sheet;

    /// <summary>What a save would write.</summary>
    public string Text { get; private set; } = file.Spell(sheet);

    public bool IsSaved => file.Holds(Text);
    public bool CanUndo => before.Count > 0;
    public bool CanRedo => undone.Count > 0;

    /// <summary>None when the stage or its base can't be read.</summary>
    public static StageDocument? Open(string name, ContentProblems problems)
    {
        var file = new StageFile(name);
        if (file.Read(problems) is not { } sheet) return null;
        if (sheet.Stage.baseDataName.Length == 0) return new(file, sheet, null);
        return new StageFile(System.IO.Path.GetFileName(sheet.Stage.baseDataName)).Read(problems) is { } baseSheet
            ? new(file, sheet, baseSheet)
            : null;
    }

    /// <summary>An empty stage, or one that has the fields, missions and conditions of a base, and takes their contents from it.</summary>
    public static StageDocument New(int id, StageSheet? baseSheet)
    {
        // Far from the ids of the base's sheet.
        const int OverrideIds = 100_000;
        var name = ResourceSetting.Text.GetStageName(id);
        var stage = Spelling.NewStage(name);
        stage.winOrLoseConditionData.loseConditions = [LoseConditionType.PARTY_DESTRUCTION, LoseConditionType.TIME_UP];
        if (baseSheet is not null)
        {
            stage = baseSheet.Stage.Copy();
            (stage.id, stage.baseDataName, stage.introDataName, stage.eventDataGroup) = (id, baseSheet.Name, "", new());
            stage.uniqueId += OverrideIds;
            foreach (var field in stage.battleFieldDataList)
            {
                foreach (var record in field.Elements()) Spelling.ListFor(record, field).Remove(record);
                field.uniqueId += OverrideIds;
            }
        }
        return new(new(name), new(name, stage, []), baseSheet);
    }

    /// <summary>Takes the records after an edit, as a step that can be undone.</summary>
    /// <param name="edit">Edits of the same name that follow each other are one step, like the letters of a typed number.</param>
    public void Change(StageSheet changed, string? edit)
    {
        if (RecordFields.Same(changed.Stage, Sheet.Stage) && changed.Names.ToHashSet().SetEquals(Sheet.Names)) return;
        if (edit is null || edit != lastEdit) before.Push(Sheet);
        undone.Clear();
        Take(changed, edit);
    }

    /// <summary>Takes records in place of the present ones, without a step.</summary>
    public void Take(StageSheet records, string? edit = null) => (Sheet, Text, lastEdit) = (records, file.Spell(records), edit);

    public void Undo() => Step(before, undone);
    public void Redo() => Step(undone, before);

    private void Step(Stack<StageSheet> from, Stack<StageSheet> to)
    {
        if (!from.TryPop(out var next)) return;
        to.Push(Sheet);
        Take(next);
    }
}
