namespace ONYR.Tool.LevelEditor;

/// <summary>The objects of a sheet in the editor's scene: made from its records and names, and turned into them again.</summary>
public sealed class StageTree
{
    private StageTree(StageModel stage) => Stage = stage;

    public StageModel Stage { get; }

    /// <summary>All elements, those of the base too, in the order of the hierarchy.</summary>
    public List<BattleFieldElementModelBase> Elements => Stage.GetComponentsInChildren<BattleFieldElementModelBase>();

    private static LevelEditor Editor => LevelEditor.Instance;

    public static StageTree Build(StageSheet sheet, StageSheet? baseSheet)
    {
        var baseStage = baseSheet is null ? null : Load(baseSheet, null);
        return new(Load(sheet, baseStage));
    }

    /// <summary>What belongs to the base stage is shown, and can't be changed.</summary>
    public static bool IsOfBase(Component model) => model.SceneObject.Parent is { Name: LevelEditorDefine.BASE_BRANCH_NAME };

    public ObjectModelBase? Find(int uniqueId) =>
        Stage.GetComponentsInChildren<ObjectModelBase>().ToArray().Named<ObjectModelBase>(uniqueId);

    /// <summary>The members of an element's set, itself among them.</summary>
    public static List<BattleFieldElementModelBase> SetOf(BattleFieldElementModelBase model) =>
    [
        .. model.SceneObject.Parent!.Children.Select(child => child.GetComponent<BattleFieldElementModelBase>())
            .OfType<BattleFieldElementModelBase>().Where(other => other.SetName == model.SetName),
    ];

    /// <summary>What a sheet would call the model: "imps.2" is the second of its set.</summary>
    public static string NameOf(ObjectModelBase model) => model is not BattleFieldElementModelBase element ? model.Name
        : SetOf(element) is { Count: > 1 } set ? $"{element.SetName}.{set.IndexOf(element) + 1}"
        : element.SetName;

    /// <summary>A name that no set of the stage has.</summary>
    public string FreeName(string stem)
    {
        var taken = Elements.Select(model => model.SetName).ToHashSet();
        return Enumerable.Range(1, taken.Count + 1).Select(number => number == 1 ? stem : stem + number)
            .First(name => !taken.Contains(name));
    }

    /// <summary>Runs the passes of a save. The sheet shares nothing with the models.</summary>
    public StageSheet Capture(string name)
    {
        var stage = Editor.SaveStage().Copy();
        foreach (var field in stage.battleFieldDataList)
            foreach (var range in RangesOf(field).Where(range => !Editor.SheetIds.Contains(range.uniqueId)))
            {
                // Nothing refers to a range, and a sheet leaves one that lies on its field's middle unplaced.
                range.uniqueId = 0;
                if (Maths.Same(range.position, field.position) && range.rotation.IsIdentity && Maths.Same(range.scale, Vector3.One))
                    (range.position, range.rotation, range.scale) = (default, default, default);
            }
        var leaders = Elements.Where(model => !IsOfBase(model) && SetOf(model)[0] == model);
        return new(name, stage, leaders.ToDictionary(model => model.UniqueId, model => model.SetName));
    }

    private static StageModel Load(StageSheet sheet, StageModel? baseStage)
    {
        var asset = sheet.Stage.Copy();
        var fields = asset.battleFieldDataList;
        var names = new Dictionary<BattleFieldElementDataBase, string>();
        Name(StageDataUtility.GetAllEventData(asset.eventDataGroup), null);
        foreach (var field in fields)
        {
            Name(field.Elements(), field);
            foreach (var range in RangesOf(field).Where(range => Maths.Same(range.scale, Vector3.Zero)))
                (range.position, range.rotation, range.scale) = (field.position + range.position, Quaternion.Identity, Vector3.One);
        }
        foreach (var record in names.Keys) Editor.GetComponent<StageArt>()!.Fetch(record);
        Editor.SheetIds.Clear();
        Editor.SheetIds.UnionWith(names.Keys.Concat<ObjectDataBase>(fields).Concat(fields.SelectMany(RangesOf))
            .Select(record => record.uniqueId).Append(asset.uniqueId).Where(id => id != 0));
        var stage = Editor.CreateStage(asset, baseStage);
        foreach (var model in stage.GetComponentsInChildren<BattleFieldElementModelBase>())
            if (names.TryGetValue(model.ElementData, out var name)) model.SetName = name;
        return stage;

        // Only the first member of a set has its name in the sheet.
        void Name(IEnumerable<BattleFieldElementDataBase> records, BattleFieldData? field)
        {
            var last = "";
            foreach (var record in records)
                names[record] = last = sheet.Names.GetValueOrDefault(record.uniqueId)
                    ?? (field is not null && FieldLayout.IsPartOf(field, record) ? LayoutName(record, field) : last);
        }
    }

    private static string LayoutName(BattleFieldElementDataBase record, BattleFieldData field) => record switch
    {
        TerrainObjectData => "ground",
        BattleFieldObjectData => "scenery",
        PlayerSetPositionData => "start",
        ColliderData { isTrigger: false } => "wall",
        ColliderData => $"exit{field.index + 1}",
        _ => $"move{field.index + 1}",
    };

    private static RangeData[] RangesOf(BattleFieldData field) => [field.battleRange, field.cameraRange, field.fieldRange];
}
