/*
 * Looks through a whole stage for names that lead nowhere, missing table rows and goals that can't
 * be met. The constructor gathers the events of the stage and everything on its fields into one
 * list, which the checks search by id, group and type. Run goes through them: the names in each
 * element, the grades of each field, the spoken lines, the rows of the stage, and the way to win.
 * Faults go through Tell to whoever started the check, and none of them stops it, so one run
 * reports as many as it finds.
 */
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Content.Art;
using ONYR.Content.Build;
using ONYR.Data.Const;
using ONYR.Engine;
using ONYR.UI.Common.Window;

namespace ONYR.Content.Stages;

/// <summary>Refuses a stage that names what doesn't exist, or that can't be won as it is written.</summary>
public sealed partial class StageCheck
{
    /// <summary>A strong player wins a field within five seconds, and a party is quicker.</summary>
    private const int LatestArrival = 2;

    /// <summary>
    /// Gets the record at fault, or null for the stage as a whole, and the text.
    /// </summary>
    private readonly Action<ObjectDataBase?, string> tell;
    private readonly StageSheet sheet;
    private readonly ContentPlan plan;
    /// <summary>
    /// Events and objects together, those of the stage before those of the fields. Find takes the
    /// first with an id, so ids have to be unique across the whole stage.
    /// </summary>
    private readonly List<BattleFieldElementDataBase> elements;
    /// <summary>
    /// Tables already read in this check, by name; Rows fills it.
    /// </summary>
    private readonly Dictionary<string, IReadOnlyList<MasterRow>> tables = [];

    /// <summary>
    /// The fields have to be set before the list is built, because Fields reads the sheet.
    /// </summary>
    private StageCheck(StageSheet sheet, ContentPlan plan, Action<ObjectDataBase?, string> tell)
    {
        (this.sheet, this.plan, this.tell) = (sheet, plan, tell);
        elements = [.. StageDataUtility.GetAllEventData(sheet.Stage.eventDataGroup), .. Fields.SelectMany(ElementsOf)];
    }

    private List<BattleFieldData> Fields => sheet.Stage.battleFieldDataList;

    /// <summary>Tells the plan's problems what is wrong. The packages that the stage names must be planned already.</summary>
    public static void Run(Node tree, StageSheet sheet, ContentPlan plan)
    {
        // The callback needs the very check that it is given to, so the variable has to exist
        // first. The constructor only stores the callback, and by the time Run calls it the
        // variable is set.
        StageCheck check = null!;
        check = new StageCheck(sheet, plan, (about, text) => check.TellAtLine(tree, about, text));
        check.Run();
    }

    /// <summary>Tells each fault with the record that it is about; with none when it is about the stage's conditions.</summary>
    public static void Run(StageSheet sheet, ContentPlan plan, Action<ObjectDataBase?, string> tell) =>
        new StageCheck(sheet, plan, tell).Run();

    private void Run()
    {
        foreach (var element in elements) CheckNames(element);
        foreach (var field in Fields) CheckGrades(field);
        CheckLines();
        CheckRows();
        CheckWayToWin();
    }

    /// <summary>
    /// The tables that concern the stage as a whole. The second text given to NeedRows says what
    /// the player would miss.
    /// </summary>
    private void CheckRows()
    {
        // Goes from the stage to its area and from there to the area's type. If either row is
        // missing the type is null, and no row for a lent unit is asked for.
        var area = Rows("big_battle_stage").FirstOrDefault(IsOfStage)?.Text("big_battle_area_id");
        var type = Rows("big_battle_area").FirstOrDefault(row => row.Text("big_battle_area_id") == area)?.Number("type");
        NeedRows("big_battle_clear_time_grade", "a win has no grade");
        NeedRows("big_battle_grade_point", "a win has no grade");
        NeedRows("big_battle_grade_reward", "a win pays nothing");
        NeedRows("big_battle_stage_info_enemy", "詳細 shows no enemies");
        NeedRows("big_battle_stage_first_clear_reward", "the first win pays nothing more");
        if (type is not (null or (int)BigBattleMenuConst.AreaType.NORMAL))
            NeedRows("big_battle_player_unit_setting", "its area lends the player no unit");
    }

    /// <summary>
    /// Goes by the column big_battle_stage_id, unlike NeedRow, which goes by the column "stage".
    /// </summary>
    private void NeedRows(string table, string orElse)
    {
        if (!Rows(table).Any(IsOfStage)) Tell(null, $"{table} has no row for this stage: {orElse}.");
    }

    private bool IsOfStage(MasterRow row) => row.Number("big_battle_stage_id") == sheet.Stage.id;

    /// <summary>
    /// Events come last here, and their order decides which of two with the same number CheckEvent
    /// tells about.
    /// </summary>
    internal static IEnumerable<BattleFieldElementDataBase> ElementsOf(BattleFieldData field) =>
    [
        .. field.enemyDataList, .. field.battleFieldObjectDataList, .. field.terrainDataList, .. field.colliderDataList,
        .. StageDataUtility.GetAllGimmickData(field.gimmickDataGroup), .. StageDataUtility.GetAllEventData(field.eventDataGroup),
    ];

    /// <summary>
    /// Sends each element to the check for its kind. Kinds that aren't listed have nothing to look
    /// up here.
    /// </summary>
    private void CheckNames(BattleFieldElementDataBase it)
    {
        switch (it)
        {
            // An empty name means that the trap makes no object, so no package is needed.
            case ActionGimmickData { occurObjectName.Length: > 0 } trap: NeedPackage(it, trap.occurObjectName); break;
            case FanGimmickData fan: Need<FloorGimmickData>(it, fan.relationFloorGimmickUniqueID); break;
            case GrantGimmickData box: NeedDrops(it, box.dropItemProbabilityData); break;
            case EnemyData enemy: CheckEnemy(enemy); break;
            case EventDataBase record: CheckEvent(record); break;
        }
    }

    /// <summary>
    /// First the rules for all events, then those of its kind. CheckWayToWin judges whether an
    /// event can really happen; here it is only about what it names.
    /// </summary>
    private void CheckEvent(EventDataBase it)
    {
        // Takes the first event with the same number and field. If that is another one, this is a
        // repeat: of two events numbered 3 on one field, only the second is told.
        if (elements.OfType<EventDataBase>()
            .First(other => (other.eventId, other.battleFieldIndex) == (it.eventId, it.battleFieldIndex)) != it)
            Tell(it, $"The field has another event with the number {it.eventId}.");
        // A caller of 0 names nobody and is passed over. The caller is looked up by its spelling
        // in the sheet, so one line serves all kinds of events.
        if (Spelling.Find(it, Spelling.Caller)?.Get(it) is int and not 0 and var caller && !SetsOff(caller, it.stageEventType))
            Tell(it, $"\"{NameOf(caller)}\" can't set this off.");
        switch (it)
        {
            case AppearEventData appear:
                NeedGroups(it, [.. appear.appearanceGroupIds, .. appear.callerGroupIds]);
                // An appearance after 2 is still in time, one after 3 isn't, unless the enemies
                // are targets of a mission: without them the field can't be won. FirstOrDefault
                // gives 0 when no group can be missed.
                if (appear is { appearEventType: AppearEventType.ELAPSED_TIME, elapsedTime: > LatestArrival }
                    && appear.appearanceGroupIds.FirstOrDefault(CanBeMissed) is not 0 and var late)
                    Tell(it, $"\"{NameOf(late)}\" comes too late: strong players have won the field by then, which stops the clock.");
                break;
            case RetreatEventData retreat: NeedGroups(it, [.. retreat.enemyGroupIds, .. retreat.callerGroupIds]); break;
            case GimmickInstructionsEventData order: NeedGroups(it, [.. order.gimmickGroupIds, .. order.callerGroupIds]); break;
            // Applies to the first field only; on other fields this event has nothing to check.
            case BossAppearEventData when it.battleFieldIndex == Fields[0].index:
                Tell(it, "The raid begins on this field, and only who enters a field sees its boss announced.");
                break;
            case OpenGateEventData gate: Need<GateGimmickData>(it, gate.uniqueIdOfReceiver); break;
            case ActionGimmickEventData trap: Need<ActionGimmickData>(it, trap.actionGimmickUniqueId); break;
            // Both forms have to be in the stage as enemies, the second one too, though it shows
            // only later.
            case TransformDrennEventData change: Need<EnemyData>(it, change.uniqueIdOfEnemy, change.uniqueIdOfDrenn); break;
            case DisplayGuidePopUpEventData guide:
                // Each page's picture is a package of its own, named by a fixed beginning and the
                // page's image name.
                NeedPackage(it, [.. guide.popupArray.Select(page => DisplayGuidePopUpDefine.TUTORIAL_IMAGE_NAME + page.imageName)]);
                break;
            case BattleFieldSuppressionEventData rout:
                Need<EnemyData>(it, [.. rout.weakEnemyUniqueIdArray, rout.commandingOfficerUniqueId]);
                break;
            case MoveBattleFieldEventData move:
                // Only an area that one walks into can be an exit, so the caller has to be a
                // collider.
                Need<ColliderData>(it, move.uniqueIdOfCaller);
                // CheckWayToWin would only show the result, a field that isn't reached; this names
                // the exit that is to blame.
                if (FieldBehind(move) is null) Tell(it, "This exit leads to no field.");
                break;
            case OneWayEventData oneWay:
                Need<EnemyData>(it, oneWay.enemyUniqueIdArray);
                Need<OneWayGimmickData>(it, oneWay.oneWayUniqueIdArray);
                break;
            case BigCannonEventData cannon:
                Need<BigCannonGimmickData>(it, cannon.bigCannonUniqueId);
                // Both are needed: somewhere to shoot, and a time of at least 1 between the shots.
                if (cannon.targetPointVecArray.Length == 0 || cannon.intervalTime < 1)
                    Tell(it, "A cannon needs points to shell and an interval.");
                break;
        }
    }

    /// <summary>Whether these are enemies without whom the field can be won.</summary>
    private bool CanBeMissed(int groupId) => InGroups(groupId).Any(one => one is EnemyData)
        && !Fields.Exists(field => field.missionData.completeConditions.Any(condition => condition.groupIds.Contains(groupId)));

    /// <summary>
    /// The caller's kind decides which events it can set off. An event as caller sets off nothing,
    /// so it is told; an id that isn't found passes.
    /// </summary>
    private bool SetsOff(int caller, StageEventType kind) => Find<BattleFieldElementDataBase>(caller) switch
    {
        ColliderData => EventCallers.Area.Contains(kind),
        EnemyData => EventCallers.Enemy.Contains(kind),
        GimmickDataBase => EventCallers.Gimmick.Contains(kind),
        // What isn't there is told where the sheet is read.
        var other => other is null,
    };

    /// <summary>
    /// Compares a field's mission with the tables: its row, its grades and the number of its
    /// conditions.
    /// </summary>
    private void CheckGrades(BattleFieldData field)
    {
        var id = field.missionData.missionId;
        // Sorted by grade, so that the last one can be tested for being without a limit and the
        // others for gaps.
        var grades = StageRows("big_battle_mission_clear_detail").Where(row => row.Number("big_battle_mission_id") == id)
            .OrderBy(row => row.Number("clear_grade")).ToList();
        // The mission's row has to fit the field's wave as well. Grades are looked at only if it
        // does. Grades 1, 2, 3 with a last value of 0 pass; 1, 3 fail, because the second has to
        // be 2.
        if (!StageRows("big_battle_mission")
            .Any(row => row.Number("big_battle_mission_id") == id && row.Number("wave_number") == field.waveNumber))
            Tell(field, $"big_battle_mission has no mission {id} for wave {field.waveNumber} of this stage.");
        else if (grades.Count == 0 || grades[^1].Number("value") != 0 || grades.Where((row, i) => row.Number("clear_grade") != i + 1).Any())
            Tell(field, $"Mission {id} needs grades from 1 up to one without a time limit.");
        var branches = Rows("big_battle_mission_change_mission_in_battle")
            .Count(row => row.Number("big_battle_stage_id") == sheet.Stage.id && row.Number("target_big_battle_mission_id") == id);
        // With two rows that branch to this mission, three conditions are needed.
        if (field.missionData.completeConditions.Length != branches + 1)
            Tell(field, $"Mission {id} needs {branches + 1} complete conditions: its own, and one for each branch that leads to it.");
        foreach (var condition in field.missionData.completeConditions)
            NeedGroups(field, [.. condition.groupIds, .. condition.displayGroupIds]);
        // 0 means that the end of the mission sets off no event.
        if (field.missionData.completeEventId != 0) Need<EventDataBase>(field, field.missionData.completeEventId);
    }

    /// <summary>
    /// An id of the wrong kind is told in the same way as one that doesn't exist.
    /// </summary>
    private void Need<T>(ObjectDataBase user, params int[] uniqueIds) where T : BattleFieldElementDataBase
    {
        foreach (var id in uniqueIds.Where(id => Find<T>(id) is null)) Tell(user, $"\"{NameOf(id)}\" is no {typeof(T).Name}.");
    }

    /// <summary>
    /// Events don't count as members, so a group that holds nothing else is told as missing.
    /// </summary>
    private void NeedGroups(ObjectDataBase user, int[] groupIds)
    {
        foreach (var id in groupIds.Where(id => !InGroups(id).Any())) Tell(user, $"There is no group \"{NameOf(id)}\" of objects.");
    }

    /// <summary>
    /// Looks only at the packages planned so far, so those that a stage names have to be planned
    /// before the check.
    /// </summary>
    private void NeedPackage(ObjectDataBase user, params string[] names)
    {
        foreach (var name in names.Where(name => !plan.Packages.Any(package => package.Name == name)))
            Tell(user, $"There is no package \"{name}\".");
    }

    private void NeedDrops(ObjectDataBase user, List<DropItemProbabilityData> chances)
    {
        foreach (var chance in chances)
            NeedRow(user, "drop_item_group_rate", "drop_item_probability_id", $"{chance.dropItemProbabilityId}");
    }

    /// <summary>
    /// Compares the value as text, and only in rows of this stage: a row that another stage has
    /// doesn't help.
    /// </summary>
    private void NeedRow(ObjectDataBase user, string table, string column, string value)
    {
        if (!StageRows(table).Any(row => row.Text(column) == value)) Tell(user, $"{table} has no {column} {value} for this stage.");
    }

    /// <summary>
    /// Null both when nothing has the id and when what has it is of another kind.
    /// </summary>
    private T? Find<T>(int uniqueId) where T : BattleFieldElementDataBase => elements.Find(element => element.uniqueId == uniqueId) as T;

    /// <summary>
    /// Leaves out events, so callers get only things that can stand on a field.
    /// </summary>
    private IEnumerable<BattleFieldElementDataBase> InGroups(params int[] groupIds) =>
        elements.Where(element => element is not EventDataBase && groupIds.Contains(element.groupId));

    /// <summary>
    /// Reads a table when it is first asked for and keeps it, as many elements ask for the same
    /// ones.
    /// </summary>
    private IReadOnlyList<MasterRow> Rows(string table) =>
        tables.TryGetValue(table, out var rows) ? rows : tables[table] = MasterRow.Table(plan.Folder("master"), table);

    /// <summary>
    /// For tables with a column "stage"; those with big_battle_stage_id are sifted by IsOfStage.
    /// </summary>
    private IEnumerable<MasterRow> StageRows(string table) => Rows(table).Where(row => row.Number("stage") == sheet.Stage.id);

    /// <summary>
    /// The name in the sheet, else the name of its group, else the number. Group ids are passed in
    /// as well and are found by the first lookup.
    /// </summary>
    private string NameOf(int uniqueId) => sheet.Names.GetValueOrDefault(uniqueId)
        ?? sheet.Names.GetValueOrDefault(Find<BattleFieldElementDataBase>(uniqueId)?.groupId ?? 0) ?? $"{uniqueId}";

    private void Tell(ObjectDataBase? about, string text) => tell(about, text);

    /// <summary>At the line of the record's set, else at its field's mission or first line, else at the stage's conditions.</summary>
    private void TellAtLine(Node tree, ObjectDataBase? about, string text)
    {
        // Finds the field of an element by its index. Without a record, or for an element of no
        // field, there is none, and the search begins at the top of the sheet.
        var field = about as BattleFieldData ?? Fields.Find(one => one.index == (about as BattleFieldElementDataBase)?.battleFieldIndex);
        // Relies on the sheet listing its fields in the same order as the stage's data.
        var section = field is null ? tree : tree["fields"]!.Items![Fields.IndexOf(field)];
        var name = about switch { null => "conditions", BattleFieldData => "mission", _ => NameOf(about.uniqueId) };
        // Looks for the name in the section itself, then one level deeper, and else takes the
        // section's own line, so a fault always gets a place.
        var at = section[name] ?? section.Entries?.Select(entry => entry.Value[name]).FirstOrDefault(set => set is not null) ?? section;
        var problem = new ContentProblem(at.File, at.Line, name, text);
        // Leaves out a problem equal to one already listed, for instance when two checks find the
        // same fault.
        if (!plan.Problems.Contains(problem)) plan.Problems.Add(problem);
    }
}
