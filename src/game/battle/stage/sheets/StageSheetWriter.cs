using static ONYR.Battle.Stage.SheetValueWriter;

namespace ONYR.Battle.Stage;

/// <summary>
/// Writes a stage's records as a sheet from which <see cref="StageSheetReader"/> reads the same ones. It uses the short words
/// where they still fit, and writes in full what an edit has moved out of them.
/// </summary>
public sealed class StageSheetWriter
{
    private readonly SheetNames names;
    private readonly StageSheet sheet;

    /// <summary>Values may name what stands further down, so they are spelt when every set has its name.</summary>
    private readonly List<Action> later = [];
    private readonly HashSet<BattleFieldData?> shortExits = [];
    private int nextId;

    private StageSheetWriter(StageSheet sheet, bool keepsIds) => (this.sheet, names) = (sheet, new() { IsRenumbered = !keepsIds });

    /// <param name="original">The text that the sheet was read from. Only what has changed is written anew; comments stay.</param>
    /// <param name="keepsIds">Else no ids are written, and the reader numbers the records in their new order.</param>
    public static string Write(StageSheet sheet, string? original = null, bool keepsIds = true)
    {
        var tree = new StageSheetWriter(sheet, keepsIds).WriteStage();
        var whole = YamlText.Write(tree);
        if (original is null) return whole;
        if (Respelt(original) is { } before && YamlEdit.Apply(original, before, tree) is { } edited
            && Respelt(edited) is { } read && Respelt(whole) is { } wanted && YamlText.Write(read) == YamlText.Write(wanted)) return edited;
        // The text can't follow: its comments move to the top.
        return string.Concat(original.Split('\n').Select(line => line.Trim()).Where(line => line.StartsWith('#'))
            .Select(line => line + '\n'))
            + whole;

        // What the reader leaves out is no change, and so stays in the text for its author to mend.
        Node? Respelt(string text) => YamlFile.Read(text, sheet.Name + ".yaml", []) is { } node
            ? new StageSheetWriter(StageSheetReader.Read(node, []), keepsIds).WriteStage()
            : null;
    }

    private Node WriteStage()
    {
        var (stage, lists) = (sheet.Stage, Entries());
        nextId = stage.uniqueId + 1;
        WriteSection(lists, Spelling.Events, null, InOrderOfIds(StageDataUtility.GetAllEventData(stage.eventDataGroup)));
        lists.Entries!.Add(new("fields", Items(stage.battleFieldDataList.Select(WriteField))));
        later.ForEach(write => write());
        var top = new SheetValueWriter(names, null).AddDifferences(Entries(), stage, Spelling.NewStage(sheet.Name),
            nameof(stage.battleFieldDataList), nameof(stage.eventDataGroup));
        top.Entries!.AddRange(lists.Entries);
        return top;
    }

    private Node WriteField(BattleFieldData original, int place)
    {
        // What is written is taken out of the copy, until only the field's own values are left.
        var (field, entry, own) = (RecordFields.Copy(original), Entries(), Entries());
        var plain = Spelling.NewField(place);
        entry.Entries!.Add(new("field", own));
        WriteLayout(own, field, plain);
        nextId = field.uniqueId + FieldLayout.FirstFreeId;
        var walls = names.IsRenumbered
            ? field.colliderDataList.FindAll(box => !box.isTrigger)
            : [.. field.colliderDataList.TakeWhile(box => !box.isTrigger)];
        WriteSection(entry, Spelling.Terrain, field, field.terrainDataList);
        WriteSection(entry, Spelling.Objects, field, field.battleFieldObjectDataList);
        WriteSection(entry, Spelling.Starts, field, field.playerSetPositionDataList);
        WriteSection(entry, Spelling.Walls, field, walls);
        WriteSection(entry, Spelling.Areas, field, field.colliderDataList);
        WriteSection(entry, Spelling.Spots, field, field.occurSetPositionDataList);
        WriteSection(entry, Spelling.Enemies, field, field.enemyDataList);
        WriteSection(entry, Spelling.Gimmicks, field, InOrderOfIds(StageDataUtility.GetAllGimmickData(field.gimmickDataGroup)));
        WriteSection(entry, Spelling.Events, field, InOrderOfIds(StageDataUtility.GetAllEventData(field.eventDataGroup)));
        // A field's own values are read before its sets have names.
        new SheetValueWriter(new SheetNames(), null).AddDifferences(own, field, plain, nameof(field.missionData));
        later.Add(() => WriteMission(entry, field));
        return entry;
    }

    private void WriteLayout(Node own, BattleFieldData field, BattleFieldData plain)
    {
        var values = new SheetValueWriter(names, null);
        var scenery = field.terrainDataList.FirstOrDefault()?.resourceName.Replace(FieldLayout.GroundPrefix, "");
        if (scenery is not null) TryShort("scenery", scenery, FieldLayout.Scenery(field, scenery));
        if (PlaceOfFirst(field.playerSetPositionDataList) is { } start) TryShort("start", start, FieldLayout.Start(field, start));
        var exit = PlaceOfFirst(field.colliderDataList);
        if (exit is { } way && FieldLayout.Exit(field, way) is var records && TryShort("exit", way, records))
        {
            names.AddExit(field, records);
            shortExits.Add(field);
        }
        else exit = null;
        var size = new Vector2(field.fieldRange.width, field.fieldRange.height);
        if (TryShort("size", size, FieldLayout.Walls(field, size, exit)))
            (plain.fieldRange.width, plain.fieldRange.height) = (size.X, size.Y);

        Vector2? PlaceOfFirst(IEnumerable<ObjectDataBase> list) =>
            list.FirstOrDefault() is { } first ? FieldLayout.PlaceIn(field, first.position) : null;

        // A short word fits when the field's lists begin with exactly the records that it stands for.
        bool TryShort(string word, object value, BattleFieldElementDataBase[] meant)
        {
            var lists = meant.GroupBy(record => Spelling.ListFor(record, field));
            if (!lists.All(list => RecordFields.Same(list.ToList<object>(), list.Key.Cast<object>().Take(list.Count()).ToList())))
                return false;
            foreach (var record in meant) Spelling.ListFor(record, field).RemoveAt(0);
            own.Entries!.Add(new(word, values.Write(value, word)));
            return true;
        }
    }

    private void WriteMission(Node entry, BattleFieldData field)
    {
        var (mission, values) = (field.missionData, new SheetValueWriter(names, field));
        var only = mission.completeConditions is [{ displayGroupIds: [] } condition] ? condition : null;
        var written = values.AddDifferences(Entries(), mission, new MissionData(), only is null
            ? [] : [nameof(mission.completeConditions)]);
        if (only is not null) written.Entries!.Add(new("groups", values.Write(only.groupIds, nameof(only.groupIds))));
        if (written.Entries!.Count > 0) entry.Entries!.Add(new("mission", written));
    }

    /// <summary>Mixes the kinds as their author had them, unless that would change the order within a kind.</summary>
    private List<T> InOrderOfIds<T>(List<T> records) where T : ObjectDataBase
    {
        // What an editor has added has a negative id. It goes to the end, unless it is a further member of the set before it.
        var keys = new List<uint>();
        foreach (var record in records)
            keys.Add(record.uniqueId < 0 && keys.Count > 0 && !sheet.Names.ContainsKey(record.uniqueId) ? keys[^1] : (uint)record.uniqueId);
        var sorted = records.Zip(keys).OrderBy(pair => pair.Second).Select(pair => pair.First).ToList();
        return records.GroupBy(record => record.GetType()).All(kind => kind.SequenceEqual(sorted.Intersect(kind))) ? sorted : records;
    }

    private void WriteSection(Node owner, Spelling.Section section, BattleFieldData? field, IEnumerable<BattleFieldElementDataBase> records)
    {
        var sets = new List<SheetNames.Set>();
        foreach (var record in records.ToList())
        {
            if (field is not null) Spelling.ListFor(record, field).Remove(record);
            if (sets is [.., var last] && BelongsTo(last, record)) last.Members.Add(record);
            else
            {
                sets.Add(new(NameFor(record, field, sets), field, [record]));
                names.Sets.Add(sets[^1]);
            }
        }
        if (sets.Count == 0) return;
        var written = Entries();
        owner.Entries!.Add(new(section.Name, written));
        foreach (var set in sets)
        {
            var expectedId = nextId;
            later.Add(() => written.Entries!.Add(new(set.Name, WriteSet(set, section, expectedId))));
            nextId = set.Members[^1].uniqueId + 1;
        }
    }

    /// <summary>It has the next id and no name of its own, and only its place is another.</summary>
    private bool BelongsTo(SheetNames.Set set, BattleFieldElementDataBase record)
    {
        var last = set.Members[^1];
        if (record.uniqueId != last.uniqueId + 1 && !names.IsRenumbered) return false;
        if (record is EventDataBase || sheet.Names.ContainsKey(record.uniqueId)) return false;
        var twin = RecordFields.Copy(last);
        (twin.uniqueId, twin.position) = (record.uniqueId, record.position);
        if (Spelling.DropsOf(twin) is [var drop] && Spelling.OwnDropOf(last) is not null) drop.dropItemObjectId = record.uniqueId;
        else if (Spelling.OwnDropOf(record) is not null) return false;
        return RecordFields.Same(twin, record);
    }

    private string NameFor(BattleFieldElementDataBase record, BattleFieldData? field, List<SheetNames.Set> neighbours)
    {
        var given = sheet.Names.GetValueOrDefault(record.uniqueId);
        if (given is not null && !names.Sets.Exists(set => set.Name == given && set.Field == field)) return given;
        // A member that no longer fits its set is called after it.
        var stem = given ?? neighbours.Find(set => set.GroupId == record.groupId)?.Name ?? record.type.ToString().ToLowerInvariant();
        return Enumerable.Range(2, int.MaxValue - 2).Select(number => $"{stem}_{number}")
            .First(name => !names.Sets.Exists(set => set.Name == name) && !sheet.Names.ContainsValue(name));
    }

    private Node WriteSet(SheetNames.Set set, Spelling.Section section, int expectedId)
    {
        var (record, written, values) = (set.Members[0], Entries(), new SheetValueWriter(names, set.Field));
        var plain = section.Make?.Invoke() ?? (BattleFieldElementDataBase)Activator.CreateInstance(record.GetType())!;
        Spelling.Prepare(plain, set.Field, record.uniqueId, record.uniqueId).uniqueId = expectedId;
        // An exit that is written in full loses its fixed id, so its gate has to name it.
        if (plain is OpenGateEventData gate && shortExits.Contains(set.Field))
            gate.uniqueIdOfMoveBattleFieldEvent = FieldLayout.MoveIdOf(set.Field!);
        var known = new List<string> { Spelling.Position };
        if (names.IsRenumbered) ForgetIds(plain, set);
        if (section.Make is null)
        {
            var main = Spelling.MainValueOf(record);
            written.Entries!.Add(new(Spelling.KindOf(record.GetType()), values.Write(main.Get(record), main.Name)));
            known.Add(main.Name);
        }
        if (record is EnemyData { resourceName: var status })
        {
            written.Entries!.Add(new(Spelling.WordFor(typeof(EnemyData), nameof(EnemyData.resourceName)), Text(status)));
            known.Add(nameof(EnemyData.resourceName));
        }
        if (record is EventDataBase && TriggerText(record, values, known) is { } when) written.Entries!.Add(new("when", Text(when)));
        if (Spelling.OwnDropOf(record) is { } drop)
        {
            written.Entries!.Add(new(Spelling.Drops, Items(Text(drop.dropItemProbabilityId), Text(drop.probability))));
            known.Add(nameof(EnemyData.dropItemProbabilityData));
        }
        values.AddDifferences(written, record, plain, known);
        var places = set.Members.ConvertAll(member => values.Write(member.position, Spelling.Position, plain.position));
        if (places.Count > 1 || record is not EventDataBase || !record.position.Equals(plain.position))
            written.Entries!.Add(new("at", places.Count > 1 ? Items(places) : places[0]));
        return written;
    }

    /// <summary>Makes the plain record expect what the reader will give the set when it numbers the records anew.</summary>
    private void ForgetIds(BattleFieldElementDataBase plain, SheetNames.Set set)
    {
        plain.uniqueId = set.Members[0].uniqueId;
        // A set in another's group has to name it, so any other number is expected.
        plain.groupId = names.Leads(set) ? set.GroupId : ~set.GroupId;
    }

    /// <summary>What sets an event off, where there are words for it. The values that they cover are added to the known ones.</summary>
    private static string? TriggerText(object record, SheetValueWriter values, List<string> known)
    {
        const string Groups = nameof(AppearEventData.callerGroupIds);
        var trigger = Spelling.TriggerOf(record);
        var text = trigger?.Get(record)!.ToString() switch
        {
            nameof(AppearEventType.WHOLE_GROUP_HP_PERCENTAGE) when Value(Groups) is int[] { Length: > 0 } groups =>
                string.Join(" + ", groups.Select(group => values.WordFor(group, Groups)))
                + $" <= {Word(nameof(AppearEventData.hpPercentage))}%",
            nameof(AppearEventType.ELAPSED_TIME) => "second " + Word(nameof(AppearEventData.elapsedTime)),
            nameof(AppearEventType.COLLIDER_TRIGGER) => "enter " + Word(Spelling.Caller),
            nameof(AppearEventType.DIRECT) or null when Value(Spelling.Caller) is int and not 0 =>
                (record is MoveBattleFieldEventData ? "enter " : "after ") + Word(Spelling.Caller),
            _ => null,
        };
        if (text is not null && trigger is not null) known.Add(trigger.Name);
        if (text is not null && text.EndsWith('%')) known.Add(Groups);
        return text;

        object? Value(string name) => Spelling.Find(record, name)?.Get(record);

        string Word(string name)
        {
            known.Add(name);
            return values.WordFor((int)Value(name)!, name);
        }
    }
}
