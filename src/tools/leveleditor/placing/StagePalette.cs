/*
 * Builds the items that a user can add to a stage, and the words by which elements are shown.
 * Under turns a heading's number into items; an item only holds a Make function, so no record is
 * made until that is called with the target field. New records mostly pass through
 * Spelling.Prepare, while gimmicks start from a cached example and the last heading offers
 * elements that the field already has. The label files are read once, when the palette is created.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>What can be added to a stage, under headings.</summary>
public sealed class StagePalette
{
    /// <param name="Stem">What a set of it is called after.</param>
    /// <param name="Fellow">The element whose set its copies join.</param>
    public sealed record Item(string Label, string Stem, Func<BattleFieldModel?, BattleFieldElementDataBase?> Make,
        BattleFieldElementModelBase? Fellow = null);

    private readonly Dictionary<string, string> gimmicks = Pairs(LevelEditorDefine.GIMMICK_PATTERN_DEFINE_PATH);
    private readonly Dictionary<string, string> objects = Pairs(LevelEditorDefine.BATTLE_FIELD_OBJECT_PATTERN_DEFINE_PATH);
    private readonly Dictionary<string, string> terrains = Pairs(LevelEditorDefine.TERRAIN_PATTERN_DEFINE_PATH);
    /// <summary>
    /// LabelOf asks this table first, so an entry here wins over one for the same name in the three
    /// pattern files.
    /// </summary>
    private readonly Dictionary<string, string> labels = Pairs(LevelEditorDefine.LABELS_PATH);
    /// <summary>
    /// Null until Gimmick first needs it. It is then kept, so stages saved later do not change it
    /// for this palette.
    /// </summary>
    private List<GimmickDataBase>? examples;

    /// <summary>
    /// The position of a heading is the number that Under takes, from 0 for enemies to 5 for
    /// copies, so the two must change together.
    /// </summary>
    public static string[] Headings => ["敵", "ギミック", "イベント", "位置", "背景", "複製"];

    /// <summary>The label of a template, or of a value or type; else its own name.</summary>
    public string LabelOf(string name) =>
        labels.GetValueOrDefault(name) ?? gimmicks.GetValueOrDefault(name) ?? objects.GetValueOrDefault(name)
            ?? terrains.GetValueOrDefault(name)
            ?? (name.StartsWith(TerrainPieces.Prefix) && name.Split('_') is [_, var texture, var size]
                ? $"{LabelOf(texture)} {size}" : name);

    /// <summary>
    /// Win and lose conditions use their number as an index into a list of labels, and an event
    /// takes the name with the same number in EVENT_SELECTION. A number without a match gives null,
    /// and then the value's own name is looked up as text.
    /// </summary>
    public string LabelOf(Enum value) => value switch
    {
        WinConditionType win => LevelEditorDefine.WIN_CONDITION_SELECTION_ARRAY.ElementAtOrDefault((int)win),
        LoseConditionType lose => LevelEditorDefine.LOSE_CONDITION_SELECTION_ARRAY.ElementAtOrDefault((int)lose),
        StageEventType kind => Enum.GetName((LevelEditorDefine.EVENT_SELECTION)kind),
        _ => null,
    } ?? LabelOf(value.ToString());

    /// <summary>What an element is, in a word.</summary>
    public string KindOf(BattleFieldElementDataBase record, StageTables tables) => record switch
    {
        EnemyData enemy => tables.EnemyOf(enemy)?.Name ?? enemy.resourceName,
        EventDataBase happening => LabelOf(happening.stageEventType),
        ColliderData box => box.layer == LayerValue.Wall ? "壁" : "エリア",
        PlayerSetPositionData or OccurSetPositionData => LabelOf(record.type),
        _ => LabelOf(ResourceLoadInformation.ResourceNameOf(record)),
    };

    /// <summary>
    /// Any number other than 0 to 4 ends in FieldsOwn. Gimmicks and events are lazy sequences, so
    /// their items are made anew each time that a caller goes through them.
    /// </summary>
    public IEnumerable<Item> Under(int heading, StageEditing editing) => heading switch
    {
        0 =>
        [
            .. editing.Tables.Enemies.Select(enemy => Plain($"{enemy.Name}  {enemy.Status}", "foes",
                () => new EnemyData(enemy.Status) { enemyClass = enemy.Class })),
            Plain("表にまだない敵", "foes", () => new EnemyData("0")),
        ],
        1 => Templates(gimmicks, "gimmick_").Select(name => new Item(LabelOf(name), name.Replace("gimmick_", ""), _ => Gimmick(name))),
        2 => Enum.GetValues<StageEventType>().Select(kind => new Item(LabelOf(kind), CamelCase(kind.SnakeToPascalCase()), field =>
            Spelling.Prepare(Event(kind, field, editing.Tables), field.Exists() ? field.data : null, 0, 0))),
        3 =>
        [
            Plain("壁", "block", Spelling.Walls.Make!), Plain("エリア", "area", Spelling.Areas.Make!),
            Plain(LabelOf(StageObjectType.PLAYER_SET_POSITION), "starts", Spelling.Starts.Make!),
            Plain(LabelOf(StageObjectType.OCCUR_SET_POSITION), "spots", Spelling.Spots.Make!),
        ],
        4 =>
        [
            .. Templates([], TerrainPieces.Prefix).Concat(Templates(terrains, FieldLayout.GroundPrefix)).Select(Terrain),
            .. Templates(objects, FieldLayout.SceneryPrefix)
                .Select(name => Plain(LabelOf(name), name, () => new BattleFieldObjectData(name))),
        ],
        _ => FieldsOwn(editing),
    };

    /// <summary>
    /// The template's name serves as the stem too, so sets of terrain are called after their
    /// template.
    /// </summary>
    public Item Terrain(string name) => Plain(LabelOf(name), name, () => new TerrainObjectData(name));

    /// <summary>The listed templates, and then those of the last build that nobody has listed yet.</summary>
    private static IEnumerable<string> Templates(Dictionary<string, string> listed, string prefix) =>
        listed.Keys.Union(Plovak.Brova.Client.AssetBundle.DirectPackages.Names.Where(name => name.StartsWith(prefix)).Order());

    /// <summary>
    /// Offers the elements of the edited field for copying, one for each set. Make hands over the
    /// model's ElementData without copying it here, and the model itself goes along as the Fellow
    /// whose set the copy joins.
    /// </summary>
    private IEnumerable<Item> FieldsOwn(StageEditing editing)
    {
        var helper = LevelEditor.Instance.GetComponent<OnyrObjectPlacerHelper>()!;
        // The groups are a snapshot, so they are gathered again before each use. The helper's
        // ticks decide which kinds appear.
        helper.SetData();
        // The groups cover all open fields, hence the test for the edited one. Only the first
        // model of a set passes, so a set of five enemies gives one item.
        return helper.objectPlacer!.Groups.SelectMany(group => group.Placeables)
            .Select(entry => entry.Object.GetComponent<BattleFieldElementModelBase>()!)
            .Where(model => model.GetComponentInParent<BattleFieldModel>() == editing.Field && StageTree.SetOf(model)[0] == model)
            .Select(model =>
                new Item($"{model.SetName}  {KindOf(model.ElementData, editing.Tables)}", model.SetName, _ => model.ElementData, model));
    }

    /// <summary>An entrance is that of the field's strongest enemy.</summary>
    private static EventDataBase Event(StageEventType kind, BattleFieldModel? field, StageTables tables)
    {
        // The entrance keeps its initial values if there is no field, no enemy in it, or no row in
        // the tables for the enemy of the highest class.
        var record = StageDataUtility.GetEventDataInstance(kind);
        if (record is BossAppearEventData entrance && field.Exists()
            && field.GetComponentsInChildren<EnemyModel>().MaxBy(enemy => enemy.data.enemyClass) is EnemyModel boss
            && tables.EnemyOf(boss.data) is { } row) (entrance.enemyId, entrance.attributeName) = (row.EnemyId, row.Attribute);
        return record;
    }

    /// <summary>
    /// Calls make for each placing, so that two placed elements do not share a record. Without a
    /// field, Prepare gets null for the field's data.
    /// </summary>
    private static Item Plain(string label, string stem, Func<BattleFieldElementDataBase> make) =>
        new(label, stem, field => Spelling.Prepare(make(), field.Exists() ? field.data : null, 0, 0));

    /// <summary>
    /// A gimmick begins with the values that a stage already has for its template, or else the examples, so that it works as it is put.
    /// </summary>
    private BattleFieldElementDataBase? Gimmick(string name)
    {
        // The example file is appended last, and Find below takes the first match, so values from
        // a real stage win over it. Sheets that could not be read count as empty.
        examples ??= [.. StageFile.Names.Select(stage => new StageFile(stage).Read([])).Append(Examples)
            .SelectMany(sheet => sheet?.Stage.battleFieldDataList ?? [])
            .SelectMany(field => StageDataUtility.GetAllGimmickData(field.gimmickDataGroup))];
        if (examples.Find(one => one.resourceName == name) is { } example)
        {
            // The record comes from some other stage, so its references and drops are emptied
            // before it is offered. This changes the cached record itself, and the same instance
            // is returned on every call for this name.
            StageReferences.Clear(example);
            Spelling.DropsOf(example)?.Clear();
            if (example is InstructedGimmickDataBase instructed)
                (instructed.isInstructionsObject, instructed.startInstructedGimmickState) = (false, InstructedGimmickState.ACTIVE);
            return example;
        }
        // Without an example, the template's body tells which kind of record to make, by its
        // controller. A missing body or controller gives null, so whoever calls Make must expect
        // null for a gimmick.
        var body = LevelEditor.Instance.GetComponent<StageArt>()!.Body(name);
        return body.Exists() && body.GetComponent<GimmickControllerBase>() is GimmickControllerBase controller
            ? Spelling.Prepare(StageDataUtility.GetGimmickDataInstance(name, controller), null, 0, 0)
            : null;
    }

    private static StageSheet? Examples =>
        YamlFile.Read(SourceText.Read(LevelEditorDefine.GIMMICK_EXAMPLES_PATH), LevelEditorDefine.GIMMICK_EXAMPLES_PATH, []) is { } tree
            ? StageSheetReader.Read(tree, []) : null;

    /// <summary>
    /// Lowers the first letter only, as in BossAppear to bossAppear. The name must not be empty.
    /// </summary>
    private static string CamelCase(string name) => char.ToLowerInvariant(name[0]) + name[1..];

    private static Dictionary<string, string> Pairs(string file)
    {
        // The result is returned right after the call, so the callback must have run by then. If
        // it does not run, the table stays empty and names fall through to the next lookup.
        Dictionary<string, string> pairs = [];
        LevelEditorUtility.ParseToStringPairDictionary(file, ',', read => pairs = read);
        return pairs;
    }
}
