/*
 * Turns a sheet's tree into a stage's records in two passes. The first walks the stage's events
 * and then its fields, makes records, numbers them from nextId and enters their sets in names,
 * while values that may name other sets are queued in later. The second runs that queue, then
 * fills the stage's own values. Read makes a new reader for each sheet, because names, later and
 * nextId carry over from method to method. A misfit goes into problems and reading carries on, so
 * the caller has to look there.
 */
using System.Text.RegularExpressions;

namespace ONYR.Battle.Stage;

/// <summary>Reads a stage's sheet into records. <see cref="StageSheetWriter"/> is its counterpart.</summary>
public sealed partial class StageSheetReader
{
    private readonly SheetNames names = new();
    private readonly ContentProblems problems;

    /// <summary>Values may name what stands further down, so they are read when every record has its ids.</summary>
    private readonly List<Action> later = [];
    /// <summary>
    /// The id for the next record whose set gives none. It starts anew for the stage's events and
    /// for each field, and a set with its own id moves it.
    /// </summary>
    private int nextId;

    private StageSheetReader(ContentProblems problems) => this.problems = problems;

    /// <summary>The stage is called like the tree's file. What does not fit is told and left out.</summary>
    public static StageSheet Read(Node sheet, ContentProblems problems) => new StageSheetReader(problems).ReadStage(sheet);

    private StageSheet ReadStage(Node sheet)
    {
        var name = System.IO.Path.GetFileNameWithoutExtension(sheet.File);
        var stage = Spelling.NewStage(name);
        var values = new SheetValueReader(names, null, problems);
        // The stage's id has to be in before the next line, as its events count on from it.
        if (sheet[Spelling.UniqueId] is { } id) values.Set(stage, Spelling.UniqueId, id);
        nextId = stage.uniqueId + 1;
        foreach (var record in ReadSection(sheet, Spelling.Events, null).OfType<EventDataBase>())
        {
            if (StageDataUtility.IsContainedInArray(record.stageEventType, EventDataDefine.EVENTS_BELONGING_TO_BATTLEFIELD))
                problems.Add(sheet["events"]!, "events", $"イベント「{record.stageEventType}」はステージではなくバトルフィールドに設定してください");
            StageDataUtility.AddEventDataToGroup(record, stage.eventDataGroup);
        }
        foreach (var field in sheet["fields"]?.Items ?? [])
            stage.battleFieldDataList.Add(ReadField(field, stage.battleFieldDataList.Count));
        // By now every set of every field is in names, so a value may point to a later field too.
        later.ForEach(read => read());
        values.Fill(stage, sheet, "events", "fields");
        var setNames = new Dictionary<int, string>();
        // A set has at least one member, as even one without a place gets a record. If two sets
        // begin with the same id, the later name stays.
        foreach (var set in names.Sets) setNames[set.Members[0].uniqueId] = set.Name;
        return new StageSheet(name, stage, setNames);
    }

    private BattleFieldData ReadField(Node entry, int place)
    {
        var field = Spelling.NewField(place);
        foreach (var (word, node) in entry.Entries ?? [])
            if (word is not ("field" or "mission") && !Spelling.Sections.Any(section => section.Name == word))
                problems.Add(node, word,
                    $"A field has field, {string.Join(", ", Spelling.Sections.Select(section => section.Name))} and mission.");
        // The layout's records must come first in the field's lists, where the writer looks for
        // them. It also fills the field's own values, on which the next line's id rests.
        if (entry["field"] is { } own) ReadLayout(own, field);
        nextId = field.uniqueId + FieldLayout.FirstFreeId;
        // Sections are taken in the order of Spelling.Sections, not of the sheet, so moving a
        // whole section in the text changes no ids.
        foreach (var record in Spelling.Sections.SelectMany(section => ReadSection(entry, section, field))) Spelling.Add(record, field);
        if (entry["mission"] is { } mission) later.Add(() => ReadMission(mission, field));
        return field;
    }

    private void ReadLayout(Node own, BattleFieldData field)
    {
        var values = new SheetValueReader(names, null, problems);
        var (size, start, exit) = (Pair("size"), Pair("start"), Pair("exit"));
        if (size is { } extent) (field.fieldRange.width, field.fieldRange.height) = (extent.X, extent.Y);
        values.Fill(field, own, "scenery", "size", "start", "exit");
        if (own["scenery"]?.Text is { } scenery) Add(FieldLayout.Scenery(field, scenery));
        if (start is { } place) Add(FieldLayout.Start(field, place));
        // The exit goes in before the walls, because the writer takes them off the front of the
        // colliders in that order.
        if (exit is { } way) names.AddExit(field, Add(FieldLayout.Exit(field, way)));
        if (size is { } inside) Add(FieldLayout.Walls(field, inside, exit));

        Vector2? Pair(string word) => own[word] is { } node ? values.Read(node, typeof(Vector2), word) as Vector2? : null;

        BattleFieldElementDataBase[] Add(BattleFieldElementDataBase[] records)
        {
            foreach (var record in records) Spelling.Add(record, field);
            return records;
        }
    }

    private void ReadMission(Node mission, BattleFieldData field)
    {
        var values = new SheetValueReader(names, field, problems);
        // Short for a single condition: its groups go into the one entry made here, and the
        // mission's other values follow.
        if (mission["groups"] is { } groups)
        {
            field.missionData.completeConditions = [new()];
            values.Set(field.missionData.completeConditions[0], nameof(MissionData.CompleteCondition.groupIds), groups);
        }
        values.Fill(field.missionData, mission, "groups");
    }

    private List<BattleFieldElementDataBase> ReadSection(Node owner, Spelling.Section section, BattleFieldData? field) =>
        [.. (owner[section.Name]?.Entries ?? []).SelectMany(set => ReadSet(set.Key, set.Value, section, field))];

    /// <summary>One record for each place. They count on from the last id, and are a group under the first of theirs.</summary>
    private List<BattleFieldElementDataBase> ReadSet(string name, Node set, Spelling.Section section, BattleFieldData? field)
    {
        // A section without Make holds several kinds, and a set shows its own by having that
        // kind's word. If it has several such words, the first in KindsIn counts.
        var kind = section.Make is null ? Spelling.KindsIn(section).FirstOrDefault(type => set[Spelling.KindOf(type)] is not null) : null;
        // Refused before any id is used, so the sets after it are numbered as if it were not
        // there.
        if (Refusal(name, section, kind, field) is { } refusal)
        {
            problems.Add(set, name, refusal);
            return [];
        }
        var values = new SheetValueReader(names, field, problems);
        // With nextId at 11, a set of three places gets 11, 12 and 13, and the next set starts at
        // 14. If it gives 40, it gets 40 to 42 and the next starts at 43.
        var first = set[Spelling.UniqueId] is { } id && values.Read(id, typeof(int), Spelling.UniqueId) is int given ? given : nextId;
        nextId = first;
        // [3, 4] is one place and [[3, 4], [5, 6]] are two; only the first item is looked at to
        // tell. Without "at" there is still one record, which keeps its prepared position.
        Node?[] places = set["at"]?.Items is [{ Items: not null }, ..] several ? [.. several] : [set["at"]];
        var members = new List<BattleFieldElementDataBase>();
        foreach (var place in places)
        {
            var record = section.Make?.Invoke() ?? (BattleFieldElementDataBase)Activator.CreateInstance(kind!)!;
            members.Add(Spelling.Prepare(record, field, nextId++, first));
            if (place is not null) values.Set(record, Spelling.Position, place);
            // Before all other values, which may name the group by this set.
            if (set[Spelling.GroupId] is { } group) later.Insert(0, () => values.Set(record, Spelling.GroupId, group));
            later.Add(() =>
            {
                var word = kind is null ? "" : Spelling.KindOf(kind);
                if (set[word] is { IsEmpty: false } main) values.Set(record, Spelling.MainValueOf(record), main);
                if (set["when"] is { } when) ReadTrigger(record, when, values);
                if (set[Spelling.Drops] is { } drops) ReadDrops(record, drops, values);
                values.Fill(record, set, word, "at", "when", Spelling.Drops, Spelling.UniqueId, Spelling.GroupId);
            });
        }
        names.Sets.Add(new(name, field, members));
        return members;
    }

    /// <summary>
    /// Null lets the set in; otherwise the first reason found is told. Names need to differ only
    /// within a field, or among the stage's own events, whose field is null.
    /// </summary>
    private string? Refusal(string name, Spelling.Section section, Type? kind, BattleFieldData? field) =>
        !SetName().IsMatch(name) ? "A name begins with a letter and goes on with letters, digits and _."
        : names.Sets.Exists(other => other.Name == name && other.Field == field) ? "This name is taken."
        : section.Make is null && kind is null
            ? $"Its kind is missing: {string.Join(", ", Spelling.KindsIn(section).Select(Spelling.KindOf))}."
        : null;

    private void ReadDrops(BattleFieldElementDataBase record, Node drops, SheetValueReader values)
    {
        // [7, 30] adds a chance of 30 from table 7, tied to the record by its unique id. Any other
        // length is refused.
        if (Spelling.DropsOf(record) is { } chances
            && values.Read(drops, typeof(int[]), Spelling.Drops) is int[] and [var table, var percent])
            chances.Add(new() { dropItemProbabilityId = table, dropItemObjectId = record.uniqueId, probability = percent });
        else problems.Add(drops, Spelling.Drops, "Enemies and boxes have drops: [table, percent].");
    }

    private void ReadTrigger(BattleFieldElementDataBase record, Node when, SheetValueReader values)
    {
        var parts = Trigger().Match(when.Text ?? "").Groups;
        // "imps + ogre <= 40%" puts 40 into hpPercentage and both groups into callerGroupIds, then
        // chooses the type. "after ogre" sets just the caller and leaves the type as it was. A
        // part for which the record has no value ends the chain and is told.
        var isRead = parts["hp"].Success
            ? Put(nameof(AppearEventData.hpPercentage), "hp") && Put(nameof(AppearEventData.callerGroupIds), "group")
                && Choose(AppearEventType.WHOLE_GROUP_HP_PERCENTAGE)
            : parts["second"].Success ? Put(nameof(AppearEventData.elapsedTime), "second") && Choose(AppearEventType.ELAPSED_TIME)
            : parts["area"].Success ? Put(Spelling.Caller, "area") && Choose(AppearEventType.COLLIDER_TRIGGER)
            : parts["after"].Success && Put(Spelling.Caller, "after");
        if (!isRead)
            problems.Add(when, "when",
                $"\"{when}\" can't set this off. There are \"imps + ogre <= 40%\", \"second 10\", \"enter area\" and \"after ogre\".");

        bool Put(string word, string part)
        {
            if (Spelling.Find(record, word) is not { } value) return false;
            // The new nodes keep the file and line of "when", so that a problem with a part can
            // still be placed in the sheet.
            var items = parts[part].Captures.Select(found => new Node(when.File, when.Line) { Text = found.Value }).ToList();
            values.Set(record, value, value.Type.IsArray ? new Node(when.File, when.Line) { Items = items } : items[0]);
            return true;
        }

        bool Choose(AppearEventType type)
        {
            // Parsed by name, since the enum's type is taken from the record's own trigger. A
            // record without one needs no choice and still counts as read.
            if (Spelling.TriggerOf(record) is { } trigger) trigger.Set(record, Enum.Parse(trigger.Type, type.ToString()));
            return true;
        }
    }

    [GeneratedRegex(@"^\p{L}\w*$")]
    private static partial Regex SetName();

    /// <summary>
    /// Both uses of "group" collect into one list of captures, which is how any number of groups is
    /// read. Spaces must stand exactly as here, except that the one before % may be missing.
    /// </summary>
    [GeneratedRegex(@"^(second (?<second>-?\d+)|enter (?<area>\S+)|after (?<after>\S+)"
        + @"|(?<group>[-\w]+)( \+ (?<group>[-\w]+))* <= (?<hp>-?\d+) ?%)$")]
    private static partial Regex Trigger();
}
