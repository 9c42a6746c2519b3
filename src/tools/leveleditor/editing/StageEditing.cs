namespace ONYR.Tool.LevelEditor;

/// <summary>
/// The open stage and the selection in it. Every edit ends in <see cref="Commit"/>, which runs the passes and the checks.
/// </summary>
public sealed class StageEditing
{
    private List<StageMessage> passMessages = [];

    public StageEditing(StageDocument document)
    {
        Document = document;
        Show(document.Sheet, 0);
        document.Take(Capture());
        Check();
    }

    public StageDocument Document { get; }
    public StageTables Tables { get; private set; } = new();
    public StageTree Tree { get; private set; } = null!;

    /// <summary>Errors are what the content build refuses. What the passes say is listed after them, as warnings.</summary>
    public List<StageMessage> Messages { get; private set; } = [];

    /// <summary>Grows with every change of the stage or the selection.</summary>
    public int Version { get; private set; }

    /// <summary>The stage itself while nothing else is.</summary>
    public ObjectModelBase Selected { get => field.Exists() ? field : Tree.Stage; set => (field, Version) = (value, Version + 1); }

    /// <summary>The field of the selection; none while that is the stage or one of its own events.</summary>
    public BattleFieldModel? Field => Selected.GetComponentInParent<BattleFieldModel>();

    public bool CanDelete => Selected is BattleFieldModel || Selected is BattleFieldElementModelBase && !StageTree.IsOfBase(Selected);

    /// <summary>Takes what the objects say now as a step of the history.</summary>
    /// <param name="edit">Edits of the same name that follow each other are one step.</param>
    public void Commit(string? edit = null)
    {
        Document.Change(Capture(), edit);
        Check();
    }

    public void Undo()
    {
        Document.Undo();
        ShowDocument();
    }

    public void Redo()
    {
        Document.Redo();
        ShowDocument();
    }

    /// <summary>Reads the tables anew, which somebody may have changed meanwhile. When they don't fit, that is told instead.</summary>
    public void Check()
    {
        List<StageMessage> faults;
        try
        {
            Tables = new(Document.Sheet.Stage.id);
            faults = StageChecks.Run(Document, Tree, Tables);
        }
        catch (Exception) when (StageTables.Compile(out var problems) is null)
        {
            faults = problems.ConvertAll(problem => StageChecks.Of(problem));
        }
        Messages =
        [
            .. faults,
            .. passMessages.Where(message => !StageChecks.IsHarmless(message))
                .Select(message => message with { Level = LogLevel.Warning }).Distinct(),
        ];
        Version++;
    }

    public bool Save() => Write(() => Document.File.Save(Document.Text));

    /// <summary>Writes the table rows that the stage lacks.</summary>
    /// <param name="modelId">The stage whose enemies, drops and rewards it takes; none when it has its own.</param>
    public bool AddRows(int? modelId) => Write(() =>
    {
        if (modelId is { } id) StageRows.Copy(id, Document.Sheet.Stage);
        StageRows.AddMissions(Document.Sheet.Stage);
    });

    /// <summary>False when a file can't be written, which the messages then tell.</summary>
    public bool Write(Action files)
    {
        Version++;
        try { files(); }
        catch (Exception e) when (e is System.IO.IOException or UnauthorizedAccessException)
        {
            Messages.Insert(0, new(LogLevel.Error, "保存できませんでした．" + e.Message, Place: Document.File.Name));
            return false;
        }
        Check();
        return true;
    }

    /// <summary>Adds a copy of a record, and selects it.</summary>
    /// <param name="field">None only for an event of the stage.</param>
    /// <param name="place">None for an event, which has no place.</param>
    /// <param name="stem">What a new set is called after.</param>
    /// <param name="fellow">A member of the set that the copy joins, if it lies on the same field.</param>
    public BattleFieldElementModelBase Add(BattleFieldElementDataBase original, BattleFieldModel? field, Vector3? place, string stem,
        BattleFieldElementModelBase? fellow = null)
    {
        var (editor, record) = (LevelEditor.Instance, RecordFields.Copy(original));
        var parent = field.Exists() ? field.GetRoot(record.type) : Tree.Stage.GetRoot(record.type);
        var joins = fellow.Exists() && fellow.SceneObject.Parent == parent && record is not EventDataBase
            && fellow.ElementData.groupId != 0;
        var (name, after) = joins ? (fellow!.SetName, StageTree.SetOf(fellow)[^1].SceneObject.SiblingIndex) : (Tree.FreeName(stem), -1);
        (record.uniqueId, record.groupId) = (0, joins ? fellow!.ElementData.groupId : 0);
        if (record is PlayerSetPositionData start) start.groupIndex = field!.data.index;
        editor.GetComponent<StageArt>()!.Fetch(record);
        var made = editor.AddObject(parent, record, isInit: place is null)!;
        var model = made.GetComponent<BattleFieldElementModelBase>()!;
        model.SetName = name;
        if (place is { } at) made.Transform.Position = at;
        if (joins) made.SiblingIndex = after + 1;
        PassLog.Collect(() =>
        {
            editor.UpdateObjectReference(Tree.Stage.SceneObject);
            editor.UpdateStageData();
        });
        if (!joins) record.groupId = FreeGroup(record.uniqueId);
        if (record is EventDataBase numbered) numbered.eventId = Spelling.FreeEventIds + record.uniqueId;
        Selected = model;
        Commit();
        return model;
    }

    /// <summary>Puts a copy of the selected element beside it, as a further member of its set.</summary>
    public void Duplicate()
    {
        if (Selected is not BattleFieldElementModelBase original) return;
        var place = original is EventModelBase ? (Vector3?)null : original.Transform.Position + Vector3.UnitX;
        var copies = LevelEditor.Instance.duplicatingSceneObjectList;
        copies.Clear();
        copies.Add(Add(original.ElementData, Field, place, original.SetName, original).SceneObject);
    }

    public void Delete()
    {
        if (!CanDelete) return;
        var (gone, field) = (Selected, Field);
        gone.SceneObject.DestroyNow();
        Selected = field.Exists() ? field : Tree.Stage;
        Commit();
    }

    /// <summary>Leaves a stage without fields and events, and leaves a base alone.</summary>
    public void RemoveAll() => Rebuild(sheet =>
    {
        sheet.Stage.battleFieldDataList.Clear();
        StageDataUtility.ClearEventDataGroup(sheet.Stage.eventDataGroup);
        sheet.Stage.winOrLoseConditionData = new() { winCondition = sheet.Stage.winOrLoseConditionData.winCondition };
    });

    /// <summary>Adds a field behind the last one, which gets an exit that leads there.</summary>
    public void AddField(string scenery, Vector2 size)
    {
        var index = Tree.Stage.Fields.Select(field => field.data.index + 1).DefaultIfEmpty().Max();
        var added = Spelling.NewField(index);
        // A sheet numbers what a field holds from the field's own id on, so each field needs a thousand for itself.
        while (Enumerable.Range(added.uniqueId, 1000).Intersect(LevelEditor.Instance.SheetIds).Any()
            || Document.Base?.Stage.battleFieldDataList.Exists(field => field.uniqueId == added.uniqueId) == true) added.uniqueId += 1000;
        Rebuild(sheet =>
        {
            var last = sheet.Stage.battleFieldDataList.LastOrDefault();
            if (last is not null && FieldLayout.WordsOf(last) is { Exit: null, Size: { } inside } words)
                FieldLayout.Lay(last, words with { Exit = new(0, inside.Y / 2 - 1) });
            (added.bgmName, added.missionData.missionId) = (last?.bgmName ?? LevelEditorDefine.USUAL_MUSIC, added.waveNumber);
            FieldLayout.Lay(added, new(scenery, size, new(0, 4 - size.Y / 2), null));
            sheet.Stage.battleFieldDataList.Add(added);
        });
        Selected = Tree.Find(added.uniqueId)!;
    }

    /// <summary>
    /// Puts an enemy to beat on each field that asks for nothing yet, so that a new stage can be built and played from the beginning.
    /// The stage is won on the last of these fields.
    /// </summary>
    public void AddOpponents()
    {
        if (Document.Base is not null || Tables.Enemies is not [var usual, ..]) return;
        foreach (var field in Tree.Stage.Fields)
        {
            if (field.data is not { enemyDataList: [], missionData.completeConditions: [] }) continue;
            var record = Spelling.Prepare(new EnemyData(usual.Status) { enemyClass = usual.Class }, field.data, 0, 0);
            var enemy = (EnemyModel)Add(record, field, field.Transform.Position, "foes");
            field.data.missionData.completeConditions = [new() { groupIds = [enemy.data.groupId] }];
            Tree.Stage.GetComponent<WinOrLoseConditionModel>()!.targetEnemyModels = [enemy];
            Commit();
        }
    }

    /// <summary>Makes the ground, scenery, start points, exit and walls of a field anew.</summary>
    public void Lay(BattleFieldModel field, FieldWords words, string? edit) =>
        Rebuild(sheet => FieldLayout.Lay(sheet.Stage.battleFieldDataList.Find(one => one.uniqueId == field.UniqueId)!, words), edit);

    /// <summary>Does nothing for a name that a sheet can't have, or that another set has.</summary>
    public void Rename(BattleFieldElementModelBase member, string name)
    {
        if (name is not [var first, ..] || !char.IsLetter(first) || !name.All(sign => char.IsLetterOrDigit(sign) || sign == '_')) return;
        if (Tree.FreeName(name) != name) return;
        StageTree.SetOf(member).ForEach(model => model.SetName = name);
        Commit($"name {member.UniqueId}");
    }

    /// <summary>A group goes by the id of its first member, unless those who have lost theirs still go by that.</summary>
    private int FreeGroup(int uniqueId)
    {
        var taken = Tree.Elements.Select(model => model.ElementData.groupId).ToHashSet();
        while (taken.Contains(uniqueId)) uniqueId -= Math.Sign(uniqueId) * 100_000;
        return uniqueId;
    }

    /// <summary>An edit of the records themselves, after which the objects are made anew.</summary>
    private void Rebuild(Action<StageSheet> change, string? edit = null)
    {
        var sheet = Document.Sheet.With(null);
        change(sheet);
        Show(sheet, Selected.UniqueId);
        Commit(edit);
    }

    private void ShowDocument()
    {
        Show(Document.Sheet, Selected.UniqueId);
        Capture();
        Check();
    }

    private void Show(StageSheet sheet, int selectedId)
    {
        foreach (var old in LevelEditor.FindObjectsInParent<StageModel>()) old.SceneObject.DestroyNow();
        // What a load finds wrong, the save pass and the checks find again.
        PassLog.Collect(() => Tree = StageTree.Build(sheet, Document.Base));
        Selected = Tree.Find(selectedId) is ObjectModelBase found ? found : Tree.Stage;
    }

    private StageSheet Capture()
    {
        StageSheet sheet = null!;
        passMessages = PassLog.Collect(() => sheet = Tree.Capture(Document.File.Name));
        return sheet;
    }
}
